import { useEffect, useState } from 'react';
import { View, type ImageStyle, type StyleProp } from 'react-native';

import { Image } from './Image';
import { colors } from '@/base/colors';
import { settings } from '@/base/settings';
import { pictureSize } from '@/platform/pictureSize';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';

type Props = {
  imgUrl?: string | null;
  width?: number;
  height?: number;
  /** Its height by its width, as far as one can tell: so much room is kept until it is measured. */
  likely?: number;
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
export function Img({ imgUrl, width, height, likely, borderRadius, ishead, borderStyle, accessibilityLabel }: Props) {
  const fallback = CONST.global.ossImgUrl + (ishead ? settings.defaultAvatar : settings.defaultCover);
  // Another address later on is ignored: rows are known by their id, so a component keeps its picture.
  const [first] = useState(imgUrl ? pictureUrl(imgUrl) : fallback);
  // Null when there is nothing to show.
  const [shown, setShown] = useState<Shown | null>();

  useEffect(() => {
    let there = true;
    const show = (picture: Shown | null) => there && setShown(picture);
    measure(first).then(show, () => measure(fallback).then(show, () => show(null)));
    return () => {
      there = false;
    };
  }, [first, fallback]);

  const displayWidth = width && width > 0 ? width : CONST.width;
  const radius = borderRadius && borderRadius > 0 ? borderRadius : 0;
  if (shown === undefined && likely) {
    const room = { width: displayWidth, height: displayWidth * likely, borderRadius: radius };
    return <View style={[room, { backgroundColor: colors.sand }]} />;
  }
  if (!shown) return null;
  const displayHeight = height && height > 0 ? height : displayWidth / shown.ratio;
  return (
    <Image
      source={shown.uri}
      style={[{ width: displayWidth, height: displayHeight, borderRadius: radius }, borderStyle]}
      contentFit="cover"
      accessibilityLabel={accessibilityLabel}
      onError={() => {
        if (shown.uri !== fallback) measure(fallback).then(setShown, () => setShown(null));
      }}
    />
  );
}
