/*
 * Lists further articles below the one being read and lets an operator manage them. The request
 * starts on mounting, whatever `isShow` says, so the rows may be ready by the time they are
 * allowed to appear. One answer brings both the rows and the right to manage them. An operation on
 * a row ends in a reload, which renews both.
 */
import { StyleSheet, View } from 'react-native';

import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, plainRows } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';
import { NewsItem, type NewsRow } from '../parts/NewsItem';
import { useNewsOperations } from '../parts/useNewsOperations';

import type { Id } from '@/services/routeTypes';

type Related = { list?: unknown; is_operate?: Id };

/** Other articles, each of which opens above this one. They are read at once, and shown from `isShow` on. */
export function RelatedNews({ isShow }: { isShow: boolean }) {
  const { view, load } = useRecord({
    url: mediaApi.newsListRecommand,
    // Both parts of the answer are made plain here, so the rendering below can rely on a list and
    // a boolean.
    read: ({ list, is_operate }: Related) => ({
      list: plainRows(list) as NewsRow[],
      isOperator: isOne(is_operate),
    }),
  });
  const operations = useNewsOperations(() => void load());
  // Must stay below the hooks: returning before them would change their number between renders,
  // which React forbids.
  if (!isShow) return null;
  return (
    <View>
      <Text look="heading" style={styles.heading}>
        相关内容
      </Text>
      <View style={view.hasFailed && styles.retry}>
        <Loaded {...view} small>
          {({ list, isOperator }) =>
            list.map((item, place) => (
              <NewsItem
                key={item.id}
                item={item}
                islast={place === list.length - 1}
                handleEntrance={() => push('NewsDetail', { id: item.id })}
                handleOperate={isOperator ? () => operations.open(item.id) : undefined}
              />
            ))
          }
        </Loaded>
      </View>
      {operations.sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: scaleSize(28), marginHorizontal: margin },
  retry: { alignItems: 'flex-start', marginVertical: scaleSize(20), marginHorizontal: margin },
});
