/** Whatever sounds, one at a time: who starts silences the one before. */
let playing: { who: object; pause: () => void } | undefined;

export function takeTurn(who: object, pause: () => void): void {
  if (playing?.who !== who) playing?.pause();
  playing = { who, pause };
}

export function giveTurn(who: object): void {
  if (playing?.who === who) playing = undefined;
}
