import { type Area, fail } from '../shared/academy';
import { rowTime } from '../shared/dates';
import { Learner } from '../shared/learner';
import { PROFESSOR, professors } from '../shared/people';
import { admirersOf, FIRST_ADMIRERS, isListed, labelled, mayRead, Posts, received } from './posts';

/** The circle that the message board is. */
const BOARD = 16;

const words: [message: string, answers: string[]][] = [
  [
    '周老师您好！跟着您的课学了三个月，从连舌苔都不会看，到现在能给家里人煮一碗对症的粥。上周妈妈说胃胀，我照着课上讲的先问了饮食和睡眠，再看舌头，最后煮了陈皮山药粥，她说舒服多了。谢谢您把难懂的道理讲得这么暖。',
    [],
  ],
  [
    '老师，方歌总是背了就忘，有没有什么办法？',
    ['每背一首，就给家里人讲一遍它治什么。讲得明白，才算记住。', '别贪多，一天一首，三天后再背一遍。'],
  ],
  ['沈老师，听您讲配伍就像听故事，希望能多讲几讲经方里的药对。', ['好，下个月加两讲，先从桂枝和芍药说起。']],
  ['请问舌头两边有齿痕，是不是一定就是脾虚？', ['多半是，但要和胖瘦、苔色、精神一起看，不能只凭一样。']],
  ['第一次给老师留言，想说一句：谢谢您让我重新爱上了学习。', ['也谢谢你。慢慢来，我们一直在。']],
  ['建议把每周的答疑录下来，上夜班的同学也能看到。', []],
  ['老师讲的睡前泡脚我坚持了一个月，从一点睡到现在十一点就困了。', ['很好，记得微微出汗就停。']],
];

/** What learners write to the professors. */
export const board: Area = academy => {
  const learner = academy.record(Learner);
  const posts = academy.record(Posts);
  const { discussion } = posts;
  // With the documents, voices and links of the posts from which they are made.
  const messages = words.map(([content, answers], index) => {
    const id = 30_001 + index;
    const add_time = rowTime(index + 1);
    // The first message has many comments, the others only the answers.
    if (index) discussion.open(id);
    for (const answer of answers.toReversed()) {
      const teacher = professors[(index + answer.length) % professors.length];
      discussion.add(id, teacher, answer).add_time = rowTime(index);
    }
    return {
      ...posts.find(5002 + index)!,
      ...received(id, add_time),
      id,
      tid: BOARD,
      title: '留言板',
      subtitle: '给教授留言',
      content,
      photos: [],
      label_list: labelled('学习心得'),
      is_choice: index ? 0 : 1,
      is_collect: 0,
      audit_status: 1,
      add_time,
    };
  });
  posts.list.push(...messages);

  academy.get('api/Topic/getTeacherWords', call => ({
    list: call
      .page(posts.in(BOARD).filter(message => isListed(message, call) && mayRead(message, call)))
      .map(message => posts.show(message, call)),
    user: { type: call.role === PROFESSOR ? 2 : 0, is_white: 0, head: call.viewer.head },
  }));

  // Everybody who likes a post, behind those that come with it.
  academy.get('api/Topic/likeHeads', ({ number }) => {
    const post = posts.find(number('topicId')) ?? fail(404, '这条动态已被删除');
    return { heads: admirersOf(post, learner).slice(FIRST_ADMIRERS) };
  });
};
