import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, ScrollView } from 'react-native';

import { getItem, setItem } from '@/platform/storage';
import { goBack } from '@/services/navigation';
import { cardPage } from '@/ui/Card';
import { AskScreen } from '../parts/AskScreen';
import { AnswerStyle } from './AnswerHtml';
import { AskPanel } from './AskPanel';
import { RelatedQuestions } from './RelatedQuestions';
import { Turn } from './Turn';
import { useConversation } from './useConversation';

import type { ScreenProps } from '@/services/routeTypes';

// The AI assistant answers, and is asked further
export default function AqDetail({ route }: ScreenProps<'AqDetail'>) {
  const refresh = route.params?.refresh;
  const hasGoneBack = useRef(false);
  // Whoever didn't wait for the end finds the answer in the history all the same.
  const { turns, related, ask } = useConversation(() => hasGoneBack.current && refresh?.());
  const page = useRef<ScrollView>(null);
  const [isPanelOpen, setPanelOpen] = useState(false);
  // Text can only be selected on a page that rests.
  const [mayScroll, setMayScroll] = useState(true);
  const rest = () => setMayScroll(false);
  const goOn = () => setMayScroll(true);

  const askAndShow = (question: string) => {
    goOn();
    // From here on the view stays where it is, so that it can be read while the answer grows.
    setTimeout(() => page.current?.scrollToEnd({ animated: true }), 100);
    return ask(question);
  };

  const askHandedOverQuestion = useEffectEvent(async () => {
    const question = await getItem('aqcontent');
    if (!question) return;
    Keyboard.dismiss();
    const isAnswered = await askAndShow(question);
    // Another question may wait there by now.
    if (isAnswered && (await getItem('aqcontent')) === question) await setItem('aqcontent', '');
  });
  useEffect(() => {
    askHandedOverQuestion();
  }, []);

  const back = () => {
    hasGoneBack.current = true;
    refresh?.();
    goBack();
  };

  return (
    <AskScreen
      onBack={back}
      panel={<AskPanel isOpen={isPanelOpen} setOpen={setPanelOpen} onSend={askAndShow} />}
      isPanelOpen={isPanelOpen}
    >
      <AnswerStyle>
        <ScrollView
          ref={page}
          contentContainerStyle={cardPage}
          scrollEnabled={mayScroll}
          keyboardShouldPersistTaps="handled"
        >
          {turns.map(turn => (
            <Turn key={turn.id} turn={turn} onHold={rest} onPress={goOn} />
          ))}
          {turns.at(-1)?.isend && related.length > 0 && (
            <RelatedQuestions questions={related} askRelatedQuestion={askAndShow} />
          )}
        </ScrollView>
      </AnswerStyle>
    </AskScreen>
  );
}
