import { createElement } from 'react';
import { StyleSheet, type ImageStyle, type StyleProp } from 'react-native';

type Props = { source: string; style: StyleProp<ImageStyle> };

/** The browser's own, which costs next to nothing: long lists have hundreds of them. */
export const InlineImage = ({ source, style }: Props) =>
  createElement('img', { src: source, alt: '', style: StyleSheet.flatten(style) });
