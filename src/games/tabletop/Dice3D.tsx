/*
 * Turns a press into a request for a roll, and a new rollKey into a landing. A press that goes out
 * starts the tumble at once; the effect on rollKey then works out how much longer to tumble and
 * sets a timer for settle, which lands the die and picks its word, scorch and cue. A press without
 * an answer is ended by its own timer. Refs carry what these timers and effects must know between
 * renders, and shared values move the die without rendering it.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { G } from '@/games/rooms/lobby/gameLook';
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import { knowsCalm } from '@/ui/ease';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { feel } from './boardCues';
import { comeAndGo } from './comeAndGo';
import { DiceBurst } from './DiceBurst';
import { DieBody } from './DieBody';
import { ROLL_MS } from './pacing';
import { to } from './to';

export interface Dice3DProps {
  /** Of the latest roll. */
  value: number | null;
  /** A new one shows a new roll. */
  rollKey: number;
  /**
   * A burnt roll gets the scorch and its own word, and no gold even when it is a six.
   */
  burnt: boolean;
  /** By the phone's clock; 0 when unknown. */
  rolledAt: number;
  canRoll: boolean;
  myTurn: boolean;
  /** Asks the room for a roll; false when the request didn't go out. */
  onRoll: () => boolean;
  /** The roll on the die is mine. */
  mine: boolean;
  /**
   * Milliseconds by which the die lands earlier than ROLL_MS; none when left out.
   */
  rollLead?: number;
  /** #RRGGBB */
  tint: string;
  size: number;
  calm: boolean;
}

/** A press that no roll answers ends after this long. */
const PATIENCE_MS = 1500;
const OUT = Easing.out(Easing.quad);
const IN = Easing.in(Easing.quad);
const spring = (value: number, damping: number, stiffness: number, mass = 1) => withSpring(value, { damping, stiffness, mass });
/** At rest once nobody sees it tremble: the second bounce waits for it. */
const unsquash = () => withSpring(1, { damping: 9, stiffness: 320, mass: 1, energyThreshold: 5e-3 });

function useValues() {
  return {
    shown: useSharedValue(5),
    flick: useSharedValue(0),
    tumbling: useSharedValue(0),
    gold: useSharedValue(0),
    spinDeg: useSharedValue(0),
    lift: useSharedValue(0),
    squashX: useSharedValue(1),
    squashY: useSharedValue(1),
    pop: useSharedValue(1),
    blink: useSharedValue(1),
    glow: useSharedValue(0),
    ripple: useSharedValue(0),
    bob: useSharedValue(0),
    turn: useSharedValue(0),
    burstT: useSharedValue(0),
    scorch: useSharedValue(0),
    badge: useSharedValue(0),
  };
}

type Values = ReturnType<typeof useValues>;

/**
 * Starts loops that have no end of their own, so each tumble must be followed by land or giveUp. A
 * quick one runs through the faces in 380 ms instead of 460.
 */
function startTumble({ flick, tumbling, lift, spinDeg, squashX, squashY }: Values, quick: boolean, calm: boolean): void {
  tumbling.set(1);
  flick.set(0);
  // In calm mode too: a face that stands still would pass for the roll.
  const faces = withTiming(6, { duration: quick ? 380 : 460, easing: Easing.linear, ...knowsCalm });
  // The repeat takes a reduced-motion setting of its own besides that of the timing, so both are
  // given it.
  flick.set(withRepeat(faces, -1, false, undefined, knowsCalm.reduceMotion));
  if (calm) return;
  lift.set(to(-30, 180, OUT));
  // Each pass adds two full turns, so the jump back at the start of the next one ends at the same
  // angle and can't be seen.
  spinDeg.set(withRepeat(to(spinDeg.get() + 720, 600, Easing.linear), -1));
  // Width and height run in opposite phase: the die is widest when it is flattest.
  squashX.set(withRepeat(withSequence(to(1.06, 110), to(0.95, 110)), -1));
  squashY.set(withRepeat(withSequence(to(0.95, 110), to(1.06, 110)), -1));
}

/** Without a roll to show. */
function giveUp({ flick, tumbling, lift, spinDeg, squashX, squashY }: Values): void {
  // The face loop gets no new animation here and must be cancelled; the other loops end because a
  // new one replaces them.
  cancelAnimation(flick);
  tumbling.set(0);
  // Back to the nearest full turn, so the die ends upright: 500 degrees go to 360, and 800 go to
  // 720.
  spinDeg.set(to(Math.round(spinDeg.get() / 360) * 360, 300));
  for (const [value, rest] of [[lift, 0], [squashX, 1], [squashY, 1]] as const) value.set(to(rest, 300));
}

/**
 * Ends the tumble on the rolled face. The die falls for 150 ms and bounces twice, lower the second
 * time, while both squashes wait out the fall and then press it flat.
 */
function land(v: Values, value: number, good: boolean, mine: boolean, calm: boolean): void {
  cancelAnimation(v.flick);
  v.tumbling.set(0);
  v.shown.set(value);
  v.gold.set(good ? 1 : 0);
  // Without motion everything is put at rest at once, and a short dip in opacity tells that a roll
  // has come.
  if (calm) {
    for (const [held, rest] of [[v.lift, 0], [v.squashX, 1], [v.squashY, 1], [v.spinDeg, 0], [v.pop, 1]] as const) held.set(rest);
    v.blink.set(withSequence(withTiming(0.35, { duration: 80, ...knowsCalm }), withTiming(1, { duration: 160, ...knowsCalm })));
    return;
  }
  const squash = (held: SharedValue<number>, most: number) =>
    held.set(withSequence(to(1, 150), to(most, 60), unsquash(), withDelay(80, to(most, 60)), unsquash()));
  v.lift.set(withSequence(to(0, 150, IN), to(-15, 100, OUT), to(0, 100, IN), to(-5, 60, OUT), to(0, 60, IN)));
  squash(v.squashX, 1.14);
  squash(v.squashY, 0.82);
  // On to the next full turn that is at least 90 degrees ahead, so the die still visibly rolls as
  // it lands: 200 goes to 360, but 300 goes to 720.
  v.spinDeg.set(spring(Math.ceil((v.spinDeg.get() + 90) / 360) * 360, 12, 180, 0.8));
  v.pop.set(withDelay(430, withSequence(to(mine ? 1.18 : 1.1, 90, OUT), spring(1, 10, 260))));
  // Back to 0 first: the last burst left it at 1, and from there the new one would have nowhere to
  // run.
  v.burstT.set(0);
  v.burstT.set(withDelay(430, to(1, good ? 620 : 380, Easing.out(Easing.cubic))));
}

/** The die of a live table: one presses it to ask for a roll, and it lands on what the room has rolled. */
export function Dice3D(props: Dice3DProps) {
  const { value, rollKey, burnt, rolledAt, canRoll, myTurn, tint, size, calm } = props;
  const v = useValues();
  // Timers set in an earlier render read the props through this, or they would act on old ones.
  const latest = useLatest({ ...props, inFront: useNavFocused() });
  const [word, setWord] = useState('');
  // Busy turns presses away while a roll is under way; pressed tells that the tumble has already
  // been started by a press.
  const busy = useRef(false);
  const pressed = useRef(false);
  const pressTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const landTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Holds the key from the first render, so a die mounted in mid-match shows its roll at rest
  // instead of playing it again.
  const seen = useRef(rollKey);
  const streak = useRef(0);

  const settle = () => {
    const { value: rolled, burnt: lost, mine, calm: still, inFront } = latest.current;
    if (rolled === null) return;
    busy.current = pressed.current = false;
    const good = rolled === 6 && !lost;
    land(v, rolled, good, mine, still);
    // Counts sixes in a row on this die, whoever rolls them. Two sixes make 1 and then 2, shown as
    // "SIX ×2"; another number makes it 0. After a burnt roll it is -1, which Math.max lifts to 0,
    // so the next six counts as the first.
    streak.current = lost ? -1 : good ? Math.max(0, streak.current) + 1 : 0;
    if (lost) {
      setWord('BURNT!');
      v.scorch.set(withSequence(to(1, 120), to(0.7, 700)));
      v.badge.set(comeAndGo({ in: 160, stay: 1100, out: 260 }));
    } else if (good) {
      setWord(streak.current > 1 ? `SIX ×${streak.current}` : 'SIX!');
      v.scorch.set(0);
      v.badge.set(comeAndGo({ after: still ? 0 : 410, in: 160, stay: 700, out: 240, easing: Easing.out(Easing.back(2)) }));
    } else v.scorch.set(to(0, 120));
    if (inFront) feel(lost ? 'burnt' : good ? 'six' : 'land', mine);
  };

  // The request goes out before anything moves, so a failed one leaves the die as it was and open
  // to another press.
  const press = () => {
    if (!canRoll || busy.current) return haptic.tick();
    if (!latest.current.onRoll()) return;
    feel('rollPress', true);
    busy.current = pressed.current = true;
    v.scorch.set(0);
    v.gold.set(0);
    // Gives the die back when no roll has come in time, showing the latest known value, or 5 if
    // there is none. A roll that comes later still lands, through the effect below.
    pressTimer.current = setTimeout(() => {
      busy.current = pressed.current = false;
      giveUp(v);
      v.shown.set(latest.current.value ?? 5);
    }, PATIENCE_MS);
    if (!calm) v.pop.set(withSequence(to(0.9, 80), to(1.2, 140, OUT), spring(1, 12, 300)));
    startTumble(v, false, calm);
  };

  useEffect(() => {
    // The same key means no new roll, just a changed detail. The face is corrected only while the
    // die is not busy, as a tumble must not give its value away.
    if (rollKey === seen.current) {
      if (!busy.current && value !== null) {
        v.shown.set(value);
        v.gold.set(value === 6 && !burnt ? 1 : 0);
      }
      if (!burnt) v.scorch.set(to(0, 200));
      return;
    }
    seen.current = rollKey;
    // A newer roll replaces one that is still waiting to land.
    clearTimeout(landTimer.current);
    // The roll is here, however late: the face must not fall back to the old one before it lands.
    clearTimeout(pressTimer.current);
    // A new key without a value has nothing to land on, so a running tumble is ended.
    if (value === null) {
      busy.current = pressed.current = false;
      giveUp(v);
      return;
    }
    const { mine, rollLead = 0, inFront } = latest.current;
    const elapsed = rolledAt ? Date.now() - rolledAt : 0;
    // The time since the roll is taken off, so a late frame lands sooner: with no lead and 200 ms
    // gone, ROLL_MS - 200 are left. The outer limit matters when the clocks disagree: a roll dated
    // in the future can't wait longer than ROLL_MS.
    const wait = calm ? 0 : Math.min(ROLL_MS, Math.max(0, ROLL_MS - rollLead - elapsed));
    // After a press the die is tumbling already, and starting again would make it jump.
    if (wait > 0 && !pressed.current) {
      startTumble(v, !mine, calm);
      if (inFront) feel('rollStart', mine);
    }
    busy.current = wait > 0;
    landTimer.current = setTimeout(settle, wait);
    // A roll is shown once, as it was when it came.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [rollKey, value, burnt, rolledAt, calm]);

  // Runs at unmount alone. The endless loops and both timers would otherwise outlive the die.
  useEffect(
    () => () => {
      clearTimeout(pressTimer.current);
      clearTimeout(landTimer.current);
      Object.values(v).forEach((held) => cancelAnimation(held));
    },
    // oxlint-disable-next-line react/exhaustive-deps
    [],
  );

  // Shows whose turn it is, and invites a press by glow, ripple and bobbing. In calm mode the glow
  // alone stays, and steady.
  useEffect(() => {
    v.turn.set(calm ? to(myTurn ? 1 : 0, 160) : spring(myTurn ? 1 : 0, 14, 190));
    if (canRoll && !calm) {
      v.glow.set(withRepeat(withSequence(to(1, 600), to(0.55, 600)), -1));
      v.ripple.set(0);
      // Set to 0 just before, so that each pass of the ring starts small.
      v.ripple.set(withRepeat(to(1, 1300, OUT), -1));
      v.bob.set(withRepeat(withSequence(to(1, 380, OUT), to(0, 380, IN)), -1));
      return;
    }
    v.glow.set(to(canRoll ? 1 : 0, 150));
    v.ripple.set(0);
    v.bob.set(0);
    // oxlint-disable-next-line react/exhaustive-deps
  }, [canRoll, myTurn, calm]);

  const { spinDeg, lift, squashX, squashY, pop, blink, glow, ripple, bob, turn, scorch, badge } = v;
  // Lift stands before the rotation, so the die rises straight up however far it has turned, while
  // the squash after it follows the die's own axes. Off turn it shrinks to 0.94 and fades to 0.8;
  // a full scorch takes another 45 percent of the opacity.
  const moving = useAnimatedStyle(() => ({
    opacity: blink.get() * (1 - 0.45 * scorch.get()) * (0.8 + 0.2 * turn.get()),
    transform: [
      { translateY: lift.get() - 5 * bob.get() },
      { scale: pop.get() * (0.94 + 0.06 * turn.get()) },
      { rotate: `${spinDeg.get()}deg` },
      { scaleX: squashX.get() },
      { scaleY: squashY.get() },
    ],
  }));
  const glowing = useAnimatedStyle(() => ({ opacity: 0.4 * glow.get() }));
  // At rest the value is 0, where the formula alone would leave a ring at 0.7, so that case is
  // hidden.
  const rippling = useAnimatedStyle(() => ({ opacity: ripple.get() > 0 ? 0.7 * (1 - ripple.get()) : 0, transform: [{ scale: 0.8 + 0.55 * ripple.get() }] }));
  // The easing of a six runs past 1: the scale follows it for a small pop, while the opacity is
  // capped.
  const badging = useAnimatedStyle(() => ({ opacity: Math.min(1, badge.get()), transform: [{ scale: 0.6 + 0.4 * badge.get() }] }));

  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <Pressable
      role="button"
      aria-label={canRoll ? 'Roll the dice' : value === null ? 'Dice' : `Dice, ${value}`}
      aria-disabled={!canRoll}
      hitSlop={8}
      onPress={press}
      style={{ width: size, height: size }}
    >
      <Animated.View style={[styles.under, round, styles.glow, glowing]} />
      <Animated.View style={[styles.under, round, styles.ripple, rippling]} />
      <Animated.View style={moving}>
        <DieBody size={size} spin={v} tint={tint} />
      </Animated.View>
      <DiceBurst t={v.burstT} gold={v.gold} r={size * 0.62} color={tint} />
      <View style={styles.over}>
        <Animated.Text allowFontScaling={false} style={[styles.badge, badging]}>
          {word}
        </Animated.Text>
      </View>
    </Pressable>
  );
}

/**
 * The holder of the badge reaches 30 past the die on both sides, so that a longer word has room
 * and stays centred.
 */
const styles = StyleSheet.create({
  under: { position: 'absolute', pointerEvents: 'none' },
  glow: { backgroundColor: G.accent },
  ripple: { borderWidth: 3, borderColor: G.accent },
  over: { position: 'absolute', left: -30, right: -30, top: -26, alignItems: 'center', pointerEvents: 'none' },
  badge: {
    overflow: 'hidden',
    paddingHorizontal: 9,
    borderRadius: 10,
    backgroundColor: G.gold,
    fontFamily: F.black,
    fontSize: 12,
    lineHeight: 20,
    color: G.bgBottom,
  },
});
