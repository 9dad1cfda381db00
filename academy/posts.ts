import { storedArt } from './art';
import { courseNames } from './courses';
import { rowTime } from './dates';
import { author, classmates, findPerson, type Person } from './people';
import type { Learner } from './learner';
import type { Subject } from './pictures/herbs';

const circles = [
  { tid: 1, title: '学友圈', subtitle: '学习交流' },
  { tid: 2, title: '药膳厨房', subtitle: '生活分享' },
  { tid: 3, title: '经典共读', subtitle: '晨读打卡' },
  { tid: 4, title: '草木笔记', subtitle: '识药认草' },
];

const labels = ['学习心得', '四季养生', '药膳', '舌诊', '方歌', '打卡', '识草药'];

const texts: [content: string, picture: Subject, photos: number][] = [
  [
    '今天把“十问歌”背下来了！一问寒热二问汗，三问头身四问便……回家路上给先生念了一遍，他说比我背购物清单还顺。',
    'books',
    1,
  ],
  [
    '周末和同学们上山认草药，一上午认了十一味。最开心的是终于分清了艾叶和青蒿：叶背有没有白绒毛，一看就知道。老师说认药要五官并用，看一看、揉一揉、闻一闻，比看书牢靠多了。大家采集时记得只拍照、不乱挖。',
    'goji',
    3,
  ],
  ['秋燥来了，煮了一锅雪梨百合银耳羹。小火慢炖一个小时，出胶特别好，晚饭后温温地喝一碗。', 'bowl', 2],
  ['坚持八段锦第六十天，肩膀松了，睡眠也踏实了。想说的是：不用每次都做到完美，站到那里就已经赢了。', 'bamboo', 0],
  ['学完脾胃这一章，忽然明白了为什么奶奶总说“早饭要吃热的”。原来生活里处处都是中医。', 'teapot', 1],
  ['分享一张自己画的“四气五味”思维导图，考试前看一遍很管用。有需要的同学可以保存。', 'books', 1],
  ['舌诊练习第三周：每天早晨拍一张，光线要固定。今天对比了一下，发现熬夜那几天舌尖明显更红。', 'lotus', 4],
  ['四君子汤：人参、白术、茯苓、甘草。一张方子四味药，君臣佐使各安其位，越读越有味道。', 'mortar', 0],
  ['阳台的薄荷和紫苏长疯了，今天摘了一把，一半泡茶，一半煎蛋。种草药真的很治愈。', 'gourd', 6],
  ['晨读《四气调神大论》：“春三月，此谓发陈。天地俱生，万物以荣。”读完推开窗，正好有风。', 'bamboo', 1],
  ['冬天手脚冰凉的同学可以试试睡前泡脚，水没过脚踝，微微出汗就好，别贪久。我坚持了两周，入睡快了不少。', 'bowl', 0],
  ['第一次模拟考八十六分，错在把“里寒”和“里虚寒”混了。错题本更新，下次再战！', 'chrysanthemum', 2],
];

/** Posts of the circles, newest first. Everybody has written some. */
export class Posts {
  readonly list;

  constructor(learner: Learner) {
    this.list = Array.from({ length: 340 }, (_, index) => {
      const person = index % 12 === 4 ? learner : classmates[(index * 7) % classmates.length];
      // Shifted by five each time round, so that nobody writes the same thing twice in a row.
      const round = Math.floor(index / texts.length);
      const [content, picture, photos] = texts[(index + round * 5) % texts.length];
      const circle = circles[index % circles.length];
      return {
        id: 5001 + index,
        ...circle,
        writer: person as Person,
        content,
        add_time: rowTime(index),
        note_type: 1,
        show_type: 1,
        photos: Array.from({ length: photos }, (_, place) =>
          storedArt(`${picture}-${index}.${place}`, { width: 800, height: 800 }),
        ),
        course: index % 3 ? '' : courseNames[index % courseNames.length],
        label_list: [index % labels.length].map(label => ({ lable_id: label + 1, lable_name: labels[label] })),
        audit_status: 1,
        ispublish: 1,
        is_top: 0,
        is_choice: index % 5 === 0 ? 1 : 0,
        likenums: (index * 17) % 88,
        is_like: 0,
        is_collect: index % 8 === 2 ? 1 : 0,
        coment_count: 26,
        commentnums: 26,
        sharenums: index % 9,
      };
    });
  }

  of = (personId: unknown) => this.list.filter(post => post.writer.id === Number(personId));

  find = (id: unknown) => this.list.find(post => post.id === Number(id));
}

export type Post = Posts['list'][number];

/** A post as the app gets it. */
export const showPost = ({ writer, ...post }: Post, learner: Learner) => ({
  ...post,
  ...author(findPerson(writer.id) ?? learner),
  subscribe: Number(learner.following.has(writer.id)),
});
