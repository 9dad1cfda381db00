/*
 * Shows a finished picture over the screen, with the panel for sharing and saving below it.
 * `SharePicture` mounts `Open` only while it is shown, so the busy state and the picture's
 * proportions start afresh each time. The picture may come after the opening: until then a spinner
 * turns and the actions rest.
 */
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { pictureAt } from '@/platform/files';
import { useBottomBarHeight } from '@/platform/screen';
import { saveFile } from '@/services/albumSave';
import { withMediaPermission } from '@/services/MsgInfo';
import { asFile, shareImage } from '@/services/share';
import { useBusy } from '@/services/useBusy';
import { Image } from '@/ui/Image';
import { Overlay, useEntrance } from '@/ui/Overlay';
import { Spinner } from '@/ui/Spinner';
import { SharePanel } from './SharePanel';

type Props = {
  /** A file, from `usePosterCapture`. A spinner stands in its place until there is one. */
  picture?: string;
  /**
   * Called by the overlay, by 取消, and after saving where `closesWhenSaved` is given.
   */
  onClose: () => void;
  /** It closes once the picture is saved; what to say where the album refuses it. */
  closesWhenSaved?: string;
};

/** Shows a picture of something, and the ways in which it leaves the app. It stays open until 取消. */
export const SharePicture = ({ isShow, ...props }: Props & { isShow: boolean }) =>
  isShow ? (
    <Overlay onClose={props.onClose} glides>
      <Open {...props} />
    </Overlay>
  ) : null;

function Open({ picture, onClose, closesWhenSaved }: Props) {
  // Sharing and saving go through the same guard, so one can't start while the other is running.
  const once = useBusy();
  const opacity = useEntrance(160);
  const bottomBar = useBottomBarHeight();
  // Square until the picture has loaded and its size is known. One of 750 × 1500 gives 0.5, so at
  // a width of 600 it becomes 1200 high and can be scrolled. A size of 0 is ignored, as it would
  // give no usable ratio.
  const [aspectRatio, setAspectRatio] = useState(1);
  const save = () =>
    once(() =>
      withMediaPermission(async () => {
        // Closes only if there is a picture, `saveFile` reports success and `closesWhenSaved` is
        // set. After a failure the sheet stays open for another try.
        if (picture && (await saveFile(asFile(picture), closesWhenSaved)) && closesWhenSaved) onClose();
      }),
    );
  return (
    <Animated.View style={[styles.veil, { opacity }]}>
      <ScrollView style={styles.stage} contentContainerStyle={styles.middle}>
        {picture ? (
          <Image
            source={pictureAt(asFile(picture))}
            style={[styles.picture, { aspectRatio }]}
            onLoad={({ source: { width, height } }) => width && height && setAspectRatio(width / height)}
            accessibilityLabel="分享图片"
          />
        ) : (
          <Spinner color={colors.white} style={styles.waiting} />
        )}
      </ScrollView>
      <View style={[styles.panel, { paddingBottom: bottomBar }]}>
        <SharePanel
          title={wxAllowed() ? '分享' : '保存'}
          resting={!picture}
          onShare={platform => once(async () => picture && shareImage(platform, picture))}
          onSave={save}
          onCancel={onClose}
        />
      </View>
    </Animated.View>
  );
}

/**
 * The stage takes the height that the panel leaves. The panel's padding for the bottom bar lies
 * inside it, so its white reaches down to the edge.
 */
const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: 'rgba(0,0,0,0.68)' },
  stage: { flex: 1, marginTop: scaleSize(84) },
  middle: { alignItems: 'center', paddingBottom: scaleSize(40) },
  picture: { width: scaleSize(600), borderRadius: scaleSize(20) },
  waiting: { marginTop: scaleSize(300) },
  panel: {
    borderTopLeftRadius: corner.large,
    borderTopRightRadius: corner.large,
    backgroundColor: colors.white,
  },
});
