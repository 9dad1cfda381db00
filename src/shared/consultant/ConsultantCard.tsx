import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { settings } from '@/base/settings';
import { CONST } from '@/base/CONST';
import { dial } from '@/services/dial';
import { Img } from '@/ui/Img';
import { scaleSize } from '@/base/scale';
import { Share } from '../sharing/Share';

import type { EwmInfo } from './useConsultant';

type Props = { title: string; ewminfo?: EwmInfo; ewmbase64: string };

/** The hotline and the consultant's QR code on a page of their own; a press on the code saves it. */
export function ConsultantCard({ title, ewminfo, ewmbase64 }: Props) {
  const [saving, setSaving] = useState(false);
  const code = ewminfo?.service_wxewm;
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <View style={styles.bar} />
        <Text style={styles.title}>{title}</Text>
      </View>
      <Pressable style={styles.phone} onPress={() => dial(settings.hotline)} accessibilityRole="button">
        <Text style={styles.phoneText}>官方电话：{settings.hotlineText}</Text>
      </Pressable>
      <View style={styles.or}>
        <View style={styles.line} />
        <Text style={styles.hint}>或</Text>
        <View style={styles.line} />
      </View>
      <Text style={styles.scan}>扫码添加学习顾问</Text>
      {code ? (
        <Pressable onPress={() => setSaving(true)} accessibilityRole="imagebutton" accessibilityLabel="保存二维码">
          <Img key={code} imgUrl={code} width={scaleSize(316)} height={scaleSize(316)} />
        </Pressable>
      ) : null}
      <Text style={styles.hint}>点击二维码保存，用微信扫描添加</Text>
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
    alignItems: 'center',
    gap: scaleSize(28),
    margin: scaleSize(32),
    padding: scaleSize(36),
    borderRadius: scaleSize(24),
    backgroundColor: '#fff',
  },
  heading: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center' },
  bar: {
    width: scaleSize(8),
    height: scaleSize(32),
    marginRight: scaleSize(14),
    borderRadius: scaleSize(4),
    backgroundColor: CONST.global.standardColor,
  },
  title: { fontSize: CONST.global.threeSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  phone: { paddingVertical: scaleSize(10) },
  phoneText: { fontSize: CONST.global.threeSize, color: CONST.global.basicDarkColor },
  or: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  line: { width: scaleSize(268), height: scaleSize(1), backgroundColor: '#E6E2D9' },
  scan: { fontSize: CONST.global.threeSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  hint: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
});
