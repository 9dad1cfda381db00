/*
 * Lists the unanswered questions of one teacher under two tabs, waiting and deleted, and lets
 * staff other than professors move a question from one to the other. `usePagedList` loads the rows
 * of the current tab, and its replies also carry the user type that sets `isProfessor`. Deleting
 * first collects a reason in a sheet, restoring asks at once; both then run through `once`,
 * `confirm` and `handleSetAsk`, which ends with a reload. Pressing a question opens the answer
 * screen, which reports back the id to take off the list.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { askApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { sendSwitch } from '@/services/sendSwitch';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { useStable } from '@/services/useStable';
import { qaStaff } from '@/shared/people/roles';
import { Asker } from './parts/Asker';
import { QuestionLabels } from './parts/QuestionLabels';
import { Card, cardPage } from '@/ui/Card';
import { confirm } from '@/ui/confirm';
import { PullTheBox } from '@/ui/InputSheets';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { SmallButton } from '@/ui/SmallButton';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';

import type { Id, ScreenProps } from '@/services/routeTypes';

/**
 * Everything but the id may be absent, so the card has to cope with a row that has no question,
 * time or labels.
 */
type WaitingQuestion = {
  id: Id;
  head?: string;
  nickname?: string;
  time?: string;
  add_time?: string;
  question?: string;
  labels?: string[];
  delreason?: string;
};

/**
 * These are the ids of the tabs and are also sent as `is_del`, so changing a number changes the
 * request.
 */
const WAITING = 0;
const DELETED = 1;
const TABS = [
  { id: WAITING, label: '待回答' },
  { id: DELETED, label: '已删除' },
];

// The questions that wait for the answer of one member of staff
export default function WaitingQuestions({ route }: ScreenProps<'wikipediatoanslist'>) {
  const [type, setType] = useState(WAITING);
  // Stays false until a page has told the user type, so the tabs are drawn before the role is
  // known.
  const [isProfessor, setProfessor] = useState(false);
  const list = usePagedList<WaitingQuestion>({
    url: askApi.answerList,
    params: page => ({ ...page, teacherId: route.params?.taid, is_answer: 0, is_del: type }),
    of: type,
    waitsWhenRefused: true,
    onPage: (data: { userInfo?: { user_type?: Id } }) => setProfessor(!!qaStaff(data.userInfo?.user_type).isProfessor),
  });
  // By the time that the academy answers the other list may be shown, which has the question now.
  const { reload } = useStable({ reload: list.refresh });
  // The id of the question whose sheet is open. Undefined means closed, and the checks compare
  // with undefined so that an id of 0 would still count.
  const [deleting, setDeleting] = useState<Id>();
  // It stays for the next question, which is often deleted for the same reason.
  const [reason, setReason] = useState('');
  // The keys of the actions still running. The sheet is busy only while its own question is among
  // them, so a slow deletion of question 5 doesn't block the sheet of question 6.
  const [underWay, setUnderWay] = useState<unknown[]>([]);
  const once = useBusy((_, all) => setUnderWay(all));

  // Deleting and restoring send the same `operate: 1`; restoring passes an empty reason. A refusal
  // leaves the sheet and the list as they are, so the user can try again. Any other outcome closes
  // the sheet and reloads, but only 'done' brings the toast.
  const handleSetAsk = async (askid: Id, del_reason: string, success: string) => {
    const outcome = await sendSwitch(askApi.setAsk, { askid, operate: 1, del_reason });
    if (outcome === 'refused') return;
    if (outcome === 'done') CONST.WToast(success);
    // The sheet may be open for the next question by now.
    setDeleting(now => (now === askid ? undefined : now));
    // Until it is there, the same once more would take it back.
    await reload();
  };
  const handleDel = () => {
    // Trimming is only for this check: ' ' is turned down, while ' 重复 ' is sent with its spaces.
    if (!reason.trim()) return CONST.WToast('请描述删除原因！');
    once(
      async () => {
        if (await confirm('提示', '删除之后在待回答列表中将不在显示，是否继续？', '确认')) {
          // `deleting` is the value from the render in which the button was pressed, so the
          // request concerns the same question as the key given to `once`, whatever the sheet
          // shows after the confirmation.
          await handleSetAsk(deleting!, reason, '删除成功！');
        } else {
          // Saying no closes the sheet too, but the reason typed so far is kept.
          setDeleting(undefined);
        }
      },
      { of: deleting },
    );
  };
  // Keyed by the question like `handleDel`, so deleting and restoring the same id share one key.
  const handleReduction = (askid: Id) =>
    once(
      async () => {
        if (await confirm('提示', '还原之后在待回答列表中可进行操作，是否继续？', '确认')) {
          await handleSetAsk(askid, '', '还原成功！');
        }
      },
      { of: askid },
    );
  const answer = (askid: Id) =>
    push('wikipediaanswer', {
      askid,
      is_professor: isProfessor ? 1 : 0,
      // Takes out just the answered row, without loading the list again.
      refresh: answered => list.remove(answered.askid),
    });

  return (
    <Screen title="岚舟问答">
      {!isProfessor && <TabLine tabs={TABS} current={type} onChange={setType} />}
      <View style={styles.list}>
        <PagedList
          {...list.view}
          isshowempy
          emptymsg="暂无信息"
          contentStyle={[cardPage, styles.rows]}
          renderItemView={row => (
            <WaitingCard row={row} isDeleted={type === DELETED} onAnswer={() => answer(row.id)}>
              {!isProfessor && type === WAITING && (
                <SmallButton title="删除" look="plain" onPress={() => setDeleting(row.id)} />
              )}
              {!isProfessor && type === DELETED && <SmallButton title="还原" onPress={() => handleReduction(row.id)} />}
            </WaitingCard>
          )}
        />
      </View>
      <PullTheBox
        isShow={deleting !== undefined}
        placeholder="请描述删除原因..."
        DataVal={reason}
        onChange={setReason}
        busy={deleting !== undefined && underWay.includes(deleting)}
        submit={handleDel}
        hide={() => setDeleting(undefined)}
      />
    </Screen>
  );
}

type CardProps = {
  row: WaitingQuestion;
  isDeleted: boolean;
  onAnswer: () => void;
  children: ReactNode;
};

/**
 * `time` wins over `add_time`, also when it is an empty string. A row without a question text gets
 * no pressable area, so it can't lead to the answer screen. The delete reason needs both the
 * deleted tab and a text.
 */
const WaitingCard = ({ row, isDeleted, onAnswer, children }: CardProps) => (
  <Card style={styles.card}>
    <Asker asker={row} time={row.time || row.add_time} ownPicture>
      {children}
    </Asker>
    {row.question ? (
      <Pressable
        style={({ pressed }) => pressed && styles.pressed}
        onPress={onAnswer}
        hitSlop={8}
        accessibilityRole="button"
      >
        <Text lines={6}>{row.question}</Text>
      </Pressable>
    ) : null}
    <QuestionLabels labels={row.labels} />
    {isDeleted && row.delreason ? (
      <Text look="small" color="honey">
        删除原因：{row.delreason}
      </Text>
    ) : null}
  </Card>
);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.ground },
  rows: { paddingTop: scaleSize(20) },
  card: { gap: scaleSize(20) },
  pressed: { opacity: 0.6 },
});
