import { StyleSheet } from 'react-native';

import { ActionBar } from '@/ui/ActionBar';
import { MainButton } from '@/ui/MainButton';

type Props = { title: string; onPress: () => void };

/** At the foot of a page, its one main action. */
export const FootButton = ({ title, onPress }: Props) => (
  <ActionBar>
    <MainButton title={title} onPress={onPress} style={styles.button} />
  </ActionBar>
);

const styles = StyleSheet.create({ button: { flex: 1 } });
