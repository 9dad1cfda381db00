import { useEffect, useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

import { Image } from './Image';
import { settings } from '@/base/settings';
import { pictureSize } from '@/platform/pictureSize';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';

type Props = {
  imgUrl?: string | null;
  width?: number;
  height?: number;
  borderRadius?: number;
  /** Falls back to an avatar, not to a cover. */
  ishead?: boolean | 0 | 1;
  borderStyle?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
};

type Shown = { uri: string; ratio: number };

const measure = async (uri: string): Promise<Shown> => {
  const { width, height } = await pictureSize(uri);
  return { uri, ratio: width / height };
};

/** A picture of the academy's in its own proportions. A missing one is replaced by a stock picture, once. */
export function Img({ imgUrl, width, height, borderRadius, ishead, borderStyle, accessibilityLabel }: Props) {
  const fallback = CONST.global.ossImgUrl + (ishead ? settings.defaultAvatar : settings.defaultCover);
  // Another address later on is ignored: rows are known by their id, so a component keeps its picture.
  const [first] = useState(imgUrl ? pictureUrl(imgUrl) : fallback);
  const [shown, setShown] = useState<Shown>();

  useEffect(() => {
    let there = true;
    const show = (picture: Shown) => there && setShown(picture);
    measure(first).then(show, () => measure(fallback).then(show, () => {}));
    return () => {
      there = false;
    };
  }, [first, fallback]);

  if (!shown) return null;
  const displayWidth = width && width > 0 ? width : CONST.width;
  const displayHeight = height && height > 0 ? height : displayWidth / shown.ratio;
  const radius = borderRadius && borderRadius > 0 ? borderRadius : 0;
  return (
    <Image
      source={shown.uri}
      style={[{ width: displayWidth, height: displayHeight, borderRadius: radius }, borderStyle]}
      contentFit="cover"
      accessibilityLabel={accessibilityLabel}
      onError={() => {
        if (shown.uri !== fallback) measure(fallback).then(setShown, () => setShown(undefined));
      }}
    />
  );
}
