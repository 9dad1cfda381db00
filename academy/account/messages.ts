/*
 * Keeps the learner's inbox as two arrays in one shared record and serves them. The seed tables
 * become messages when the record is built; after that, code holding the record adds to the front
 * through `tell` and `remind`. The routes hold the same arrays, so they see additions at once,
 * provided the arrays are changed in place and never replaced. Callers other than the learner get
 * empty lists and zero counts, and their calls change nothing.
 */
import { type Area, fail } from '../shared/academy';
import { art } from '../shared/art';
import { rowTime, time } from '../shared/dates';
import { LEARNER, LEARNER_ID } from '../shared/people';
import type { Subject } from '../shared/pictures/herbs';
import { escapeText } from '../shared/pictures/svg';
import { target } from '../shared/targets';

/** What each is about, where that has a screen; the others have a page with their text. */
const notices: [title: string, picture: string, text: string, url?: string][] = [
  ['您的学习周报已生成', 'report', '点开学习报告，看看自己的进步。', target('LearningReport')],
  [
    '《岐黄入门》更新了两节新课',
    'course',
    '第二十三讲“防治原则”、第二十四讲“四时养生”已经上线。',
    target('CourseDetailAli', { id: 1 }),
  ],
  ['您的提问已被教授回答', 'ask', '周明远教授回答了您的问题，记得及时查看并评价。', target('QDetail', { id: 9008 })],
  ['小禾穗到账通知', 'wallet', '邀请好友奖励的 50 小禾穗已经到账。', target('Assetsdetail', { tabs_id: 2 })],
  [
    '恭喜获得“月满勋章”',
    'gift',
    '您已连续打卡三十天，新的勋章已经点亮，快去分享给同学吧。',
    target('MedalsDetail', { user_id: LEARNER_ID }),
  ],
  ['班级作业批改完成', 'exam', '您的第三次作业已经批改，点开看看评语和得分。', target('CampViewExam', { id: 10310 })],
  ['您关注的小满发布了新动态', 'profile', '去看看她最近写了什么。', target('MainCenter', { customerId: 1007 })],
  ['代金券使用提醒', 'shop', '您有几张代金券还没有使用，记得在到期前用掉。', target('Coupon')],
  [
    '证书已经颁发',
    'certificate',
    '您学完了《四诊实训》，证书已放入“我的证书”。',
    target('CredentialDetail', { user_id: LEARNER_ID }),
  ],
  [
    '学习计划提醒',
    'plan',
    '今天的计划是《岐黄入门》第八讲“肺与大肠”。',
    target('CourseDetailAli', { id: 1, chapter_id: 108 }),
  ],
  ['系统维护通知', 'clock', '本周日 2:00 - 4:00 进行系统维护，期间视频播放可能短暂中断，敬请谅解。'],
  [
    '您的动态有新的评论',
    'ask',
    '同学们在您的动态下面聊起来了，去看看他们说了什么。',
    target('SocialDetail', { id: 5029 }),
  ],
  ['《四季药膳》上新：大暑消暑', 'course', '一碗三豆汤，一壶荷叶茶。', target('CourseDetailAli', { id: 9 })],
  [
    '随堂测试成绩单',
    'exam',
    '您在“阴阳之道”的测试中得了 80 分，错题已经收进错题集。',
    target('TestParsing', { typeId: 102, answerId: 60002, name: '阴阳之道' }),
  ],
  ['好友接受了您的邀请', 'invite', '忍冬已加入青禾岚舟，两位都获得了 50 小禾穗。', target('Invitelist')],
  ['上月学习小结', 'report', '上个月的学习已经整理好。慢慢走，也会走很远。', target('LearningReport')],
  ['您的动态被设为精选', 'gift', '您发布的学习心得被更多同学看见了。', target('SocialDetail', { id: 5041 })],
  ['学习顾问给您留言', 'profile', '学习中有任何问题，都可以在“我的”页面联系学习顾问。'],
  ['订单已发货', 'order', '您兑换的草本书签已经寄出，请留意查收。', target('Exchangedetail', { id: 60002 })],
  [
    '场景练习开放通知',
    'plan',
    '《中医辨证》新增场景练习，先听课再练习，效果更好。',
    target('CourseDetailAli', { id: 3 }),
  ],
  ['您的动态未通过审核', 'news', '图片里有二维码，请删除后再发布。'],
  ['节气提醒', 'camp', '换季时早晚温差大，出门记得添一件外衣。'],
  ['学员互助组招募', 'invite', '如果您愿意帮助新同学，欢迎报名成为志愿者。'],
  ['早读计划完成', 'clock', '您已完成第一期《黄帝内经》早读，共十五天。'],
  ['账号在新设备登录', 'profile', '您的账号刚刚在一台新设备上登录。如果不是本人操作，请及时联系我们。'],
  ['新手任务等您完成', 'gift', '完善资料、早晚打卡，都能得到小禾穗。', target('Morelist')],
  ['欢迎加入青禾岚舟', 'course', '从《岐黄入门》第一讲开始，我们陪您一起学。'],
];
/**
 * Order matters: the place in the table sets the id, the age and whether a reminder starts read.
 * An empty address means that the message opens a page with its own text.
 */
const reminders: [title: string, picture: string, url: string][] = [
  ['春季研习营开始报名', 'camp', target('CList')],
  ['今晚八点：沈若兰教授直播答疑', 'video', 'web://article/live'],
  ['早起打卡，领取今日小禾穗', 'clock', target('Clock')],
  ['精修班第一周的考试已批改', 'exam', target('CampViewExam', { id: 10110 })],
  ['《岐黄入门》题库更新', 'exam', target('TestList', { typeId: 1, name: '岐黄入门' })],
  ['新学期课程目录', 'course', target('Courselist')],
  ['“我的中医故事”征文活动', 'news', ''],
  ['好友送您一张课程体验卡', 'gift', target('CardPack')],
  ['辨证训练营开放体验', 'plan', target('DiagnosisTrainingHome')],
  ['秦小川助教更新了医案', 'case', target('mytopiclist', { taid: 2007 })],
  ['留言板：把想说的话写给教授', 'ask', target('Leavemsg')],
  ['您关注的同学发布了舌诊笔记', 'profile', target('SocialDetail', { id: 5008 })],
  ['本周答疑：睡眠专题', 'news', target('SearchList', { content: '睡眠', type: 2 })],
];

/**
 * Every seeded reminder carries this text, but it matters for the essay one, whose empty url opens
 * the page.
 */
const INVITATION = '把您与中医结缘的故事写下来，入选作品将刊登在青禾早报，并赠送精装药草笔记本一册。';

/** What the page of a message shows, by its icon. */
const scenes: Record<string, Subject> = {
  ask: 'bamboo',
  camp: 'chrysanthemum',
  clock: 'lotus',
  course: 'books',
  gift: 'goji',
  invite: 'teapot',
  news: 'books',
  profile: 'gourd',
};

type Message = {
  id: number;
  notice_id: number;
  title: string;
  head_img: string;
  is_read: number;
  /** What it opens; nothing where it has a page. */
  url: string;
  time: string;
  text: string;
  scene: Subject;
};

/** What the learner has been told, the latest first. */
export class Messages {
  /**
   * Makes a message as if sent now: unread, with the present time. Icons without a scene, such as
   * 'report', get the teapot. This and `dated` must stay above `notices` and `reminders`, whose
   * initializers call them, because class fields are set in order.
   */
  private readonly write = (id: number, title: string, picture: string, text: string, url: string): Message => ({
    id,
    notice_id: id,
    title,
    head_img: `oss://Uploads/files/notice/${picture}.png`,
    is_read: 0,
    url,
    time: time(),
    text,
    scene: scenes[picture] ?? 'teapot',
  });
  /**
   * Gives a seeded message its age and marks all but the first four of its list as read, since
   * index 4 is the first above 3.
   */
  private readonly dated = (message: Message, index: number) =>
    Object.assign(message, { time: rowTime(index), is_read: Number(index > 3) });

  /**
   * Ids follow the place in the table, 1 to 27 here and from 1001 for reminders, so inserting a
   * row in the middle renumbers those after it.
   */
  readonly notices = notices.map(([title, picture, text, url = ''], index) =>
    this.dated(this.write(index + 1, title, picture, text, url), index),
  );
  /** Reminders of activities. */
  readonly reminders = reminders.map(([title, picture, url], index) =>
    this.dated(this.write(1001 + index, title, picture, INVITATION, url), index),
  );
  /**
   * One counter for both lists. The first message sent gets 2001, above all seeded ids; ids must
   * not clash, because `notice_info` looks through both lists by id alone.
   */
  private lastId = 2000;

  /** Sends a notice, which opens a `target` or its own page. `picture` is the name of an icon. */
  tell(title: string, picture: string, text: string, url = '') {
    this.notices.unshift(this.write(++this.lastId, title, picture, text, url));
  }

  /** Sends a reminder that opens a `target`. */
  remind(title: string, picture: string, url: string) {
    // No text is given, so a reminder sent this way needs a url to have anything to show.
    this.reminders.unshift(this.write(++this.lastId, title, picture, '', url));
  }
}

/** Notices, and reminders of activities (`type` 1). */
export const messages: Area = academy => {
  const { notices: told, reminders: invited } = academy.record(Messages);
  const unread = (list: Message[]) => list.filter(message => !message.is_read).length;

  academy.get('api/Msg/notice', ({ isLearner, page }) => ({ list: isLearner ? page(told) : [] }));
  academy.get('api/Msg/msg', ({ isLearner, page }) => ({ list: isLearner ? page(invited) : [] }));
  academy.get('api/Msg/msg_num', ({ isLearner }) => ({
    notice_num: isLearner ? unread(told) : 0,
    msg_num: isLearner ? unread(invited) : 0,
  }));
  // One message, or all of its kind.
  academy.post('api/Msg/read', ({ isLearner, number }) => {
    for (const message of number('type') ? invited : told) {
      // A falsy id marks the whole list. For anybody but the learner the loop changes nothing, and
      // the answer is the same null.
      if (isLearner && (!number('id') || message.id === number('id'))) message.is_read = 1;
    }
    return null;
  });
  academy.only(LEARNER).get('api/Msg/notice_info', ({ number }) => {
    const message = [...told, ...invited].find(({ id }) => id === number('id')) ?? fail(404, '这条消息已被删除');
    // The text can quote what somebody typed, as the notice about an answered question does, so it
    // is escaped before it goes into HTML. The picture's name joins scene and id: notice 3 gets
    // `bamboo-3`.
    return {
      info: {
        title: message.title,
        time: message.time,
        content:
          `<p>亲爱的同学：</p><p>${escapeText(message.text)}</p><p><img src="${art(`${message.scene}-${message.id}`)}"></p>` +
          '<p>愿您在学习中找到从容与安心。</p><p>青禾岚舟学社</p>',
      },
    };
  });
};
