/*
 * Loads the invite summary once the open id is settled and lays out the reward, the ways to
 * invite, the achievements and an introduction on one scrolling page. A single state value decides
 * which of the three dialogs is up, so two can't be open together. The dialogs stand beside the
 * scroll view and take their texts from the loaded record, while the poster and the records are
 * screens of their own, reached by push.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { plainFields } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { codeAddress } from '@/services/share';
import { useOpenid } from '@/services/useOpenid';
import { useRecord } from '@/services/useRecord';
import { Card, cardPage } from '@/ui/Card';
import { Icon, type IconName } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { RuleModel, RulesLink } from '../parts/RuleModel';
import { Achievements } from './Achievements';
import { FaceInvite } from './FaceInvite';
import { Reward } from './Reward';

import type { Id } from '@/services/routeTypes';

/**
 * Every field may be missing, so whoever reads one needs an answer to that: Achievements falls
 * back to 0, and FaceInvite reads the user with optional chaining.
 */
export type InviteSummary = {
  invite_num?: Id;
  integral?: Id;
  user?: { head?: string; nickname?: string };
  app_invite?: { rule?: string; cul?: string; introduce?: string };
};

/** The rules, the reckoning of the reward, or the learner's code. */
type Opened = 'rule' | 'cul' | 'code';

// What inviting friends brings, and the ways to do it
export default function InviteInfo() {
  const openid = useOpenid();
  // Undefined while no dialog is up. Each dialog compares it with its own name, and they all share
  // hide, which sets it back.
  const [opened, setOpened] = useState<Opened>();
  // The request waits while the open id is undefined, because read needs it for the code. Without
  // a WeChat identity the open id is settled but empty: the summary still loads, code stays
  // undefined, and FaceInvite shows its text.
  const { record, view } = useRecord({
    url: mallApi.getInviteNum,
    paused: openid === undefined,
    // The counts pass through as they came. The code's address is joined to the record here, so
    // the dialog gets it as summary.code, next to the user it belongs to.
    read: ({ user, app_invite, ...counts }: InviteSummary): InviteSummary & { code?: string } => ({
      ...counts,
      user: plainFields(user),
      app_invite: plainFields(app_invite),
      code: openid ? codeAddress(openid) : undefined,
    }),
  });
  // This runs on every render, also before there is a record, so the empty object keeps the
  // destructuring from throwing. The rules link in the title bar waits for the record as well, and
  // thus doesn't open a dialog whose text is still to come.
  const { rule, cul, introduce } = record?.app_invite ?? {};
  const hide = () => setOpened(undefined);
  return (
    <Screen title="邀请可得50片小禾穗" cards right={record && <RulesLink onPress={() => setOpened('rule')} />}>
      <Loaded {...view}>
        {summary => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <Image source={pictureUrl('app/invite-top.jpg')} style={styles.picture} transition={150} />
              <Card title="邀请奖励" marked style={styles.first}>
                <Reward />
                <View style={styles.caption}>
                  <Text look="heading">立即邀请好友</Text>
                </View>
                <View style={styles.ways}>
                  <Way icon="image-outline" title="发送邀请海报" onPress={() => push('InvitePost')} />
                  <Way icon="qr-code-outline" title="面对面邀请" onPress={() => setOpened('code')} />
                </View>
              </Card>
              <Achievements
                summary={summary}
                onReckoning={() => setOpened('cul')}
                onRecords={() => push('Invitelist', { content: rule })}
              />
              <Card title="如何向朋友介绍青禾岚舟" marked>
                <Text style={styles.introduction}>{introduce}</Text>
              </Card>
            </ScrollView>
            <RuleModel isShow={opened === 'rule'} hide={hide} content={rule} type={1} />
            <RuleModel isShow={opened === 'cul'} hide={hide} content={cul} type={2} />
            <FaceInvite isShow={opened === 'code'} hide={hide} user={summary.user} code={summary.code} />
          </>
        )}
      </Loaded>
    </Screen>
  );
}

/**
 * Two of these share a row, and flex: 1 gives each half of it. The title is held to one line
 * because the height is fixed.
 */
const Way = ({ icon, title, onPress }: { icon: IconName; title: string; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.way, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <Icon name={icon} size={40} color={colors.brown} />
    <Text color="brown" bold lines={1}>
      {title}
    </Text>
  </Pressable>
);

/**
 * In page, paddingTop has to come after the spread of cardPage to win over what that sets; the
 * picture then starts at the upper edge. The picture's height and the card's negative margin both
 * go through scaleSize, so the overlap keeps its proportion on every screen width.
 */
const styles = StyleSheet.create({
  page: { ...cardPage, paddingTop: 0 },
  picture: { width: '100%', height: scaleSize(440), backgroundColor: colors.cream },
  // Over the lower part of the picture.
  first: { marginTop: -scaleSize(104) },
  caption: {
    height: scaleSize(84),
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: scaleSize(24),
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
  ways: { flexDirection: 'row', gap: scaleSize(16), marginTop: scaleSize(20) },
  way: {
    flex: 1,
    height: scaleSize(84),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(8),
    borderRadius: corner.small,
    backgroundColor: colors.cream,
  },
  pressed: { opacity: 0.6 },
  introduction: { lineHeight: scaleSize(46) },
});
