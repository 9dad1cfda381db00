/*
 * Stacks a chapter's slides at the full width of the screen and opens the pressed one in the zoom
 * view. One index in state links the two, and closing the zoom view clears it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { Image } from '@/ui/Image';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { pictureUrl } from '@/base/mediaUrl';
import { heightOf } from './IntroductionTab';
import { Nothing } from './TabNotes';

import type { SizedPicture } from './records';

/** The slides of the chapter; a press shows them large. */
export function SlidesTab({ slides }: { slides: SizedPicture[] }) {
  // The index of the enlarged slide. The first slide is 0, so being open has to be tested against
  // undefined and not by truthiness.
  const [shown, setShown] = useState<number>();
  if (slides.length === 0) return <Nothing text="暂无课件" />;
  // The zoom view gets its pictures from the same array in the same order, so index 2 means the
  // third slide in both.
  return (
    <>
      {slides.map((slide, i) => (
        <Pressable
          key={i}
          onPress={() => setShown(i)}
          accessibilityRole="button"
          accessibilityLabel={`课件第${i + 1}页`}
        >
          <Image
            source={pictureUrl(slide.img)}
            style={[styles.slide, { height: heightOf(slide) }]}
            contentFit="contain"
            transition={150}
          />
        </Pressable>
      ))}
      <ImageZoomModal
        isShowImage={shown !== undefined}
        currShowImgIndex={shown ?? 0}
        zoomImages={slides.map(({ img }) => ({ url: pictureUrl(img) }))}
        callBack={() => setShown(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // A quiet ground until the picture is there.
  slide: { width: CONST.width, backgroundColor: colors.sand },
});
