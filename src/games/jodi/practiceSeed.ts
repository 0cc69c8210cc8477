import { store } from '../minigames/progress';

const LAST = 'arcade.jodi.practice';

/** Each phone begins somewhere, and goes round: no board comes again before all others were there. */
export function nextPracticeSeed(): number {
  const last = Number(store.get(LAST));
  const next = last ? last + 1 : Math.floor(Math.random() * 1_000_000_000);
  store.set(LAST, String(next));
  return next;
}
