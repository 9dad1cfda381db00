import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, ScrollView } from 'react-native';

import { getItem, setItem } from '@/platform/storage';
import { goBack } from '@/services/navigation';
import { takeStored } from '@/services/openStored';
import { cardPage } from '@/ui/Card';
import { HtmlTexts } from '@/ui/HtmlText';
import { AskScreen } from '../parts/AskScreen';
import { answerText } from './answerText';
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
  const [typed, setTyped] = useState('');
  const [isPanelOpen, setPanelOpen] = useState(false);
  // Text can only be selected on a page that rests.
  const [mayScroll, setMayScroll] = useState(true);
  const rest = () => setMayScroll(false);
  const goOn = () => setMayScroll(true);

  const askAndShow = async (question: string) => {
    goOn();
    // From here on the view stays where it is, so that it can be read while the answer grows.
    setTimeout(() => page.current?.scrollToEnd({ animated: true }), 100);
    const isAnswered = await ask(question);
    // To be sent once more, unless something else is being written by now.
    if (!isAnswered) setTyped(now => now || question);
    // Another question may wait there by now.
    else if ((await getItem('aqcontent')) === question) await setItem('aqcontent', '').catch(() => {});
  };

  const askHandedOverQuestion = useEffectEvent(async () => {
    const question = await takeStored('aqcontent');
    if (!question) return;
    Keyboard.dismiss();
    await askAndShow(question);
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
      panel={
        <AskPanel text={typed} setText={setTyped} isOpen={isPanelOpen} setOpen={setPanelOpen} onSend={askAndShow} />
      }
      isPanelOpen={isPanelOpen}
    >
      <HtmlTexts look={answerText}>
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
      </HtmlTexts>
    </AskScreen>
  );
}
