import {
  Component,
  createContext,
  useEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
  type ComponentProps,
  type ReactNode,
} from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import {
  NavigationContext,
  NavigationProvider,
  NavigationRouteContext,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';

import { onBackButton } from '@/platform/backButton';
import { focusOn, placeName, useCover } from '@/platform/focus';
import { phone } from '@/platform/os';

type Layer = {
  id: string;
  content: ReactNode;
  onClose?: () => void;
  /** False on a tab that is not the current one: there it waits. */
  shown: boolean;
  /** It moves out of sight when it is closed, and says when it is gone. */
  glides?: boolean;
  name?: string;
  /** Where it was opened, for what it holds. */
  route: Place['route'];
  navigation: Place['navigation'];
  /** Closed, and on its way out. */
  gone?: () => void;
  hasFailed?: boolean;
};

type Place = ComponentProps<typeof NavigationProvider>;

const isOpen = ({ shown, gone, hasFailed }: Layer) => shown && !gone && !hasFailed;

/** The layers over one screen, the newest on top. */
class Layers {
  private all: Layer[] = [];
  private readonly watchers = new Set<() => void>();

  get = () => this.all;

  /** What a person sees in front. */
  top = () => this.all.findLast(isOpen);

  watch = (watcher: () => void) => {
    this.watchers.add(watcher);
    return () => void this.watchers.delete(watcher);
  };

  private set(next: Layer[]) {
    this.all = next;
    this.watchers.forEach(watcher => watcher());
  }

  private change(id: string, fields: Partial<Layer>) {
    this.set(this.all.map(each => (each.id === id ? { ...each, ...fields } : each)));
  }

  put(layer: Layer) {
    if (this.all.some(({ id }) => id === layer.id)) this.change(layer.id, { ...layer, gone: undefined });
    else this.set([...this.all, layer]);
  }

  remove(id: string) {
    const glides = this.all.some(layer => layer.id === id && layer.glides && isOpen(layer));
    if (!glides) return this.set(this.all.filter(layer => layer.id !== id));
    const gone = () => this.set(this.all.filter(layer => layer.gone !== gone));
    this.change(id, { gone });
  }

  /** A layer that can't be drawn must not keep people from the screen below. */
  fail({ id, onClose }: Layer) {
    this.change(id, { hasFailed: true });
    onClose?.();
  }
}

/** What opens over the screen around. */
export const LayersAround = createContext<Layers | undefined>(undefined);

type Around = { shown: boolean; isTop: boolean; gone?: () => void };

/** The layer around, for what it holds. */
export const LayerAround = createContext<Around>({ shown: true, isTop: false });

/**
 * Stands around each screen and draws what its parts open over it: sheets, dialogs and viewers, each
 * above the last. The system shows one modal at a time on iPhones; here any number stacks, and stays as
 * it is while another screen lies above.
 */
export function OverlayHost({ children }: { children: ReactNode }) {
  const [layers] = useState(() => new Layers());
  const all = useSyncExternalStore(layers.watch, layers.get, layers.get);
  const top = all.findLast(isOpen);
  useBack(layers, top?.onClose !== undefined);
  const cover = useCover(top !== undefined);
  return (
    <LayersAround value={layers}>
      <View style={styles.screen} {...cover}>
        {children}
      </View>
      {all.map(layer => (
        <LayerView key={layer.id} layer={layer} isTop={layer === top} onFail={() => layers.fail(layer)} />
      ))}
    </LayersAround>
  );
}

/** The way back closes what lies on top before it leaves the screen. */
function useBack(layers: Layers, closes: boolean) {
  const isInFront = useIsFocused();
  const navigation = useNavigation();
  useEffect(() => {
    if (!closes || !isInFront) return;
    return onBackButton(() => {
      const close = layers.top()?.onClose;
      close?.();
      return close !== undefined;
    });
    // Whoever listens last is asked first, so a new layer on top needs no listener of its own.
  }, [closes, isInFront, layers]);
  useEffect(() => {
    if (!closes || phone.os !== 'ios') return;
    // The swipe that leaves a screen would take what lies over it along. `BackSwipe` takes its place.
    navigation.setOptions({ gestureEnabled: false } as object);
    return () => navigation.setOptions({ gestureEnabled: true } as object);
  }, [closes, navigation]);
}

const NOWHERE = { key: '', name: '' };

type LayerProps = { layer: Layer; isTop: boolean; onFail: () => void };

function LayerView({ layer, isTop, onFail }: LayerProps) {
  const { content, onClose, name, shown, gone, hasFailed, route, navigation } = layer;
  const view = useRef<View>(null);
  const screen = { route: useRoute(), navigation: useNavigation() as Place['navigation'] };
  // Tests run without the React Compiler: there a new object at each render would open the layers inside this one over and over.
  const around = useMemo(() => ({ shown, isTop, gone }), [shown, isTop, gone]);
  useEffect(() => {
    if (isTop) focusOn(view.current);
  }, [isTop]);
  const cover = useCover(!isTop);
  return (
    <View
      ref={view}
      style={[styles.layer, gone && styles.gone, (!shown || hasFailed) && styles.hidden]}
      role="dialog"
      {...placeName(name)}
      // What lies below can't be reached until it is closed.
      aria-modal={isTop}
      accessibilityViewIsModal={isTop}
      {...cover}
      onAccessibilityEscape={onClose}
      tabIndex={-1}
    >
      <LayerAround value={around}>
        {/* A layer that waits, or goes, is covered like a screen that nobody sees: what plays in it pauses. */}
        <NavigationProvider {...screen} route={shown && !gone ? screen.route : NOWHERE}>
          <NavigationRouteContext value={route}>
            <NavigationContext value={navigation}>
              <Safe onFail={onFail}>{content}</Safe>
            </NavigationContext>
          </NavigationRouteContext>
        </NavigationProvider>
      </LayerAround>
      {phone.os === 'ios' && onClose && <BackSwipe onBack={onClose} />}
    </View>
  );
}

/** React hands errors to classes only. */
class Safe extends Component<{ children: ReactNode; onFail: () => void }> {
  state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  componentDidCatch() {
    this.props.onFail();
  }
  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

const EDGE = 16;
const FAR = 60;

/** An iPhone's swipe from the left edge. */
function BackSwipe({ onBack }: { onBack: () => void }) {
  const [from, setFrom] = useState(0);
  const placeOf = (event: GestureResponderEvent) => event.nativeEvent.pageX;
  return (
    <View
      style={styles.edge}
      onStartShouldSetResponder={() => true}
      onResponderGrant={event => setFrom(placeOf(event))}
      onResponderRelease={event => placeOf(event) - from > FAR && onBack()}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // A browser draws a frame around what is in use.
  layer: { position: 'absolute', inset: 0, zIndex: 40, outlineStyle: 'none' } as object,
  gone: { pointerEvents: 'none' },
  hidden: { display: 'none' },
  edge: { position: 'absolute', left: 0, top: 0, bottom: 0, width: EDGE },
});
