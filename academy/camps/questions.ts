import type { Academy, Area } from '../shared/academy';
import { fail } from '../shared/academy';
import { time } from '../shared/dates';
import { Learner } from '../shared/learner';
import { author, type Person, staffOf, ASSISTANT } from '../shared/people';
import { type CampClass, Classes, type Plan } from './classes';
import { timeInWeek } from './weeks';

/** What was asked, and what an assistant said to it: nothing yet where `answer` is empty. */
export type Turn = { question: string; add_time: string; answer: string; reply_time: string };

/** A question about a week. Its first turn is the question itself, the others follow it up. */
export type Question = { id: number; plan: Plan; writer: Person; turns: [Turn, ...Turn[]] };

const texts: [question: string, answer: string][] = [
  [
    '课上说“春夏养阳”，可是夏天已经很热了，为什么还要养阳呢？',
    '夏天阳气浮在外面，里面反而容易空，贪凉最伤它。少喝冰水，早晨晒晒太阳，就是在养阳。',
  ],
  [
    '我手脚常年冰凉，吃点热的又上火，这算寒还是算热？',
    '这多半是寒热错杂，不能只凭手脚凉就当寒来治。先把晚饭吃清淡，睡前用温水泡脚。舌苔拍下来，下次课我们一起看。',
  ],
  [
    '本周的视频可以反复看吗？上班只能断断续续地听。',
    '可以的，课程一直开放到结业以后。建议每次听完一小节，再合上书讲一遍。',
  ],
  ['五味里的“淡”归到哪一味？书上两种说法都有。', '附于甘，合起来仍说五味。考试按教材来，平时记住“淡能渗湿”更有用。'],
  [
    '家里老人睡得浅，凌晨三点准醒，和这一讲的内容有关系吗？',
    '有关系，课里讲的“人卧则血归于肝”就是线索。具体怎么调，请先带老人面诊。',
  ],
  [
    '案例分析那道题，我觉得选两个都说得通，能再讲讲吗？',
    '您说得有道理。先看主症，再看舌脉，两个都通的时候以舌脉为准。周四的答疑我会展开讲。',
  ],
  ['请问笔记要手写吗？我用平板记可以交吗？', '都可以，我们看的是您自己的理解，不是字。'],
  [
    '喝姜枣茶有没有时间讲究？听说晚上不能吃姜。',
    '早上喝最合适。“晚不食姜”说的是顺应收藏，不是绝对不能碰，一两片炒菜没有关系。',
  ],
  ['老师推荐的那本医案集，初学者看得懂吗？', '先看每案后面的按语，再回头读原文，一天一则，三个月就顺了。'],
  ['为什么同样是咳嗽，同学之间用的食疗方不一样？', '同病异治。寒咳要温，热咳要清，所以先辨证，再谈方。'],
  ['如果这周出差，作业可以晚两天交吗？', '可以，周末之前补上就不影响成绩。路上记得早点休息。'],
  [
    '舌头边上的齿痕，到底是脾虚还是湿重？',
    '常常是一回事的两面：脾虚生湿，湿又困脾。看舌苔厚不厚，就知道先解决哪一头。',
  ],
  ['这一讲提到的穴位，自己按的时候要按多久？', '每次三五分钟，有酸胀感就够了，不必用大力气。'],
];

const turn = (question: string, answer: string, add_time: string): Turn => ({
  question,
  add_time,
  answer,
  reply_time: answer && add_time,
});

/** What the learners of all classes asked about their weeks. */
export class Questions {
  private all: Question[];
  private lastId = 900_000;

  constructor(academy: Academy) {
    const learner = academy.record(Learner);
    this.all = academy.record(Classes).all.flatMap(camp => camp.plans.flatMap(plan => asked(camp, plan, learner)));
  }

  /** Those about one week, the newest first. */
  of = (plan: Plan) => this.all.filter(question => question.plan === plan);

  /** Those of a whole class, week by week. */
  inClass = (camp: CampClass) => this.all.filter(question => camp.plans.includes(question.plan));

  find = (id: number): Question => this.all.find(question => question.id === id) ?? fail(404, '这个问题已被删除');

  waits = ({ turns }: Question) => turns.some(({ answer }) => !answer);

  ask(plan: Plan, writer: Person, question: string) {
    this.all = [{ id: (this.lastId += 1), plan, writer, turns: [turn(question, '', time())] }, ...this.all];
  }

  /** Answers what waits; where nothing does, the last answer is written anew. */
  answer({ turns }: Question, answer: string) {
    const open = turns.find(each => !each.answer) ?? turns[turns.length - 1];
    Object.assign(open, { answer, reply_time: time() });
  }
}

/** What was asked before anybody looked. The second week left nothing open, and the third one nothing to ask. */
function asked(camp: CampClass, plan: Plan, learner: Person): Question[] {
  const place = camp.plans.indexOf(plan);
  if (plan.is_lock || place === 2) return [];
  const isCurrent = Boolean(plan.is_select) && camp.state === 1;
  const questions = camp.members.slice(0, isCurrent ? 12 : 4).map((writer, index): Question => {
    const [question, answer] = texts[(index + plan.id * 3) % texts.length];
    const waits = isCurrent && index < 2;
    const added = timeInWeek(plan, 0.9 - index * 0.07);
    return { id: plan.id * 100 + index, plan, writer, turns: [turn(question, waits ? '' : answer, added)] };
  });
  if (camp.study < 2 || place === 1) return questions;
  const about = (part: number, question: string, answer: string) => turn(question, answer, timeInWeek(plan, part));
  const own: Question = {
    id: plan.id * 100 + 50,
    plan,
    writer: learner,
    turns: [
      about(0.2, `“${plan.theme}”这一讲我听了两遍，还是分不清什么时候该补、什么时候该泻，有没有口诀？`, '先问自己一句：是东西少了，还是东西多了？少了才补，多了就泻。拿不准的时候，先清淡饮食三天再看。'), // prettier-ignore
    ],
  };
  if (!isCurrent) return [own, ...questions];
  own.turns.push(
    about(0.4, '那如果又少又多呢？比如人很累，舌苔却很厚。', '问得好！这叫虚实夹杂。先把“多”的清一清，再慢慢补，顺序反了就会越补越堵。'), // prettier-ignore
    about(0.8, '明白了。舌苔厚的这几天，可以喝陈皮水吗？', ''),
  );
  return [own, ...questions];
}

/** A question as the class reads it. */
function questionRow({ id, turns: [first, ...followUps] }: Question) {
  const { head, nickname } = author(staffOf(ASSISTANT));
  const said = ({ question, answer }: Turn) => ({ question, is_answer: Number(Boolean(answer)), answer });
  return {
    id,
    ...said(first),
    follow_list: followUps.map(next => ({ ...said(next), head, name: nickname, reply_time: next.reply_time })),
  };
}

/** 问题反馈: what learners ask their assistants. */
export const questions: Area = academy => {
  const classes = academy.record(Classes);
  const records = academy.record(Questions);

  academy.get('api/Trainingmall/feedback_list', ({ number, page, viewer }) => {
    const all = records.of(classes.plan(number('plan_id')).plan);
    const own = all.filter(({ writer }) => writer.id === viewer.id);
    return {
      list: page(all.filter(({ writer }) => writer.id !== viewer.id)).map(questionRow),
      my_feedback: own.map(questionRow),
    };
  });

  academy.post('api/Trainingmall/add_feedback', ({ number, text, viewer }) => {
    records.ask(classes.plan(number('plan_id')).plan, viewer, text('question', '写下您的学习反馈！'));
    return null;
  });
};
