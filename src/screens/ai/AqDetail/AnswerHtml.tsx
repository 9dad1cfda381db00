import { memo, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import {
  isDomElement,
  RenderHTMLConfigProvider,
  RenderHTMLSource,
  TRenderEngineProvider,
  useContentWidth,
  type CustomBlockRenderer,
  type Element,
  type Node,
  type TNode,
} from '@native-html/render';

import { colors } from '@/base/colors';
import { webAddress } from '@/platform/webAddress';
import { openTarget } from '@/services/targets';
import { answerLook, ruleColor } from '../parts/answerLook';

const ALLOWED = new Set(
  `a b blockquote br code dd del div dl dt em h1 h2 h3 h4 h5 h6 hr i img ins kbd li mark ol p pre s
  small span strong sub sup table tbody td tfoot th thead tr u ul`.split(/\s+/),
);

/** What these hold is no text. */
const NOT_TEXT = new Set('iframe math noscript object script style svg template textarea title'.split(' '));

/** A model writes what it likes, and what it has read may tell it to. Only text and its form is drawn. */
const isForbidden = (node: Node): boolean =>
  isDomElement(node) && (NOT_TEXT.has(node.name) || (node.name === 'img' && !webAddress(node.attribs.src)));

function clean(element: Element): void {
  // "a<b>c" may be meant as figures, so that the text has to stay.
  if (!ALLOWED.has(element.name)) element.name = 'span';
  const { href, src, alt } = element.attribs;
  element.attribs = { ...(webAddress(href) && { href }), ...(src && { src }), ...(alt && { alt }) };
  if (!['li', 'td', 'th'].includes(element.name)) return;
  for (const child of element.children) {
    if (!isDomElement(child)) continue;
    // What stands in an item or a cell has the item's or the cell's size.
    if (child.name === 'p') child.name = 'div';
    if (child.name === 'ul' || child.name === 'ol') child.attribs.class = 'inner';
  }
}

const head = { marginBottom: 0 };
const rule = { borderColor: ruleColor, borderStyle: 'solid' } as const;
const cell = { ...rule, flex: 1, borderRightWidth: 0.5, borderBottomWidth: 0.5, lineHeight: 20 } as const;

const tagsStyles = {
  ...answerLook,
  h1: { ...answerLook.h1, ...head },
  h2: { ...answerLook.h2, ...head },
  h3: { ...answerLook.h3, ...head },
  h4: { ...answerLook.h4, ...head },
  h5: { ...answerLook.h5, ...head },
  ul: { ...answerLook.ul, paddingLeft: 0 },
  ol: { ...answerLook.ol, paddingLeft: 0 },
  blockquote: { marginTop: 0, marginBottom: 0, marginLeft: 0, marginRight: 0 },
  table: { ...rule, marginTop: 12, marginBottom: 10, borderTopWidth: 0.5, borderLeftWidth: 0.5 },
  th: { ...answerLook.th, ...cell, padding: 8 },
  td: { ...answerLook.td, ...cell, padding: 8 },
  pre: { ...answerLook.pre, padding: 12, marginTop: 6, marginBottom: 6 },
  a: { color: colors.name },
};

const classesStyles = { inner: { marginTop: 0, marginBottom: 0, marginLeft: 16 } };
const baseStyle = { color: colors.ink, fontSize: 16, lineHeight: 26 };
const textProps = { selectable: true, allowFontScaling: false };
const visitors = { onElement: clean };

const NARROWEST_COLUMN = 80;

const columnsOf = (node: TNode): number =>
  node.tagName === 'tr' ? node.children.length : Math.max(0, ...node.children.map(columnsOf));

/** Scrolls sideways where its columns would be too narrow to read. */
const Table: CustomBlockRenderer = ({ TDefaultRenderer, style, ...props }) => {
  const room = useContentWidth();
  const width = Math.max(room, columnsOf(props.tnode) * NARROWEST_COLUMN);
  return (
    <ScrollView horizontal scrollEnabled={width > room} showsHorizontalScrollIndicator={width > room}>
      <TDefaultRenderer {...props} style={[style, { width }]} />
    </ScrollView>
  );
};

/** Draws a list as its items alone. */
const List: CustomBlockRenderer = ({ TDefaultRenderer, ...props }) => <TDefaultRenderer {...props} />;

const renderers = { table: Table, ul: List, ol: List };
const renderersProps = {
  a: { onPress: (_: unknown, address: string) => void (webAddress(address) && openTarget(address)) },
};

/** Around all answers: what they have in common is prepared once. */
export const AnswerStyle = ({ children }: { children: ReactNode }) => (
  <TRenderEngineProvider
    ignoreDomNode={isForbidden}
    domVisitors={visitors}
    enableCSSInlineProcessing={false}
    baseStyle={baseStyle}
    tagsStyles={tagsStyles}
    classesStyles={classesStyles}
  >
    <RenderHTMLConfigProvider renderers={renderers} renderersProps={renderersProps} defaultTextProps={textProps}>
      {children}
    </RenderHTMLConfigProvider>
  </TRenderEngineProvider>
);

/** One block of an answer, as native text. It is drawn once, however many follow it. */
export const AnswerHtml = memo(({ html, width }: { html: string; width: number }) => (
  <RenderHTMLSource source={{ html }} contentWidth={width} />
));
