import type { CinemaRegion } from '@/games/catalogue/launchGames';
import type { GameCard } from '@/games/catalogue/spec/GameSpec';
import type { CuratedFilm, CuratedSong } from './curatedCards';

/** The films, songs and letters of one film industry; the best known ones first. */
export interface Industry {
  films: readonly CuratedFilm[];
  songs: readonly CuratedSong[];
  antakshari: readonly GameCard[];
}

const LOADERS: Record<CinemaRegion, () => Promise<{ default: unknown }>> = {
  bollywood: () => import('./content/bollywood.json'),
  tollywood: () => import('./content/tollywood.json'),
  kollywood: () => import('./content/kollywood.json'),
  hollywood: () => import('./content/hollywood.json'),
};

/** Each table is a chunk of its own, fetched with the first game that plays it. */
export const loadIndustry = async (region: CinemaRegion): Promise<Industry> => (await LOADERS[region]()).default as Industry;
