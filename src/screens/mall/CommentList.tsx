/*
 * Pages through the comments on the product whose `itemId` comes with the route, and draws each as
 * a card. `usePagedList` does the loading and its `view` is spread into `PagedList`, so the page
 * keeps no state of its own. Gaps in a comment are met within the card: a writer without a name
 * gets a general one, and without a score the stars are left out.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { textOf, wholeNumber } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { usePagedList } from '@/services/usePagedList';
import { Avatar } from '@/shared/people/Avatar';
import { Card, cardPage } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Stars } from '@/ui/Stars';
import { Text } from '@/ui/Text';

import type { Id, ScreenProps } from '@/services/routeTypes';

type ProductReview = {
  head?: string;
  smallname?: string;
  /** From 1 to 5. */
  itemscore?: Id;
  time?: string;
  spec?: string;
  content?: string;
};

// What buyers say about a product
export default function CommentList({ route }: ScreenProps<'CommentList'>) {
  const { itemId } = route.params;
  const list = usePagedList<ProductReview>({
    url: mallApi.getCommentList,
    // `page` is spread last, so its fields would win over a fixed one of the same name.
    params: page => ({ sort: 0, type: 1, itemId, ...page }),
    of: itemId,
  });
  return (
    <Screen title="商品评论" cards>
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        contentStyle={cardPage}
        tabIndex={0}
        renderItemView={review => <ReviewCard review={review} />}
      />
    </Screen>
  );
}

/**
 * Time and spec pass through `textOf` because a bare template would print the word undefined for a
 * missing field.
 */
const ReviewCard = ({ review: { head, smallname, itemscore, time, spec, content } }: { review: ProductReview }) => (
  <Card style={styles.review}>
    <View style={styles.top}>
      <Avatar head={head} size={80} />
      <View style={styles.words}>
        <View style={styles.line}>
          <Text bold lines={1} style={styles.name}>
            {smallname || '匿名用户'}
          </Text>
          {itemscore ? <Stars count={wholeNumber(itemscore)} size={30} all /> : null}
        </View>
        <Text look="note">{`${textOf(time)}  规格：${textOf(spec)}`}</Text>
      </View>
    </View>
    <Text>{content}</Text>
  </Card>
);

const styles = StyleSheet.create({
  review: { gap: scaleSize(16) },
  top: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  words: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  name: { flex: 1 },
});
