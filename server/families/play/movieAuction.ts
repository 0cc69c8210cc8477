/*
 * Answers the phone's questions about the movie auction: which industries there are, the heroes of
 * one, the films of one hero, and the settings. Each route calls asker before anything else and
 * then reads constants from the games folder, so nothing here touches the database or keeps state
 * between requests.
 */
import { HEROES, heroOf } from '@/games/movie-auction/heroes';
import { MA_SETTINGS } from '@/games/movie-auction/maChecks';
import { MA_INDUSTRIES } from '@/games/movie-auction/maMoney';
import { maActorsPath, maIndustriesPath, maMoviesPath, maSettingsPath } from '@/games/movie-auction/movieAuctionRoutes';
import { notFound } from '../../refusal';
import { asker, type Services } from '../../services';

/**
 * Spread into the answer by industry id, so an id in MA_INDUSTRIES needs its entry here to be sent
 * with a name.
 */
const NAMES = {
  tollywood: { name: 'Tollywood', emoji: '🌶️', language: 'Telugu' },
  bollywood: { name: 'Bollywood', emoji: '🎬', language: 'Hindi' },
  kollywood: { name: 'Kollywood', emoji: '🔥', language: 'Tamil' },
};

/** Whose films can be bid for. What the films took stays here. */
export function movieAuction({ app }: Services): void {
  app.get(maIndustriesPath.pattern, (c) => {
    asker(c);
    return c.json({ industries: MA_INDUSTRIES.map((id) => ({ id, ...NAMES[id], actorCount: HEROES.filter(({ industry }) => industry === id).length })) });
  });
  app.get(maActorsPath.pattern, (c) => {
    asker(c);
    // An industry that no hero belongs to gives an empty list, not a refusal.
    const wanted = HEROES.filter(({ industry }) => industry === c.req.query('industry'));
    return c.json({ actors: wanted.map(({ films, ...hero }) => ({ ...hero, movieCount: films.length })) });
  });
  app.get(maMoviesPath.pattern, (c) => {
    asker(c);
    // Unlike the list above, an unknown hero is refused, because there is no record to take films
    // from.
    const hero = heroOf(c.req.param('actorId') ?? null);
    if (!hero) throw notFound('That hero');
    return c.json({ movies: hero.films.map(({ id, title, year, posterUrl }) => ({ id, title, year, posterUrl })) });
  });
  app.get(maSettingsPath.pattern, (c) => {
    asker(c);
    return c.json(MA_SETTINGS);
  });
}
