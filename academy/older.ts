/*
 * Makes up older questions with their answers from nothing but an id. `makeOlder` derives text,
 * asker, pictures and counts from the id by remainders, so the same id leads to the same question.
 * `OlderQuestions` keeps what it has made, since likes and collecting are marked on the object
 * itself.
 */
import { art } from './art';
import { asked } from './asked';
import { courses } from './courses';
import { rowTime } from './dates';
import { professors, someone } from './people';
import { labels } from './questions';

const makeOlder = (id: number) => {
  // Ids count from 8001, and lower ones fall back to the first question. Id 8004 gives index 3: an
  // empty nickname, and a reply with pictures.
  const index = Math.max(id - 8001, 0);
  const [content, answer] = asked[index % asked.length];
  const asker = someone(index);
  const assistant = professors[5];
  const pictures = ['goji', 'bowl'].map(name => art(name as 'goji', { width: 600, height: 600 }));
  return {
    id,
    head: `oss://${asker.head}`,
    nickname: index % 5 === 3 ? '' : asker.nickname,
    time: rowTime(index).slice(0, 10).replaceAll('-', '.'),
    course: courses[index % courses.length].name,
    content,
    img_path: index % 4 === 1 ? art('lotus', { width: 900, height: 600 }) : '',
    labels: labels.slice(index % 4, (index % 4) + 2).map(label => `#${label}`),
    is_zj: index % 7 === 6 ? 0 : 1,
    zj_reply: {
      reply_head: `oss://${assistant.head}`,
      reply_name: assistant.nickname,
      reply_desc: '答疑助教',
      asklieknums: (index * 3) % 20,
      content: answer,
      reply_img_paths: index % 3 === 0 ? pictures : [],
    },
    is_professor: 0,
    is_charge: index % 5 === 2 ? 1 : 0,
    price: '9.90',
    videourl: index % 6 === 4 ? 'oss://Uploads/files/video/answer.mp4' : '',
    videoimg: art('bamboo', { width: 960, height: 540 }),
    issatisfied: index % 2 === 0 ? 1 : 0,
    score: 4.6,
    viewnums: 120 + ((index * 53) % 900),
    likenums: (index * 7) % 60,
    is_like: 0,
    is_collect: 0,
  };
};

/** Questions of the service that came before the library; each is made when somebody reads it. */
export class OlderQuestions {
  private readonly read = new Map<number, ReturnType<typeof makeOlder>>();

  /**
   * Makes the question on first reading and returns the same object afterwards; a new one each
   * time would lose its marks.
   */
  find(id: number) {
    if (!this.read.has(id)) this.read.set(id, makeOlder(id));
    return this.read.get(id)!;
  }

  /**
   * Only questions that were read can turn up here, in the order of their first reading.
   */
  collected = () => [...this.read.values()].filter(({ is_collect }) => is_collect);
}
