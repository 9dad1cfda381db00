import { pictureUrl } from '@/base/mediaUrl';

const STOCK = { book: 'app/card-book.png', course: 'app/card-course.png' };

/** The picture of a card, or of a course that it opens; the stock one of its kind where there is none. */
export const cardPicture = (img: string | undefined, kind: keyof typeof STOCK): string =>
  pictureUrl(img || STOCK[kind]);
