import { useKeyedState } from '@/ui/useKeyedState';
import { usePoll } from '@/ui/usePoll';
import { type Giveaway, isRunning } from './giveaway';
import { GiveawayApi, refreshGiveaways } from './GiveawayApi';
import { chanceOf, formatChance } from './rules/standing';

const LIVE_POLL_MS = 15_000;

/** The numbers of a giveaway on show, kept fresh while somebody looks. They never fall below the user's own entries. */
export function useLiveGiveaway(giveaway: Giveaway | null) {
  const id = giveaway?.id;
  const [counts, setCounts] = useKeyedState<{ totalEntries: number; entrants: number } | null>(id, null);

  const ask = async () => {
    if (!giveaway) return;
    const fresh = await GiveawayApi.live(giveaway.id);
    setCounts(fresh);
    // It has opened or closed, and with it what the user may do.
    if (fresh.status && fresh.status !== giveaway.status) refreshGiveaways();
  };
  usePoll(ask, LIVE_POLL_MS, giveaway !== null && isRunning(giveaway));

  const mine = giveaway?.mine.total ?? 0;
  const totalEntries = Math.max(counts?.totalEntries ?? giveaway?.totalEntries ?? 0, mine);
  const entrants = Math.max(counts?.entrants ?? giveaway?.entrants ?? 0, mine > 0 ? 1 : 0);
  const chance = chanceOf(mine, totalEntries);
  return { totalEntries, entrants, chance, chanceLabel: formatChance(chance) };
}
