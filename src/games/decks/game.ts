import type { Game } from '../catalogue/Game';

/** `mine` and `community` are shelves of the Play tab: they open once decks can be made and played. */
export const game: Game = { ids: ['mine', 'community', 'deck'], screens: ['create-game', 'play-deck/[id]', 'deck-room/[code]'] };
