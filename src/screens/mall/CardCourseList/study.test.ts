/*
 * Feeds differently shaped rows to `wayTo` and compares the whole result, which is a course route,
 * a web page, the consultant or undefined.
 */
import { CONST } from '@/base/CONST';
import { wayTo } from './study';

const course = (id: unknown, more = {}) => ({ to: 'course', params: { id, tabs_id: 2, is_buy: 1, ...more } });
const page = (url: string, name = '课程学习') => ({ to: 'page', params: { url, name } });

// An empty `course_id` is still present, so it hides `id: 7` and the row goes on to its address,
// or to undefined without one.
test.each([
  [{ course_id: null, courseId: 12 }, course(12)],
  [{ id: 7, exchange_url: 'pages/x' }, course(7)],
  [{ course_id: 0, id: 7 }, { to: 'consultant' }],
  [{ courseNo: '0' }, { to: 'consultant' }],
  [{ course_id: '', id: 7, exchange_url: ' pages/x ', name: '茶' }, page(`${CONST.global.wapurl}pages/x`, '茶')],
  [{ exchange_url: 'HTTPS://a.cn/b' }, page('HTTPS://a.cn/b')],
  [{ exchange_url: 'javascript:alert(1)' }, page(`${CONST.global.wapurl}javascript:alert(1)`)],
  [{ course_id: '', id: 7 }, undefined],
  [{ id: 7, chapter_id: 0, cid: 3 }, course(7)],
  [{ id: 7, chapter_id: null, cid: 35 }, course(7, { cid: 35 })],
])('%j leads to %j', (row, way) => expect(wayTo(row as object)).toEqual(way));
