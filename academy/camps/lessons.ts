/*
 * Answers two reading calls: one gives a class with its introduction and weeks, the other the
 * curriculum of a single week. Both look up the shared Classes record and build their HTML,
 * lessons and picture addresses anew from the class and week they find, and keep nothing
 * themselves.
 */
import type { Area } from '../shared/academy';
import { art } from '../shared/art';
import { type CampClass, Classes, classRow, type Plan } from './classes';
import { heading, paragraph, part } from './html';

/** The introduction of a class. Its editor gives pictures fixed sizes, as editors do. */
const introduction = (camp: CampClass) =>
  `<img width="1200" height="675" src="${art(`${camp.subject.split('-')[0] as 'gourd'}-about`, { width: 1200, height: 675, title: camp.name.split(' ')[0] })}">` +
  part(
    heading('这个班适合谁'),
    paragraph('想把中医学扎实，又怕一个人坚持不下来的您。我们每周一个主题，助教陪着学，同学一起练。'),
    heading('怎么学习'),
    paragraph('每周一早上八点开放新的课表：看课、提问、写心得，周末参加考试。'),
    `<p style="margin:0 0 24px"><img style="width:480px;height:270px;border-radius:12px" src="${art('teapot-study', { width: 960, height: 540 })}"></p>`,
    heading('怎样结业'),
    paragraph('完成每周的学习任务，综合成绩达到60分，就能拿到结业证书。'),
  );

const description = ({ theme }: Plan) =>
  `<section><h2>本周主题：${theme}</h2><p>先听课，再动手。每天二十分钟，把<strong>一个概念</strong>讲给家人听，` +
  `<font color="#B4341F">讲得清楚才算学会。</font></p></section>` +
  `<figure><img width="960" height="480" src="${art('lotus-week', { width: 960, height: 480 })}"></figure>` +
  `<table><tr><th>时间</th><th>内容</th></tr><tr><td>周一至周三</td><td>观看课程</td></tr><tr><td>周四、周五</td><td>讨论与反馈</td></tr><tr><td>周末</td><td>心得与考试</td></tr></table>`;

/**
 * A week has room for ten lessons: plan 12 gives the ids 121, 122 and so on to 130, and an
 * eleventh would take 131, the first id of plan 13. The video counts from 1 as well.
 */
const lesson = (plan: Plan, title: string, index: number) => ({
  id: plan.id * 10 + index + 1,
  title,
  videourl: `oss://Uploads/files/video/camp-${plan.id}-${index + 1}.mp4`,
  img: art(`books-${plan.id + index}`, { width: 960, height: 540, title: plan.theme }),
  problem:
    `<section><h3>带着问题听课</h3></section><section><p>一、“${plan.theme}”在您的生活里是什么样子？</p>` +
    `<p>二、老师举的例子，换成您自己会怎么说？</p><p>三、听完以后，还有哪里不明白？</p></section>` +
    `<blockquote><p>把答案写进本周的学习心得，助教会逐条回复。</p></blockquote>`,
});

/** One class: who it is, its weeks, and what each of them brings. */
export const lessons: Area = academy => {
  const classes = academy.record(Classes);

  // The row is spread first, so the start and end of the class itself win over fields of the same
  // name in it. The number of users is one above the list of members: 31 for 30.
  academy.get('api/Trainingmall/info', ({ number }) => {
    const camp = classes.find(number('traincampid'));
    const { start_time, end_time } = camp;
    return {
      info: { ...classRow(camp), start_time, end_time, user_num: camp.members.length + 1, content: introduction(camp) },
      plans: camp.plans,
    };
  });

  academy.get('api/Trainingmall/curriculum', ({ number }) => {
    const { camp, plan } = classes.plan(number('plan_id'));
    // Compared by identity, so a copy of the last plan would not count as last. The last week has
    // a single lesson, no file and no time to keep to.
    const isLast = plan === camp.plans.at(-1);
    // The place of a title becomes the lesson's id and video number, so a new one in front would
    // shift those of the rest.
    const titles = isLast ? ['全班总结与答疑'] : [`${plan.theme}：入门讲解`, `${plan.theme}：从经典原文到日常生活里的例子，一步一步学会判断`, '助教答疑']; // prettier-ignore
    return {
      curriculum: {
        id: plan.id,
        courses: titles.map((title, index) => lesson(plan, title, index)),
        file_address: isLast ? '' : 'oss://Uploads/files/summary.pdf',
        description: description(plan),
        problem: `为什么说“${plan.theme}”是理解后面内容的钥匙？`,
        study_style: '看课　→　讨论　→　写心得　→　考试',
        study_claim: '每节课看完，并在讨论区留下至少一个问题。',
        time_claim: isLast ? '' : '每天二十分钟，周日二十四点前完成。',
        gain: `能用自己的话讲清楚“${plan.theme}”。`,
      },
    };
  });
};
