/*
 * Turns games into searchable entries, scores them against typed text and ranks them. Names,
 * aliases and tags are normalised when an entry is made and the query when it is scored, so both
 * sides are compared in the same form. A score is a bonus for the whole text plus one for each
 * word, and a word that matches nothing usually rules the game out. Facets filter before any
 * scoring.
 */
import type { CatalogueGame } from '../CatalogueGame';

/** A game with everything that one may type to find it, normalised once. */
export interface SearchEntry extends CatalogueGame {
  section: string;
  sectionName: string;
  /**
   * The normalised name; words holds the same split at spaces, and d is the normalised
   * description.
   */
  n: string;
  words: readonly string[];
  aliases: readonly string[];
  /** The aliases' words, since most tests ask for those. */
  aliasWords: readonly string[];
  tags: readonly string[];
  d: string;
  minPlayers: number;
  /** 99 where there is no limit. */
  maxPlayers: number;
  /**
   * Null when the time names no minutes, as in "75 sec".
   */
  minutes: number | null;
}

const ONE_PHONE = ['party', 'cinema', 'together'];

const FACET_RULES = [
  { id: 'solo', label: 'Solo', passes: ({ minPlayers }: SearchEntry) => minPlayers <= 1 },
  { id: 'two', label: '2 players', passes: ({ minPlayers, maxPlayers }: SearchEntry) => minPlayers <= 2 && maxPlayers >= 2 },
  { id: 'group', label: 'Groups 3+', passes: ({ maxPlayers }: SearchEntry) => maxPlayers >= 3 },
  {
    id: 'quick',
    label: 'Under 5 min',
    // Times without minutes pass if they are given in seconds; 5 minutes pass, 6 don't.
    passes: ({ minutes, time }: SearchEntry) => (minutes === null ? /\d\s*sec/i.test(time) : minutes <= 5),
  },
  { id: 'live', label: 'Live rooms', passes: ({ section }: SearchEntry) => section === 'live' },
  { id: 'onephone', label: 'One phone', passes: ({ section }: SearchEntry) => ONE_PHONE.includes(section) },
  { id: 'couples', label: 'Couples', passes: ({ section }: SearchEntry) => section === 'couples' },
  { id: 'daily', label: 'Daily', passes: ({ section }: SearchEntry) => section === 'daily' },
] as const;

export const FACETS: readonly { id: string; label: string }[] = FACET_RULES;

export const facetOk = (facet: string, entry: SearchEntry): boolean => FACET_RULES.find(({ id }) => id === facet)?.passes(entry) ?? false;

/** Small letters, digits, plus signs and Indian scripts; everything else is a space or nothing. */
export const norm = (text: string): string =>
  text
    .toLowerCase()
    .normalize('NFKD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/[^\u0900-\u0dffa-z0-9+ ]+/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();

/**
 * "2–4" gives 2 and 4, "2" gives 2 and 2, "3+" gives 3 and 99. A text without digits, such as
 * "all", means anyone: 1 and 99.
 */
export function parsePlayers(text: string): [smallest: number, largest: number] {
  if (/solo/i.test(text)) return [1, 1];
  const [first, second] = (text.match(/\d+/g) ?? []).map(Number);
  if (first === undefined) return [1, 99];
  return [first, text.includes('+') ? 99 : (second ?? first)];
}

/**
 * Takes the number right before "min", so "45 sec – 2 min" gives 2, the upper end.
 */
export function parseMinutes(text: string): number | null {
  const minutes = /(\d+)\s*min/.exec(text)?.[1];
  return minutes === undefined ? null : Number(minutes);
}

export function makeEntry(
  game: CatalogueGame,
  section: string,
  sectionName: string,
  aliases: readonly string[],
  tags: readonly string[],
): SearchEntry {
  const n = norm(game.name);
  const names = aliases.map(norm);
  const [minPlayers, maxPlayers] = parsePlayers(game.players);
  return {
    ...game,
    section,
    sectionName,
    n,
    words: n.split(' '),
    aliases: names,
    aliasWords: names.flatMap((name) => name.split(' ')),
    tags: [...new Set(tags.map(norm))],
    d: norm(game.desc),
    minPlayers,
    maxPlayers,
    minutes: parseMinutes(game.time),
  };
}

/** Equal, or one letter apart: replaced, added, left out, or swapped with its neighbour. */
function nearly(a: string, b: string): boolean {
  if (a === b) return true;
  if (Math.abs(a.length - b.length) > 1) return false;
  let i = 0;
  let j = 0;
  let edits = 0;
  while (i < a.length && j < b.length) {
    if (a[i] === b[j]) {
      i += 1;
      j += 1;
      continue;
    }
    edits += 1;
    if (edits > 1) return false;
    // With "lduo" and "ludo", d and u cross over, so both sides skip two letters for a single
    // edit.
    const swapped = a.length === b.length && a[i + 1] === b[j] && a[i] === b[j + 1];
    // Only the longer text moves on when lengths differ: in "luddo" against "ludo" the extra d is
    // skipped and the o's meet again. With equal lengths both move.
    if (a.length >= b.length) i += swapped ? 2 : 1;
    if (b.length >= a.length) j += swapped ? 2 : 1;
  }
  // A letter left over at the end counts as an edit as well.
  return edits + (a.length - i) + (b.length - j) <= 1;
}

/** Its letters come in that order, with others between them. */
function subsequence(token: string, text: string): boolean {
  let at = 0;
  for (let i = 0; i < text.length && at < token.length; i += 1) if (text[i] === token[at]) at += 1;
  return at === token.length;
}

/**
 * Gives the best single match of one word. Each check runs only if it could raise the score, so a
 * hit in the name outranks the same hit in an alias, tag or description.
 */
function tokenScore(token: string, { n, words, aliases, aliasWords, tags, d }: SearchEntry): number {
  // One or two letters would turn up in almost any description, so the loosest checks need three.
  const long = token.length >= 3;
  let best = 0;
  if (words.includes(token)) best = 70;
  else if (words.some((word) => word.startsWith(token))) best = 60;
  else if (n.includes(token)) best = 45;
  if (best < 65 && aliases.includes(token)) best = 65;
  if (best < 50 && aliasWords.some((word) => word.startsWith(token))) best = 50;
  if (best < 40 && tags.includes(token)) best = 40;
  if (best < 38 && aliases.some((alias) => alias.includes(token))) best = 38;
  if (best < 30 && long && tags.some((tag) => tag.startsWith(token))) best = 30;
  if (best < 18 && long && d.includes(token)) best = 18;
  if (best > 0) return best;
  // Misspellings count only from four letters on and only when nothing matched directly; in
  // shorter words one changed letter too often makes another word.
  if (token.length >= 4) {
    const near = (word: string) => nearly(token, word);
    if (words.some(near) || aliasWords.some(near)) return 32;
    if (tags.some(near)) return 22;
  }
  // The last resort: "snkldr" runs through "snakesladders" in order.
  return long && subsequence(token, n.replaceAll(' ', '')) ? 12 : 0;
}

function wholeScore(q: string, { n, aliases }: SearchEntry): number {
  if (n === q) return 200;
  if (n.startsWith(q)) return 120;
  if (aliases.includes(q)) return 150;
  if (aliases.some((alias) => alias.startsWith(q))) return 90;
  // For phrases only, as a single word inside the name is already scored by tokenScore.
  return q.includes(' ') && n.includes(q) ? 80 : 0;
}

/** From here on what matched already is enough, whatever follows. */
const ENOUGH = 90;

/**
 * Expects a query that is already normalised and not empty.
 */
function scoreNormed(q: string, entry: SearchEntry): number {
  let score = wholeScore(q, entry);
  for (const token of q.split(' ')) {
    const found = tokenScore(token, entry);
    // Judged by what was gathered so far, so word order matters: an unknown word in front finds
    // nothing gathered but the bonus for the whole text.
    if (found === 0) return score >= ENOUGH ? score : 0;
    score += found;
  }
  return score;
}

/** How well a game answers what was typed; 0 when it doesn't. */
export function scoreEntry(query: string, entry: SearchEntry): number {
  const q = norm(query);
  return q ? scoreNormed(q, entry) : 0;
}

export function rankEntries(entries: readonly SearchEntry[], query: string, facets: readonly string[] = [], limit = 60): SearchEntry[] {
  const kept = entries.filter((entry) => facets.every((facet) => facetOk(facet, entry)));
  const q = norm(query);
  // Without a query nothing is scored, and the entries keep the order they came in.
  if (!q) return kept.slice(0, limit);
  return kept
    .map((entry) => ({ entry, score: scoreNormed(q, entry) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score || a.entry.name.localeCompare(b.entry.name))
    .slice(0, limit)
    .map(({ entry }) => entry);
}
