/*
 * Loads the cards of a game and names the bank they come from. Party games look theirs up by id in
 * one bundled JSON file, while cinema games take films, songs or antakshari cards from their
 * region and send them through `bankDeckCards`.
 */
import type { CinemaRegion, LaunchGame } from '../catalogue/launchGames';
import type { GameCard } from '../catalogue/spec/GameSpec';
import { bankDeckCards } from '../questions/cinema/bankDeckCards';
import { curatedMovieCards, curatedSongCards } from '../questions/cinema/curatedCards';
import { loadIndustry } from '../questions/cinema/loadIndustry';

export interface Deck {
  /** Games of one bank share what was seen of it. */
  bank: string;
  cards: readonly GameCard[];
}

async function partyDeck(id: string): Promise<Deck> {
  // Imported on demand, so the cards are loaded when a party game asks for them.
  const decks = (await import('./content/partyDecks.json')).default as Record<string, readonly GameCard[]>;
  // An id without an entry gives an empty deck, not an error.
  return { bank: id, cards: decks[id] ?? [] };
}

async function ownCinemaDeck({ kind, spec }: LaunchGame, region: CinemaRegion): Promise<Deck> {
  const { films, songs, antakshari } = await loadIndustry(region);
  // Movie games of one region share this bank, whatever their game type; the type only shapes the
  // cards.
  if (kind === 'movies') return { bank: `${region}.films`, cards: curatedMovieCards(films, spec.gameType) };
  if (spec.gameType === 'song_chain') return { bank: `${region}.antakshari`, cards: antakshari };
  return { bank: `${region}.songs`, cards: curatedSongCards(songs) };
}

async function cinemaDeck(game: LaunchGame, region: CinemaRegion): Promise<Deck> {
  const { bank, cards } = await ownCinemaDeck(game, region);
  return { bank, cards: bankDeckCards(game, cards) };
}

/** Every card of a game. */
export const deckOf = (game: LaunchGame): Promise<Deck> => (game.region === 'party' ? partyDeck(game.id) : cinemaDeck(game, game.region));
