/*
 * Turns fixed texts into the teachers' posts, in two lists: short news and case discussions. Posts
 * lays each entry over its common defaults, so a field set here wins over the default. Position in
 * the source arrays decides id, writer, time and attached media. From posts.ts only a type is
 * imported, which vanishes at run time, so posts.ts can load these lists without a circular
 * import.
 */
import { art, storedArt, storedPhotos } from '../shared/art';
import { rowTime } from '../shared/dates';
import { isAssistant, professors } from '../shared/people';
import type { Subject } from '../shared/pictures/herbs';
import { target } from '../shared/targets';
import type { Media } from './posts';

/** The circles in which teachers write: news, and talks about cases. */
export const NEWS = 10;
/**
 * postPage compares a post's circle with this number to decide whether to add the article link.
 */
export const CASES = 18;

/**
 * Must not end up empty: a remainder by zero is NaN, and the cases would then have no writer.
 */
const lecturers = professors.filter(person => !isAssistant(person));

/**
 * Inserting a row shifts the ids after it and parts the texts from their entries in newsMedia.
 */
const news: [content: string, picture: Subject, photos: number][] = [
  [
    '这几天门诊里来调睡眠的朋友特别多，有三句话想和大家说：第一，晚上十点以后少看手机，光一亮，神就不肯安；第二，睡前泡脚，水温四十度，十五分钟，微微出汗就停；第三，别把睡觉当任务，躺下来数一数呼吸，数到几算几。身体有自己的节律，我们要做的是不打扰它。',
    'lotus',
    3,
  ],
  ['“药膳的原则”这一讲已经放进《四季药膳》里了，听完记得回来告诉我，你家今晚煮了什么。', 'teapot', 1],
  ['跟诊随记：药不在贵，在对证；话不在多，在对人。', 'mortar', 0],
  [
    '很多同学问，方歌背了就忘怎么办？我当年的办法是：每背一首，就给家里人讲一遍它治什么、为什么用这几味药。讲得明白，才算记住；讲不明白，回去翻书。不求一天十首，只求一首是一首。',
    'books',
    2,
  ],
  ['药圃里的花开了，给大家看看。', 'chrysanthemum', 6],
  [
    '今晚答疑整理出三个问得最多的问题：舌苔怎么拍才准？自然光、空腹、别吃有颜色的东西。脉摸不到怎么办？先找骨头，再找脉。每天学多久？学到不想停的时候就停。',
    'lotus',
    0,
  ],
  ['新一期医案讨论开始了，先写自己的思路，再看别人的。写错不要紧，没想过才可惜。', 'books', 1],
  ['有同学问我为什么总说“先看人，再看病”。因为同样一个失眠，熬夜的、生气的、吃撑的，走的是三条路。', 'bamboo', 0],
  ['备课到配伍这一节，忍不住又把《伤寒论》翻了一遍。读了三十年的书，每次都有新的一句跳出来。', 'mortar', 1],
  ['给腰酸背痛的上班族：每坐五十分钟，起来走两分钟，比周末补一次按摩有用得多。', 'bamboo', 1],
  ['上山采药的照片整理好了。同一种草，阳坡和阴坡长得不一样，药性也有厚薄，书上的一行字，要用脚走出来。', 'goji', 4],
  ['期末复习建议：错题看三遍，笔记看两遍，新内容一遍也不看。早点睡。', 'teapot', 0],
];

/**
 * Keyed by position in news, from zero: key 1 puts the course link under the second text, which
 * speaks of that course. Key 2 clears the photos for a film, while key 3 sets none and so keeps
 * the two photos of its row.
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
  [
    '男，三十五岁，淋雨后怕冷、无汗、头身疼痛，舌苔薄白，脉浮紧。有汗还是无汗，为什么是这个病案的关键？',
    '风寒束表，腠理闭塞。治以辛温发汗。无汗用麻黄，有汗用桂枝，一字之差，方子两样。',
  ],
  [
    '女，六十三岁，自汗半年，稍动即出，怕风，容易感冒，舌淡苔薄，脉虚。',
    '肺卫气虚，表虚不固。治以益气固表。玉屏风散缓缓图之，同时减少熬夜与大汗的运动。',
  ],
  [
    '男，四十八岁，头重如裹，胸闷痰多，体胖，午后困倦，舌苔白腻，脉滑。',
    '痰湿中阻，清阳不升。治以燥湿化痰，健脾和胃。半夏白术天麻汤加减，晚饭减半。',
  ],
  [
    '女，三十一岁，产后两月，情绪低落，善太息，纳少，多梦，舌淡，脉细弦。先疏肝，还是先养血？',
    '血虚肝郁。养血为先，疏肝为佐，血足则肝自柔。家人的陪伴与休息同样是药。',
  ],
  [
    '男，七十岁，夜尿三四次，腰凉腿软，冬天更重，舌淡胖，脉沉弱。',
    '肾阳不足，固摄无力。治以温补肾阳。金匮肾气丸加减，定期复诊，并先检查前列腺与血糖；晚饭后少饮水。',
  ],
];

/**
 * Three forms take turns. Indexes 0, 3 and 6 have a video, 2 and 5 a photo with an empty video
 * address, and 1, 4 and 7 a picture and no explanation. The empty interpret_desc makes caseArticle
 * drop its section on the explanation; otherwise it strips the prefix set here.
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

/** What the teachers have written, newest first. */
export const teachersNews = news.map(([content, picture, photos], index) => {
  // The media comes last so that its photos replace the stored ones. Rows without an entry spread
  // undefined, which adds nothing.
  return {
    id: 7001 + index,
    tid: NEWS,
    title: '岚舟动态',
    subtitle: '名师说',
    writer: professors[index % professors.length],
    content,
    add_time: rowTime(index),
    note_type: 1,
    photos: storedPhotos(picture, photos, `t${index}`),
    ...newsMedia[index],
  };
});

/**
 * Cases take every second time step: index 3 becomes post 8004 with rowTime(6). The article's
 * heading subtracts 8000 from the id, so the numbering must start at 8001.
 */
export const teachersCases = cases.map(([content, explained], index) => {
  return {
    id: 8001 + index,
    tid: CASES,
    title: '医案讨论',
    subtitle: '岚舟讲医案',
    // Assistants don't lecture.
    writer: lecturers[(index + 2) % lecturers.length],
    content,
    add_time: rowTime(index * 2),
    note_type: 4,
    photos: [],
    ...caseMedia(index, explained),
  };
});
