import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { send } from '@/services/request';
import { postTalk } from '@/shared/comments/postTalk';

import type { useBusy } from '@/services/useBusy';
import type { CommentRecord } from '@/shared/comments/records';
import type { TopicRecord } from '../records';

type Options = {
  /** The screen's guard, which keeps its writes apart. */
  once: ReturnType<typeof useBusy>;
  /** The post has one comment more, which may come along. */
  onSent: (post: TopicRecord, comment?: CommentRecord) => void;
};

/** Commenting on one of many posts: `open(post)`, and `<PullTheBox {...box} />` to write in. */
export function useCommentBox({ once, onSent }: Options) {
  const [draft, setDraft] = useState<{ post: TopicRecord; text: string }>();
  const submit = () =>
    once(async () => {
      if (!draft) return;
      const { post, text } = draft;
      if (!text.trim()) return CONST.WToast('请输入评论内容！');
      const agreed = await send<{ comment?: CommentRecord }>(...postTalk(post.id).write(text));
      if (!agreed) return;
      CONST.WToast('评论成功！');
      setDraft(open => (open?.post === post ? undefined : open));
      onSent(post, agreed.data?.comment);
    });
  const close = () => setDraft(undefined);
  return {
    open: (post: TopicRecord) => setDraft({ post, text: '' }),
    close,
    box: {
      isShow: !!draft,
      title: '评论',
      placeholder: '点赞是喜欢，评论是真爱',
      btnTit: '发布',
      DataVal: draft?.text,
      onChange: (text: string) => setDraft(open => open && { ...open, text }),
      submit,
      hide: close,
    },
  };
}
