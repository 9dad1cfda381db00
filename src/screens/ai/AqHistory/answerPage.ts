import { answerLook, ruleColor } from '../parts/answerLook';

type Look = Record<string, string | number>;

const rule = (selector: string, look: Look): string => {
  const lines = Object.entries(look).map(([name, value]) => {
    const property = name.replace(/[A-Z]/g, letter => `-${letter.toLowerCase()}`);
    return `${property}:${typeof value === 'number' ? `${value}px` : value}`;
  });
  return `${selector}{${lines.join(';')}}`;
};

const { p, th, td, pre } = answerLook;

const STYLE = [
  rule('*', {
    margin: 0,
    padding: 0,
    boxSizing: 'border-box',
    userSelect: 'text',
    WebkitUserSelect: 'text',
    WebkitTouchCallout: 'default',
  }),
  rule('body', {
    width: '100%',
    padding: '10px 15px',
    fontSize: 16,
    fontFamily: '-apple-system, system-ui, sans-serif',
    overflowWrap: 'break-word',
  }),
  ...Object.entries(answerLook).map(([tag, look]) => rule(tag, look)),
  rule('p', { ...p, textAlign: 'justify' }),
  rule('ul, ol', { listStyle: 'none' }),
  rule('li ul, li ol', { margin: '0 0 0 16px' }),
  rule('table', { width: '100%', borderCollapse: 'collapse', margin: '12px 0 10px' }),
  rule('th, td', { border: `1px solid ${ruleColor}` }),
  // What is too wide then scrolls by itself.
  rule('th, td', { minWidth: 84, lineHeight: 20 }),
  rule('th', { ...th, padding: '10px 16px' }),
  rule('td', { ...td, padding: 16 }),
  // What stands in an item or a cell has the item's or the cell's size.
  rule('li p, th p, td p', { margin: 0, fontSize: 'inherit', lineHeight: 'inherit', textAlign: 'inherit' }),
  rule('th p, td p', { margin: '6px 0' }),
  rule('pre', { ...pre, padding: 16, margin: '12px 0', overflowX: 'auto' }),
  // Nothing is loaded into them, so they would be empty boxes.
  rule('iframe, object, embed', { display: 'none' }),
  rule('img', { maxWidth: '100%', height: 'auto' }),
].join('');

const SCALE = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no';

/** A saved answer as a page. Its own `<meta>` could lead to another one, so they are made tags without a meaning. */
export const answerPage = (airesult: string): string =>
  `<!DOCTYPE html><html lang="zh-CN"><head><meta charset="utf-8"><meta name="viewport" content="${SCALE}">` +
  `<style>${STYLE}</style></head><body>${String(airesult).replace(/<meta/gi, '<x-meta')}</body></html>`;
