/*
 * Builds the stock of learners' posts as plain rows, from which postAt in posts.ts makes the full
 * posts. Fixed texts come first; after them come generated notes that walk the courses chapter by
 * chapter, taking the first chapter of each course, then the second, with shorter courses dropping
 * out as they end. Generated texts join an opening to a closing thought, picked by position, so a
 * load with the same courses gives the same notes. A row's position matters beyond this list:
 * postAt derives the id, writer, time and audit verdict from it.
 */
import { courses } from '../shared/courses';
import type { Subject } from '../shared/pictures/herbs';

/** What a post carries besides its text. */
export type Extra = 'voice' | 'film' | 'notes' | 'handout' | 'link';

/** What a learner writes: for which circle, under which label, with how many photos of what. */
type Note = {
  /**
   * Must be 1 to 8, because postAt looks the circle up as circles[tid - 1] and reads its title at
   * once.
   */
  tid: number;
  /**
   * Written without the "#". A name that postLabels does not hold gives the post an empty label
   * list, not an error.
   */
  label: string;
  content: string;
  picture: Subject;
  /**
   * A voice or film extra overrides this count, since its media sets photos to an empty list and
   * is spread later.
   */
  photos: number;
  extra?: Extra;
  /**
   * The course's name, not its id: Posts.about compares it with the name of the course it finds.
   * Left out, it becomes an empty string in postAt.
   */
  course?: string;
};

/**
 * Append new rows at the end of this list with care, and avoid inserting: every later row shifts,
 * generated notes included. The fifth row has index 4, so it becomes post 5005 and is the one that
 * verdicts leaves waiting for an auditor. A row put above it would hand that verdict to another
 * text.
 */
const written: [tid: number, label: string, picture: Subject, photos: number, content: string, extra?: Extra][] = [
  [
    1,
    '方歌',
    'books',
    1,
    '今天把“十问歌”背下来了！一问寒热二问汗，三问头身四问便……回家路上给家里人念了一遍，说比我背购物清单还顺。',
  ],
  [
    4,
    '识草药',
    'goji',
    3,
    '周末和同学们上山认草药，一上午认了十一味。最开心的是终于分清了艾叶和青蒿：叶背有没有白绒毛，一看就知道。老师说认药要五官并用，看一看、揉一揉、闻一闻，比看书牢靠多了。大家采集时记得只拍照、不乱挖。',
  ],
  [2, '药膳', 'bowl', 2, '这两天嗓子干，煮了一锅雪梨百合银耳羹。小火慢炖一个小时，出胶特别好，晚饭后温温地喝一碗。'],
  [6, '打卡', 'bamboo', 0, '八段锦第六十天，说几句心里话：不用每次都做到完美，站到那里就已经赢了。', 'voice'],
  [1, '学习心得', 'teapot', 1, '学完脾胃这一章，忽然明白了为什么奶奶总说“早饭要吃热的”。原来生活里处处都是中医。'],
  [7, '四季养生', 'teapot', 0, '早读里的这一篇写得真好，尤其是“顺应”两个字。分享给还没看的同学。', 'link'],
  [6, '打卡', 'bamboo', 0, '请家里人帮忙录了一段完整的八段锦，动作不标准的地方欢迎大家指出来。', 'film'],
  [1, '舌诊', 'lotus', 4, '舌诊练习第三周：每天早晨拍一张，光线要固定。今天对比了一下，发现熬夜那几天舌尖明显更红。'],
  [3, '方歌', 'mortar', 0, '四君子汤：人参、白术、茯苓、甘草。一张方子四味药，君臣佐使各安其位，越读越有味道。'],
  [5, '学习心得', 'books', 1, '把“四气五味”整理成了一份笔记，考试前看一遍很管用，有需要的同学自取。', 'notes'],
  [4, '识草药', 'gourd', 6, '阳台的薄荷和紫苏长疯了，今天摘了一把，一半泡茶，一半煎蛋。种草药真的很治愈。'],
  [3, '古籍共读', 'bamboo', 1, '晨读《四气调神大论》：“春三月，此谓发陈。天地俱生，万物以荣。”读完推开窗，正好有风。'],
  [5, '跟诊见闻', 'mortar', 0, '上周课堂的讲义，助教老师重新排过版，发在这里方便大家打印。', 'handout'],
  [
    7,
    '四季养生',
    'bowl',
    0,
    '冬天手脚冰凉的同学可以试试睡前泡脚，水没过脚踝，微微出汗就好，别贪久。我坚持了两周，入睡快了不少。',
  ],
  [1, '学习心得', 'chrysanthemum', 2, '第一次模拟考八十六分，错在把“里寒”和“里虚寒”混了。错题本更新，下次再战！'],
  [2, '药膳', 'bowl', 1, '山药小米粥的火候秘密：水开再下米，中途不加水。今早老伴喝了两碗，说胃里暖和。'],
  [8, '经络穴位', 'bamboo', 1, '用眉笔在手臂上把手阳明大肠经画了一遍，洗手之前谁也别想让我忘记合谷在哪里。'],
  [
    1,
    '给新同学的学习建议',
    'books',
    0,
    '给新来的同学三句话：先听完再记笔记，先懂道理再背方歌，先照顾好自己再照顾别人。',
  ],
  [
    4,
    '识草药',
    'chrysanthemum',
    3,
    '路边的小黄花到底是野菊还是千里光？看叶子、看花心、闻味道，对照课本认了半天，附三张图求验证。',
  ],
  [7, '节气', 'gourd', 1, '节气歌贴在冰箱上，一个节气写一件小事。今天这一格写的是：早点关灯。'],
  [2, '药膳', 'teapot', 2, '陈皮放了三年，颜色深了，香气也沉了。掰一小块泡水，饭后喝最舒服。'],
  [
    8,
    '家庭常备',
    'gourd',
    0,
    '孩子夜里咳，照老师教的先看呼吸、体温和精神，喘得急、烧得高就马上去医院。心里有数，手上就不慌了。',
  ],
  [3, '古籍共读', 'lotus', 0, '共读第十五天：“恬惔虚无，真气从之。”以前觉得玄，今天忙了一整天坐下来，忽然就懂了。'],
  [6, '打卡', 'lotus', 1, '公司午休组了个八段锦小队，从两个人变成了九个人，前台姐姐说她肩膀不疼了。'],
  [
    1,
    '跟诊见闻',
    'mortar',
    0,
    '跟诊半天，最大的感受是老师问得真细：几点醒、醒来想什么、被子盖多厚。答案常常藏在小事里。',
  ],
  [5, '学习心得', 'teapot', 1, '把五行画成一家人：木是爱操心的大哥，土是管饭的妈妈。画完再也没有记错过相生相克。'],
  [2, '药膳', 'goji', 1, '枸杞是从老家寄来的，挑的时候看颜色自然不自然，太红的反而要留心。泡水、煮粥都好。'],
  [8, '经络穴位', 'books', 2, '足三里到底在哪里？教室里十二个人量出了六个位置，最后老师一句“屈膝再量”，全场安静。'],
  [7, '节气', 'bowl', 1, '家里的进补计划：先把脾胃养好，再谈别的。这周的菜单是山药、小米、南瓜和早睡。'],
  [4, '识草药', 'goji', 2, '药房实习第一天，抓了四十分钟的戥子，才明白“差之毫厘”是什么意思。'],
  [3, '古籍共读', 'books', 1, '抄完了《伤寒论》的桂枝汤条文，字不好看，可是一笔一画的时候最专心。'],
  [
    8,
    '家庭常备',
    'mortar',
    1,
    '整理了家里的小药箱：过期的清掉，说明书留下，外用和内服分开放。花了半小时，心里踏实很多。',
  ],
  [5, '舌诊', 'lotus', 1, '小组作业是给自己写一份望诊记录。原来最难的不是看，是诚实地写下来。'],
  [6, '打卡', 'bamboo', 1, '下雨天在客厅练，猫也跟着伸懒腰。它的“双手托天”比我标准。'],
  [7, '四季养生', 'chrysanthemum', 1, '办公室太干，桌上常备一壶麦冬菊花茶。同事问配方，我说先看看自己怕不怕冷。'],
  [
    1,
    '给新同学的学习建议',
    'chrysanthemum',
    0,
    '七十岁开始学来得及吗？我用一年的时间告诉大家：来得及，而且记性比去年还好。',
  ],
];

/**
 * Both names are passed to each opening, and those that leave the course out take it as an
 * underscore. Each ends its sentence, because a thought follows without a separator.
 */
const openings: ((course: string, chapter: string) => string)[] = [
  (course, chapter) => `《${course}》学到“${chapter}”了。`,
  (course, chapter) => `昨晚听完“${chapter}”，今早又听了一遍。这是《${course}》里我最喜欢的一讲。`,
  (_, chapter) => `“${chapter}”的笔记写满了两页。`,
  (course, chapter) => `通勤路上把《${course}》的“${chapter}”听完了。`,
  (_, chapter) => `今天给家里人讲了一遍“${chapter}”，讲着讲着自己也通了。`,
];
/**
 * These follow any opening on any chapter, so they must name neither. With thirteen of them, a
 * step of thirty notes moves four entries on, which is why the plain index is enough here.
 */
const thoughts = [
  '最大的收获是把前后几讲串了起来，合上书也能说出个大概。',
  '老师举的那个例子太贴切了，一下子就记住了。',
  '还有一个地方没想明白，明天再听一遍，不急。',
  '原来自己以前一直理解反了，幸好来听了课。',
  '随堂测试错了一道，错得值得，印象反而更深。',
  '画了一张小图贴在书桌前，抬头就能看见。',
  '有没有同学想一起讨论？晚上八点我都在。',
  '最后五分钟的总结特别精彩，建议大家别急着关掉。',
  '做完场景练习再回头看，才发现每句话都有用处。',
  '学得慢一点没关系，每天往前走一小步就好。',
  '课后把重点讲给同桌听，她说比看字幕清楚。',
  '把生词抄在了本子上，下周再来对照一遍。',
  '这一讲适合反复听，第二遍又听出了新的东西。',
];
/** Where notes on a course go, and under which label. */
const places: Record<string, [tid: number, label: string]> = {
  '本草精析（上）': [4, '识草药'],
  '本草精析（下）': [4, '识草药'],
  配伍精析: [1, '方歌'],
  四季药膳: [2, '药膳'],
  睡个好觉: [7, '四季养生'],
  经络与穴位: [8, '经络穴位'],
  黄帝内经选读: [3, '古籍共读'],
  伤寒论入门: [3, '古籍共读'],
};
/**
 * Eight pictures against thirteen thoughts: the same pair returns only after 104 notes.
 */
const pictures: Subject[] = ['books', 'teapot', 'lotus', 'bamboo', 'mortar', 'chrysanthemum', 'gourd', 'goji'];

/**
 * Adds one extra step per thirty notes. Indexes 0, 30 and 60 give 0, 31 and 62, hence openings 0,
 * 1 and 2 and as many photos. The plain index would give opening 0 and no photo each time, since
 * 30 divides by both 5 and 3. The opening comes round again after 150 notes.
 */
const turnOf = (index: number) => index + Math.floor(index / 30);

/** On the courses' chapters, a chapter of each course in turn. */
const onChapters: Note[] = Array.from(
  { length: Math.max(...courses.map(({ chapters }) => chapters.length)) },
  (_, place) =>
    courses.flatMap(({ name, chapters }) => (chapters[place] ? [{ course: name, chapter: chapters[place] }] : [])),
)
  .flat()
  .map(({ course, chapter }, index) => ({
    tid: places[course]?.[0] ?? 5,
    label: places[course]?.[1] ?? '学习心得',
    // What one person writes stands thirty places apart: it begins in another way each time.
    content: openings[turnOf(index) % openings.length](course, chapter) + thoughts[index % thoughts.length],
    picture: pictures[index % pictures.length],
    photos: turnOf(index) % 3,
    extra: index % 11 === 6 ? 'notes' : undefined,
    course,
  }));

/** All that learners have written, the newest first. */
export const notes: Note[] = [
  ...written.map(([tid, label, picture, photos, content, extra]) => ({ tid, label, picture, photos, content, extra })),
  ...onChapters,
];
