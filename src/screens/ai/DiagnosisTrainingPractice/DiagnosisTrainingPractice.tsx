/*
 * Asks the practice questions one at a time and explains each answer before going on. Three values
 * drive the whole screen: the current question, the chosen option and whether that choice has been
 * checked. The single button at the bottom first checks and then moves on, and the options, the
 * feedback and the progress bar are all derived from those values. After the last question the
 * summary takes over, and no result is handed to it.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { goBack, replaceScreen } from '@/services/navigation';
import { ActionBar } from '@/ui/ActionBar';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { useRest } from '@/ui/useRest';
import { ProgressBar } from '../parts/ProgressBar';
import { TrainingPage, Xiaolan } from '../parts/Training';
import { PRACTICE_QUESTIONS } from './questions';

import type { ScreenProps } from '@/services/routeTypes';

const COUNT = PRACTICE_QUESTIONS.length;
/**
 * No option has a negative position, so this can't be mistaken for the first option, which is 0.
 */
const NOTHING = -1;

// Three questions, each explained as soon as it is answered
export default function DiagnosisTrainingPractice({ route }: ScreenProps<'DiagnosisTrainingPractice'>) {
  // Stays between 0 and COUNT - 1, because the last question leads to the summary instead of a
  // higher index. The lookup of the question relies on that.
  const [currentIndex, setCurrentIndex] = useState(0);
  const [selectedIndex, setSelectedIndex] = useState(NOTHING);
  // Once this is true the options can't be pressed, so the choice that the feedback judges can't
  // change under it.
  const [checked, setChecked] = useState(false);
  const question = PRACTICE_QUESTIONS[currentIndex];
  // The same button checks and goes on, so a quick second press could skip the explanation. The
  // button gets this value as its resting state.
  const isResting = useRest(checked);

  // One press does one step: ask for a choice, check it, open the next question or finish. With
  // three questions, a press on the checked question at index 2 finishes, and one at index 1 opens
  // index 2.
  const next = () => {
    if (!checked) {
      if (selectedIndex === NOTHING) CONST.WToast('先选择一个答案');
      else setChecked(true);
    } else if (currentIndex === COUNT - 1) {
      // The route key tells which screen is to be replaced, so that the finished practice does not
      // wait behind the summary.
      replaceScreen(route.key, 'DiagnosisTrainingSummary');
    } else {
      // All three change together. If the choice or the check were kept, the next question would
      // open with an option already marked or with its answer showing.
      setCurrentIndex(currentIndex + 1);
      setSelectedIndex(NOTHING);
      setChecked(false);
    }
  };

  // The order matters. After the check the right option is marked first, whether it was chosen or
  // not. If 2 was chosen and 0 is right, then 0 is 'right', 2 is 'wrong' and the others stay
  // 'plain'. Before the check only the chosen one stands out.
  const lookOf = (place: number): Look => {
    if (checked && place === question.answerIndex) return 'right';
    if (place !== selectedIndex) return 'plain';
    return checked ? 'wrong' : 'chosen';
  };

  // A checked question counts as done, so the second one shows 33 before its check and 67 after
  // it, and going on does not move the bar. The key on the scroll view makes a new one for each
  // question, which therefore starts at the top.
  return (
    <TrainingPage>
      <View style={styles.top}>
        <Pressable onPress={goBack} hitSlop={12} accessibilityRole="button" accessibilityLabel="关闭">
          <Icon name="close" size={48} />
        </Pressable>
        <View style={styles.progress}>
          <ProgressBar progress={Math.round((100 * (currentIndex + Number(checked))) / COUNT)} />
        </View>
        <Text bold color="brown" style={styles.badge}>
          ∞
        </Text>
      </View>
      <ScrollView key={currentIndex} contentContainerStyle={styles.body}>
        <Text look="note" bold color="brown" style={styles.type}>
          {question.type}
        </Text>
        <Text look="title">{question.title}</Text>
        <View style={styles.scene}>
          <Text look="note" bold>
            症状场景
          </Text>
          <Text>{question.caseText}</Text>
        </View>
        <View accessibilityRole="radiogroup" style={styles.options}>
          {question.options.map((option, place) => (
            <Option
              key={option}
              text={option}
              look={lookOf(place)}
              isChosen={place === selectedIndex}
              onPress={checked ? undefined : () => setSelectedIndex(place)}
            />
          ))}
        </View>
      </ScrollView>
      {checked && <Feedback {...question} isRight={selectedIndex === question.answerIndex} />}
      <ActionBar>
        <MainButton
          title={checked ? '继续' : '检查'}
          // It looks as if it were off, but says what is missing.
          look={selectedIndex === NOTHING ? 'plain' : 'main'}
          resting={isResting}
          onPress={next}
          style={styles.button}
        />
      </ActionBar>
    </TrainingPage>
  );
}

/**
 * Each of these is also the name of a style below, since the option looks its style up by it. A
 * new look needs a style of the same name.
 */
type Look = 'plain' | 'chosen' | 'right' | 'wrong';
/**
 * Without onPress the option is disabled. isChosen is kept apart from the look, because a right
 * option that was not chosen must not be announced as checked.
 */
type OptionProps = { text: string; look: Look; isChosen: boolean; onPress?: () => void };

/**
 * The icons carry spoken labels, so that right and wrong are not told by colour alone.
 */
const Option = ({ text, look, isChosen, onPress }: OptionProps) => (
  <Pressable
    style={({ pressed }) => [styles.option, styles[look], pressed && styles.pressed]}
    onPress={onPress}
    disabled={!onPress}
    accessibilityRole="radio"
    aria-checked={isChosen}
  >
    <Text bold={look !== 'plain'} style={styles.text}>
      {text}
    </Text>
    {look === 'right' && (
      <View accessibilityRole="image" accessibilityLabel="正确">
        <Icon name="checkmark-circle" color={colors.green} />
      </View>
    )}
    {look === 'wrong' && (
      <View accessibilityRole="image" accessibilityLabel="错误">
        <Icon name="close-circle" color={colors.red} />
      </View>
    )}
  </Pressable>
);

/**
 * The whole question is spread into the feedback, which picks just the two tips from it.
 */
type FeedbackProps = { isRight: boolean; rightTip: string; wrongTip: string };

const Feedback = ({ isRight, rightTip, wrongTip }: FeedbackProps) => (
  <View style={[styles.feedback, isRight ? styles.praise : styles.help]}>
    <Xiaolan size={88} />
    <View style={styles.text}>
      <Text look="heading" color={isRight ? 'green' : 'red'}>
        {isRight ? '答对了' : '小岚点拨'}
      </Text>
      <Text look="small">{isRight ? rightTip : wrongTip}</Text>
    </View>
  </View>
);

/**
 * Shared by the right option and the praise, so that the two match; the red one does the same for
 * the wrong option and the help.
 */
const GREEN_GROUND = '#E9F3E4';
const RED_GROUND = '#FDECEB';

/**
 * The border has the same width in every look, so a choice or a check does not shift the text.
 */
const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(24),
    height: scaleSize(96),
    marginHorizontal: margin,
  },
  progress: { flex: 1 },
  badge: {
    paddingHorizontal: scaleSize(20),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  body: { gap: scaleSize(24), paddingHorizontal: margin, paddingTop: scaleSize(12), paddingBottom: scaleSize(40) },
  type: {
    alignSelf: 'flex-start',
    paddingHorizontal: scaleSize(20),
    paddingVertical: scaleSize(4),
    borderRadius: corner.small,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  scene: { gap: scaleSize(8), padding: scaleSize(28), borderRadius: corner.card, backgroundColor: colors.white },
  options: { gap: scaleSize(20) },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    minHeight: scaleSize(92),
    paddingVertical: scaleSize(18),
    paddingHorizontal: scaleSize(28),
    borderWidth: 1.5,
    borderRadius: corner.small,
  },
  plain: { borderColor: colors.edge, backgroundColor: colors.white },
  chosen: { borderColor: '#4C86D9', backgroundColor: '#EAF2FD' },
  right: { borderColor: colors.green, backgroundColor: GREEN_GROUND },
  wrong: { borderColor: colors.red, backgroundColor: RED_GROUND },
  pressed: { opacity: 0.7 },
  text: { flex: 1 },
  feedback: { flexDirection: 'row', gap: scaleSize(20), paddingVertical: scaleSize(24), paddingHorizontal: margin },
  praise: { backgroundColor: GREEN_GROUND },
  help: { backgroundColor: RED_GROUND },
  button: { flex: 1 },
});
