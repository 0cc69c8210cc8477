/*
 * Draws one seat's token and plays its last move on the frame thread. An effect turns the move
 * into a way, kept in one shared value, and runs a clock in milliseconds in another; the animated
 * styles ask tokenPose where the token is at that clock, so no frame needs a React render. The
 * clock starts from the server's time, so a replay that begins late joins partway. The same effect
 * starts the move's cues through feelMove.
 */
import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { MASCOT_STILL, type MascotId } from '@/art/mascot/MascotFace';
import { SEAT_PATTERN, SNAKES_SEAT, SNAKES_SEAT_DARK } from '@/games/rooms/lobby/gameLook';
import { Image } from '@/platform/image';
import { useNavFocused } from '@/ui/activity';
import { knowsCalm } from '@/ui/ease';
import { BlobPawn } from '../../tabletop/BlobPawn';
import { feelMove } from '../../tabletop/boardCues';
import { CLAY, SNAKES_BOARD } from '../../tabletop/boardLook';
import type { TokenSkin } from '../../tabletop/useGamePrefs';
import { cellCenter, rideTimes, type SnakesMove } from './snakePlace';
import { restAt, standing, tokenPose, walking, wayMs } from './tokenWay';

interface TokenProps {
  seat: number;
  /** How many sit at the table. */
  seats: number;
  cell: number;
  cs: number;
  move: SnakesMove | null;
  offset: number;
  fast: boolean;
  calm: boolean;
  skin: TokenSkin;
  mascot: MascotId;
  active: boolean;
  isMe: boolean;
}

const GLIDE_MS = 260;

export const Token = memo(function Token({ seat, seats, cell, cs, move, offset, fast, calm, skin, mascot, active, isMe }: TokenProps) {
  const d = 0.72 * cs;
  // Keeps the token off the board until the effect has put it on its cell.
  const way = useSharedValue(standing({ x: -99, y: -99 }));
  // Milliseconds since the first hop began; negative while the dice tumble.
  const time = useSharedValue(0);
  // The first run of the effect puts the token straight on its cell, so opening the board does not
  // replay an old move.
  const placed = useRef(false);
  // The effect depends on this and not on the move object, so a new object for the same move does
  // not start the walk again.
  const key = move?.key;
  /** Under another screen the board moves unheard. */
  const shown = useNavFocused();

  useEffect(() => {
    // The place after the whole move, ride included.
    const home = restAt(cell, seat, seats, cs);
    const first = !placed.current;
    placed.current = true;
    // The old clock must stop before the way changes, or it would drive the token along the new
    // one.
    cancelAnimation(time);
    const times = move && rideTimes(move, offset, fast);
    // Without a walk to show, the token simply stands at home: someone else moved, nobody could
    // move, the board has just opened, or the ride is over. Three hops of 220 ms and a ride of 900
    // are over at 1560.
    if (!move || !times || move.seat !== seat || move.path.length === 0 || first || times.now >= times.walkEnd + times.ride) {
      way.set(standing(home));
      time.set(0);
      return;
    }
    const { hop, walkEnd, now } = times;
    const kind = move.jump?.kind;
    // The walk begins one cell before the first on the path: [15, 16, 17] starts from 14.
    const from = restAt(move.path[0]! - 1, seat, seats, cs);
    // Calm shows one straight slide from start to home. It is a way with a single step and no
    // ride, and `standing` leaves it flat, so tokenPose gives it no lift.
    if (calm) {
      way.set({ ...standing(from), steps: [from.x, from.y, home.x, home.y], hop: GLIDE_MS });
      // A late phone still sees the whole slide, from 0. An early one waits: at −500 the clock
      // runs for 760 ms, and the token stays put until it passes 0.
      const begin = Math.min(0, now);
      time.set(begin);
      time.set(withTiming(GLIDE_MS, { duration: GLIDE_MS - begin, easing: Easing.linear, ...knowsCalm }));
      if (!shown) return;
      // What feelMove returns becomes the effect's cleanup.
      return feelMove({ steps: 1, hopMs: GLIDE_MS, waitMs: -begin, mine: isMe, extra: kind && { atMs: 420, kind } });
    }
    const middle = cellCenter(cell, cs);
    // The last argument is how far this seat stands from the middle of its cell. Each cell and the
    // ride's curve are moved by it, so tokens that share a cell keep to their own sides.
    const next = walking(move, times, cs, from, { x: home.x - middle.x, y: home.y - middle.y });
    const total = wayMs(next);
    way.set(next);
    time.set(now);
    // One clock millisecond lasts one real millisecond, hence the linear easing; tokenPose eases
    // each hop itself. From −300 to a total of 2440 it takes 2740 ms.
    time.set(withTiming(total, { duration: total - now, easing: Easing.linear }));
    // Hops still to be felt, with a started one counted whole. At 300 of 660 ms, with hops of 220,
    // two are left and waitMs is −80, as that hop began 80 ms ago. At −100 all three are left and
    // waitMs is 100.
    const left = Math.min(move.path.length, Math.ceil((walkEnd - now) / hop));
    // Whoever joins after the walk sees the rest of the ride without cues.
    if (left <= 0 || !shown) return;
    return feelMove({ steps: left, hopMs: hop, waitMs: walkEnd - now - left * hop, mine: isMe, extra: kind && { atMs: left * hop + 160, kind } });
    // One replay a move; the clock and the manners are those of its first moment.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [key, cell, cs, seats]);

  const moving = useAnimatedStyle(() => {
    const { x, y, lift, spin, shake } = tokenPose(way.get(), time.get());
    // The pose is a point in the cells' coordinates, so half the width is taken off to centre the
    // token. With cells of 30, a full lift raises it by 13.8 and scales it to 1.14, and a shake
    // swings it 3.6 to either side.
    return {
      transform: [
        { translateX: x - d / 2 + shake * Math.max(3, 0.12 * cs) },
        { translateY: y - 0.55 * d - lift * 0.46 * cs },
        { scale: 1 + 0.14 * lift },
        { rotate: `${spin}deg` },
      ],
    };
  }, [d, cs]);
  const crying = useAnimatedStyle(() => ({ opacity: tokenPose(way.get(), time.get()).sad }));

  const color = SNAKES_SEAT[seat % 4]!;
  const pawn = { size: d, color, dark: SNAKES_SEAT_DARK[seat % 4]!, id: `snake-pawn-${seat}`, calm: true } as const;
  const face = { width: 0.84 * d, height: 0.84 * d };
  const edge = active ? (isMe ? CLAY.cell : CLAY.ink) : CLAY.ink;
  // The crying copy stays mounted over the token for as long as this bite is the last move; its
  // opacity, from tokenPose, hides it before and after.
  const bitten = move?.seat === seat && move.jump?.kind === 'snake';
  return (
    <Animated.View style={[styles.token, { width: d, height: 1.15 * d, zIndex: move?.seat === seat ? 2 : 1 }, moving]}>
      {active && <View style={[styles.dot, { left: d / 2 - 4, backgroundColor: isMe ? CLAY.award : CLAY.cell }]} />}
      {skin === 'mascot' ? (
        <View style={[styles.disc, { width: d, height: d, borderRadius: d, backgroundColor: color, borderColor: edge }]}>
          <Image source={MASCOT_STILL[mascot]} contentFit="contain" cachePolicy="memory" transition={0} style={face} />
        </View>
      ) : (
        <BlobPawn {...pawn} pattern={SEAT_PATTERN[seat % 4]} />
      )}
      {bitten && (
        <Animated.View style={[styles.over, crying]}>
          {skin === 'mascot' ? (
            <View style={[styles.disc, { width: d, height: d, borderRadius: d, backgroundColor: color, borderColor: edge }]}>
              <Image source={MASCOT_STILL['08-sad']} contentFit="contain" cachePolicy="memory" transition={0} style={face} />
            </View>
          ) : (
            <BlobPawn {...pawn} sad />
          )}
          <View style={[styles.tear, { left: 0.16 * d, top: 0.55 * d }]} />
          <View style={[styles.tear, { right: 0.16 * d, top: 0.55 * d }]} />
        </Animated.View>
      )}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  token: { position: 'absolute', left: 0, top: 0 },
  over: { ...StyleSheet.absoluteFill },
  disc: { alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
  dot: { position: 'absolute', top: -8, width: 8, height: 8, borderRadius: 4, borderWidth: 1.5, borderColor: CLAY.ink, zIndex: 1 },
  tear: { position: 'absolute', width: 4, height: 7, borderRadius: 3, backgroundColor: SNAKES_BOARD.tear },
});
