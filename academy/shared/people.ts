import { settings } from '../../src/base/settings';

/** What somebody may do, as the academy sends it. */
export const LEARNER = 0;
export const ASSISTANT = 1;
export const AUDITOR = 2;
export const PROFESSOR = 4;

export type Person = {
  id: number;
  nickname: string;
  head: string;
  level: number;
  /** 1 a volunteer, 2 a teacher */
  role: number;
  introduction: string;
  /** Known of the learner alone. */
  studiedToday?: boolean;
};

/** Teachers don't study here; of the others it is every third. */
const wearsFlower = ({ id, role, studiedToday = role !== 2 && id % 3 === 0 }: Person) => Number(studiedToday);

const learners: [nickname: string, looks: string, introduction: string][] = [
  ['半夏微凉', 'elder-woman', '退休教师，喜欢在清晨读《黄帝内经》。'],
  ['老周学中医', 'man', '开了三十年货车，现在每天认两味药。'],
  ['青黛', 'woman', '设计师，被一杯桂花茶带进了中医的世界。'],
  ['云起时', 'man', '学中医第二年，最喜欢方剂课。'],
  ['桂花载酒', 'woman', '给家里三代人当饮食顾问。'],
  ['陈皮爷爷', 'elder-man', '七十二岁，还在考试。'],
  ['小满', 'woman', '儿科护士，想把推拿学扎实。'],
  ['竹影清风', 'man', ''],
  ['当归有期', 'man', '远在异乡，靠草木的名字想家。'],
  ['忍冬', 'woman', '阳台上种了十四种草药。'],
  ['宁夏枸杞妹', 'woman', '家里种枸杞，欢迎来问怎么挑。'],
  ['山药粥', 'woman', '脾胃不好，所以来学习。'],
  ['林间鹿鸣', 'man', ''],
  ['紫苏叶子', 'woman', '会做二十种药膳。'],
  ['白露为霜', 'woman', '中学语文老师，爱抄医案。'],
  ['阿胶阿姨', 'elder-woman', '广场舞领队，也领大家学穴位。'],
  ['远志', 'man', '程序员，久坐，正在自救。'],
  ['春分', 'woman', '每天打卡，不求快，只求不断。'],
  ['茯苓糕', 'woman', ''],
  ['沉香老师傅', 'elder-man', '木匠，懂木头，也想懂人。'],
  ['麦冬先生', 'man', '播音员，嗓子靠一杯麦冬茶。'],
  ['合欢花开', 'woman', '睡眠不好的人，最懂合欢皮。'],
  ['苍术', 'man', ''],
  ['海棠依旧', 'woman', '学员互助组组长。'],
  ['秋水长天', 'man', '爱旅行，走到哪里认草药到哪里。'],
  ['杜仲哥', 'man', '健身教练，腰是练出来的，也是养出来的。'],
  ['薄荷凉凉', 'woman', '大学生，寝室里的小中医。'],
  ['石斛兰', 'woman', '养花十年。'],
  ['知母', 'woman', '两个孩子的妈妈。'],
  ['乌梅汤', 'woman', '夏天的朋友圈靠我。'],
];

const teachers: [nickname: string, looks: string, introduction: string][] = [
  ['周明远', 'teacher-man', '从事中医内科教学三十余年，擅长脾胃病的辨证思路。'],
  ['沈若兰', 'teacher-woman', '方剂学教授，主讲配伍精析。'],
  ['顾怀仁', 'teacher-man', '针灸推拿专业，著有经络入门读本。'],
  ['苏静宜', 'teacher-woman', '中药学教授，带学员走遍了八座药山。'],
  ['何承志', 'teacher-man', '研究《伤寒论》二十五年。'],
  ['叶知秋', 'woman', '陪伴学员答疑，每晚八点在线。'],
  ['秦小川', 'man', '医案组助教。'],
];

/** Judges what others write, and writes nothing for the courses. */
const auditor: Person = {
  id: 3001,
  nickname: '许知行',
  head: 'Uploads/files/avatar/man-3001.png',
  level: 6,
  role: 1,
  introduction: '学社内容审核，愿每一条动态都对大家有帮助。',
};

const levelOf = (index: number) => ((index * 7) % 9) + 1;

const people: Person[] = [
  ...learners.map(([nickname, looks, introduction], index) => ({
    id: 1001 + index,
    nickname,
    introduction,
    head: `Uploads/files/avatar/${looks}-${1001 + index}.png`,
    level: levelOf(index),
    role: index % 11 === 5 ? 1 : 0,
  })),
  ...teachers.map(([nickname, looks, introduction], index) => ({
    id: 2001 + index,
    nickname,
    introduction,
    head: `Uploads/files/avatar/${looks}-${2001 + index}.png`,
    level: 9,
    role: 2,
  })),
  auditor,
];

export const LEARNER_ID = 1;

export const classmates = people.slice(0, learners.length);
export const professors = people.filter(person => person.role === 2);

/** The last two of them are assistants. */
export const isAssistant = ({ id }: Pick<Person, 'id'>) => id > 2005;

/** The one who is signed in with this role. */
export const staffOf = (role: number): Person =>
  role === ASSISTANT ? professors[5] : role === AUDITOR ? auditor : professors[0];

/** Somebody for the row at this place of a list, but none of `others`. */
export const someone = (index: number, ...others: (Person | undefined)[]): Person => {
  const person = classmates[(index * 7 + 3) % classmates.length];
  return others.includes(person) ? someone(index + 13, ...others) : person;
};

/** Whoever is not signed in. */
export const GUEST: Person = {
  id: 0,
  nickname: '访客',
  head: settings.defaultAvatar,
  level: 1,
  role: 0,
  introduction: '',
};

export const findPerson = (id: number): Person | undefined => people.find(person => person.id === id);

/** The author block of posts, comments, replies and answers. `is_self` is filled in for whoever reads it. */
export const author = (person: Person) => ({
  cid: person.id,
  customerid: person.id,
  head: person.head,
  nickname: person.nickname,
  level_img: `oss://Uploads/files/level/${person.level}.png`,
  isflower: wearsFlower(person),
  user_role: person.role,
  is_self: 0,
});
