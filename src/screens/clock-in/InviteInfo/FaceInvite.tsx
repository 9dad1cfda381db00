/*
 * Shows a dialog with the learner's head, nickname and QR code, or a line of text where there is
 * no address for a code. The parent owns whether the dialog is open and passes the address in.
 * Only a failed load is remembered here, inside Code, which swaps the picture for a retry button
 * and back again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Avatar } from '@/shared/people/Avatar';
import { PlaceholderImage } from '@/ui/PlaceholderImage';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { LowDialog } from '../parts/LowDialog';

type Props = {
  isShow: boolean;
  hide: () => void;
  user?: { head?: string; nickname?: string };
  /** The address of the QR code; it holds the learner's open id. */
  code?: string;
};

/** The learner's own QR code, for a friend who stands beside them. */
export const FaceInvite = ({ isShow, hide, user, code }: Props) => (
  <LowDialog isShow={isShow} hide={hide} style={styles.card}>
    <View style={styles.user}>
      <Avatar head={user?.head} size={80} />
      <Text look="heading" lines={1} style={styles.name}>
        {user?.nickname}
      </Text>
    </View>
    {code ? <Code address={code} /> : <Text color="soft">暂无邀请二维码</Text>}
  </LowDialog>
);

function Code({ address }: { address: string }) {
  // Set by the picture's error and cleared by the retry button. The failed branch takes the
  // picture off the tree, so clearing this mounts a new one, and that is what starts another load
  // of the same address.
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) {
    // The box has the same 536 square as the code, since styles.failed only adds the centring and
    // the gap. The caption about scanning goes away together with the picture.
    return (
      <View style={[styles.code, styles.failed]}>
        <Text color="soft">二维码加载失败</Text>
        <SmallButton title="点击重试" look="main" onPress={() => setHasFailed(false)} />
      </View>
    );
  }
  return (
    <>
      <PlaceholderImage
        source={address}
        style={styles.code}
        onError={() => setHasFailed(true)}
        accessibilityLabel="我的邀请二维码"
      />
      <Text bold center>
        让好友扫一扫上面的二维码，邀请Ta加入
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: scaleSize(24), padding: scaleSize(48) },
  user: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    paddingBottom: scaleSize(24),
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  name: { flexShrink: 1 },
  code: { width: scaleSize(536), height: scaleSize(536) },
  failed: { alignItems: 'center', justifyContent: 'center', gap: scaleSize(24) },
});
