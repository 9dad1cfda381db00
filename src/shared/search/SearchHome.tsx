/*
 * Draws what a search page shows before anything is typed: earlier searches, the page's own
 * content, a numbered list and labels to press. Data and handlers come from the page, and nothing
 * is kept here. A section whose list is empty disappears along with its title. History and labels
 * share `Chips`, which reports the pressed text, while a numbered row reports its place. Taps are
 * handled with the keyboard open, so the first one already reaches a chip instead of only closing
 * the keyboard.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { beginningOf } from '@/base/text';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { Waiting } from '@/ui/Waiting';

import type { ReactNode } from 'react';

/**
 * `key` must differ from row to row, as React tells them apart by it. It is not handed to `onHot`.
 */
export type HotRow = { key: string | number; text?: string };

type Props = {
  /**
   * Drawn in the given order. When it is empty, the button that clears it is gone, too.
   */
  history: string[];
  onHistory: (text: string) => void;
  onClear: () => void;
  /** What others search is on its way. */
  isLoading?: boolean;
  hot: HotRow[];
  /**
   * Counts from 0 although the row shows `place + 1`: pressing the row marked 1 reports 0. Look it
   * up in the same list that was passed as `hot`.
   */
  onHot: (place: number) => void;
  /** They are the most watched, not what others search. */
  isRanking?: boolean;
  labels?: string[];
  /**
   * Without it the labels are still drawn, but pressing them does nothing.
   */
  onLabel?: (label: string) => void;
  /** Longer words in the history are cut. */
  longest?: number;
  /**
   * Stands between the history and the numbered list, whether or not those two are shown.
   */
  children?: ReactNode;
};

/**
 * Colours for places 0 to 2; from place 3 on the grey fallback is used. The length also limits
 * which rows get the 热 mark, so a fourth colour would mark a fourth row.
 */
const RANKS = ['#EB3055', '#F57200', '#F0BB42'];

/** What stands below an empty search field: what one has searched, and what others do. */
export const SearchHome = ({ history, labels = [], hot, longest = 8, ...props }: Props) => (
  <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
    {history.length > 0 && (
      <Section
        title="历史搜索"
        right={
          <Pressable onPress={props.onClear} hitSlop={14} accessibilityRole="button" accessibilityLabel="清空历史搜索">
            <Icon name="trash-outline" size={36} color={colors.muted} />
          </Pressable>
        }
      >
        <Chips texts={history} onPress={props.onHistory} longest={longest} />
      </Section>
    )}
    {props.children}
    {props.isLoading && <Waiting style={styles.waiting} />}
    {hot.length > 0 && (
      <Section
        title={props.isRanking ? '热门' : '热门搜索'}
        sign={props.isRanking && <Icon name="flame" size={34} color={colors.orange} />}
      >
        {hot.map(({ key, text }, place) => (
          <Pressable key={key} style={styles.row} onPress={() => props.onHot(place)} accessibilityRole="button">
            <Text
              look="tiny"
              color="white"
              bold
              center
              style={[styles.rank, { backgroundColor: RANKS[place] ?? '#CFCFD1' }]}
            >
              {place + 1}
            </Text>
            <Text lines={1} style={styles.text}>
              {text}
            </Text>
            {!props.isRanking && place < RANKS.length && (
              <Text look="tiny" color="white" bold style={styles.hot}>
                热
              </Text>
            )}
          </Pressable>
        ))}
      </Section>
    )}
    {labels.length > 0 && (
      <Section title="热门标签">
        <Chips texts={labels} onPress={props.onLabel} />
      </Section>
    )}
  </ScrollView>
);

/**
 * `sign` stands right beside the title, `right` at the other end of the line. Either may be false
 * or missing, and React then draws nothing for it.
 */
type SectionProps = { title: string; sign?: ReactNode; right?: ReactNode; children: ReactNode };

export const Section = ({ title, sign, right, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <View style={styles.title}>
        <Text look="heading">{title}</Text>
        {sign}
      </View>
      {right}
    </View>
    {children}
  </View>
);

/**
 * The same text may occur twice, because each chip's key joins the text with its place. A chip
 * with an empty text is read out as 空白.
 */
type ChipsProps = {
  texts: string[];
  onPress?: (text: string) => void;
  /**
   * Changes only what is shown: `onPress` still gets the original text. The cut to `longest` comes
   * after it and so applies to the label.
   */
  toLabel?: (text: string) => string;
  /** Longer ones are cut. */
  longest?: number;
};

/**
 * With a `longest` of 8, a text of length 8 stays whole and one of 9 is shortened and gets three
 * dots, which are not counted in the limit. The default of `Infinity` in `Chips` cuts nothing.
 */
const cut = (text: string, longest: number) => (text.length > longest ? `${beginningOf(text, longest)}...` : text);

/** Words to press, as many in a row as fit. */
export const Chips = ({ texts, onPress, toLabel = text => text, longest = Infinity }: ChipsProps) => (
  <View style={styles.chips}>
    {texts.map((text, i) => (
      <Pressable
        key={`${text}-${i}`}
        style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
        onPress={() => onPress?.(text)}
        accessibilityRole="button"
        accessibilityLabel={text ? undefined : '空白'}
      >
        <Text look="small" color="soft" lines={1}>
          {cut(toLabel(text), longest)}
        </Text>
      </Pressable>
    ))}
  </View>
);

/**
 * `maxWidth` holds a chip within the row, so a long text ends in its single line instead of
 * running past the edge. In a numbered row only `text` shrinks; the rank and the 热 mark keep their
 * width.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: scaleSize(60) },
  waiting: { paddingTop: scaleSize(60) },
  section: { paddingTop: scaleSize(36), paddingHorizontal: margin },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: scaleSize(20) },
  title: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), paddingVertical: scaleSize(18) },
  rank: { flexShrink: 0, width: scaleSize(36), borderRadius: scaleSize(8), overflow: 'hidden' },
  text: { flexShrink: 1 },
  hot: {
    flexShrink: 0,
    paddingHorizontal: scaleSize(8),
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: colors.red,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(18) },
  chip: {
    maxWidth: '100%',
    paddingVertical: scaleSize(10),
    paddingHorizontal: scaleSize(28),
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  pressed: { opacity: 0.7 },
});
