import { day, dayBefore, time } from '../shared/dates';
import { author, type Person } from '../shared/people';

export const [MORNING, EVENING] = [1, 2];

/** Whoever is not signed in has never punched. */
export const GUEST: Person = { id: 0, nickname: '未登录', head: '', level: 1, role: 0, introduction: '' };

export type Words = { content: string; daily_question_id: number };

/** The punches of one person: today's posters by rule, and which of the days before were complete. */
export class Punches {
  private readonly today = new Map<number, Record<string, unknown>>();
  private date = day();

  constructor(private readonly person: Person) {}

  /** Whether a punch was made so many days ago. Now and then something came in between. */
  private wasMade(rule: number, ago: number) {
    return this.person !== GUEST && (rule === MORNING ? ago % 9 !== 5 : ago % 13 !== 8);
  }

  poster(rule: number) {
    if (this.date !== day()) this.today.clear();
    this.date = day();
    return this.today.get(rule);
  }

  /** The evening punch is open as soon as the morning's is made, whatever the clock says. */
  get rule() {
    return this.poster(MORNING) ? EVENING : MORNING;
  }

  get isComplete() {
    return !!this.poster(MORNING) && !!this.poster(EVENING);
  }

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
      continues_num: this.streak() + 1,
      push_hour: moment.slice(11),
      rankpre: 86,
      scan_code_text: ' 扫码查看每日一问 ',
      punch_id: 7000 + rule,
    };
    this.today.set(rule, poster);
    return poster;
  }

  /** What the card shows before the punch, too. */
  head() {
    const { head, nickname, level_img } = author(this.person);
    return { head, nickname, level_img };
  }

  /** Complete days in a row, up to yesterday and today. */
  streak() {
    let ago = 1;
    while (this.wasMade(MORNING, ago) && this.wasMade(EVENING, ago)) ago += 1;
    return ago - 1 + Number(this.isComplete);
  }

  /** This month's days, up to today. */
  calendar() {
    return Array.from({ length: Number(day().slice(8)) }, (_, ago) => {
      const [morning, evening] = [MORNING, EVENING].map(rule =>
        Number(ago ? this.wasMade(rule, ago) : !!this.poster(rule)),
      );
      return { time: dayBefore(ago).replaceAll('-', '.'), morning, evening, num: morning && evening ? 5 : 0 };
    }).reverse();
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
