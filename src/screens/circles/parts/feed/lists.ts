/** The feeds' tabs, by `vtype`. Every feed has some of them; the posts with one label have none. */
export const ALL = 0;
export const FOLLOWING = 1;
export const FEATURED = 2;
export const MINE = 3;
export const AUDIT = 4;
export const CASE_TALK = 5;

/** Queues of the auditors, by `atypetab`. */
export const POSTS_WAITING = 1;
export const POSTS_REFUSED = 2;
export const COMMENTS_WAITING = 3;
export const COMMENTS_REFUSED = 4;
