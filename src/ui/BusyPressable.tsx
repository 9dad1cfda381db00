import { createContext, useContext, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, type PressableProps } from 'react-native';

import { useBusy } from '@/services/useBusy';

/** Work that ends sooner needs no sign. */
const MOMENT = 300;

/** Drops presses while one is at work, and tells when that lasts. */
function useWork() {
  const [isAtWork, setIsAtWork] = useState(false);
  const once = useBusy();
  const press = (action: () => unknown) =>
    once(async () => {
      const timer = setTimeout(() => setIsAtWork(true), MOMENT);
      try {
        await action();
      } finally {
        clearTimeout(timer);
        setIsAtWork(false);
      }
    });
  return { isAtWork, press };
}

const Group = createContext<ReturnType<typeof useWork> | undefined>(undefined);

/** What must not be done at the same time: while one `BusyPressable` in it is at work, all of them fade. */
export const BusyGroup = ({ children }: { children: ReactNode }) => <Group value={useWork()}>{children}</Group>;

type Props = Omit<PressableProps, 'onPress'> & {
  /** What it yields tells how long the work takes. */
  onPress?: () => unknown;
};

/** Something to press that fades while it is at work, so that nobody presses again. Further presses are dropped. */
export function BusyPressable({ onPress, style, ...props }: Props) {
  const own = useWork();
  const { isAtWork, press } = useContext(Group) ?? own;
  return (
    <Pressable
      {...props}
      style={state => [typeof style === 'function' ? style(state) : style, isAtWork && styles.atWork]}
      onPress={onPress && (() => press(onPress))}
      aria-busy={isAtWork}
    />
  );
}

const styles = StyleSheet.create({ atWork: { opacity: 0.4 } });
