import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { getItem } from '@/platform/storage';
import { coreApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { PagedList } from '@/ui/PagedList';
import { PlaceholderImage } from '@/ui/PlaceholderImage';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type Material = { id: Id; img?: string; title?: string };

/** The page is made for who reads it, and there is none for anybody else. `ws` tells it who comes. */
async function openMaterial({ id, title }: Material) {
  if (!(await getItem('userOpenid'))) return;
  const page = `storematerialdetail?id=${encodeURIComponent(id)}&pt=app&isapp=1`;
  push('ws', { url: CONST.global.wapurl + page, name: textOf(title) });
}

// The morning news as pictures with a title. Each leads to its page on the web host
export default function Morning() {
  const { view } = usePagedList<Material>({ url: coreApi.morningNews });
  return (
    <PagedList {...view} isSeparator renderItemView={row => <Row row={row} onPress={() => void openMaterial(row)} />} />
  );
}

const Row = ({ row, onPress }: { row: Material; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <PlaceholderImage source={textOf(row.img) || undefined} style={styles.picture} />
    <Text bold lines={3} style={styles.title}>
      {row.title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scaleSize(20), paddingVertical: scaleSize(24), paddingHorizontal: margin },
  pressed: { backgroundColor: colors.ground },
  picture: {
    width: scaleSize(298),
    height: scaleSize(170),
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  // No higher than its lines: a browser shows what is cut off in the room below them.
  title: { flex: 1, minWidth: 0, alignSelf: 'flex-start' },
});
