/*
 * Shows one product of the mall and leads from it to an order. The record loaded by id feeds the
 * page directly and, through goodsOf, fills the goods in state; the order sheet changes the
 * quantity in that state and hands back a payment type. On confirming, the order is checked with
 * the server first, then a draft is stored on the device, and after that the order screen opens. A
 * product marked invalid leaves the page empty and the button shut.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST, wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { ask } from '@/services/ask';
import { mallApi } from '@/services/endpoints';
import { useMiniProgram } from '@/services/miniProgram';
import { openRoute, push } from '@/services/navigation';
import { openStored } from '@/services/openStored';
import { getFetch, isOk } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useLatest } from '@/services/useLatest';
import { useRecord } from '@/services/useRecord';
import { ActionBar } from '@/ui/ActionBar';
import { ARROW_ROOM, BackArrow } from '@/ui/BackArrow';
import { useClockGround } from '@/ui/useClockGround';
import { Icon } from '@/ui/Icon';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { OrderPay } from './OrderPay';
import { buyButton, draftOf, goodsOf, type Goods, type Product } from './product';
import { ProductPage, type Related } from './ProductPage';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * The page behind this message stays empty, so its one button gives a way on to the start page.
 */
const tellGone = () =>
  ask('商品过期不存在，请您去首页转转', undefined, [{ text: '去首页', onPress: () => openRoute('Index') }]);

// A product of the mall, and the way to an order of it
export default function Proddetai({ route, navigation }: ScreenProps<'Proddetai'>) {
  const { id } = route.params;
  // Only specs is required in Goods, so an empty list is enough to start with; onLoad puts the
  // real goods in.
  const [goods, setGoods] = useState<Goods>({ specs: [] });
  // isOrderShow is fixed for the render it was read in, so code that runs after an await asks
  // isOrderStillShown() instead.
  const [isOrderShow, showOrder, isOrderStillShown] = useLatest(false);
  const [isChecking, setChecking] = useState(false);
  // The screen width serves as a first guess until the gallery is laid out and reports its real
  // height.
  const [galleryEnd, setGalleryEnd] = useState(CONST.width);
  const clock = useClockGround(galleryEnd - CONST.statusheight - ARROW_ROOM, ARROW_ROOM);
  const once = useBusy(setChecking);
  const { open } = useMiniProgram();

  const { record: product, view } = useRecord<Product>({
    url: mallApi.itemInfo,
    params: { id },
    // An invalid product may come without an item. It is let through all the same so that onLoad
    // can tell of it; any other answer without an item reads as undefined.
    read: data => (data.item || isOne(data.is_invalid) ? data : undefined),
    // For an invalid product goods keeps its starting value, so nothing of it can get into a
    // draft.
    onLoad: ({ is_invalid, item }) => (isOne(is_invalid) ? tellGone() : setGoods(goodsOf(item ?? {}))),
  });
  const isGone = isOne(product?.is_invalid);
  // Held back until the product is there and known to be valid. Until then the default of [] keeps
  // the related block off the page.
  const { record: related = [] } = useRecord({
    url: mallApi.getRecommendItems,
    params: { itemType: 0 },
    read: ({ list }: { list?: Related[] }) => rowsOf(list),
    paused: !product || isGone,
  });

  const onConfirmClicked = (paytype: number) =>
    once(async () => {
      // What was checked is ordered, whatever is typed meanwhile.
      const wanted = goods;
      // Stays false unless a reply comes and isOk accepts it, so a check that brings no reply
      // stops here as well.
      let mayGoOn = false;
      const fields = { skuids: wanted.skuId, itemnums: wanted.itemnum, paytype };
      await getFetch(mallApi.checkOrder, fields, reply => {
        mayGoOn = isOk(reply);
      });
      // The check takes time. If the sheet was closed or another screen came on top meanwhile,
      // nothing is stored and no order screen is opened.
      if (!mayGoOn || !isOrderStillShown() || !navigation.isFocused()) return;
      // The sheet closes and the order opens in the callback, since the order screen reads this
      // draft from the device. Two pieces at 12.5 give a draft with a totalmoney of 25.
      await openStored('shopConfirmResult', JSON.stringify(draftOf(wanted, paytype)), () => {
        showOrder(false);
        push('order');
      });
    });

  // Given undefined, buyButton answers with 售罄 and opens false, so a product that is gone can't
  // open the sheet.
  const button = buyButton(isGone ? undefined : product);
  return (
    <View style={styles.screen}>
      <BackArrow />
      <Loaded {...view}>
        {({ item = {} }) => (
          <ScrollView style={styles.fill} tabIndex={0} {...clock.scrolling}>
            {!isGone && <ProductPage id={id} item={item} related={related} onGallery={setGalleryEnd} />}
          </ScrollView>
        )}
      </Loaded>
      {clock.ground}
      <ActionBar>
        {wxAllowed() && (
          <Pressable style={styles.service} onPress={() => open('path3')} accessibilityRole="button">
            <Icon name="headset-outline" size={40} />
            <Text look="tiny">客服</Text>
          </Pressable>
        )}
        {product || view.hasFailed ? (
          <MainButton
            title={button.title}
            look={button.isOn ? 'main' : 'plain'}
            disabled={!button.opens}
            onPress={() => showOrder(true)}
            style={styles.buy}
          />
        ) : (
          // Whether it is sold out is not known yet.
          <View style={styles.buy} />
        )}
      </ActionBar>
      <OrderPay
        isShow={isOrderShow}
        hide={() => showOrder(false)}
        info={goods}
        normlist={product?.item?.normlist}
        busy={isChecking}
        onConfirmClicked={onConfirmClicked}
        handleVal={itemnum => setGoods(all => ({ ...all, itemnum }))}
      />
    </View>
  );
}

/**
 * buy is worn by the button and by the empty view that stands in for it, so the bar keeps its room
 * while the product loads.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  fill: { flex: 1 },
  service: { width: scaleSize(100), alignItems: 'center', justifyContent: 'center' },
  buy: { flex: 1, minHeight: scaleSize(88) },
});
