/*
 * Shapes raw rows into ranked fans, and two colleges' karma into a battle with percents and a
 * leader. Fans are not sorted here: their ranks follow the order of the rows.
 */
import { num, numOrNull, type Raw, text } from '@/core/records/readers';
import { pollPercents } from './percents';
import { tribeLabel } from './tribes';

export interface AddaFan {
  rank: number;
  username: string;
  avatar_url: string | null;
  karma: number;
  tribe: string | null;
  top_fan: boolean;
}

interface BattleSide {
  name: string;
  karma: number;
}

export interface CollegeBattle<Side extends BattleSide = BattleSide> {
  week: string;
  a: Side & { pct: number };
  b: Side & { pct: number };
  leader: 'a' | 'b' | 'tie';
}

/**
 * Rows without a username are dropped before the limit and the ranks, so they neither use up
 * places nor leave gaps.
 */
export function shapeTopFans(rows: readonly Raw[], limit = 50): AddaFan[] {
  return rows
    .filter(({ username }) => text(username))
    .slice(0, limit)
    .map(({ username, avatar_url, department, batch_year, karma, top_fan }, i) => ({
      rank: i + 1,
      username: text(username),
      avatar_url: typeof avatar_url === 'string' ? avatar_url : null,
      karma: Math.max(0, Math.round(num(karma))),
      tribe: text(department) ? tribeLabel(text(department), numOrNull(batch_year)) : null,
      top_fan: top_fan === true,
    }));
}

/** Two colleges and how they share this week's karma. */
export function shapeBattle<Side extends BattleSide>(week: string, a: Side, b: Side): CollegeBattle<Side> {
  // pollPercents gives 0 and 0 when there is nothing to share, so a sum of 0 is set to 50-50 here.
  const shares = a.karma + b.karma === 0 ? [50, 50] : pollPercents([a, b].map(({ karma }) => Math.max(0, karma)));
  // Compares karma, not percents: 1000 against 1001 shows 50-50, yet b leads.
  const leader = a.karma === b.karma ? 'tie' : a.karma > b.karma ? 'a' : 'b';
  return { week, a: { ...a, pct: shares[0]! }, b: { ...b, pct: shares[1]! }, leader };
}
