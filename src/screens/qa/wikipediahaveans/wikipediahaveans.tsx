import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { usePagedList } from '@/services/usePagedList';
import { cardPage } from '@/ui/Card';
import { Notice } from '@/ui/Notice';
import { PagedList } from '@/ui/PagedList';
import { Pills } from '@/ui/Pills';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { AnsweredCard, LEVELS, type AnsweredRow } from './AnsweredCard';

import type { Id, ScreenProps } from '@/services/routeTypes';

/** How many questions there are: `num` in all, `stars5` with five stars and so on. */
type Counts = Record<string, Id | undefined>;

const ALL = 0;

/** Without figures until there is a page; what it doesn't tell is 0. */
const filtersOf = (count: Counts | undefined) => [
  { value: ALL, label: count ? `全部(${wholeNumber(count.num)})` : '全部' },
  ...LEVELS.map(({ stars, word }) => ({ stars, word, num: wholeNumber(count?.[`stars${stars}`]) }))
    .filter(({ num }) => num > 0)
    .map(({ stars, word, num }) => ({ value: stars, label: `${word}(${num})` })),
];

// What somebody of the staff has answered, and how learners rated it
export default function AnsweredQuestions({ route }: ScreenProps<'wikipediahaveans'>) {
  const taid = route.params?.taid;
  const [type, setType] = useState(ALL);
  const [count, setCount] = useState<Counts>();
  const [reason, setReason] = useState<string>();
  const list = usePagedList<AnsweredRow>({
    url: askApi.answerList,
    params: page => ({
      ...page,
      is_answer: 1,
      is_del: 0,
      teacherId: Number(taid) > 0 ? taid : undefined,
      stars: type || undefined,
    }),
    of: type,
    waitsWhenRefused: true,
    onPage: data => setCount(now => (data as { count?: Counts }).count ?? now ?? {}),
  });
  return (
    <Screen title="岚舟问答">
      <Pills
        choices={filtersOf(count)}
        isChosen={stars => stars === type}
        onPress={setType}
        tinted
        style={styles.filters}
      />
      <View style={styles.list}>
        <PagedList
          {...list.view}
          isshowempy
          emptymsg="暂无信息"
          contentStyle={[cardPage, styles.rows]}
          renderItemView={row => <AnsweredCard row={row} onReason={() => setReason(row.suggestion)} />}
        />
      </View>
      <Notice isShow={!!reason} onClose={() => setReason(undefined)}>
        <Text>{reason}</Text>
      </Notice>
    </Screen>
  );
}

const styles = StyleSheet.create({
  filters: { paddingVertical: scaleSize(20), paddingHorizontal: margin },
  list: { flex: 1, backgroundColor: colors.ground },
  rows: { paddingTop: scaleSize(24) },
});
