/*
 * Renders an article in one of two forms: its own text, under a title and an author line, or the
 * web page at its address. The text wins where a record has both. `hasBody` answers beforehand
 * whether there is anything to show. `Article` does not ask again, so a caller must check first,
 * or a record with neither ends in the page branch. Both forms get the same height settings, and
 * so report through the same callback.
 */
import { Image, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { isWebTarget } from '@/services/targets';
import { HtmlContentView } from '@/ui/HtmlContentView';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/** An article of the morning news: a text, or the address of a page. */
export type NewsRecord = {
  id: Id;
  title?: string;
  content?: string;
  gourl?: string;
  auther?: string;
  time?: string;
  is_like?: Id;
  is_collect?: Id;
};

/**
 * Trimmed here once, so that the check in `hasBody` and the address that is opened are the same
 * string.
 */
const pageOf = ({ gourl }: NewsRecord) => textOf(gourl).trim();
const isText = ({ content }: NewsRecord) => !!textOf(content).trim();

/**
 * A text is enough by itself; an address counts only if `isWebTarget` accepts it. Blank content
 * with the address `javascript:1` therefore counts as no body.
 */
export const hasBody = (info: NewsRecord): boolean => isText(info) || isWebTarget(pageOf(info));

/** A page that tells no height is read within this one. */
const FIXED_HEIGHT = Math.round(CONST.height * 0.7);

/**
 * Goes along with a text only. A page is shown without it and keeps its own styles.
 */
const LOOK = `
  body { font-size: 17px; line-height: 1.8; color: ${colors.ink} }
  h1, h2, h3, h4 { margin: 20px 0 6px; font-size: 18px; line-height: 1.5 }
  p { margin-bottom: 12px }
  img { margin: 14px 0; border-radius: 8px }`;

type Props = {
  info: NewsRecord;
  /** Its height is known, so something else can follow. */
  isLaidOut: boolean;
  handleSetHeight: () => void;
};

/** The whole article. A page brings its own title. */
export function Article({ info, isLaidOut, handleSetHeight }: Props) {
  const height = { fixedHeight: FIXED_HEIGHT, handleSetHeight };
  // Content of nothing but spaces counts as no text, so such a record is shown by its address.
  if (!isText(info)) return <HtmlContentView uri={pageOf(info)} {...height} />;
  return (
    <View style={[styles.article, isLaidOut && styles.band]}>
      <Text look="figure" style={styles.title}>
        {info.title}
      </Text>
      <View style={styles.author}>
        <Image source={require('@/assets/images/logo.png')} style={styles.portrait} />
        <View style={styles.names}>
          {info.auther ? <Text look="small">{info.auther}</Text> : null}
          {info.time ? <Text look="note">{info.time}发表</Text> : null}
        </View>
      </View>
      <HtmlContentView content={info.content} look={LOOK} cstyle={styles.body} {...height} />
    </View>
  );
}

/**
 * Half of this is the corner radius, which makes the square picture a circle.
 */
const PORTRAIT = scaleSize(68);

const styles = StyleSheet.create({
  article: { paddingTop: scaleSize(24), paddingBottom: scaleSize(32) },
  band: { borderBottomWidth: scaleSize(16), borderBottomColor: colors.line },
  title: { marginHorizontal: margin, fontSize: scaleSize(40), lineHeight: scaleSize(56) },
  author: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    marginVertical: scaleSize(24),
    marginHorizontal: margin,
  },
  names: { flexShrink: 1 },
  portrait: { width: PORTRAIT, height: PORTRAIT, borderRadius: PORTRAIT / 2, backgroundColor: colors.cream },
  body: { width: CONST.width - 2 * scaleSize(30), marginLeft: scaleSize(30) },
});
