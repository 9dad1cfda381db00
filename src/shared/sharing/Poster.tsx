import { createContext, use, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Image, View, type ImageProps, type StyleProp, type ViewStyle } from 'react-native';

import { capture } from '@/platform/capture';
import { usePictureRatio } from '@/ui/usePictureRatio';

export const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** A picture on a poster that is not drawn yet. */
type Pending = {
  /** There is no poster without it. */
  isNeeded: boolean;
  /** It can't be had. */
  isMissing?: boolean;
  /** Tries it anew; absent where there is nothing to try. */
  reload?: () => void;
};

/** Milliseconds that are given to pictures which the poster can do without. */
const USUAL = 3000;

/** Milliseconds until a needed picture that neither comes nor fails counts as missing. */
const LONGEST = 30000;

/** A poster on the screen, and its pictures that are still on their way. */
export class ShownPoster {
  view: View | null = null;
  private readonly pending = new Set<Pending>();
  private changed?: () => void;

  show(view: View | null) {
    this.view = view;
  }

  await(picture: Pending) {
    this.pending.add(picture);
  }

  /** It has been drawn, or is no longer part of the poster. */
  done(picture: Pending) {
    this.pending.delete(picture);
    this.changed?.();
  }

  /** It will never be drawn. */
  miss(picture: Pending) {
    if (!picture.isNeeded) return this.done(picture);
    picture.isMissing = true;
    this.changed?.();
  }

  /** Tries those pictures anew that could not be had. */
  retry() {
    for (const picture of this.pending) {
      if (!picture.isMissing || !picture.reload) continue;
      picture.isMissing = false;
      picture.reload();
    }
  }

  /**
   * Settles when no picture is awaited any more, or has come in time; it waits longer for those that are
   * needed. One that was missing before is tried anew.
   */
  async drawn() {
    this.retry();
    await Promise.race([wait(USUAL), this.settled(() => true)]);
    const isNeeded = (picture: Pending) => picture.isNeeded;
    if (this.awaits(isNeeded)) await Promise.race([wait(LONGEST), this.settled(isNeeded)]);
  }

  private awaits(counts: (picture: Pending) => boolean) {
    return [...this.pending].some(picture => !picture.isMissing && counts(picture));
  }

  private async settled(counts: (picture: Pending) => boolean) {
    while (this.awaits(counts)) await new Promise<void>(resolve => (this.changed = resolve));
    // What has just arrived is on the screen a moment later.
    await new Promise(requestAnimationFrame);
  }

  /** Yields the file of a picture of it; nothing where none can be taken, or something needed is not there. */
  take = async (): Promise<string | undefined> => {
    const isIncomplete = [...this.pending].some(({ isNeeded }) => isNeeded);
    return this.view && !isIncomplete ? capture(this.view).catch(() => undefined) : undefined;
  };
}

const Around = createContext<ShownPoster | undefined>(undefined);

type Props = {
  /** From `usePosterCapture`. */
  of: ShownPoster;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What becomes a picture. It waits for every `PosterPicture` in it. */
export const Poster = ({ of, style, children }: Props) => (
  <Around value={of}>
    <View ref={view => of.show(view)} collapsable={false} style={style}>
      {children}
    </View>
  </Around>
);

type PictureProps = Omit<ImageProps, 'source'> & {
  /** An address, or a picture that ships with the app. */
  source?: string | number;
  /** Shown where there is no other, or where that one can't be had. */
  fallback?: string;
  /** The poster waits for it, and there is none without it. Else a slow or broken one leaves a gap. */
  isNeeded?: boolean;
};

/**
 * A picture on a poster. It is React Native's own: Android keeps those of `expo-image` in the memory of
 * its graphics, where a capture can't reach them and fails.
 */
export function PosterPicture({ source, fallback, isNeeded = false, ...props }: PictureProps) {
  const poster = use(Around);
  const [broken, setBroken] = useState<string | number>();
  const [attempt, setAttempt] = useState(1);
  const shown = source && source !== broken ? source : fallback;
  const pending = useRef<Pending>(undefined);
  useLayoutEffect(() => {
    if (!poster || !(shown || isNeeded)) return;
    const reload = () => {
      setBroken(undefined);
      setAttempt(last => last + 1);
    };
    const picture: Pending = { isNeeded, isMissing: !shown, reload: shown ? reload : undefined };
    pending.current = picture;
    poster.await(picture);
    return () => poster.done(picture);
  }, [shown, isNeeded, poster]);
  const failed = () => {
    if (shown !== fallback && fallback) setBroken(source);
    else if (pending.current) poster?.miss(pending.current);
  };
  return (
    <Image
      {...props}
      key={attempt}
      source={typeof shown === 'string' ? { uri: shown } : shown}
      fadeDuration={0}
      onLoad={() => pending.current && poster?.done(pending.current)}
      onError={failed}
    />
  );
}

type PhotoProps = {
  source: string;
  /** In points; the photo is as high as it comes. */
  width: number;
  style?: ImageProps['style'];
};

/** A photo on a poster, whole. One that can't be read leaves no gap. */
export function PosterPhoto({ source, width, style }: PhotoProps) {
  const ratio = usePictureRatio(source);
  const poster = use(Around);
  // The poster waits for its size, and then for the picture itself.
  useLayoutEffect(() => {
    if (!poster || ratio !== undefined) return;
    const size: Pending = { isNeeded: false };
    poster.await(size);
    return () => poster.done(size);
  }, [poster, ratio]);
  return ratio ? <PosterPicture source={source} style={[{ width, height: Math.floor(width * ratio) }, style]} /> : null;
}
