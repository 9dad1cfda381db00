/*
 * Draws the buttons by which a picture or page leaves the app, and leaves the work to the
 * callbacks it is given. `SharePanel` puts a title and 取消 around `ShareActions`, which can also
 * stand alone. Which buttons appear depends on the props and on `wxAllowed`.
 */
import { StyleSheet, View } from 'react-native';

import { CONST, wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { BusyGroup, BusyPressable } from '@/ui/BusyPressable';
import { Image } from '@/ui/Image';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';

import type { SharePlatform } from '@/services/share';

type ActionsProps = {
  /**
   * Gets `wechat_session` for a chat and `wechat_timeLine` for Moments. Its result is returned to
   * `BusyPressable`, so a promise isn't lost on the way.
   */
  onShare: (platform: SharePlatform) => unknown;
  /**
   * Left out, it counts as true; only an explicit false hides the button. The same goes for
   * `hasMoments`.
   */
  hasChat?: boolean;
  hasMoments?: boolean;
  /**
   * Without it there is no button for saving.
   */
  onSave?: () => unknown;
  /** What leaves the app isn't there yet. */
  resting?: boolean;
};

/**
 * 取消 lies outside the actions, so it still works while they are resting.
 */
type Props = ActionsProps & { title: string; onCancel: () => void };

const ICONS = `${CONST.global.ossImgUrl}Uploads/files/web/20220310/`;

/** A sheet's ways in which a picture or a page leaves the app. */
export const SharePanel = ({ title, onCancel, ...actions }: Props) => (
  <>
    <Text look="heading" center style={styles.title}>
      {title}
    </Text>
    <ShareActions {...actions} />
    <MainButton title="取消" look="plain" onPress={onCancel} style={styles.cancel} />
  </>
);

/** The same ways by themselves; those into WeChat are there where it may be shown. */
export function ShareActions({ onShare, hasChat = true, hasMoments = true, onSave, resting }: ActionsProps) {
  // Governs the two WeChat buttons only. Where it is false, saving is still offered if `onSave` is
  // given; without that the row is empty.
  const wx = wxAllowed();
  return (
    <View style={[styles.actions, resting && styles.resting]}>
      <BusyGroup>
        {wx && hasChat && (
          <Action icon="12098134101646883761245.png" label="微信好友" onPress={() => onShare('wechat_session')} />
        )}
        {wx && hasMoments && (
          <Action icon="442889621646890445889.png" label="朋友圈" onPress={() => onShare('wechat_timeLine')} />
        )}
        {onSave && <Action icon="73231806201646890050097.png" label="保存图片" onPress={onSave} />}
      </BusyGroup>
    </View>
  );
}

/**
 * `icon` is a file name that is appended to `ICONS`.
 */
const Action = ({ icon, label, onPress }: { icon: string; label: string; onPress: () => unknown }) => (
  <BusyPressable
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <Image source={ICONS + icon} style={styles.icon} />
    <Text look="note" color="ink">
      {label}
    </Text>
  </BusyPressable>
);

/**
 * `resting` both dims the row and, by `pointerEvents`, keeps presses from its buttons.
 */
const styles = StyleSheet.create({
  title: { marginTop: scaleSize(36) },
  actions: { flexDirection: 'row', justifyContent: 'space-evenly', marginVertical: scaleSize(44) },
  action: { alignItems: 'center', gap: scaleSize(12), minWidth: scaleSize(160) },
  pressed: { opacity: 0.6 },
  resting: { opacity: 0.4, pointerEvents: 'none' },
  icon: { width: scaleSize(108), height: scaleSize(108) },
  cancel: { marginHorizontal: scaleSize(32), marginBottom: scaleSize(48) },
});
