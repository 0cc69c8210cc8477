import { shuffle } from '@/core/chance';
import { isRecord } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';
import TONE_LINES from './content/tones.json';
import type { ResultTone } from './resultRecord';

const DEALT = 'qz.results.lines';

interface Tease {
  line: string;
  /** Call it once the line is on the screen. */
  heard: () => void;
}

/** The next line of a shuffled deck: none returns before all have been heard. */
export function teaseLine(tone: ResultTone | 'draw', seed: number): Tease {
  const lines = TONE_LINES[tone];
  const stored = readJson(DEALT);
  const decks = isRecord(stored) ? stored : {};
  const left: unknown[] = Array.isArray(decks[tone]) ? decks[tone] : [];
  const deck = left.filter((i): i is number => typeof i === 'number' && lines[i] !== undefined);
  const [first, ...rest] = deck.length > 0 ? deck : shuffle(lines.length, seed);
  return { line: lines[first!]!, heard: () => writeJson(DEALT, { ...decks, [tone]: rest }) };
}
