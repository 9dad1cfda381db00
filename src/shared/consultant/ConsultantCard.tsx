/*
 * Puts the hotline and the QR code on one white card, and opens a share sheet when the code is
 * pressed. The code comes in two forms: the address in `ewminfo` is what the card draws, while
 * `ewmbase64` is the picture data handed to `Share`. `saving` links the two: the press sets it,
 * and the sheet's `hide` clears it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Img } from '@/ui/Img';
import { Text } from '@/ui/Text';
import { Share } from '../sharing/Share';
import { ContactWays } from './ContactWays';

import type { EwmInfo } from './useConsultant';

type Props = { title: string; ewminfo?: EwmInfo; ewmbase64: string };

/** The way to a learning consultant on a page of its own; a press on the QR code saves it. */
export function ConsultantCard({ title, ewminfo, ewmbase64 }: Props) {
  // A press made before `ewmbase64` has come isn't lost: `Share` isn't mounted yet, and mounts
  // with `isShow` already true.
  const [saving, setSaving] = useState(false);
  // Missing or empty, it leaves hotline and hint on the card, with nothing to press for saving.
  const code = ewminfo?.service_wxewm;
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <View style={styles.bar} />
        <Text look="heading">{title}</Text>
      </View>
      <ContactWays hint="点击二维码保存，用微信扫描添加">
        {code ? (
          <Pressable onPress={() => setSaving(true)} accessibilityRole="button" accessibilityLabel="保存二维码">
            <Img key={code} imgUrl={code} width={scaleSize(316)} height={scaleSize(316)} />
          </Pressable>
        ) : null}
      </ContactWays>
      {ewmbase64 ? (
        <Share
          isShow={saving}
          hide={() => setSaving(false)}
          title="保存"
          shareType="image"
          sharePic={ewmbase64}
          showwx={0}
          showfriend={0}
          isSavePic
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: scaleSize(28),
    margin: scaleSize(32),
    padding: scaleSize(36),
    borderRadius: scaleSize(24),
    backgroundColor: colors.white,
  },
  heading: { flexDirection: 'row', alignItems: 'center' },
  bar: {
    width: scaleSize(8),
    height: scaleSize(32),
    marginRight: scaleSize(14),
    borderRadius: scaleSize(4),
    backgroundColor: colors.brand,
  },
});
