/** The page ends above whatever the browser shows there. */
export const useFootRoom = (least = 0): number => least;
