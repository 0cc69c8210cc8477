/*
 * Sorts the live games it is given into fixed groups and gathers the others at the end.
 */
import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import type { GridGroup } from '../grid/gridRows';

/**
 * The order of the ids is the order of the tiles. An id should stand in one group, or its game
 * would be shown twice.
 */
const LIVE_GROUPS = [
  ['Bring the board out', 'Small squads. Familiar games, fresh rivalries.', ['ludo', 'snakes', 'snake-showdown-live', 'boxes']],
  [
    'Group-chat chaos',
    'Draw, bluff, match chits or put a friend on trial.',
    ['draw', 'party-imposter', 'chits-kqtp', 'chits-sitarama', 'chits-four', 'chits-jodi', 'chits-mayhem', 'roast-court'],
  ],
  [
    'Fast minds, faster fingers',
    'Word races, quick guesses and a ticking bomb.',
    ['party-npat', 'party-topten', 'party-transify', 'party-bomb', 'atlas', 'guess'],
  ],
  ['Full house', 'Up to 50 players. Numbers or real-life moments.', ['tambola', 'bingo']],
  ['Match day', 'Cricket calls and play-money bidding.', ['cricket', 'auction']],
] as const;

/** Live games by mood; whatever has none yet comes last. */
export function liveGroups(games: readonly CatalogueGame[]): GridGroup[] {
  const named = new Set<string>(LIVE_GROUPS.flatMap(([, , ids]) => ids));
  // An id with no matching game adds [], which flatMap drops, so a group can end up empty but is
  // still returned.
  const groups = LIVE_GROUPS.map(([title, sub, ids]) => ({
    key: title,
    title,
    sub,
    live: true,
    games: ids.flatMap((id) => games.find((game) => game.id === id) ?? []),
  }));
  // Checked against the whole table, so a new live game shows up under 'More rooms' until its id
  // is added to a group.
  const rest = games.filter(({ id }) => !named.has(id));
  return [...groups, { key: 'more', title: 'More rooms', sub: 'Fresh games to play with your crew.', live: true, games: rest }];
}
