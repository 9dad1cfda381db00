import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { openStored } from '@/services/openStored';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { PagedList } from '@/ui/PagedList';
import { Pills } from '@/ui/Pills';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';
import { MyQuestionCard, type Kind, type MyQuestion } from './MyQuestionCard';

import type { ScreenProps } from '@/services/routeTypes';

const ASKED = 1;
const COLLECTED = 2;
const DRAFTS = 3;
const TABS = [
  { id: ASKED, label: '我的提问' },
  { id: COLLECTED, label: '我的收藏' },
  { id: DRAFTS, label: '草稿箱' },
];

const STATES = [
  { value: 1, label: '待回答' },
  { value: 2, label: '已回答' },
  { value: 3, label: '未通过' },
];

const LISTS: Record<Kind, { url: string; type: number }> = {
  waiting: { url: askApi.myQuestion, type: 1 },
  answered: { url: askApi.myQuestion, type: 2 },
  refused: { url: askApi.myQuestion, type: 3 },
  draft: { url: askApi.myQuestion, type: 4 },
  collected: { url: askApi.collectList, type: 2 },
};

function kindOf(type: number, stype: number): Kind {
  if (type === COLLECTED) return 'collected';
  if (type === DRAFTS) return 'draft';
  return (['waiting', 'answered', 'refused'] as const)[stype - 1] ?? 'waiting';
}

/** A question of the older, paid kind. */
const LEGACY = 2;

/** Older questions have numbers of their own. */
const idOf = ({ type, askid }: MyQuestion) => `${type} ${askid}`;

// The learner's own questions, collections and drafts
export default function MyQuestions({ route }: ScreenProps<'wikipediamylist'>) {
  const [type, setType] = useState(Number(route.params?.type) || ASKED);
  const [stype, setStype] = useState(Number(route.params?.stype) || 1);
  const kind = kindOf(type, stype);
  // The rows of the last list stay until those of this one are there.
  const [shown, setShown] = useState(kind);
  const once = useBusy();
  const list = usePagedList<MyQuestion>({
    url: LISTS[kind].url,
    params: page => ({ ...page, type: LISTS[kind].type }),
    of: kind,
    idOf,
    toRow: row => ({ ...row, isshow: 0 }),
    keepsRows: true,
    onPage: () => setShown(kind),
  });

  const handleEdit = (row: MyQuestion) => {
    if (shown === 'draft') {
      // The screen where questions are asked reads the draft from this key.
      const draft = JSON.stringify({ ...row, isshow: 0 });
      void once(() => openStored('askinfo', draft, () => navigate('AqHistory')));
    } else {
      navigate(same(row.type, LEGACY) ? 'QOldDetail' : 'QDetail', { id: row.askid });
    }
  };

  const takeOut = (row: MyQuestion) =>
    once(
      async () => {
        const collected = shown === 'collected';
        const done = collected
          ? await send(askApi.askCollect, { askId: row.askid, type: 2, operation: 2 })
          : await send(askApi.delAsk, { askId: row.askid, type: row.type });
        if (!done) return;
        CONST.WToast(collected ? '取消收藏！' : '操作成功！');
        list.remove(idOf(row));
      },
      { of: `${shown} ${idOf(row)}` },
    );

  const reload = () => void list.refresh();
  return (
    <Screen title="岚舟问答">
      <TabLine tabs={TABS} current={type} onChange={setType} onAgain={reload} />
      {type === ASKED && (
        <Pills
          choices={STATES}
          isChosen={state => state === stype}
          onPress={state => (state === stype ? reload() : setStype(state))}
          style={styles.states}
        />
      )}
      <View style={styles.list}>
        <PagedList
          {...list.view}
          isshowempy
          emptymsg="暂无信息"
          contentStyle={styles.rows}
          renderItemView={row => (
            <MyQuestionCard
              row={row}
              kind={shown}
              onFold={() => list.patch(idOf(row), { isshow: row.isshow ? 0 : 1 })}
              onDetail={() => handleEdit(row)}
              onTakeOut={() => takeOut(row)}
            />
          )}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.ground },
  rows: { gap: scaleSize(24), paddingTop: scaleSize(24), paddingBottom: scaleSize(60) },
  states: { paddingVertical: scaleSize(20), paddingHorizontal: margin },
});
