import { StyleSheet, Text as PlainText, type TextProps } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { scaleSize } from '@/base/scale';

/** Sizes of the 750-wide design; lines are half as high again, as Chinese text wants them. */
const look = (size: number, color: ColorName, bold = false) => ({
  fontSize: scaleSize(size),
  lineHeight: scaleSize(size * 1.5),
  color: colors[color],
  ...(bold && { fontWeight: 'bold' as const }),
});

const looks = StyleSheet.create({
  /** The one number or name that a page is about. */
  figure: look(44, 'ink', true),
  /** A page, a dialog. */
  title: look(34, 'ink', true),
  /** A part of a page, a card, the main button. */
  heading: look(30, 'ink', true),
  /** What is read: posts, answers, names of things in a list. */
  body: look(28, 'ink'),
  /** The same where there is less room. */
  small: look(26, 'ink'),
  /** Beside what is read: times, counts, hints. */
  note: look(24, 'muted'),
  tiny: look(22, 'muted'),
});

export type TextLook = keyof typeof looks;

type SpanProps = TextProps & {
  color?: ColorName;
  /** Also `false`, where the look is bold. */
  bold?: boolean;
  /** Goes to the next line as a whole, in a browser. */
  whole?: boolean;
};

type Props = SpanProps & {
  look?: TextLook;
  center?: boolean;
  /** Never more lines than this; what is cut ends in an ellipsis. */
  lines?: number;
};

/** All text of the app. A style is only for where it stands. */
export const Text = ({ look = 'body', center, lines, style, ...props }: Props) => (
  <Span {...props} numberOfLines={lines ?? props.numberOfLines} style={[looks[look], center && styles.center, style]} />
);

/** Some words inside a `Text`: like those around them, but for what is said here. */
export const Span = ({ color, bold, whole, style, ...props }: SpanProps) => (
  <PlainText
    {...props}
    style={[
      style,
      color && { color: colors[color] },
      bold !== undefined && { fontWeight: bold ? 'bold' : 'normal' },
      whole && styles.whole,
    ]}
  />
);

const styles = StyleSheet.create({
  center: { textAlign: 'center' },
  whole: { whiteSpace: 'nowrap' } as object,
});
