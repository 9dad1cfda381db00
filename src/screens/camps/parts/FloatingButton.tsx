import { MainButton } from '@/ui/MainButton';
import { FloatingBar, floatingButton } from './FloatingBar';

type Props = { title: string; onPress: () => void };

/** The main action of a page, over the end of its list. */
export const FloatingButton = ({ title, onPress }: Props) => (
  <FloatingBar>
    <MainButton title={title} onPress={onPress} style={floatingButton} />
  </FloatingBar>
);
