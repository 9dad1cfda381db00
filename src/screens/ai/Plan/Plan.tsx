import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { usePreventRemove } from '@react-navigation/native';

import { focusOn } from '@/platform/focus';
import { getItem } from '@/platform/storage';
import { navigate } from '@/services/navigation';
import { useMiniProgram } from '@/services/miniProgram';
import { cardPage } from '@/ui/Card';
import { Screen } from '@/ui/Screen';
import { IdentityStep } from './IdentityStep';
import { ProfileStep } from './ProfileStep';
import { QuizStep } from './QuizStep';
import { ResultStep } from './ResultStep';
import { usePlan } from './usePlan';

import type { ScreenProps } from '@/services/routeTypes';

const BACK = ['GO_BACK', 'POP'];

// The assessment that ends in a learning plan
export default function Plan({ navigation }: ScreenProps<'Plan'>) {
  const plan = usePlan();
  const { step, run, currentIndex, answers, result } = plan;
  const miniProgram = useMiniProgram({ quiet: true });

  const start = useEffectEvent(async () => {
    miniProgram.load();
    if (!(await getItem('userToken'))) navigate('Login');
  });
  useEffect(() => {
    start();
  }, []);

  // Every way back leads one step back first; whoever opens something else leaves.
  usePreventRemove(step !== 'identity', ({ data: { action } }) => {
    if (BACK.includes(action.type)) plan.back();
    else navigation.dispatch(action);
  });

  // What was pressed goes with its step: whoever goes by keyboard or by ear goes on in the next one.
  const page = useRef<View>(null);
  useEffect(() => {
    if (step !== 'identity') focusOn(page.current);
  }, [step, currentIndex]);

  return (
    <Screen title="学习规划" cards>
      {/* Each step, and each question, is read from its top. */}
      <View key={`${step} ${currentIndex}`} ref={page} style={styles.page} tabIndex={-1}>
        <ScrollView contentContainerStyle={cardPage}>
          {step === 'identity' && (
            <IdentityStep
              highlighted={plan.highlighted}
              onSelect={plan.selectIdentity}
              onConfirm={plan.confirmIdentity}
            />
          )}
          {step === 'quiz' && (
            <QuizStep
              identity={run.selectedIdentityTitle}
              question={run.questions[currentIndex]}
              position={currentIndex + 1}
              count={run.questions.length}
              chosen={answers[currentIndex]}
              onSelect={plan.handleSelectOption}
            />
          )}
          {step === 'profile' && (
            <ProfileStep
              identity={run.selectedIdentityTitle}
              profile={plan.profile}
              onChange={plan.changeProfile}
              onSubmit={plan.handleSubmitProfileAndResult}
            />
          )}
          {step === 'result' && result && (
            <ResultStep
              identity={run.selectedIdentityTitle}
              result={result}
              advisorCode={plan.advisorCode}
              onAdvisor={() => miniProgram.open('path3')}
              onRetake={plan.retake}
            />
          )}
        </ScrollView>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // A browser draws a frame around what is in use.
  page: { flex: 1, outlineStyle: 'none' } as object,
});
