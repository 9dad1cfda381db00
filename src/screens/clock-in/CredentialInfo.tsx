/*
 * Loads one certificate, lays it out in its own shape and makes a picture file of it to save or
 * share. Both buttons go through withPicture, which keeps the file in state for later presses.
 * While the shape is unknown, Certificate reports to the ShownPoster that something is still
 * needed, which holds the picture back. Trying anew means raising the attempt, whose key mounts
 * Certificate afresh.
 */
import { useLayoutEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { saveFile } from '@/services/albumSave';
import { mediaApi } from '@/services/endpoints';
import { withMediaPermission } from '@/services/MsgInfo';
import { asFile } from '@/services/share';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { Poster, PosterPicture, ShownPoster } from '@/shared/sharing/Poster';
import { Share } from '@/shared/sharing/Share';
import { takePicture } from '@/shared/sharing/takePicture';
import { Icon, type IconName } from '@/ui/Icon';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { usePictureRatio } from '@/ui/usePictureRatio';

import type { ScreenProps } from '@/services/routeTypes';

const NO_ACCESS = '没有读写权限。请在[设置]-[应用权限]-[青禾岚舟]开启存储权限';

// One certificate, to be kept or shown to friends
export default function CredentialInfo({ route }: ScreenProps<'CredentialInfo'>) {
  const { view } = useRecord({
    url: mediaApi.getcredentialInfo,
    params: { ceId: route.params.ceId },
    // An empty img becomes undefined, just like a missing info, so useRecord meets a single case
    // of having nothing to show.
    read: ({ info }: { info?: { img?: string } }) => info?.img || undefined,
  });
  return (
    <Screen title="证书">
      <Loaded {...view}>{img => <Credential img={pictureUrl(img)} />}</Loaded>
    </Screen>
  );
}

function Credential({ img }: { img: string }) {
  // Made once by the initializer and kept through all attempts: each newly mounted Certificate
  // reports to the same poster that takePicture is given.
  const [poster] = useState(() => new ShownPoster());
  const [attempt, setAttempt] = useState(1);
  // Undefined until the first picture has been made; from then on it serves both buttons and the
  // sheet.
  const [picture, setPicture] = useState<string>();
  const [isShow, setIsShow] = useState(false);
  // Saving and sharing use the same guard, so they have one busy state between them instead of
  // each making a picture.
  const once = useBusy();

  /** One picture serves everything that is done with it. */
  const withPicture = (use: (file: string) => unknown) =>
    once(async () => {
      // Only the first successful run makes a picture; later ones reuse the file.
      const file = picture ?? (await takePicture(poster));
      // Without a file nothing is stored, so the next press starts again from the beginning.
      if (!file) return;
      // Set before the file is used: when sharing, the sheet's isShow is then set in the same go
      // and it opens with its picture.
      setPicture(file);
      await use(file);
    });
  // The permission is dealt with around the saving only, after the picture exists. NO_ACCESS goes
  // along as the words for an album that refuses.
  const save = () => withPicture(file => withMediaPermission(() => saveFile(asFile(file), NO_ACCESS)));

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Certificate key={attempt} img={img} poster={poster} reload={() => setAttempt(last => last + 1)} />
      <View>
        <Text look="heading" center>
          恭喜如此优秀的你
        </Text>
        <Text look="heading" center>
          完成了这一阶段的学习
        </Text>
      </View>
      <View style={styles.actions}>
        <Action icon="download-outline" title="保存" onPress={save} />
        {wxAllowed() && (
          <Action icon="share-social-outline" title="分享" onPress={() => withPicture(() => setIsShow(true))} />
        )}
      </View>
      <Share isShow={isShow} hide={() => setIsShow(false)} sharePic={picture} shareType="image" isSavePic />
    </ScrollView>
  );
}

/** The room for it, design lengths. Most certificates lie; one that stands gets more height. */
const [WIDTH, HEIGHT, HIGHEST] = [631, 460, 760];

/** As large as there is room, in its own shape. */
function Certificate({ img, poster, reload }: { img: string; poster: ShownPoster; reload: () => void }) {
  // Height divided by width. A falsy ratio covers two states: 0 means that the size couldn't be
  // read, undefined that it isn't known yet.
  const ratio = usePictureRatio(img);
  // Its picture is not taken before that shape is known. Where it can't be read, everything is tried anew.
  useLayoutEffect(() => {
    // With a known shape there is nothing left to wait for.
    if (ratio) return;
    const shape = { isNeeded: true, isMissing: ratio === 0, reload };
    // Done in a layout effect, so the poster knows of the open shape before this layout is painted
    // and can be pressed.
    poster.await(shape);
    // Must hand back the very object that was registered. It runs when the ratio arrives as well
    // as on unmounting, so an old attempt leaves no entry behind.
    return () => poster.done(shape);
  }, [ratio, poster, reload]);
  // A ratio of 1.54 gives 760 / 1.54, about 493 wide and 760 high. A lying one of 0.7 would allow
  // 1085, so it is held to 631 and becomes about 442 high. Without a ratio the room is 631 by 460.
  const width = ratio ? Math.min(WIDTH, HIGHEST / ratio) : WIDTH;
  const size = { width: scaleSize(width), height: scaleSize(ratio ? width * ratio : HEIGHT) };
  return (
    <View style={styles.shadow}>
      <Poster of={poster} style={[size, { backgroundColor: colors[ratio ? 'white' : 'sand'] }]}>
        <PosterPicture source={img} isNeeded resizeMode="contain" style={size} />
      </Poster>
    </View>
  );
}

/**
 * Never disabled: a press during the work is left to the guard in withPicture.
 */
const Action = ({ icon, title, onPress }: { icon: IconName; title: string; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <Icon name={icon} size={44} color={colors.brown} />
    <Text color="brown">{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(48),
    paddingVertical: scaleSize(40),
  },
  shadow: { boxShadow: '0 6px 24px rgba(138, 90, 0, 0.18)' },
  actions: { flexDirection: 'row', justifyContent: 'center', gap: scaleSize(64), marginTop: scaleSize(52) },
  action: {
    width: scaleSize(220),
    height: scaleSize(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(12),
    borderWidth: 1,
    borderColor: colors.amber,
    borderRadius: corner.round,
  },
  pressed: { opacity: 0.6 },
});
