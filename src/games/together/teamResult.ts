/*
 * Sums up a TeamMatch as one TeamResult: ranked rows, outcome, highlights and how much of the
 * match was played. teamResult builds the rows first, through rankTeams; the winners, the star and
 * the card totals are derived from them, while the longest streak is read from history.
 * teamHeadline and teamResultLine then put a result into words, the latter in a tone such as
 * packForDeck picks for a deck.
 */
import { type TeamMatch, type TeamStanding, teamStandings, teamStats, totalTurns } from './teamMatch';

export type DeckTone = 'office' | 'campus' | 'mixed';

export interface TeamRow extends TeamStanding {
  correct: number;
  passed: number;
}

export interface TeamResult {
  outcome: 'win' | 'tie' | 'none';
  /** All teams with the top score. */
  winners: number[];
  rows: TeamRow[];
  /**
   * mvp and bestStreak are null when history holds no right card.
   */
  highlights: { mvp: { team: number; name: string; correct: number } | null; bestStreak: { team: number; streak: number; name: string } | null; totalCards: number; passes: number };
  turnsPlayed: number;
  totalTurns: number;
  early: boolean;
}

type History = TeamMatch['history'];

export const packForDeck = (deckId: string): DeckTone => (deckId === 'nhie-office' ? 'office' : deckId === 'taboo' ? 'campus' : 'mixed');

export const rankTeams = (teams: readonly string[], scores: readonly number[], history: History): TeamRow[] =>
  teamStandings({ config: { teams }, scores }).map((standing) => {
    const { correct, passed } = teamStats({ history }, standing.team);
    return { ...standing, correct, passed };
  });

/** Nobody wins a match in which nothing was guessed, whatever the passes cost. */
export function pickWinners(rows: readonly TeamRow[]): Pick<TeamResult, 'outcome' | 'winners'> {
  // Ranks alone can't tell this: without a penalty, a match of nothing but passes leaves all teams
  // at 0 and sharing rank 1, which would read as a tie.
  if (!rows.some(({ correct }) => correct > 0)) return { outcome: 'none', winners: [] };
  const winners = rows.filter(({ rank }) => rank === 1).map(({ team }) => team);
  return { outcome: winners.length > 1 ? 'tie' : 'win', winners: winners.toSorted((a, b) => a - b) };
}

/** Right cards in a row, within one turn; of equals the first. */
export function bestStreak(history: History): { team: number; streak: number } | null {
  let best: { team: number; streak: number } | null = null;
  for (const { team, marks } of history) {
    // Counting starts afresh with each turn: 'pccc' and a later 'cc' by the same team give 3, not
    // 5.
    let streak = 0;
    for (const { result } of marks) {
      streak = result === 'correct' ? streak + 1 : 0;
      // Strictly greater, so a later run of the same length doesn't replace the first, and a run
      // of 0 makes no entry.
      if (streak > (best?.streak ?? 0)) best = { team, streak };
    }
  }
  return best;
}

/**
 * The scores are the match's own, but the counts come from finished turns, so marks of a turn
 * still running show in score and not in correct, passed or totalCards.
 */
export function teamResult(match: TeamMatch): TeamResult {
  const { config, scores, history } = match;
  const rows = rankTeams(config.teams, scores, history);
  // Most right cards first, then fewest passes, then the lower team index: 5 right with 1 pass
  // goes before 5 right with 3 passes.
  const [star] = rows.toSorted((a, b) => b.correct - a.correct || a.passed - b.passed || a.team - b.team);
  const streak = bestStreak(history);
  const passes = rows.reduce((sum, { passed }) => sum + passed, 0);
  return {
    ...pickWinners(rows),
    rows,
    highlights: {
      mvp: star?.correct ? { team: star.team, name: star.name, correct: star.correct } : null,
      bestStreak: streak && { ...streak, name: config.teams[streak.team] ?? '' },
      totalCards: passes + rows.reduce((sum, { correct }) => sum + correct, 0),
      passes,
    },
    turnsPlayed: history.length,
    totalTurns: totalTurns(match),
    early: history.length < totalTurns(match),
  };
}

/**
 * A line may hold {w} once at most, since teamResultLine replaces just the first one. No list may
 * be empty, or there would be no line to pick.
 */
const LINES: Record<DeckTone, Record<TeamResult['outcome'], readonly string[]>> = {
  office: {
    win: ['Promotion approved. Cake is on {w}.', '{w} closed the sprint. Everybody else is a blocker.', 'Appraisal done: {w} exceed expectations, the rest met the canteen.', 'This meeting could have been an email: {w} won.'],
    tie: ['Too close to call. Let’s take it offline: rematch.', 'Both teams are aligned. Nobody likes that. Again?', 'HR has reviewed the scores and asks for a rematch.'],
    none: ['Zero points. Circle back after chai?', 'No deliverables this quarter. New sprint?'],
  },
  campus: {
    win: ['{w} topped the class. No re-exam needed.', '{w} had notes. The rest had vibes.', 'Viva cleared: {w} talk, the external is impressed.', 'Canteen bill goes to the others. {w} eat free.'],
    tie: ['Same marks, no grace marks. Rematch?', 'Somebody copied. Same bench, same score. Again?', 'Attendance is equal too. Settle it in one more.'],
    none: ['Zero marks. Proxy attendance won’t save this one.', 'The whole batch has a backlog. Supplementary now?'],
  },
  mixed: {
    win: ['{w} take the crown. Bragging rights until next time.', '{w} won, and they’ll mention it at every wedding.', 'Clear the sofa: {w} choose where to sit.', 'Somebody get {w} a garland and some chai.'],
    tie: ['Perfectly balanced. Rematch decides it.', 'Nobody lost, nobody can boast. Unacceptable. Again?', 'One crown, too many heads. Play it off.'],
    none: ['Nobody scored. Warm-up round, clearly.', 'The cards won. Revenge?'],
  },
};

const namesOf = ({ rows, winners }: TeamResult) => winners.map((team) => rows.find((row) => row.team === team)?.name ?? '').join(' & ');

/**
 * n wraps around the list, so a caller may pass any whole number: 4 gives the first of four win
 * lines, but the second of three tie lines.
 */
export function teamResultLine(result: TeamResult, tone: DeckTone, n = 0): string {
  const lines = LINES[tone][result.outcome];
  // A name may hold a $, which a replacement text would read as a sign.
  return lines[Math.abs(Math.floor(n)) % lines.length]!.replace('{w}', () => namesOf(result));
}

export function teamHeadline(result: TeamResult): string {
  if (result.outcome === 'none') return 'No winner this time';
  return `${namesOf(result)} ${result.outcome === 'tie' ? 'tie' : 'win'}!`;
}
