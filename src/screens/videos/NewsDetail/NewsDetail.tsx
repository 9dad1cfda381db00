import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { plainFields } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { DetailFooter } from '@/shared/details/DetailFooter';
import { CampNoData } from '@/ui/CampNoData';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { useLoadingNote } from '@/services/useLoadingNote';
import { useMarks } from '../parts/useMarks';
import { Article, hasBody, type NewsRecord } from './Article';
import { RelatedNews } from './RelatedNews';

import type { ApiReply } from '@/services/request';
import type { ScreenProps } from '@/services/routeTypes';

/** Of a like: the article itself. */
const ARTICLE = 1;

/** Milliseconds for which people are told to wait. */
const LONGEST_NOTE = 10_000;

// One article of the morning news, with others below it
export default function NewsDetail({ route }: ScreenProps<'NewsDetail'>) {
  const { record, view, change } = useRecord({
    url: mediaApi.newsinfo,
    params: { newsId: route.params.id },
    // Where no article came, it is gone; the answer itself was right.
    read: (_, reply: ApiReply & { news?: unknown }) => plainFields(reply.news) as NewsRecord,
  });
  const info = record && hasBody(record) ? record : undefined;

  // What stands below waits for the article's height: it would be pushed away while somebody reads it.
  const [isws, setIsws] = useState(false);
  useLoadingNote(!isws && !view.hasFailed && (!record || !!info), { longest: LONGEST_NOTE });

  const { like, collect } = useMarks(
    {
      like: (id, operation) => [mediaApi.like_news, { id, operation, type: ARTICLE }],
      collect: (id, operation) => [mediaApi.collect_news, { newsIds: id, operation }],
    },
    (_, fields) => change(fields),
  );

  return (
    <Screen title={record?.title}>
      <ScrollView contentContainerStyle={styles.page}>
        <Loaded {...view}>
          {info ? (
            <Article info={info} isLaidOut={isws} handleSetHeight={() => setIsws(true)} />
          ) : (
            <CampNoData emptymsg="内容不存在" nodatastyle={styles.none} />
          )}
        </Loaded>
        <RelatedNews isShow={isws} />
      </ScrollView>
      <DetailFooter
        record={info}
        disclaims
        gated={false}
        onLike={() => info && like(info)}
        onCollect={() => info && collect(info)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  none: { flex: 1, justifyContent: 'center' },
});
