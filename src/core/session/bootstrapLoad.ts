import { askedNow, seed } from '@/core/cache/responseCache';
import { toLeague, toQuests, toStreak } from '@/core/play/engage';
import type { Bootstrap } from '@/core/records/bootstrap';
import { Api } from '@/core/rest/Api';

/** Where the screens read what the bootstrap brings. */
export const BOOT_KEYS = {
  streak: 'engage:streak',
  quests: 'engage:quests',
  league: 'engage:league',
  leaguePage: 'league',
  channels: 'channels:all',
  dmUnread: 'dm:unread',
};

const SHARE_MS = 30_000;

export function applyBootstrap({ streak, quests, league, channels, dmUnread }: Bootstrap, asked = askedNow()): void {
  if (streak) seed(BOOT_KEYS.streak, toStreak(streak), asked);
  if (quests) seed(BOOT_KEYS.quests, toQuests(quests), asked);
  if (league) {
    const week = toLeague(league);
    seed(BOOT_KEYS.league, week, asked);
    seed(BOOT_KEYS.leaguePage, week, asked);
  }
  if (channels) seed(BOOT_KEYS.channels, channels, asked);
  if (dmUnread) seed(BOOT_KEYS.dmUnread, dmUnread, asked);
}

interface Load {
  uid: string;
  at: number;
  record?: Promise<Bootstrap | null>;
}

let current: Load | null = null;

async function fetchBootstrap(load: Load): Promise<Bootstrap | null> {
  const asked = askedNow();
  try {
    const record = await Api.bootstrap();
    if (load === current) applyBootstrap(record, asked);
    return record;
  } catch {
    return null; // Every caller has a road of its own then.
  }
}

/** The own profile and the start counts of many screens in one request, shared for half a minute. */
export function loadBootstrap(uid: string): Promise<Bootstrap | null> {
  if (current?.record && current.uid === uid && Date.now() - current.at < SHARE_MS) return current.record;
  const load: Load = { uid, at: Date.now() };
  current = load;
  return (load.record = fetchBootstrap(load));
}

export function resetBootstrap(): void {
  current = null;
}
