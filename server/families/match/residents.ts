import { isResidentAway, RESIDENTS } from '../../rooms/invites';
import { sql } from '../../database';
import type { Services } from '../../services';

/** People of the town do things after a while. */
export function residents(services: Services) {
  const waiting = new Set<NodeJS.Timeout>();
  services.atClose(() => waiting.forEach(clearTimeout));
  /** Nobody finds words in their own name, even if their phone slept meanwhile. */
  const isAway = (person: string) => isResidentAway(services, person) && !services.db.get(sql`select 1 from sessions where account_id = ${person}`);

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
