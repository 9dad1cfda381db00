import { rowTime } from '../dates';
import { Discussion } from '../discussion';
import { author, findPerson, isAssistant, LEARNER_ID, professors } from '../people';
import { talkAbout } from '../talk';
import type { Area } from './';

const asked: [question: string, answer: string][] = [
  [
    '老师好，我经常晚上两三点醒来，之后很难再入睡，平时饮食和作息上可以注意什么？',
    '夜间易醒常与思虑过多、晚餐过饱有关。建议晚餐七分饱，睡前一小时放下手机，可以用温水泡脚十五分钟。若持续两周以上没有改善，请到医院请医生面诊。',
  ],
  [
    '孩子一到换季就咳嗽，平时怎么照顾比较好？',
    '换季时注意保暖，尤其是背部和脚。饮食宜清淡，少吃甜腻。咳嗽超过一周或伴有发热，应及时就医。',
  ],
  [
    '舌苔厚腻一般说明什么问题？是不是脾虚湿重？',
    '苔厚腻多见于湿浊或食积，但要结合舌质、大便和胃口一起看，单凭舌苔不能下结论。',
  ],
  [
    '桂枝汤和麻黄汤都治外感风寒，怎么区分使用？',
    '关键在有汗与无汗。桂枝汤调和营卫，用于表虚有汗；麻黄汤发汗力强，用于表实无汗。',
  ],
  [
    '初学者背方歌有没有好方法？总是背了就忘。',
    '先懂方义，再背方歌。把君药和主证记牢，其余药味顺着思路推出来，比死记硬背长久得多。',
  ],
  ['女生手脚冰凉，可以长期喝姜枣茶吗？', '偏寒体质可以适量饮用，一周两三次即可。若口干舌红、容易上火，则不宜长期喝。'],
];

/** Questions that learners asked and professors answered. */
export const qa: Area = (router, { learner }) => {
  talkAbout(router, learner, new Discussion(200_000), 'askid', {
    list: 'api/Askbaike/commentList',
    replies: 'api/Askbaike/replyList',
    comment: 'api/Askbaike/comment',
  });
  talkAbout(router, learner, new Discussion(300_000), 'askId', {
    list: 'api/Asklist/commentList',
    replies: 'api/Asklist/replyList',
    comment: 'api/Ask/comment',
  });

  router.get('api/Asklist/askList', ({ number, page }) => {
    const person = number('customerId');
    const rows = Array.from({ length: person === LEARNER_ID ? 26 : 4 + (person % 9) }, (_, index) => {
      const [content, answer] = asked[(index + person) % asked.length];
      const professor = professors[index % 5];
      return {
        id: 8001 + index,
        title: content.slice(0, 16),
        content,
        is_professor: index % 4 === 3 ? 0 : 1,
        prof_reply: {
          reply_head: `oss://${professor.head}`,
          reply_name: professor.nickname,
          reply_type: index % 5 === 2 ? 1 : 0,
          content: answer,
          reply_voices: index % 5 === 2 ? [{ url: 'oss://Uploads/files/voice/answer.mp3', duration: 12 }] : [],
        },
        is_zj: index % 4 === 3 ? 1 : 0,
        zj_reply: {
          reply_head: `oss://${professors[5].head}`,
          reply_name: professors[5].nickname,
          reply_desc: '答疑助教',
          content: answer,
        },
        add_time: rowTime(index),
        viewnums: 120 + ((index * 53) % 900),
        commentnums: 26,
        likenums: (index * 7) % 60,
      };
    });
    return { askList: page(rows) };
  });

  router.get('api/Askbaike/answerList', ({ number, page }) => {
    const professor = findPerson(number('teacherId')) ?? professors[0];
    const rows = Array.from({ length: 27 }, (_, index) => {
      const [question, answer] = asked[(index + professor.id) % asked.length];
      const spoken = index % 5 === 1;
      return {
        id: 9001 + index,
        question,
        answer_type: spoken ? 1 : 0,
        answer: spoken ? '' : answer,
        answer_voices: spoken ? [{ url: 'oss://Uploads/files/voice/answer.mp3', duration: 12 }] : [],
        add_time: rowTime(index),
      };
    });
    return {
      list: page(rows),
      teacher: {
        ...author(professor),
        head: `oss://${professor.head}`,
        usertype: isAssistant(professor) ? 1 : 2,
        name: professor.nickname,
        mem: professor.introduction,
      },
    };
  });
};
