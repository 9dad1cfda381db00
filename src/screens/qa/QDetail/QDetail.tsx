/*
 * Puts together the page of one question: useEntry supplies the question and the actions on it,
 * useTalk the comments. The question and its answer are drawn as the header of the comment list,
 * inside Loaded, which hands over the question once there is one. The state kept here only says
 * what lies on top: enlarged photos, the sheet for a reward and the card for sharing. Actions that
 * need somebody signed in are wrapped in gate where the header hands them out.
 */
import { useState } from 'react';

import { rowsOf, same } from '@/base/text';
import { useScreenSize, type Size } from '@/platform/screen';
import { navigate } from '@/services/navigation';
import { gate } from '@/services/request';
import { openTarget } from '@/services/targets';
import { UserOperate, UserOperateType } from '@/services/usage';
import { TalkList } from '@/shared/comments/TalkList';
import { TalkOverlays } from '@/shared/comments/TalkOverlays';
import { TalkTabs } from '@/shared/comments/TalkTabs';
import { useTalk } from '@/shared/comments/useTalk';
import { DetailFooter } from '@/shared/details/DetailFooter';
import { qaStaff } from '@/shared/people/roles';
import { Question } from '@/shared/questions/QuestionAndAnswer';
import { ImageZoomModal } from '@/ui/ImageZoomModal';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';
import { Counts } from '../parts/Counts';
import { QuestionCard } from '../parts/QuestionCard';
import { answerLayout, entryTalk } from './entry';
import { Answer } from './EntryAnswer';
import { MoreQuestions, Reward } from './EntryFoot';
import { Banners, EntryAnswerer } from './EntryHead';
import { Exceptional } from './Exceptional';
import { useEntry } from './useEntry';

import type { ScreenProps } from '@/services/routeTypes';
import type { QaEntry } from './entry';

/** A video in an answer is as wide as the text beside it; on a turned phone it fills the screen. */
const videoSizeOn = ({ width, height }: Size): Size => {
  // Wider than high means turned, and then the whole screen is used.
  if (width > height) return { width, height };
  // A screen 390 wide leaves 320 for the video, and at 16 to 9 that makes it 180 high.
  const room = Math.round(width - 70);
  return { width: room, height: Math.round((room * 9) / 16) };
};

// One question of the library with its answer and what people say about it
export default function QDetail({ route }: ScreenProps<'QDetail'>) {
  // Opened without an id, the page asks for question 0 instead of failing here.
  const id = route.params?.id ?? 0;
  const entry = useEntry(id);
  const { info, answer, record } = entry;
  const viewer = record?.userInfo?.user_type;
  // Turns a missing list, or one that came as an empty text, into an empty one, so the length can
  // be tested below.
  const banners = rowsOf(record?.banner);
  const { audits, pins } = qaStaff(viewer);
  const talk = useTalk({
    source: entryTalk(id),
    of: id,
    // Asked for each tab: pinning is offered on tab 1 alone and only to those who may pin, while
    // hiding depends on the viewer and not on the tab.
    rights: tab => ({
      pin: tab === 1 && pins,
      hide: audits ? 'previews' : undefined,
    }),
    look: { avatarKind: 'questionCommentAvatar' },
  });
  // Shared by the photos of the question and those of the answer, so each press stores its own
  // list with the place in it. Undefined closes the viewer.
  const [photos, setPhotos] = useState<{ urls: string[]; index: number }>();
  const videoSize = videoSizeOn(useScreenSize());
  const open = (target: string | undefined) => void openTarget(target ?? '');
  // The rating screen calls refresh after a successful rating. Setting is_evaluate to 1 here takes
  // the rating button away without a reload, as Counts gets onRate only while the field is 0.
  const rate = () => info && navigate('QEvaluate', { askId: info.id, refresh: () => entry.patch({ is_evaluate: 1 }) });
  const [isExceptional, setIsExceptional] = useState(false);
  const [isShareImage, setIsShareImage] = useState(false);
  // Counts the use before the card opens, so it is recorded whether or not the card is then passed
  // on.
  const handleShareImg = () => {
    UserOperate(UserOperateType.answerShare);
    setIsShareImage(true);
  };

  // Takes the question as an argument because it is surely there inside Loaded, while info may
  // still be undefined. The answer can be missing even then, so its author is drawn only on
  // condition.
  const header = (shown: QaEntry) => (
    <>
      {banners.length > 0 && <Banners banners={banners} onPress={({ ad_target }) => gate(() => open(ad_target))} />}
      <Question info={shown} onPhoto={index => setPhotos({ urls: rowsOf(shown.photos), index })} />
      {answer && <EntryAnswerer answer={answer} viewer={viewer} onFollow={entry.follow} />}
      <Answer
        info={shown}
        videoSize={videoSize}
        onPhoto={index => setPhotos({ urls: rowsOf(answer?.answer_photos), index })}
        onTarget={open}
        onBuy={entry.buy}
      />
      <Reward info={shown} onPress={() => gate(() => setIsExceptional(true))} />
      <Counts
        info={shown}
        onRate={same(shown.is_evaluate, 0) ? () => gate(rate) : undefined}
        onLike={() => gate(entry.like)}
      />
      <MoreQuestions related={record?.relate_asks} />
      <TalkTabs talk={talk} third={audits ? '隐藏' : undefined} />
    </>
  );

  // The card for sharing gets the answer only when the layout is free; otherwise a charged answer
  // could be read from the picture. The reward sheet is mounted only while open, so it starts
  // afresh each time. It receives entry.load, which belongs to the page and still works after the
  // sheet has closed.
  return (
    <Screen title="岚舟问答">
      <Loaded {...entry.view}>
        {({ info: shown }) => (
          <>
            <TalkList talk={talk} header={() => header(shown)} />
            <DetailFooter
              record={shown}
              disclaims
              onShare={handleShareImg}
              onComment={talk.write}
              onLike={entry.like}
              onCollect={entry.collect}
            />
            <QuestionCard
              question={shown.question}
              name={answer?.name}
              head={answer?.head}
              answer={answerLayout(shown) === 'free' ? answer?.answer : undefined}
              code={shown.share_ewm}
              isShow={isShareImage}
              onClose={() => setIsShareImage(false)}
            />
            {isExceptional && (
              <Exceptional info={shown} type={0} handlePayInfo={entry.load} hide={() => setIsExceptional(false)} />
            )}
          </>
        )}
      </Loaded>
      <TalkOverlays talk={talk} />
      <ImageZoomModal
        isShowImage={!!photos}
        zoomImages={photos?.urls.map(url => ({ url }))}
        currShowImgIndex={photos?.index}
        callBack={() => setPhotos(undefined)}
      />
    </Screen>
  );
}
