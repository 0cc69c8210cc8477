/*
 * Builds the result screen of a finished daily puzzle from its stored result. The result's own
 * date and day number say which day was played, while a separate state follows the current day in
 * India, and comparing the two decides between the countdown and the news that new puzzles are
 * open. The marks of the current day choose which puzzle to offer next. A game outside the lineup
 * is worded as a quiz, and a result with a tally shows right answers in place of points.
 */
import { router } from 'expo-router';
import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { IconName } from '@/art/iconNames';
import { dense, fitLines } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { gameTitle } from '../../catalogue/gameTitle';
import { dayNumberFromKey, formatDateLong, formatDayMonth, istDateKey } from '../../puzzles/dayKeys';
import { toPuzzlesHub } from '../../puzzles/frame/toPuzzlesHub';
import { useNewDay } from '../../puzzles/useNewDay';
import { ResultChip } from '../../results/ResultChip';
import type { ResultShare } from '../../results/resultRecord';
import { ResultScreen } from '../../results/ResultScreen';
import { withDistinctIcons } from '../../results/statIcon';
import { dailyCount, dailyDoneToday, dailyStreakNow } from '../dailyMarks';
import { DAILY_LINEUP } from '../lineup';
import { Countdown } from './Countdown';
import type { StoredResult } from './dailyResult';

const SPARE_ICONS: readonly IconName[] = ['trophy', 'clock', 'zap', 'sparkles', 'check', 'heart', 'game', 'flag', 'coin', 'people'];
/**
 * The u flag makes the class match whole emoji; without it, halves of surrogate pairs would match
 * in unrelated emoji. There is no g flag, so test() keeps no position between renders.
 */
const SQUARES = /[🟩🟨🟥🟦🟪🟧⬛⬜]/u;

interface DailyResultCardProps {
  game: string;
  emoji: string;
  accent: string;
  day: number;
  result: StoredResult;
}

export function DailyResultCard({ game, emoji, accent, day, result }: DailyResultCardProps) {
  // Read once on mount and for the day played, so both numbers stay with this result when midnight
  // passes.
  const [{ streak, count }] = useState(() => ({ streak: dailyStreakNow(day), count: dailyCount(day) }));
  const [today, setToday] = useState(() => istDateKey());
  // Moves today on when the day changes, which recomputes the next puzzle and takes the countdown
  // away.
  useNewDay(() => setToday(istDateKey()));
  // Takes the first puzzle in lineup order that is neither done today nor this one. The marks are
  // those of today, not of the day played, so after midnight puzzles finished the evening before
  // are offered again. Without a match it is undefined, and the card shows a closing note instead
  // of a play button.
  const next = useMemo(() => {
    const done = dailyDoneToday(dayNumberFromKey(today));
    return DAILY_LINEUP.find(({ id }) => !done[id] && id !== game);
  }, [today, game]);
  const total = DAILY_LINEUP.length;
  const isQuiz = !DAILY_LINEUP.some(({ id }) => id === game);
  const { headline, line, grid, score, perfect, lost, shareTitle, stats, date, tally } = result;
  const title = `${shareTitle} · ${formatDayMonth(date)}`;
  // Whoever plays past midnight finds the next ones open already.
  const past = date !== today;
  // For 7 right of 10 this is "7/10"; without a tally it stays undefined, which switches the share
  // and its stats back to headline and points.
  const told = tally && `${tally.right}/${tally.of}`;
  // The shared text puts the grid and the tally into one entry, but grid and headline into two,
  // and entries are joined by line breaks. A streak of 0 is left out of both the stats and the
  // text.
  const share: ResultShare = {
    gameId: game,
    gameName: gameTitle(game),
    emoji,
    headline: told ? `${told} · ${shareTitle}` : headline,
    sub: formatDateLong(date),
    score,
    accent,
    stats: [...(told ? [{ label: 'Score', value: told }] : stats.slice(0, 2)), ...(streak > 0 ? [{ label: 'Streak', value: `🔥 ${streak}` }] : [])],
    text: [`Quipzy ${title}`, ...(told ? [`${grid} ${told}`] : [grid, headline]), ...(streak > 0 ? [`🔥 ${streak}-day streak`] : [])].join('\n'),
  };
  // The countdown is mounted just while the played date is still today. A grid without coloured
  // squares is not drawn here, though the shared text still carries it.
  return (
    <ResultScreen
      hero={{
        share,
        accent,
        outcome: lost ? 'lose' : undefined,
        tagline: isQuiz ? 'Same puzzles for everyone today · new set at midnight' : 'Today’s 5 · same for all your friends',
        emoji: perfect ? '🏆' : emoji,
        kicker: tally ? title.toUpperCase() : shareTitle.toUpperCase() + (streak > 0 ? ` · ${streak}-DAY STREAK` : ''),
        value: tally ? tally.right : score,
        valueLabel: tally ? `OF ${tally.of} CORRECT` : 'POINTS',
        progress: tally && tally.right / tally.of,
        headline,
        sub: line,
        stats: [...withDistinctIcons(stats.slice(0, 3), SPARE_ICONS, ['fire']), ...(streak > 0 ? [{ label: 'Streak', value: streak, icon: 'fire' as const }] : [])],
        chips: (
          <>
            {!isQuiz && <ResultChip icon="trophy" color={C.yellow} label={`${count}/${total} done ${past ? `on ${formatDayMonth(date)}` : 'today'}${count === total ? ' · full clear!' : ''}`} />}
            <View style={styles.chip}>
              <Text {...dense} style={styles.chipText}>
                {past ? 'Today’s new puzzles are here' : isQuiz ? 'New questions in' : 'Next puzzle in'}
              </Text>
              {!past && <Countdown style={styles.chipText} />}
            </View>
          </>
        ),
        children: SQUARES.test(grid) && (
          <Text {...fitLines(6, 0.6)} accessibilityLabel="Result grid" style={styles.grid}>
            {grid}
          </Text>
        ),
      }}
      actions={{
        social: false,
        backLabel: isQuiz ? 'Back to today’s puzzles' : 'Back to Today’s 5',
        onBack: toPuzzlesHub,
        ...(next
          ? { onPlayAgain: () => router.replace(next.route), playLabel: `Next up: ${next.name}`, playIcon: 'play' }
          : { note: isQuiz ? 'All of today’s puzzles done!' : `All ${total} done today. Amazing!` }),
      }}
    />
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 999,
    backgroundColor: 'rgba(255,255,255,0.12)',
  },
  chipText: { fontFamily: F.black, fontSize: 12, color: C.white },
  grid: { fontSize: 13, lineHeight: 16, textAlign: 'center' },
});
