import { isDomElement, type Element, type Node } from '@native-html/render';

import { webAddress } from '@/platform/webAddress';

/** Blocks that an editor makes, and that say no more than `div`. */
const BLOCKS = new Set(
  'address article aside center details figcaption figure footer header main nav section'.split(' '),
);

const ALLOWED = new Set(
  `a b blockquote br code dd del div dl dt em h1 h2 h3 h4 h5 h6 hr i img ins kbd li mark ol p pre s
  small span strong sub sup table tbody td tfoot th thead tr u ul`.split(/\s+/),
);

/** What these hold is no text. */
const NOT_TEXT = new Set('iframe math noscript object script style svg template textarea title'.split(' '));

/** Whoever wrote it, only text, its form and pictures of the web are drawn. */
export const isForbidden = (node: Node): boolean =>
  isDomElement(node) && (NOT_TEXT.has(node.name) || (node.name === 'img' && !webAddress(node.attribs.src)));

/** What older editors write as attributes, as a style. */
const styleOf = ({ name, attribs }: Element): string =>
  [
    name === 'font' && attribs.color && `color: ${attribs.color}`,
    name === 'center' && 'text-align: center',
    attribs.align && `text-align: ${attribs.align}`,
    attribs.style,
  ]
    .filter(Boolean)
    .join('; ');

/** Leaves an element its form, its link and its picture: nothing that could run. */
export function clean(element: Element): void {
  const style = styleOf(element);
  // "a<b>c" may be meant as figures, so that the text has to stay.
  if (!ALLOWED.has(element.name)) element.name = BLOCKS.has(element.name) ? 'div' : 'span';
  const { href, src, alt, width, height } = element.attribs;
  element.attribs = {
    ...(webAddress(href) && { href }),
    ...(src && { src }),
    ...(alt && { alt }),
    ...(element.name === 'img' && { width, height }),
    ...(style && { style }),
  };
  if (!['li', 'td', 'th'].includes(element.name)) return;
  for (const child of element.children) {
    if (!isDomElement(child)) continue;
    // What stands in an item or a cell has the item's or the cell's size.
    if (child.name === 'p') child.name = 'div';
    if (child.name === 'ul' || child.name === 'ol') child.attribs.class = 'inner';
  }
}
