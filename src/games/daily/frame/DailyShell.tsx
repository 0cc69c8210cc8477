/*
 * Frames a daily board with its header, rules, saving and leaving, and swaps it for the result
 * card at the end. The board is a render function that gets an api: it hands over its state
 * through persist after each move, and calls complete to lead on to the result. Both can end the
 * day, and both go through one gate, so it counts a single time whichever comes first. The date is
 * fixed by the caller, and the keys of result and marks, as well as the expiry of the saved board,
 * follow from it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { isRecord } from '@/core/records/readers';
import { sameSession } from '@/core/session/epoch';
import { readJson, writeJson } from '@/core/storedJson';
import { juice } from '@/motion/juice';
import { ParticleBurst } from '@/motion/particles/ParticleBurst';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { FocusScreen } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { useInFront } from '@/ui/layers/overlay';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { HeaderHeart } from '../../catalogue/favourites/HeaderHeart';
import { gameTitle } from '../../catalogue/gameTitle';
import { createEnd } from '../../puzzles/createEnd';
import { dayNumberFromKey, endOfIstDay, formatDateLong } from '../../puzzles/dayKeys';
import { finishDay } from '../../puzzles/finishDay';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { clearSnapshot, readSnapshot, writeSnapshot } from '../../saves/saveStore';
import { markDailyDone } from '../dailyMarks';
import { DAILY_LINEUP } from '../lineup';
import { type DailyResult, dailyResultOf, keepDailyResult, scoreBucket, type StoredResult, storedResult } from './dailyResult';
import { DailyResultCard } from './DailyResultCard';
import { HowTo, type HowToRow } from '../../puzzles/frame/HowTo';
import { toPuzzlesHub } from '../../puzzles/frame/toPuzzlesHub';

const SAME = 'Everyone gets the same puzzle today.';
/**
 * Leaves the finished board in view for a moment before the card replaces it.
 */
const RESULT_AFTER_MS = 650;

export interface DailyShellApi {
  date: string;
  day: number;
  calm: boolean;
  accent: string;
  /** The player reads the rules, is asked whether to leave, or has another screen in front: clocks stand still. */
  paused: boolean;
  /** The board as it was left today; any JSON. */
  saved: unknown;
  /** Takes the whole board after every move, and from the last one how it ended: that counts even if nobody waits for the result. */
  persist: (state: unknown, ended?: DailyResult | false) => void;
  /** Leads on to the result. */
  complete: (ended: DailyResult) => void;
}

interface DailyShellProps {
  /** Its id in the catalogue, which is its address too. */
  game: string;
  emoji: string;
  accent: string;
  tint: string;
  howTo: readonly HowToRow[];
  /** The day that the screen was opened on. It holds past midnight. */
  date: string;
  /** What today's questions are about. */
  topic?: string;
  /**
   * Called on each render until the result is shown; from then on the board is unmounted.
   */
  children: (api: DailyShellApi) => ReactNode;
}

const PARTY = { count: 26, power: 1 };

/**
 * The key names the game but not the day, so the date stored beside the board decides: a board
 * from another day gives null, just like a missing one.
 */
function savedBoard(key: string, date: string): unknown {
  const state = readSnapshot(key)?.state;
  return isRecord(state) && state.date === date ? (state.state ?? null) : null;
}

/** The frame of everything that is new every day. */
export function DailyShell({ game, emoji, accent, tint, howTo, date, topic, children }: DailyShellProps) {
  const title = gameTitle(game);
  const day = dayNumberFromKey(date);
  const saveKey = `daily:${game}`;
  const howToKey = `qz.daily.howto.${game}`;
  const calm = useCalm();
  const { top, bottom } = useSafeAreaInsets();
  // sameSession runs once, as the initialiser, and the function it returns is kept. When that
  // later answers false, persist and complete do nothing.
  const [isMine] = useState(sameSession);
  // Read on mount only: moves saved later do not change what the board gets as saved.
  const [saved] = useState(() => savedBoard(saveKey, date));
  const [result, setResult] = useState(() => dailyResultOf(game, day));
  // A result that was stored earlier shows at once, without the delay or the win effects.
  const [shown, setShown] = useState(result !== null);
  const [dirty, setDirty] = useState(saved !== null && result === null);
  // The rules open by themselves until they have been closed once, and not over a finished day.
  const [explaining, setExplaining] = useState(() => result === null && readJson(howToKey) !== true);
  // Starts as reached when a result is stored, so reopening a finished day cannot count it again.
  const [end] = useState(() => createEnd(result !== null));
  const [asking, setAsking] = useState(false);
  const [parties, setParties] = useState(0);
  const covered = !useInFront();
  usePlayedNow(!shown);

  // Waits only for a fresh result. The cleanup cancels the timer if the screen goes away first or
  // calm changes.
  useEffect(() => {
    if (!result || shown) return;
    const timer = setTimeout(() => setShown(true), calm ? 0 : RESULT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [result, shown, calm]);

  // The guard is told through dirty whether there is a board in progress. Its onAsk sets asking,
  // which pauses the board while the question is open.
  const leave = useGameExitGuard('saved', dirty, { saveKey, savedUntil: endOfIstDay(day), onAsk: setAsking, leave: toPuzzlesHub });

  /** Once. */
  const count = (record: StoredResult) => {
    // Passes the first caller only. Usually persist comes first with the last move, and the later
    // call from complete ends here.
    if (!end.reach()) return;
    // The result is kept before the saved board is cleared, so the day is not left without both.
    keepDailyResult(game, day, record);
    // Any finished board is passed as won, also one marked lost; the score tells them apart. A
    // score of 730 gives bucket 5 - 3 = 2, and 1000 or more gives 0.
    finishDay({ game, buckets: 6, day, won: true, bucket: scoreBucket(record.score), rounds: 1, score: record.score });
    markDailyDone(game, day);
    clearSnapshot(saveKey);
    setDirty(false);
  };
  const persist = (state: unknown, ended: DailyResult | false = false) => {
    // After the end a late move, such as another shuffle, must not write back the snapshot that
    // was just cleared.
    if (end.isReached() || !isMine()) return;
    // Counts the day but leaves the result state alone, so the board stays until it calls
    // complete.
    if (ended) return count(storedResult(ended, date));
    setDirty(true);
    // The date goes in beside the board because savedBoard compares it when reading.
    writeSnapshot(saveKey, { route: `/puzzles/${game}`, title, emoji, until: endOfIstDay(day) }, { date, state });
  };
  const complete = (ended: DailyResult) => {
    // A second call would repeat the sounds and the burst, so it stops once a result is set.
    if (result || !isMine()) return;
    const record = storedResult(ended, date);
    // Does nothing if persist has already ended the day, yet still counts for a board that only
    // calls complete.
    count(record);
    setResult(record);
    if (ended.lost) juice.lose();
    else {
      juice.win();
      if (!calm) setParties(1);
    }
  };
  const closeHelp = () => {
    // This key has no day in it, so the rules stay read on the following days.
    writeJson(howToKey, true);
    setExplaining(false);
  };

  // The burst sits outside the switch between board and card, so it plays on while one replaces
  // the other.
  return (
    <View style={styles.fill}>
      {result && shown ? (
        <DailyResultCard game={game} emoji={emoji} accent={accent} day={day} result={result} />
      ) : (
        <FocusScreen statusBar="dark" style={{ paddingTop: top, paddingBottom: bottom, backgroundColor: tint }}>
          <View style={styles.head}>
            <PressScale accessibilityLabel="Back" feedback="tick" onPress={() => leave()} style={styles.icon}>
              <Icon name="back" size={24} color={C.ink} weight="bold" />
            </PressScale>
            <View style={styles.words}>
              <Text {...fitOne()} role="heading" style={styles.title}>
                {title}
              </Text>
              <Text {...fitOne()} style={styles.date}>
                {`${topic ?? `#${day}`}  ·  ${formatDateLong(date)}`}
              </Text>
            </View>
            <HeaderHeart gameKey={game} name={title} tone="light" />
            <PressScale accessibilityLabel="How to play" feedback="tick" onPress={() => setExplaining(true)} style={styles.icon}>
              <Text allowFontScaling={false} style={styles.question}>
                ?
              </Text>
            </PressScale>
          </View>
          {children({ date, day, calm, accent, paused: explaining || asking || covered, saved, persist, complete })}
        </FocusScreen>
      )}
      <ParticleBurst trigger={parties} defaults={PARTY} />
      {explaining && <HowTo title={title} rows={howTo} accent={accent} foot={DAILY_LINEUP.some(({ id }) => id === game) ? `${SAME} Finish it to keep your streak 🔥` : SAME} onClose={closeHelp} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  icon: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.4, color: C.ink },
  date: { fontFamily: F.bold, fontSize: 12, lineHeight: 15, color: C.muted },
  question: { fontFamily: F.display, fontSize: 20, color: C.ink },
});
