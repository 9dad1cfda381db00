import type { Area } from '../shared/academy';
import { fail } from '../shared/academy';
import { art } from '../shared/art';
import { like } from '../shared/marks';
import { ASSISTANT, author, type Person, staffOf } from '../shared/people';
import { Classes } from './classes';

const answers = [
  '脾胃虚弱，先补还是先清？',
  '舌苔厚腻的人，早饭怎么吃：从一位出租车司机的三餐说起，讲清楚“先化湿、再健脾”的道理',
  '失眠三问：几点醒、醒了想什么、被子盖多厚',
];

/** 同学 and 教授答疑: who is in a class, and what professors answer it in videos. */
export const classmates: Area = academy => {
  const classes = academy.record(Classes);
  /** What the learner and the assistant say about themselves, by class and person. */
  const introductions = new Map<string, string>();
  const videos = new Map(
    classes.all.map(camp => [
      camp,
      answers.slice(0, camp.state === 2 ? 0 : 3).map((name, index) => ({
        id: camp.id * 10 + index + 1,
        name,
        // One has no cover of its own.
        img: index === 2 ? '' : art(`lotus-${camp.id * 10 + index}`),
        videourl: `oss://Uploads/files/video/answer-${camp.id}-${index + 1}.mp4`,
        is_like: 0,
        likenums: 36 - index * 11,
      })),
    ]),
  );

  const shown = (person: Person, introduce: string) => ({
    head: person.head,
    name: person.nickname,
    level_img: author(person).level_img,
    introduce,
  });

  academy.get('api/Trainingmall/getClassmateList', ({ number, viewer }) => {
    const camp = classes.find(number('traincampid'));
    const assistant = staffOf(ASSISTANT);
    return {
      user: shown(viewer, introductions.get(`${camp.id} ${viewer.id}`) ?? ''),
      // A class that has not begun has no assistant yet.
      askuser: camp.state === 2 ? {} : shown(assistant, assistant.introduction),
      userlist: camp.members.map(person => shown(person, person.introduction)),
    };
  });

  academy.post('api/Trainingmall/addIntroduce', ({ number, text, viewer }) => {
    const { id } = classes.find(number('traincampid'));
    introductions.set(`${id} ${viewer.id}`, text('introduce', '请输入您的自我介绍！'));
    return null;
  });

  academy.get('api/Training/getAnswerList', ({ number }) => ({
    answeringlist: videos.get(classes.find(number('traincampid'))),
  }));

  academy.post('api/Trainingmall/answeringLike', call => {
    const video = [...videos.values()].flat().find(({ id }) => id === call.number('id'));
    like(video ?? fail(404, '这个视频已被删除'), call);
    return null;
  });
};
