/*
 * Offers the yearly question service: its price, its benefits and two buttons that start the same
 * purchase. One record, read from `askEquity`, supplies the price and tells whether the service is
 * held already. `useEquityOrder` does the ordering and gets from here the busy guard, the present
 * state and a way to read that state again. After an order that didn't yield false the record is
 * loaded once more, so that price and button titles follow the new state.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { plainSum, same } from '@/base/text';
import { useFootRoom } from '@/platform/footRoom';
import { askApi } from '@/services/endpoints';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { Card } from '@/ui/Card';
import { Icon, type IconName } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';
import { ServiceTop } from './parts/ServiceTop';
import { useEquityOrder } from './parts/useEquityOrder';

import type { Id } from '@/services/routeTypes';

/**
 * The title is also the React key of its row, so two benefits must not share one.
 */
const BENEFITS: { icon: IconName; title: string; text: string }[] = [
  {
    icon: 'headset-outline',
    title: '专属服务',
    text: '助教会24小时内回复您的提问；回复后您可以对问答内容进行评价；',
  },
  {
    icon: 'chatbubbles-outline',
    title: '问答服务',
    text: '学习中医药课程中，有任何疑问进入岚舟问答首页提问，会解决您学习中的问题；',
  },
  {
    icon: 'document-text-outline',
    title: '医案解析',
    text: '每周一条医案解析，让您理论与实践结合，更好地掌握中医知识。',
  },
  {
    icon: 'people-outline',
    title: '话题交流',
    text: '每个节气会有两个健康养生相关话题，可以与助教一同讨论节气养生观点；',
  },
  {
    icon: 'leaf-outline',
    title: '养生知识',
    text: '生活中的中医健康养生知识，您可以在问答首页先搜索后提问；',
  },
];

/** With two decimals; nothing as long as it isn't known. */
function priceText(price: Id | undefined): string | undefined {
  // A sum of "365" becomes "365.00". Text that doesn't start with a number gives NaN and thus
  // undefined, which hides the price. A price of 0 becomes "0.00", a string that isn't empty, so
  // it is still shown.
  const yuan = parseFloat(plainSum(price));
  return Number.isNaN(yuan) ? undefined : yuan.toFixed(2);
}

/**
 * Both fields may be absent, and an `Id` may need converting, which is why they are read through
 * `plainSum` and `same` and not compared directly.
 */
type Service = { price?: Id; is_renewal?: Id };

/**
 * Yields undefined as long as there is no record, and otherwise whether `is_renewal` is something
 * other than 0. Callers should treat the result as truthy or falsy, not compare it with false.
 */
const isHeld = (service: Service | undefined) => service && !same(service.is_renewal, 0);

// Buying the question service for a year
export default function Buy() {
  const [isBusy, setBusy] = useState(false);
  // The guard reports through `setBusy`, and `useEquityOrder` runs its work under it. The small
  // button is disabled by that same state.
  const once = useBusy(setBusy);
  const below = useFootRoom(scaleSize(40));
  const { load, view } = useRecord({
    url: askApi.askEquity,
    read: (data: { info?: Service }) => data.info,
  });
  const info = view.record;
  const price = priceText(info?.price);
  // A failed read ends the reading as well, so the buttons don't stay disabled for good when no
  // record arrives; the page then simply has no price to show.
  const isReading = !info && !view.hasFailed;
  // `isShown` is what this page displays at present, while `readAnew` asks the server.
  const order = useEquityOrder({
    once,
    buys: 'question service',
    isShown: isHeld(info),
    // Judges the record that `load` has just returned. `info` would still be the one from the
    // render in which this function was made.
    readAnew: async () => isHeld(await load()),
  });
  // Only an explicit false skips the reload; an order that ends with undefined still leads to one.
  // The promise lasts until the reload is over, and the main button receives it, while the small
  // one drops it.
  const handlebuyEquity = async () => {
    if ((await order()) !== false) await load();
  };
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <ServiceTop>
          <View style={styles.head}>
            {price && (
              <Text look="heading" color="brown">
                ￥<Span style={styles.price}>{price}</Span>/年
              </Text>
            )}
            <Text look="heading">岚舟问答线上答疑服务</Text>
          </View>
          <View style={styles.line}>
            <Icon name="diamond" size={28} color={colors.brown} />
            <Text look="note" color="brown">
              购买后尊享多项VIP权益
            </Text>
          </View>
          <View style={styles.renew}>
            {/* It yields nothing to wait for: WeChat may never lead back here. */}
            <SmallButton
              title="立即续费"
              look="main"
              disabled={isReading || isBusy}
              onPress={() => void handlebuyEquity()}
            />
          </View>
        </ServiceTop>
        <Card title="VIP尊享5大权益" marked>
          {BENEFITS.map(({ icon, title, text }) => (
            <View key={title} style={styles.benefit}>
              <View style={styles.icon}>
                <Icon name={icon} size={40} color={colors.brown} />
              </View>
              <View style={styles.words}>
                <Text bold>{title}</Text>
                <Text look="note">{text}</Text>
              </View>
            </View>
          ))}
        </Card>
      </ScrollView>
      <MainButton
        title={same(info?.is_renewal, 0) ? '立即开通' : '立即续费'}
        price={price && `￥${price}/年`}
        disabled={isReading}
        onPress={handlebuyEquity}
        style={[styles.buy, { bottom: below }]}
      />
    </View>
  );
}

/**
 * The main button floats above the scrolled page, so `page` ends with enough padding to bring the
 * last benefit out from under it. The top padding keeps the content below the status bar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.ground },
  page: { gap: scaleSize(24), paddingBottom: scaleSize(150) },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: scaleSize(20) },
  price: { fontSize: scaleSize(60), lineHeight: scaleSize(72) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  renew: { flexDirection: 'row' },
  benefit: { flexDirection: 'row', gap: scaleSize(20), paddingVertical: scaleSize(16) },
  icon: {
    width: scaleSize(80),
    height: scaleSize(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  words: { flex: 1, gap: scaleSize(4) },
  buy: {
    position: 'absolute',
    left: margin,
    right: margin,
    boxShadow: '0 4px 14px rgba(138, 90, 0, 0.18)',
  },
});
