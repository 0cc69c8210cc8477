import { type Href, router } from 'expo-router';

const DOUBLE_TAP_MS = 700;
const DRAWING_MS = 50;
let last = { to: '', at: 0 };

/** Opens the screen behind something that is tapped. A second tap on the way there opens no second one. */
export function pushOnce(href: Href): void {
  const to = JSON.stringify(href);
  // Not the time of day: a clock that is set back would keep the screen shut.
  if (last.to === to && performance.now() - last.at < DOUBLE_TAP_MS) return;
  const opening = { to, at: Infinity };
  last = opening;
  // A phone that is busy drawing the screen hears the second tap only then.
  setTimeout(() => (opening.at = performance.now()), DRAWING_MS);
  router.push(href);
}
