import { rowsOf } from '@/base/text';
import { navigate } from '@/services/navigation';
import { bareLabel } from '@/shared/labels/labels';
import { Chips } from '@/shared/search/SearchHome';

/** The labels of a question; a press finds the others that carry it. */
export function QuestionLabels({ labels }: { labels?: string[] }) {
  const named = rowsOf(labels).filter(Boolean);
  if (!named.length) return null;
  return (
    <Chips
      texts={named}
      toLabel={name => `#${bareLabel(name)}`}
      onPress={content => navigate('SearchList', { content, type: 2 })}
    />
  );
}
