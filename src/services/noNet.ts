import type { ApiReply } from './request';

type Answer = Promise<ApiReply | undefined>;
type Reading = { of: string; repeat: () => Answer; settle: (answer?: Answer) => void };

const RETRY_TIME = 2000;
/** In this time a screen that comes back into sight has begun to read what it always reads then. */
const COMING_BACK = 100;

/** What failed on the page behind the one for a broken connection. */
let failed: Reading[] = [];

/** What has been asked for since its button was pressed, by what it is of. */
let begun: Map<string, Answer> | undefined;

let left = -RETRY_TIME;

/**
 * Whether what was asked for `at` that time was on its way when that page was left, or began right afterwards. When it
 * fails it shows a toast, and not the page once more.
 */
export const knowsNoNet = (at: number): boolean => at - left < RETRY_TIME;

export const noteReading = (of: string, answer: Answer): void => void begun?.set(of, answer);

/** What becomes of a failed reading: its answer when it is repeated, and nothing for whoever just goes back. */
export const untilReadAgain = (of: string, repeat: () => Answer): Answer =>
  new Promise(settle => failed.push({ of, repeat, settle }));

/** Reads again what has failed, once each; what the screen asks for by itself counts. */
export function readAgain(): void {
  const wanted = failed;
  failed = [];
  const answers = (begun = new Map<string, Answer>());
  setTimeout(() => {
    for (const { of, repeat, settle } of wanted) {
      if (!answers.has(of)) answers.set(of, repeat());
      settle(answers.get(of));
    }
    begun = undefined;
  }, COMING_BACK);
}

export function giveUpReading(): void {
  failed.forEach(({ settle }) => settle());
  failed = [];
}

export function leaveNoNet(): void {
  left = Date.now();
  giveUpReading();
}
