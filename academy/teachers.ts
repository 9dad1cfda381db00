/*
 * Makes up the teachers' posts from a place in a list. `newsAt` and `caseAt` use remainders to
 * walk round the short tables of texts and the professors, so the same index gives the same text,
 * writer and id again. Media are chosen by the same index and spread in last, which lets them
 * override the fields before them. An index must be a whole number from 0 up.
 */
import { art, storedArt } from './art';
import { rowTime } from './dates';
import { professors } from './people';
import type { Media } from './posts';
import type { Subject } from './pictures/herbs';
import { target } from './targets';

/** The circles in which teachers write: news, and talks about cases. */
export const NEWS = 10;
export const CASES = 18;

/**
 * The last number is how many photos to make: the first text at index 0 gets `lotus-t0.0` to
 * `lotus-t0.2`.
 */
const news: [content: string, picture: Subject, photos: number][] = [
  [
    '冬至阳生春又来。这几天门诊里来调睡眠的朋友特别多，有三句话想和大家说：第一，晚上十点以后少看手机，光一亮，神就不肯安；第二，睡前泡脚，水温四十度，十五分钟，微微出汗就停；第三，别把睡觉当任务，躺下来数一数呼吸，数到几算几。身体有自己的节律，我们要做的是不打扰它。',
    'lotus',
    3,
  ],
  ['今晚八点，直播间讲“脾胃为后天之本”，带上你的问题来。', 'teapot', 1],
  ['跟诊随记：药不在贵，在对证；话不在多，在对人。', 'mortar', 0],
  [
    '很多同学问，方歌背了就忘怎么办？我当年的办法是：每背一首，就给家里人讲一遍它治什么、为什么用这几味药。讲得明白，才算记住；讲不明白，回去翻书。不求一天十首，只求一首是一首。',
    'books',
    2,
  ],
  ['药圃里的腊梅开了，给大家看看。', 'chrysanthemum', 6],
];

/**
 * Keyed by place in `news`, so moving a text there means moving its key here. Index 7 gives 7 % 5
 * = 2, the text with the video.
 */
const newsMedia: Record<number, Media> = {
  1: {
    link: {
      url: target('CourseDetailAli', { id: 9 }),
      title: '四季药膳',
      desc: '一节气，一道家常药膳',
      img: art('bowl', { width: 400, height: 400 }),
    },
  },
  2: {
    note_type: 3,
    photos: [],
    video_url: 'oss://Uploads/files/video/teacher.mp4',
    video_img: art('mortar', { width: 960, height: 540, title: '跟诊随记' }),
  },
  3: { file: { url: 'oss://Uploads/files/songs.pdf', name: '方歌三十首.pdf' } },
};

const cases: [content: string, explained: string][] = [
  [
    '女，四十二岁，入睡困难三年，心烦，口干，腰膝酸软，舌红少苔，脉细数。请大家先想一想：病在哪里？用什么方？',
    '心肾不交，阴虚火旺。治以滋阴降火，交通心肾。黄连阿胶汤加减，七剂后入睡明显改善。',
  ],
  [
    '男，五十六岁，饭后腹胀，大便不成形，倦怠乏力，舌淡胖有齿痕，脉缓弱。',
    '脾虚湿困。治以健脾益气，化湿和胃。参苓白术散加减，并嘱饮食清淡，饭后慢走。',
  ],
  [
    '女，二十八岁，经前乳胀，情绪急躁，经行腹痛，舌边红，脉弦。',
    '肝郁气滞。治以疏肝理气，和血止痛。逍遥散加减，经前一周开始服用。',
  ],
];

/**
 * There are three cases and three kinds of media, so each text keeps its kind: the first has a
 * video, the second a `ya_img` and no explanation, the third a photo. A fourth case would break
 * this pairing.
 */
const caseMedia = (index: number, explained: string) =>
  index % 3 === 1
    ? {
        show_type: 2,
        ya_img: art('books', { width: 960, height: 720, title: '医案讨论' }),
        interpret_desc: '',
      }
    : {
        video_url: index % 3 ? '' : 'oss://Uploads/files/video/case.mp4',
        video_img: art('lotus', { width: 960, height: 720, title: '病案视频' }),
        photos: index % 3 ? [storedArt('books-case', { width: 800, height: 500, title: '舌象与脉象' })] : [],
        interpret_desc: `解读：${explained}`,
      };

/** What the teachers have written at this place of their list. */
export const newsAt = (index: number) => {
  const [content, picture, photos] = news[index % news.length];
  return {
    id: 7001 + index,
    tid: NEWS,
    title: '岚舟动态',
    subtitle: '名师说',
    writer: professors[index % professors.length],
    content,
    add_time: rowTime(index),
    note_type: 1,
    photos: Array.from({ length: photos }, (_, place) =>
      storedArt(`${picture}-t${index}.${place}`, { width: 800, height: 800 }),
    ),
    ...newsMedia[index % news.length],
  };
};

export const caseAt = (index: number) => {
  const [content, explained] = cases[index % cases.length];
  // Ids stay apart from those of the news only while a news index is below 1000, as 7001 + 1000 is
  // already 8001.
  return {
    id: 8001 + index,
    tid: CASES,
    title: '医案讨论',
    subtitle: '岚舟讲医案',
    writer: professors[(index + 2) % professors.length],
    content,
    add_time: rowTime(index * 2),
    note_type: 4,
    photos: [],
    ...caseMedia(index, explained),
  };
};
