/*
 * Draws a wall of awards for any screen that can bring its answer into the shape of `Awards`. The
 * caller supplies the title, the unit, the grid and the state of the request; the wall keeps no
 * state and leaves to `onPress` what a press does. Until there is a record, the white panel
 * belongs to the body, behind whatever `Loaded` shows. Afterwards the body is clear, so that the
 * owner stands on yellow, and the panel moves to the groups.
 */
import type { ComponentProps } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Avatar } from '@/shared/people/Avatar';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { backButton, NavBar } from '@/ui/NavBar';
import { Span, Text } from '@/ui/Text';
import { Halo } from './Halo';

import type { Id } from '@/services/routeTypes';

/**
 * `id` is the key of its cell as well as what a press reports, so it must not occur twice within a
 * group.
 */
export type Award = { id: Id; img?: string; name?: string; note?: string };

export type Awards = {
  user?: { head?: string; nickname?: string };
  /**
   * Shown as it was given, not counted from the groups; an empty text becomes 0.
   */
  count?: Id;
  /** Without it there is not even a place for them. */
  groups?: { name?: string; note?: string; awards: Award[] }[];
};

type Grid = {
  /**
   * Gives each cell its share of the row: 50% for 2, a third for 3. The space between cells is
   * padding inside them; a gap or a margin would push the last one into the next row.
   */
  columns: 2 | 3;
  /** Of a picture, design lengths. */
  width: number;
  /**
   * The picture's place keeps this height even when an award has no `img`, so the names in a row
   * stay level.
   */
  height: number;
  nameLines: number;
};

type Props = {
  title: string;
  /** What follows the count: 枚勋章. */
  unit: string;
  /**
   * One grid holds for all groups of the wall.
   */
  grid: Grid;
  /** From `useRecord`. */
  view: Omit<ComponentProps<typeof Loaded<Awards>>, 'children'>;
  /**
   * Gets the `id` of the pressed award, whichever group it stands in.
   */
  onPress: (id: Id) => void;
};

/** What somebody has been awarded: who and how many on yellow, all of them in groups below. */
export const AwardWall = ({ title, unit, grid, view, onPress }: Props) => (
  <View style={styles.screen}>
    <View style={styles.halo}>
      <Halo size={900} />
    </View>
    <NavBar title={title} bgColor="transparent" leftButton={backButton} />
    <View style={[styles.body, !view.record && styles.panel]}>
      <Loaded {...view}>
        {({ user, count, groups }) => (
          <ScrollView>
            <View style={styles.owner}>
              <Avatar head={user?.head} size={128} ring />
              <Text look="title" center lines={1}>
                {textOf(user?.nickname)}
              </Text>
              <Text>
                获得<Span bold>{textOf(count) || 0}</Span>
                {unit}
              </Text>
            </View>
            {groups && (
              <View style={[styles.panel, styles.groups]}>
                {groups.map(({ name, note, awards }, place) => (
                  <View key={place}>
                    <Text look="title" style={styles.name}>
                      {textOf(name)}
                      {note && <Span style={styles.note}>{note}</Span>}
                    </Text>
                    <View style={styles.grid}>
                      {awards.map(award => (
                        <Cell key={award.id} award={award} grid={grid} onPress={() => onPress(award.id)} />
                      ))}
                    </View>
                  </View>
                ))}
              </View>
            )}
          </ScrollView>
        )}
      </Loaded>
    </View>
  </View>
);

/**
 * `onPress` takes nothing here, since the wall has already bound the award's `id` to it.
 */
type CellProps = { award: Award; grid: Grid; onPress: () => void };

const Cell = ({ award, grid: { columns, width, height, nameLines }, onPress }: CellProps) => (
  <Pressable
    style={({ pressed }) => [styles.cell, { width: `${100 / columns}%` }, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <Image
      source={award.img && pictureUrl(award.img)}
      style={{ width: scaleSize(width), height: scaleSize(height) }}
      contentFit="contain"
      transition={150}
    />
    <Text bold center lines={nameLines} style={styles.title}>
      {textOf(award.name)}
    </Text>
    <Text look="note" center>
      {textOf(award.note)}
    </Text>
  </Pressable>
);

/**
 * `groups` is at least the screen's height less 378, so the white reaches far down even when there
 * are few awards or an empty list. `overflow` on the screen cuts off the halo, which begins 160
 * above the top edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: '#FFE253', overflow: 'hidden' },
  halo: { position: 'absolute', top: -scaleSize(160), alignSelf: 'center' },
  body: { flex: 1 },
  owner: { alignItems: 'center', gap: scaleSize(8), paddingHorizontal: margin, paddingVertical: scaleSize(30) },
  panel: {
    borderTopLeftRadius: corner.large,
    borderTopRightRadius: corner.large,
    backgroundColor: colors.white,
  },
  groups: {
    minHeight: CONST.height - scaleSize(378),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(50),
  },
  name: { marginTop: scaleSize(48), marginBottom: scaleSize(8), marginLeft: scaleSize(8) },
  note: { fontSize: scaleSize(26), fontWeight: 'normal', color: colors.muted },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { alignItems: 'center', paddingHorizontal: scaleSize(8), paddingTop: scaleSize(24) },
  title: { marginTop: scaleSize(16) },
  pressed: { opacity: 0.6 },
});
