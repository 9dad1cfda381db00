/*
 * Draws the text cards that illustrate a course and its chapters, as SVG put together from
 * strings. `introductionOf` and `slidesOf` choose the words, `lines` sets them as numbered rows,
 * and `sheet` puts them on a card of fixed width. What comes back is each drawing with the address
 * it is meant for; nothing is registered here, so the caller has to do that before the address can
 * be used.
 */
import { chapterId, type Course, teacherOf } from '../shared/courses';
import { face } from '../shared/pictures/faces';
import { type Subject, subjects } from '../shared/pictures/herbs';
import type { Drawing } from '../shared/pictures/icons';
import { fixed } from '../shared/pictures/posters';
import { honey } from '../shared/pictures/scenes';
import { at, escapeText, sans, serif } from '../shared/pictures/svg';
import { points } from './lectures';

/**
 * The card inside leaves 28 on either side: 28 + 694 + 28 = 750. Changing the width means changing
 * the card with it.
 */
const WIDTH = 750;
const BROWN = '#5A3413';
const CREAM = '#FFF3D3';

/**
 * Only `content` is escaped. `color` and `look` go into the tag as they are, so they must be valid
 * attribute text.
 */
const text = (x: number, y: number, size: number, content: string, color: string, look: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${color}" ${look}>${escapeText(content)}</text>`;

/**
 * Rows stand at y 196, 264 and 332. On a sheet 372 high the card ends at 356, so three rows fit
 * and a fourth, at 400, would need a taller sheet.
 */
const numbered = (line: string, index: number) => {
  const y = 196 + index * 68;
  return (
    `<circle cx="84" cy="${y - 11}" r="19" fill="#FFCA2D"/>` +
    text(84, y - 2, 25, String(index + 1), BROWN, `${sans} font-weight="700" text-anchor="middle"`) +
    text(120, y, 32, line, '#3A2A1C', sans)
  );
};

/** A white card with a heading, and something from the herbalist's table. One below the other, they join. */
const sheet = (height: number, title: string, subtitle: string, subject: Subject, content: string) =>
  fixed(
    WIDTH,
    height,
    `<rect width="${WIDTH}" height="${height}" fill="${CREAM}"/>` +
      `<rect x="28" y="16" width="694" height="${height - 32}" rx="28" fill="#fff"/>` +
      `<circle cx="640" cy="88" r="58" fill="${CREAM}"/>` +
      at(640, 128, 0.82, subjects[subject](honey)) +
      text(64, 82, 42, title, BROWN, `${serif} font-weight="700"`) +
      text(64, 122, 25, subtitle, '#8A5A1E', sans) +
      content,
  );

/**
 * `map` hands over the index as the second argument, which gives each row its number and height;
 * `numbered` must keep its parameters in that order.
 */
const lines = (...rows: string[]) => rows.map(numbered).join('');

type Picture = { address: string; drawing: Drawing };

/** What the page of a course says before anybody has bought it. */
export function introductionOf(course: Course): Picture[] {
  const { chapters, group, id, mem, name } = course;
  const teacher = teacherOf(course);
  const about = (place: number, title: string, subject: Subject, content: string, height = 372) => ({
    address: `Uploads/files/course/${id}-about-${place}.png`,
    drawing: sheet(height, title, name, subject, content),
  });
  const forWhom = group.includes('系统')
    ? ['零基础，想从头学起的您', '学过一些，想理清思路的您', '愿意每天留出二十分钟的您']
    : ['想照顾好自己和家人的您', '平时忙，只有零碎时间的您', '喜欢边学边用的您'];
  // SVG text does not wrap, so each part between full-width commas gets a row of its own, at 240,
  // 280 and so on. The card of that sheet ends at 308, which leaves room for two.
  const [begin, ...rest] = teacher.introduction.split('，');
  return [
    about(1, '适合谁学', 'teapot', lines(...forWhom)),
    about(2, '您将学到', 'books', lines(mem, `共${chapters.length}讲，从“${chapters[0]}”讲起`, '每一讲都能用到生活里')),
    about(3, '怎么学习', 'lotus', lines('看视频，先听懂大意', '做测试，看看哪里还没懂', '场景练习，把道理用起来')),
    about(
      4,
      '主讲老师',
      'gourd',
      `<clipPath id="head"><circle cx="126" cy="224" r="62"/></clipPath><g clip-path="url(#head)">${at(64, 162, 1.24, face(teacher.head))}</g>` +
        text(216, 194, 36, teacher.nickname, '#3A2A1C', `${sans} font-weight="700"`) +
        [begin, ...rest].map((part, row) => text(216, 240 + row * 40, 27, part, '#6B5A48', sans)).join(''),
      324,
    ),
  ];
}

/** The slides of a chapter. */
export function slidesOf(course: Course, place: number): Picture[] {
  const name = course.chapters[place];
  // A chapter without key points gets no slides at all, not even the general second one.
  if (!points[name]) return [];
  const id = chapterId(course, place);
  // The chapter's id is part of the address, which keeps the slides of different chapters apart.
  const address = (page: number) => `Uploads/files/course/${id}-slide-${page}.png`;
  return [
    {
      address: address(1),
      drawing: sheet(372, name, `第${place + 1}讲 · 本讲要点`, 'books', lines(...points[name].split('；'))),
    },
    {
      address: address(2),
      drawing: sheet(
        372,
        '课后思考',
        name,
        'teapot',
        lines('合上课件，三个要点还记得几个？', '身边有没有可以对照的例子？', '没想明白的，到学友交流里问一问'),
      ),
    },
  ];
}
