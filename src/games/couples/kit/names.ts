import { isRemembered, remember } from '@/core/remembered';
import { readJson, writeJson } from '@/core/storedJson';
import { couplesName } from '../rules/basics';

export type Pair = [string, string];

const NAMES_KEY = 'couples.names';
const ASKED_KEY = 'couples.named';
const EMOJI_KEY = 'couples.emoji';

export const FALLBACK_NAMES: Pair = ['Partner A', 'Partner B'];
const FACES: Pair = ['🦚', '🥭'];

function pairOf(key: string): readonly unknown[] {
  const stored = readJson(key);
  return Array.isArray(stored) ? stored : [];
}

/** As they were typed, without gaps. */
export const settledNames = ([a, b]: readonly unknown[]): Pair => [
  (typeof a === 'string' && a.trim()) || FALLBACK_NAMES[0],
  (typeof b === 'string' && b.trim()) || FALLBACK_NAMES[1],
];

export const loadNames = (): Pair => settledNames(pairOf(NAMES_KEY));

/** Whom a link from `sender` is for, whichever of the two stands first on this phone. */
export const askedBy = (sender: string, known: Pair): string => known.find((name) => couplesName(name, '') !== sender) ?? known[1];

export const saveNames = (names: Pair): void => void writeJson(NAMES_KEY, names);

/** The two said who they are, or were asked and kept "Partner B". */
export const namesKnown = (): boolean => isRemembered(ASKED_KEY) || loadNames().every((name, i) => name !== FALLBACK_NAMES[i]);

/** What stands in the fields when they go on counts as their answer. */
export function settleNames(names: Pair): Pair {
  const settled = settledNames(names);
  saveNames(settled);
  remember(ASKED_KEY);
  return settled;
}

export function loadFaces(): Pair {
  const [a, b] = pairOf(EMOJI_KEY);
  return [typeof a === 'string' && a ? a : FACES[0], typeof b === 'string' && b ? b : FACES[1]];
}

export const saveFaces = (faces: Pair): void => void writeJson(EMOJI_KEY, faces);
