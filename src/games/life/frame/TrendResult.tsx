/*
 * Shows the end of a trend game on the shared result screen, with the game's own recap beneath.
 * The game supplies the texts, score and stats; this component adds what depends on the day and on
 * practice. Unlike the card of the food games, it offers nothing to share after practice.
 */
import type { ReactNode } from 'react';
import type { IconName } from '@/art/iconNames';
import { gameTitle } from '../../catalogue/gameTitle';
import { lifeGameById } from '../../catalogue/lifeGames';
import { LifeIllustration } from '../../play/art/LifeIllustration';
import { useDayPassed } from '../../puzzles/useDayPassed';
import type { ResultShare } from '../../results/resultRecord';
import { ResultScreen } from '../../results/ResultScreen';
import { withDistinctIcons } from '../../results/statIcon';
import { lifeDay } from '../lifeDay';
import { leaveLife } from './leaveLife';
import type { Mode } from './useTrendMode';
import { NEON } from './trendLook';

/**
 * The stats here have no icon of their own, so `withDistinctIcons` is given this list along with
 * them.
 */
const SPARE_ICONS: readonly IconName[] = ['check', 'fire', 'zap', 'sparkles', 'heart', 'trophy', 'clock', 'people', 'game', 'flag', 'coin'];

interface TrendResultProps {
  game: string;
  day: number;
  mode: Mode;
  title: string;
  /**
   * Used both on the screen and as the `sub` of the shared record.
   */
  line: string;
  /** It went badly, whatever the friendly line says. */
  lost?: boolean;
  score: number;
  scoreLabel: string;
  stats: readonly { label: string; value: string | number }[];
  share: string;
  children?: ReactNode;
}

/**
 * Recording the score is not done here; the card only displays what it is handed, so it can be
 * shown again for a finished day.
 */
export function TrendResult({ game, day, mode, title, line, lost, score, scoreLabel, stats, share: text, children }: TrendResultProps) {
  const practice = mode.seed !== null;
  const passed = useDayPassed(practice ? null : day, lifeDay);
  // Null in practice keeps a practice score out of the share record. The stats are spread into a
  // new array because the prop is read-only.
  const share: ResultShare | null = practice
    ? null
    : {
        gameId: game,
        gameName: gameTitle(game),
        emoji: lifeGameById(game)?.emoji,
        headline: title,
        sub: line,
        score,
        scoreLabel,
        stats: [...stats],
        text,
        accent: NEON.pink,
      };
  // The screen shows the first four stats, whereas the shared record holds them all. After
  // midnight the main button leads to the new daily instead of practice, and its label changes
  // along with it; practice also gets a button back to the daily.
  return (
    <ResultScreen
      hero={{
        share,
        accent: NEON.pink,
        tagline: practice ? 'Practice never touches your daily score' : passed ? 'Today’s new one is here' : 'New one drops at midnight IST',
        art: <LifeIllustration id={game} size={56} />,
        kicker: practice ? 'PRACTICE' : `DAILY #${day}`,
        outcome: lost ? 'lose' : undefined,
        value: score,
        valueLabel: scoreLabel.toUpperCase(),
        headline: title,
        sub: line,
        stats: withDistinctIcons(stats.slice(0, 4), SPARE_ICONS),
      }}
      recap={children}
      actions={{
        onPlayAgain: passed ? mode.goDaily : mode.practise,
        playLabel: practice ? 'Another practice round' : passed ? 'Play today’s new one' : 'Play a practice round',
        playIcon: 'play',
        extra: practice ? [{ icon: 'calendar', label: `Today #${day}`, a11y: `Back to today's #${day}`, on: mode.goDaily }] : [],
        onBack: leaveLife,
      }}
    />
  );
}
