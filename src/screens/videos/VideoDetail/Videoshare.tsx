/*
 * Lays a card for a video over the page, has it captured as a picture and offers that picture for
 * sharing. `poster` ties the card to usePosterCapture, `imgurl` comes back once the picture is
 * made, and PAUSE later the share sheet opens by itself. Closing the sheet leaves the card up, so
 * a press on the card can open it again; a press on the veil closes the whole through `hide`. A
 * capture that fails is told in a toast.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { PlaySign } from '@/shared/player/PlaySign';
import { CodeBand } from '@/shared/sharing/PostedCard';
import { Poster, PosterPicture } from '@/shared/sharing/Poster';
import { Share } from '@/shared/sharing/Share';
import { usePosterCapture } from '@/shared/sharing/usePosterCapture';
import { Overlay, useEntrance } from '@/ui/Overlay';
import { Text } from '@/ui/Text';
import { stockCover } from '../parts/records';

type Props = {
  title: string;
  video_img: string;
  /** The address of a QR code that leads to the video. */
  share_ewm: string;
  /** By a press beside the card, or by the way back. */
  hide: () => void;
};

/** Milliseconds until the ways out are offered, once there is a picture. */
const PAUSE = 300;

/** On a short window the card moves up, so that the ways out don't hide it. */
const TOP = Math.max(CONST.statusheight + scaleSize(20), Math.min(CONST.height / 5, CONST.height - scaleSize(1250)));

/** A short video as a card, over the page. It is handed on as a picture, which a press on the card offers again. */
export function Videoshare({ title, video_img, share_ewm, hide }: Props) {
  // While `imgurl` is still missing, a press on the card calls `retry` instead of opening the
  // sheet.
  const { poster, imgurl = '', hasFailed, retry } = usePosterCapture(true);
  // Belongs to the share sheet alone. Its own `hide` sets this back to false, whereas the `hide`
  // from the props ends the card as well.
  const [isShow, setIsShow] = useState(false);
  // Bound to `imgurl`, so a picture that replaces an earlier one brings the sheet up again, even
  // if somebody had closed it.
  useEffect(() => {
    if (!imgurl) return;
    const timer = setTimeout(() => setIsShow(true), PAUSE);
    // Whoever closes the card within the 300 ms takes the timer along, so no state is set after
    // the card has gone.
    return () => clearTimeout(timer);
  }, [imgurl]);
  // The toast hangs on the change of `hasFailed`; called while rendering, it would come again with
  // each render.
  useEffect(() => {
    if (hasFailed) CONST.WToast('海报生成失败，请稍后重试');
  }, [hasFailed]);
  return (
    <>
      <Overlay onClose={hide} glides>
        <Veil onPress={hide}>
          <Pressable
            onPress={() => (imgurl ? setIsShow(true) : retry())}
            accessibilityRole="button"
            accessibilityLabel="分享这张海报"
          >
            <Poster of={poster} style={styles.card}>
              <View style={styles.upper}>
                <View style={styles.line}>
                  <PosterPicture source={require('@/assets/images/logo.png')} style={styles.logo} />
                  <View style={styles.words}>
                    <Text look="heading">青禾岚舟学社</Text>
                    <Text look="tiny">发布了一条动态</Text>
                  </View>
                  <PosterPicture source={require('@/assets/images/flower.png')} style={styles.sign} />
                </View>
                <View style={styles.cover}>
                  <PosterPicture
                    source={video_img}
                    fallback={stockCover()}
                    resizeMode="cover"
                    style={StyleSheet.absoluteFill}
                    isNeeded
                  />
                  <PlaySign size={80} />
                </View>
                <Text look="note" color="ink" bold style={styles.title}>
                  {title}
                </Text>
                <PosterPicture source={require('@/assets/images/leaf.png')} style={styles.sign} />
              </View>
              <CodeBand code={share_ewm} style={styles.band}>
                长按识别二维码，打开原文
              </CodeBand>
            </Poster>
          </Pressable>
        </Veil>
      </Overlay>
      <Share isShow={isShow} hide={() => setIsShow(false)} sharePic={imgurl} shareType="image" isSavePic isClear />
    </>
  );
}

/**
 * A component of its own, so that useEntrance runs below Overlay and not in Videoshare, which is
 * Overlay's parent. The closing Pressable comes before the children and therefore lies behind
 * them: a press on the card reaches the card, one beside it closes.
 */
const Veil = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Animated.View style={[styles.veil, { opacity: useEntrance(160) }]}>
    <Pressable style={StyleSheet.absoluteFill} onPress={onPress} accessibilityRole="button" accessibilityLabel="关闭" />
    {children}
  </Animated.View>
);

/**
 * Worked out once, when the module loads, TOP included; a window that changes its size later
 * doesn't move the card. In `cover` the picture is stretched absolutely, which leaves the centring
 * to the play sign.
 */
const styles = StyleSheet.create({
  veil: {
    flex: 1,
    paddingTop: TOP,
    paddingHorizontal: scaleSize(40),
    backgroundColor: 'rgba(0,0,0,0.65)',
  },
  card: { borderRadius: scaleSize(40), overflow: 'hidden', backgroundColor: '#F9F8F1' },
  upper: { paddingTop: scaleSize(32), paddingHorizontal: scaleSize(32), paddingBottom: scaleSize(24) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  logo: { width: scaleSize(72), height: scaleSize(72) },
  words: { flex: 1 },
  sign: { width: scaleSize(40), height: scaleSize(40) },
  cover: {
    height: scaleSize(315),
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: scaleSize(26),
    borderRadius: scaleSize(32),
    overflow: 'hidden',
    backgroundColor: '#E9E6DA',
  },
  title: { marginTop: scaleSize(22), marginBottom: scaleSize(24) },
  band: { backgroundColor: colors.white },
});
