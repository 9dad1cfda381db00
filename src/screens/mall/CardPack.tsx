/*
 * Shows the learner's book card and course cards, which come from two separate requests, on one
 * page. Both results meet in `draw`, which waits until each half has answered or failed and then
 * picks the cards, a retry or the empty pack. Pulling down reloads both halves, while the retry
 * button asks again only for those that failed. A tapped card opens its course list with a source,
 * 'book' or 'card', which decides there what is requested.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isRecord, rowsOf, textOf } from '@/base/text';
import { RefreshControl } from '@/platform/refreshControl';
import { mallApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { CampNoData } from '@/ui/CampNoData';
import { Card, cardPage } from '@/ui/Card';
import { Image } from '@/ui/Image';
import { LoadFailed } from '@/ui/LoadFailed';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { Waiting } from '@/ui/Waiting';
import { cardPicture } from './parts/cardPictures';

import type { Id, RouteParams } from '@/services/routeTypes';

type BookCard = { id: Id; img?: string };
type CourseCard = BookCard & { receive_date?: string; card_num?: Id };

/**
 * Taken from the route's own parameters, so that a source which that route does not know fails to
 * compile.
 */
type Source = RouteParams['CardCourseList']['source'];

const goCourseList = ({ id }: BookCard, source: Source) => navigate('CardCourseList', { id, source });

/** A book card without any field is none. */
const bookCardOf = ({ card }: { card?: BookCard }) => (isRecord(card) && Object.keys(card).length > 0 ? card : null);

// The learner's cards, each of which opens courses
export default function CardPack() {
  // No book card is read as null, while undefined means that no answer has come yet. `draw` relies
  // on this difference, so `{ card: {} }` must not become undefined.
  const book = useRecord({ url: mallApi.bookMyCards, read: bookCardOf });
  const courses = useRecord({
    url: mallApi.myCards,
    // Rows that are no records are dropped here, because the cards read their fields without
    // checking.
    read: ({ list }: { list?: CourseCard[] }) => rowsOf(list).filter(isRecord) as CourseCard[],
  });
  const [refreshing, setRefreshing] = useState(false);
  const once = useBusy(setRefreshing);
  // `Promise.all` joins the two reloads into one piece of work, which is fulfilled only once the
  // slower half is done too.
  const onRefresh = () => once(() => Promise.all([book.load(), courses.load()]));

  const halves = [book.view, courses.view];
  const failed = halves.filter(({ hasFailed }) => hasFailed);
  const draw = (): ReactNode => {
    // A half is open while it has neither a record nor a failure. With the book null and the
    // courses undefined the page waits; with null and an empty list it goes on.
    if (halves.some(({ record, hasFailed }) => record === undefined && !hasFailed)) return <Waiting />;
    // One half is shown without the other; only an empty pack needs the word of both.
    if (book.record || courses.record?.length) {
      return (
        <View style={styles.cards}>
          {book.record && <BookCardView card={book.record} />}
          {courses.record?.map((card, place) => (
            <CourseCardView key={place} card={card} />
          ))}
        </View>
      );
    }
    // Reached only when there is no card to show. If the book is null and the courses failed,
    // there may still be cards, so the failure is shown; only null and an empty list make an empty
    // pack.
    return failed.length ? <LoadFailed onRetry={() => failed.forEach(({ onRetry }) => onRetry())} /> : <EmptyPack />;
  };
  return (
    <Screen title="我的卡包" cards>
      <ScrollView
        style={styles.page}
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      >
        {draw()}
      </ScrollView>
    </Screen>
  );
}

const BookCardView = ({ card }: { card: BookCard }) => (
  <Card onPress={() => goCourseList(card, 'book')}>
    <Image
      source={cardPicture(card.img, 'book')}
      style={styles.picture}
      contentFit="contain"
      accessibilityLabel="图书课程卡"
    />
  </Card>
);

const CourseCardView = ({ card }: { card: CourseCard }) => (
  <Card onPress={() => goCourseList(card, 'card')} style={styles.card}>
    {card.receive_date ? (
      <Text look="note" center>
        {card.receive_date}
      </Text>
    ) : null}
    <Image source={cardPicture(card.img, 'course')} style={styles.picture} contentFit="contain" />
    <View style={styles.foot}>
      <Text look="note" lines={1} style={styles.number}>
        {`NO.${textOf(card.card_num)}`}
      </Text>
      <Text look="note" color="brown">
        点击查看
      </Text>
    </View>
  </Card>
);

const EmptyPack = () => (
  <CampNoData
    emptymsg="您的卡包暂时没有卡"
    nodatastyle={styles.empty}
    btnView={<MainButton title="返回首页" onPress={() => navigate('Index')} style={styles.home} />}
  />
);

/**
 * `flexGrow` lets short content fill the height of the page, while longer content can still
 * scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  cards: cardPage,
  card: { gap: scaleSize(20) },
  picture: { width: '100%', aspectRatio: 1.66, borderRadius: scaleSize(16) },
  foot: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleSize(20) },
  number: { flex: 1 },
  empty: { paddingTop: scaleSize(200) },
  home: { width: scaleSize(320), marginTop: scaleSize(48) },
});
