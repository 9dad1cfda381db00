/*
 * Draws a line of category tabs and below it a grid with the pictures of the open category. It
 * keeps no state: the open category and the marked picture come in as props, and presses go out
 * through onCategory and onChoose, after which the parent hands down new props.
 */
import { FlatList, Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { rowsOf, same } from '@/base/text';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { TabLine } from '@/ui/TabLine';

import type { Id } from '@/services/routeTypes';
import type { Background } from '../parts/poster';

export type Category = { name?: string; img_paths?: Background[] };

type Props = {
  photos: Category[];
  /** Place of the category that is shown. */
  ptype: number;
  /**
   * Gets an index into photos, since the tabs use their places as ids; ptype must be counted the
   * same way.
   */
  onCategory: (place: number) => void;
  /**
   * The material_id of the picture in use. It may belong to a category that isn't open.
   */
  marked?: Id;
  onChoose: (background: Background) => void;
};

/**
 * Also fixes the width of the grid below. FlatList can't change its number of columns while
 * mounted, so it has to stay a constant.
 */
const COLUMNS = 4;

/** Pictures to put behind the words, by category. */
export const BackgroundPanel = ({ photos, ptype, onCategory, marked, onChoose }: Props) => (
  <>
    <TabLine
      tabs={photos.map(({ name = '' }, id) => ({ id, label: name }))}
      current={ptype}
      onChange={onCategory}
      least={CONST.width * 0.166}
    />
    <FlatList
      // Another category begins at its first row.
      key={ptype}
      data={rowsOf(photos[ptype]?.img_paths)}
      keyExtractor={(_, place) => String(place)}
      numColumns={COLUMNS}
      contentContainerStyle={styles.grid}
      renderItem={({ item, index }) => {
        // Compared by id and not by place, because place 0 exists in every category that has
        // pictures.
        const isMarked = same(item.material_id, marked);
        return (
          <Pressable
            style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
            onPress={() => onChoose(item)}
            accessibilityRole="radio"
            aria-checked={isMarked}
            accessibilityLabel={`底图${index + 1}`}
          >
            <Image source={pictureUrl(item.img_path ?? '', 'smallSquare')} style={styles.picture} transition={150} />
            {isMarked && (
              <View style={styles.frame}>
                <Icon name="checkmark-circle" size={36} color={colors.brand} />
              </View>
            )}
          </Pressable>
        );
      }}
    />
  </>
);

/**
 * Four cells of 0.24 fill 0.96 of the width, and centring leaves 0.02 on each side. At a width of
 * 400 a cell is 96 and its picture 90, so neighbouring pictures stand 6 apart.
 */
const CELL = CONST.width * 0.24;
const PICTURE = CONST.width * 0.225;

/**
 * The frame has the picture's size and lies over it in absolute position, so marking a picture
 * doesn't move or shrink anything in the cell.
 */
const styles = StyleSheet.create({
  grid: { alignSelf: 'center', width: CELL * COLUMNS, paddingVertical: scaleSize(12) },
  cell: { width: CELL, height: CONST.width * 0.25, alignItems: 'center', justifyContent: 'center' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: scaleSize(12), backgroundColor: colors.sand },
  frame: {
    position: 'absolute',
    width: PICTURE,
    height: PICTURE,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    padding: scaleSize(4),
    borderWidth: scaleSize(6),
    borderColor: colors.brand,
    borderRadius: scaleSize(12),
  },
  pressed: { opacity: 0.7 },
});
