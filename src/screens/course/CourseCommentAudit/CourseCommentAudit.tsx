/*
 * Lists the comments or replies that await a verdict and sends the auditor's decisions. `kind`
 * picks the queue, and with it the address, the words and the count shown; `usePagedList` fetches
 * the rows, and the count comes along with a page. A decision runs through `once` under the row's
 * name. Toast, removal of the row and the lower count follow only when `sendDecision` reports
 * success.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { coreApi } from '@/services/endpoints';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { CampNoData } from '@/ui/CampNoData';
import { cardPage } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { Audit, decisionText, sendDecision, type Decision, type Kind } from '../parts/chapterComments';
import { AuditCard, type Waiting } from './AuditCard';

import type { Id } from '@/services/routeTypes';

const NAMES: Record<Kind, string> = { comment: '评论', reply: '回复' };
const KINDS: Kind[] = ['comment', 'reply'];

const URLS: Record<Kind, string> = {
  comment: coreApi.courseChapterCommentAdminList,
  reply: coreApi.courseChapterCommentAdminReplyList,
};

/** All that learners said about chapters and nobody has judged yet. */
export default function CourseCommentAudit() {
  const [kind, setKind] = useState<Kind>('comment');
  // Kept by kind. `undefined` means not known yet and shows no number, whereas 0 is shown as such.
  const [counts, setCounts] = useState<Partial<Record<Kind, number>>>({});
  const list = usePagedList<Waiting>({
    url: URLS[kind],
    // `Audit.pending` restricts the list to rows without a verdict, so a judged row is gone when
    // the list is read anew.
    params: ({ pageNo, pageSize }) => ({ is_audit: Audit.pending, page: pageNo, page_size: pageSize }),
    pageSize: 20,
    of: kind,
    // The count may come as text: "23" becomes 23, and a missing or unreadable one becomes 0.
    onPage: (data: { count?: Id }) => setCounts(all => ({ ...all, [kind]: Number(data.count) || 0 })),
  });
  // Names of the rows whose decision is on its way. A list rather than one flag lets other rows be
  // judged meanwhile.
  const [underWay, setUnderWay] = useState<unknown[]>([]);
  const once = useBusy((_, all) => setUnderWay(all));
  // The kind belongs in the name because a comment and a reply may have the same id: `comment 5`
  // and `reply 5` must not block each other.
  const nameOf = (id: Id) => `${kind} ${id}`;

  // A press on the open tab changes nothing. Otherwise the count of the next queue is cleared, so
  // that the number from an earlier visit doesn't stand there while its rows load.
  const switchKind = (next: Kind) => {
    if (next === kind) return;
    setKind(next);
    setCounts(all => ({ ...all, [next]: undefined }));
  };
  // `kind` is the one from the moment of the press, so the count that goes down is that of the
  // queue in which the decision was made. A count of 3 becomes 2, while 0 and `undefined` stay as
  // they are.
  const audit = (id: Id, decision: Decision) =>
    once(
      async () => {
        // Without success the row and its count stay, and the auditor can decide again.
        if (!(await sendDecision(kind, id, decision))) return;
        CONST.WToast(decisionText(decision));
        list.remove(id);
        // Meanwhile the other queue may be shown.
        setCounts(all => ({ ...all, [kind]: all[kind] && all[kind] - 1 }));
      },
      { of: nameOf(id) },
    );

  // The first two put the spinner in place of the whole list. `showFoot` is 2 while a further page
  // loads; the notice of an empty queue needs both no rows and another value than 2.
  const { isLoading, isRefreshing, showFoot } = list.view;
  return (
    <Screen title="课程评论审核" cards>
      <View style={styles.summary}>
        <Text look="heading">待审核{NAMES[kind]}</Text>
        <Text look="heading" style={styles.count}>
          {counts[kind] !== undefined && `${counts[kind]} 条`}
        </Text>
      </View>
      <View style={styles.tabs} accessibilityRole="tablist">
        {KINDS.map(each => (
          <Pressable
            key={each}
            style={[styles.tab, each === kind && styles.current]}
            onPress={() => switchKind(each)}
            accessibilityRole="tab"
            aria-selected={each === kind}
          >
            <Text bold={each === kind} color={each === kind ? 'ink' : 'soft'}>
              {NAMES[each]}
            </Text>
          </Pressable>
        ))}
      </View>
      {isLoading || isRefreshing ? (
        <Busy text="正在加载..." />
      ) : (
        <PagedList
          {...list.view}
          // What can't be read anew stays on screen.
          onRefresh={() => void list.refresh({ keepsRows: true })}
          contentStyle={cardPage}
          renderItemView={row => (
            <AuditCard
              kind={kind}
              row={row}
              isBusy={underWay.includes(nameOf(row.id))}
              onDecide={decision => audit(row.id, decision)}
            />
          )}
          _renderFooterView={() =>
            list.rows.length || showFoot === 2 ? (
              // As high without the words: a foot that grows would count as an end reached anew.
              <View style={styles.foot}>{showFoot === 2 && <Busy text="继续加载..." />}</View>
            ) : (
              <CampNoData emptymsg={`暂无待审核${NAMES[kind]}`} nodatastyle={styles.empty} />
            )
          }
        />
      )}
    </Screen>
  );
}

/**
 * Stands in for the list and also inside its foot. It fills whatever holds it, so the foot has to
 * bring a height of its own.
 */
const Busy = ({ text }: { text: string }) => (
  <View style={styles.busy}>
    <Spinner color={colors.brand} />
    <Text look="note">{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: margin,
    padding: scaleSize(28),
    borderRadius: corner.card,
    backgroundColor: colors.white,
  },
  count: { color: colors.honey },
  tabs: {
    flexDirection: 'row',
    margin,
    marginVertical: scaleSize(20),
    padding: scaleSize(6),
    borderRadius: corner.round,
    backgroundColor: colors.white,
  },
  tab: { flex: 1, alignItems: 'center', paddingVertical: scaleSize(12), borderRadius: corner.round },
  current: { backgroundColor: colors.brand },
  busy: { flex: 1, flexDirection: 'row', gap: scaleSize(16), alignItems: 'center', justifyContent: 'center' },
  foot: { height: scaleSize(100) },
  empty: { paddingTop: scaleSize(160) },
});
