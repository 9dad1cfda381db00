/*
 * Shows one medal of one user, and lets its winner turn it into a picture for friends. The two ids
 * from the route go into the request, `read` shapes the answer, `Loaded` hands the record to
 * `Medal`, and `Medal` draws it. The sheet with the picture is mounted only when the medal is won
 * and the viewer is its owner; a flag in `Medal` opens and closes it.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { wxAllowed } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, isRecord, plainFields } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { Halo } from '../parts/Halo';
import { Medalshare } from './Medalshare';
import { Ruled } from './Ruled';

import type { Id, ScreenProps } from '@/services/routeTypes';

export type MedalInfo = {
  user?: { is_self?: Id; head?: string; nickname?: string; share_ewm?: string };
  medalInfo: { name?: string; desc?: string; img_path?: string; is_select?: Id };
};

// One medal, won or not; whoever has won it can show it to friends
export default function MedalsInfo({ route }: ScreenProps<'MedalsInfo'>) {
  const { user_id, medalId } = route.params;
  const { view } = useRecord({
    url: mediaApi.myMedalsInfo,
    params: { user_id, medalId },
    // An answer whose `medalInfo` is no record counts as nothing read, so `Medal` may take its
    // fields without a check. `user` has no such test, hence the `user?.is_self` below.
    read: ({ user, medalInfo }: MedalInfo): MedalInfo | undefined =>
      isRecord(medalInfo) ? { user: plainFields(user), medalInfo: plainFields(medalInfo) } : undefined,
  });
  return (
    <Screen title="勋章">
      <Loaded {...view}>{info => <Medal {...info} />}</Loaded>
    </Screen>
  );
}

function Medal({ user, medalInfo }: MedalInfo) {
  const [isShow, setIsShow] = useState(false);
  const { name, desc, img_path, is_select } = medalInfo;
  // Decides on the words of the state and on the invitation below them; the button needs `is_self`
  // too. With `is_select` 1 and `is_self` 0 both lines appear, but no button.
  const isWon = isOne(is_select);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.stage}>
        <Halo size={1000} />
        <Image source={img_path && pictureUrl(img_path)} style={styles.medal} contentFit="contain" transition={150} />
      </View>
      <Text look="figure" center>
        {name}
      </Text>
      <Text color="soft" center>
        {desc}
      </Text>
      <Ruled style={styles.state}>{isWon ? '领取成功' : '暂未获得'}</Ruled>
      {isWon && <Text center>欢迎选择【青禾岚舟】，一起学习中医</Text>}
      {isWon && isOne(user?.is_self) && (
        <>
          <MainButton
            title={wxAllowed() ? '分享给好友' : '保存图片'}
            onPress={() => setIsShow(true)}
            style={styles.button}
          />
          <Medalshare user={user} medalInfo={medalInfo} isShow={isShow} onClose={() => setIsShow(false)} />
        </>
      )}
    </ScrollView>
  );
}

/**
 * The halo of 1000 is larger than the stage of 686 by 600, so it passes the edge by 157 on either
 * side and by 200 above and below; `overflow` cuts that off. The medal is absolute and still
 * centred, because the stage's alignment also places absolute children.
 */
const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    gap: scaleSize(12),
    paddingHorizontal: margin,
    paddingBottom: scaleSize(80),
  },
  stage: {
    width: scaleSize(686),
    height: scaleSize(600),
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: scaleSize(24),
    borderRadius: scaleSize(32),
    overflow: 'hidden',
    backgroundColor: '#FFE9A8',
  },
  medal: { position: 'absolute', width: scaleSize(308), height: scaleSize(308) },
  state: { marginTop: scaleSize(40) },
  button: { minWidth: scaleSize(400), marginTop: scaleSize(60) },
});
