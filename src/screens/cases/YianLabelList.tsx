/*
 * Shows cases either by keyword or by label, as the route's type says. The keyword side is handed
 * to CasesByWord, where a press beside the text leads to Search. The label side keeps its label
 * and order in state, and both go into the request for the list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { navigate, push } from '@/services/navigation';
import { CaseList, useCases } from '@/shared/cases/CaseList';
import { bareLabel } from '@/shared/labels/labels';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { CasesByWord } from './parts/CasesByWord';
import { ORDERS } from './parts/orders';

import type { ScreenProps } from '@/services/routeTypes';

// All cases that carry a label; a label in a row shows its own here
export default function CasesWithLabel({ route }: ScreenProps<'YianLabelList'>) {
  // Missing params count as an empty keyword search, since type falls back to 1.
  const { content = '', type = 1 } = route.params ?? {};
  return same(type, 1) ? (
    <CasesByWord content={content} onFrame={() => navigate('Search')} />
  ) : (
    <ByLabel content={content} />
  );
}

function ByLabel({ content }: { content: string }) {
  // Content only seeds this state; a label pressed in a row replaces it, so the screen changes in
  // place and nothing is pushed.
  const [label, setLabel] = useState(bareLabel(content));
  const [titleId, setTitleId] = useState(1);
  const cases = useCases({
    params: page => ({ ...page, label, type: 2, order: titleId }),
    of: [label, titleId],
    label,
  });
  // Until topicnum is there no figures are shown; once it is, a missing viewnum reads as 0.
  const { topicnum, viewnum } = cases;
  return (
    <Screen title={label}>
      <View style={styles.head}>
        <Text look="title">#{label}</Text>
        {topicnum !== undefined && <Text look="note">{`${topicnum}话题    ${viewnum ?? 0}阅读`}</Text>}
      </View>
      <TabLine tabs={ORDERS} current={titleId} onChange={setTitleId} onAgain={() => void cases.list.refresh()} />
      <CaseList
        cases={cases}
        onOpen={id => push('YaDetail', { id })}
        onLabel={pressed => setLabel(bareLabel(pressed))}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: {
    gap: scaleSize(8),
    paddingVertical: scaleSize(24),
    paddingHorizontal: margin,
    borderBottomWidth: scaleSize(12),
    borderBottomColor: colors.ground,
  },
});
