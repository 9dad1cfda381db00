/*
 * Draws the overlays that belong to one moderation state: the action sheet, the box for the reason
 * of a refusal and the whole post behind a comment. State and handlers come from `useModeration`;
 * the screen supplies through `on` what presses inside the whole post do.
 */
import { PullTheBox } from '@/ui/InputSheets';
import { OperModalSocial } from './OperModalSocial';
import { TopicItemBox, type TopicActions } from './TopicItemBox';

import type { useModeration } from './useModeration';

type Props = { moderation: ReturnType<typeof useModeration>; on: TopicActions };

/** What opens over a screen while posts are moderated. */
export const Moderation = ({ moderation, on }: Props) => (
  <>
    <OperModalSocial {...moderation} />
    <PullTheBox
      isShow={moderation.isRefusing}
      DataVal={moderation.reason}
      placeholder="审核原因..."
      onChange={moderation.setReason}
      submit={moderation.refuse}
      busy={moderation.isSendingReason}
      hide={moderation.closeReason}
    />
    {moderation.topicinfo && (
      <TopicItemBox
        item={moderation.topicinfo}
        hide={moderation.hideTopic}
        on={{
          ...on,
          handlePerHome: customerId => {
            // This action also closes the sheet; the others in `on` go through unchanged and leave
            // it open.
            moderation.hideTopic();
            on.handlePerHome(customerId);
          },
        }}
      />
    )}
  </>
);
