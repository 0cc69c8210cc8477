/*
 * Runs a round in which one cup at a time must be tapped among nine cells before its time is up.
 * An effect opens each cup, starting a timer and a shrinking bar of equal length; a tap or the
 * timer then calls judge. judge closes the cup, sets the next one's time and raises the cup count,
 * which runs the effect again. A pause stores the time left, and resuming goes on from there. The
 * refs judged and windowLeft carry this between renders, so their order of writing matters.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { makeRand } from '../../minigames/miniChance';
import type { MiniRoundProps } from '../../minigames/miniRound';
import { monoNow } from '../../minigames/roundClock';
import { ScorePill } from '../../minigames/ScorePill';
import { chaiWindow, nextChaiCell, reflexScore } from '../reflexRules';
import { ChaiTile } from './ChaiTile';

const CELLS = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const POINTS = 3;
const GAP = 10;

type Verdict = 'catch' | 'chilli' | 'late';

interface ChaiState {
  /**
   * The cell the cup is on; the other eight show chillies.
   */
  cell: number;
  /** Counts the cups. */
  cup: number;
  score: number;
  combo: number;
  caught: number;
  /** Of the last catch. */
  points: number;
  line: string;
  /**
   * Catches per cell. A tile plays its effects when its own count rises.
   */
  hits: readonly number[];
  /**
   * Wrong taps per cell, counted on the chilli that was touched.
   */
  misses: readonly number[];
}

function verdictLine(verdict: Verdict, combo: number): string {
  if (verdict === 'late') return 'Chai got cold. Catch the next one!';
  if (verdict === 'chilli') return 'Too spicy! Catch the chai, not the chilli.';
  return combo >= 3 ? `Chai streak ×${combo}! Canteen legend 🔥` : 'Chai secured! ☕';
}

/**
 * A cell of -1 matches none, so a cup that went cold shakes no tile. When off, the same array is
 * returned.
 */
const countUp = (counts: readonly number[], cell: number, on: boolean) => (on ? counts.map((count, i) => (i === cell ? count + 1 : count)) : counts);

/** Tap the cup before its time runs out. */
export function ChaiRound({ seed, difficulty, paused, initialScore, onScore, onCombo }: MiniRoundProps) {
  const calm = useCalm();
  const [rand] = useState(() => makeRand(seed));
  const [game, setGame] = useState<ChaiState>(() => ({
    cell: nextChaiCell(rand),
    cup: 0,
    score: initialScore,
    combo: 0,
    caught: 0,
    points: POINTS,
    line: 'Tap the chai. Leave the chillies.',
    hits: CELLS.map(() => 0),
    misses: CELLS.map(() => 0),
  }));
  const [area, setArea] = useState({ width: 0, height: 0 });
  // Starts closed: no tap counts until the effect has opened the first cup.
  const judged = useRef(true);
  // Milliseconds for the coming run of the effect: a full window after a verdict, the remainder
  // after a pause.
  const windowLeft = useRef(chaiWindow(difficulty, 0));
  // The share of the time left, from 1 to 0. It is only for show; the timer decides.
  const bar = useSharedValue(1);

  const judge = useEffectEvent((tapped: number | null) => {
    // Between a verdict and the next cup's effect, judged stays true, so a quick second tap cannot
    // be held against the old cell.
    if (paused || judged.current) return;
    judged.current = true;
    // Null comes from the timer, a number from a tile.
    const verdict: Verdict = tapped === null ? 'late' : tapped === game.cell ? 'catch' : 'chilli';
    const right = verdict === 'catch';
    const combo = right ? game.combo + 1 : 0;
    const score = reflexScore(game.score, right ? POINTS : -1, combo);
    const caught = game.caught + (right ? 1 : 0);
    // Must be set before the cup count changes, as the effect that follows reads it. It depends on
    // catches, so misses do not alter it.
    windowLeft.current = chaiWindow(difficulty, caught);
    bar.set(1);
    setGame({
      cell: nextChaiCell(rand, game.cell),
      cup: game.cup + 1,
      score,
      combo,
      caught,
      points: right ? Math.max(POINTS, score - game.score) : game.points,
      line: verdictLine(verdict, combo),
      hits: countUp(game.hits, tapped ?? -1, right),
      misses: countUp(game.misses, tapped ?? -1, !right),
    });
    onScore(score);
    onCombo?.(combo);
    if (right) haptic.success();
    else haptic.warn();
    // The streak sound begins at a combo of five, two catches after the streak line.
    sfx.play(right ? (combo >= 5 ? 'streak' : 'coin') : 'wrong');
  });

  useEffect(() => {
    if (paused) return;
    judged.current = false;
    const left = windowLeft.current;
    const since = monoNow();
    // The bar starts from where it stands: full for a new cup, or where the pause froze it, so its
    // pace carries on.
    bar.set(withTiming(0, { duration: left, easing: Easing.linear, ...knowsCalm }));
    const timer = setTimeout(() => judge(null), left);
    return () => {
      clearTimeout(timer);
      // Stops the bar without resetting it, which keeps its place during a pause.
      cancelAnimation(bar);
      // A judged cup has set the next one's time already.
      if (!judged.current) windowLeft.current = Math.max(1, left - (monoNow() - since));
    };
  }, [paused, game.cup, bar]);

  // Gives the memoised tiles one unchanging onTap that still reaches the newest judge.
  const latest = useRef<(i: number) => void>(() => {});
  useEffect(() => {
    latest.current = (i) => judge(i);
  }, []);
  const tap = useCallback((i: number) => latest.current(i), []);

  const shrinking = useAnimatedStyle(() => ({ transform: [{ scaleX: bar.get() }] }));
  // The smaller of what width and height allow, held within 44 and 130. An area of 360 by 420
  // gives 100 by width and 133 by height, so 100; the grid is then 320 wide and wraps after three
  // tiles.
  const side = Math.max(44, Math.min(130, (area.width - 40 - 2 * GAP) / 3, (area.height - 2 * GAP) / 3));
  return (
    <View style={styles.round}>
      <ScorePill score={game.score} combo={game.combo} extra={`☕ ${game.caught}`} />
      <View style={styles.words}>
        <Text {...fitOne()} style={styles.heading}>
          CHAI CHASE
        </Text>
        <Text {...fitOne()} style={styles.sub}>
          One cup. Nine spots. Quick fingers.
        </Text>
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.left, shrinking]} />
      </View>
      <View onLayout={({ nativeEvent: { layout } }) => setArea({ width: layout.width, height: layout.height })} style={styles.area}>
        {area.width > 0 && (
          <View style={[styles.grid, { width: 3 * side + 2 * GAP }]}>
            {CELLS.map((i) => (
              <ChaiTile
                key={i}
                i={i}
                isCup={i === game.cell}
                size={side}
                round={i === game.cell ? game.cup : 0}
                calm={calm}
                paused={paused}
                hitK={game.hits[i]!}
                missK={game.misses[i]!}
                pts={game.hits[i]! > 0 ? game.points : 0}
                onTap={tap}
              />
            ))}
          </View>
        )}
      </View>
      <Text {...fitOne(0.7)} accessibilityLiveRegion="polite" style={styles.line}>
        {game.line}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  round: { flex: 1, gap: 8, paddingBottom: 18 },
  // As high as the banner of a streak, which covers them but not the time.
  words: { minHeight: 80, alignItems: 'center', justifyContent: 'center' },
  heading: { fontFamily: F.display, fontSize: 24, lineHeight: 28, letterSpacing: -0.4, color: C.white },
  sub: { fontFamily: F.bold, fontSize: 13.5, lineHeight: 18, color: 'rgba(255,255,255,0.75)' },
  track: { height: 8, marginHorizontal: 20, borderRadius: 4, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.14)' },
  left: { flex: 1, borderRadius: 4, backgroundColor: C.yellow },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  line: { minHeight: 24, paddingHorizontal: 16, fontFamily: F.heavy, fontSize: 16, textAlign: 'center', color: '#FFE9A3' },
});
