/*
 * Renders small pieces of HTML through `HtmlTexts` and `HtmlText`, then checks which styles
 * survive and which links reach the mocked `openTarget`.
 */
import { StyleSheet } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { openTarget } from '@/services/targets';
import { HtmlText, HtmlTexts } from './HtmlText';

jest.mock('@/services/targets', () => ({ openTarget: jest.fn() }));

const look = { tags: { p: { fontSize: 20, marginLeft: 4 } } };

/**
 * The renderer's code is loaded lazily, so nothing can be queried until 甲 has appeared; the `html`
 * has to contain it.
 */
async function draw(html: string) {
  render(
    <HtmlTexts look={look}>
      <HtmlText html={html} width={320} />
    </HtmlTexts>,
  );
  await screen.findByText('甲');
}
const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

test('an editor’s text keeps its paragraphs, its colours and its alignment, and no sizes of its own', async () => {
  await draw(
    `<section>甲</section><figure>乙</figure><p>丙<font color="#ff0000" size="7">丁</font>戊</p>
     <p style="text-align: center; color: rgb(0, 0, 255); font-size: 99px; margin: 99px">己</p>`,
  );
  // `getByText` throws unless exactly one element matches, so this shows three separate texts,
  // with the coloured 丁 still part of its paragraph.
  expect([screen.getByText('甲'), screen.getByText('乙'), screen.getByText('丙丁戊')]).toHaveLength(3);
  expect(styleOf('丁').color).toBe('#ff0000');
  expect(styleOf('己')).toMatchObject({ color: 'rgb(0, 0, 255)', textAlign: 'center', fontSize: 20 });
});

test('nothing in it runs, and only links of the web can be followed', async () => {
  await draw(
    `<script>alert(1)</script><style>p{}</style><p onclick="alert(2)">甲</p>
     <p><a href="javascript:alert(3)">乙</a></p><p><a href="https://a.cn">丙</a></p>`,
  );
  for (const text of ['甲', '乙', '丙']) fireEvent.press(screen.getByText(text));
  // The `javascript:` link is pressed as well but leaves no call; the other address arrives with a
  // slash at its end.
  expect(jest.mocked(openTarget).mock.calls).toEqual([['https://a.cn/']]);
  expect(screen.queryByText(/alert|p\{/)).toBeNull();
});
