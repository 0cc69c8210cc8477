/*
 * Runs one shift at the chai stall, from the intro screen to the result handed to `onDone`. Taps
 * on the shelves fill a tray, and the third choice serves the cup, which moves the queue on and
 * updates tips and streak. A timer drains the clock while the shift is started and not paused.
 * Taps and ticks read and write a ref first, and React state follows for drawing, so quick events
 * never act on an old picture. The shift ends when time runs out, the queue is empty or the player
 * closes the stall, and progress is saved along the way.
 */
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { rng } from '@/core/chance';
import { isRecord } from '@/core/records/readers';
import { ComboBanner } from '@/motion/ComboBanner';
import { juice } from '@/motion/juice';
import { JuicyButton } from '@/motion/JuicyButton';
import { ScorePop } from '@/motion/ScorePop';
import { useLatest } from '@/motion/useLatest';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { GlassChip } from '../frame/GlassChip';
import type { LifeBoardProps } from '../frame/lifeBoard';
import { lifeItemIn } from '../lifeMotion';
import {
  CHAI_LINE_MIX, type ChaiCup, chaiRank, chaiScore, chaiShare, chaiStars, makeChaiQueue, type Picks, serveCup, serveLine, SHIFT_MS, type Slot, SLOTS,
} from './chai'; // prettier-ignore
import { ChaiArt } from './ChaiArt';
import { Shelf } from './Shelf';
import { Stall } from './Stall';

const TICK_MS = 200;
/**
 * Also matches the variation selector and the joiner, which would otherwise stay behind as
 * invisible characters once the pictures are removed.
 */
const EMOJI = /[\p{Extended_Pictographic}\uFE0F\u200D]/gu;

/**
 * What is saved and restored. A half-filled tray isn't part of it, so a resumed shift begins its
 * current cup with nothing picked.
 */
interface ChaiState {
  started: boolean;
  leftMs: number;
  /** The order at the counter; as many cups are served. */
  idx: number;
  served: ChaiCup[];
  tips: number;
  /** Perfect cups in a row. */
  combo: number;
  bestCombo: number;
}

const FRESH: ChaiState = { started: false, leftMs: SHIFT_MS, idx: 0, served: [], tips: 0, combo: 0, bestCombo: 0 };

/**
 * Guards against saved data of another shape. A shift that was never opened is refused too, as is
 * one whose cup count disagrees with its place in the queue; all of these begin afresh.
 */
const isChaiState = (value: unknown): value is ChaiState =>
  isRecord(value) &&
  value.started === true &&
  [value.leftMs, value.idx, value.tips, value.combo, value.bestCombo].every(Number.isFinite) &&
  Array.isArray(value.served) &&
  value.served.length === value.idx;

export function ChaiBoard({ seed, day, calm, paused, accent, saved, save, onDone }: LifeBoardProps) {
  const [queue] = useState(() => makeChaiQueue(seed));
  // Kept in state so that the generator goes on from line to line instead of starting again with
  // each draw. `>>> 0` turns the signed result of the XOR into an unsigned 32-bit number.
  const [nextLine] = useState(() => rng((seed ^ CHAI_LINE_MIX) >>> 0));
  const [state, setState] = useState<ChaiState>(() => (isChaiState(saved) ? saved : FRESH));
  const [tray, setTray] = useState<Partial<Picks>>({});
  const [hinted, setHinted] = useState(false);
  const [line, setLine] = useState('Tap one from each row.');
  /** The last cup that made a run of three or more. */
  const [cheered, setCheered] = useState(0);
  const [seconds, setSeconds] = useState(Math.ceil(state.leftMs / 1000));
  // Share of the shift that is left. As a shared value it moves the bar on each tick without a
  // React redraw.
  const part = useSharedValue(state.leftMs / SHIFT_MS);
  /** What taps and ticks go by: they may come faster than React draws. */
  const live = useRef({ left: state.leftMs, cupFrom: state.leftMs, over: false, state, tray, hints: 0 });

  const running = state.started && !paused;
  // Once the last cup is served `idx` equals the queue's length, so the last order stays up for
  // any draw after that.
  const order = queue[Math.min(state.idx, queue.length - 1)]!;

  const finish = () => {
    const now = live.current;
    // Timer, last cup and close button can all get here; the flag lets only the first report a
    // result.
    if (now.over) return;
    now.over = true;
    const { served, tips, bestCombo } = now.state;
    const perfect = served.filter((cup) => cup.perfect).length;
    onDone({
      score: chaiScore(tips),
      stars: chaiStars(tips),
      emoji: '☕',
      perfect: served.length >= 10 && perfect === served.length,
      headline: chaiRank(tips),
      sub: `${served.length} served · ₹${tips} in tips`,
      share: chaiShare(day, served, tips, bestCombo),
      stats: [
        { label: 'Served', value: served.length, icon: 'coffee' },
        { label: 'Perfect', value: perfect },
        { label: 'Tips', value: `₹${tips}`, icon: 'coin' },
      ],
    });
  };

  // An effect event sees the newest props and state, so the interval below needn't restart when
  // they change.
  const tick = useEffectEvent((elapsed: number) => {
    const now = live.current;
    if (now.over) return;
    const before = Math.ceil(now.left / 1000);
    now.left = Math.max(0, now.left - elapsed);
    part.set(now.left / SHIFT_MS);
    const after = Math.ceil(now.left / 1000);
    // The rest runs once per whole second. From 12400 to 12200 ms both round up to 13 and nothing
    // is redrawn; at 12000 the display turns to 12.
    if (after === before) return;
    setSeconds(after);
    // The last ten seconds tick aloud, at full strength for the final three.
    if (after > 0 && after <= 10) {
      haptic.tick();
      sfx.play('tickUrgent', after <= 3 ? 1 : 0.7);
    }
    if (after > 0) return;
    haptic.warn();
    sfx.play('timeUp');
    finish();
  });
  useEffect(() => {
    if (!running) return;
    // Measures real time, since an interval may fire late. A pause clears the timer and resuming
    // takes a new start, so paused time isn't charged.
    let last = performance.now();
    const timer = setInterval(() => {
      const now = performance.now();
      tick(now - last);
      last = now;
    }, TICK_MS);
    return () => clearInterval(timer);
  }, [running]);

  const keep = useEffectEvent(() => {
    const now = live.current;
    // The time comes from the ref, because `leftMs` in the state is only brought up to date when a
    // cup is served. A finished shift is not saved again.
    if (now.state.started && !now.over) save({ ...now.state, leftMs: now.left });
  });
  // Changes every three seconds, as 75 to 73 all give 25 and 72 gives 24, so saving happens at
  // that pace besides the opening and each cup.
  const moment = Math.ceil(seconds / 3);
  useEffect(() => keep(), [state.started, state.idx, moment]);

  const change = (next: ChaiState) => {
    // The ref goes first, so that a tap arriving before the redraw already sees the new order.
    live.current.state = next;
    setState(next);
  };
  const open = () => change({ ...state, started: true });

  const serve = (picks: Picks) => {
    const now = live.current;
    const { idx, served, tips, combo, bestCombo } = now.state;
    const wanted = queue[idx]!;
    // Time spent is a difference of two times left: begun at 60000 and served at 55400 makes 4600
    // ms. The streak passed in is the one before this cup.
    const cup = serveCup(wanted, picks, Math.max(0, now.cupFrom - now.left), combo, now.hints);
    const run = cup.perfect ? combo + 1 : 0;
    // Cleared in the ref at once, or a quick next tap would be added to the tray just served.
    now.tray = {};
    now.hints = 0;
    now.cupFrom = now.left;
    setTray(now.tray);
    setHinted(false);
    setLine(serveLine(wanted, picks, nextLine).replace(EMOJI, '').trim());
    change({
      ...now.state,
      leftMs: now.left,
      idx: idx + 1,
      served: [...served, cup],
      tips: tips + cup.tip,
      combo: run,
      bestCombo: Math.max(bestCombo, run),
    });
    if (!cup.perfect) {
      haptic.warn();
      sfx.play('wrong', 0.8);
    } else {
      sfx.play('slurp', 0.7);
      // From three in a row the banner takes the place of the coin sound. `idx + 1` differs for
      // each cup, so the trigger changes even while a run goes on.
      if (run >= 3) {
        juice.combo(run);
        setCheered(idx + 1);
      } else {
        haptic.success();
        sfx.play('coin');
      }
    }
    // Has to follow `change`, since `finish` counts the cups and tips from the ref and would miss
    // this one.
    if (idx + 1 >= queue.length) finish();
  };
  const pick = (slot: Slot, id: string, seen: number) => {
    const now = live.current;
    // Two quick taps never serve one cup twice.
    if (!running || now.over || now.state.idx !== seen) return;
    now.tray = { ...now.tray, [slot]: id };
    const { base, add, snack } = now.tray;
    // The third slot filled serves straight away. Until then, a tap in a filled row replaces that
    // choice.
    if (base !== undefined && add !== undefined && snack !== undefined) return serve({ base, add, snack });
    juice.select();
    setTray(now.tray);
  };
  const latest = useLatest({ pick, idx: state.idx });
  // Stays the same function between draws, so the memoised shelves aren't redrawn for it. It
  // passes the index last drawn, which `pick` compares with the live one.
  const onPick = useCallback((slot: Slot, id: string) => latest.current.pick(slot, id, latest.current.idx), [latest]);

  const hint = () => {
    // `hinted` is cleared when a cup is served, so one hint can be taken per cup.
    if (!running || hinted) return;
    live.current.hints += 1;
    setHinted(true);
    juice.reveal();
  };

  const low = seconds <= 11;
  // Held between 0 and 100 percent, whatever the shared value says.
  const bar = useAnimatedStyle(() => ({ width: `${100 * Math.min(1, Math.max(0, part.get()))}%` }));

  if (!state.started) {
    return (
      <View style={styles.intro}>
        <View style={styles.pictures}>
          <ChaiArt id="kulhad" size={96} />
          <ChaiArt id="irani" size={116} />
          <ChaiArt id="samosa" size={90} />
        </View>
        <Text style={styles.big}>Your chai stall opens for one 75-second shift.</Text>
        <Text style={styles.dim}>
          Read each order. Tap the chai, the add-in and the snack. The cup is served by itself. Speed and streaks earn bigger tips.
        </Text>
        <JuicyButton label="Open the stall" tone="orange" size="lg" onPress={open} style={styles.wide} />
      </View>
    );
  }

  const count = Object.keys(tray).length;
  // Undefined before the first cup, when the pop's text falls back to 0.
  const last = state.served.at(-1);
  return (
    <View style={styles.board}>
      <Stall order={order} index={state.idx} tray={tray} calm={calm}>
        <ScorePop trigger={state.idx} text={`+₹${last?.tip ?? 0}`} size={28} style={styles.tip} />
        <View style={styles.cheer}>
          <ComboBanner trigger={cheered} text={`${state.combo} in a row!`} style={styles.combo} />
        </View>
      </Stall>
      <View style={styles.chips}>
        <GlassChip accent={seconds <= 10 ? C.red : undefined}>Time · {seconds}s</GlassChip>
        <GlassChip accent={accent}>Tips · ₹{state.tips}</GlassChip>
        <GlassChip>Streak · x{state.combo}</GlassChip>
        <View style={styles.track}>
          <Animated.View style={[styles.time, { backgroundColor: low ? C.red : accent }, bar]} />
        </View>
      </View>
      <View accessible accessibilityLabel={`Preparation tray: ${count} of 3 items selected`} style={styles.tray}>
        <View style={styles.words}>
          <Text {...fitOne(0.75)} style={styles.making}>
            {count ? 'Building your order' : 'Ready for your next cup'}
          </Text>
          <Text {...fitLines(2)} style={styles.said}>
            {line}
          </Text>
        </View>
        {SLOTS.map((slot, i) => {
          // The filled slot's key holds the id, so swapping a choice mounts a new picture and
          // plays its entrance again.
          const id = tray[slot];
          return id === undefined ? (
            <View key={slot} style={[styles.slot, styles.empty]}>
              <Text {...dense} style={styles.number}>
                {i + 1}
              </Text>
            </View>
          ) : (
            <Animated.View key={`${slot}-${id}`} entering={lifeItemIn(calm)} style={styles.slot}>
              <ChaiArt id={id} size={36} />
            </Animated.View>
          );
        })}
      </View>
      {SLOTS.map((slot) => (
        <Shelf
          key={slot}
          slot={slot}
          picked={tray[slot]}
          hint={hinted && tray[slot] === undefined ? order[slot] : undefined}
          disabled={!running}
          onPick={onPick}
        />
      ))}
      <View style={styles.dock}>
        <JuicyButton label="Hint (−₹3)" tone="yellow" size="sm" moment="none" disabled={hinted} onPress={hint} style={styles.half} />
        <JuicyButton label="Close the stall" tone="dark" size="sm" onPress={finish} style={styles.half} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  intro: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 22 },
  pictures: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  big: { fontFamily: F.display, fontSize: 26, lineHeight: 32, textAlign: 'center', color: C.white },
  dim: { fontFamily: F.semi, fontSize: 15, lineHeight: 22, textAlign: 'center', color: 'rgba(255,255,255,0.75)' },
  wide: { alignSelf: 'stretch' },
  board: { flex: 1, justifyContent: 'space-between', gap: 5, paddingBottom: 6 },
  tip: { right: 16, bottom: 22 },
  /** On the awning, since the next order is already up. */
  cheer: { position: 'absolute', top: -6, left: 0, right: 0, height: 60, transform: [{ scale: 0.7 }], pointerEvents: 'none' },
  combo: { top: 0 },
  chips: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 8 },
  track: { flex: 1, height: 8, overflow: 'hidden', borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.16)' },
  time: { height: 8, borderRadius: 4 },
  tray: { flexDirection: 'row', alignItems: 'center', gap: 6, marginHorizontal: 8, padding: 5, paddingLeft: 12, borderRadius: 14, backgroundColor: 'rgba(0,0,0,0.3)' },
  words: { flex: 1, minWidth: 0 },
  making: { fontFamily: F.black, fontSize: 14, lineHeight: 17, color: C.white },
  said: { fontFamily: F.bold, fontSize: 12, lineHeight: 13, color: '#FFD9A8' },
  slot: { width: 42, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 11, backgroundColor: '#FFF1DC' },
  empty: { borderWidth: 2, borderStyle: 'dashed', borderColor: '#FFD9A8', backgroundColor: 'transparent' },
  number: { fontFamily: F.display, fontSize: 17, color: '#FFD9A8' },
  dock: { flexDirection: 'row', gap: 8, paddingHorizontal: 8, paddingTop: 3 },
  half: { flex: 1 },
});
