import { type Href, router } from 'expo-router';

const DOUBLE_TAP_MS = 700;
let last = { to: '', at: 0 };

/** Opens the screen behind something that is tapped. A second tap on the way there opens no second one. */
export function pushOnce(href: Href): void {
  // Not the time of day: a clock that is set back would keep the screen shut.
  const [to, at] = [JSON.stringify(href), performance.now()];
  if (last.to === to && at - last.at < DOUBLE_TAP_MS) return;
  last = { to, at };
  router.push(href);
}
