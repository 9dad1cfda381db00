/*
 * Checks what a listener hears when an answer is read from a stream. One helper writes lines in
 * the form of the stream, another feeds pieces to a reader and collects the blocks and the end in
 * one list, so that their order is checked too. The cases cover how blocks are formed; the tests
 * after them cover where pieces are cut and when the end is told.
 */
import { readAnswer } from './readAnswer';

/** What is heard of a stream that arrives in these pieces. */
function hear(...pieces: string[]): string[] {
  const heard: string[] = [];
  const { take, end } = readAnswer({
    // Takes out layout attributes and the white space before and after tags, so that the cases
    // state structure and text only.
    onBlock: html => heard.push(html.replace(/ (style|width|cellpadding|cellspacing)="[^"]*"|\s+(?=<)|(?<=>)\s+/g, '')),
    onDone: () => heard.push('done'),
  });
  // forEach also passes an index and the array, which `take` ignores.
  pieces.forEach(take);
  end();
  return heard;
}

/**
 * An empty string becomes a bare "data: ", which ends a block. The blank line after each entry
 * adds nothing to the block.
 */
const stream = (...lines: string[]) => lines.map(line => `data: ${line}\n\n`).join('');

const table = (head: string[], ...rows: string[][]) => {
  const row = (tag: string) => (cells: string[]) =>
    `<tr>${cells.map(cell => `<${tag}><p>${cell}</p></${tag}>`).join('')}</tr>`;
  return `<table>${row('th')(head)}${rows.map(row('td')).join('')}</table>`;
};

// Each case has a name, the lines sent and what is heard. A table needs two empty entries: the
// first only puts its rows aside, as more may follow, and the second, with no row before it,
// writes them out. "[DONE]" does so as well.
test.each<[string, string[], string[]]>([
  [
    'a block ends with an empty line',
    ['感冒', '分寒热', '', '---', '## 治法', ''],
    ['<p>感冒分寒热</p>', '<h2>治法</h2>'],
  ],
  ['what is not closed is not shown', ['甲', '', '乙'], ['<p>甲</p>']],
  ['items are paragraphs', ['注意：', '✅ 饮水', ' ▪ 早睡', ''], ['<p>注意：</p><p>✅ 饮水</p><p>▪ 早睡</p>']],
  [
    'a list holds another',
    ['- 甲', '   - 子', '- 乙', ''],
    ['<ul><li><p>甲</p><ul><li>子</li></ul></li><li><p>乙</p></li></ul>'],
  ],
  [
    'items that run on are parted, figures are not',
    ['要点：1.每次3.5克；2.每日1~2次。', ''],
    ['<p>要点：</p><ol><li><p>每次3.5克；</p></li><li><p>每日1~2次。</p></li></ol>'],
  ],
  ['the last block needs no end', ['甲', '[DONE]'], ['<p>甲</p>', 'done']],
  ['rows in one block', ['|证|方|', '|---|---|', '|寒|甲|', '', '', '后'], [table(['证', '方'], ['寒', '甲'])]],
  [
    'rows in blocks of their own, the last without its end',
    ['| 证 | 方 |', '', '| :--- | ---: |', '', '| 寒 | 甲 |', '', '| 热 | 乙 |', '[DONE]'],
    [table(['证', '方'], ['寒', '甲'], ['热', '乙']), 'done'],
  ],
  [
    'findings in a table are no lists',
    ['|舌|脉|热|', '|---|---|---|', '|+|-|>38|', '|3.|**弦**|- |', '', ''],
    [table(['舌', '脉', '热'], ['+', '-', '&gt;38'], ['3.', '<strong>弦</strong>', '-'])],
  ],
  ['a minus is no list', ['降到 -5℃，', '-3℃ -甲', ''], ['<p>降到 -5℃，-3℃</p><ul><li>甲</li></ul>']],
  ['text with a bar is text', ['阴|阳', '', '|阴|阳|', '', ''], ['<p>阴|阳</p>', '<p>|阴|阳|</p>']],
  ['emphasis beside Chinese marks', ['**“气虚”**是', ''], ['<p><strong>“气虚”</strong>是</p>']],
])('%s', (_, lines, heard) => {
  expect(hear(stream(...lines))).toEqual(heard);
});

test('pieces may be cut anywhere', () => {
  const whole = stream(
    '先看',
    '寒热',
    '',
    '- 甲',
    '- 乙',
    '',
    '|证|方|',
    '|---|---|',
    '|寒|甲|',
    '',
    '',
    '完',
    '[DONE]',
  );
  const heard = hear(whole);
  // Paragraph, list, table, last paragraph and "done".
  expect(heard).toHaveLength(5);
  // Both pieces hold at least one character, and every place between two is tried, also within
  // "data: " and "[DONE]".
  for (let at = 1; at < whole.length; at++) expect(hear(whole.slice(0, at), whole.slice(at))).toEqual(heard);
  // Spreading the string sends it character by character.
  expect(hear(...whole)).toEqual(heard);
});

test('the end is heard at once, without the line feed behind it', () => {
  const heard: string[] = [];
  const reader = readAnswer({ onBlock: html => heard.push(html), onDone: () => heard.push('done') });
  reader.take('data: 甲\ndata: [DO');
  // `end` isn't called here, so "done" can only come from `take`, which must join both pieces to
  // know the mark.
  reader.take('NE]');
  expect(heard).toEqual(['<p>甲</p>\n', 'done']);
});
