/*
 * Turns the scores of a finished mini game into the props of the shared result screen. One score
 * makes a solo result with points, a personal best and a line on what to beat; several make a
 * ranking with a winner or a tie. Headline and stats also feed the share record, over which the
 * skin may lay its own fields. No state is kept here, and a replay goes back through `onAgain`.
 */
import { accentFor, lighter } from '../results/brandFor';
import type { HeroRank } from '../results/heroRanks';
import { ResultChip } from '../results/ResultChip';
import type { ResultShare } from '../results/resultRecord';
import { ResultScreen } from '../results/ResultScreen';
import { soloHeadline } from '../results/soloHeadline';
import { withDistinctIcons } from '../results/statIcon';
import { GameIllustration } from '../play/art/GameIllustration';
import type { RosterEntry } from '../roster/rosterRules';
import { MINI_DIFFICULTIES, type MiniDifficulty, type MiniGame } from './miniGames';
import { beatNextLine, bestOutcome } from './miniOutcome';
import type { MiniSkin, MiniStat } from './miniRound';
import { mvp } from './miniScore';

interface MiniResultProps {
  game: MiniGame;
  skin: MiniSkin;
  difficulty: MiniDifficulty;
  /** In the order of their turns. */
  people: readonly RosterEntry[];
  /**
   * Score i belongs to person i, so each score needs a person. The length alone decides between
   * solo and match.
   */
  scores: readonly number[];
  /** Of whoever scored the most. */
  stats: readonly MiniStat[];
  /** Before this run; 0 when there was none. */
  best: number;
  /**
   * Shown as XP; null and 0 both leave the chip out.
   */
  award: number | null;
  onAgain: () => void;
}

/**
 * A rank is one more than the number of higher scores, so 9, 4, 9 gives 1, 3, 1. The sort is
 * stable, which keeps tied players in turn order, and the ids are made before it, so they still
 * carry the turn number.
 */
const placesOf = (scores: readonly number[], people: readonly RosterEntry[]): HeroRank[] =>
  scores
    .map((score, i) => ({ id: `player-${i + 1}`, name: people[i]!.name, chosen: people[i], score: String(score), rank: 1 + scores.filter((other) => other > score).length }))
    .toSorted((a, b) => a.rank - b.rank);

export function MiniResult({ game, skin, difficulty, people, scores, stats, best, award, onAgain }: MiniResultProps) {
  const solo = scores.length === 1;
  const score = Math.max(...scores);
  // null in a match and on a first run, so neither is measured against an old best.
  const beaten = solo && best > 0 ? best : null;
  const outcome = bestOutcome(score, beaten);
  // Either 'tie' or the winner's position, which goes through Number before it looks up a person.
  const winner = mvp(scores);
  const places = placesOf(scores, people);
  const headline = solo
    ? (skin.headline?.(score) ?? soloHeadline(score, beaten, outcome === 'new', outcome === 'first'))
    : winner === 'tie'
      ? 'A tie. Nobody sleeps tonight'
      : `${people[Number(winner)]!.name} takes it`;
  const level = MINI_DIFFICULTIES.find(({ id }) => id === difficulty)!.label;
  const accent = skin.accent ?? lighter(accentFor(game.id));

  // The order of the spreads matters. The skin's fields come after the defaults and replace them;
  // the undefined `text` comes last, so in a match it also removes what the skin wrote.
  const share: ResultShare = {
    gameId: game.id,
    gameName: game.name,
    emoji: game.emoji,
    // The best score of several may be anybody's but the sender's.
    ...(solo ? { score } : { players: scores.length, podium: places.map(({ name, rank, score: points }) => ({ name, rank, score: points })) }),
    ...(beaten !== null && { best: beaten }),
    newBest: outcome === 'new',
    headline,
    stats,
    ...skin.share?.(score, stats),
    // "I caught 20 snacks" is said by whoever did.
    ...(!solo && { text: undefined }),
  };
  // Needs its capital letter, as JSX takes a lower-case tag for a built-in element.
  const Extra = skin.result;
  // The stats are read back from `share`, so the screen shows the skin's version if there is one,
  // cut to four. Social actions stay on unless `extras` is exactly false; leaving it out keeps
  // them.
  return (
    <ResultScreen
      hero={{
        share,
        accent,
        kicker: `${game.name} · ${level}`,
        headline,
        sub: solo ? beatNextLine(level, score, beaten) : undefined,
        ...(solo ? { value: score, valueLabel: 'Points', art: skin.icon ?? <GameIllustration id={game.id} emoji={game.emoji} size={64} /> } : { ranks: places }),
        stats: withDistinctIcons((share.stats ?? stats).slice(0, 4)).map(({ label, value = '', icon }) => ({ label, value, icon, art: skin.statArt?.(label) })),
        chips: !!award && <ResultChip icon="zap" label={`+${award} XP`} color="#FFC21A" />,
        children: Extra && <Extra score={score} stats={stats} />,
      }}
      actions={{ onPlayAgain: onAgain, social: skin.extras !== false, challengeText: solo ? skin.challenge?.(score, stats) : undefined }}
    />
  );
}
