/*
 * Declares the team games, which share one screen, and the key under which their language choice
 * is stored.
 */
import type { Game } from '../catalogue/Game';

const NAMES = ['charades', 'headsup', 'hum', 'movie', 'dialogue', 'antakshari', 'taboo', 'rapid', 'english-movie', 'nhie', 'office-campus', 'reverse', 'one-word', 'sound', 'air-draw'];

export const game: Game = { ids: NAMES.map((name) => `together-${name}`), screens: ['together/[game]'], stored: ['pref.contentLang'] };
