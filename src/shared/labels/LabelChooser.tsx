/*
 * Draws groups of labels as cards of pills and turns a press into a new selection. The selection
 * is kept by the caller: `chosen` comes in, `LabelChips` runs it through `toggleLabel`, and the
 * result goes out through `onChange`. The groups share one list, so the limit of four counts
 * across all cards together.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Pills } from '@/ui/Pills';
import { Text } from '@/ui/Text';
import { bareLabel, toggleLabel, type ChosenLabel, type Label, type LabelGroup } from './labels';

/**
 * `onChange` gets the whole list to store, not the pressed label. With four chosen, a press on a
 * fifth hands back the same array; a press on one of the four hands back the other three.
 */
type Props = { chosen: ChosenLabel[]; onChange: (chosen: ChosenLabel[]) => void };

/** Labels to choose from, as many in a row as fit. */
export const LabelChips = ({ labels = [], chosen, onChange }: Props & { labels?: Label[] }) => (
  <Pills
    choices={labels.map(({ id, name }) => ({ value: id, label: `#${bareLabel(name)}` }))}
    isChosen={id => chosen.some(({ lable_id }) => same(lable_id, id))}
    onPress={id =>
      onChange(
        toggleLabel(
          chosen,
          labels.find(label => label.id === id)!,
        ),
      )
    }
    several
    tinted
  />
);

/** All groups of labels, below the line that says how many to choose. */
export const LabelChooser = ({ groups, ...choice }: Props & { groups: LabelGroup[] }) => (
  <>
    <View style={styles.hint}>
      <Icon name="megaphone-outline" size={30} color={colors.brown} />
      <Text look="small" color="brown">
        选择你的标签，最多4个
      </Text>
    </View>
    {groups.map(({ name, labels }, place) => (
      <Card key={`${name}-${place}`} title={name}>
        <LabelChips labels={labels} {...choice} />
      </Card>
    ))}
  </>
);

const styles = StyleSheet.create({
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    paddingVertical: scaleSize(16),
    paddingHorizontal: margin,
    backgroundColor: colors.cream,
  },
});
