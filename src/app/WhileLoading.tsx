import { lazy, Suspense, useEffect, useState, type ComponentType, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { whenIdle } from '@/platform/idle';
import { leave } from '@/services/navigation';
import { NavBar } from '@/ui/NavBar';
import { Waiting } from '@/ui/Waiting';

import type { LoadScreen } from '@/services/routeTypes';

/** One function for each screen whose code could not be loaded; it allows another try. */
const failed = new Set<() => void>();

/** Loads each screen's code that is not there yet. */
const notLoaded = new Set<() => Promise<unknown>>();

/** A screen whose code loads when it is opened, so starting takes no longer when there are more of them. */
export function screenOf(load: LoadScreen): ComponentType<object> {
  const ask = () =>
    lazy(() =>
      load().catch(error => {
        failed.add(() => (Loaded = ask()));
        throw error;
      }),
    );
  let Loaded: ComponentType<object> = ask();
  const loadAhead = async () => {
    notLoaded.delete(loadAhead);
    Loaded = (await load()).default as ComponentType<object>;
  };
  notLoaded.add(loadAhead);
  return function Screen(props) {
    // What is on screen stays, also when its code has been loaded a second time.
    const [{ Shown }] = useState(() => ({ Shown: Loaded }));
    return <Shown {...props} />;
  };
}

/** Code that could not be loaded would else stay away until the app starts again. */
export function loadFailedAgain() {
  failed.forEach(ask => ask());
  failed.clear();
}

const FIRST_SECONDS = 3000;

/** Loads the other screens while nobody waits for anything, so that they open at once. Yields how to stop. */
export function loadScreensAhead(): () => void {
  let goesOn = true;
  const load = async () => {
    for (const next of notLoaded) {
      await whenIdle();
      if (!goesOn) return;
      await next().catch(() => {});
    }
  };
  const timer = setTimeout(load, FIRST_SECONDS);
  return () => {
    goesOn = false;
    clearTimeout(timer);
  };
}

type Props = {
  /** There is nowhere to go back to, or a way back already. */
  hidesArrow?: boolean;
  children: ReactElement;
};

/** An empty page for the moment in which a screen's code is loaded. When that takes longer, it says so. */
export const WhileLoading = ({ hidesArrow = false, children }: Props) => (
  <Suspense fallback={<LatePage hidesArrow={hidesArrow} />}>{children}</Suspense>
);

const MOMENT = 500;

function LatePage({ hidesArrow }: { hidesArrow: boolean }) {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), MOMENT);
    return () => clearTimeout(timer);
  }, []);
  if (!isLate) return <BlankPage />;
  return (
    <View style={styles.late}>
      {!hidesArrow && <NavBar leftButton={{ onPress: leave }} />}
      <Waiting />
    </View>
  );
}

export const BlankPage = () => <View style={styles.blank} />;

const styles = StyleSheet.create({
  blank: { flex: 1, backgroundColor: colors.white },
  late: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.white },
});
