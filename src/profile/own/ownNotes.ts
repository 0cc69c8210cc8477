/*
 * Words what the owner is told: a note on league and streak, and the profile details still
 * missing.
 */
import type { PlayStreak, WeeklyLeague } from '@/core/play/engage';
import type { OwnProfile } from '@/core/records/profile';

/** What the own profile tells its owner. */

export function leagueNote(
  league: Pick<WeeklyLeague, 'rank'> | undefined,
  streak: Pick<PlayStreak, 'atRisk' | 'freezes'> | undefined,
): string | undefined {
  if (streak?.atRisk) return 'play today to keep your streak';
  // A rank that is null, 0 or absent gives an empty string, which the filter below drops along
  // with its separator.
  const rank = league?.rank ? `#${league.rank}` : '';
  const freezes = streak && streak.freezes > 0 ? `${streak.freezes} freeze${streak.freezes === 1 ? '' : 's'}` : '';
  return [rank, freezes].filter(Boolean).join(' · ') || undefined;
}

type Detail = 'city' | 'languages' | 'birthday';

export function missingDetails(me: Pick<OwnProfile, 'city' | 'state' | 'languages' | 'birth_date'> | null): Detail[] {
  if (!me) return [];
  const missing: Detail[] = [];
  // Either half missing asks for the city.
  if (!me.city || !me.state) missing.push('city');
  if (!me.languages?.length) missing.push('languages');
  if (!me.birth_date) missing.push('birthday');
  return missing;
}

/**
 * Joining three would repeat the "&", so that case has its own text.
 */
export const detailsText = (missing: readonly Detail[]): string =>
  missing.length === 3 ? 'birthday, city & languages' : missing.join(' & ');
