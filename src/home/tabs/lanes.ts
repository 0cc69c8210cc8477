/**
 * Broad interests. What a user roasts, plays and how old they are gives every lane a weight, and the
 * weights put first what they are likely to want.
 */

export const LANES = [
  'nostalgia', 'family', 'office', 'campus', 'cinema', 'cricket',
  'food', 'money', 'festivals', 'travel', 'tech', 'genz',
] as const; // prettier-ignore

export type Lane = (typeof LANES)[number];
/**
 * Holds a number for every lane, unlike a table row, where a lane left out counts as 0.
 */
export type LaneWeights = Readonly<Record<Lane, number>>;
type LaneRow = Readonly<Partial<Record<Lane, number>>>;
type LaneTable = Readonly<Record<string, LaneRow>>;

type LaneAge = 'under18' | '18-24' | '25-34' | '35+';

export interface LaneSignals {
  /** Whether the user allows personalised recommendations. */
  consent: boolean;
  /**
   * Topic slugs, the keys of `TOPIC_LANES`; one that isn't there adds nothing.
   */
  tags: readonly string[];
  ageBand: LaneAge | null;
  /** The latest first. */
  recentGames?: readonly string[];
  /**
   * Game ids, the keys of `GAME_LANES`. A favourite counts in full, a recent game by half.
   */
  favGames?: readonly string[];
}

/**
 * Read in two ways: a user's tag adds its row to the weights, and a topic to be ranked multiplies
 * its row with them.
 */
export const TOPIC_LANES: LaneTable = {
  '90s': { nostalgia: 3 },
  '80s': { nostalgia: 3, family: 1 },
  parents: { family: 2 },
  relatives: { family: 2 },
  family: { family: 3 },
  parenting: { family: 3 },
  boomers: { nostalgia: 1, family: 1 },
  college: { campus: 3, genz: 1 },
  hostel: { campus: 3, genz: 1 },
  exams: { campus: 2 },
  office: { office: 3 },
  money: { money: 3, office: 1 },
  bollywood: { cinema: 3 },
  tollywood: { cinema: 3 },
  kollywood: { cinema: 3 },
  mollywood: { cinema: 3 },
  sandalwood: { cinema: 3 },
  cinema: { cinema: 3 },
  cricket: { cricket: 3 },
  food: { food: 3 },
  traffic: { office: 1, travel: 1 },
  festivals: { festivals: 3, family: 1 },
  travel: { travel: 3 },
  genz: { genz: 3 },
  apps: { genz: 2, tech: 1 },
  ai: { tech: 3 },
  chatgpt: { tech: 2 },
  gemini: { tech: 2 },
};

export const GAME_LANES: LaneTable = {
  tambola: { family: 2, festivals: 1 },
  ludo: { family: 2 },
  snakes: { family: 2 },
  atlas: { family: 1, travel: 1 },
  bingo: { family: 2, festivals: 1 },
  'chits-kqtp': { nostalgia: 1, family: 1 },
  'party-npat': { nostalgia: 1, family: 1 },
  guess: { family: 1 },
  cricket: { cricket: 3 },
  auction: { cricket: 2 },
  'movie-auction': { cinema: 2 },
  'party-transify': { cinema: 1 },
  'todays-gk': { family: 1 },
  'cinema-daily': { cinema: 2 },
  'price-guess': { money: 1 },
  'sprint-chaos': { office: 2 },
  'bug-triage': { office: 2 },
  'bug-hunt': { tech: 2 },
  'snake-showdown': { genz: 2 },
  'auto-dash': { genz: 2 },
  'squish-masti': { genz: 2 },
  'catch-the-food': { genz: 1, food: 1 },
  'beat-drop': { genz: 2 },
  'snake-showdown-live': { genz: 2 },
};

/**
 * Only scores categories and never adds to the weights. An empty row scores 0 whatever the user
 * likes.
 */
export const BUZZ_CAT_LANES: LaneTable = {
  movies: { cinema: 3, nostalgia: 1 },
  music: { nostalgia: 1, genz: 1, cinema: 1 },
  food: { food: 3, festivals: 1 },
  apps: { genz: 2, tech: 1 },
  product: { money: 1, tech: 1 },
  games: { genz: 2 },
  tech: { tech: 3 },
  campus: { campus: 3 },
  college: { campus: 3 },
  cricket: { cricket: 3 },
  sports: { cricket: 1 },
  office: { office: 3, money: 1 },
  travel: { travel: 3 },
  relationships: { family: 1 },
  skincare: {},
  fashion: { genz: 1 },
};

/**
 * Age adds at most 1 to a lane, so a single topic with a 3 outweighs it.
 */
const AGE_LANES: Readonly<Record<LaneAge, LaneRow>> = {
  under18: { campus: 1, genz: 1 },
  '18-24': { campus: 1, genz: 1 },
  '25-34': { office: 1 },
  '35+': { family: 1, nostalgia: 1 },
};

const RECENT_COUNTED = 10;
const RECENT_FACTOR = 0.5;

/**
 * Looks at own keys only: a key such as `constructor` would otherwise find what every object
 * inherits instead of a row.
 */
const rowOf = (table: LaneTable, key: string): LaneRow => (Object.hasOwn(table, key) ? table[key]! : {});

/**
 * Sums the rows of all signals into a new object. The tag `cricket`, a recent `ludo` and the band
 * `35+` give cricket 3, family 2 (half of 2, plus 1) and nostalgia 1.
 */
export function laneWeights({ consent, tags, ageBand, recentGames = [], favGames = [] }: LaneSignals): LaneWeights {
  const weights = Object.fromEntries(LANES.map((lane) => [lane, 0])) as Record<Lane, number>;
  // With all weights at 0 every score is 0, so rankings keep the order they were given.
  if (!consent) return weights;
  const add = (row: LaneRow, factor = 1) => {
    for (const lane of LANES) weights[lane] += (row[lane] ?? 0) * factor;
  };
  for (const slug of tags) add(rowOf(TOPIC_LANES, slug));
  if (ageBand) add(AGE_LANES[ageBand]);
  // The cut keeps the latest games only because the list starts with them. Repeats count each
  // time: `ludo` three times gives family 3.
  for (const id of recentGames.slice(0, RECENT_COUNTED)) add(rowOf(GAME_LANES, id), RECENT_FACTOR);
  for (const id of favGames) add(rowOf(GAME_LANES, id));
  return weights;
}

/**
 * Multiplies lane by lane and adds up. For a user whose only tag is `money` (money 3, office 1),
 * the topic `money` scores 9 + 1 = 10 and `office` scores 3.
 */
export function laneScore(table: LaneTable, key: string, weights: LaneWeights): number {
  const row = rowOf(table, key);
  return LANES.reduce((sum, lane) => sum + weights[lane] * (row[lane] ?? 0), 0);
}

/** The highest score first; equals keep their order. */
export function ranked<Item>(items: readonly Item[], scoreOf: (item: Item) => number): Item[] {
  // Each score is worked out once, before sorting, and the sort works on a new array, so `items`
  // stays as it was. Equals keep their order because the language's sort is stable.
  return items
    .map((item) => ({ item, score: scoreOf(item) }))
    .sort((a, b) => b.score - a.score)
    .map(({ item }) => item);
}

export const rankFeedTopics = (topics: readonly string[], weights: LaneWeights): string[] =>
  ranked(topics, (slug) => laneScore(TOPIC_LANES, slug, weights));

/** An entry without an id stands for all categories and stays in front. */
export function rankBuzzCats<Category extends { id: string | null }>(
  categories: readonly Category[],
  weights: LaneWeights,
): Category[] {
  // Entries without an id are taken out before scoring, since the table can only be read by id.
  return [
    ...categories.filter(({ id }) => id === null),
    ...ranked(
      categories.filter(({ id }) => id !== null),
      ({ id }) => laneScore(BUZZ_CAT_LANES, id!, weights),
    ),
  ];
}

/**
 * Bound at both ends, so a date with a time behind it doesn't match and gives no age.
 */
const BIRTH = /^(\d{4})-(\d\d)-(\d\d)$/;
const OLDEST = 120;

/** Full years on the UTC date of `now`; null for a text that is no birth date. */
export function ageAt(birth: string | null | undefined, now: number): number | null {
  const match = BIRTH.exec(birth ?? '');
  if (!match) return null;
  const [year, month, day] = match.slice(1).map(Number) as [number, number, number];
  const today = new Date(now);
  // Month and day become one number that can be compared: a birthday on 15 March is 315, so on 14
  // March (314) it is still to come and a year is taken off. For 29 February (229) it counts as
  // reached on 1 March (301) in a common year.
  const birthdayToCome = (today.getUTCMonth() + 1) * 100 + today.getUTCDate() < month * 100 + day;
  const age = today.getUTCFullYear() - year - (birthdayToCome ? 1 : 0);
  // A birth in the future gives a negative age and ends as null, as does an age above 120.
  return age >= 0 && age <= OLDEST ? age : null;
}

/**
 * The limits rise, so each check needs only its upper end, which belongs to the next band: 24 is
 * `18-24`, 25 is `25-34`. Without an age there is no band, and `laneWeights` adds nothing for it.
 */
export function ageBandOf(birth: string | null | undefined, now: number): LaneAge | null {
  const age = ageAt(birth, now);
  if (age === null) return null;
  if (age < 18) return 'under18';
  if (age < 25) return '18-24';
  return age < 35 ? '25-34' : '35+';
}
