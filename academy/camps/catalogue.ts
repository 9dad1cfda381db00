/*
 * Presents the camps: the list of classes, the page of one class and the notes that learners
 * published. Classes and notes come from the records `Classes` and `Notes`. `points`, `plan` and
 * `questions` supply the HTML texts of the class page, while `classRow` supplies the fields that
 * list and page have in common.
 */
import { type Area, beside } from '../shared/academy';
import { art } from '../shared/art';
import { type CampClass, Classes, classRow } from './classes';
import { heading, paragraph, part } from './html';
import { Notes } from './notes';

const points = (camp: CampClass) => {
  // The cast is needed because a built name such as `gourd-point` is wider than the type of
  // `subject`. The second picture is the same for every camp.
  const [first, second] = [art(`${camp.subject}-point` as typeof camp.subject, { width: 1200, height: 675 }), art('lotus-point', { width: 1200, height: 800 })]; // prettier-ignore
  return (
    part(
      heading('一次只学一件事'),
      paragraph(`${camp.plans.length}周，每周一个主题。先听懂，再动手，最后讲给家人听。`),
    ) +
    `<img src="${first}">` +
    part(
      heading('有人带，有人陪'),
      paragraph('教授每周答疑，助教逐条回复您的问题和心得。同学之间互相提醒，谁也不会掉队。'),
    ) +
    `<img src="${second}">` +
    part(heading('学完带得走'), paragraph('课表、笔记和考试都留在班级里，结业以后随时可以回来复习。'))
  );
};

const plan = ({ plans }: CampClass) =>
  part(
    ...plans.map(({ name, theme }, place) =>
      [
        heading(name.replace('~', '　')),
        paragraph(
          place === plans.length - 1
            ? '全班总结，参加结业考试，领取证书。'
            : `观看“${theme}”课程，完成练习，写一篇心得。`,
        ),
      ].join(''),
    ),
  );

/**
 * Built once when the module loads and shared by all classes, so it can't mention anything about a
 * single camp.
 */
const questions = part(
  heading('没有基础可以学吗？'),
  paragraph('可以。课程从最常见的生活场景讲起，遇到不懂的词，助教会为您解释。'),
  heading('每天要花多少时间？'),
  paragraph('二十分钟左右。课程可以反复观看，周末补上也不影响成绩。'),
  heading('怎样报名？'),
  paragraph('点击下方“立即咨询”，添加学习顾问。顾问会先了解您的情况，再推荐合适的班级。'),
);

/** Running classes come first, then those that can be joined. */
const ordered = (classes: Classes) => [...classes.all].sort((one, other) => one.state - other.state);

/** All camps with what each of them offers, and what people learned there. */
export const catalogue: Area = academy => {
  const classes = academy.record(Classes);
  const notes = academy.record(Notes);

  // The learner's classes and the catalogue read the same list.
  academy.get('api/Training/getTraincampList', ({ page, signedIn }) => ({
    list: page(ordered(classes)).map(camp => ({ ...classRow(camp), ...(!signedIn && { study_status: 0 }) })),
  }));

  // An unknown id ends in the 404 of `classes.find` before any text is built.
  academy.get('api/Training/getTraincampById', ({ number }) => {
    const camp = classes.find(number('id'));
    const { name, train_status } = classRow(camp);
    return beside({
      info: {
        id: camp.id,
        img: art(camp.subject, { width: 1500, height: 844 }),
        name,
        train_status,
        product_point: points(camp),
        learning_plan: plan(camp),
        // They are about joining, which nobody can any more once it is over.
        problem: camp.state === 3 ? '' : questions,
      },
    });
  });

  academy.get('api/Training/getTraincampNewsList', ({ page }) => {
    // Each note takes its camp along, as the answer needs the camp's name after the lists are
    // merged. Unpublished notes are dropped before paging, so they leave no gaps in a page. The
    // newest comes first.
    const published = classes.all
      .flatMap(camp => notes.inClass(camp).map(note => ({ camp, ...note })))
      .filter(({ ispublish }) => ispublish)
      .sort((one, other) => other.add_time.localeCompare(one.add_time));
    // The title marks go around the name up to its first space, which is dropped: 中医基础精修班 第12期
    // becomes 《中医基础精修班》第12期.
    return {
      list: page(published).map(({ camp, writer, content, add_time }) => ({
        cid: writer.id,
        head: writer.head,
        name: writer.nickname,
        traincampname: camp.name.replace(/^(\S+) ?/, '《$1》'),
        content,
        add_time,
      })),
    };
  });
};
