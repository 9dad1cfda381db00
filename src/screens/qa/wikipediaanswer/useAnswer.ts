import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { isOne, rowsOf, same, textOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { replaceScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { usePictures } from '@/shared/pictures/usePictures';
import { confirm } from '@/ui/confirm';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { Voice } from '@/shared/questions/answered';

/** A question, with what has been written of its answer. */
export type Asked = {
  question?: string;
  photos?: string[];
  head?: string;
  nickname?: string;
  add_time?: string;
  /** What the asker studies. */
  course?: string;
  course_name?: string;
  labels?: string[];
  courseid?: Id;
  chapterid?: Id;
  answer?: string;
  answer_type?: Id;
  answer_photos?: string[];
  answer_voices?: Voice[];
  /** Seconds until the learner gets the money back. */
  count_down?: Id;
};

export const TEXT = 0;
export const VOICE = 1;

type Written = { answer: string; labels: string[]; courseid?: Id; chapterid?: Id; replymethod: 0 | 1 };

const begin = (ask: Asked, { is_professor, type }: { is_professor?: Id; type?: Id }): Written => ({
  answer: textOf(ask.answer),
  labels: rowsOf(ask.labels),
  courseid: ask.courseid,
  chapterid: ask.chapterid,
  replymethod: isOne(ask.answer_type) || (isOne(is_professor) && same(type, 0)) ? VOICE : TEXT,
});

/** The answer that is being written, and the way it goes out. */
export function useAnswer(ask: Asked, { route, navigation }: ScreenProps<'wikipediaanswer'>) {
  const { askid, refresh } = route.params ?? {};
  const [written, setWritten] = useState(() => begin(ask, route.params ?? {}));
  const change = (fields: Partial<Written>) => setWritten(now => ({ ...now, ...fields }));
  const pictures = usePictures({ kept: rowsOf(ask.answer_photos) });
  const [isSending, setIsSending] = useState(false);
  const once = useBusy(setIsSending);

  const submitAxios = async (photos: string[]) => {
    const { answer, labels, courseid, chapterid, replymethod } = written;
    const voices = rowsOf(ask.answer_voices);
    if (replymethod === TEXT && !answer.trim()) return CONST.WToast('请描述你的回答！');
    if (replymethod === VOICE && !voices.length) return CONST.WToast('请添加音频文件！');
    if (!(await confirm('确认信息', '请确认发布吗？'))) return;
    const sent = await send(askApi.answer, {
      askId: askid ?? 0,
      courseid,
      chapterid,
      answer: replymethod === TEXT ? answer : '',
      labels: JSON.stringify(labels).replaceAll('#', ''),
      answer_photos: JSON.stringify(photos),
      answer_type: replymethod,
      type: 0,
      answer_voices: replymethod === VOICE ? JSON.stringify(voices) : '',
      is_draft: 0,
    });
    if (!sent) return;
    CONST.WToast('发表成功！');
    refresh?.({ askid });
    replaceScreen(route.key, 'wikipediahaveans');
  };
  const submit = () =>
    once(async () => {
      const photos = await pictures.store();
      // Whoever has left the screen is not asked to confirm. Uploaded pictures are kept for the next press.
      if (photos && navigation.isFocused()) await submitAxios(photos);
    });

  return { written, change, pictures, submit, isSending };
}
