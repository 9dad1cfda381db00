import { useState } from 'react';

import { plainRows, textOf } from '@/base/text';
import { askApi, coreApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { getFetch, isOk } from '@/services/request';

import type { Id } from '@/services/routeTypes';
import type { QuestionRow } from '@/shared/questions/QuesItem';

/** `ad_target` may also be the id of a sub-tab, as `titleId`. */
export type QaBanner = { img_path?: string; ad_title?: string; ad_target?: string };

type Index = {
  news_banner?: QaBanner[];
  ask_banner?: QaBanner[];
  ask?: { helpnums?: Id; viewnums?: Id };
  /** The learner's latest question. */
  my_ask?: { id?: Id; question?: string; is_answer?: Id };
  hot_asks?: QuestionRow[];
};

type Beside = { list?: { name?: string }[] };

/** What the featured page shows. The labels come in an answer of their own; both are shown at once, or neither. */
export function useFeatured(onLoad: () => void) {
  const [index, setIndex] = useState<Index>();
  const [isLoading, setIsLoading] = useState(false);
  const [isBroken, setIsBroken] = useState(false);
  const [labels, setLabels] = useState<string[]>([]);
  const [messages, setMessages] = useState(0);
  const [label_name, setLabel] = useState('');
  const [isshow, setIsshow] = useState(true);

  const getIndex = async () => {
    setIsBroken(false);
    setIsLoading(true);
    const [main, beside] = await Promise.all([
      getFetch<Index>(askApi.indexInfo, { label_name }, () => {}),
      getFetch<unknown, Beside>(askApi.labelList, { type: 2 }, () => {}),
    ]);
    setIsLoading(false);
    if (!isOk(main) || !isOk(beside)) return setIsBroken(true);
    setIndex(main.data ?? {});
    setLabels(plainRows(beside.list).flatMap(({ name }) => textOf(name) || []));
    onLoad();
  };

  const getNum = () =>
    getFetch<{ notice_num?: Id; msg_num?: Id }>(coreApi.msg_num, {}, reply => {
      const { notice_num = 0, msg_num = 0 } = reply.data ?? {};
      if (isOk(reply)) setMessages(parseInt(String(notice_num), 10) + parseInt(String(msg_num), 10));
    });

  // The message centre tells how many are still unread.
  useAppEvent('changeUnread', setMessages);

  return {
    ...index,
    /** There is nothing to show yet, but it has been asked for. */
    isComing: isLoading && !index,
    /** There is nothing to show yet, and what was asked for did not come. */
    hasFailed: isBroken && !index,
    labels,
    messages,
    /** The labels are folded to the first few. */
    isshow,
    setIsshow,
    load: () => {
      getIndex();
      getNum();
    },
    /** Yields whether a label is chosen now; a second press takes it back. */
    choose: (name: string): boolean => {
      const chosen = name !== label_name;
      setLabel(chosen ? name : '');
      return chosen;
    },
  };
}

export type FeaturedData = ReturnType<typeof useFeatured>;
