/*
 * Keeps a short list of running bursts and draws each as a fan of pieces flying up from its point.
 * `fire` adds a burst, its view runs one shared progress value from 0 to 1, and at the end
 * `finish` removes it by id, which turns `active` off after the last. Each piece works out its
 * path from its index and the burst's id, so it flies the same way however often it renders.
 */
import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing, type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { IconGlyph } from '@/art/BuzzIcon';
import type { PostReaction } from '@/core/posts/reactionRules';
import { BurstPiece, StickerPicture } from './BurstPiece';
import { preloadSticker, stickerOf } from './stickers';

interface Thrown {
  r?: PostReaction;
  /** Thrown when there is no reaction. */
  emoji?: string;
}

interface WindowBurst extends Thrown {
  /**
   * Serves as the key, as the handle for removal and as the seed for the pieces.
   */
  id: number;
  x: number;
  y: number;
  count: number;
}

/**
 * `fire` keeps the last `MAX_ALIVE - 1` bursts and adds the new one. This needs a value of at
 * least 2: with 1 it would become `slice(0)`, which drops nothing.
 */
const MAX_ALIVE = 2;

/** 8 to 14 pieces. */
export const burstCount = (seed: number): number => 8 + (Math.abs(Math.floor(seed)) % 7);

/**
 * Throws stickers or emoji up from a point of the window. It doesn't know calm mode: callers fire it
 * only when that is off, and draw `node` in a portal while it is `active`.
 */
export function useWindowBurst() {
  const [bursts, setBursts] = useState<readonly WindowBurst[]>([]);
  // A ref, so counting up causes no render and `fire` can keep its identity.
  const lastId = useRef(0);

  const fire = useCallback((x: number, y: number, { r, emoji }: Thrown = {}) => {
    lastId.current += 1;
    const id = lastId.current;
    if (r) void preloadSticker(r);
    // The seed decides the number of pieces: 1000003 leaves 4 when divided by 7, which gives 12.
    const burst = { id, x, y, r, emoji, count: burstCount(Date.now() + 3 * id) };
    setBursts((alive) => [...alive.slice(1 - MAX_ALIVE), burst]);
  }, []);
  // Stays the same function between renders; a new one would restart the animation effect in each
  // burst, which depends on `onDone`.
  const finish = useCallback((id: number) => setBursts((alive) => alive.filter((burst) => burst.id !== id)), []);

  const active = bursts.length > 0;
  const node = active && (
    <View style={styles.overlay}>
      {bursts.map((burst) => (
        <WinBurstView key={burst.id} b={burst} onDone={finish} />
      ))}
    </View>
  );
  return { fire, node: node || null, active };
}

const throwing = { duration: 820, easing: Easing.out(Easing.cubic) };

const WinBurstView = memo(function WinBurstView({ b, onDone }: { b: WindowBurst; onDone: (id: number) => void }) {
  const { id, x, y, count, r, emoji } = b;
  const p = useSharedValue(0);
  // The callback runs on the UI thread, so removal is scheduled back to the React Native thread. A
  // cancelled animation reports `finished` as false and removes nothing.
  useEffect(() => {
    p.set(
      withTiming(1, throwing, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(onDone, id);
      }),
    );
  }, [p, id, onDone]);
  return (
    <View style={[styles.anchor, { left: x, top: y }]}>
      {Array.from({ length: count }, (_, i) => (
        <WinParticle key={i} i={i} n={count} seed={id} p={p} r={r} emoji={emoji} />
      ))}
    </View>
  );
});

interface WinParticleProps extends Thrown {
  i: number;
  n: number;
  seed: number;
  p: SharedValue<number>;
}

const WinParticle = memo(function WinParticle({ i, n, seed, p, r, emoji }: WinParticleProps) {
  const jitter = ((37 * i + 13 * seed) % 17) / 17;
  // Spreads the pieces from -160 to -20 degrees, where negative means up, with up to 8 degrees of
  // jitter either way. `Math.max` avoids dividing by zero for a single piece.
  const degrees = -160 + (140 * i) / Math.max(1, n - 1) + (jitter - 0.5) * 16;
  const angle = (degrees * Math.PI) / 180;
  const distance = 46 + 46 * jitter;
  const size = 14 + Math.round(10 * jitter);
  const spin = (i % 2 === 1 ? 1 : -1) * (20 + 40 * jitter);
  const delay = (i % 4) * 0.04;
  const flying = useAnimatedStyle(() => {
    // Late pieces start later but end together: with a delay of 0.12, `t` is 0 until the progress
    // reaches 0.12 and still 1 at its end. Opacity is then 0, so removing the burst isn't seen.
    const t = Math.min(1, Math.max(0, (p.get() - delay) / (1 - delay)));
    const travel = 1 - (1 - t) ** 3;
    return {
      opacity: t < 0.12 ? t / 0.12 : 1 - t * t,
      transform: [
        { translateX: Math.cos(angle) * distance * travel },
        { translateY: Math.sin(angle) * distance * travel + 18 * t * t },
        { scale: t < 0.25 ? 0.3 + (t / 0.25) * 0.9 : 1.2 - (t - 0.25) * 0.5 },
        { rotate: `${spin * t}deg` },
      ],
    };
  });
  return (
    <BurstPiece x={0} y={0} w={size} style={flying}>
      {r ? <StickerPicture src={stickerOf(r)} size={size} /> : <IconGlyph e={emoji ?? ''} size={size} />}
    </BurstPiece>
  );
});

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  anchor: { position: 'absolute', width: 0, height: 0 },
});
