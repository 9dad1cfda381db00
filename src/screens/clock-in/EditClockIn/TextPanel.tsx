/*
 * Offers the two colours and the suggested sentences for the poster and passes a choice on to the
 * parent. What is marked is worked out from info at each drawing and not stored here, so a mark
 * moves only once the parent hands down a changed poster.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { OptionRow } from '@/ui/OptionRow';
import { Text } from '@/ui/Text';

import type { PosterInfo } from '../parts/poster';
import type { Suggestion } from './usePosterEditor';

type Props = {
  contents: Suggestion[];
  info?: PosterInfo;
  onColor: (content_color: string) => void;
  /**
   * Hands over the whole suggestion and not just its words, because its daily_question_id has to
   * change along with them.
   */
  onChoose: (suggestion: Suggestion) => void;
};

/**
 * The values are compared letter by letter with the poster's content_color, so their spelling
 * matters.
 */
const COLORS = [
  { label: '白色', value: '#fff' },
  { label: '黑色', value: '#000' },
] as const;

/** What the poster says, and the colour of all its words. */
export function TextPanel({ contents, info = {}, onColor, onChoose }: Props) {
  // Whatever isn't exactly '#000' counts as white. A poster without a colour therefore has white
  // marked, and so would one with '#000000'.
  const current = info.content_color === '#000' ? '#000' : '#fff';
  // A suggestion is marked when its words equal those of the poster, so two with the same words
  // are both marked. The rows are keyed by place, which keeps such doubles apart for React.
  return (
    <>
      <View style={styles.head}>
        <Text look="heading">推荐</Text>
        <View style={styles.colors} accessibilityRole="radiogroup" accessibilityLabel="文字颜色">
          {COLORS.map(({ label, value }) => {
            // Also stops a press on the colour already in use from reaching onColor.
            const isCurrent = value === current;
            return (
              <Pressable
                key={value}
                style={styles.color}
                onPress={() => !isCurrent && onColor(value)}
                hitSlop={10}
                accessibilityRole="radio"
                aria-checked={isCurrent}
              >
                <View style={[styles.dot, { backgroundColor: value }]} />
                <Text look="small" bold={isCurrent} color={isCurrent ? 'ink' : 'muted'}>
                  {label}
                </Text>
              </Pressable>
            );
          })}
        </View>
      </View>
      <ScrollView contentContainerStyle={styles.list}>
        {contents.map((suggestion, place) => (
          <OptionRow
            key={place}
            text={textOf(suggestion.content)}
            isChosen={textOf(suggestion.content) === textOf(info.content)}
            onPress={() => onChoose(suggestion)}
          />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * The dot's thin border is what makes the white one visible on the editor's white panel. Its
 * radius of 16 is half of its 32, which makes it round.
 */
const styles = StyleSheet.create({
  head: {
    height: scaleSize(92),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: margin,
  },
  colors: { flexDirection: 'row', gap: scaleSize(36) },
  color: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10) },
  dot: {
    width: scaleSize(32),
    height: scaleSize(32),
    borderWidth: 1,
    borderColor: colors.faint,
    borderRadius: scaleSize(16),
  },
  list: { gap: scaleSize(16), paddingHorizontal: margin, paddingBottom: scaleSize(24) },
});
