/*
 * Shows one question to whoever approves questions, with a button to pass it and one to hand it to
 * an assistant. `useRecord` loads the question by `askid`, and `useQuestionAudit` carries out both
 * judgements and drives the transfer sheet. When a judgement is done, the opener is told and the
 * screen closes.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { askApi } from '@/services/endpoints';
import { goBack } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { minuteOf } from '@/shared/questions/answered';
import { isThere } from '@/shared/questions/useAsked';
import { Asker } from './parts/Asker';
import { ActionBar } from '@/ui/ActionBar';
import { Card, cardPage } from '@/ui/Card';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { AssistantTransferSheet } from './parts/AssistantTransferSheet';
import { QuestionPhotos } from './parts/QuestionPhotos';
import { useQuestionAudit } from './parts/useQuestionAudit';

import type { ScreenProps } from '@/services/routeTypes';

type Asked = { head?: string; nickname?: string; question?: string; photos?: string[]; add_time?: string };

// Judging one question
export default function AuditQuestion({ route, navigation }: ScreenProps<'temaskd'>) {
  // `askid` is required to open this screen; `refresh` is optional and belongs to the screen that
  // opened it.
  const { askid, refresh } = route.params;
  const { view } = useRecord({
    url: askApi.quizInfo,
    params: { id: askid },
    // A record that `isThere` turns down counts as no question at all, rather than being drawn
    // with empty fields.
    read: (data: { info?: Asked }) => (isThere(data.info) ? data.info : undefined),
  });
  // `refresh` comes before the focus check, so the opener hears of the judgement even when this
  // screen is no longer in front.
  const audit = useQuestionAudit(() => {
    refresh?.({ askid });
    // Who has left already, or judged it in another way meanwhile, stays where they are.
    if (navigation.isFocused()) goBack();
  });

  // The buttons sit inside `Loaded`, which ties them to a loaded question. 不符合 does not reject
  // outright; it starts the transfer to an assistant.
  return (
    <Screen title="提问审核" cards>
      <Loaded {...view}>
        {info => (
          <>
            <ScrollView contentContainerStyle={cardPage}>
              <Question info={info} />
            </ScrollView>
            <ActionBar>
              <MainButton title="不符合" look="plain" onPress={() => audit.transfer(askid)} style={styles.button} />
              <MainButton
                title="符合"
                busy={audit.isJudged(askid)}
                onPress={() => audit.pass(askid)}
                style={styles.button}
              />
            </ActionBar>
          </>
        )}
      </Loaded>
      <AssistantTransferSheet {...audit.sheet} />
    </Screen>
  );
}

/**
 * The text is selectable so that it can be copied while judging.
 */
const Question = ({ info }: { info: Asked }) => (
  <Card style={styles.card}>
    <Asker asker={info} />
    <Text bold selectable>
      {info.question}
    </Text>
    <QuestionPhotos photos={info.photos} />
    <Text look="note">{minuteOf(info.add_time)}</Text>
  </Card>
);

/**
 * `flex: 1` on both buttons splits the bar into equal halves.
 */
const styles = StyleSheet.create({
  card: { gap: scaleSize(20) },
  button: { flex: 1 },
});
