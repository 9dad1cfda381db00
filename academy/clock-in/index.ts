import type { Area } from '../shared/academy';
import { certificates } from './certificates';
import { invitations } from './invitations';
import { medals } from './medals';
import { punch } from './punch';
import { rankings } from './rankings';

/** Punching in, morning and evening, and what comes of it. */
export const clockIn: Area = academy => {
  punch(academy);
  rankings(academy);
  medals(academy);
  certificates(academy);
  invitations(academy);
};
