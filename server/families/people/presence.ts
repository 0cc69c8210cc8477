import { type Database, sql } from '../../database';
import type { Guest } from '../../live/live';

/** Who has the app in front of them, and since when the others haven't. */
export function createPresence(db: Database) {
  const here = new Set<Guest>();
  const leftAt = new Map<string, string>();
  return {
    came: (guest: Guest): void => void here.add(guest),
    left(guest: Guest): void {
      if (here.delete(guest)) leftAt.set(guest.person, new Date().toISOString());
    },
    /** From before this server started there is only what somebody has read. */
    of: (person: string) => ({
      online: [...here].some((guest) => guest.person === person),
      lastSeenAt: leftAt.get(person) ?? db.get<{ at: string | null }>(sql`select max(at) as at from reads where person = ${person}`)!.at,
    }),
  };
}
