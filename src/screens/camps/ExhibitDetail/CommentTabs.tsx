/*
 * Switches between featured comments and one's own, with the number of each on its tab. It holds
 * no state: the counts, the chosen tab and the reload come from the `useExhibit` result passed in.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { FEATURED, MINE, type useExhibit } from './useExhibit';

/** Which comments are shown. Who moderates also reads how many wait for that. */
export function CommentTabs({ of }: { of: ReturnType<typeof useExhibit> }) {
  // `administers` decides whether the line with the waiting comments appears. Pressing the tab
  // that is already open goes to `onAgain` and loads again; the promise of `reload` is dropped
  // there on purpose with `void`.
  const { counts, tab, setTab, reload, administers } = of;
  return (
    <View style={styles.tabs}>
      <TabLine
        tabs={[
          { id: FEATURED, label: `${wholeNumber(counts.jx_num)}条精选评论` },
          { id: MINE, label: `${wholeNumber(counts.my_num)}条我的评论` },
        ]}
        current={tab}
        onChange={setTab}
        onAgain={() => void reload()}
      />
      {administers && (
        <Text look="note" style={styles.waiting}>
          {wholeNumber(counts.yc_num)}条待审核评论
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { borderTopWidth: scaleSize(16), borderTopColor: colors.ground },
  waiting: { paddingHorizontal: margin, paddingTop: scaleSize(20), textAlign: 'right' },
});
