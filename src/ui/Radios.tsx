import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { Icon } from './Icon';
import { Text } from './Text';

type Props<Value> = {
  choices: readonly { value: Value; label: string }[];
  /** As the academy has it: a number or a text, or none of the choices. */
  chosen: unknown;
  onChange: (value: Value) => void;
  disabled?: boolean;
  /** What is chosen here, for who can't see it. */
  label: string;
};

/** One of a few, side by side, each with a box before its name. */
export const Radios = <Value extends number | string>({ choices, chosen, onChange, disabled, label }: Props<Value>) => (
  <View style={styles.choices} accessibilityRole="radiogroup" accessibilityLabel={label}>
    {choices.map(({ value, label: name }) => {
      const isChosen = same(value, chosen);
      return (
        <Pressable
          key={value}
          style={styles.choice}
          onPress={() => onChange(value)}
          disabled={disabled || isChosen}
          accessibilityRole="radio"
          aria-checked={isChosen}
        >
          <Icon
            name={isChosen ? 'checkbox' : 'square-outline'}
            size={36}
            color={isChosen ? colors.amber : colors.faint}
          />
          <Text look="small">{name}</Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleSize(64), rowGap: scaleSize(16) },
  choice: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12), ...room(16) },
});
