import { type Area, fail } from '../shared/academy';
import { art } from '../shared/art';
import { dayBefore } from '../shared/dates';
import { Discussion } from '../shared/discussion';
import { echoOf } from '../shared/marks';
import type { Subject } from '../shared/pictures/herbs';
import { talkAbout } from '../shared/talk';
import { shortVideos } from './shortVideos';

const headlines: [title: string, picture: Subject][] = [
  ['霜降至，一碗热汤暖脾胃：三款家常药膳做法', 'bowl'],
  ['久坐的人，每天给自己留五分钟：办公室里的经络拉伸', 'bamboo'],
  ['舌头上的小秘密：早晨照镜子时，可以看看这三点', 'books'],
  ['枸杞怎么挑？颜色太鲜艳的反而要留心', 'goji'],
  ['二十四节气里的作息智慧：早睡早起，与日俱兴', 'lotus'],
  ['菊花茶不是人人都适合，先看看自己的体质再说', 'chrysanthemum'],
  ['从一张方子看配伍：四君子汤为什么叫“君子”', 'mortar'],
  ['孩子积食别着急，先调整晚餐，再试试捏脊', 'gourd'],
  ['一壶好茶的火候：煎煮草药茶的五个常见误区', 'teapot'],
];

/** Ids of the news begin here. */
const FIRST = 7001;

/** Short videos and the morning news. */
export const videos: Area = academy => {
  shortVideos(academy);

  const published = (id: number) => `${dayBefore(id - FIRST)} 07:00`;
  const discussion = new Discussion(400_000, { begun: published });
  talkAbout(academy, discussion, 'newsId', {
    list: 'api/News/commentList',
    replies: 'api/News/replyList',
    comment: 'api/News/comment',
  });

  const articles = Array.from({ length: 45 }, (_, index) => {
    const [title, picture] = headlines[index % headlines.length];
    const id = FIRST + index;
    const { viewnums, likenums, comments } = echoOf(id, published(id));
    return {
      id,
      newsid: id,
      title,
      content: title,
      img: art(`${picture}-news${index}`),
      add_time: dayBefore(index),
      viewed: viewnums,
      commentnums: comments,
      likenums,
      is_like: 0,
      is_collect: index % 4 === 1 ? 1 : 0,
    };
  });

  academy.get('api/News/collectList', ({ page }) => ({ list: page(articles.filter(article => article.is_collect)) }));

  academy.post('api/News/collect', ({ number }) => {
    const article = articles.find(({ id }) => id === number('newsIds')) ?? fail(404, '这篇早报已下架');
    article.is_collect = number('operation') === 1 ? 1 : 0;
    return null;
  });
};
