import { StyleSheet, View } from 'react-native';

import { colors, type ColorName } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { BusyGroup, BusyPressable } from './BusyPressable';
import { Icon, type IconName } from './Icon';
import { Sheet } from './Sheet';
import { Text } from './Text';

export type SheetAction = { title: string; icon?: IconName; color?: ColorName; onPress: () => unknown };

type Props = {
  isShow: boolean;
  hide: () => void;
  /** What doesn't apply is left out: `mayPin && { title: '置顶', … }`. The host closes the sheet when one is done. */
  actions: (SheetAction | false | undefined)[];
};

/** What can be done with something, from the foot of the screen; 取消 and a press beside it do nothing. */
export const ActionSheet = ({ isShow, hide, actions }: Props) => (
  <Sheet isShow={isShow} onClose={hide} closesOutside>
    <BusyGroup>{actions.map(action => action && <Entry key={action.title} {...action} />)}</BusyGroup>
    <View style={styles.gap} />
    <Entry title="取消" onPress={hide} />
  </Sheet>
);

const Entry = ({ icon, title, color = 'ink', onPress }: SheetAction) => (
  <BusyPressable
    style={({ pressed }) => [styles.entry, icon && styles.line, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    {icon && <Icon name={icon} size={36} color={colors[color]} />}
    <Text color={color}>{title}</Text>
  </BusyPressable>
);

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(16),
    height: scaleSize(108),
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.edge },
  pressed: { backgroundColor: colors.ground },
  gap: { height: scaleSize(16), backgroundColor: colors.ground },
});
