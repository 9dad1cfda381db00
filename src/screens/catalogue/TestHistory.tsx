/*
 * Lists the learner's earlier attempts at one self-test, page by page. The route gives the test's
 * id, which goes into each page request, and its name, which is only handed on. From a row the
 * learner opens the analysis of that attempt or, where sharing is allowed, its poster; both are
 * addressed by the test's id together with the row's id.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { openPoster } from '@/shared/selfTests';
import { Card, cardPage } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';

import type { Id, ScreenProps } from '@/services/routeTypes';

/**
 * Apart from the id the fields may be missing, and score may come as text, hence wholeNumber where
 * it is shown.
 */
type ExamHistoryRow = { id: Id; title?: string; subtitle?: string; time?: string; score?: Id };

// What the learner has handed in of one self-test
export default function TestHistory({ route }: ScreenProps<'TestHistory'>) {
  const { typeId, name } = route.params;
  // The paging fields are spread first and typeId is added, so page 1 goes out as pageNo,
  // pageSize, typeId.
  const list = usePagedList<ExamHistoryRow>({ url: coreApi.myExams, params: page => ({ ...page, typeId }) });
  return (
    <View style={styles.screen}>
      <PagedList
        {...list.view}
        isSeparator
        contentStyle={[cardPage, styles.rows]}
        renderItemView={({ id, title, subtitle, time, score }) => (
          <Card>
            <Text bold>{title}</Text>
            <Text look="small">{subtitle}</Text>
            <Text look="note" style={styles.time}>
              测试时间：{time}
            </Text>
            <Text look="note">
              成绩：<Span color="honey">{wholeNumber(score)}</Span>分
            </Text>
            <View style={styles.buttons}>
              <SmallButton title="答案解析" onPress={() => push('TestParsing', { typeId, answerId: id, name })} />
              {wxAllowed() && <SmallButton title="分享成绩" look="main" onPress={() => openPoster(typeId, id)} />}
            </View>
          </Card>
        )}
      />
    </View>
  );
}

/**
 * The gap between rows is added to the card page's own layout, which comes first in the style
 * array.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  rows: { gap: scaleSize(12) },
  time: { marginTop: scaleSize(12) },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(20), marginTop: scaleSize(12) },
});
