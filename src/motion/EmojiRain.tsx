/*
 * Throws short bursts of emoji over the area its layer covers. A burst starts in fire, called
 * through the ref or by a change of trigger: it reads the last measured size, has makeDrops work
 * out the drops and puts them into state. Drops then mounts one Flight for each emoji, which plays
 * its path by itself, and a timer takes the burst out of state afterwards. Calm mode gives the
 * flights a fixed time and allows fewer emoji.
 */
import { type Ref, memo, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { haptic } from '@/ui/touch/haptic';
import { Flight } from './Flight';
import { type EmojiDrop, makeDrops } from './emojiRainRules';
import { useLater } from './useLater';
import { useTrigger } from './useTrigger';

interface Point {
  x: number;
  y: number;
}

interface FireOptions {
  emojis?: readonly string[];
  origin?: Point | null;
  count?: number;
}

export interface EmojiRainHandle {
  fire(options?: FireOptions): void;
}

interface EmojiRainProps {
  ref?: Ref<EmojiRainHandle>;
  emojis?: readonly string[];
  count?: number;
  /** Each change fires once. */
  trigger?: unknown;
  /** With it emoji shoot up from there instead of raining down. */
  origin?: Point;
  duration?: number;
  /** Smallest and largest. */
  sizes?: readonly [number, number];
  /** A few of them pop in as well. */
  animated?: boolean;
  haptics?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface Burst {
  key: number;
  drops: readonly EmojiDrop[];
  duration: number;
}

const USUAL = ['🔥', '😂', '💀'];
const SIZES = [24, 44] as const;
const CALM_MS = 1400;
const GONE_MS = 120;

/** Throws emoji over whatever it covers. */
export function EmojiRain({
  ref,
  emojis = USUAL,
  count = 18,
  trigger,
  origin,
  duration = 2800,
  sizes = SIZES,
  animated = false,
  haptics = true,
  style,
}: EmojiRainProps) {
  const calm = useCalm();
  const felt = useActive() && haptics;
  const area = useRef({ width: 0, height: 0 });
  const [bursts, setBursts] = useState<readonly Burst[]>([]);
  const later = useLater();

  // Does nothing until the layer has been laid out with some width and height, because the drops
  // are worked out from that size.
  const fire = (options: FireOptions = {}) => {
    const { width, height } = area.current;
    if (width === 0 || height === 0) return;
    const asked = options.count ?? count;
    const from = options.origin ?? origin ?? null;
    const lasts = calm ? CALM_MS : duration;
    // The first list that is not empty wins, so an empty one in the options falls back to the
    // prop. Asking for 100 gives 40 drops, or 5 in calm mode.
    const drops = makeDrops(
      {
        width,
        height,
        emojis: [options.emojis, emojis, ['🔥']].find((list) => list?.length)!,
        count: calm ? Math.min(5, asked) : Math.min(40, Math.max(1, asked)),
        sizes,
        origin: from,
        calm,
        duration: lasts,
      },
      Math.random,
    );
    const key = Date.now() + Math.random();
    // Keeps only the newest older burst beside this one, so a third quick fire removes the first
    // even if it is still in flight.
    setBursts((old) => [...old.slice(-1), { key, drops, duration: lasts }]);
    // Removes by key, not by position, since later bursts may have shifted or pushed out this one
    // by then.
    later(() => setBursts((old) => old.filter((each) => each.key !== key)), lasts + GONE_MS);

    if (!felt) return;
    if (from && !calm) {
      haptic.tap();
      return;
    }
    haptic.tick();
    later(haptic.tick, 110);
    later(haptic.tick, 240);
  };
  useImperativeHandle(ref, () => ({ fire }));
  useTrigger(trigger, fire);

  return (
    <View aria-hidden onLayout={({ nativeEvent }) => (area.current = nativeEvent.layout)} style={[styles.layer, style]}>
      {bursts.map(({ key, ...burst }) => (
        <Drops key={key} {...burst} animated={animated} />
      ))}
    </View>
  );
}

/**
 * A burst keeps its drops array while it is in state, so memo spares the older burst a render when
 * a new one joins.
 */
const Drops = memo(function Drops({ drops, duration, animated }: Omit<Burst, 'key'> & { animated: boolean }) {
  return drops.map(({ id, e, size, path }) => (
    <Flight key={id} path={path} duration={duration} steps={40}>
      <Emoji e={e} size={size} animate={animated && id < 4} />
    </Flight>
  ));
});

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
