import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { ActionBar } from '@/ui/ActionBar';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { LabelChooser } from './LabelChooser';
import { useLabelGroups, type ChosenLabel, type LabelGroup } from './labels';

type Props = {
  /** What the labels are for, see `useLabelGroups`. */
  type: Parameters<typeof useLabelGroups>[0];
  /** What is chosen to begin with. */
  held: (groups: LabelGroup[]) => ChosenLabel[];
  busy?: boolean;
  /** Gets nothing as long as there is nothing to choose from. */
  onOK: (chosen?: ChosenLabel[]) => void;
};

/** A whole screen to choose labels on. */
export function LabelPage({ type, held, busy, onOK }: Props) {
  const { record: groups, view } = useLabelGroups(type);
  const [changed, setChanged] = useState<ChosenLabel[]>();
  const chosen = groups && (changed ?? held(groups));
  return (
    <Screen title="添加标签" cards>
      <View style={styles.labels}>
        <Loaded {...view}>
          <ScrollView contentContainerStyle={styles.end}>
            <LabelChooser groups={groups ?? []} chosen={chosen ?? []} onChange={setChanged} />
          </ScrollView>
        </Loaded>
      </View>
      <ActionBar>
        <MainButton title="确定" busy={busy} disabled={!groups} onPress={() => onOK(chosen)} style={styles.button} />
      </ActionBar>
    </Screen>
  );
}

const styles = StyleSheet.create({
  labels: { flex: 1 },
  end: { gap: scaleSize(24), paddingBottom: scaleSize(60) },
  button: { flex: 1 },
});
