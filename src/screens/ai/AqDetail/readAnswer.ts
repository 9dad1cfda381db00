import { lineToHtml, toHtml } from './markdown';

const END_OF_BLOCK = 'data: ';
const END_OF_ANSWER = 'data: [DONE]';
const RULE = 'data: ---';

/** Lines that begin like this are items, each a paragraph of its own. A dash before a digit is a minus. */
const ITEM = /data: (-(?!\d)| +- |✅| {1,2}✅ |🔹|⚠|➡| {1,2}➤| ▶| ▪)/u;

/** A block that begins with a cell, or holds the line below a table's head. */
const TABLE = /^\s*\||\|\s*:?-+:?\s*\|/;

type Listener = {
  /** Hears each block of the answer when it is complete, as HTML. */
  onBlock: (html: string) => void;
  /** Hears that the answer is complete. */
  onDone: () => void;
};

/**
 * Reads an answer while it arrives: Markdown in lines that begin with "data: ". An empty one ends a
 * block, "[DONE]" the answer. Pieces may be cut anywhere.
 */
export function readAnswer({ onBlock, onDone }: Listener) {
  let cutLine = '';
  let block = '';
  // The rows of a table may arrive in several blocks.
  let rows: string[] = [];

  const add = (html: string) => {
    if (html) onBlock(html);
  };
  const flushAnswerTable = () => {
    const table = tableOf(rows.join(''));
    if (table) add(table);
    else rows.forEach(text => add(toHtml(withParagraphs(text))));
    rows = [];
  };
  const endBlock = () => {
    if (TABLE.test(block)) {
      rows.push(block);
    } else {
      flushAnswerTable();
      add(toHtml(withParagraphs(block)));
    }
    block = '';
  };
  const endAnswer = () => {
    if (TABLE.test(block)) endBlock();
    flushAnswerTable();
    add(toHtml(block));
    block = '';
    onDone();
  };

  const readLine = (line: string) => {
    if (line === END_OF_BLOCK) endBlock();
    else if (line === END_OF_ANSWER) endAnswer();
    else if (line === RULE) return;
    else if (ITEM.test(line)) block += line.replace('data: ', '\n\n ');
    else if (line.includes('data: >')) block += line.replace('data: ', '\n\n > ');
    else block += line.replace('data: ', '');
  };

  /** No more text follows. */
  const end = () => {
    const line = cutLine;
    cutLine = '';
    if (line) readLine(line);
  };
  const take = (text: string) => {
    if (!cutLine && !text.trim()) return;
    const lines = (cutLine + text).split('\n');
    cutLine = lines.pop()!;
    lines.forEach(readLine);
    // Nothing needs to follow the last line.
    if (cutLine === END_OF_ANSWER) end();
  };
  return { take, end };
}

/** Items that run on in one line become paragraphs: 要点：1.甲；2.乙 */
const withParagraphs = (text: string): string =>
  text
    // Decimals and dates keep their points, also at the end of a sentence.
    .replace(/(^|(?<!\d)\.|[^\w\s#*.])(\d+)\.(?!\d)/g, '$1\n\n$2. ')
    .replace(/([^\n-]\s)-(?=[^\s\d])/g, '$1\n\n- ')
    .replace(/\n{3,}/g, '\n\n');

const isSeparator = (cells: string[]) => cells.every(cell => /^\s*:?-+:?\s*$/.test(cell));

/** The table whose rows stand one behind the other: "|a|b||---|---||1|2|". Nothing where the text is none. */
function tableOf(text: string): string | undefined {
  if (!TABLE.test(text)) return undefined;
  const rows = text
    .replace(/^\s*\|/, '')
    .replace(/\|\s*$/, '')
    .split('||')
    .map(row => row.split('|'));
  const separator = rows.findIndex(isSeparator);
  if (separator < 0) return undefined;
  // Text that leads straight into the table stands where its first cell would.
  const hasLead = separator > 0 && !/^\s*\|/.test(text) && rows[0].length > rows[separator].length;
  const lead = hasLead ? toHtml(rows[0].shift()!) : '';
  const head = rows.slice(0, separator).map(cells => rowOf('th', '3px 8px', cells));
  const body = rows.slice(separator + 1).map(cells => rowOf('td', '0 8px', cells));
  return `${lead}<table width="100%" cellpadding="0" cellspacing="0">${[...head, ...body].join('')}</table>`;
}

function rowOf(tag: 'th' | 'td', space: string, cells: string[]): string {
  const style = `text-align:left;padding:${space};width:${(100 / cells.length).toFixed(2)}%`;
  const html = cells.map(cell => `<${tag} style="${style}"><p>${lineToHtml(cell.trim())}</p></${tag}>`);
  return `<tr>${html.join('')}</tr>`;
}
