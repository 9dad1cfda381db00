import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { scaleSize } from '@/base/scale';
import { hasVideo, type ChapterRecord } from './records';

type Props = {
  chapters: ChapterRecord[];
  highlighted: number;
  onPress: (place: number) => void;
  /** The list stands on the page. */
  onLayout: () => void;
};

export const ChaptersTab = ({ chapters, highlighted, onPress, onLayout }: Props) => (
  <View style={styles.list} onLayout={onLayout}>
    {chapters.map((chapter, place) => (
      <Pressable
        key={chapter.id}
        style={[styles.row, place === highlighted && styles.current]}
        onPress={() => onPress(place)}
        accessibilityRole="button"
        aria-current={place === highlighted}
      >
        {hasVideo(chapter) && (
          <Icon
            name={place === highlighted ? 'pause-circle' : 'play-circle'}
            size={40}
            color={place === highlighted ? '#D28A00' : '#A39E93'}
          />
        )}
        <Text style={[styles.name, place === highlighted && styles.bold]} numberOfLines={2}>
          {chapter.name}
        </Text>
      </Pressable>
    ))}
  </View>
);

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
    borderColor: '#fff',
    borderRadius: scaleSize(16),
    backgroundColor: '#fff',
  },
  current: { borderColor: CONST.global.standardColor, backgroundColor: '#FFFBEF' },
  name: { flex: 1, fontSize: CONST.global.fiveSize, lineHeight: scaleSize(38), color: CONST.global.basicDarkColor },
  bold: { fontWeight: '600' },
});
