/*
 * Builds the film and song tiles for one region and one kind, and puts them into groups for the
 * grid.
 */
import type { CatalogueGame } from '../../catalogue/CatalogueGame';
import { deckTile } from '../../catalogue/deckTile';
import { type CinemaRegion, cinemaGamesFor, type LaunchGame } from '../../catalogue/launchGames';
import { isPlayable } from '../../catalogue/playable';
import { MOVIE_AUCTION_TILE } from '../../catalogue/sections';
import type { GridGroup } from '../grid/gridRows';

/**
 * The ids are matched against the kind of each launch game, so they have to stay the same as the
 * values used there.
 */
export const CINEMA_KINDS = [
  { id: 'movies', label: 'Movies', line: 'Clues, emoji and acting', round: 'Your movie round' },
  { id: 'songs', label: 'Songs', line: 'Song emoji and singing', round: 'Your music round' },
] as const;

export type CinemaKind = (typeof CINEMA_KINDS)[number];

/**
 * Spread first, so the range from the spec replaces any players text of the deck tile: 2 and 8
 * become "2–8".
 */
const tileOf = (game: LaunchGame): CatalogueGame => ({ ...deckTile(game), players: `${game.spec.minPlayers}–${game.spec.maxPlayers}` });

export const cinemaTiles = (region: CinemaRegion, kind: CinemaKind): CatalogueGame[] =>
  cinemaGamesFor(region)
    .filter((game) => game.kind === kind.id && isPlayable(game.id))
    .map(tileOf);

/**
 * The auction group does not depend on region or kind; while its tile is marked soon it stays in
 * the list without games.
 */
export const cinemaGroups = (region: CinemaRegion, kind: CinemaKind): GridGroup[] => [
  { key: `${region}-${kind.id}`, title: kind.round, sub: 'One phone, teams in the same room.', games: cinemaTiles(region, kind) },
  { key: 'auction', title: 'Build your box-office squad', sub: 'Live bidding with 2–4 friends.', games: MOVIE_AUCTION_TILE.soon ? [] : [MOVIE_AUCTION_TILE] },
];
