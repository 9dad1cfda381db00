/*
 * Builds the top of the points mall: picture, navigation bar, the learner's two balances, the way
 * to past orders, and the tabs and chips that choose what is listed. It keeps no choice itself:
 * category, chip and fold come in as props, and each press goes back through `initList` or
 * `handleShowText`. Tabs are known by their place in `itemClassify`, chips by their `id`.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { rowsOf, same } from '@/base/text';
import { push } from '@/services/navigation';
import { Card } from '@/ui/Card';
import { Icon, type IconName } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { backButton, NavBar } from '@/ui/NavBar';
import { Pills } from '@/ui/Pills';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { useChosenInSight } from '@/ui/useChosenInSight';

import type { Id } from '@/services/routeTypes';

export type MallInfo = { integral?: Id; profit?: Id };

/**
 * A chip. It has an `item_type` of its own, which is used for the list when the chip is chosen.
 */
type ItemStyle = { id: Id; name: string; item_type?: Id };

/**
 * A tab with its chips. `list` may be missing, and is therefore read through `rowsOf`.
 */
export type ItemCategory = { title: string; item_type?: Id; index?: Id; list?: ItemStyle[] };

/**
 * Sent to `Assetsdetail` as `tabs_id`, so these numbers have to agree with that page.
 */
const COINS = 1;
const POINTS = 2;

/** So many chips may not fit in one row. */
const MANY = 3;

type Props = {
  info: MallInfo;
  itemClassify: ItemCategory[];
  /** The place of the current category. */
  tabs_id: number;
  /** The chosen chip; 0 for none. */
  sub_tabs_id: Id;
  /** All chips are shown, in as many rows as they need. */
  isshow: boolean;
  /** Lists another type, chip and category. */
  initList: (type: Id | undefined, chip: Id, category: number) => void;
  /**
   * Turns `isshow` round; the state lies with the caller.
   */
  handleShowText: () => void;
};

/** Above the products: what the learner has to spend, and the shelves. */
export function IntegerHeader({ info, itemClassify, tabs_id, sub_tabs_id, initList, ...chips }: Props) {
  // Opens a category with its first chip, or with 0 if it has none. With category 0 current, a
  // press on place 2, whose `index` is 2 and whose first chip is 12, calls `initList(item_type,
  // 12, 2)`.
  const openCategory = (place: number) => {
    const { index, item_type, list } = itemClassify[place];
    // Nothing is listed anew when the category's `index` equals the current place.
    if (!same(index, tabs_id)) initList(item_type, rowsOf(list)[0]?.id ?? 0, place);
  };
  // The picture comes first and lies out of the flow, so everything after it is drawn on top. The
  // empty view below it keeps the bar clear of the status bar.
  return (
    <View>
      <Image source={pictureUrl('app/mall-top.png')} style={styles.picture} contentFit="cover" />
      <View style={{ height: CONST.statusheight }} />
      <NavBar title="积分兑换" bgColor="transparent" leftButton={backButton} />
      <Assets info={info} />
      <View style={styles.heading}>
        <Text look="heading">兑换专区</Text>
        <Pressable style={styles.link} onPress={() => push('ForRecord')} hitSlop={12} accessibilityRole="button">
          <Text look="note">查看我的兑换</Text>
          <Icon name="chevron-forward" size={26} color={colors.muted} />
        </Pressable>
      </View>
      {itemClassify.length > 0 && (
        <View style={styles.shelves}>
          <TabLine
            tabs={itemClassify.map(({ title }, place) => ({ id: place, label: title }))}
            current={tabs_id}
            onChange={openCategory}
            onAgain={() => openCategory(tabs_id)}
            scrolls
          />
          <Chips
            {...chips}
            styles={rowsOf(itemClassify[tabs_id]?.list)}
            chosen={sub_tabs_id}
            onChoose={({ item_type, id }) => initList(item_type, id, tabs_id)}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The page of coins is also told the balance, with 0 for a missing or empty one; the page of
 * points gets only its tab.
 */
function goAssetDetail(tab: typeof COINS | typeof POINTS, { profit }: MallInfo) {
  push('Assetsdetail', tab === COINS ? { tabs_id: tab, coin: profit || 0 } : { tabs_id: tab });
}

const Assets = ({ info }: { info: MallInfo }) => (
  <Card title="我的资产" style={styles.assets} hasButtons>
    <View style={styles.halves}>
      <Asset icon="leaf" amount={info.integral} name="小禾穗" onPress={() => goAssetDetail(POINTS, info)} />
      <View style={styles.between} />
      <Asset icon="server" amount={info.profit} name="青禾币" onPress={() => goAssetDetail(COINS, info)} />
    </View>
  </Card>
);

type AssetProps = { icon: IconName; amount?: Id; name: string; onPress: () => void };

/**
 * One half of the card. A long amount is kept on one line and made smaller, for which the box
 * around it has to be able to shrink.
 */
const Asset = ({ icon, amount, name, onPress }: AssetProps) => (
  <Pressable
    style={({ pressed }) => [styles.asset, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <View style={styles.coin}>
      <Icon name={icon} size={32} color={colors.brown} />
    </View>
    <View style={styles.amount}>
      <Text look="figure" lines={1} adjustsFontSizeToFit>
        {amount}
      </Text>
      <Text look="note">{name}</Text>
    </View>
  </Pressable>
);

/** How wide the one row is beside 展开. */
const STRIP = CONST.width - 2 * margin - scaleSize(92);

/**
 * `styles` are the chips of the category here, not a style sheet. `Chips` takes them in as
 * `kinds`, since the name would otherwise hide the sheet at the end.
 */
type ChipsProps = {
  styles: ItemStyle[];
  chosen: Id;
  isshow: boolean;
  onChoose: (style: ItemStyle) => void;
  handleShowText: () => void;
};

/** The parts of a category: in one row that moves sideways, or all of them. */
function Chips({ styles: kinds, chosen, isshow, onChoose, handleShowText }: ChipsProps) {
  // `Pills` reports only an id, while `onChoose` needs the whole chip for its `item_type`. A press
  // on the chosen chip does nothing, so the same list is not loaded twice.
  const choose = (id: Id) => {
    const kind = kinds.find(each => same(each.id, id));
    if (kind && !same(id, chosen)) onChoose(kind);
  };
  // The text, such as "false 12", differs as soon as the fold or the chosen chip does. `stripRef`
  // belongs to the scrolling row, which exists only while folded; the other refs go to the pills
  // in both forms.
  const { stripRef, ...refs } = useChosenInSight(`${isshow} ${chosen}`, STRIP);
  // Made once and placed in either form: wrapping over several rows when unfolded, kept in one row
  // inside the sideways scroll when folded.
  const pills = (
    <Pills
      {...refs}
      choices={kinds.map(({ id, name }) => ({ value: id, label: name }))}
      isChosen={id => same(id, chosen)}
      onPress={choose}
      tinted
      style={!isshow && styles.oneRow}
    />
  );
  // The button to unfold appears from three chips on; with one or two the row stays as it is.
  return (
    <View style={styles.chips}>
      {isshow ? (
        <View style={styles.kinds}>{pills}</View>
      ) : (
        <ScrollView ref={stripRef} horizontal showsHorizontalScrollIndicator={false} style={styles.kinds}>
          {pills}
        </ScrollView>
      )}
      {kinds.length >= MANY && (
        <Pressable style={styles.toggle} onPress={handleShowText} hitSlop={12} accessibilityRole="button">
          <Text look="note">{isshow ? '收起' : '展开'}</Text>
          <Icon name={isshow ? 'chevron-up' : 'chevron-down'} size={24} color={colors.muted} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * In `chips`, `flex-start` keeps the fold button beside the first row when the chips take several,
 * and `kinds` fills the width that the button leaves.
 */
const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, width: CONST.width, height: scaleSize(280) },
  assets: { marginTop: scaleSize(24) },
  halves: { flexDirection: 'row', alignItems: 'center' },
  between: { width: 1, height: scaleSize(60), backgroundColor: colors.edge },
  asset: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleSize(20) },
  pressed: { opacity: 0.6 },
  coin: {
    width: scaleSize(64),
    height: scaleSize(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  amount: { flexShrink: 1 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: margin,
    paddingTop: scaleSize(36),
    paddingBottom: scaleSize(12),
  },
  link: { flexDirection: 'row', alignItems: 'center' },
  shelves: { backgroundColor: colors.white },
  chips: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    minHeight: scaleSize(32),
    paddingVertical: scaleSize(20),
    paddingHorizontal: margin,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  kinds: { flex: 1 },
  oneRow: { flexWrap: 'nowrap' },
  toggle: { flexDirection: 'row', alignItems: 'center', height: scaleSize(60), marginLeft: scaleSize(20) },
});
