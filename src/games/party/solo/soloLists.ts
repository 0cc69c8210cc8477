import { createChance } from '@/core/chance';
import { objectOf, str, texts } from '@/core/records/readers';
import { getWith } from '@/core/rest/calls';
import { readJson, writeJson } from '@/core/storedJson';
import { dailyItems } from '@/games/puzzles/dailyChance';
import { istDateKey } from '@/games/puzzles/dayKeys';
import { freshFirst } from '@/games/rooms/freshFirst';
import type { TtCategory } from '@/games/top-ten/topTenCategories';
import { validateTopTenList } from '@/games/top-ten/topTenList';
import { type SeedList, TOP10_SEED } from '@/games/top-ten/topTenSeed';
import { soloListPath } from './soloRoute';

const RECENT = 'qz.top10.solo.recent.v1';
const BEST = 'qz.top10.solo.best.v1';
const KEPT = 30;

const recentIds = (): string[] => texts(readJson(RECENT));

/** The newest first, each once. */
export const keepPlayed = (id: string): void => void writeJson(RECENT, [id, ...recentIds().filter((other) => other !== id)].slice(0, KEPT));

export const bestSolo = (): number => {
  const best = readJson(BEST);
  return typeof best === 'number' && Number.isFinite(best) ? best : 0;
};
export const keepBest = (score: number): void => void writeJson(BEST, score);

/** What the server sent, if it can be played. */
function playable(value: unknown): SeedList | null {
  const result = validateTopTenList(value);
  const id = str(objectOf(value).id);
  return result.ok && id ? { id, ...result.value } : null;
}

/** One of the lists that came with the game; the list of the day is everybody's. */
function ownList(category: TtCategory | null, daily: boolean, recent: readonly string[]): SeedList {
  if (daily) return dailyItems(TOP10_SEED, 'top-ten', istDateKey())[0]!;
  const wanted = TOP10_SEED.filter((list) => !category || list.category === category);
  const seen = new Set(recent.toReversed());
  return freshFirst(wanted, ({ id }) => id, { chance: createChance(Date.now()), seen })[0]!;
}

/** A list to play. Without a good one from the server it is one of our own. */
export async function fetchList(category: TtCategory | null, daily: boolean): Promise<SeedList> {
  const recent = recentIds();
  const params = { category: category ?? undefined, daily: daily ? '1' : undefined, exclude: recent.join(',') || undefined };
  const list = await getWith(soloListPath(), params).then((answer) => playable(answer.list), () => null);
  return list ?? ownList(category, daily, recent);
}
