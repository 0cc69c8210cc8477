import { RESIDENTS } from '../../rooms/invites';
import type { Services } from '../../services';

/** People of the town do things after a while, unless somebody is signed in as them. */
export function residents({ live, atClose }: Services) {
  const waiting = new Set<NodeJS.Timeout>();
  atClose(() => waiting.forEach(clearTimeout));
  const isAway = (person: string) => !live.present('/live/inbox').has(person);

  function later(resident: string, ms: number, act: () => void): void {
    if (!RESIDENTS.on || !isAway(resident)) return;
    const timer = setTimeout(() => {
      waiting.delete(timer);
      if (isAway(resident)) act();
    }, ms * (0.6 + Math.random()));
    waiting.add(timer);
  }
  return { isAway, later };
}
