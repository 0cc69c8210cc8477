/*
 * Keeps this game's choices and progress in the key-value store and deals out its texts at random.
 * Values read back are checked before use, so an unknown mode or a locked ribbon falls back to a
 * default. The piles that draw deals from live in module memory and outlast a round, but not a
 * restart of the app.
 */
import type { MiniDifficulty } from '../minigames/miniGames';
import { type Rand, shuffled } from '../minigames/miniChance';
import { store } from '../minigames/progress';
import { LINES } from './content/lines';
import { STORIES } from './content/stories';
import { TAK_RIBBONS, type TakLine, type TakRibbon, takRibbonUnlocked } from './takRules';

const MODE_KEY = 'qz.mini.tak-tak-type.mode';
export const RIBBON_KEY = 'qz.mini.tak-tak-type.ribbon';
const LINES_KEY = 'qz.mini.tak-tak-type.lines';

export type TakMode = 'timed' | 'zen';
export const takSavedMode = (): TakMode => (store.get(MODE_KEY) === 'zen' ? 'zen' : 'timed');
export const saveTakMode = (mode: TakMode): void => store.set(MODE_KEY, mode);

/** Lines typed in all rounds so far. */
export function takLifetimeLines(): number {
  const count = Number.parseInt(store.get(LINES_KEY) ?? '', 10);
  // A missing or unreadable count parses to NaN, which fails this comparison and so counts as
  // zero.
  return count > 0 ? count : 0;
}
export const countTakLine = (): void => store.set(LINES_KEY, String(takLifetimeLines() + 1));

/** A ribbon of somebody else, or one that no longer exists, gives way to the first. */
export function takSavedRibbon(): TakRibbon {
  const id = store.get(RIBBON_KEY);
  const saved = TAK_RIBBONS.find((ribbon) => ribbon.id === id);
  return saved && takRibbonUnlocked(saved, takLifetimeLines()) ? saved : TAK_RIBBONS[0]!;
}

const waiting = new Map<string, unknown[]>();

/** Everything comes once before anything comes again, also over several rounds. */
function draw<Item>(name: string, all: readonly Item[], rand: Rand): Item {
  let left = waiting.get(name) as Item[] | undefined;
  // A pile is refilled only once it is empty. The pop below shortens the very array held in the
  // map, so the next round goes on from there.
  if (!left?.length) {
    left = shuffled(rand, all);
    waiting.set(name, left);
  }
  return left.pop()!;
}

export const drawLine = (level: MiniDifficulty, rand: Rand): TakLine => {
  const text = draw(level, LINES[level], rand);
  // The text is its own id, so ids stay distinct only while no text is listed twice.
  return { id: text, text };
};

export function drawStory(rand: Rand): { name: string; lines: TakLine[] } {
  const { name, lines } = draw('stories', STORIES, rand);
  return { name, lines: lines.map((text) => ({ id: text, text })) };
}
