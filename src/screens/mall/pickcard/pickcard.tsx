/*
 * Loads the cards of one order and lists them between an optional banner and the notes on their
 * use. `claim.ts` decides what the banner says and what stands under a card; the components here
 * turn that decision into a button, a label or nothing. Pressing a button opens the poster that
 * belongs to that block, whose open state lives in the block itself.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isRecord, rowsOf } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { cardPage } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { cardPicture } from '../parts/cardPictures';
import { bannerOf, offerOf, type Claim, type ClaimCard } from './claim';
import { ClaimPoster } from './ClaimPoster';

import type { ScreenProps } from '@/services/routeTypes';

// The course cards that came with an order: one for the buyer, the others for friends
export default function PickCard({ route }: ScreenProps<'pickcard'>) {
  // `view` is spread into `Loaded`, which calls its child with the record, so the code below it
  // can rely on `claim` being there.
  const { view } = useRecord<Claim>({ url: mallApi.getCardInfoByOid, params: { oid: route.params.oid } });
  return (
    <Screen title="青禾课程卡" cards>
      <Loaded {...view}>
        {claim => (
          <ScrollView contentContainerStyle={cardPage}>
            <Banner text={bannerOf(claim)} />
            {rowsOf(claim.card_num_list)
              .filter(isRecord)
              .map((card, index) => (
                <CardBlock key={index} claim={claim} card={card as ClaimCard} index={index} />
              ))}
            <UsageNotes />
          </ScrollView>
        )}
      </Loaded>
    </Screen>
  );
}

/**
 * Takes no room without a text. `bannerOf` knows the states 2 and 4, so for state 0 the list
 * begins with the first card.
 */
const Banner = ({ text }: { text?: string }) =>
  text ? (
    <Text look="small" center color="brown" style={styles.banner}>
      {text}
    </Text>
  ) : null;

/**
 * `index` is the place after rows that are no records were filtered out, so a dropped row takes no
 * number. It must stay the order of the server's list, because index 0 is the card that the buyer
 * may keep. `claim` is needed beside `card` because both carry a `receive_status`, with different
 * meanings.
 */
type BlockProps = { claim: Claim; card: ClaimCard; index: number };

/** Each card has a poster of its own, so that nobody gets the code of another one. */
function CardBlock({ claim, card, index }: BlockProps) {
  // The poster is mounted along with the button and not first on the press; this flag tells it
  // when to show.
  const [isShareImage, setIsShareImage] = useState(false);
  // There are three outcomes. `is_receive` 0 gives an action, hence a button and a poster; 1 gives
  // a label, such as 好友已领取 for `receive_status` 3, or an empty band for a status without a text;
  // anything else gives undefined, and the picture stands alone.
  const offer = offerOf(claim, card, index);
  return (
    <View style={styles.block}>
      <Text look="heading">{`青禾课程卡（${index === 0 ? '一' : '二'}）`}</Text>
      <View style={styles.frame}>
        <Image source={cardPicture(card.img, 'course')} style={styles.picture} contentFit="cover" />
        {offer && 'action' in offer && (
          <>
            <MainButton title={offer.action} onPress={() => setIsShareImage(true)} style={styles.button} />
            <ClaimPoster card={card} isShow={isShareImage} onClose={() => setIsShareImage(false)} />
          </>
        )}
        {offer && 'label' in offer && (
          <View style={[styles.button, styles.claimed]}>
            <Text look="heading" color="muted">
              {offer.label}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The texts also serve as React keys below, so no two notes may be equal.
 */
const NOTES = [
  '凡购《岐黄入门读本》书籍赠送价值价 值19元课程卡2张，每位用户只能领取一张 自用、另一张可赠送给有需要的好友;',
  '每张课程卡只能兑换一次，可兑换《百症细说》健康小课。',
];

/**
 * The heading stands between two copies of the same leaf, the right one mirrored by `scaleX: -1`.
 */
const UsageNotes = () => (
  <View style={styles.notes}>
    <View style={styles.heading}>
      <Image source={require('@/assets/images/leaf.png')} style={styles.leaf} contentFit="contain" />
      <Text look="heading">青禾课程卡使用说明</Text>
      <Image source={require('@/assets/images/leaf.png')} style={[styles.leaf, styles.turned]} contentFit="contain" />
    </View>
    {NOTES.map(note => (
      <View key={note} style={styles.note}>
        <View style={styles.dot} />
        <Text look="small" color="soft" style={styles.words}>
          {note}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * `claimed` is combined with `button`, so a label fills the same area as the button it replaces.
 * In a frame 426 high, the picture and that area take 230 and 84, which leaves 112 to be spread
 * evenly around them; a higher picture eats into those gaps.
 */
const styles = StyleSheet.create({
  banner: { paddingVertical: scaleSize(16), paddingHorizontal: margin, backgroundColor: colors.cream },
  block: { gap: scaleSize(16), marginHorizontal: margin },
  frame: {
    height: scaleSize(426),
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
  picture: { width: scaleSize(378), height: scaleSize(230), borderRadius: corner.small },
  button: { width: scaleSize(378), height: scaleSize(84) },
  claimed: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  notes: { gap: scaleSize(16), marginHorizontal: margin, marginTop: scaleSize(24) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleSize(16) },
  leaf: { width: scaleSize(40), height: scaleSize(40) },
  turned: { transform: [{ scaleX: -1 }] },
  note: { flexDirection: 'row', gap: scaleSize(14) },
  dot: {
    width: scaleSize(10),
    height: scaleSize(10),
    marginTop: scaleSize(15),
    borderRadius: corner.round,
    backgroundColor: colors.amber,
  },
  words: { flex: 1 },
});
