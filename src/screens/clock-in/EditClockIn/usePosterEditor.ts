import { useEffect, useState } from 'react';

import { CONST } from '@/base/CONST';
import { isRecord, textOf } from '@/base/text';
import { pictureAt } from '@/platform/files';
import { pictureSize } from '@/platform/pictureSize';
import { clockApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { takeStored } from '@/services/openStored';
import { send } from '@/services/request';
import { asFile } from '@/services/share';
import { useBusy } from '@/services/useBusy';
import { useLoadingNote } from '@/services/useLoadingNote';
import { useOpenid } from '@/services/useOpenid';
import { ShownPoster, wait } from '@/shared/sharing/Poster';
import { ChgTxt, codeOf, HAND_OVER, type Background, type HandOver, type PosterInfo } from '../parts/poster';

import type { Id } from '@/services/routeTypes';

/** One of the academy's texts for a poster; its code leads to that question. */
export type Suggestion = { content?: string; daily_question_id?: Id };

/** What the other screen has left for this one; nothing where there is none. */
async function readHandOver(): Promise<HandOver | undefined> {
  try {
    const stored: unknown = JSON.parse((await takeStored(HAND_OVER)) ?? '');
    return isRecord(stored) && isRecord(stored.clockinfo) ? stored : undefined;
  } catch {
    return undefined;
  }
}

/** What the academy stores of a poster, and other screens hear of it. */
const fieldsOf = ({ punch_rule_id, material_id, background, content, punch_id, ...rest }: PosterInfo) => ({
  punch_rule_id,
  material_id,
  background,
  content,
  punch_id,
  content_color: rest.content_color,
  daily_question_id: rest.daily_question_id,
});

/**
 * Takes a picture of the poster and hands both to whoever shows it; the poster also where there is no picture, as when
 * the editor has closed meanwhile. Yields the picture's file.
 */
async function takePhoto(poster: ShownPoster, fields: ReturnType<typeof fieldsOf>): Promise<string | undefined> {
  await poster.drawn();
  const imgurl = await poster.take();
  const size = imgurl ? await pictureSize(pictureAt(asFile(imgurl))).catch(() => undefined) : undefined;
  emit('changeClockIn', { ...fields, imgurl, imgwidth: size?.width, imgheight: size?.height });
  return imgurl;
}

/** Between the academy's answer and the sheet with the picture. */
const SHEET_DELAY = 1500;

/** The poster that is worked on, and what makes a picture of it. */
export function usePosterEditor() {
  const openid = useOpenid();
  const [handOver, setHandOver] = useState<HandOver>();
  const [chosen, setChosen] = useState<PosterInfo>({});
  const [poster] = useState(() => new ShownPoster());
  const [isMaking, setIsMaking] = useState(false);
  const once = useBusy(setIsMaking);
  const [isSending, setIsSending] = useState(false);
  const [imgurl, setImgurl] = useState<string>();
  const [isShareImage, setIsShareImage] = useState(false);
  useLoadingNote(isMaking && !isShareImage, { data: '处理中' });
  useEffect(() => {
    readHandOver().then(setHandOver);
  }, []);

  const info: PosterInfo | undefined = handOver && { ...handOver.clockinfo, ...chosen };
  // A picture under way shows what was sent.
  const choose = (fields: PosterInfo) => !isMaking && setChosen(last => ({ ...last, ...fields }));

  /** Yields the picture, which may still be under way; nothing where the academy has not agreed. */
  const regenerate = async () => {
    const fields = fieldsOf({ ...info });
    setIsSending(true);
    const reply = await send(clockApi.punch, { ...fields, type: 1 });
    setIsSending(false);
    if (!reply) return undefined;
    setImgurl(undefined);
    const picture = takePhoto(poster, fields);
    await wait(SHEET_DELAY);
    return { picture };
  };

  const handleClockIn = () =>
    once(async () => {
      if (!info) return;
      const made = await regenerate();
      if (!made || !poster.view) return;
      setIsShareImage(true);
      const picture = await made.picture;
      setImgurl(picture);
      if (picture || !poster.view) return;
      setIsShareImage(false);
      CONST.WToast('海报生成失败，请稍后重试');
    });

  return {
    punch_rule_id: handOver?.punch_rule_id,
    info,
    poster,
    isMaking,
    /** The academy has not answered yet. */
    isSending,
    /** The background that was chosen here. */
    material_id: chosen.material_id,
    chooseBackground: ({ material_id, img_path }: Background) => choose({ material_id, background: img_path }),
    chooseColor: (content_color: string) => choose({ content_color }),
    /** The code and what the academy stores lead to the same question. */
    chooseText: ({ content, daily_question_id }: Suggestion) => {
      if (textOf(content) === textOf(info?.content)) return;
      choose({ content, daily_question_id, hcon: ChgTxt(content), qr_code_url: codeOf(openid, daily_question_id) });
    },
    handleClockIn,
    sheet: { picture: imgurl, isShow: isShareImage, onClose: () => setIsShareImage(false) },
  };
}
