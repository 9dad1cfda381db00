import { Image as Shipped, Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { navigate } from '@/services/navigation';
import { gate } from '@/services/request';
import { settings } from '@/base/settings';
import { CONST } from '@/base/CONST';
import { Icon, type IconName } from '@/ui/Icon';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { counterText, hasFlower, type MeData, type MeEntry, type MeUser } from '../parts/meData';

export const MeProfile = ({ user, onMedals }: { user: MeUser; onMedals: () => void }) => (
  <View style={[styles.card, styles.profile]}>
    <Pressable onPress={() => gate(() => {})} accessibilityRole="imagebutton" accessibilityLabel="头像">
      <Image source={pictureUrl(user.head || settings.defaultAvatar)} style={styles.avatar} transition={150} />
    </Pressable>
    <View style={styles.who}>
      <View style={styles.names}>
        <Text style={styles.nickname} numberOfLines={1}>
          {user.nickname}
        </Text>
        {user.level_img ? (
          <Image source={pictureUrl(user.level_img)} style={styles.level} contentFit="contain" />
        ) : null}
        {hasFlower(user) && (
          <Shipped source={require('@/assets/images/flower.png')} style={styles.flower} accessibilityLabel="小红花" />
        )}
      </View>
      <Pressable style={styles.medals} onPress={onMedals} accessibilityRole="button">
        <Icon name="ribbon-outline" size={30} color={CONST.global.basicStandarColor} />
        <Text style={styles.medalCount}>{user.my_medal_count ?? 0}个</Text>
        <Text style={styles.medalLabel}>成就勋章</Text>
      </Pressable>
    </View>
  </View>
);

const AMOUNT_WIDTH = (CONST.width - scaleSize(48)) / 4 - scaleSize(16);
/** Of a bold digit, as a share of its size. */
const DIGIT_WIDTH = 0.62;

/** A long balance is written smaller, so that all of it can be read. */
const amountSize = (amount: string) => {
  const full = CONST.global.topSize;
  return Math.max(Math.min(full, AMOUNT_WIDTH / (amount.length * DIGIT_WIDTH)), full * 0.42);
};

export function MeAssets({ column }: { column: NonNullable<MeData['column']> }) {
  const coin = counterText(column.coin, '0.00');
  const assets = [
    { label: '青禾币', value: coin, open: () => navigate('Assetsdetail', { tabs_id: 1, coin }) },
    { label: '小禾穗', value: counterText(column.integral, '0'), open: () => navigate('Assetsdetail', { tabs_id: 2 }) },
    { label: '卡包', value: counterText(column.card_num, '0'), open: () => navigate('CardPack') },
    { label: '代金券', value: counterText(column.coupon_num, '0'), open: () => navigate('Coupon') },
  ];
  return (
    <View style={[styles.card, styles.assets]}>
      {assets.map(({ label, value, open }) => (
        <Pressable key={label} style={styles.asset} onPress={open} accessibilityRole="button">
          <Text style={[styles.amount, { fontSize: amountSize(value) }]} numberOfLines={1}>
            {value}
          </Text>
          <Text style={styles.assetName}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}

export const MeTools = ({ tools, onPress }: { tools: MeEntry[]; onPress: (tool: MeEntry) => void }) =>
  tools.length > 0 && (
    <View style={[styles.card, styles.tools]}>
      {tools.map((tool, index) => (
        <Pressable key={index} style={styles.tool} onPress={() => onPress(tool)} accessibilityRole="button">
          <Image source={pictureUrl(tool.img_path ?? '')} style={styles.toolIcon} contentFit="contain" />
          <Text style={styles.toolName} numberOfLines={1}>
            {tool.ad_title}
          </Text>
        </Pressable>
      ))}
    </View>
  );

/** The shape of the cards above the menu, so that it does not jump when they come. */
export const ComingCards = ({ signedIn }: { signedIn: boolean }) => (
  <View aria-hidden>
    <View style={[styles.card, styles.profile]}>
      <View style={styles.avatar} />
    </View>
    {signedIn && <View style={[styles.card, { height: scaleSize(160) }]} />}
    <View style={[styles.card, { height: scaleSize(498) }]} />
  </View>
);

export type MenuRow = { icon: IconName; label: string; onPress: () => void };

export const MeMenu = ({ rows }: { rows: MenuRow[] }) => (
  <View style={[styles.card, styles.menu]}>
    {rows.map(({ icon, label, onPress }, index) => (
      <Pressable
        key={label}
        style={[styles.row, index > 0 && styles.line]}
        onPress={() => gate(onPress)}
        accessibilityRole="button"
      >
        <Icon name={icon} size={40} color="#8A6A14" />
        <Text style={styles.rowLabel}>{label}</Text>
        <Icon name="chevron-forward" size={36} color="#C9C4BA" />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: scaleSize(24),
    marginTop: scaleSize(24),
    borderRadius: scaleSize(24),
    backgroundColor: '#fff',
  },
  profile: { flexDirection: 'row', alignItems: 'center', padding: scaleSize(32) },
  avatar: { width: scaleSize(128), height: scaleSize(128), borderRadius: scaleSize(64), backgroundColor: '#F3F0E8' },
  who: { flex: 1, marginLeft: scaleSize(28) },
  names: { flexDirection: 'row', alignItems: 'center' },
  nickname: {
    flexShrink: 1,
    fontSize: CONST.global.topSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
  },
  level: { width: scaleSize(40), height: scaleSize(40), marginLeft: scaleSize(12) },
  flower: { width: scaleSize(40), height: scaleSize(40), marginLeft: scaleSize(8) },
  medals: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    marginTop: scaleSize(18),
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(18),
    borderRadius: scaleSize(28),
    backgroundColor: '#FFF6E0',
  },
  medalCount: { fontSize: CONST.global.sixSize, fontWeight: 'bold', color: CONST.global.basicStandarColor },
  medalLabel: { fontSize: CONST.global.sixSize, color: '#6B5A2E' },
  assets: { flexDirection: 'row', paddingVertical: scaleSize(32) },
  asset: { flex: 1, alignItems: 'center', paddingHorizontal: scaleSize(8) },
  amount: { lineHeight: CONST.global.topSize * 1.3, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  assetName: { marginTop: scaleSize(8), fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  tools: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: scaleSize(32), paddingBottom: scaleSize(8) },
  tool: { width: '25%', alignItems: 'center', marginBottom: scaleSize(28), paddingHorizontal: scaleSize(8) },
  toolIcon: { width: scaleSize(72), height: scaleSize(72) },
  toolName: { marginTop: scaleSize(12), fontSize: CONST.global.sixSize, color: CONST.global.basicDarkColor },
  menu: { paddingHorizontal: scaleSize(32) },
  row: { flexDirection: 'row', alignItems: 'center', height: scaleSize(104) },
  line: { borderTopWidth: scaleSize(1), borderTopColor: CONST.global.septalLineColor },
  rowLabel: { flex: 1, marginLeft: scaleSize(24), fontSize: CONST.global.fourSize, color: CONST.global.basicDarkColor },
});
