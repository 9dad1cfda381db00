import { askApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { AnswerForm } from './AnswerForm';
import { Countdown } from './Countdown';

import type { ScreenProps } from '@/services/routeTypes';
import type { Asked } from './useAnswer';

// Answering a learner's question
export default function WriteAnswer(screen: ScreenProps<'wikipediaanswer'>) {
  const question = useRecord({
    url: askApi.answer_info,
    params: { askId: screen.route.params?.askid },
    read: (data: { ask?: Asked }) => data.ask,
  });
  return (
    <Screen title="岚舟问答" cards>
      <Loaded {...question.view}>
        {ask => (
          <>
            <Countdown seconds={Number(ask.count_down) || 0} />
            <AnswerForm ask={ask} screen={screen} />
          </>
        )}
      </Loaded>
    </Screen>
  );
}
