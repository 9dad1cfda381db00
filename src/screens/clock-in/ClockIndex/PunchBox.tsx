/*
 * Draws a box of fixed size over the background picture and fills it by the status of the punch.
 * An open punch gets a button that calls `onPunch`, a closed one a line that it is not time yet,
 * and tips may follow either. The punch itself is made by the parent, which reports its progress
 * back through `isPunching`.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf, same, textOf } from '@/base/text';
import { Image } from '@/ui/Image';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { useRest } from '@/ui/useRest';

import type { ClockHome } from './useClock';

type Props = Pick<ClockHome, 'punchInfo' | 'punchTips' | 'background'> & { isPunching: boolean; onPunch: () => void };

/** Stands where the poster will be: the way to punch, or when that is possible. */
export function PunchBox({ punchInfo = {}, punchTips, background, isPunching, onPunch }: Props) {
  // `punch_status` has no default on purpose to note: while it is missing, the punch counts
  // neither as open nor as closed.
  const { name = '', punch_status } = punchInfo;
  const tips = rowsOf(punchTips).map(textOf);
  // After a lost answer the next punch may be open in the same place.
  const isResting = useRest(name);
  const isOpen = isOne(punch_status);
  // An open punch shows at most one tip, the first that contains its name; a closed one shows them
  // all. Without a name every tip matches, so the first is taken.
  const shownTips = isOpen ? tips.filter(tip => tip.includes(name)).slice(0, 1) : tips;
  // The status is compared with 0 outright, not just taken as "not open". With any other status
  // the box keeps its size and picture but has no button, no line and no tips.
  return (
    <View style={styles.box}>
      {background?.img_path ? (
        <Image source={pictureUrl(background.img_path)} style={StyleSheet.absoluteFill} transition={200} />
      ) : null}
      {(isOpen || same(punch_status, 0)) && (
        <>
          {isOpen ? (
            <MainButton
              title={`立即${name}`}
              busy={isPunching}
              resting={isResting}
              onPress={onPunch}
              style={styles.button}
            />
          ) : (
            <View style={styles.closed}>
              <Text color="soft">未到打卡时间</Text>
            </View>
          )}
          {shownTips.length > 0 && (
            <View style={styles.tips}>
              {shownTips.map((tip, place) => (
                <Text key={place} look="small" center>
                  {tip}
                </Text>
              ))}
            </View>
          )}
        </>
      )}
    </View>
  );
}

/**
 * The picture fills the box absolutely, so it takes no part in the centring and the gaps.
 * `overflow: 'hidden'` cuts it to the round corners.
 */
const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: scaleSize(504),
    height: scaleSize(616),
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(16),
    padding: scaleSize(24),
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  // On a ground of its own: the picture may be of any colour.
  tips: {
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(24),
    borderRadius: corner.small,
    backgroundColor: 'rgba(255,250,238,0.88)',
  },
  button: { minWidth: scaleSize(330) },
  closed: {
    width: scaleSize(330),
    height: scaleSize(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.edge,
  },
});
