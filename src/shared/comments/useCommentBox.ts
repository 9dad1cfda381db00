import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';

import type { CommentRecord } from './records';
import type { Call } from './talk';

type Options<To, Comment> = {
  /** The request that brings the text to where it belongs. */
  write: (text: string, to: To) => Call;
  /** Above the text; without it 评论. */
  titleFor?: (to: To) => string;
  /** Said to who has written nothing. */
  blank?: string;
  /** Said once it was sent. */
  thanks?: string;
  /** The text is there again when the box opens, also once it was sent. */
  keepsText?: boolean;
  /** There is one comment more, which may come along. */
  onSent: (to: To, comment: Comment | undefined, text: string) => void;
};

/**
 * Commenting where no replies stand below a comment: on one of many posts, or in a flat list.
 * `open(to)` says what is commented on, and `<PullTheBox {...box} />` is where one writes.
 */
export function useCommentBox<To, Comment = CommentRecord>({ write, onSent, ...options }: Options<To, Comment>) {
  const { titleFor, blank = '请输入评论内容！', thanks = '评论成功！', keepsText = false } = options;
  const [shown, setShown] = useState<{ to: To }>();
  const [underWay, setUnderWay] = useState<unknown[]>([]);
  const [text, setText] = useState('');
  const once = useBusy((_, all) => setUnderWay(all));

  const submit = () =>
    once(
      async () => {
        if (!shown) return;
        if (!text.trim()) return CONST.WToast(blank);
        const agreed = await send<{ comment?: Comment }>(...write(text, shown.to));
        if (!agreed) return;
        CONST.WToast(thanks);
        // Another one may have been opened meanwhile.
        setShown(now => (now === shown ? undefined : now));
        onSent(shown.to, agreed.data?.comment, text);
      },
      { of: shown },
    );
  const close = () => setShown(undefined);
  return {
    /** `begun` stands there at first. */
    open: (to: To, begun = '') => {
      if (!keepsText) setText(begun);
      setShown({ to });
    },
    close,
    box: {
      isShow: !!shown,
      title: shown && titleFor ? titleFor(shown.to) : '评论',
      placeholder: '点赞是喜欢，评论是真爱',
      btnTit: '发布',
      busy: underWay.includes(shown),
      DataVal: text,
      onChange: setText,
      submit,
      hide: close,
    },
  };
}
