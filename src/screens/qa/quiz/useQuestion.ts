import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { CONST } from '@/base/CONST';
import { rowsOf } from '@/base/text';
import { getItem } from '@/platform/storage';
import { askApi } from '@/services/endpoints';
import { replaceScreen } from '@/services/navigation';
import { payOrder } from '@/services/payOrder';
import { getFetch, isOk, send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { chapterTitle, type CourseTree } from '../parts/courseTree';
import { confirm } from '@/ui/confirm';
import { isToProfessor, takeUp, type Question, type Written } from './question';

import type { Id, ScreenProps } from '@/services/routeTypes';

const EMPTY: Written = { info: {}, question: '', photos: [], asklimit: 0 };

const CHECK =
  '请确认发布内容是否有误，审核人员会在2小时内完成审核，请等待“青禾岚舟学社”公众号回复的审核结果，问题无误后请务必在2小时内付款，否则提问无效';

/** The question that is being written: the draft it begins with, and the ways it goes out. `onOpened` hears what it began with. */
export function useQuestion({ key, params }: ScreenProps<'quiz'>['route'], onOpened: (info: Question) => void) {
  const [{ info, question, photos, asklimit }, setWritten] = useState(EMPTY);
  const [courselist, setCourselist] = useState<CourseTree>([]);
  const [isOpening, setIsOpening] = useState(true);
  const [isAsking, setIsAsking] = useState(false);
  const once = useBusy();
  // Paid, but not with the academy yet: the next press must not cost anything again.
  const isPaid = useRef(false);

  const getData = async (isOpen: () => boolean) => {
    const draft = takeUp(await getItem('askinfo'), params);
    // Without a callback a refusal says nothing: the form is there all the same.
    const reply = draft && (await getFetch<{ courses?: CourseTree }>(askApi.courseList));
    if (!isOpen()) return;
    setIsOpening(false);
    if (!draft || !isOk(reply)) return;
    const courses = rowsOf(reply.data?.courses);
    const { courseid, chapterid } = draft.info;
    setWritten({ ...draft, info: { ...draft.info, coursename: chapterTitle(courses, courseid, chapterid) } });
    setCourselist(courses);
    onOpened(draft.info);
  };
  const open = useEffectEvent(getData);
  useEffect(() => {
    let isOpen = true;
    open(() => isOpen);
    return () => {
      isOpen = false;
    };
  }, []);

  const change = (fields: Question) => setWritten(now => ({ ...now, info: { ...now.info, ...fields } }));

  const isWritten = () => {
    if (!question.trim()) CONST.WToast('请描述你的问题');
    return question.trim() !== '';
  };

  /** Where the academy takes it, the learner's list takes the place of the form. */
  const post = async (is_draft: 0 | 1, said: string, type: 1 | 3) => {
    const fields = { ...info, question, is_draft, photos: JSON.stringify(photos) };
    if (!(await send(askApi.quiz, fields))) return;
    CONST.WToast(said);
    replaceScreen(key, 'wikipediamylist', { type });
  };

  const pay = async (): Promise<boolean> => {
    const order = await send<{ oid?: Id }>(askApi.addOrder, { teacherId: info.askuserid, order_type: 3 });
    const oid = order?.data?.oid;
    return oid !== undefined && payOrder(askApi.getAskOrderInfo, oid);
  };

  const ask = async () => {
    const costs = Number(info.price) > 0;
    if (costs && !isPaid.current) isPaid.current = await pay();
    if (!costs || isPaid.current) await post(0, '已成功提问！', 1);
  };

  return {
    info,
    question,
    asklimit,
    courselist,
    /** The draft is still on its way, and would replace what is typed now. */
    isOpening,
    isAsking,
    change,
    setQuestion: (text: string) => setWritten(now => ({ ...now, question: text })),
    handleDraft: () =>
      once(async () => {
        if (isWritten()) await post(1, '已存草稿箱！', 3);
      }),
    handlePublished: () =>
      once(async () => {
        if (!isWritten()) return;
        if (isToProfessor(info) && !(await confirm('确认信息', CHECK))) return;
        setIsAsking(true);
        await ask().finally(() => setIsAsking(false));
      }),
  };
}
