/*
 * Serves scene exercises from a fixed table of scenarios and counts the ones a learner completes.
 * Unit and step pick a scenario, which goes out whole, with the feedback for every answer, so
 * choosing an answer needs no further lookup here. Counting runs apart from that: opening a
 * session notes its chapter under a new id, and closing that id adds to the `Progress` record,
 * from which the exercise's own numbers are read.
 */
import { type Area, beside } from '../shared/academy';
import { findChapter } from '../shared/courses';
import { Progress } from '../shared/progress';

/**
 * The first of the `thoughts` is reported as the best one, so their order carries meaning.
 * Swapping two of them changes which is marked right, and no other field would show it.
 */
type Answer = { text: string; question: string; thoughts: [text: string, feedback: string][] };
/**
 * `right` is the letter of an entry in `answers`: A for index 0, B for 1, C for 2. Reordering the
 * answers means changing it as well, and there are letters for three answers only.
 */
type Scenario = { title: string; question: string; right: string; reason: string; answers: Answer[] };

/**
 * The length of this table takes part in choosing a scenario, so adding one shifts where a unit
 * begins.
 */
const scenarios: Scenario[] = [
  {
    title: '深秋的早晨，邻居李阿姨说自己最近总是口干、鼻子干，皮肤也痒，想买些辣椒酱开胃。',
    question: '面对这个情况，您会先从哪里想起？',
    right: 'B',
    reason: '秋季主气为燥，最易伤肺。口鼻干、皮肤痒是燥气伤津的表现，辛辣之物会助燥伤阴，饮食宜润不宜辣。',
    answers: [
      {
        text: '天冷了，正好吃点辣的暖暖身子',
        question: '您是担心她受凉。那她口干、鼻干的表现，和寒更像，还是和燥更像呢？',
        thoughts: [
          ['好像更像燥', '您一下就抓住了关键。先分清寒与燥，再谈怎么吃，方向就不会错。'],
          ['还是觉得像寒', '怕冷、流清涕才更像寒。阿姨是干和痒，我们可以再听听她的其他感受。'],
        ],
      },
      {
        text: '先想到秋燥，劝她少辣、多吃些润的',
        question: '思路很清楚！那您会推荐她吃些什么呢？',
        thoughts: [
          ['雪梨、百合、银耳', '都是家里常备的食材，温温地煮一碗，既润又不伤胃，很周到。'],
          ['多喝冰水', '解渴心切可以理解，不过冰水易伤脾胃，小口喝温水更合适。'],
        ],
      },
      {
        text: '皮肤痒，买支药膏抹一抹就好',
        question: '药膏能缓解不适。除了皮肤，还有哪些信号值得一起看？',
        thoughts: [
          ['口干和鼻干', '对，把几个信号放在一起看，就是整体的思路。'],
          ['年纪大了都这样', '年龄确实有影响，不过季节的变化更值得我们先留意。'],
        ],
      },
    ],
  },
  {
    title: '同事小陈加班一周，最近吃饭没胃口，饭后肚子胀，整个人懒懒的不想说话。',
    question: '您觉得他眼下最需要照顾的是哪一脏？',
    right: 'A',
    reason: '脾主运化，思虑劳倦最易伤脾。食少、腹胀、懒言都是脾气不足的表现，宜规律饮食、适当休息。',
    answers: [
      {
        text: '脾：吃不下、腹胀、没力气',
        question: '判断得很稳。那生活上，您会先劝他做什么？',
        thoughts: [
          ['按时吃热乎的早饭', '从一顿早饭开始最容易坚持，脾胃也最喜欢规律。'],
          ['吃顿大餐补一补', '心意很好，不过脾胃正疲惫，清淡易消化反而更补。'],
        ],
      },
      {
        text: '肝：他一定是心情不好',
        question: '情志确实会影响脾胃。您从哪句话里听出了他的情绪？',
        thoughts: [
          ['其实没有提到', '能回头核对线索，这个习惯特别好。'],
          ['不想说话就是生气', '懒言也可能是没力气，可以再多问一句。'],
        ],
      },
      {
        text: '肺：说话没力气是肺的问题',
        question: '肺主气，您想得有道理。那没胃口和腹胀又怎么解释呢？',
        thoughts: [
          ['应该先看脾', '对，把主要的不适串起来，脾就浮现出来了。'],
          ['两个都要看', '整体来看没有错，抓住主线会更有力。'],
        ],
      },
    ],
  },
  {
    title: '父亲每晚十一点还精神很好，凌晨三点常醒，醒来心烦口干，早上又没精神。',
    question: '您会先建议他调整什么？',
    right: 'C',
    reason: '阳入于阴则寐。晚间过于兴奋，阳气难以收敛，先把作息和睡前的安静找回来，是最根本的一步。',
    answers: [
      {
        text: '白天多睡，把觉补回来',
        question: '心疼父亲是一定的。可白天睡多了，晚上会怎样呢？',
        thoughts: [
          ['晚上更睡不着', '是的，白天午休半小时就好，把困意留给夜晚。'],
          ['总量够了就行', '睡眠也讲时辰，夜里的觉最养人。'],
        ],
      },
      {
        text: '睡前喝一杯浓茶提提神',
        question: '浓茶会让人更清醒，您觉得换成什么更合适？',
        thoughts: [
          ['温水或淡淡的枣仁茶', '温和又安神，记得别喝太多，免得起夜。'],
          ['喝点酒容易睡着', '酒后看似睡得快，其实睡得浅，更容易半夜醒。'],
        ],
      },
      {
        text: '睡前一小时放下手机，固定上床时间',
        question: '这是最难也最有用的一步。您打算怎么陪他做到？',
        thoughts: [
          ['一起泡脚聊聊天', '有陪伴的习惯最容易坚持，真好。'],
          ['提醒他就行', '提醒有用，若能一起做，他会更愿意。'],
        ],
      },
    ],
  },
];

/** Guided exercises in everyday scenes. */
export const practice: Area = academy => {
  const progress = academy.record(Progress);
  // Raised before it is used, so the first session gets 70001.
  let lastSession = 70_000;
  /** The chapters of those that were begun and not finished. */
  const sessions = new Map<number, number>();

  academy.get('api/Coursechuck/getCourseChuck', ({ number, isLearner }) => {
    const chapter = findChapter(number('chapter_id'));
    // An unknown chapter gives an empty object here, not a failure.
    if (!chapter) return {};
    // Viewers who are not learners, and learners without an exercise in this chapter, end at 0.
    // Own exercises count in both numbers: a count of 2 gives 1262 in total and 2 of one's own.
    const own = (isLearner && progress.practised.get(chapter.id)) || 0;
    return { name: `${chapter.name} · 场景练习`, unit_id: chapter.id, total_nums: 1260 + own, self_nums: own };
  });

  academy.get('api/Coursechuck/getScenarioExerciseByUnitId', ({ number, isLearner }) => {
    const unit = number('unit_id');
    // An unknown unit is shown under chapter 101, which must therefore stay among the courses. The
    // ids and the video address below still use the unit that was asked for.
    const chapter = findChapter(unit) ?? findChapter(101)!;
    // The first "next" asks for step 1 again, then with the chapter that it knows by now.
    const place = (number('step') + Number(number('chapter_id') > 0) - 1 + unit) % scenarios.length;
    // Unit 101 opens with step 1 and no chapter: (1 + 0 - 1 + 101) % 3 = 2, the third scenario.
    // Step 1 with the chapter gives 102 % 3 = 0 and step 2 gives 103 % 3 = 1, so all three are
    // seen before one returns.
    const scenario = scenarios[place];
    // Ids are built from unit, place and index, so they stay the same from request to request:
    // unit 101 at place 2 has id 1012, and its answers have 10120 to 10122.
    return beside({
      list: [
        {
          id: unit * 10 + place,
          chapter_id: chapter.id,
          course_id: chapter.course.id,
          scenario_title: scenario.title,
          l1_question: scenario.question,
          course_name: chapter.course.name,
          chapter_name: chapter.name,
          isstudy: Number(isLearner && progress.isFinished(chapter.id)),
          isbuy: Number(chapter.course.bought),
          video_url: `oss://Uploads/files/video/chapter-${unit}.mp4`,
          correct_opt_l1: scenario.right,
          correct_reason: scenario.reason,
          branches: scenario.answers.map((answer, index) => ({
            id: unit * 100 + place * 10 + index,
            trigger_opt: 'ABC'[index],
            opt_text: answer.text,
            l2_question: answer.question,
            options: answer.thoughts.map(([opt_text, feedback], option) => ({
              id: option + 1,
              opt_text,
              feedback,
              is_best_logic: option ? '0' : '1',
            })),
          })),
        },
      ],
      post: [],
    });
  });

  academy.post('api/Coursechuck/addSceneExerciseSession', ({ number }) => {
    sessions.set(++lastSession, number('chapter_id'));
    return { id: lastSession };
  });

  academy.post('api/Coursechuck/updateSceneExerciseSession', ({ number, isLearner }) => {
    const chapter = sessions.get(number('id'));
    // The chapter comes from the opening request, not from this one. An id that is not open adds
    // nothing.
    if (chapter && isLearner) progress.practise(chapter);
    // Once the id is forgotten, closing the same session again cannot count the exercise twice.
    sessions.delete(number('id'));
    return null;
  });

  // Steps within an exercise are acknowledged but not kept; progress moves when the session is
  // closed.
  academy.post('api/Coursechuck/addSceneExerciseEvent', () => null);

  academy.post('api/Coursefeedback/add', ({ text }) => {
    text('content', '请写下您的想法');
    return beside({ message: '收到啦！我们会认真看您的想法。' });
  });
};
