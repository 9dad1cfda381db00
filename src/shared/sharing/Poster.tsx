import { createContext, use, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Image, View, type ImageProps, type StyleProp, type ViewStyle } from 'react-native';

import { capture } from '@/platform/capture';
import { usePictureRatio } from '@/ui/usePictureRatio';

export const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** A poster on the screen, and its pictures that are still on their way. */
export class ShownPoster {
  view: View | null = null;
  private readonly awaited = new Set<() => void>();
  private changed?: () => void;

  show(view: View | null) {
    this.view = view;
  }

  /** Yields what to call once a picture has been drawn, or never will be. */
  await() {
    const done = () => {
      this.awaited.delete(done);
      this.changed?.();
    };
    this.awaited.add(done);
    return done;
  }

  /** Settles when no picture is awaited any more, or has come in time. */
  async drawn(atMost = 3000) {
    await Promise.race([wait(atMost), this.allHere()]);
  }

  private async allHere() {
    while (this.awaited.size) await new Promise<void>(resolve => (this.changed = resolve));
    // What has just arrived is on the screen a moment later.
    await new Promise(requestAnimationFrame);
  }

  /** Yields the file of a picture of it; nothing where none can be taken. */
  take = async (): Promise<string | undefined> => (this.view ? capture(this.view).catch(() => undefined) : undefined);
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
};

/**
 * A picture on a poster. It is React Native's own: Android keeps those of `expo-image` in the memory of
 * its graphics, where a capture can't reach them and fails.
 */
export function PosterPicture({ source, fallback, ...props }: PictureProps) {
  const poster = use(Around);
  const [broken, setBroken] = useState<string | number>();
  const shown = source && source !== broken ? source : fallback;
  const done = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    if (!shown) return;
    done.current = poster?.await();
    return done.current;
  }, [shown, poster]);
  return (
    <Image
      {...props}
      source={typeof shown === 'string' ? { uri: shown } : shown}
      fadeDuration={0}
      onLoad={() => done.current?.()}
      onError={() => (shown !== fallback && fallback ? setBroken(source) : done.current?.())}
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
  useLayoutEffect(() => (ratio === undefined ? poster?.await() : undefined), [poster, ratio]);
  return ratio ? <PosterPicture source={source} style={[{ width, height: Math.floor(width * ratio) }, style]} /> : null;
}
