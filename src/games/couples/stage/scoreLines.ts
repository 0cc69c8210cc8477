/*
 * Turns a finished score into the texts of its scorecard, without drawing anything. The mode
 * chooses the headline and which smaller lines apply.
 */
import type { Seat, TogetherScore } from '../rules/together';
import { LOVE_LANGUAGES, TG_META, tgPrompts } from '../rules/togetherGames';

export interface ScoreLines {
  big: string;
  /** A name. */
  winner: string | null;
  sub: string[];
  langs: string[];
  highlights: string[];
  title: string;
  line: string;
  game: string;
}

/** What a scorecard says; partner A's name first. `seat` is whose phone it is, if it is one's alone. */
export function scoreLines(score: TogetherScore, names: readonly [string, string], seat?: Seat): ScoreLines {
  const { game, heat, mode, played, skipped, pct, points, bestRun, lang } = score;
  const winner = score.winner === null ? null : names[score.winner];
  const both = `${names[0]} ${points[0]} · ${names[1]} ${points[1]}`;
  // The winner's own phone says "You know"; another phone, or one without a seat, names the
  // winner. A tie leaves this null, which becomes "A perfect tie" below.
  const best = score.winner !== null && score.winner === seat ? `You know ${names[seat === 0 ? 1 : 0]} best` : winner && `${winner} knows you best`;
  // A line that does not apply is false here and is filtered out below.
  const sub = [
    mode === 'guess' && (best ? `${best} this round` : 'A perfect tie'),
    mode === 'talk' && `Hearts: ${both}`,
    mode !== 'talk' && bestRun > 1 && `Best run: ${bestRun} in a row`,
    skipped > 0 && `${skipped} skipped`,
  ];
  // A talk round with 8 played and 2 skipped reads "8 of 10 shared". Highlights whose prompt is
  // not found vanish, because flatMap flattens the empty list away.
  return {
    big: { guess: both, talk: `${played} of ${played + skipped} shared`, match: `${pct}% in sync` }[mode],
    winner,
    sub: sub.filter((line) => line !== false),
    langs: lang ? names.map((name, seat) => `${name}: ${LOVE_LANGUAGES[lang[seat]!]}`) : [],
    highlights: score.highlights.flatMap((ref) => tgPrompts(game, heat)[ref]?.q ?? []),
    title: score.title,
    line: score.line,
    game: TG_META[game].name,
  };
}
