/*
 * Holds the course catalogue as a list built when the module loads, and answers lookups by course
 * id or chapter id. Each entry goes through `course`, which cuts one string into chapter names. A
 * chapter has no record of its own: its id is computed from the course id and its place, and
 * `findChapter` takes it apart again. Covers and teachers are derived from a course on demand,
 * while the order of the list decides what `beginnersPath` yields.
 */
import { art, type Picture } from './art';
import { type Person, professors } from './people';

export type Course = {
  id: number;
  name: string;
  /** What one learns, in at most 18 characters: its pictures have one line for it. */
  mem: string;
  group: string;
  /** Plays in units of ten thousand. */
  plays: number;
  bought: boolean;
  /** Its drawing: what stands on the cover. */
  subject: Picture;
  /**
   * The place in this list makes a chapter's id, so inserting or moving a name shifts the ids of
   * those behind it. Ids stay distinct up to 99 chapters.
   */
  chapters: string[];
};

/**
 * A space separates the chapters, so no name may contain one. Two in a row would give an empty
 * name, which `findChapter` treats as missing.
 */
const course = (
  id: number,
  group: string,
  name: string,
  subject: Course['subject'],
  bought: boolean,
  plays: number,
  mem: string,
  chapters: string,
): Course => ({ id, group, name, subject, bought, plays, mem, chapters: chapters.split(' ') });

/**
 * The first seven entries, ids 1, 3, 6, 5, 7, 4 and 2, are the beginners' path in that order; a
 * course inserted among them pushes the seventh out.
 */
export const courses: Course[] = [
  course(
    1,
    '理法方药系统课',
    '岐黄入门',
    'gourd',
    true,
    36.8,
    '从阴阳五行到气血津液，搭好中医的框架',
    '走进中医 阴阳之道 五行生克 藏象总论 心与小肠 肝与胆 脾与胃 肺与大肠 肾与膀胱 奇恒之腑 气的生成 血的运行 津液代谢 经络初识 十二正经 奇经八脉 体质辨识 六淫致病 七情内伤 饮食劳倦 痰饮瘀血 发病与传变 防治原则 四时养生',
  ),
  course(
    3,
    '理法方药系统课',
    '中医辨证',
    'bamboo',
    true,
    21.5,
    '循序渐进，掌握治病的原则和方法',
    '辨证是什么 望神与望色 舌诊入门 舌象实例 闻声嗅味 十问歌 脉诊基础 常见脉象 八纲辨证 表里之分 寒热之辨 虚实之别 气血辨证 心系病证 肺系病证 脾系病证 肝系病证 肾系病证 六经大要 卫气营血 辨证综合练习',
  ),
  course(
    6,
    '理法方药系统课',
    '配伍精析',
    'mortar',
    true,
    15.2,
    '看懂一张方子为什么这样配',
    '方与法 君臣佐使 桂枝汤 麻黄汤 银翘散 小柴胡汤 四逆散 逍遥散 四君子汤 补中益气汤 四物汤 归脾汤 六味地黄丸 金匮肾气丸 二陈汤 温胆汤 酸枣仁汤 加减的思路',
  ),
  course(
    5,
    '理法方药系统课',
    '本草精析（上）',
    'goji',
    true,
    18.9,
    '识药性、懂配伍，认识一百味常用药材',
    '四气五味 升降浮沉 归经与毒性 麻黄与桂枝 荆芥与防风 薄荷与菊花 石膏与知母 黄芩与黄连 金银花与连翘 生地与玄参 大黄与芒硝 独活与威灵仙 藿香与佩兰 茯苓与薏苡仁 附子与干姜',
  ),
  course(
    7,
    '理法方药系统课',
    '本草精析（下）',
    'chrysanthemum',
    false,
    12.4,
    '从理气活血到补益安神，把药性用起来',
    '陈皮与枳实 木香与香附 山楂与神曲 三七与白及 川芎与丹参 桃仁与红花 半夏与天南星 贝母与瓜蒌 酸枣仁与远志 天麻与钩藤 人参与党参 黄芪与白术 当归与熟地 枸杞与麦冬 杜仲与续断',
  ),
  course(
    4,
    '理法方药系统课',
    '四诊实训',
    'books-4',
    true,
    9.6,
    '跟着真实案例，把望闻问切练成习惯',
    '观察的顺序 面色与体态 舌象训练一 舌象训练二 问诊的层次 问睡眠 问饮食 问二便 脉诊训练一 脉诊训练二 四诊合参 案例复盘',
  ),
  course(
    2,
    '一病一讲',
    '百症细说',
    'bowl',
    true,
    28.3,
    '每一讲围绕一个常见病，串起理法方药',
    '感冒 咳嗽 失眠 头痛 眩晕 胃痛 便秘 泄泻 腰痛 颈肩痛 月经不调 痛经 湿疹 口疮 汗证 耳鸣 水肿 小儿积食 虚劳 慢性疲劳',
  ),
  course(
    8,
    '一病一讲',
    '睡个好觉',
    'lotus',
    true,
    11.7,
    '七天认识您的睡眠，学会安神的小方法',
    '为什么睡不着 心神与睡眠 入睡困难 易醒多梦 早醒 安神茶饮 睡前穴位 养成好习惯',
  ),
  course(
    9,
    '生活里的中医',
    '四季药膳',
    'teapot',
    true,
    24.1,
    '二十四节气，一节气一道家常药膳',
    '药膳的原则 立春韭香 雨水健脾 惊蛰润肺 清明养肝 谷雨祛湿 立夏清心 芒种生津 大暑消暑 立秋润燥 白露温养 霜降补脾 立冬温肾 小雪暖胃 冬至进补',
  ),
  course(
    10,
    '生活里的中医',
    '经络与穴位',
    'bamboo-10',
    false,
    19.4,
    '找得准、按得对，随身带着的保健方法',
    '取穴的方法 合谷与列缺 内关与神门 足三里 三阴交 太冲与行间 风池与大椎 肾俞与命门 八段锦一 八段锦二 办公室拉伸 小儿推拿入门',
  ),
  course(
    11,
    '经典导读',
    '黄帝内经选读',
    'books-11',
    false,
    8.8,
    '逐句讲解，慢慢读懂两千年前的智慧',
    '上古天真论 四气调神大论 生气通天论 阴阳应象大论 灵兰秘典论 五藏生成 脉要精微论 举痛论 本神',
  ),
  course(
    12,
    '经典导读',
    '伤寒论入门',
    'mortar-12',
    false,
    6.3,
    '从六经纲要读起，看懂仲景的思路',
    '伤寒与杂病 太阳病提纲 桂枝汤证 麻黄汤证 阳明病 少阳病 太阴病 少阴病 厥阴病 合病与并病',
  ),
];

export const findCourse = (id: number) => courses.find(entry => entry.id === id);

/** Who gives each course, by place among the professors. */
const teachers: Record<number, number> = { 3: 4, 5: 3, 6: 1, 7: 3, 9: 1, 10: 2, 11: 4, 12: 4 };
/**
 * Course 6 gets the professor at place 1; course 8 has no entry and falls back to the first, at
 * place 0.
 */
export const teacherOf = ({ id }: Course): Person => professors[teachers[id] ?? 0];

export const courseNames = courses.map(({ name }) => name);

/**
 * The name becomes part of the address, so renaming a course also changes the address of its
 * cover.
 */
export const coverOf = ({ subject, name }: Course, width = 960, height = 540) =>
  art(subject, { width, height, title: name });

/** Chapters are numbered through all courses: course 3, place 12 is 312 (from 1). */
export const chapterId = ({ id }: Course, place: number) => id * 100 + place + 1;

export function findChapter(id: number): { id: number; course: Course; name: string } | undefined {
  // Undoes `chapterId`: 312 gives course 3 and the remainder 12, which is index 11, the twelfth
  // chapter.
  const found = findCourse(Math.floor(id / 100));
  const name = found?.chapters[(id % 100) - 1];
  // An id such as 300 leads to index -1 and so to no name, which yields undefined just as an
  // unknown course does.
  return found && name ? { id, course: found, name } : undefined;
}

/** The courses that a beginner takes one after the other. */
export const beginnersPath = (signedIn: boolean) =>
  courses.slice(0, 7).map(entry => ({
    id: entry.id,
    name: entry.name,
    app_img: coverOf(entry, 480, 360),
    is_buy: Number(signedIn && entry.bought),
  }));
