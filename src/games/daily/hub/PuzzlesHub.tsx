/*
 * The hub page: a hero with progress, streak and countdown, then the daily cards, a bonus game and
 * a list of further puzzles. All that it shows about today is read from storage in one go by
 * readToday, kept as one state object and replaced as a whole. That happens on mount, when the
 * screen gains focus and when a new day starts, so a puzzle finished on another screen shows its
 * tick on return. The refresh also prefetches the pins for the day it has just read.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { readText } from '@/core/storedJson';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { makeStyles, useColors } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { arcadeParseStats, JODI_STATS } from '../../arcade/dayRecords';
import { JODI_GAME_ID } from '../../catalogue/gameIds';
import { LIFE_GAMES } from '../../catalogue/lifeGames';
import { isPlayable } from '../../catalogue/playable';
import { finishedOn } from '../../puzzles/finishDay';
import { useNewDay } from '../../puzzles/useNewDay';
import { dailyBestStreak, dailyCount, dailyDoneToday, dailyStreakNow, dailyToday } from '../dailyMarks';
import { DAILY_LINEUP, MORE_PUZZLES } from '../lineup';
import { prefetchDailyPins } from '../pins/dailyPins';
import { Countdown } from '../frame/Countdown';
import { bonusFor } from './bonusFor';
import { Flame } from './Flame';
import { GameCard } from './GameCard';
import { openPuzzle } from './openPuzzle';

/**
 * Takes key and day from a single dailyToday call, so that every value below speaks of the same
 * day even if midnight passes meanwhile.
 */
function readToday() {
  const { key, day } = dailyToday();
  // Filtered before choosing, so the bonus is never a game that can't be played here. The pick
  // depends on the length of the filtered list: on day 3 with 10 games it is index 21 % 10 = 1, on
  // day 4 it is 28 % 10 = 8.
  const bonus = bonusFor(LIFE_GAMES.filter(({ id }) => isPlayable(id)), day);
  // One game keeps its record in the arcade's format, where the last day is a date key and not a
  // day number. It is therefore compared with key, while the others are looked up by day.
  const more = MORE_PUZZLES.filter(({ id }) => isPlayable(id)).map((puzzle) => ({
    ...puzzle,
    done: puzzle.id === JODI_GAME_ID ? arcadeParseStats(readText(JODI_STATS)).lastDay === key : finishedOn(day, puzzle.id),
  }));
  return {
    key,
    done: dailyDoneToday(day),
    count: dailyCount(day),
    streak: dailyStreakNow(day),
    best: dailyBestStreak(day),
    bonus: bonus && { ...bonus, done: finishedOn(day, bonus.id) },
    more,
  };
}

/** The home of Today's 5. */
export function PuzzlesHub() {
  const styles = useStyles();
  const calm = useCalm();
  const space = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  // readToday is passed as a function, so storage is read on the first render and not on each one.
  const [{ done, count, streak, best, bonus, more }, setToday] = useState(readToday);
  // Must keep its identity between renders. useFocusEffect runs again when its callback changes,
  // and since each run sets a new object, an unstable callback would render in a loop.
  const refresh = useCallback(() => {
    const now = readToday();
    setToday(now);
    // Uses the key that was just read rather than one from an earlier render. The promise isn't
    // awaited, so the page doesn't wait for it.
    void prefetchDailyPins(now.key);
  }, []);
  useFocusEffect(refresh);
  // Covers the page staying open across midnight, when no focus event comes.
  useNewDay(refresh);
  // The count in the title and the bar follow the length of the lineup, but "All five" is fixed
  // text and has to be changed along with it.
  const total = DAILY_LINEUP.length;
  // The best streak is added only when it beats the current one, and the reminder only while
  // nothing is done today. Streak 3, best 5 and count 0 give "3-day puzzle streak · best 5. Keep
  // it alive today!"
  const streakLine =
    streak === 0 ? 'Finish one to light the puzzle flame.' : `${streak}-day puzzle streak${best > streak ? ` · best ${best}` : ''}${count ? '' : '. Keep it alive today!'}`;

  // The bar has one part per lineup game, in the order of the cards, so a filled part shows which
  // game is done and not just how many. The flame is lit by today's count, not by the streak: a
  // running streak still shows a dim flame until the first puzzle of the day. The bonus and the
  // further puzzles vanish together with their headings when there are none.
  return (
    <FocusScreen style={styles.page}>
      <ScrollView contentContainerStyle={[styles.column, { paddingTop: space, paddingBottom: bottom + 24 }]}>
        <View style={styles.hero}>
          <View style={styles.grow}>
            <Text {...fitOne()} style={styles.heroTitle}>
              {count === total ? 'All five. Full clear!' : `${count} of ${total} done today`}
            </Text>
            <Text {...fitLines(2)} style={styles.heroLine}>
              {streakLine}
            </Text>
            <View style={styles.bar}>
              {DAILY_LINEUP.map(({ id }) => (
                <View key={id} style={[styles.part, done[id] && styles.partDone]} />
              ))}
            </View>
            <View style={styles.next}>
              <Text {...dense} style={styles.heroLine}>
                New set in
              </Text>
              <Countdown style={styles.clock} />
            </View>
          </View>
          <Flame lit={count > 0} calm={calm} />
        </View>
        {DAILY_LINEUP.map((game, i) => (
          <GameCard key={game.id} g={game} done={done[game.id] === true} index={i} calm={calm} />
        ))}
        {bonus && (
          <>
            <Text role="heading" style={styles.section}>
              Bonus for today
            </Text>
            <Row emoji={bonus.emoji} name={bonus.title} line={bonus.time} route={bonus.route} done={bonus.done} />
          </>
        )}
        {more.length > 0 && (
          <>
            <Text role="heading" style={styles.section}>
              More puzzles
            </Text>
            {more.map((puzzle) => (
              <Row key={puzzle.id} {...puzzle} />
            ))}
          </>
        )}
      </ScrollView>
      <GlassHeader title="Today’s 5" subtitle="Same puzzles for all your friends" fav={false} />
    </FocusScreen>
  );
}

/**
 * The shape shared by the bonus and the further puzzles. The bonus passes its title as name and
 * its time as line.
 */
interface RowProps {
  emoji: string;
  name: string;
  line: string;
  route: string;
  done: boolean;
}

function Row({ emoji, name, line, route, done }: RowProps) {
  const styles = useStyles();
  const { success, textMuted } = useColors();
  // The label has to end in "Done today." for a finished puzzle, as the hub's test finds the
  // ticked rows by that ending.
  return (
    <PressScale accessibilityLabel={`${name}. ${line}.${done ? ' Done today.' : ''}`} onPress={() => openPuzzle(route)} style={styles.row}>
      <Emoji e={emoji} size={32} />
      <View style={styles.grow}>
        <Text {...fitOne()} style={styles.name}>
          {name}
        </Text>
        <Text {...fitOne()} style={styles.line}>
          {line}
        </Text>
      </View>
      <Icon name={done ? 'check' : 'play'} size={18} color={done ? success : textMuted} weight="bold" />
    </PressScale>
  );
}

/**
 * Lowercase c holds the colours of the current theme, capital C the fixed ones. The hero has its
 * own dark background, so its text uses fixed light colours, while rows and headings follow the
 * theme.
 */
const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.bg },
  column: { gap: 10, width: '100%', maxWidth: 640, alignSelf: 'center', paddingHorizontal: 14 },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, borderRadius: radius.xl, backgroundColor: '#2B1B57' },
  grow: { flex: 1, minWidth: 0 },
  heroTitle: { fontFamily: F.display, fontSize: 23, lineHeight: 28, letterSpacing: -0.4, color: C.white },
  heroLine: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.8)' },
  bar: { flexDirection: 'row', gap: 5, marginVertical: 10 },
  part: { flex: 1, height: 9, borderRadius: 5, backgroundColor: 'rgba(255,255,255,0.2)' },
  partDone: { backgroundColor: C.yellow },
  next: { flexDirection: 'row', alignItems: 'baseline', gap: 7 },
  clock: { fontSize: 19, color: C.yellow },
  section: { marginTop: 12, fontFamily: F.display, fontSize: 20, color: c.text },
  row: {
    minHeight: 62,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: radius.lg,
    borderWidth: 1,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  line: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: c.textMuted },
}));
