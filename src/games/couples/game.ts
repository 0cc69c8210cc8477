import type { Game } from '../catalogue/Game';

const PLAYABLE = [
  'thisthat', 'finish', 'lovelang', 'memory', 'ratedate', 'never', 'future', 'emoji', 'deeptalk', 'dares',
  'likely', 'kitna', 'daily', 'dates', 'heartbeat', 'futuremap', 'raat', 'truth', 'cups', 'fantasy', 'envelope',
]; // prettier-ignore

export const game: Game = {
  // Decks made for two ask for `couples-room` before they offer a room.
  ids: ['couples', 'couples-room', ...PLAYABLE.map((id) => `couples-${id}`)],
  screens: ['couples/index', 'couples/[screen]', 'couples-room/[code]'],
  /** Names, consent, limits, moods: all of it is one person's. */
  stored: ['couples.'],
};
