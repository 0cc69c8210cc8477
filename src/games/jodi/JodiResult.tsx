/*
 * Turns a finished board into the props of the shared `ResultScreen`: headline, figures, the
 * groups with their words, and the buttons. Two questions decide nearly every text: whether the
 * board was won, and whether it was practice or the daily one. A daily result also watches for the
 * day to pass, and then offers the new puzzle where it had offered practice. Nothing is stored
 * here; the figures come ready from the board.
 */
import { StyleSheet, Text, View } from 'react-native';
import { fitLines } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { arcadeDay } from '../arcade/dayRecords';
import { JODI_GAME_ID } from '../catalogue/gameIds';
import { useDayPassed } from '../puzzles/useDayPassed';
import type { ResultShare } from '../results/resultRecord';
import { ResultScreen } from '../results/ResultScreen';
import { JODI_COLORS } from './jodiColors';
import { jodiNumber, jodiShareText, jodiWon } from './jodiRules';
import type { JodiBoardState } from './useJodiBoard';

interface JodiResultProps {
  board: JodiBoardState;
  practising: boolean;
  onPractice: () => void;
  onDaily: () => void;
}

export function JodiResult({ board: { day, puzzle, state, stats, streak }, practising, onPractice, onDaily }: JodiResultProps) {
  const won = jodiWon(state);
  // Practice belongs to no day and passes null. For a daily board the number it was played under
  // goes in with a function that reads today's number afresh, so the two can differ once midnight
  // has passed on an open screen.
  const passed = useDayPassed(practising ? null : jodiNumber(day), () => jodiNumber(arcadeDay()));
  const { mistakes, solved } = state;
  // A lost board can't be perfect, and a win with even one mistake is only "SOLVED".
  const perfect = won && mistakes === 0;
  // Two wins in three games give 67%. With no games played it is 0%, where the division would give
  // NaN.
  const winShare = `${stats.played > 0 ? Math.round((100 * stats.won) / stats.played) : 0}%`;
  // A win lists the groups in the order they were solved. A loss lists all groups of the puzzle in
  // its own order, so the player also sees those that weren't found.
  const groups = won ? solved.map((title) => puzzle.groups.find((group) => group.title === title)!) : puzzle.groups;
  // Built on every render, but handed on for a daily board alone; practice passes null in its
  // place. One mistake reads "1 slip", two read "2 slips". `rank` is present only after a win,
  // since spreading false adds no property.
  const share: ResultShare = {
    gameId: JODI_GAME_ID,
    gameName: 'Jodi',
    emoji: '🧩',
    headline: perfect ? 'Perfect Jodi 🧩' : won ? `Solved · ${mistakes} slip${mistakes === 1 ? '' : 's'}` : 'Jodi got me today',
    ...(won && { rank: 1 }),
    stats: [
      { label: 'Streak', value: streak },
      { label: 'Win %', value: winShare },
      { label: 'Best', value: stats.best },
    ],
    text: jodiShareText(day, state.guesses, puzzle, won, stats.streak),
  };
  // The main button leads to today's board once the day has passed and to a practice board
  // otherwise. Practice gets an extra button back to today, because its main one opens another
  // practice board.
  return (
    <ResultScreen
      hero={{
        share: practising ? null : share,
        accent: won ? C.yellow : C.orange,
        kicker: `LINK UP · ${practising ? 'PRACTICE' : `#${jodiNumber(day)}`}`,
        big: perfect ? 'PERFECT' : won ? 'SOLVED' : 'OUT',
        outcome: won ? 'win' : 'lose',
        emoji: perfect ? '🏆' : won ? '🧩' : '😅',
        headline: perfect ? 'Perfect jodi! 🏆' : won ? 'Solved! 🎉' : practising ? 'Next one pakka! 😅' : 'Kal pakka! 😅',
        sub: practising ? 'Practice never touches your streak.' : passed ? 'Today’s new puzzle is here' : 'New puzzle every midnight',
        tagline: 'Jodi · four groups, four mistakes',
        stats: practising
          ? [
              { label: 'Groups', value: `${solved.length}/4`, icon: 'check' },
              { label: 'Slips', value: mistakes, icon: 'heart' },
            ]
          : [
              { label: 'Played', value: stats.played, icon: 'game' },
              { label: 'Win %', value: winShare, icon: 'trophy' },
              { label: 'Streak', value: streak, icon: 'fire' },
              { label: 'Best', value: stats.best, icon: 'sparkles' },
            ],
        children: (
          <View style={styles.groups}>
            {groups.map(({ title, words, level }) => (
              <View key={title} accessible accessibilityLabel={`${title}: ${words.join(', ')}`} style={[styles.group, { backgroundColor: JODI_COLORS[level]! }]}>
                <Text {...fitLines(2, 0.6)} style={styles.title}>
                  {title}
                </Text>
                <Text {...fitLines(2, 0.8)} style={styles.words}>
                  {words.join(' · ')}
                </Text>
              </View>
            ))}
          </View>
        ),
      }}
      actions={{
        social: false,
        onPlayAgain: passed ? onDaily : onPractice,
        playLabel: practising ? 'Another board' : passed ? 'Play today’s new one' : 'Play unlimited (practice)',
        playIcon: 'play',
        ...(practising && { extra: [{ icon: 'calendar', label: 'Today', a11y: 'Back to today', on: onDaily }] }),
      }}
    />
  );
}

/**
 * Two groups share a row: 45% twice fits beside the gap, a third would not. `flexGrow` then
 * stretches both to fill the row, so four groups make two rows of two. The text is ink in any
 * theme, as it stands on the groups' own colours.
 */
const styles = StyleSheet.create({
  groups: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  group: { flexGrow: 1, flexBasis: '45%', minHeight: 40, justifyContent: 'center', paddingHorizontal: 8, paddingVertical: 4, borderRadius: 12 },
  title: { fontFamily: F.black, fontSize: 13, lineHeight: 16, textAlign: 'center', color: C.ink },
  words: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 14, textAlign: 'center', color: C.ink },
});
