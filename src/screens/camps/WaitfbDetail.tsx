/*
 * Shows a learner's question and chooses how it is answered by what was said before. Without
 * earlier pairs the plain feedback form is enough; with at least one, the exchange fills the page
 * and the reply is written in a sheet. Both ways get the same record and the route's key.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { PullTheBox } from '@/ui/InputSheets';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';
import { Asked } from './parts/Asked';
import { FeedbackForm, useFeedback, useReply, type Feedback, type Pair } from './parts/feedback';
import { Sender } from './parts/Sender';

import type { ScreenProps } from '@/services/routeTypes';

/** A question that waits for the assistant. */
export default function WaitfbDetail({ route }: ScreenProps<'WaitfbDetail'>) {
  const { view } = useFeedback(route.params.id);
  return (
    <View style={styles.screen}>
      <Loaded {...view}>
        {({ info, list }) =>
          list.length > 0 ? (
            <Conversation info={info} list={list} screenKey={route.key} />
          ) : (
            <FeedbackForm info={info} screenKey={route.key} />
          )
        }
      </Loaded>
    </View>
  );
}

/**
 * The list has at least one pair when this is mounted. Its cards are keyed by place, which holds
 * as long as the order of the pairs does.
 */
type Props = { info: Feedback; list: Pair[]; screenKey: string };

/** With what was said before there is much to read, so the answer is written in a sheet over it. */
function Conversation({ info, list, screenKey }: Props) {
  // The draft is kept here and not in the sheet, so hiding the sheet leaves the text and opening
  // it again shows it.
  const { reply, setReply, busy, submit } = useReply(info, screenKey);
  // The button of the page only opens the sheet; sending starts from the sheet. While the sheet is
  // open the page is told it is not busy, even during sending, and the sheet gets the real state.
  const [showfeedback, setShowfeedback] = useState(false);
  return (
    <>
      {/* The open sheet asks whoever goes back by itself. */}
      <Form action="回复" busy={busy && !showfeedback} onSubmit={() => setShowfeedback(true)}>
        <Card style={styles.card}>
          <Sender sent={info} />
          <Asked mark="问">
            <Text selectable>{info.question}</Text>
          </Asked>
        </Card>
        {list.map(({ question, answer }, place) => (
          <Card key={place} style={styles.card}>
            <Asked mark="问">
              <Text>{question}</Text>
            </Asked>
            <Asked mark="答">
              <Text>{answer}</Text>
            </Asked>
          </Card>
        ))}
      </Form>
      <PullTheBox
        isShow={showfeedback}
        hide={() => setShowfeedback(false)}
        title="问题回复"
        DataVal={reply}
        onChange={setReply}
        placeholder="写下您的回复..."
        busy={busy}
        submit={submit}
      />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  card: { gap: scaleSize(24) },
});
