import { store } from '../minigames/progress';

const LAST = 'arcade.jodi.practice';

/** Each phone begins somewhere, and goes round: no board comes again before all others were there. */
export function nextPracticeSeed(): number {
  const next = (Number(store.get(LAST)) || Math.floor(Math.random() * 1_000_000)) + 1;
  store.set(LAST, String(next));
  return next;
}
