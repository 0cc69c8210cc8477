/*
 * Draws one token and replays its part in the last move. An effect asks `tokenPlan` whether the
 * token stands, walks or is caught, writes the way as a flat list of points into `route`, and
 * animates `hops` along it. The style `moving` turns these two into a position on every frame,
 * adding the leap, pop, tilt and fade. Sounds and haptics are scheduled by the same effect with
 * the same times, and its cleanup cancels them. The token's own pressable lets fingers pass to the
 * board's touch layer.
 */
import { memo, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { MASCOT_STILL, type MascotId } from '@/art/mascot/MascotFace';
import { unitFor } from '@/core/play/pointsText';
import { Image } from '@/platform/image';
import { useNavFocused } from '@/ui/activity';
import { knowsCalm } from '@/ui/ease';
import { LUDO_SEAT, LUDO_SEAT_DARK, LUDO_SEAT_NAME, SEAT_PATTERN } from '../../rooms/lobby/gameLook';
import { BlobPawn } from '../../tabletop/BlobPawn';
import { feelMove } from '../../tabletop/boardCues';
import { BOARD_FX, CLAY } from '../../tabletop/boardLook';
import { to } from '../../tabletop/to';
import type { TokenSkin } from '../../tabletop/useGamePrefs';
import { LUDO_HOME } from '../ludoRules';
import { type BoardMove, cellOf, type Laid } from './boardPlace';
import { CAUGHT_MS, tokenPlan } from './tokenWalk';

interface TokenProps extends Laid {
  color: number;
  token: number;
  progress: number;
  move: BoardMove | null;
  offset: number;
  fast: boolean;
  calm: boolean;
  /** It may move now. */
  legal: boolean;
  /** Others of its colour may, it may not. */
  dim: boolean;
  /**
   * Called by the pressable with this token's number; the colour is not passed.
   */
  onPick: (token: number) => void;
  skin: TokenSkin;
  mascot: MascotId;
  /** How many tokens share its cell, and which of them it is. */
  n: number;
  i: number;
  isMe: boolean;
  victimIsMe: boolean;
  /** Shared by all that may move. */
  pulse: SharedValue<number>;
}

/**
 * Length of the single slide that replaces the hops on a calm board.
 */
const SLIDE_MS = 240;
/**
 * Side of the square around the token, whatever the cell size. Positions refer to its centre,
 * hence the `TOUCH / 2` taken off in `moving`.
 */
const TOUCH = 48;

export const Token = memo(function Token(props: TokenProps) {
  const { color, token, progress, size, rot, move, offset, fast, calm, legal, dim, onPick, skin, mascot, n, i, isMe, victimIsMe, pulse } = props;
  const u = cellOf(size);
  const stacked = n > 1;
  const b = 0.78 * u * (stacked ? 0.7 : 1);
  // Spreads the tokens of one cell evenly around its centre: three of them get -0.32, 0 and 0.32
  // of a cell, two get -0.16 and 0.16.
  const shift = stacked ? (i - (n - 1) / 2) * 0.32 * u : 0;

  /** The points of its way as x, y, x, y …, and how many hops of it are done. */
  const route = useSharedValue<number[]>([]);
  // Counts in points of `route` with fractions: 2.5 is halfway between the points with index 2 and
  // 3.
  const hops = useSharedValue(0);
  // Works as a switch: 1 lets the token leap between points, 0 makes it glide flat.
  const leaps = useSharedValue(1);
  const pop = useSharedValue(1);
  const tilt = useSharedValue(0);
  const fade = useSharedValue(1);
  // Tells the first run of the effect from later ones, so that a token mounted in the middle of a
  // move appears at its end without a replay.
  const placed = useRef(false);
  const key = move?.key;
  /** Under another screen the board moves unheard. */
  const shown = useNavFocused();

  useEffect(() => {
    const plan = tokenPlan({ color, token, progress, shift, size, rot, move, offset, fast });
    const way = plan.route.flatMap(({ x, y }) => [x, y]);
    const first = !placed.current;
    placed.current = true;
    // Only the last point is kept and `hops` goes back to 0. Scale and tilt are reset too, because
    // an earlier animation may have been cut off halfway, for instance while the token was shrunk
    // to nothing.
    if (plan.kind === 'stand' || first) {
      cancelAnimation(hops);
      route.set(way.slice(-2));
      hops.set(0);
      pop.set(1);
      tilt.set(0);
      return;
    }
    if (calm) {
      // Only start and end remain, so `hops` runs from 0 to 1 in one straight slide however long
      // the way is.
      route.set([...way.slice(0, 2), ...way.slice(-2)]);
      leaps.set(0);
      hops.set(0);
      hops.set(withTiming(1, { duration: SLIDE_MS, ...knowsCalm }));
      // A caught token stays silent; the cues come from the token that catches it.
      if (plan.kind === 'caught' || !shown) return;
      const extra = plan.captures ? ({ atMs: 300, kind: 'capture' } as const) : plan.safe ? ({ atMs: 280, kind: 'safe' } as const) : undefined;
      return feelMove({ steps: 1, hopMs: SLIDE_MS, waitMs: 0, mine: isMe, victimIsMe, extra });
    }
    route.set(way);
    if (plan.kind === 'caught') {
      const { wait } = plan;
      leaps.set(0);
      hops.set(0);
      // The jump to the yard takes no time, so it has to happen while the token is invisible. The
      // scale reaches 0 at `wait` + 300 ms and grows again from `wait` + 860 ms; `CAUGHT_MS` must
      // fall between the two.
      hops.set(withDelay(wait + CAUGHT_MS, to(1, 0)));
      pop.set(
        withSequence(withDelay(wait + 60, to(0, 240, Easing.in(Easing.back(1.5)))), withDelay(560, to(1, 260, Easing.out(Easing.back(1.6))))),
      );
      return;
    }
    const { done, wait, hop, captures, safe } = plan;
    const steps = plan.route.length - 1;
    leaps.set(1);
    // Joins the walk where it should be by now. With 5 steps, 2 done and 200 ms a hop, 600 ms
    // remain. The timing is linear because `moving` eases each hop by itself.
    hops.set(done);
    const left = (steps - done) * hop;
    hops.set(withDelay(wait, to(steps, left, Easing.linear)));
    if (captures) {
      // On landing after a capture the token swells to 1.4 and settles, while it shakes from side
      // to side.
      pop.set(withDelay(wait + left, withSequence(to(1.4, 140, Easing.out(Easing.back(2))), to(1, 160))));
      tilt.set(withDelay(wait + left, withSequence(to(-10, 75), to(10, 75), to(-6, 75), to(0, 75))));
    }
    if (!shown) return;
    // A hop already under way counts as a whole one. With 5 steps, 2.4 done, 200 ms a hop and no
    // wait, 3 hops remain in 520 ms and `waitMs` becomes -80, so the hops end at 120, 320 and 520
    // ms, in time with the picture.
    const remaining = Math.ceil(steps - done);
    const waitMs = wait + left - remaining * hop;
    const end = remaining * hop;
    const extra = captures ? ({ atMs: end + 60, kind: 'capture' } as const) : safe ? ({ atMs: end + 40, kind: 'safe' } as const) : undefined;
    return feelMove({ steps: remaining, hopMs: hop, waitMs, mine: isMe, victimIsMe, extra });
    // One replay a move; the clock and the manners are those of its first moment.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [progress, rot, size, key, shift]);

  useEffect(() => fade.set(to(dim ? 0.45 : 1, 160)), [dim, fade]);

  const moving = useAnimatedStyle(() => {
    const way = route.get();
    const last = way.length / 2 - 1;
    // Until the effect has filled the route the token is transparent; otherwise it could flash in
    // the board's corner.
    if (last < 0) return { opacity: 0 };
    const at = Math.min(last, hops.get());
    // Start of the current stretch, at most the last but one point. At the very end `k` therefore
    // stays one back and `part` is 1, which lands exactly on the last point.
    const k = Math.min(Math.max(0, last - 1), Math.floor(at));
    const part = last === 0 ? 0 : at - k;
    // Slow at both ends of a hop: a quarter of the time covers an eighth of the way, three
    // quarters cover seven eighths.
    const eased = part < 0.5 ? 2 * part * part : 1 - 2 * (1 - part) * (1 - part);
    const next = Math.min(last, k + 1);
    const x = way[2 * k]! + (way[2 * next]! - way[2 * k]!) * eased;
    const y = way[2 * k + 1]! + (way[2 * next + 1]! - way[2 * k + 1]!) * eased;
    // Height of the leap from 0 to 1: it climbs until 0.45 of the hop and is back at 0 at the end.
    const rise = part < 0.45 ? 1 - (1 - part / 0.45) ** 3 : 1 - ((part - 0.45) / 0.55) ** 3;
    const hop = leaps.get() > 0.5 && part > 0 && part < 1 ? rise : 0;
    // A token that may move is drawn 1.22 to 1.3 times its size. `legal` and `u` are plain values
    // caught by the worklet, so they are listed as its dependencies.
    const grown = legal ? 0.22 + 0.08 * pulse.get() : 0;
    return {
      opacity: fade.get(),
      transform: [
        { translateX: x - TOUCH / 2 },
        { translateY: y - TOUCH / 2 - hop * 0.46 * u },
        { scale: pop.get() * (1 + 0.2 * hop + grown) },
        { rotate: `${tilt.get()}deg` },
      ],
    };
  }, [legal, u]);
  const ringing = useAnimatedStyle(() => ({ opacity: 0.55 + 0.45 * pulse.get(), transform: [{ scale: 1.05 + 0.3 * pulse.get() }] }));
  const pointing = useAnimatedStyle(() => ({ transform: [{ translateY: -6 * pulse.get() }] }));

  const seat = LUDO_SEAT[color]!;
  // A negative progress is the yard, and `LUDO_HOME` or more is home; anything between is read out
  // as steps left.
  const left = LUDO_HOME - progress;
  const place = progress < 0 ? 'in the yard' : left <= 0 ? 'home' : `${left} ${unitFor(left, 'steps')} from home`;
  const label = `${LUDO_SEAT_NAME[color]} token ${token + 1}, ${place}`;
  // Stays true until another move replaces this one, so the last mover lies above its neighbours
  // but below tokens that may move.
  const moves = key !== undefined && move?.color === color && move.token === token;
  // The pressable carries role, label and focus, while its style switches off pointer events; a
  // finger is answered by the board's layer, which looks for the nearest token.
  return (
    <Animated.View pointerEvents="box-none" style={[styles.token, { zIndex: legal ? 3 : moves ? 2 : 1 }, moving]}>
      <Pressable
        role="button"
        aria-label={legal ? `${label}, can move` : label}
        aria-disabled={!legal}
        disabled={!legal}
        focusable={legal}
        onPress={() => onPick(token)}
        style={styles.touch}
      >
        {legal && (
          <>
            <Animated.View style={[styles.ring, { width: 1.5 * b, height: 1.5 * b, borderRadius: b }, ringing]} />
            <Animated.View style={[styles.arrow, { top: TOUCH / 2 - 1.25 * b - 9 }, pointing]}>
              <Svg width={14} height={11} viewBox="-7 -5 14 11">
                <Path d="M-6-4H6L0 5Z" fill={BOARD_FX.glow} stroke="#FFFFFF" strokeWidth={1.4} strokeLinejoin="round" />
              </Svg>
            </Animated.View>
          </>
        )}
        {skin === 'mascot' ? (
          <View style={[styles.disc, { width: b, height: b, borderRadius: b, backgroundColor: seat }]}>
            <Image source={MASCOT_STILL[mascot]} contentFit="contain" cachePolicy="memory" transition={0} style={{ width: 0.84 * b, height: 0.84 * b }} />
          </View>
        ) : (
          // At this size nobody would see it blink.
          <BlobPawn size={1.12 * b} color={seat} dark={LUDO_SEAT_DARK[color]!} pattern={SEAT_PATTERN[color]} id={`${color}-${token}`} calm />
        )}
      </Pressable>
    </Animated.View>
  );
});

/**
 * The token is pinned to the board's corner and placed by its transform alone, so `left` and `top`
 * must stay 0.
 */
const styles = StyleSheet.create({
  token: { position: 'absolute', left: 0, top: 0, width: TOUCH, height: TOUCH },
  touch: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  ring: { position: 'absolute', borderWidth: 3.5, borderColor: BOARD_FX.glow, backgroundColor: BOARD_FX.glowSoft },
  arrow: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: CLAY.ink,
    shadowColor: CLAY.shadow,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.35,
    shadowRadius: 3,
    elevation: 6,
  },
});
