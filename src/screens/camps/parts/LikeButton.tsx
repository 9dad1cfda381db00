import { isOne, wholeNumber } from '@/base/text';
import { Button } from '@/shared/comments/Actions';

import type { Likeable } from './like';

type Props = {
  record: Omit<Likeable, 'id'>;
  /** What a like is called here; without it only the figure is seen. */
  title?: string;
  onPress: () => void;
};

/** A thumb with how many have given one. */
export function LikeButton({ record, title, onPress }: Props) {
  const liked = isOne(record.is_like);
  const count = Math.max(wholeNumber(record.likenums), 0);
  return (
    <Button
      icon={liked ? 'thumbs-up' : 'thumbs-up-outline'}
      label={title ? `${title} ${count}` : count > 0 ? String(count) : ''}
      name={title ? (liked ? '取消' : undefined) : liked ? '取消赞同' : '赞同'}
      on={liked}
      onPress={onPress}
    />
  );
}
