/*
 * Turns the list of couples' games into catalogue tiles, adding what the list lacks: an emoji, a
 * colour and whether the game can be played yet.
 */
import type { CatalogueGame } from './CatalogueGame';
import { COUPLES_GAMES, type CouplesMood, startHref } from './couplesGames';
import { isPlayable } from './playable';

/**
 * Keyed by the bare id, without `couples-`; a game that is missing here gets 💞.
 */
const EMOJI = new Map([
  ['thisthat', '⚖️'],
  ['likely', '👉'],
  ['never', '🙈'],
  ['emoji', '😍'],
  ['ratedate', '📅'],
  ['daily', '💗'],
  ['lovelang', '💞'],
  ['future', '🔮'],
  ['deeptalk', '🌙'],
  ['memory', '📸'],
  ['finish', '✍️'],
  ['dares', '🍷'],
  ['cups', '🃏'],
  ['fantasy', '🎭'],
  ['envelope', '💌'],
  ['kitna', '💞'],
  ['dates', '🕯️'],
  ['heartbeat', '💓'],
  ['futuremap', '🗺️'],
  ['raat', '🌙'],
  ['truth', '🎯'],
]);

/**
 * The `Record` type makes the compiler ask for a colour as soon as a mood is added.
 */
const MOOD_COLOR: Record<CouplesMood, string> = { fun: '#E4F5FD', romantic: '#FFE4F1', deep: '#EBDDFF', spicy: '#FFE7E7' };

/** The games of the couples' corner as tiles. Whoever shows them leaves them out for minors. */
export const COUPLES_TILES: readonly CatalogueGame[] = COUPLES_GAMES.map(({ id, name, how, time, mood, adult }) => ({
  id: `couples-${id}`,
  emoji: EMOJI.get(id) ?? '💞',
  name,
  desc: how,
  players: '2',
  time,
  color: MOOD_COLOR[mood],
  href: startHref(id),
  ...(adult && { badge: '18+' }),
  // Asked anew at each reading, as the tiles are made on import, perhaps before the playable games
  // are set. Spreading a tile freezes the answer of that moment.
  get soon() {
    return !isPlayable(`couples-${id}`);
  },
}));

export const COUPLES_HUB_GAMES = COUPLES_TILES;
