/*
 * Turns somebody's interest signals into an order for the games screen: which blocks, games and
 * browse chip come first. `playPlan` weighs the lanes and ranks each group by the weights, and
 * falls back to one fixed plan when it has nothing to go by. `bringForward` then applies such a
 * list of ids to the actual items.
 */
import { GAME_LANES, LANES, type LaneSignals, laneScore, laneWeights, ranked } from '../tabs/lanes';

/** In which order the games are offered to somebody. */
export interface PlayPlan {
  blocks: readonly PlayBlock[];
  /** Games to show first among the live ones, and among the quick ones. */
  liveFirst: readonly string[];
  quickFirst: readonly string[];
  /** The browse chip that is chosen at first. */
  chip: PlayChip;
  couplesEarly: boolean;
}

const BLOCK_LANES = {
  quick: { genz: 2, tech: 1, campus: 1 },
  friends: { family: 2, nostalgia: 1, festivals: 1, cricket: 1 },
  together: { office: 2, campus: 2 },
};

/** Of equals the first wins. */
const CHIP_LANES = {
  cinema: { cinema: 3 },
  daily: { family: 1, nostalgia: 1, money: 1, office: 1 },
  life: { food: 3 },
  brain: { genz: 2 },
  live: { family: 1 },
  together: { office: 1 },
  party: { festivals: 1 },
};

/**
 * `party` has no lanes, so it is never ranked; `playPlan` puts it last.
 */
type PlayBlock = keyof typeof BLOCK_LANES | 'party';
type PlayChip = keyof typeof CHIP_LANES;

export const DEFAULT_PLAY_PLAN: PlayPlan = {
  blocks: ['quick', 'friends', 'together', 'party'],
  liveFirst: [],
  quickFirst: [],
  chip: 'cinema',
  couplesEarly: false,
};

/**
 * Added to the lane score of a favourite or recent game. A known game that no lane favours still
 * gets 4, and so passes the filter for scores above zero.
 */
const KNOWN_BONUS = 4;
const FIRST_GAMES = 4;
const RECENT_COUPLES = 5;

const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

export function playPlan(signals: LaneSignals, { liveIds, quickIds }: Record<'liveIds' | 'quickIds', readonly string[]>): PlayPlan {
  const weights = laneWeights(signals);
  // Without consent the signals must not shape the plan. With no lane weight at all, known games
  // don't count either.
  if (!signals.consent || LANES.every((lane) => weights[lane] === 0)) return DEFAULT_PLAY_PLAN;

  const { favGames = [], recentGames = [] } = signals;
  const known = new Set([...favGames, ...recentGames]);
  const gameScore = (id: string) => laneScore(GAME_LANES, id, weights) + (known.has(id) ? KNOWN_BONUS : 0);
  const first = (ids: readonly string[]) =>
    ranked(
      ids.filter((id) => gameScore(id) > 0),
      gameScore,
    ).slice(0, FIRST_GAMES);
  const chipScore = (chip: PlayChip) => laneScore(CHIP_LANES, chip, weights);
  // The table is never empty, so there is always a first chip. It may have scored 0, which is why
  // the score is checked again below.
  const [chip] = ranked(keysOf(CHIP_LANES), chipScore) as [PlayChip];

  // `couplesEarly` looks at all favourites but just the first five recent games.
  return {
    blocks: [...ranked(keysOf(BLOCK_LANES), (block) => laneScore(BLOCK_LANES, block, weights)), 'party'],
    liveFirst: first(liveIds),
    quickFirst: first(quickIds),
    chip: chipScore(chip) > 0 ? chip : DEFAULT_PLAY_PLAN.chip,
    couplesEarly: [...favGames, ...recentGames.slice(0, RECENT_COUPLES)].some((id) => id.startsWith('couples')),
  };
}

/** The items of these ids first, in the order of the ids. */
export function bringForward<Item extends { id: string }>(items: readonly Item[], ids: readonly string[]): Item[] {
  // Ids without an item are dropped: items a, b, c with ids c, x, a give c, a, b. Ids should be
  // distinct, as a repeated one brings its item twice.
  const chosen = ids.flatMap((id) => items.find((item) => item.id === id) ?? []);
  return [...chosen, ...items.filter(({ id }) => !ids.includes(id))];
}
