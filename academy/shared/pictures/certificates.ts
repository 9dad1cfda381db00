/*
 * Turns one string of completion details into a finished certificate, upright or lying, by laying
 * centred lines of text and a tilted stamp over a diploma background.
 */
import type { Drawing } from './icons';
import { centred, diploma, fixed } from './posters';
import { escapeText, serif } from './svg';

/**
 * Drawn around 0,0 and then moved, so x and y are the centre of the stamp and the tilt turns it in
 * place.
 */
const stamp = (x: number, y: number) =>
  `<g transform="translate(${x} ${y}) rotate(-12)" opacity=".85"><circle r="38" fill="none" stroke="#D0402B" stroke-width="4"/>` +
  `<circle r="31" fill="none" stroke="#D0402B" stroke-width="1.500"/>` +
  `<text y="9" text-anchor="middle" font-size="26" font-weight="700" fill="#D0402B" ${serif}>学社</text></g>`;

/** `said` is what was completed, when and by whom. A camp's certificate stands upright, a course's lies. */
export function certificate(said: string, isUpright: boolean): Drawing {
  // The parts come in the order title, date, name; missing ones become empty text and further ones
  // are dropped. "A~B" gives title A, date B and no name.
  const [title = '', date = '', name = ''] = said.split('~').map(escapeText);
  return isUpright
    ? fixed(
        448,
        692,
        diploma(448, 692, '结业证书', 200) +
          centred(224, 300, 38, name) +
          centred(224, 362, 22, '已修完全部课程并通过考核', '#7A5A3A') +
          centred(224, 412, 30, title, '#A9521F') +
          stamp(338, 578) +
          centred(224, 572, 24, '青禾岚舟学社') +
          centred(224, 608, 20, date, '#7A5A3A'),
      )
    : fixed(
        660,
        480,
        diploma(660, 480, '荣誉证书', 118) +
          centred(330, 204, 42, name) +
          centred(330, 252, 24, '已学完课程', '#7A5A3A') +
          centred(330, 306, 36, `《${title}》`, '#A9521F') +
          stamp(456, 388) +
          centred(330, 386, 26, '青禾岚舟学社') +
          centred(330, 422, 22, date, '#7A5A3A'),
      );
}
