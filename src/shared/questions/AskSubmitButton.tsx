import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useFootRoom } from '@/platform/footRoom';
import { navigate } from '@/services/navigation';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';

/** The way to the assistant from below a list of questions, for who has found none like their own. */
export function AskSubmitButton() {
  const bottom = useFootRoom(scaleSize(40));
  return (
    <Pressable
      style={({ pressed }) => [styles.button, { bottom }, pressed && styles.pressed]}
      onPress={() => navigate('AqHistory')}
      accessibilityRole="button"
    >
      <Text look="heading">没有我类似的问题，去提问</Text>
      <Icon name="chevron-forward" size={32} />
    </Pressable>
  );
}

/** What a list leaves free at its end, so that the button covers nothing. */
export const ASK_ROOM = scaleSize(160);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: scaleSize(24),
    right: scaleSize(24),
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(8),
    height: scaleSize(84),
    borderRadius: corner.round,
    backgroundColor: colors.brand,
    boxShadow: '0 4px 14px rgba(138, 90, 0, 0.18)',
  },
  pressed: { opacity: 0.85 },
});
