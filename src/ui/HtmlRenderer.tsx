import { memo, useState, type ComponentProps, type ReactNode } from 'react';
import { ScrollView, type ImageStyle } from 'react-native';
import {
  RenderHTMLConfigProvider,
  RenderHTMLSource,
  TRenderEngineProvider,
  useContentWidth,
  type CustomBlockRenderer,
  type TNode,
} from '@native-html/render';

import { colors } from '@/base/colors';
import { webAddress } from '@/platform/webAddress';
import { openTarget } from '@/services/targets';
import { clean, isForbidden } from './cleanHtml';
import { Image } from './Image';
import { usePictureSize } from './usePictureRatio';

import { Renderer, type HtmlLook, type HtmlTextProps } from './HtmlText';

const base = { color: colors.ink, fontSize: 16, lineHeight: 26 };
const link = { color: colors.name };
const classesStyles = { inner: { marginTop: 0, marginBottom: 0, marginLeft: 16 } };
const textProps = { selectable: true, allowFontScaling: false };
const visitors = { onElement: clean };
/** What counts of a text's own styles. */
const KEPT: ComponentProps<typeof TRenderEngineProvider>['allowedStyles'] = [
  'color',
  'backgroundColor',
  'textAlign',
  'fontWeight',
  'fontStyle',
  'textDecorationLine',
];

const NARROWEST_COLUMN = 80;

const columnsOf = (node: TNode): number =>
  node.tagName === 'tr' ? node.children.length : Math.max(0, ...node.children.map(columnsOf));

/**
 * Scrolls sideways where its columns would be too narrow to read. It is never disabled: in a browser a finger on it
 * would not move the page either.
 */
const Table: CustomBlockRenderer = ({ TDefaultRenderer, style, ...props }) => {
  const room = useContentWidth();
  const width = Math.max(room, columnsOf(props.tnode) * NARROWEST_COLUMN);
  return (
    <ScrollView horizontal alwaysBounceHorizontal={false} showsHorizontalScrollIndicator={width > room}>
      <TDefaultRenderer {...props} style={[style, { width }]} />
    </ScrollView>
  );
};

/** Draws a list as its items alone. */
const List: CustomBlockRenderer = ({ TDefaultRenderer, ...props }) => <TDefaultRenderer {...props} />;

/** As large as it is, or as there is room. The text around says on which side it stands. */
const Picture: CustomBlockRenderer = ({ tnode, style }) => {
  const { src, alt, width, height } = tnode.attributes;
  // Until it is there its text may tell, and then nothing moves.
  const told = { width: Number(width), height: Number(height) };
  const size = usePictureSize(src) ?? (told.width > 0 && told.height > 0 ? told : undefined);
  if (!size?.width) return null;
  const { textAlign } = tnode.styles.nativeTextFlow;
  const look: ImageStyle = {
    width: size.width,
    maxWidth: '100%',
    aspectRatio: size.width / size.height,
    alignSelf: textAlign === 'center' ? 'center' : textAlign === 'right' ? 'flex-end' : 'flex-start',
  };
  return <Image source={src} style={[look, style as ImageStyle]} accessibilityLabel={alt} />;
};

const renderers = { table: Table, img: Picture };
const renderersWithoutMarkers = { ...renderers, ul: List, ol: List };
const renderersProps = {
  a: { onPress: (_: unknown, address: string) => void (webAddress(address) && openTarget(address)) },
};

/** What `HtmlTexts` becomes when this code is there: what the texts have in common is prepared once. */
export default function Texts({ look, children }: { look: HtmlLook; children: ReactNode }) {
  const [prepared] = useState(() => ({
    enableCSSInlineProcessing: !look.isStrict,
    baseStyle: { ...base, ...look.base },
    tagsStyles: { a: link, ...look.tags },
  }));
  return (
    <TRenderEngineProvider
      {...prepared}
      ignoreDomNode={isForbidden}
      domVisitors={visitors}
      allowedStyles={KEPT}
      classesStyles={classesStyles}
    >
      <RenderHTMLConfigProvider
        renderers={look.hasMarkers ? renderers : renderersWithoutMarkers}
        renderersProps={renderersProps}
        defaultTextProps={textProps}
      >
        <Renderer value={draw}>{children}</Renderer>
      </RenderHTMLConfigProvider>
    </TRenderEngineProvider>
  );
}

/** Drawn once, however many others follow it. */
const Text = memo(({ html, width }: HtmlTextProps) => <RenderHTMLSource source={{ html }} contentWidth={width} />);

const draw = (text: HtmlTextProps) => <Text {...text} />;
