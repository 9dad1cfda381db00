import type { ReactNode } from 'react';

import { PersonRow } from '@/shared/people/PersonRow';

type Props = {
  asker: { head?: string; nickname?: string };
  /** When they asked. */
  time?: string;
  /** Of the avatar. */
  size?: number;
  /** No standard picture for people without one of their own. */
  ownPicture?: boolean;
  /** What can be done about the question, at the right. */
  children?: ReactNode;
};

/** Who asked, for those who answer and judge: nobody has to give a name. */
export const Asker = ({ asker: { head, nickname }, time, size = 80, ownPicture, children }: Props) => (
  <PersonRow person={{ head, nickname: nickname || '匿名' }} size={size} note={time} ownPicture={ownPicture}>
    {children}
  </PersonRow>
);
