/*
 * Shows the practice talk as one growing column, from the greeting over the scene and the
 * learner's thought to the result. The page keeps no state of the talk: useExercise holds it, the
 * presses go to its functions, and each part is drawn once hasSaid tells that the adviser has come
 * that far. What was said earlier stays above, because hasSaid also holds for stages already
 * passed. The header, the entrance of the first words and the remark dialog stand around this
 * talk.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { nativeDriver } from '@/platform/animation';
import { StatusBar } from '@/platform/statusBar';
import { goBack } from '@/services/navigation';
import { Icon } from '@/ui/Icon';
import { Span, Text } from '@/ui/Text';
import { RemarkDialog } from './RemarkDialog';
import { Result } from './Result';
import { Advisor, AdvisorFace, Choices, Learner, Thinking } from './Talk';
import { Greeting, useExercise } from './useExercise';

import type { ScreenProps } from '@/services/routeTypes';
import type { StudyHint } from './scenario';

/**
 * The ids are the values of Greeting, as the chosen one is compared with talk.greeting and handed
 * back to chooseGreeting.
 */
const GREETINGS = [
  { id: Greeting.practise, text: '先练习下' },
  { id: Greeting.rest, text: '先休息会儿' },
];
/**
 * With a single option, hasRested is enough: it is turned into 1, this id, or 0, which matches
 * nothing.
 */
const RESTED = [{ id: 1, text: '休息好了，开始练习' }];

/** Until the academy has said what the lesson is. */
const FIRST_HINT: StudyHint = { prefix: '太好了，您已经学完这节课。现在一起做个小练习，巩固一下。' };

// A scene of everyday life, practised with the adviser
export default function AIPage({ route }: ScreenProps<'AIPage'>) {
  // The page may be opened without parameters; the hook accepts an undefined unit.
  const exercise = useExercise(route.params?.unit_id);
  const { step, talk, isThinking, hasSaid } = exercise;
  // Once the scene is there its own hint replaces the first one. highlight and suffix are missing
  // when no name of the lesson is known, and then only the prefix is drawn.
  const { prefix, highlight, suffix } = step?.studyHint ?? FIRST_HINT;
  const { option, thought } = talk;
  // The learner's bubbles depend only on option and thought, so they appear with the press. The
  // adviser's replies also ask hasSaid and follow after the pause. A new answer clears the
  // thought, which takes everything below it away.
  return (
    <View style={styles.screen}>
      <StatusBar />
      <Header />
      <ScrollView contentContainerStyle={styles.talk}>
        <Entrance>
          <Advisor>欢迎来到青禾岚舟学社! 我是您的AI学习顾问一青禾小岚。</Advisor>
          <View style={styles.hint}>
            <Advisor>
              {prefix}
              {highlight && (
                <Span bold color="brown">
                  {highlight}
                </Span>
              )}
              {suffix}
            </Advisor>
          </View>
        </Entrance>
        <Choices
          options={GREETINGS}
          chosen={talk.greeting}
          onChoose={({ id }) => exercise.chooseGreeting(id)}
          indented
        />
        {talk.greeting === Greeting.rest && hasSaid('rest') && (
          <>
            <Advisor>{talk.restReply}</Advisor>
            <Choices options={RESTED} chosen={talk.hasRested ? 1 : 0} onChoose={exercise.startAfterRest} />
          </>
        )}
        {step?.question && hasSaid('scenario') && (
          <>
            <Advisor>那咱们开始啦！您听听这个场景：</Advisor>
            <Advisor large>{step.title}</Advisor>
            <Advisor>{step.question}</Advisor>
            <Choices options={step.options} chosen={option?.id} onChoose={exercise.chooseScenarioOption} />
          </>
        )}
        {option && <Learner>{option.text}</Learner>}
        {option && hasSaid('followup') && (
          <>
            <Advisor>{option.question}</Advisor>
            <Choices options={option.thoughts} chosen={thought?.id} onChoose={exercise.chooseFollowupOption} />
          </>
        )}
        {thought && <Learner>{thought.text}</Learner>}
        {step && thought && hasSaid('result') && <Result step={step} thought={thought} exercise={exercise} />}
        {isThinking && <Thinking />}
      </ScrollView>
      <RemarkDialog exercise={exercise} />
    </View>
  );
}

const Header = () => (
  <View style={styles.header}>
    <Pressable onPress={goBack} hitSlop={12} accessibilityRole="button" accessibilityLabel="返回">
      <Icon name="chevron-back" size={48} />
    </Pressable>
    <AdvisorFace size={82} />
    <View>
      <Text look="heading">青禾小岚</Text>
      <Text look="note">中医学习顾问</Text>
    </View>
  </View>
);

/**
 * In milliseconds.
 */
const RISE = 280;

/** The first words fade in and rise into their place. */
function Entrance({ children }: { children: ReactNode }) {
  // The initialiser function makes one Animated.Value for the life of the component; a new one for
  // each render would lose the progress.
  const [way] = useState(() => new Animated.Value(0));
  // way stays the same object, so the entrance runs once, on mounting, and not when the hint
  // changes.
  useEffect(() => {
    const easing = Easing.out(Easing.ease);
    Animated.timing(way, { toValue: 1, duration: RISE, easing, useNativeDriver: nativeDriver }).start();
  }, [way]);
  // Maps the progress from 0 to 1 onto another range: halfway, from(0.98, 1) gives 0.99.
  const from = (start: number, end: number) => way.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  return (
    <Animated.View
      style={[
        styles.words,
        { opacity: way, transform: [{ translateY: from(scaleSize(12), 0) }, { scale: from(0.98, 1) }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}

/**
 * The header's height includes the status bar because its top padding takes the same amount away
 * again, which leaves 138 units for the content.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  header: {
    height: scaleSize(138) + CONST.statusheight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(20),
    paddingTop: CONST.statusheight,
    paddingHorizontal: scaleSize(28),
    backgroundColor: colors.white,
  },
  talk: { gap: scaleSize(28), padding: scaleSize(28), paddingBottom: scaleSize(80) },
  words: { gap: scaleSize(28) },
  // Three lines, as most lessons need: the answers below stay where they are when the name of the lesson comes.
  hint: { minHeight: 3 * scaleSize(45) + 2 * scaleSize(20) },
});
