import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { alert } from '@/platform/alert';
import { getItem } from '@/platform/storage';
import { mallApi } from '@/services/endpoints';
import { newRows } from '@/services/records';
import { rowsLeftOut } from '@/services/reply';
import { getFetch, isOk, mustSignIn } from '@/services/request';
import { useReadAgain } from '@/services/useReadAgain';

import type { Id } from '@/services/routeTypes';

/** An earlier question with the answer's HTML. */
export type SavedAnswer = { id: Id; question: string; airesult?: string };

const PAGE_SIZE = 5;

type Page = { pageNo: number; isLast: boolean };

/** What was asked before, newest first. A refusal is not told in words. */
export function useHistory() {
  const [rows, setRows] = useState<SavedAnswer[]>([]);
  const [waitsFor, setWaitsFor] = useState<'first' | 'more' | undefined>('first');
  const [hasFailed, setFailed] = useState(false);
  const [generation, setGeneration] = useState(0);
  const last = useRef<Page>({ pageNo: 0, isLast: true });
  // What was asked for last; a reply to anything earlier is dropped.
  const newest = useRef<object>(undefined);
  // An answer may be saved when both screens have closed.
  const isOpen = useRef(false);

  const fetchHistory = async (pageNo: number) => {
    if (!isOpen.current) return;
    const isFirst = pageNo === 1;
    const mine = (newest.current = {});
    setWaitsFor(isFirst ? 'first' : 'more');
    setFailed(false);
    const session = await getItem('userToken');
    const reply = await getFetch<{ list?: SavedAnswer[] }>(mallApi.getAiList, { pageNo, pageSize: PAGE_SIZE });
    if (newest.current !== mine) return;
    newest.current = undefined;
    setWaitsFor(undefined);
    if (reply && !isOk(reply)) {
      setFailed(true);
      return void mustSignIn(reply, session);
    }
    const list = reply?.data?.list;
    if (!reply || !Array.isArray(list)) {
      console.log('Fetch list error:', reply);
      setFailed(true);
      alert('错误', '获取数据失败');
      return;
    }
    last.current = { pageNo, isLast: list.length + rowsLeftOut(reply) < PAGE_SIZE };
    // What was asked since the first page has pushed some of these down to the next one.
    setRows(all => (isFirst ? list : [...all, ...newRows(all, list, row => row.id)]));
    if (isFirst) setGeneration(count => count + 1);
  };

  const refreshHistory = () => void fetchHistory(1);
  useReadAgain({ again: refreshHistory });
  const loadMoreHistory = () => {
    if (!newest.current && !last.current.isLast) fetchHistory(last.current.pageNo + 1);
  };

  const open = useEffectEvent(refreshHistory);
  useEffect(() => {
    isOpen.current = true;
    open();
    return () => {
      isOpen.current = false;
      newest.current = {};
    };
  }, []);

  return {
    rows,
    waitsFor,
    hasFailed,
    /** Another number after every refresh: answers are measured anew then. */
    generation,
    refreshHistory,
    loadMoreHistory,
  };
}
