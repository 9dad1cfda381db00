import { StyleSheet } from 'react-native';

import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { useFootRoom } from '@/platform/footRoom';
import { MainButton } from '@/ui/MainButton';

/** What scrolls below the button ends so much earlier. */
export const FLOATING_ROOM = scaleSize(152);

type Props = { title: string; onPress: () => void };

/** The main action of a page, over the end of its list. */
export const FloatingButton = ({ title, onPress }: Props) => (
  <MainButton title={title} onPress={onPress} style={[styles.button, { bottom: useFootRoom(margin) }]} />
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: margin,
    right: margin,
    height: scaleSize(84),
    boxShadow: '0 2px 10px rgba(23, 23, 23, 0.14)',
  },
});
