import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '@/services/navigation';
import { gate } from '@/services/request';
import { type useRecord } from '@/services/useRecord';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Avatar } from '@/shared/people/Avatar';
import { PersonName } from '@/shared/people/PersonName';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';
import { counterText, type MeData, type MeEntry, type MeUser } from './meData';

/**
 * Not scaled yet: the placeholder circle puts it through scaleSize, while Avatar receives it as it
 * stands.
 */
const AVATAR = 128;

type ProfileProps = { user: MeUser; signedIn: boolean; onMedals: () => void };

/** Who is signed in; a guest's picture and name lead to the login. */
export const MeProfile = ({ user, signedIn, onMedals }: ProfileProps) => {
  // For a guest the action behind the gate is empty, because being led to the login is all that is
  // wanted. Signed in there is no handler at all.
  const login = signedIn ? undefined : () => gate(() => {});
  return (
    <Card style={styles.profile}>
      <Avatar head={user.head} size={AVATAR} onPress={login} />
      <View style={styles.who}>
        <PersonName person={user} look="title" color="ink" onPress={login} />
        <Pressable style={styles.medals} onPress={onMedals} hitSlop={8} accessibilityRole="button">
          <Icon name="ribbon-outline" size={30} color={colors.orange} />
          <Text look="note" color="honey" bold>
            {user.my_medal_count ?? 0}个
          </Text>
          <Text look="note" color="brown">
            成就勋章
          </Text>
        </Pressable>
      </View>
    </Card>
  );
};

/**
 * A quarter of the card less 8 on either side, which is the padding of an asset in the styles. The
 * two have to change together.
 */
const AMOUNT_WIDTH = (CONST.width - 2 * margin) / 4 - scaleSize(16);
/** Of a bold digit, as a share of its size. */
const DIGIT_WIDTH = 0.62;

/** A long balance is written smaller, so that all of it can be read. */
const amountSize = (amount: string) => {
  const full = scaleSize(36);
  // With a room of 70 and a full size of 18, 0.00 would fit at 28 and stays at 18, while
  // 1234567.89 with its ten characters shrinks to about 11.3. At 20 characters 5.6 would be
  // needed, but the size stops at 42 percent of full, about 7.6. An empty text divides by zero,
  // gives infinity and so ends at full size.
  return Math.max(Math.min(full, AMOUNT_WIDTH / (amount.length * DIGIT_WIDTH)), full * 0.42);
};

export function MeAssets({ column }: { column: NonNullable<MeData['column']> }) {
  // Made once and used twice, so that the page behind it opens with the very text shown here.
  // These presses pass no gate, as the screen draws this card only for somebody signed in.
  const coin = counterText(column.coin, '0.00');
  const assets = [
    { label: '青禾币', value: coin, open: () => navigate('Assetsdetail', { tabs_id: 1, coin }) },
    { label: '小禾穗', value: counterText(column.integral, '0'), open: () => navigate('Assetsdetail', { tabs_id: 2 }) },
    { label: '卡包', value: counterText(column.card_num, '0'), open: () => navigate('CardPack') },
    { label: '代金券', value: counterText(column.coupon_num, '0'), open: () => navigate('Coupon') },
  ];
  return (
    <Card style={styles.assets}>
      {assets.map(({ label, value, open }) => (
        <Pressable key={label} style={styles.asset} onPress={open} accessibilityRole="button">
          <Text look="title" lines={1} style={{ fontSize: amountSize(value) }}>
            {value}
          </Text>
          <Text look="note">{label}</Text>
        </Pressable>
      ))}
    </Card>
  );
}

/**
 * The position is the key because titles come from the record and may repeat. Without tools there
 * is no card, not an empty one.
 */
export const MeTools = ({ tools, onPress }: { tools: MeEntry[]; onPress: (tool: MeEntry) => void }) =>
  tools.length > 0 && (
    <Card style={styles.tools}>
      {tools.map((tool, index) => (
        <Pressable key={index} style={styles.tool} onPress={() => onPress(tool)} accessibilityRole="button">
          <Image source={pictureUrl(tool.img_path ?? '')} style={styles.toolIcon} contentFit="contain" />
          <Text look="note" color="ink" lines={1}>
            {tool.ad_title}
          </Text>
        </Pressable>
      ))}
    </Card>
  );

type ComingProps = { signedIn: boolean; view: ReturnType<typeof useRecord<MeData>>['view'] };

/** The shape of the cards above the menu, so that it does not jump when they come; or the way to ask for them again. */
export const ComingCards = ({ signedIn, view }: ComingProps) => (
  <>
    <Card style={styles.profile}>
      <View style={styles.coming} />
      <Loaded {...view} small waiting={null}>
        {null}
      </Loaded>
    </Card>
    {signedIn && !view.hasFailed && <Card style={{ height: scaleSize(160) }} />}
    {!view.hasFailed && <Card style={{ height: scaleSize(498) }} />}
  </>
);

/**
 * The cards with columns drop their side padding, so that the quarters, by flex or by 25%, divide
 * the full width of the card. A fifth tool wraps to a new row.
 */
const styles = StyleSheet.create({
  profile: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(28) },
  coming: {
    width: scaleSize(AVATAR),
    height: scaleSize(AVATAR),
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  who: { flex: 1, alignItems: 'flex-start', gap: scaleSize(10) },
  medals: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    paddingVertical: scaleSize(4),
    paddingHorizontal: scaleSize(18),
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  assets: { flexDirection: 'row', paddingHorizontal: 0 },
  asset: { flex: 1, alignItems: 'center', paddingHorizontal: scaleSize(8) },
  tools: { flexDirection: 'row', flexWrap: 'wrap', rowGap: scaleSize(28), paddingHorizontal: 0 },
  tool: { width: '25%', alignItems: 'center', gap: scaleSize(8), paddingHorizontal: scaleSize(8) },
  toolIcon: { width: scaleSize(72), height: scaleSize(72) },
});
