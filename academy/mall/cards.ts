/*
 * Builds the course cards once, as constants at module load, and answers the app's questions about
 * them. A card from the learner's pack is listed first and its courses are fetched by a second
 * call with the card's id. Cards that came with an order are reached through the order instead:
 * Orders supplies its lines, and a small table keyed by order id supplies the state of its two
 * cards.
 */
import { type Area, fail } from '../shared/academy';
import { art } from '../shared/art';
import { chapterId, coverOf, findCourse } from '../shared/courses';
import { rowTime } from '../shared/dates';
import { article } from '../shared/html';
import { scene } from '../shared/pictures/scenes';
import { Orders } from './orders';

const size = { width: 830, height: 500 };

/**
 * An id that findCourse does not know makes the destructuring throw while the module loads, so
 * every id used below has to exist among the courses.
 */
const course = (id: number) => {
  const { name, ...rest } = findCourse(id)!;
  return { name, img: coverOf({ name, ...rest }, 428, 264) };
};

/**
 * Stands apart from courseCards because it has calls of its own: asking receivedCourses for 901
 * ends in the 404, since only courseCards is searched there.
 */
const bookCard = {
  id: 901,
  img: art('books-card', { ...size, title: '岐黄入门读本', subtitle: '随书课程卡' }),
  courses: [
    { ...course(1), course_id: 1 },
    { ...course(2), course_id: 2, chapter_id: chapterId(findCourse(2)!, 2) },
  ],
};

/** Each leads on in a way of its own: to the course, to the consultant, to a web page, and nowhere. */
const allWays = [
  { ...course(9), courseId: 9 },
  {
    name: '名师面授：舌诊与脉诊小班课（需学习顾问确认时间）',
    img: art('bowl-class', { width: 428, height: 264 }),
    course_id: 0,
  },
  { name: '课前导学：怎样用好这张课程卡', img: '', course_id: '', exchange_url: 'card/guide' },
  { name: '即将上线：家庭艾灸', img: art('gourd-soon', { width: 428, height: 264 }) },
];

/**
 * The ids are what the app sends back as card_id, so they must stay distinct. The date is the
 * first ten characters of rowTime, worked out once at load.
 */
const courseCards = [
  {
    id: 911,
    img: art('bowl-card', { ...size, title: '百症细说', subtitle: '青禾课程卡' }),
    receive_date: `领取时间：${rowTime(12).slice(0, 10)}`,
    card_num: 'QH2026031100427',
    is_service: 1,
    courses: [{ ...course(2), course_id: 2 }],
  },
  {
    id: 912,
    img: art('teapot-card', { ...size, title: '四季养生', subtitle: '含一年问答服务' }),
    receive_date: `领取时间：${rowTime(40).slice(0, 10)}`,
    card_num: 'QH2025120800213',
    is_service: 0,
    courses: allWays,
  },
  // Without a picture of its own.
  {
    id: 913,
    img: '',
    receive_date: `领取时间：${rowTime(170).slice(0, 10)}`,
    card_num: 'QH2025090100088',
    is_service: 1,
    courses: [{ ...course(8), course_id: 8 }],
  },
];

/**
 * Three course cards and the book card make 4; a further entry in courseCards is counted by
 * itself.
 */
export const CARDS = courseCards.length + 1;

const OPEN = { is_receive: 0, receive_status: 0 };
const BY_FRIEND = { is_receive: 1, receive_status: 3 };

/** 4: the learner has 百症细说 by now, so that both cards are for friends. */
const ofNewOrder = { receive_status: 4, cards: [OPEN, OPEN] };
/** The cards of earlier orders. */
const ofOrder: Record<number, typeof ofNewOrder> = {
  60003: { receive_status: 0, cards: [BY_FRIEND, OPEN] },
  60010: { receive_status: 0, cards: [OPEN, OPEN] },
};

/** Cards that open courses: those in the learner's pack, and those that came with an order. */
export const cards: Area = academy => {
  // The same record that checkout fills, so an order just placed can be looked up here.
  const orders = academy.record(Orders);

  // Where a card has no picture of its own.
  for (const [name, subject, title] of [
    ['book', 'books', '随书课程卡'],
    ['course', 'lotus', '青禾课程卡'],
  ]) {
    // The picture is registered under the very address that the scene was drawn for.
    const address = `app/card-${name}.png`;
    const shapes = scene(address, { ...size, subject, title });
    academy.picture(address, { ...size, field: [166, 100], shapes });
  }
  academy.page(
    'card/guide',
    article('怎样用好课程卡', '青禾岚舟学社', [
      ['先看目录', '花五分钟浏览全部章节，把最想解决的问题记下来，带着问题去听。'],
      ['每天一节', '固定一个时间，学完后用自己的话说一遍，胜过一口气听完。'],
    ]),
  );

  academy.get('api/Books/myCards', ({ isLearner }) => ({
    card: isLearner ? { id: bookCard.id, img: bookCard.img } : {},
  }));
  // Courses and is_service are left out of the rows; receivedCourses delivers them for one card.
  // Anyone but a learner gets an empty list, not an error.
  academy.get('api/Card/myCards', ({ isLearner }) => ({
    list: isLearner
      ? courseCards.map(({ id, img, receive_date, card_num }) => ({ id, img, receive_date, card_num }))
      : [],
  }));

  academy.get('api/Books/myCardsVideoList', () => ({ list: bookCard.courses }));
  academy.get('api/Card/receivedCourses', ({ number }) => {
    const card = courseCards.find(({ id }) => id === number('card_id')) ?? fail(404, '课程卡不存在');
    return { list: card.courses, is_service: card.is_service };
  });

  academy.get('api/Card/getCardInfoByOid', ({ number }) => {
    const { id, lines } = orders.find(number('oid'));
    // Of the products only 307 has hasCards, and one such line anywhere in the order is enough.
    if (!lines.some(({ product }) => product.hasCards)) fail(404, '该订单没有附赠课程卡');
    // Earlier orders are numbered from 60001 in the sequence Orders lists them. Product 307 stands
    // third and tenth there, hence the keys 60003 and 60010; an entry put in before them would
    // shift both. Any other id falls back to ofNewOrder. For 60003 the first card gets
    // card-60003-1.png with is_receive 1, the second card-60003-2.png with is_receive 0.
    const { receive_status, cards: own } = ofOrder[id] ?? ofNewOrder;
    return {
      receive_status,
      card_num_list: own.map((card, place) => ({
        ...card,
        img: art(place ? 'lotus-claim' : 'bowl-claim', { ...size, title: '百症细说', subtitle: '健康小课' }),
        card_ewm: `oss://Uploads/files/qr/card-${id}-${place + 1}.png`,
      })),
    };
  });
};
