import { day, dayBefore, time } from '../shared/dates';
import { author, classmates, GUEST, type Person, professors } from '../shared/people';

export const [MORNING, EVENING] = [1, 2];

/** Points for a day with both punches. */
export const DAILY_REWARD = 5;

/** Who else punches this morning. */
export const early = [...classmates, ...professors].map((person, place) => {
  // Nobody is earlier than a quarter past five; the later they are, the further apart.
  const minutes = Math.round(315 + place * 2 + (place * place) / 12);
  return { person, time: `0${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}` };
});

/** How many per cent of them are later than that. */
const partAfter = (hour: string) => Math.round((early.filter(({ time }) => time > hour).length / early.length) * 100);

const keyOf = (rule: number, date: string) => `${date} ${rule}`;

export type Words = { content: string; daily_question_id: number };

/** So far back goes what is known of earlier punches. */
const DAYS = 60;
/** Nobody has missed one since: there is a medal for thirty days in a row. */
const UNBROKEN = 33;

/** The punches of one person, by day and rule. Those of today have a poster. */
export class Punches {
  private readonly made = new Map<string, Record<string, unknown> | undefined>();

  constructor(private readonly person: Person) {
    // They have never punched.
    if (person === GUEST) return;
    for (let ago = DAYS; ago > 0; ago--) {
      // Now and then something came in between.
      if (ago <= UNBROKEN || ago % 9 !== 5) this.made.set(keyOf(MORNING, dayBefore(ago)), undefined);
      if (ago <= UNBROKEN || ago % 13 !== 8) this.made.set(keyOf(EVENING, dayBefore(ago)), undefined);
    }
  }

  private has = (rule: number, date: string) => this.made.has(keyOf(rule, date));

  private isComplete = (date: string) => this.has(MORNING, date) && this.has(EVENING, date);

  poster = (rule: number) => this.made.get(keyOf(rule, day()));

  /** The evening punch is open as soon as the morning's is made, whatever the clock says. */
  get rule() {
    return this.poster(MORNING) ? EVENING : MORNING;
  }

  /** Whether both punches of today are made, which is what points are given for. */
  get isRewarded() {
    return this.isComplete(day());
  }

  /** The complete days before today, the latest first. */
  earlierDays = () => Array.from({ length: DAYS }, (_, ago) => dayBefore(ago + 1)).filter(this.isComplete);

  /** When the first punch of today was made. */
  get firstToday() {
    return String((this.poster(MORNING) ?? this.poster(EVENING))?.push_hour ?? '');
  }

  make(rule: number, background: { material_id: number; background: string }, words: Words) {
    const moment = time();
    const poster = {
      ...this.head(),
      ...background,
      ...words,
      content_color: '#fff',
      time: moment,
      subtitle: rule === MORNING ? '早起打卡' : '早睡打卡',
      continues_num: this.daysInARow(date => this.has(rule, date)) + 1,
      push_hour: moment.slice(11),
      rankpre: rule === MORNING ? partAfter(moment.slice(11)) : 86,
      scan_code_text: ' 扫码查看每日一问 ',
      punch_id: 7000 + rule,
    };
    this.made.set(keyOf(rule, day()), poster);
    return poster;
  }

  /** What the card shows before the punch, too. */
  head() {
    const { head, nickname, level_img } = author(this.person);
    return { head, nickname, level_img };
  }

  /** Up to yesterday, and with today when that counts already. */
  private daysInARow(counts: (date: string) => boolean) {
    let ago = 1;
    while (counts(dayBefore(ago))) ago += 1;
    return ago - 1 + Number(counts(day()));
  }

  /** Complete days in a row. */
  streak = () => this.daysInARow(this.isComplete);

  /** This month's days, and what each has brought or, from today on, can bring. */
  calendar() {
    const [year, month] = day().split('-').map(Number);
    return Array.from({ length: new Date(Date.UTC(year, month, 0)).getUTCDate() }, (_, place) => {
      const date = `${day().slice(0, 8)}${String(place + 1).padStart(2, '0')}`;
      const [morning, evening] = [MORNING, EVENING].map(rule => Number(this.has(rule, date)));
      const num = date >= day() || this.isComplete(date) ? DAILY_REWARD : 0;
      return { time: date.replaceAll('-', '.'), morning, evening, num };
    });
  }
}

/** Everybody's punches. */
export class PunchBook {
  private readonly all = new Map<number, Punches>();

  of(person: Person): Punches {
    if (!this.all.has(person.id)) this.all.set(person.id, new Punches(person));
    return this.all.get(person.id)!;
  }
}
