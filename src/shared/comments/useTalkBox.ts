import { useState } from 'react';

import type { Target } from './talk';

/** What is typed: a comment, an answer, or why a comment is refused. */
export type TalkBox =
  { kind: 'comment' } | { kind: 'answer'; to: Target; onTop: boolean } | { kind: 'reason'; to: Target };

/** The box in which one writes, and its words. `keepsText`: a comment is still there when the box opens again. */
export function useTalkBox(keepsText: boolean) {
  const [box, setBox] = useState<TalkBox>();
  const [texts, setTexts] = useState<Partial<Record<TalkBox['kind'], string>>>({});
  return {
    box,
    text: (box && texts[box.kind]) ?? '',
    setText: (typed: string) => box && setTexts(now => ({ ...now, [box.kind]: typed })),
    openBox: (next: TalkBox) => {
      if (!(keepsText && next.kind === 'comment')) setTexts(now => ({ ...now, [next.kind]: '' }));
      setBox(next);
    },
    /** Who has opened another box while this one's words were on their way goes on there. */
    closeBox: () => setBox(now => (now === box ? undefined : now)),
  };
}
