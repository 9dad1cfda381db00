/*
 * Lays out the front page of questions and answers from data that is loaded elsewhere and passed
 * in as `data`. Banners and icons hand their targets to the parent through `onTarget`, whereas
 * labels, questions and the search open their screens from here. The folding of the labels is also
 * kept in `data`; the refresh indicator is the one state held in this component. If loading has
 * failed, the part below the search gives way to a retry, while the rest of the page stays.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl, replaceLegacyDomain } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf } from '@/base/text';
import { RefreshControl } from '@/platform/refreshControl';
import { navigate, push } from '@/services/navigation';
import { ASK_ROOM } from '@/shared/questions/AskSubmitButton';
import { QuesItem } from '@/shared/questions/QuesItem';
import { Chips } from '@/shared/search/SearchHome';
import { Card } from '@/ui/Card';
import { Carousel } from '@/ui/Carousel';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { LoadFailed } from '@/ui/LoadFailed';
import { SearchPill } from '@/ui/SearchPill';
import { Span, Text } from '@/ui/Text';

import type { FeaturedData, QaBanner } from './useFeatured';

/**
 * Number of labels shown while folded. With 12 labels the first 8 are seen and a button for the
 * rest appears; with exactly 8 there is no button.
 */
const FOLDED = 8;
/**
 * In milliseconds, as `setTimeout` takes it.
 */
const REFRESH_TIME = 2000;

type Props = { data: FeaturedData; onTarget: (target?: string) => void; onRefresh: () => unknown };

/** What most people look for: banners, labels, one's own question and the hot ones. */
export function Featured({ data, onTarget, onRefresh }: Props) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Both lists pass through `rowsOf` before their lengths are read below, since the data may come
  // without them.
  const [news_banner, ask_banner] = [data.news_banner, data.ask_banner].map(rowsOf<QaBanner>);
  // The result of `onRefresh` is not awaited. The indicator is shown for 2 seconds, whether
  // loading takes half a second or five, so its end doesn't tell that new data has arrived.
  const refresh = () => {
    setIsRefreshing(true);
    onRefresh();
    setTimeout(() => setIsRefreshing(false), REFRESH_TIME);
  };
  // Banners need at least two entries to appear, while a single entry is enough for the icons.
  return (
    <ScrollView
      contentContainerStyle={styles.page}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} title="正在加载中..." />}
    >
      {news_banner.length > 1 && <Banners data={data} banners={news_banner} onPress={onTarget} />}
      {ask_banner.length > 0 && <Icons entries={ask_banner} onPress={onTarget} />}
      <SearchPill onPress={() => push('QSearch', { titId: 1 })} style={styles.search} />
      {data.hasFailed ? <LoadFailed onRetry={data.load} /> : <Rest data={data} />}
    </ScrollView>
  );
}

/**
 * One's own question appears only if it has a text, so someone who never asked sees no empty card.
 * The hot questions are shown in the order in which they came.
 */
const Rest = ({ data }: { data: FeaturedData }) => (
  <>
    <Labels data={data} />
    {data.my_ask?.question ? <MyQuestion ask={data.my_ask} /> : null}
    <View>
      <View style={styles.heading}>
        <Text look="heading">热门</Text>
        <Pressable style={styles.all} onPress={() => push('RecommandList')} hitSlop={12} accessibilityRole="button">
          <Text look="note">查看全部</Text>
          <Icon name="chevron-forward" size={26} color={colors.muted} />
        </Pressable>
      </View>
      {rowsOf(data.hot_asks).map(ask => (
        <QuesItem key={ask.id} item={ask} handleDetail={() => push('QDetail', { id: ask.id })} />
      ))}
    </View>
  </>
);

/**
 * The address is completed by `pictureUrl` first, and the old domain is replaced in the result. A
 * missing address is returned as it is, and neither helper is called.
 */
const picture = (address?: string) => address && replaceLegacyDomain(pictureUrl(address));

/**
 * The target may be missing and is passed on unread; what to do with it is up to the parent.
 */
type Press = { onPress: (target?: string) => void };

/**
 * The number of banners is the key, so a change in it mounts the carousel anew and `first` is
 * applied again. It starts at index 2, the third banner, if there are more than two; with two
 * banners that index wouldn't exist, so it starts at 0. The text lies over the pictures and
 * ignores touches, which lets a press on it reach the banner below.
 */
const Banners = ({ data, banners, onPress }: Press & { data: FeaturedData; banners: QaBanner[] }) => (
  <View>
    <Carousel key={banners.length} pages={banners} height={scaleSize(234)} onLight first={banners.length > 2 ? 2 : 0}>
      {({ img_path, ad_title, ad_target }) => (
        <Pressable
          style={styles.banner}
          onPress={() => onPress(ad_target)}
          accessibilityRole="button"
          accessibilityLabel={ad_title}
        >
          <Image source={picture(img_path)} style={styles.bannerPicture} contentFit="contain" transition={150} />
        </Pressable>
      )}
    </Carousel>
    <Text look="tiny" color="white" style={styles.helped} pointerEvents="none">
      帮助了
      <Figure value={data.ask?.helpnums} />
      ，有
      <Figure value={data.ask?.viewnums} />
      人围观
    </Text>
  </View>
);

/**
 * The default steps in for undefined, so a figure that hasn't come reads 0 and the sentence around
 * it stays complete.
 */
const Figure = ({ value = 0 }: { value?: number | string }) => (
  <Span bold color="butter">
    {value}
  </Span>
);

/**
 * One entry is recognised by its title and opens `AqHistory`, whatever its target says. If that
 * title changes in the data, the entry falls back to its target like the others. The index in the
 * key keeps two entries with equal titles apart.
 */
const Icons = ({ entries, onPress }: Press & { entries: QaBanner[] }) => (
  <View style={styles.icons}>
    {entries.map(({ img_path, ad_title, ad_target }, i) => (
      <Pressable
        key={`${ad_title}-${i}`}
        style={styles.entry}
        onPress={() => (ad_title === '我要提问' ? navigate('AqHistory') : onPress(ad_target))}
        accessibilityRole="button"
      >
        <Image source={picture(img_path)} style={styles.icon} transition={150} />
        <Text look="note" color="ink" lines={1}>
          {ad_title}
        </Text>
      </Pressable>
    ))}
  </View>
);

/**
 * `isshow` reads the other way round from what one may expect: true is the folded state, in which
 * the first labels are shown and the button offers to unfold. Swapping its meaning here would have
 * to be matched where `data` sets its initial value.
 */
function Labels({ data }: { data: FeaturedData }) {
  const { labels, choose, isshow, setIsshow } = data;
  // `choose` is called on each press and has the last word: the result list opens only if it
  // returns something truthy.
  const open = (name: string) => {
    if (choose(name)) navigate('SearchList', { content: name, type: 2 });
  };
  return (
    <Card title="大家都在搜">
      {labels.length > 0 && <Chips texts={isshow ? labels.slice(0, FOLDED) : labels} onPress={open} />}
      {labels.length > FOLDED && (
        <Pressable style={styles.fold} onPress={() => setIsshow(!isshow)} hitSlop={12} accessibilityRole="button">
          <Text look="note">{isshow ? '展开' : '收起'}</Text>
          <Icon name={isshow ? 'chevron-down' : 'chevron-up'} size={26} color={colors.muted} />
        </Pressable>
      )}
    </Card>
  );
}

/**
 * A press opens the question itself only when it is answered and has an id. In the other cases it
 * leads to the list of one's own questions, the same place as the link of the card.
 */
function MyQuestion({ ask }: { ask: NonNullable<FeaturedData['my_ask']> }) {
  const answered = isOne(ask.is_answer);
  const openMine = () => push('wikipediamylist', { type: 1 });
  return (
    <Card title="我的提问" link="查看全部" onLink={openMine}>
      <Pressable
        style={styles.mine}
        onPress={() => (answered && ask.id ? navigate('QDetail', { id: ask.id }) : openMine())}
        accessibilityRole="button"
      >
        <Icon name="help-circle" size={44} color={colors.brand} />
        <Text lines={2} style={styles.grow}>
          {ask.question}
        </Text>
        <Text look="tiny" color={answered ? 'green' : 'brown'} style={[styles.tag, answered && styles.answered]}>
          {answered ? '已回复' : '待回复'}
        </Text>
      </Pressable>
    </Card>
  );
}

/**
 * `ASK_ROOM` at the bottom keeps the last rows clear of the ask button. Entries of 25% put four
 * icons in a row, and a fifth wraps. The radius of 38 is half of 76, which makes the icons round.
 * `helped` and `tag` are texts with a background, and on iOS these need `overflow: 'hidden'` for
 * their round corners to show.
 */
const styles = StyleSheet.create({
  page: { gap: scaleSize(24), paddingTop: scaleSize(24), paddingBottom: ASK_ROOM },
  banner: { flex: 1, paddingHorizontal: scaleSize(24) },
  bannerPicture: { flex: 1, borderRadius: corner.card },
  helped: {
    position: 'absolute',
    top: scaleSize(12),
    right: scaleSize(36),
    paddingHorizontal: scaleSize(16),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.shade,
  },
  icons: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: margin },
  entry: { width: '25%', alignItems: 'center', gap: scaleSize(8), paddingVertical: scaleSize(8) },
  icon: { width: scaleSize(76), height: scaleSize(76), borderRadius: scaleSize(38) },
  search: { marginHorizontal: margin, backgroundColor: colors.white },
  fold: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', marginTop: scaleSize(16) },
  mine: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  grow: { flex: 1 },
  tag: {
    paddingHorizontal: scaleSize(14),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  answered: { backgroundColor: '#EAF3EA' },
  heading: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: margin,
    marginBottom: scaleSize(16),
  },
  all: { flexDirection: 'row', alignItems: 'center' },
});
