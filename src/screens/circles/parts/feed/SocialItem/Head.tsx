/*
 * Draws the author's line of a post, with a follow button and a menu button at its end where
 * `shown` asks for them. What is allowed was settled in `visibleBlocks`; here each press only
 * passes through `gate` to a handler of `on`. `follow` and `followed` exclude each other, so one
 * button serves both. To hide the level the row gets a copy without `level_img`, which leaves the
 * shared record as it was.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { gate } from '@/services/request';
import { FollowButton } from '@/shared/people/FollowButton';
import { PersonRow } from '@/shared/people/PersonRow';
import { CASES } from '@/shared/posts/post';
import { BusyPressable } from '@/ui/BusyPressable';
import { Icon } from '@/ui/Icon';

import type { PartProps } from './actions';

/** Who wrote a post, and what can be done about both. */
export const Head = ({ post, shown, on }: PartProps) => (
  <View style={styles.head}>
    <PersonRow
      person={shown.level ? post : { ...post, level_img: undefined }}
      size={76}
      kind="feedAvatar"
      note={shown.timeBelowName ? post.add_time : undefined}
      onPress={() => void gate(() => on.handlePerHome(post.cid))}
    >
      {(shown.follow || shown.followed) && (
        <FollowButton
          followed={shown.followed}
          quiet={!same(post.tid, CASES)}
          onPress={() => gate(() => on.handleMSubscribe(post))}
        />
      )}
      {shown.operations && (
        <BusyPressable
          onPress={() => gate(() => on.handleMShow(post))}
          hitSlop={12}
          accessibilityRole="button"
          accessibilityLabel="更多操作"
        >
          <Icon name="ellipsis-horizontal" size={40} color={colors.muted} />
        </BusyPressable>
      )}
    </PersonRow>
  </View>
);

/**
 * The least height uses the same 76 as the `size` given to `PersonRow`; change them together.
 */
const styles = StyleSheet.create({ head: { marginHorizontal: margin, minHeight: scaleSize(76) } });
