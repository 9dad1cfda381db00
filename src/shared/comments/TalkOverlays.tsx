/*
 * Mounts everything that can open over a talk's screen at once and lets the state in `talk` show
 * the right one. `box.kind` picks among the three input boxes, at most one at a time.
 */
import { CommentTheBox, PullTheBox } from '@/ui/InputSheets';
import { useLeaving } from '@/ui/useAsksToLeave';
import { ReplySheet } from './ReplySheet';
import { ReportFlow } from './ReportFlow';
import { veils } from './veils';

import type { Talk } from './useTalk';

/** What a talk opens over its screen: all replies to one comment, the boxes to write in, and reports. */
export function TalkOverlays({ talk }: { talk: Talk }) {
  const { box, text, setText, isSending, submit, closeBox, look } = talk;
  const leaving = useLeaving(isSending);
  // One text serves all three boxes, so they share these props; each adds its own afterwards.
  const typed = {
    DataVal: text,
    onChange: setText,
    busy: isSending,
    submit,
    hide: closeBox,
    bgstyle: look.overVideo && veils.box,
  };
  // Over a video the comment box gets two buttons, and its cancelling one goes through `leaving`.
  // An answer names the reply's author if there is a reply, else the comment's.
  return (
    <>
      <ReplySheet talk={talk} />
      <PullTheBox
        {...typed}
        isShow={box?.kind === 'comment'}
        placeholder="点赞是喜欢，评论是真爱"
        {...(look.overVideo
          ? { twobtn: true, btnFun1: () => leaving(closeBox), btnTit2: '发布', btnFun2: submit }
          : { title: '评论', btnTit: '发布' })}
      />
      <CommentTheBox
        {...typed}
        isShow={box?.kind === 'answer'}
        placeholder={box?.kind === 'answer' ? `回复 ${(box.to.reply ?? box.to.comment).nickname ?? ''}:` : ''}
      />
      <PullTheBox {...typed} isShow={box?.kind === 'reason'} placeholder="审核原因..." />
      <ReportFlow report={talk.reporting} />
    </>
  );
}
