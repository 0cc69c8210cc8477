/*
 * Pops up a large sticker at a point, with smaller pieces flying off around it, and clears it away
 * when it has gone. `fire` adds a burst to the state and `node` renders a `MascotPop` for it,
 * which plays on mounting and calls `finish` with its id at the end. Two shared values drive a
 * pop: `t` takes the sticker in and out, `p` scatters the particles. For those who want calm the
 * sticker just fades in and out, without particles.
 */
import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { DEFAULT_REACTION, type PostReaction, REACTION_META } from '@/core/posts/reactionRules';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { BurstPiece, SPARKS, type Sticker, StickerPicture } from './BurstPiece';
import { preloadSticker, stickerOf } from './stickers';

interface StickerBurst {
  id: number;
  x: number;
  y: number;
  r: PostReaction;
}

const MAX_ALIVE = 3;
const PARTICLES = [0, 1, 2, 3, 4, 5, 6];

/** The sticker that pops up under a double tap. Lay `node` over the area that `fire` counts its points in. */
export function useReactionBurst(size = 104) {
  const [bursts, setBursts] = useState<readonly StickerBurst[]>([]);
  // Ids keep rising and are not reused, so two bursts at the same point still have keys of their
  // own.
  const lastId = useRef(0);

  useEffect(() => void preloadSticker(DEFAULT_REACTION), []);

  const fire = useCallback((x: number, y: number, kind?: PostReaction | null) => {
    lastId.current += 1;
    const burst = { id: lastId.current, x, y, r: kind ?? DEFAULT_REACTION };
    void preloadSticker(burst.r);
    // `slice(-2)` keeps the two newest, so with the new one there are at most three; the oldest
    // vanishes in the middle of its animation.
    setBursts((alive) => [...alive.slice(1 - MAX_ALIVE), burst]);
  }, []);
  // Must stay the same function between renders: the effect in `MascotPop` depends on it and would
  // start the animation again.
  const finish = useCallback((id: number) => setBursts((alive) => alive.filter((burst) => burst.id !== id)), []);

  const node = (
    <View style={styles.overlay}>
      {bursts.map((burst) => (
        <MascotPop key={burst.id} b={burst} size={size} onDone={finish} />
      ))}
    </View>
  );
  return { fire, node };
}

/**
 * The fades play in calm mode, so they and their sequence carry the `reduceMotion` setting of
 * `knowsCalm` instead of the library's default.
 */
const fadeIn = { duration: 120, ...knowsCalm };
const fadeOut = { duration: 480, ...knowsCalm };
// At rest once nobody sees it tremble: it flies off from there.
const springIn = { damping: 7, stiffness: 260, mass: 0.7, energyThreshold: 1e-4 };
const flyOff = { duration: 360, easing: Easing.in(Easing.cubic) };
const scatter = { duration: 650, easing: Easing.out(Easing.cubic) };

const MascotPop = memo(function MascotPop({
  b,
  size,
  onDone,
}: {
  b: StickerBurst;
  size: number;
  onDone: (id: number) => void;
}) {
  const calm = useCalm();
  const { id, x, y, r } = b;
  // Leans right and left by turns, between 8 and 17 degrees: burst 1 gets 15, burst 2 gets -12.
  const tilt = (id % 2 === 1 ? 1 : -1) * (8 + ((id * 7) % 10));
  // 0 to 1 it arrives, 1 to 2 it leaves.
  const t = useSharedValue(0);
  const p = useSharedValue(0);

  useEffect(() => {
    // An animation that was cut short reports false and must not remove the burst. The callback is
    // a worklet, so `onDone` has to be scheduled on the JS thread.
    const done = (finished?: boolean) => {
      'worklet';
      if (finished) scheduleOnRN(onDone, id);
    };
    if (calm) {
      t.set(withSequence(knowsCalm.reduceMotion, withTiming(1, fadeIn), withTiming(2, fadeOut, done)));
      return;
    }
    // The sticker springs in, rests for 260 ms and leaves within 360 ms. `done` hangs on the last
    // step, so the burst is not removed any earlier.
    t.set(withSequence(withSpring(1, springIn), withDelay(260, withTiming(2, flyOff, done))));
    p.set(withTiming(1, scatter));
  }, [t, p, calm, id, onDone]);

  const popping = useAnimatedStyle(() => {
    const now = t.get();
    // Fully visible from 0.625 on. When the spring shoots past 1 the sticker already fades and
    // rises a little: at 1.1 it has opacity 0.9 and, at size 104, sits about 9 points higher.
    const opacity = now <= 1 ? Math.min(1, 1.6 * now) : 2 - now;
    if (calm) return { opacity };
    return {
      opacity,
      transform: [
        { translateY: -Math.max(0, now - 1) * 0.9 * size },
        { scale: interpolate(now, [0, 1, 2], [0.2, 1, 0.8]) },
        { rotate: `${interpolate(Math.min(now, 1), [0, 1], [tilt, 0.4 * tilt])}deg` },
      ],
    };
  });

  const src = stickerOf(r);
  // The particles are rendered first, so the sticker covers them until they have flown out from
  // behind it.
  return (
    <View style={[styles.box, { left: x - size / 2, top: y - size / 2, width: size, height: size }]}>
      {!calm &&
        PARTICLES.map((i) => <Particle key={i} i={i} p={p} size={size} src={src} color={REACTION_META[r].color} />)}
      <Animated.View style={popping}>
        <StickerPicture src={src} size={size} />
      </Animated.View>
    </View>
  );
});

interface ParticleProps {
  i: number;
  p: SharedValue<number>;
  size: number;
  src: Sticker;
  color: string;
}

export const Particle = memo(function Particle({ i, p, size, src, color }: ParticleProps) {
  // The angle is counted by the length of `PARTICLES`, so `i` has to be one of its seven indexes;
  // 0 flies straight up.
  const angle = (i * 2 * Math.PI) / PARTICLES.length - Math.PI / 2;
  // Three distances keep the ring uneven: at size 104 about 64, 77 and 89 points.
  const distance = size * (0.62 + (i % 3) * 0.12);
  // The four even pieces are stickers, turned by -27, -9, 9 and 27 degrees; the three odd ones are
  // sparks set on their corner.
  const isSticker = i % 2 === 0;
  const w = isSticker ? Math.round(size * 0.2) + (i % 3) * 3 : 8 + (i % 3) * 2;
  const rotate = `${isSticker ? (i - 3) * 9 : 45}deg`;
  const flying = useAnimatedStyle(() => {
    // At 0 the particle is invisible, which hides it until the scatter starts. It appears within
    // the first 15 percent and fades for the rest of the way.
    const now = p.get();
    return {
      opacity: now < 0.15 ? now / 0.15 : 1 - now,
      transform: [
        { translateX: Math.cos(angle) * distance * now },
        { translateY: Math.sin(angle) * distance * now },
        { scale: 0.5 + 0.6 * now },
        { rotate },
      ],
    };
  });
  return (
    <BurstPiece x={size / 2} y={size / 2} w={w} color={isSticker ? undefined : i === 3 ? color : SPARKS[i === 1 ? 1 : 2]} style={flying}>
      {isSticker && <StickerPicture src={src} size={w} />}
    </BurstPiece>
  );
});

/**
 * The overlay covers the whole area but lets touches through to what lies beneath.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  box: { position: 'absolute' },
});
