/*
 * Draws the banner of the teachers' circle and lays over it the figures that suit the chosen list.
 * The banner comes first and fills the header, so what follows lies on top of it. Numbers and
 * faces come from the shared `circle`, whose view state decides when the follower pills are shown.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { pictureUrl, replaceLegacyDomain } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { AvatarStrip } from '@/shared/people/AvatarStrip';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { ALL, CASE_TALK, FEATURED } from '../parts/feed/lists';
import { Pill, PillText, TalkFigures } from '../parts/teachersCircle/Pill';

import type { Id } from '@/services/routeTypes';
import type { TeachersCircle } from '../parts/teachersCircle/useTeachersCircle';

/**
 * `vtype` is the chosen list. A list other than the three handled below gets the bare picture.
 * `onUser` may be called without an id.
 */
type Props = { vtype: number; circle: TeachersCircle; onUser: (customerId?: Id) => void };

/** The teachers' circle's picture, with whoever follows them. */
export const SocialHeader = ({ vtype, circle, onUser }: Props) => (
  <View style={styles.header}>
    <Image
      source={circle.banner && replaceLegacyDomain(pictureUrl(circle.banner))}
      style={StyleSheet.absoluteFill}
      transition={200}
    />
    {vtype === ALL && (
      <Loaded {...circle.view} small waiting={null}>
        <Pill>
          <PillText>{wholeNumber(circle.topic.teacherNum)}位学友关注</PillText>
        </Pill>
      </Loaded>
    )}
    {vtype === FEATURED && <TalkFigures circle={circle} />}
    {vtype === CASE_TALK && (
      <View style={styles.right}>
        <Loaded {...circle.view} small waiting={null}>
          <Pill>
            <AvatarStrip people={circle.topic.friend ?? []} size={42} onPress={onUser} />
            <PillText>...{wholeNumber(circle.topic.teacherNum)}位学友已关注</PillText>
          </Pill>
        </Loaded>
      </View>
    )}
  </View>
);

/**
 * The banner is positioned absolutely and gives no height, so the header sets its own. Content
 * gathers at the bottom left; `right` moves a single block to the other side.
 */
const styles = StyleSheet.create({
  header: {
    height: scaleSize(400),
    justifyContent: 'flex-end',
    alignItems: 'flex-start',
    paddingHorizontal: margin,
    paddingBottom: scaleSize(24),
    backgroundColor: colors.sand,
  },
  right: { alignSelf: 'flex-end' },
});
