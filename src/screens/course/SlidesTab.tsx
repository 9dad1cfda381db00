/*
 * Lists the slides across the full width, one below the other, and opens a zoomable view at the
 * one pressed. A single index joins the two: a press sets it, closing the modal clears it. List
 * and modal are built from the same array in the same order, so the index fits both.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { Image } from 'expo-image';

import { CONST } from '@/ui/CONST';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { pictureUrl } from '@/ui/mediaUrl';
import { heightOf } from './IntroductionTab';
import { Nothing } from './TabNotes';

import type { SizedPicture } from './records';

/** The slides of the chapter; a press shows them large. */
export function SlidesTab({ slides }: { slides: SizedPicture[] }) {
  // `undefined` means closed. The first slide has index 0, so a plain truth check would never open
  // it.
  const [shown, setShown] = useState<number>();
  if (slides.length === 0) return <Nothing text="暂无课件" />;
  return (
    <>
      {slides.map((slide, i) => (
        <Pressable
          key={i}
          onPress={() => setShown(i)}
          accessibilityRole="imagebutton"
          accessibilityLabel={`课件第${i + 1}页`}
        >
          <Image
            source={pictureUrl(slide.img)}
            style={{ width: CONST.width, height: heightOf(slide) }}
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
