/*
 * Provides the pieces from which the sheets of the archive are built: pictures found by file name,
 * and paragraphs with a common line height. Sizes and distances are passed as design lengths and
 * scaled here, so callers must not scale them first; a `style` is taken as it is.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

export const filePicture = (name: string) => `${CONST.global.wapurl}static/images/Trainingcamp/${name}`;

/** Behind what is written, as large as that. */
export const Paper = ({ name }: { name: string }) => (
  <Image source={filePicture(name)} style={StyleSheet.absoluteFill} contentFit="fill" />
);

type PictureProps = {
  name: string;
  width: number;
  height: number;
  /** The distance from what stands above it; all of them are lengths of the design. */
  top?: number;
  style?: StyleProp<ViewStyle>;
};

/**
 * `style` comes last and therefore wins over the size, the top margin and the centring.
 */
export const Picture = ({ name, width, height, top = 0, style }: PictureProps) => (
  <Image
    source={filePicture(name)}
    style={[
      styles.picture,
      { width: scaleSize(width), height: scaleSize(height), marginTop: scaleSize(top) },
      style as object,
    ]}
    contentFit="contain"
    transition={200}
  />
);

/**
 * Two em spaces, as wide as two characters. Being part of the text they move the first line alone,
 * where a padding would move all lines.
 */
const INDENT = '\u2003\u2003';

type ParagraphProps = { top: number; indented?: boolean; style?: StyleProp<TextStyle>; children: ReactNode };

export const Paragraph = ({ top, indented = true, style, children }: ParagraphProps) => (
  <Text style={[styles.written, { marginTop: scaleSize(top) }, style]}>
    {indented && INDENT}
    {children}
  </Text>
);

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  written: { fontSize: CONST.global.threeSize, lineHeight: scaleSize(48), color: '#333' },
});

export const { written } = styles;
