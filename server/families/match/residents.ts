import { isResidentAway, RESIDENTS } from '../../rooms/invites';
import type { Services } from '../../services';

/** People of the town do things after a while. */
export function residents(services: Services) {
  const waiting = new Set<NodeJS.Timeout>();
  services.atClose(() => waiting.forEach(clearTimeout));
  const isAway = (person: string) => isResidentAway(services, person);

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
