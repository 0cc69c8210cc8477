/*
 * Turns a finished puzzle into what the shared result screen shows, and into the card that can be
 * sent to friends. Three cases run through it: practice, a daily puzzle whose day still lasts, and
 * one whose day has passed. They decide the texts, whether statistics appear and where the main
 * button leads. It stores nothing: the statistics come in ready, with this round already in them.
 */
import type { ReactNode } from 'react';
import type { IconName } from '@/art/iconNames';
import { C } from '@/ui/tokens';
import { gameTitle } from '../../catalogue/gameTitle';
import { toPuzzlesHub } from '../../puzzles/frame/toPuzzlesHub';
import { puzzleLiveStreak, type PuzzleStats } from '../../puzzles/puzzleStats';
import { puzzleDay } from '../../puzzles/seeded';
import { useDayPassed } from '../../puzzles/useDayPassed';
import { ResultChip } from '../../results/ResultChip';
import type { ResultShare } from '../../results/resultRecord';
import { ResultScreen } from '../../results/ResultScreen';
import { useFriendsPlayed } from '../../results/useFriendsPlayed';

interface ResultPanelProps {
  game: string;
  /** The level's own id, under which its results are counted. */
  variant?: string;
  /** The day that was played; null in practice. */
  day: number | null;
  won: boolean;
  headline: string;
  share: string;
  /**
   * Goes onto the shared card; the screen itself is not handed it apart from that.
   */
  score?: number;
  /**
   * Takes the place of the trophy or the melting face.
   */
  emoji?: string;
  stats: PuzzleStats;
  /**
   * Shown within the result, such as the level pills of a daily puzzle.
   */
  detail?: ReactNode;
  onPractice: () => void;
  practiceLabel?: string;
  /** Back from practice, or on from a day that has ended. */
  onToday: () => void;
  /**
   * More buttons of the game's own; in practice the way back to today is added after them.
   */
  extra?: readonly { icon: IconName; label: string; a11y: string; on: () => void }[];
}

export function ResultPanel({ game, variant = game, day, won, headline, share: text, score, emoji, stats, detail, onPractice, practiceLabel = 'Another one', onToday, extra = [] }: ResultPanelProps) {
  const practice = day === null;
  // Can turn true while the panel is open, at midnight, and then offers the new puzzle in place of
  // practice.
  const passed = useDayPassed(day, puzzleDay);
  const streak = practice ? 0 : puzzleLiveStreak(stats, day);
  // Two wins in three games give 67. With none played it is 0, as dividing by zero would show NaN.
  const winRate = stats.played > 0 ? Math.round((100 * stats.won) / stats.played) : 0;
  // Hooks have to run on each render, so this is called in practice as well.
  const friends = useFriendsPlayed(practice ? '' : variant);
  const accent = won ? C.yellow : C.orange;
  const shown = emoji ?? (won ? '🏆' : '🫠');
  // Spreading false adds nothing, so a practice card has no stats field at all, and a rank goes
  // with a solved daily puzzle alone.
  const share: ResultShare = {
    gameId: variant,
    gameName: gameTitle(game),
    emoji: shown,
    headline,
    sub: practice ? 'Practice' : won ? 'Solved today’s puzzle' : 'The puzzle won today',
    text,
    score,
    accent,
    ...(!practice && { stats: [{ label: 'Streak', value: streak }, { label: 'Win %', value: winRate }, { label: 'Played', value: stats.played }] }),
    ...(won && !practice && { rank: 1 }),
  };
  // For a daily puzzle the main button's label and action both follow passed and have to change
  // together.
  return (
    <ResultScreen
      hero={{
        share,
        accent,
        emoji: shown,
        outcome: won ? 'win' : 'lose',
        kicker: practice ? 'PRACTICE' : `PUZZLE #${day}${streak > 0 ? ` · ${streak}-DAY STREAK` : ''}`,
        big: won ? 'SOLVED' : 'SO CLOSE',
        headline,
        sub: practice ? 'Practice never touches your streak.' : passed ? 'Today’s new puzzle is here.' : 'New puzzle at midnight. Same one for all your friends.',
        tagline: practice || passed ? undefined : streak > 0 ? `Keep the ${streak}-day streak alive tomorrow` : 'Solve tomorrow to start a streak',
        stats: practice
          ? undefined
          : [
              { label: 'Played', value: stats.played, icon: 'game' },
              { label: 'Win %', value: winRate, icon: 'check' },
              { label: 'Streak', value: streak, icon: 'fire' },
              { label: 'Best', value: stats.best, icon: 'trophy' },
            ],
        chips: friends ? <ResultChip icon="people" color={C.yellow} label={`${friends} ${friends === 1 ? 'friend' : 'friends'} on this week's board`} /> : undefined,
        children: detail,
      }}
      actions={{
        social: !practice,
        onPlayAgain: passed ? onToday : onPractice,
        playLabel: practice ? practiceLabel : passed ? 'Play today’s new one' : 'Play unlimited (practice)',
        playIcon: 'play',
        extra: practice ? [...extra, { icon: 'calendar', label: 'Today', a11y: "Back to today's puzzle", on: onToday }] : extra,
        backLabel: 'Back to puzzles',
        onBack: toPuzzlesHub,
      }}
    />
  );
}
