/*
 * Draws one exhibit as a card and leaves to the caller what a press does. Title and text form one
 * target that leads to the whole exhibit, while the pictures report which of them was pressed.
 * Exhibitor can also be used without the card, as it needs only the exhibit.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { rowsOf, wholeNumber } from '@/base/text';
import { PersonRow } from '@/shared/people/PersonRow';
import { Card, cardWidth } from '@/ui/Card';
import { PhotoGrid } from '@/ui/PhotoGrid';
import { Text } from '@/ui/Text';
import { readings, type Exhibit } from './exhibit';

type Props = {
  item: Exhibit;
  /** A picture was pressed. */
  handlePic: (index: number) => void;
  /** Title or text was pressed. */
  handleTurnDetail: () => void;
};

/** An exhibit in a list: who shows it, how it begins, its pictures and figures. */
export function ExhibitItem({ item, handlePic, handleTurnDetail }: Props) {
  // With no rows the grid is left out. The index given to handlePic is a place in this list, so a
  // caller that opens the pictures in full must take them from img_paths in the same order.
  const photos = rowsOf(item.img_paths);
  return (
    <Card style={styles.card}>
      <Exhibitor item={item} />
      <Pressable style={styles.words} onPress={handleTurnDetail} accessibilityRole="button">
        <Text look="heading">{item.title}</Text>
        <Text lines={5}>{item.content}</Text>
      </Pressable>
      {photos.length > 0 && (
        <PhotoGrid photos={photos.map(photo => pictureUrl(photo, 'square'))} width={cardWidth} onPress={handlePic} />
      )}
      <View style={styles.figures}>
        <Text look="note">{readings(item)} 阅读</Text>
        <Text look="note">{wholeNumber(item.commentnums)} 评论</Text>
        <Text look="note">{wholeNumber(item.likenums)} 赞同</Text>
      </View>
    </Card>
  );
}

/** The assistant who shows it, and since when. */
export const Exhibitor = ({ item: { head, nickname, add_time } }: { item: Exhibit }) => (
  <PersonRow person={{ head, nickname }} size={80} title="助教">
    <Text look="tiny">{add_time}</Text>
  </PersonRow>
);

/**
 * The gap parts only the blocks that are drawn, so a card without pictures has no hole where the
 * grid would be.
 */
const styles = StyleSheet.create({
  card: { gap: scaleSize(20), marginTop: scaleSize(20) },
  words: { gap: scaleSize(8) },
  figures: { flexDirection: 'row', gap: scaleSize(32) },
});
