import { push } from '@/services/navigation';
import { gate } from '@/services/request';

import type { Id } from '@/services/routeTypes';

/** Opens somebody's home page, for a guest the login. `refresh` is called when the viewer has blocked that person. */
export const openUser = (customerId: Id, refresh?: () => void) =>
  gate(() => push('MainCenter', { customerId, refresh }));

export type Opens = {
  /** Whose home page a press opens. */
  user?: Id;
  /** What a press does instead. With neither there is nothing to press. */
  onPress?: () => void;
};

export const pressFor = ({ user, onPress }: Opens) => onPress ?? (user ? () => openUser(user) : undefined);
