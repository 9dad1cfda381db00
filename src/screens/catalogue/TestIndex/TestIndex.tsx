/*
 * Leads the learner through a paper one question at a time and hands it in at the end. The paper,
 * the ticks and the position live in useAnswering; this screen adds scrolling, the button bar and
 * the sending. One main button goes through three steps, confirm, next and hand in, chosen from
 * the state of the current question. A successful sheet is announced by an event first, and then
 * the screen gives way to the poster or closes.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { coreApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { leave, replaceScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { POSTER_TITLE } from '@/shared/selfTests';
import { ActionBar } from '@/ui/ActionBar';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { useRest } from '@/ui/useRest';
import { useIsExamined } from '../parts/useIsExamined';
import { QuestionCard } from './QuestionCard';
import { useAnswering } from './useAnswering';

import type { Id, ScreenProps } from '@/services/routeTypes';

// Answering a chapter's self-test, one question after the other
export default function TestIndex({ route, navigation }: ScreenProps<'TestIndex'>) {
  const { typeId, pattern } = route.params;
  const test = useAnswering({ typeId, pattern });
  const { question, currentIndex, count } = test;
  // Driven by useBusy around the sending, and shown only while the button reads 提交.
  const [isSending, setIsSending] = useState(false);
  const once = useBusy(setIsSending);
  const isExamined = useIsExamined();
  const page = useRef<ScrollView>(null);
  // A ref, since it must be read in a layout callback and needs no render. It marks that the next
  // growth of the content is the verdict; otherwise a loaded banner or an unfolded title would
  // scroll the page too.
  const isJudging = useRef(false);

  const confirm = () => {
    // False if nothing was ticked: then no verdict follows and nothing may scroll.
    isJudging.current = test.confirm();
  };

  /** Whether the answer was right stands below the options, which may fill the screen. */
  const showJudgement = () => {
    // Scrolling has to wait for the new content size, because right after confirm the verdict is
    // not laid out yet.
    if (isJudging.current) page.current?.scrollToEnd();
    isJudging.current = false;
  };

  const goTo = (index: number) => {
    // The next question would otherwise keep the scroll offset of the last one, often at its end.
    test.goTo(index);
    page.current?.scrollTo({ y: 0, animated: false });
  };

  const handIn = async () => {
    // Undefined while a question is unanswered; then nothing is sent. Without a reply the function
    // stops as well, and the paper stays as it is for another try.
    const sheet = test.sheet();
    const reply = sheet && (await send<{ answerId: Id }>(coreApi.examanswer, sheet));
    if (!reply) return;
    const answerId = reply.data?.answerId ?? 0;
    // Sent before any navigation and whether or not the learner is still here, as the attempt
    // counts either way. Afterwards route.key ties the replacement to this very screen, while
    // leave names no screen and therefore needs the focus check.
    emit('changeExamData', { typeId, answerId });
    // Whoever has left meanwhile stays where they are.
    if (!isExamined) replaceScreen(route.key, 'TestPoster', { typeId, answerId, name: POSTER_TITLE });
    else if (navigation.isFocused()) leave();
  };

  // The keys are the captions of the button, so next picks both the title and the action; a
  // caption changed in one place only would break the lookup.
  const steps = { 确定: confirm, 下一题: () => goTo(currentIndex + 1), 提交: () => once(handIn) };
  // With two questions: unconfirmed gives 确定, the first one confirmed 下一题, the second one
  // confirmed 提交.
  const next = !question?.issubmit ? '确定' : currentIndex === count - 1 ? '提交' : '下一题';
  // Rests the button when its caption changes, so the second of two quick taps on 确定 doesn't
  // trigger 下一题.
  const isResting = useRest(next);

  return (
    <View style={styles.screen}>
      <Loaded {...test.view}>
        {({ banner, title }) => (
          <ScrollView
            ref={page}
            contentContainerStyle={[styles.page, !banner && styles.withoutBanner]}
            onContentSizeChange={showJudgement}
          >
            {banner ? <Image source={pictureUrl(banner)} style={styles.banner} contentFit="fill" /> : null}
            {title ? (
              <Text look="title" center style={styles.title}>
                {title}
              </Text>
            ) : null}
            {question && (
              <>
                <Text look="small" bold center style={styles.counter}>
                  {currentIndex + 1}/{count}
                </Text>
                <QuestionCard key={currentIndex} question={question} onTick={test.tick} />
              </>
            )}
          </ScrollView>
        )}
      </Loaded>
      {question && (
        <ActionBar>
          {currentIndex > 0 && (
            <MainButton title="上一题" onPress={() => goTo(currentIndex - 1)} style={styles.button} />
          )}
          <MainButton
            title={next}
            busy={isSending && next === '提交'}
            resting={isResting}
            onPress={steps[next]}
            style={styles.button}
          />
        </ActionBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { gap: scaleSize(24), paddingBottom: scaleSize(60) },
  withoutBanner: { paddingTop: scaleSize(24) },
  banner: { width: '100%', height: scaleSize(280), backgroundColor: colors.sand },
  title: { alignSelf: 'center', maxWidth: '80%' },
  counter: {
    alignSelf: 'center',
    minWidth: scaleSize(80),
    paddingHorizontal: scaleSize(16),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.brand,
  },
  button: { flex: 1, paddingHorizontal: 0 },
});
