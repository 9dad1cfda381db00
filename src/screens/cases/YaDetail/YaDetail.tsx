/*
 * Shows one case with its banner and answer as the header of its comment list. `useAsked` holds
 * the record and what is done to it, `useTalk` the comments, and both work from the same `askId`.
 * A like on the answer patches that record, from which header, footer and share card are all
 * drawn. Only the folding and the share card's visibility are state of the screen itself.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { withLike } from '@/services/records';
import { gate, send } from '@/services/request';
import { openTarget } from '@/services/targets';
import { useBusy } from '@/services/useBusy';
import { TalkList } from '@/shared/comments/TalkList';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { TalkTabs } from '@/shared/comments/TalkTabs';
import { useTalk } from '@/shared/comments/useTalk';
import { bareLabel } from '@/shared/labels/labels';
import { DetailFooter } from '@/shared/details/DetailFooter';
import { useAsked } from '@/shared/questions/useAsked';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { CaseCard } from './CaseCard';
import { Banner, CaseArticle, PublishedAnswer, type CaseRecord } from './CaseHead';
import { caseTalk, WAITING } from './caseTalk';

import type { ScreenProps } from '@/services/routeTypes';
import type { CaseText } from '@/shared/cases/TopicAnswer';

/**
 * Read from the same record as the case. Either may be missing, and the header then leaves that
 * part out.
 */
type Beside = { answer?: CaseText; banner?: { img_path?: string; ad_target?: string } };

// A case from practice with its answer and what people say about it
export default function CaseDetail({ route }: ScreenProps<'YaDetail'>) {
  const askId = route.params?.id ?? 0;
  const asked = useAsked<CaseRecord, Beside>(askApi.topicInfo, askId);
  const { info: topic, audits, pins } = asked;
  const { answer, banner } = asked.record ?? {};
  const [isFolded, setIsFolded] = useState(true);
  const [isShareImage, setIsShareImage] = useState(false);

  const talk = useTalk({
    source: caseTalk(askId),
    of: askId,
    // Rights follow the open tab: auditing belongs to the `WAITING` tab, pinning to tab 1 and only
    // with `pins`. On other tabs `pin` is false even for somebody who may pin.
    rights: tab => ({ audit: tab === WAITING, pin: tab === 1 && pins }),
    refusesAtOnce: true,
  });

  const once = useBusy();
  /** Beside the answer; the case is read anew, with the new faces. */
  const likeAnswer = () =>
    once(async () => {
      // Fixed before the send, so the request, the toast and the patch all describe the same
      // change. If `is_like` is 1, `liked` is false and operation 2 goes out.
      const liked = !isOne(topic?.is_like);
      if (!(await send(askApi.askLike, { id: askId, operation: liked ? 1 : 2, type: 1 }))) return;
      CONST.WToast(liked ? '点赞成功！' : '取消点赞！');
      // Patched first so that the switch need not wait for the reload. The reload itself is not
      // awaited, so `once` finishes without it.
      asked.patch(now => withLike(now, liked));
      void asked.load();
    });

  // Takes the record as an argument because `topic` may still be undefined, while `Loaded` hands
  // over one that is there. Opening the banner and liking both pass through `gate`.
  const header = (shown: CaseRecord) => (
    <>
      <CaseArticle topic={shown} />
      {banner?.img_path ? (
        <Banner picture={banner.img_path} onPress={() => gate(() => void openTarget(banner.ad_target ?? ''))} />
      ) : null}
      {answer && (
        <PublishedAnswer
          topic={shown}
          answer={answer}
          isFolded={isFolded}
          onUnfold={() => setIsFolded(false)}
          onLike={() => gate(likeAnswer)}
        />
      )}
      <TalkTabs talk={talk} third={audits ? '隐藏' : undefined} />
    </>
  );

  // The title is drawn before the case arrives, hence `topic?.title`. `TalkOverlays` stands
  // outside `Loaded` and so does not depend on its having a record.
  return (
    <Screen title={bareLabel(topic?.title)}>
      <Loaded {...asked.view}>
        {shown => (
          <>
            <TalkList talk={talk} header={() => header(shown)} />
            <DetailFooter
              record={shown}
              disclaims
              onShare={() => setIsShareImage(true)}
              onComment={talk.write}
              onLike={asked.like}
              onCollect={asked.collect}
            />
            <CaseCard topic={shown} isShow={isShareImage} onClose={() => setIsShareImage(false)} />
          </>
        )}
      </Loaded>
      <TalkOverlays talk={talk} />
    </Screen>
  );
}
