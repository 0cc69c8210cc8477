/*
 * Turns the bundled JSON into the auction's records once, when the module loads, and finds a hero
 * by id. Ids are made from names, so a changed spelling in the JSON gives a new id.
 */
import heroes from './content/heroes.json';
import type { MaIndustry } from './maMoney';
import type { MaHero } from './maRules';
import type { MaFilm, MaVerdict } from './maScore';

/** Heroes and their films with what these took. Only the server loads them. */

const slug = (text: string) => text.toLowerCase().replace(/[^a-z0-9]+/g, '-').replace(/^-|-$/g, '');

export interface HeroFilms extends MaHero {
  films: MaFilm[];
}

/**
 * The year keeps namesakes apart: "Don" of 2006 becomes `don-2006`. Industry and verdict are
 * merely cast.
 */
export const HEROES: readonly HeroFilms[] = heroes.map(({ name, industry, movies }) => ({
  id: slug(name),
  name,
  industry: industry as MaIndustry,
  imageUrl: null,
  films: movies.map(({ title, releaseYear, worldwideGross, verdict, curatedScore, basePriceLakh }) => ({
    id: `${slug(title)}-${releaseYear}`,
    title,
    year: releaseYear,
    posterUrl: null,
    baseLakh: basePriceLakh,
    verdict: verdict as MaVerdict,
    grossCr: worldwideGross,
    curated: curatedScore,
  })),
}));

export const heroOf = (id: string | null): HeroFilms | undefined => HEROES.find((hero) => hero.id === id);
