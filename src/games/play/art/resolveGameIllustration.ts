/*
 * Turns an id, a link or both into the id and section of one drawing, or null. The fragment is cut
 * off first; then bare section ids, couples' games and exact catalogue links are tried in that
 * order. What remains is reduced to a key, which is sought among the games, then the hubs, then
 * the games again under its alias. The first answer wins, so moving a step can change the result.
 */
import { sectionById, sectionGames } from '../../catalogue/sections';
import { COUPLES_ART_KINDS, couplesArtKey } from './couplesArt';

interface IllustrationRef {
  id: string;
  section: string;
}

/**
 * Built once, at load. Searches take the first section that holds a game, so the order here
 * settles ties; an unknown section gets an empty list.
 */
const ART_SECTIONS = ['brain', 'life', 'live', 'together', 'cinema', 'party', 'daily'].map((id) => {
  const section = sectionById(id);
  return { id, games: section ? sectionGames(section) : [] };
});

const EXTRA_SECTION_IDS = new Set(['party', 'daily', 'couples', 'community', 'mine']);

/** What rooms call their modes. */
const MODE_ALIASES = new Map([
  ['doodle', 'draw'],
  ['imposter', 'party-imposter'],
  ['npat', 'party-npat'],
  ['topten', 'party-topten'],
  ['transify', 'party-transify'],
  ['bomb', 'party-bomb'],
  ['kqtp', 'chits-kqtp'],
  ['sitarama', 'chits-sitarama'],
  ['fourchits', 'chits-four'],
  ['jodi', 'chits-jodi'],
  ['mayhem', 'chits-mayhem'],
  ['court', 'roast-court'],
  ['snakes', 'snakes'],
  ['xox', 'xox-classic'],
]);

const HUBS = new Map<string, IllustrationRef>([
  ['brain', { id: 'quick-play', section: 'brain' }],
  ['quick-play', { id: 'quick-play', section: 'brain' }],
  ['life', { id: 'biryani-builder', section: 'life' }],
  ['live', { id: 'live-friends', section: 'live' }],
  ['live-friends', { id: 'live-friends', section: 'live' }],
  ['cinema', { id: 'cinema', section: 'cinema' }],
]);

function couplesRef(id: string | undefined, link: string): IllustrationRef | null {
  const key = couplesArtKey(id, link);
  if (!key) return null;
  // An id is kept if it shares its figure with the link's game: 'couples-truth' at /couples/dares
  // stays, while 'couples-likely' at /couples/kitna becomes 'couples-kitna'.
  const own = id?.startsWith('couples-') && COUPLES_ART_KINDS.get(id.slice('couples-'.length)) === COUPLES_ART_KINDS.get(key);
  return { id: own ? id! : `couples-${key}`, section: 'couples' };
}

/** The name of the game in a link; null for pages that no drawing stands for. */
function keyOf(id: string | undefined, link: string): string | null | undefined {
  const [path = ''] = link.split('?', 1);
  const [first, second] = path.split('/').filter(Boolean);
  const mode = /[?&](?:mode|v)=([^&]+)/.exec(link)?.[1];
  if (!first) return id;
  if (first === 'puzzles' || (first === 'arcade' && second === 'jodi')) return null;
  if (first === 'party' || first === 'chits') return mode ?? id;
  if (first === 'xox' || (first === 'arcade' && second === 'xox')) return `xox-${mode ?? 'classic'}`;
  // Under these folders the second piece names the game. Elsewhere the first does, so /ludo/K7QF
  // gives 'ludo' and the room's code is ignored.
  return ['life', 'minigames', 'arcade', 'games'].includes(first) ? (second ?? id) : first;
}

/** Which drawing stands for a game, named by its id, by a link of the catalogue or of a room, or by both. */
export function resolveGameIllustration(id?: string | null, href?: string | null): IllustrationRef | null {
  const name = id ?? undefined;
  const [link = ''] = (href ?? '').split('#', 1);
  if (!link && name && EXTRA_SECTION_IDS.has(name)) return { id: name, section: 'extra' };

  const couples = couplesRef(name, link);
  if (couples) return couples;

  for (const { id: section, games } of link ? ART_SECTIONS : []) {
    const game = games.find((each) => each.href === link);
    if (game) return { id: game.id, section };
  }
  const key = keyOf(name, link);
  if (!key) return null;

  const holding = (wanted: string, skipped?: string) => {
    const section = ART_SECTIONS.find((each) => each.id !== skipped && each.games.some((game) => game.id === wanted));
    return section ? { id: wanted, section: section.id } : null;
  };
  // The chits' "jodi" is another game than the puzzle of that name.
  const inRoom = /^\/+(party|chits)(\/|\?|$)/.test(link);
  // For /chits/KX4P?mode=jodi the daily section is skipped, no hub matches, and the alias leads to
  // 'chits-jodi'.
  return holding(key, inRoom ? 'daily' : undefined) ?? HUBS.get(key) ?? holding(MODE_ALIASES.get(key) ?? '');
}

export const hasGameIllustration = (id?: string | null, href?: string | null): boolean => resolveGameIllustration(id, href) !== null;
