/*
 * Hands out one top ten list for solo play, either the list of the day or a random one that
 * follows the phone's wishes.
 */
import { createChance } from '@/core/chance';
import { soloListPath } from '@/games/party/solo/soloRoute';
import { dailyItems } from '@/games/puzzles/dailyChance';
import { istDateKey } from '@/games/puzzles/dayKeys';
import { pickTopTenIds } from '@/games/top-ten/pickTopTenIds';
import { ttCategory } from '@/games/top-ten/topTenCategories';
import { TOP10_SEED } from '@/games/top-ten/topTenSeed';
import { serverNow } from '../../clock';
import { asker, type Services } from '../../services';

/** A list for somebody who plays alone. That of the day is the same for everybody, whatever they have played. */
export function topTenSolo({ app }: Services): void {
  // Made once and shared, so each request goes on in the sequence instead of starting it again.
  const { below } = createChance(Date.now());
  app.get(soloListPath.pattern, (c) => {
    asker(c);
    const { category, daily, exclude = '' } = c.req.query();
    // Category and exclusions are ignored here, or people would get different lists.
    if (daily === '1') return c.json({ list: dailyItems(TOP10_SEED, 'top-ten', istDateKey(serverNow()))[0] });
    // An unknown or missing category leaves all lists in.
    const wanted = TOP10_SEED.filter((list) => !ttCategory(category) || list.category === ttCategory(category));
    // The server keeps no history of solo lists, so each counts as unplayed and the phone names in
    // `exclude` those it has had.
    const [id] = pickTopTenIds(wanted.map((list) => ({ id: list.id, played: 0 })), exclude.split(',').reverse(), 1, below);
    return c.json({ list: TOP10_SEED.find((list) => list.id === id) });
  });
}
