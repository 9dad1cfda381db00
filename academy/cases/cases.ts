/*
 * Holds sixteen written cases as records in memory, together with whether the group has been
 * joined. makeCase gives each text an id, an assistant, a time and counts that follow from its
 * place in the table, and Cases builds its list from these once. Lookups return the stored objects
 * themselves, so a change made to a found case shows in later lookups. New cases go in front, and
 * their id is handed back for use elsewhere.
 */
import { art } from '../shared/art';
import { rowTime, time, timeSince } from '../shared/dates';
import { echoOf } from '../shared/marks';
import { professors } from '../shared/people';

/**
 * The place in this table decides a case's id, time, assistant and whether its answer is out, so a
 * text put in the middle shifts these for the ones after it. The tuples are read by position.
 */
const written: [title: string, content: string, answer: string, labels: string[]][] = [
  [
    '咳嗽三周，夜间尤甚，痰少而黏',
    '患者，女，42岁。三周前受凉后发热，热退而咳嗽不止，夜间较重，痰少而黏，不易咳出，咽干口渴，大便偏干。舌红少苔，脉细数。请写下您的辨证思路、治法和方药。',
    '本案病在肺，燥热伤津是关键。热退之后余邪未清，津液已伤，所以痰少而黏、咽干便干。治以养阴润肺，可从沙参麦冬汤入手，根据大便情况酌加瓜蒌仁。',
    ['#咳嗽', '#肺系病'],
  ],
  [
    '反复胃脘胀满，进食后加重，喜温喜按，劳累后更明显',
    '患者，男，55岁。胃脘胀满两年，进食后加重，喜温喜按，倦怠乏力，大便溏薄，每日两次。舌淡胖有齿痕，苔白，脉弱。',
    '喜温喜按、劳累加重，都指向虚寒。治以温中健脾、行气除满，方用理中汤合枳术丸之意。',
    ['脾胃', '#虚证'],
  ],
  [
    '入睡困难半年',
    '患者，女，36岁。工作压力大，入睡困难，多梦易醒，心烦，口苦，胁肋不舒，月经前加重。舌边红，苔薄黄，脉弦数。',
    '肝郁化火，上扰心神。治以疏肝清热、安神定志。',
    ['失眠', '#肝胆'],
  ],
  [
    '产后汗多、怕风，稍一活动就大汗淋漓，换季时容易反复感冒，应当怎样分清营卫与气血的先后',
    '患者，女，29岁。产后两月，自汗怕风，动则尤甚，面色少华，纳可，二便调。舌淡苔薄白，脉浮缓无力。',
    '营卫不和兼气虚不固，先调和营卫，再益气固表。',
    ['#自汗', '#产后', '#营卫'],
  ],
  [
    '腰膝酸软伴耳鸣',
    '患者，男，64岁。腰膝酸软三年，耳鸣如蝉，夜间明显，夜尿两次，口干，手足心热。舌红少苔，脉细数。',
    '肝肾阴虚，虚火上扰。治以滋补肝肾，六味地黄丸加减，兼顾脾胃。耳鸣突然加重或听力下降时，请尽快做听力检查。',
    ['#耳鸣', '#肝肾'],
  ],
  [
    '头晕如坐舟车，恶心欲吐',
    '患者，男，48岁。头晕反复发作一年，发时天旋地转，恶心，胸闷痰多，头重如裹。体形偏胖，喜食肥甘。舌苔白腻，脉滑。',
    '痰浊中阻，清阳不升。治以化痰息风、健脾祛湿，可从半夏白术天麻汤入手，同时调整饮食。',
    ['#眩晕', '#痰湿'],
  ],
  [
    '经前头痛三年',
    '患者，女，34岁。每逢经前两日头痛，以两侧为主，伴乳房胀痛，情绪急躁，经行则减。舌边红，脉弦。',
    '肝气郁滞，冲气上逆。治以疏肝调经，逍遥散加川芎、香附，经前一周开始服用。',
    ['#头痛', '#肝胆'],
  ],
  [
    '大便数日一行，却不干硬',
    '患者，女，67岁。大便三四日一行，质不干，临厕努挣乏力，便后疲倦气短。舌淡苔白，脉弱。',
    '气虚推动无力，不可一味攻下。治以益气润肠，黄芪汤加减。',
    ['#便秘', '#虚证'],
  ],
  [
    '口疮反复，服清热药则加重',
    '患者，男，41岁。口腔溃疡反复两年，疮面色淡，周围不红，服清热药后胃部不适，溃疡更多。平素怕冷，便溏。舌淡胖，脉沉细。',
    '中焦虚寒，虚火上浮。治以温中健脾、引火归元，附子理中汤加减；附子有毒，须用炮制品，由医师定量并先煎。',
    ['#口疮', '脾胃'],
  ],
  [
    '夜间腿抽筋，走路久了腰酸',
    '患者，男，62岁。夜间小腿抽筋半年，走路久则腰酸膝软，视物易疲劳。舌红少津，脉弦细。',
    '肝肾不足，筋失所养。治以滋补肝肾、养血柔筋，芍药甘草汤合六味地黄丸之意。',
    ['#筋脉', '#肝肾'],
  ],
  [
    '感冒十天不解，忽冷忽热',
    '患者，女，26岁。感冒十天，忽冷忽热，口苦咽干，不想吃饭，心烦想吐。舌苔薄白，脉弦。请说明病在何经，为什么不能再发汗。',
    '邪在少阳，枢机不利。治以和解少阳，小柴胡汤主之。此时发汗伤津，泻下引邪深入，都不合适。',
    ['#感冒', '#六经'],
  ],
  [
    '孩子夜里磨牙、睡不安稳',
    '患儿，男，5岁。夜间磨牙，翻来覆去，口气重，晚饭吃得多，大便偏干。舌苔厚腻，脉滑数。',
    '食积化热，扰动心神。治以消食导滞，保和丸加减，晚饭减三分之一。',
    ['#小儿', '#食积'],
  ],
  [
    '胸闷善太息，咽中如有物梗',
    '患者，女，39岁。咽中如有炙脔，吐之不出，咽之不下，情绪紧张时加重，检查无异常。舌苔白腻，脉弦滑。',
    '痰气交阻，为梅核气。治以行气开郁、降逆化痰，半夏厚朴汤主之。',
    ['#情志', '#痰湿'],
  ],
  [
    '下肢浮肿，按之凹陷，早轻晚重',
    '患者，男，58岁。下肢浮肿两月，按之凹陷不起，腰以下为甚，怕冷，尿少，腹胀便溏。舌淡胖，苔白滑，脉沉缓。',
    '脾肾阳虚，水湿内停。治以温阳利水，真武汤合实脾饮加减，并请先完成肾功能检查；方中附子有毒，须用炮制品，由医师定量并先煎。',
    ['#水肿', '#虚证'],
  ],
  [
    '湿疹十年，夏重冬轻',
    '患者，男，45岁。四肢湿疹反复十年，夏季加重，瘙痒渗液，口黏，小便黄。舌红苔黄腻，脉滑数。',
    '湿热蕴肤。治以清热利湿、祛风止痒，萆薢渗湿汤加减，忌酒与辛辣。',
    ['#皮肤', '#湿热'],
  ],
  [
    '心慌气短，劳累即发',
    '患者，女，51岁。心慌气短半年，劳累或紧张时发作，自汗，少气懒言，夜寐多梦。舌淡，脉细弱，偶有结代。',
    '气血两虚，心失所养。治以益气养血、宁心安神，炙甘草汤与归脾汤都可讨论，请比较两方的侧重，并请先做心电图检查。',
    ['#心悸', '#虚证'],
  ],
];

/** Without a title of its own it has the case's. */
type Answer = { title?: string; content: string; img_paths: string[]; time: string };

/**
 * `index` must be a place in `written`, as nothing wraps it. Index 4 gives case 6005, the
 * assistant at place 5 and, since 4 % 3 is 1, a published answer with id 7005. Index 3 gives 6004
 * with is_answer 0 and answer id 0. A published answer's id thus lies 1000 above its case's.
 */
const makeCase = (index: number) => {
  const [title, content, answer, labels] = written[index];
  const assistant = professors[5 + (index % 2)];
  const isOut = index % 3 !== 0;
  const { viewnums, likenums } = echoOf(6001 + index, rowTime(index));
  return {
    id: 6001 + index,
    head: `oss://${assistant.head}`,
    nickname: assistant.nickname,
    customerid: assistant.id,
    time: rowTime(index),
    title,
    content,
    // Learners think a case through first.
    answer: { content: answer, img_paths: [], time: timeSince(rowTime(index), 0.4) } as Answer,
    labels,
    img_paths: index % 2 ? [art('mortar', { width: 900, height: 600 })] : [],
    is_answer: Number(isOut),
    ask_answer_id: isOut ? 7001 + index : 0,
    viewnums,
    likenums,
    share_ewm: 'oss://Uploads/files/qr/case.png',
    is_like: 0,
    is_collect: 0,
  };
};

/**
 * Derived from makeCase, so a field added there becomes part of the type. The cast to Answer in it
 * is what lets a later answer carry a title of its own.
 */
export type Case = ReturnType<typeof makeCase>;

/** Cases to think through, newest first, and the group that reads them. */
export class Cases {
  readonly list: Case[] = written.map((_, index) => makeCase(index));
  hasJoined = false;

  find = (id: number) => this.list.find(topic => topic.id === id);

  /**
   * Takes the answer's id, not the case's: 7005 finds case 6005.
   */
  answered = (answerId: number) => this.list.find(topic => topic.ask_answer_id === answerId);

  /** Yields the new case's id. */
  add(topic: Partial<Case>): number {
    // makeCase(0) supplies what a caller leaves out, such as the assistant and the share image.
    // Counts and publication are set back, so that a new case starts unread and unanswered.
    const added = {
      ...makeCase(0),
      likenums: 0,
      viewnums: 0,
      time: time(),
      is_answer: 0,
      ask_answer_id: 0,
    };
    // Counted before the unshift: with sixteen cases the next id is 6017. This stays unique as
    // long as cases are only added, because after a removal the length, and with it an id, would
    // come round again.
    const id = 6001 + this.list.length;
    this.list.unshift({ ...added, id, ...topic });
    return id;
  }
}
