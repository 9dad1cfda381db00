/*
 * Draws the bar at the foot of a detail page: a disclaimer if wanted, one main button at the left
 * and icon buttons at the right. Each of the page's actions goes through `press`, which does
 * nothing until `record` is there and then hands the action to `gate`, unless `gated` is false.
 * `asksForComment` decides whether commenting or sharing takes the main place; the other becomes
 * an icon. The bar keeps no state, so a like or a collection shows only once the page passes a
 * changed `record`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { gate } from '@/services/request';
import { navigate } from '@/services/navigation';
import { Icon, type IconName } from '@/ui/Icon';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type Props = {
  /** Nothing while it is on its way: then the buttons wait, too. */
  record?: { is_like?: Id; is_collect?: Id };
  /**
   * Without it no way to share is drawn, neither as the main button nor as an icon.
   */
  onShare?: () => void;
  onComment: () => void;
  /**
   * Called for liking and for taking it back alike; the page has to tell from its own record which
   * of them is meant.
   */
  onLike: () => void;
  onCollect: () => void;
  /** Says that nothing here replaces a doctor. */
  disclaims?: boolean;
  /** What the page asks for first is a comment; else that friends hear of it. */
  asksForComment?: boolean;
  /** False where the academy itself turns guests away. */
  gated?: boolean;
};

/** What readers do with a whole question, case or post, at the foot of its page. Guests are led to the login. */
export function DetailFooter({ record, disclaims, asksForComment, gated = true, ...on }: Props) {
  // The outer call wraps an action while drawing, the inner one runs at the press. While `record`
  // is missing the buttons are drawn but a press ends here.
  const press = (action: () => void) => () => record && (gated ? void gate(action) : action());
  // Either a ready handler or a falsy value, so it also serves below as the test for whether
  // sharing is offered.
  const share = wxAllowed() && on.onShare && press(on.onShare);
  // Falsy when sharing is not possible and no comment is asked for. An empty `View` then takes the
  // left place, because `space-between` would otherwise move the icons to the left.
  const main = asksForComment
    ? { title: '我要评论', onPress: press(on.onComment) }
    : share && { title: '分享给好友', onPress: share };
  const liked = isOne(record?.is_like);
  const collected = isOne(record?.is_collect);
  return (
    <View style={styles.footer}>
      {disclaims && (
        <Text look="tiny" center style={styles.note}>
          注:内容仅供参考，不作为医疗诊断依据{' '}
          <Text look="tiny" style={styles.link} accessibilityRole="link" onPress={openSources}>
            数据来源说明
          </Text>
        </Text>
      )}
      <View style={styles.row}>
        {main ? (
          <Pressable style={styles.main} onPress={main.onPress} accessibilityRole="button">
            <Text look="small" bold>
              {main.title}
            </Text>
          </Pressable>
        ) : (
          <View />
        )}
        <View style={styles.buttons}>
          {!asksForComment && <Button icon="chatbubble-ellipses-outline" label="评论" onPress={press(on.onComment)} />}
          <Button icon={liked ? 'thumbs-up' : 'thumbs-up-outline'} label="赞同" on={liked} onPress={press(on.onLike)} />
          <Button
            icon={collected ? 'star' : 'star-outline'}
            label="收藏"
            on={collected}
            onPress={press(on.onCollect)}
          />
          {asksForComment && share && <Button icon="share-social-outline" label="分享" onPress={share} />}
        </View>
      </View>
    </View>
  );
}

/**
 * The address is put together at the press, so it uses the `wapurl` that is set at that moment.
 */
const openSources = () =>
  navigate('ws', { url: `${CONST.global.wapurl}/static/datamem.html`, name: '青禾岚舟数据来源与内容说明' });

type ButtonProps = { icon: IconName; label: string; on?: boolean; onPress: () => void };

/**
 * `on` colours icon and label, and `aria-selected` tells the same to screen readers. Comment and
 * share leave it out and stay in the soft colour.
 */
const Button = ({ icon, label, on = false, onPress }: ButtonProps) => (
  <Pressable style={styles.button} onPress={onPress} hitSlop={8} accessibilityRole="button" aria-selected={on}>
    <Icon name={icon} size={44} color={on ? colors.orange : colors.soft} />
    <Text look="tiny" color={on ? 'orange' : 'soft'}>
      {label}
    </Text>
  </Pressable>
);

/**
 * The radius of `main` is half its height, 36 of 72, which makes its ends round; change both
 * together.
 */
const styles = StyleSheet.create({
  footer: {
    paddingHorizontal: scaleSize(32),
    paddingTop: scaleSize(12),
    paddingBottom: scaleSize(16),
    backgroundColor: colors.white,
    boxShadow: '0 -1px 8px rgba(23, 23, 23, 0.06)',
  },
  note: { marginBottom: scaleSize(8) },
  link: { textDecorationLine: 'underline' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: scaleSize(80) },
  main: {
    height: scaleSize(72),
    justifyContent: 'center',
    paddingHorizontal: scaleSize(36),
    borderRadius: scaleSize(36),
    backgroundColor: colors.brand,
  },
  buttons: { flexDirection: 'row', gap: scaleSize(44) },
  button: { alignItems: 'center' },
});
