/*
 * Lists a course's chapters and reports which one is pressed. It keeps no state: the parent says
 * by index which row is highlighted, and gets the index of a pressed row back.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { hasVideo, type ChapterRecord } from './records';

type Props = {
  chapters: ChapterRecord[];
  /**
   * An index into `chapters`, not a chapter's id; where it fits no row, none is marked.
   */
  highlighted: number;
  onPress: (place: number) => void;
  /** The list stands on the page. */
  onLayout: () => void;
};

/**
 * A chapter without a video gets no icon, but can be pressed like the others.
 */
export const ChaptersTab = ({ chapters, highlighted, onPress, onLayout }: Props) => (
  <View style={styles.list} onLayout={onLayout}>
    {chapters.map((chapter, place) => {
      const isCurrent = place === highlighted;
      return (
        <Pressable
          key={chapter.id}
          style={[styles.row, isCurrent && styles.current]}
          onPress={() => onPress(place)}
          accessibilityRole="button"
          aria-current={isCurrent}
        >
          {hasVideo(chapter) && (
            // Bars that dance say which one it is; the button that pauses it lies on the video.
            <Icon name={isCurrent ? 'stats-chart' : 'play-circle'} color={isCurrent ? colors.amber : colors.faint} />
          )}
          <Text look="small" bold={isCurrent} lines={2} style={styles.name}>
            {chapter.name}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * Rows have a border of the same width whether current or not, white on white at first, so that
 * marking one changes its colours and doesn't shift its content.
 */
const styles = StyleSheet.create({
  list: { margin: scaleSize(24) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(18),
    height: scaleSize(100),
    marginVertical: scaleSize(8),
    paddingHorizontal: scaleSize(24),
    borderWidth: scaleSize(2),
    borderColor: colors.white,
    borderRadius: scaleSize(16),
    backgroundColor: colors.white,
  },
  current: { borderColor: colors.brand, backgroundColor: colors.cream },
  name: { flex: 1 },
});
