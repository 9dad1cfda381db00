import { useEffect, useRef, useState } from 'react';

import { CONST } from '@/base/CONST';
import { messageOf } from '@/base/text';
import { getItem } from '@/platform/storage';
import { streamText } from '@/platform/textStream';
import { mallApi } from '@/services/endpoints';
import { samePerson } from '@/services/person';
import { readReply } from '@/services/reply';
import { getFetch, isOk, mustSignIn, postFetch, toForm } from '@/services/request';
import { readAnswer } from './readAnswer';

export type AiTurn = {
  id: number;
  /** The question as it was sent. */
  title: string;
  /** The answer so far: the HTML of each complete block. */
  markdownText: string[];
  isend: boolean;
  hasFailed?: boolean;
};

type Stream = {
  /** Hears the whole answer so far, whenever a block of it is complete. */
  onText: (markdownText: string[]) => void;
  /** Hears once that the answer is complete. */
  onDone: (content: string) => void;
};

/** A refusal comes as a reply of its own, without a line of an answer. */
const readRefusal = (text: string) => {
  try {
    return readReply(text);
  } catch {
    return undefined;
  }
};

/** Yields whether there was an answer; without one the login is open, because the session has ended. */
async function startAnswerStream(question: string, { onText, onDone }: Stream): Promise<boolean> {
  const token = await getItem('userToken');
  const form = toForm({ prompt: question, tn: Date.now(), token });
  let beginning = '';
  const blocks: string[] = [];
  let isSaved = false;
  const reader = readAnswer({
    onBlock: html => blocks.push(html),
    onDone: () => {
      if (!isSaved) onDone(blocks.join(''));
      isSaved = true;
    },
  });
  const read = (step: () => void) => {
    const { length } = blocks;
    step();
    if (blocks.length > length) onText([...blocks]);
  };
  const take = (text: string) => {
    if (blocks.length === 0) beginning += text;
    read(() => reader.take(text));
  };
  const status = await streamText(mallApi.getStreamResult, form, take).catch(cause => {
    throw new Error('XHR 请求失败', { cause });
  });
  if (status < 200 || status > 299) throw new Error(`XHR 错误: ${status}`);
  read(reader.end);
  if (blocks.length > 0) return true;
  if (await mustSignIn(readRefusal(beginning), token)) return false;
  throw new Error('No answer');
}

/**
 * Questions and their answers, in the order asked. Several answers may be written at once.
 * `onSaved` hears of every answer that the academy has stored, also after the screen has closed.
 */
export function useConversation(onSaved: () => void) {
  const [turns, setTurns] = useState<AiTurn[]>([]);
  const [related, setRelated] = useState<string[]>([]);
  const lastId = useRef(0);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const fetchRelatedQuestions = async (question: string) => {
    const reply = await getFetch<{ result?: string[] }>(mallApi.getQuestionOther, { prompt: question });
    const questions = reply?.data?.result;
    if (isOk(reply) && Array.isArray(questions)) setRelated(questions);
  };

  /** Tells whether the whole answer has arrived. It is saved then, also when the screen has closed meanwhile. */
  const ask = async (question: string): Promise<boolean> => {
    const id = ++lastId.current;
    const isSamePerson = samePerson();
    const change = (fields: Partial<AiTurn>) =>
      setTurns(all => all.map(turn => (turn.id === id ? { ...turn, ...fields } : turn)));
    setTurns(all => [...all, { id, title: question, markdownText: [], isend: false }]);
    try {
      const isAnswered = await startAnswerStream(question, {
        onText: markdownText => change({ markdownText }),
        onDone: content => {
          if (!isSamePerson()) return;
          if (isOpen.current) fetchRelatedQuestions(question);
          postFetch(mallApi.addAiResultx, { title: question, content }, reply => isOk(reply) && onSaved());
        },
      });
      if (isAnswered) change({ isend: true });
      else setTurns(all => all.filter(turn => turn.id !== id));
      return isAnswered;
    } catch (error) {
      console.log('❌ 出错了：', messageOf(error));
      change({ hasFailed: true });
      if (isOpen.current) CONST.WToast('请求失败，请重试');
      return false;
    }
  };

  return { turns, related, ask };
}
