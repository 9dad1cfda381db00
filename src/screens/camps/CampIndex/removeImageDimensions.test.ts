/*
 * Compares whole fragments before and after `removeImageDimensions`, so blanks and quotes count
 * too.
 */
import { removeImageDimensions } from './removeImageDimensions';

// A changed tag comes out as lower-case `<img`, while its attributes keep their case; a paragraph
// keeps its width.
test.each([
  ['<p width="3">甲</p><IMG SRC="a.png" WIDTH="600" height = \'40\'>', '<p width="3">甲</p><img SRC="a.png">'],
  ['<img width=600 src="a.png" height=40>', '<img src="a.png">'],
  ['<img src="a.png" style="width: 600px; height:4px">', '<img src="a.png">'],
  [
    `<img style='; max-width:90% ;WIDTH:6px;; line-height:2;height:1px;border:0 ; ' src="a.png">`,
    '<img style="max-width:90%; line-height:2;border:0" src="a.png">',
  ],
  ['<img><img/>', '<img><img/>'],
  ['', ''],
  [undefined, undefined],
])('%s', (html, tidy) => expect(removeImageDimensions(html)).toBe(tidy));
