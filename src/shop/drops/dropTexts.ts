import type { ShopDrop } from '@/core/rest/apiShop';
import { twoDigits } from '@/core/time';

const DEFAULT_RULES =
  'No purchase necessary. One free entry per day per account. Shop purchases add bonus entries. Winner is picked by an audited random draw.';

export function countdownText(ms: number): string {
  const seconds = Math.floor(Math.max(0, ms) / 1000);
  const [d, h, m, s] = [Math.floor(seconds / 86_400), Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60];
  return d >= 1 ? `${d}d ${twoDigits(h)}h ${twoDigits(m)}m` : [h, m, s].map(twoDigits).join(':');
}

/** A chance from 0 to 1. */
export function pct(chance: number): string {
  if (chance <= 0) return '0%';
  return chance < 0.001 ? '<0.1%' : `${(chance * 100).toFixed(chance < 0.1 ? 1 : 0)}%`;
}

export const rulesText = (rules?: string | null, caps?: Pick<ShopDrop, 'referral_bonus_cap' | 'max_entries_per_user'>): string =>
  (rules?.trim() || DEFAULT_RULES) +
  (caps ? `\n\nReferral bonus capped at ${caps.referral_bonus_cap} entries. Max ${caps.max_entries_per_user} entries per person.` : '');

export type DropKind = 'live' | 'upcoming' | 'past';
type Listed = Pick<ShopDrop, 'status' | 'i_won' | 'winner_username' | 'my_entries'>;

/** How a drop ended, or that it is about to. */
function resultText({ status, i_won, winner_username }: Listed): string {
  if (i_won) return 'You won! Check your inbox.';
  if (winner_username) return `Winner: @${winner_username}`;
  return status === 'drawn' ? 'Winner drawn' : 'Entries closed · drawing soon';
}

export function miniDropStatus(d: Listed, kind: DropKind, { done, label }: { done: boolean; label: string }): string {
  if (kind === 'past') return resultText(d);
  if (kind === 'upcoming') return done ? 'Opening now' : `Opens in ${label}`;
  return `${d.my_entries} ${d.my_entries === 1 ? 'entry' : 'entries'} · ${done ? 'entries closed' : `ends in ${label}`}`;
}

/** What stands under a drop that takes no more entries. */
export const closedHint = (d: Listed): string => (d.status === 'drawn' ? resultText(d) : 'Entries are closed. Winner announced soon.');

/**
 * By the clock, whatever the server said a while ago (at `asked`); what closes or opens first comes first. A drop whose time
 * has come since then is opening until the server says that it is live.
 */
export function dropLists<Drop extends Pick<ShopDrop, 'status' | 'starts_at' | 'ends_at'>>(drops: readonly Drop[], now: number, asked = now): Record<DropKind, Drop[]> {
  const soonest = (time: 'starts_at' | 'ends_at') => (a: Drop, b: Drop) => Date.parse(a[time]) - Date.parse(b[time]);
  const upcoming = drops.filter(({ status, starts_at }) => status !== 'drawn' && Date.parse(starts_at) > (status === 'live' ? now : asked));
  const live = drops.filter((drop) => drop.status === 'live' && Date.parse(drop.ends_at) > now && !upcoming.includes(drop));
  const past = drops.filter((drop) => !live.includes(drop) && !upcoming.includes(drop));
  return { live: live.sort(soonest('ends_at')), upcoming: upcoming.sort(soonest('starts_at')), past: past.sort(soonest('ends_at')).toReversed() };
}
