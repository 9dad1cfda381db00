/*
 * Reads one learning note by the id in the route and lets the assistant grade it, answer it and
 * choose whether the class sees it. The form receives the note through Loaded and starts its own
 * state from it, so edits live in Grading and not in the record. On submit, reply and score are
 * checked first, and then the fields go to the shared answering hook, which also tells when
 * sending is under way.
 */
import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { isNull, isOne, textOf } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { Loaded } from '@/ui/Loaded';
import { NumberField } from '@/ui/NumberField';
import { Text } from '@/ui/Text';
import { AnswerForm } from './parts/AnswerForm';
import { useAnswering } from './parts/useAnswering';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { Sent } from './parts/Sender';

type Note = Sent & {
  content?: string;
  /** The class reads it. */
  ispublish?: Id;
  score?: Id;
  reply?: string;
};

/** A learning note: the assistant grades it, answers it, and lets the class read it or not. */
export default function TipsDetail({ route }: ScreenProps<'TipsDetail'>) {
  const { view } = useRecord({
    url: campApi.gainedInfo,
    params: { id: route.params.id },
    // An info that counts as null becomes undefined, so it is not handed to the form as a note.
    read: ({ info }: { info?: Note }) => (isNull(info) ? undefined : info),
  });
  return (
    <View style={styles.screen}>
      <Loaded {...view}>{info => <Grading info={info} route={route} />}</Loaded>
    </View>
  );
}

/** There the knob of a switch that is on has a colour of its own. */
const BROWSER_KNOB = { activeThumbColor: colors.white };

/**
 * Text and not a number, because the field holds what is typed.
 */
const FIRST_SCORE = '90';

function Grading({ info, route }: { info: Note; route: ScreenProps<'TipsDetail'>['route'] }) {
  // These three states take their value from info on the first render only; a later change of info
  // would not reach the fields.
  const [ispublish, setIspublish] = useState(isOne(info.ispublish));
  // An empty text falls through to the first score, so a note without a score opens with 90.
  const [score, setScore] = useState(textOf(info.score) || FIRST_SCORE);
  const [reply, setReply] = useState(textOf(info.reply));
  const { busy, submit } = useAnswering(route.key, { id: route.params.id, isNote: true });

  // Stops at the first check that fails, with a toast, and sends nothing; a reply of blanks alone
  // counts as empty.
  const sendGrade = () => {
    if (!reply.trim()) return CONST.WToast('请输入您的回复');
    // Written as a negated comparison so that text that is no number is refused too: '' becomes 0
    // and 'abc' becomes NaN, and neither is above 0, while '0.5' passes.
    if (!(Number(score) > 0)) return CONST.WToast('请输入您的评分');
    // The switch goes out as 1 or 0, the score as the typed text, and the reply with its outer
    // blanks, since only the check trims it.
    const fields = { newsId: route.params.id, content: reply, is_publish: Number(ispublish), score };
    submit(campApi.reply_gained, fields, '发布成功！');
  };

  return (
    <AnswerForm
      sent={info}
      letter={<Text selectable>{info.content}</Text>}
      reply={reply}
      onReply={setReply}
      busy={busy}
      onSubmit={sendGrade}
    >
      <View style={styles.publish}>
        <Text style={styles.label}>是否显示在学习心得模块显示</Text>
        <Switch
          value={ispublish}
          onValueChange={setIspublish}
          trackColor={{ false: colors.edge, true: colors.brand }}
          thumbColor={colors.white}
          {...BROWSER_KNOB}
          accessibilityLabel="是否显示在学习心得模块显示"
        />
      </View>
      <Text look="heading">心得评分</Text>
      <NumberField value={score} onChange={setScore} label="心得评分" />
    </AnswerForm>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  publish: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  label: { flex: 1 },
});
