import type { Id } from '@/services/routeTypes';

/*
 * Who somebody is arrives as a number, or as that number in a text, and the same number is somebody else
 * in each place. So only these tables know the numbers, and everybody else asks them by a name:
 * `qaStaff(viewer).audits`. A new role is a new line.
 */

const rolesOf =
  <Role>(roles: Partial<Record<string, Role>>, anybodyElse: Role) =>
  (role: Id | null | undefined): Role =>
    roles[String(role)] ?? anybodyElse;

type QaStaff = {
  isProfessor?: true;
  /** Publishes cases, and later their answers. */
  writesCases?: true;
  /** Puts comments on top. */
  pins?: true;
  /** Judges comments that wait, and hides others. */
  audits?: true;
};

/** Questions and cases: the `user_type` of who reads them, the `usertype` of who can be asked. */
export const qaStaff = rolesOf<QaStaff>(
  {
    1: { writesCases: true, pins: true }, // assistants
    2: { audits: true, pins: true }, // auditors
    4: { isProfessor: true },
  },
  {},
);

/** Who gave an answer: its `user_type`, or the `usertype` of the teacher whose answers are listed. */
export const answererRole = rolesOf<{ title: string; hasFollowers?: true }>(
  {
    1: { title: '助教' },
    2: { title: '教授', hasFollowers: true },
  },
  { title: '教授' },
);

type CircleStaff = {
  /** Judges posts and comments, hides them, and changes their labels. */
  administers?: true;
  /** Writes as a teacher. */
  teaches?: true;
  /** Puts comments on top. */
  pins?: true;
};

/** The viewer's `user_type` in a circle. */
export const circleStaff = rolesOf<CircleStaff>(
  {
    1: { administers: true, pins: true },
    2: { teaches: true, pins: true },
  },
  {},
);

/** The `user_role` of whoever wrote a post or has a home page. */
export const authorRole = rolesOf<{ hasBadge?: true; isTeacher?: true }>(
  {
    1: { hasBadge: true },
    2: { isTeacher: true },
  },
  {},
);

/** The `user_type` of whoever has a home page. */
export const ownerRole = rolesOf<{ isTeacher?: true }>({ 3: { isTeacher: true } }, {});

/** The viewer's `user_type` where short videos are talked about. */
export const videoStaff = rolesOf<{ pins?: true; removes?: true }>(
  {
    1: { pins: true, removes: true },
    2: { pins: true },
  },
  {},
);

/** The `user_type` of whoever says something about an exhibit. */
export const exhibitRole = rolesOf<{ title?: string }>({ 1: { title: '助教' } }, {});

/** The `askUserType` with which the list of classes is opened. */
export const classStaff = rolesOf<{ assists?: true }>({ 2: { assists: true } }, {});
