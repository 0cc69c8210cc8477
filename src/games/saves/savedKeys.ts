import type { Game } from '@/games/catalogue/Game';

/** What saves and rooms keep on the phone. It belongs to whoever played. */
export const saves: Game = { ids: [], screens: [], stored: ['qz.save.', 'roomChat.mutes'] };
