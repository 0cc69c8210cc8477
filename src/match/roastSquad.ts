/*
 * Turns the server's answer about the weekly squad into typed state, and derives from it the mode
 * to show and the lines to print. `parseSquad` is the way in and builds the group and its members;
 * the other functions work on its result.
 */
import { isObject, list, objectOf, type Raw, strOrNull, text } from '@/core/records/readers';
import { count } from '@/core/records/roastQuota';
import { DAY_MS } from '@/core/time';

export interface RoastSquadMember {
  id: string;
  alias: string;
  seed: number;
  username: string;
  avatarUrl: string | null;
  me: boolean;
  /** Voted to stay together. */
  keep: boolean;
}

export interface RoastSquadGroup {
  id: string;
  channelId: string | null;
  myKeep: boolean;
  prompt: string;
  kept: boolean;
  game: { game: string; code: string } | null;
  members: RoastSquadMember[];
}

export interface RoastSquadState {
  available: boolean;
  week: string;
  endsAt: string;
  optedIn: boolean;
  consent: 'on' | 'off';
  squad: RoastSquadGroup | null;
}

const toMember = (raw: Raw): RoastSquadMember => ({
  id: text(raw.id),
  alias: text(raw.alias),
  seed: count(raw.seed, 0),
  username: text(raw.username),
  avatarUrl: strOrNull(raw.avatar_url),
  me: raw.me === true,
  keep: raw.keep === true,
});

/**
 * A game counts only if it has a code; without one the whole field is null, whatever its name. A
 * missing name becomes 'party'.
 */
function toGroup(raw: Raw): RoastSquadGroup {
  const { game, code } = objectOf(raw.game);
  return {
    id: text(raw.id),
    channelId: strOrNull(raw.channel_id),
    myKeep: raw.my_keep === true,
    prompt: text(raw.prompt),
    kept: raw.kept === true,
    game: text(code) ? { game: text(game, 'party'), code: text(code) } : null,
    members: list(raw.members, toMember),
  };
}

/**
 * Flags are on only for a real `true`, so 1 or 'true' reads as off. Consent works the other way
 * round: anything but 'off' means 'on'.
 */
export function parseSquad(sent: unknown): RoastSquadState {
  const raw = objectOf(sent);
  return {
    available: raw.available === true,
    week: text(raw.week),
    endsAt: text(raw.ends_at),
    optedIn: raw.opted_in === true,
    consent: raw.consent === 'off' ? 'off' : 'on',
    squad: isObject(raw.squad) ? toGroup(raw.squad) : null,
  };
}

/**
 * The order matters: an existing squad wins over withdrawn consent, and consent is checked before
 * `optedIn`.
 */
export function squadMode(state: RoastSquadState | null): 'unavailable' | 'squad' | 'consent_off' | 'waiting' | 'join' {
  if (!state?.available) return 'unavailable';
  if (state.squad) return 'squad';
  if (state.consent === 'off') return 'consent_off';
  return state.optedIn ? 'waiting' : 'join';
}

export function squadEndsLine(endsAt: string, now = Date.now()): string {
  // An unreadable date gives NaN, which fails `left > 0` just as a past date does. Whole days are
  // rounded down: 36 hours left reads as 1 more day, 20 hours as the last day.
  const left = Date.parse(endsAt) - now;
  if (!(left > 0)) return 'This week is over';
  const days = Math.floor(left / DAY_MS);
  return days ? `This squad runs ${days} more ${days === 1 ? 'day' : 'days'}` : 'Last day of this squad';
}

export const keepLine = (members: readonly RoastSquadMember[]): string =>
  `${members.filter(({ keep }) => keep).length} of ${members.length} want to keep the squad`;
