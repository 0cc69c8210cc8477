/*
 * Gives a tile's colour for a game id. A table built once at load is asked first; an id missing
 * there is judged by its kind in the launch catalogue, and whatever is neither songs nor movies
 * gets the caller's fallback.
 */
import { C } from '@/ui/tokens';
import { findGame } from '../../catalogue/launchGames';

/**
 * Ids are parted by single spaces, and each tone must also be a key of C. An id listed under two
 * tones would take the later one.
 */
const IDS = {
  blue: 'quick-maths xox-four trend-timeline snake-showdown-live party-npat party-topten party-transify party-bomb atlas guess office dot-path bug-hunt todays-gk together-dialogue together-rapid together-office-campus',
  purple: 'pattern-pro beat-drop xox-vanish reel-or-real slang-decoder taboo word-groups funny-quiz bug-triage queen-me together-hum together-taboo together-one-word',
  yellow: 'memory-masala tak-tak-type xox-ultimate chai-rush tambola bingo shabd-daily shabd word-of-the-day',
  green: 'word-flight auto-dash thali-match algorithm-says ludo snakes boxes snake-showdown twotruths price-guess word-hunt maths-daily together-english-movie together-nhie together-sound',
  pink: 'squish-masti catch-the-food xox-classic swiggy-or-cook draw party-imposter chits-kqtp chits-four chits-jodi chits-mayhem roast-court whoroom dumsharas emoji-decode jodi cinema-daily together-charades together-antakshari',
  orange: 'chai-chase biryani-builder cricket auction movie-auction desi-riddles sprint-chaos together-headsup together-air-draw',
  red: 'together-movie together-reverse',
};

const TILE_COLORS = new Map(
  Object.entries(IDS).flatMap(([tone, ids]) => ids.split(' ').map((id): [string, string] => [id, C[tone as keyof typeof IDS]])),
);

/** The ground that a game's drawing was made for. */
export function illustrationTileColor(id: string, fallback: string): string {
  const known = TILE_COLORS.get(id);
  if (known) return known;
  // Song and movie games need no entry above: 'song-te' is missing there and turns purple through
  // its kind.
  const kind = findGame(id)?.kind;
  if (kind === 'songs') return C.purple;
  return kind === 'movies' ? C.orange : fallback;
}
