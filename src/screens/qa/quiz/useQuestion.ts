import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { CONST } from '@/base/CONST';
import { plainSum, rowsOf, textOf } from '@/base/text';
import { getItem, setItem } from '@/platform/storage';
import { askApi } from '@/services/endpoints';
import { replaceScreen } from '@/services/navigation';
import { takeStored } from '@/services/openStored';
import { forgetPayments, paymentFor } from '@/services/payments';
import { payOrder } from '@/services/payOrder';
import { getFetch, isOk, QUOTA_USED_UP, send, type ApiReply } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { chapterTitle, type CourseTree } from '../parts/courseTree';
import { confirm } from '@/ui/confirm';
import { mayPay, settleOrders } from '../parts/payAgain';
import { isToProfessor, takeUp, withoutQuestion, type Question, type Written } from './question';

import type { Id, ScreenProps } from '@/services/routeTypes';

const EMPTY: Written = { info: {}, question: '', photos: [], asklimit: 0 };

const CHECK =
  '请确认发布内容是否有误，审核人员会在2小时内完成审核，请等待“青禾岚舟学社”公众号回复的审核结果，问题无误后请务必在2小时内付款，否则提问无效';

/** Elsewhere nobody is told. */
const tellQuota = ({ message }: ApiReply) => {
  if (textOf(message).includes(QUOTA_USED_UP)) CONST.WToast(textOf(message));
};

/** The question that is being written: the draft it begins with, and the ways it goes out. `onOpened` hears what it began with. */
export function useQuestion({ key, params }: ScreenProps<'quiz'>['route'], onOpened: (info: Question) => void) {
  const [{ info, question, photos, asklimit }, setWritten] = useState(EMPTY);
  const [courselist, setCourselist] = useState<CourseTree>([]);
  const [isOpening, setIsOpening] = useState(true);
  const [sends, setSends] = useState<'question' | 'draft'>();
  const once = useBusy(busy => busy || setSends(undefined));
  // The question that is in the form goes out when it is paid, unless somebody has done something else with it by then.
  const goesOut = useRef(false);
  const taken = useRef<string>(null);

  const getData = async (isOpen: () => boolean) => {
    taken.current = await takeStored('askinfo');
    const draft = takeUp(taken.current, params);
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

  const write = (fields: (now: Written) => Partial<Written>) => {
    goesOut.current = false;
    setWritten(now => ({ ...now, ...fields(now) }));
  };

  const isWritten = () => {
    if (!question.trim()) CONST.WToast('请描述你的问题');
    return question.trim() !== '';
  };

  /** The next question must not begin with one that is out. A draft that was chosen meanwhile stays. */
  const forgetQuestion = async () => {
    const stored = await getItem('askinfo').catch(() => null);
    if (!taken.current || (stored && stored !== taken.current)) return;
    await setItem('askinfo', withoutQuestion(taken.current)).catch(() => {});
  };

  /** Where the academy takes it, the learner's list takes the place of the form. */
  const post = async (is_draft: 0 | 1, said: string, type: 1 | 3): Promise<boolean> => {
    goesOut.current = false;
    setSends(is_draft ? 'draft' : 'question');
    const fields = { ...info, question, is_draft, photos: JSON.stringify(photos) };
    if (!(await send(askApi.quiz, fields, tellQuota))) return false;
    if (!is_draft) await forgetQuestion();
    CONST.WToast(said);
    replaceScreen(key, 'wikipediamylist', { type });
    return true;
  };

  const costs = Number(plainSum(info.price)) > 0;
  // A question that was paid and never published pays for the next one to the same person.
  const buys = `question to ${info.askuserid}`;
  const publish = async () => {
    if ((await post(0, '已成功提问！', 1)) && costs) await forgetPayments(buys);
  };

  /** Publishes what needs no payment, or no further one; else makes an order. */
  const order = async (): Promise<Id | undefined> => {
    if (!isWritten()) return undefined;
    if (isToProfessor(info) && !(await confirm('确认信息', CHECK))) return undefined;
    setSends('question');
    // Paid, but WeChat never led back here.
    if (costs && (await paymentFor(buys)) === 'unknown' && !(await settleOrders())) return undefined;
    const isPaid = async () => (await paymentFor(buys)) === 'paid';
    if (!costs || (await isPaid())) return void (await publish());
    const mayOrder = await mayPay(buys);
    // WeChat may have led back from the last payment while that was asked.
    if (await isPaid()) return void (await publish());
    if (!mayOrder) return undefined;
    goesOut.current = true;
    const made = await send<{ oid?: Id }>(askApi.addOrder, { teacherId: info.askuserid, order_type: 3 }, tellQuota);
    return made?.data?.oid;
  };

  return {
    info,
    question,
    asklimit,
    courselist,
    /** The form rests: the draft is still on its way and would replace what is typed now, or this goes out. */
    rests: isOpening || sends !== undefined,
    isOpening,
    sends,
    change: (fields: Question) => write(now => ({ info: { ...now.info, ...fields } })),
    setQuestion: (text: string) => write(() => ({ question: text })),
    handleDraft: () =>
      once(async () => {
        if (isWritten()) await post(1, '已存草稿箱！', 3);
      }),
    handlePublished: async () => {
      const paid = await payOrder({ once, order, endpoint: askApi.getAskOrderInfo, buys });
      if (paid && goesOut.current) await once(publish);
    },
  };
}
