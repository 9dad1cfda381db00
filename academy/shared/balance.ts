import { time } from './dates';

/** What the learner has of points or coins, and how it came about, the latest first. */
export class Balance {
  readonly changes: { id: number; title: string; amount: number; time: string }[] = [];

  constructor(public total: number) {}

  /** Earns an amount, or spends it when it is negative. */
  add(amount: number, title: string) {
    // Coins have cents, which don't add up without rounding.
    this.total = Math.round((this.total + amount) * 100) / 100;
    this.changes.unshift({ id: this.changes.length + 1, title, amount, time: time() });
  }
}
