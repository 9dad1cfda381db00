/*
 * Loads the letter of admission for the class in the route and shows it with buttons to share it
 * and to enter the class. One `usePosterCapture` links the two halves: its `poster` goes to the
 * drawn letter, the rest to the share panel that needs the picture. The panel stands outside the
 * loaded content and is opened by `isShow` alone.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { campApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { CapturedShare } from '@/shared/sharing/CapturedPicture';
import { usePosterCapture } from '@/shared/sharing/usePosterCapture';
import { ARROW, BackArrow } from '@/ui/BackArrow';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { AdmissionLetter } from './AdmissionLetter';
import { isLetter, isWide, type Admission } from './letter';
import { letterWidth } from './looks';

import type { ScreenProps } from '@/services/routeTypes';

/** The letter of admission to a class, to keep as a picture and to show to others. */
export default function Entrance({ route }: ScreenProps<'Entrance'>) {
  const { record: letter, view } = useRecord({
    url: campApi.notice,
    params: { id: route.params.id },
    // An answer without `info` gives undefined, which the checks on `letter` below allow for.
    read: ({ info }: { info?: Admission }) => info,
  });
  // The hook runs on every render, also before the letter has loaded, so it is told whether there
  // is something to capture. It is the same `isLetter` test that guards the drawing below, so a
  // picture is not expected of a letter that is not drawn.
  const { poster, ...capture } = usePosterCapture(!!letter && isLetter(letter));
  const [isShow, setIsShow] = useState(false);

  // A record whose kind is not 0, 1 or 2 loads normally but leaves the page empty apart from the
  // back arrow. The row of buttons takes its width from `letterWidth`, so it lines up with the
  // letter in both formats. 分享 is there only if `wxAllowed()` says so, while the way to the class
  // is there for every letter shown.
  return (
    <View style={[styles.screen, view.hasFailed && styles.failed]}>
      <BackArrow style={styles.back} />
      <Loaded {...view}>
        {shown =>
          isLetter(shown) && (
            <ScrollView contentContainerStyle={styles.page}>
              <View style={styles.above} />
              <View style={styles.letter}>
                <AdmissionLetter letter={shown} poster={poster} />
              </View>
              <View style={[styles.buttons, { width: letterWidth(shown) }]}>
                {wxAllowed() && <MainButton title="分享" onPress={() => setIsShow(true)} style={styles.button} />}
                <MainButton
                  title={isWide(shown) ? '前往强化班' : '前往精修班'}
                  onPress={() => push('CampIndex', { traincampid: shown.id })}
                  style={styles.button}
                />
              </View>
              <View style={styles.below} />
            </ScrollView>
          )
        }
      </Loaded>
      <CapturedShare capture={capture} isShow={isShow} onClose={() => setIsShow(false)} />
    </View>
  );
}

/**
 * `above` and `below` grow from 0 by equal shares, which centres the letter until one of them
 * reaches its least height. The shadow is on the view around the poster, not on the poster. Two
 * buttons of 45% leave a tenth of the row between them, and a single one stands at the left.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#3A2F3D' },
  failed: { backgroundColor: colors.ground },
  page: { flexGrow: 1, alignItems: 'center' },
  // The letter is in the middle, but where there is little room it stays clear of the arrow.
  above: { flexGrow: 1, flexBasis: 0, minHeight: ARROW + scaleSize(32) },
  below: { flexGrow: 1, flexBasis: 0, minHeight: scaleSize(28) },
  letter: { boxShadow: '0 6px 24px rgba(138, 90, 0, 0.18)' },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: scaleSize(60),
  },
  button: { width: '45%', height: scaleSize(84), paddingHorizontal: 0 },
  back: { top: scaleSize(8) },
});
