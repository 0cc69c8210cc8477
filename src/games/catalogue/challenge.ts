/*
 * Makes and reads the links with which one player dares another. `buildChallengeLink` writes the
 * game into the path, and score and name into the query; `challengeView` turns such parameters
 * back into what a screen can show. Since anybody can type a link, each value is matched against a
 * pattern or stripped before it goes into the view.
 */
import { CHALLENGE_ID_RE } from './gameIds';
import { gameRoute, isKnownGame } from './gameRoute';
import { gameTitle } from './gameTitle';

export interface ChallengeView {
  /** Empty when the link names no game. */
  gameId: string;
  known: boolean;
  route: string;
  name: string;
  line: string;
  score: number | null;
  user: string;
  /**
   * Off for custom decks, even known ones.
   */
  leaderboard: boolean;
}

/**
 * A parameter that is repeated in a link arrives as a list.
 */
type Param = string | readonly string[] | null | undefined;

/** The name of a game in a challenge. */
export function challengeGameName(gameId: string): string {
  if (!CHALLENGE_ID_RE.test(gameId)) return 'Quipzy';
  return gameId.startsWith('deck:') ? 'Custom Deck' : gameTitle(gameId);
}

/**
 * Of a list the first value counts; a missing one or an empty list gives ''.
 */
const first = (param: Param): string => String((typeof param === 'string' ? param : param?.[0]) ?? '');

/** Reads the parameters of a challenge link, whoever wrote them. */
export function challengeView(game: Param, s: Param, u: Param): ChallengeView {
  const named = first(game).trim();
  const gameId = CHALLENGE_ID_RE.test(named) ? named : '';
  const known = isKnownGame(gameId);
  // One to six digits and nothing else: "540" gives 540, while "-5", "1.5" and "1234567" give
  // null, and the line then names no score.
  const score = /^\d{1,6}$/.test(first(s)) ? Number(first(s)) : null;
  // Stripped first and cut afterwards, so "zo ya!" becomes "zoya" and the 30 characters are all
  // usable ones.
  const user = first(u)
    .replace(/[^A-Za-z0-9_.]/g, '')
    .slice(0, 30);
  const beat = score === null ? `@${user} challenged you` : `Beat @${user}'s ${score}`;
  return {
    gameId,
    known,
    route: gameRoute(gameId),
    name: challengeGameName(gameId),
    line: user ? beat : 'You got challenged',
    score,
    user,
    leaderboard: known && !gameId.startsWith('deck:'),
  };
}

/** The web link that dares somebody to beat a score. */
export function buildChallengeLink(
  siteBase: string,
  gameId: string,
  score: number | null,
  user: string | null,
): string {
  const query = new URLSearchParams();
  // Written as a whole number from 0 up: 12.6 becomes 13 and -4 becomes 0.
  if (score !== null && Number.isFinite(score)) query.set('s', String(Math.max(0, Math.round(score))));
  if (user) query.set('u', user);
  const tail = query.toString();
  // The colon of a `deck:` id is escaped, and the question mark appears only if a parameter
  // follows.
  return `${siteBase}/join/challenge/${encodeURIComponent(gameId)}${tail && `?${tail}`}`;
}
