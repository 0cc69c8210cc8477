import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { REACTION_STILL } from '@/core/posts/reactionPictures';
import { useLatest } from '@/motion/useLatest';
import { Image } from '@/platform/image';
import { knowsCalm } from '@/ui/ease';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { BURST_EVERY_MS, BURST_MAX, type BurstHold, createBurstHold } from '../burstHold';
import { ROOM_REACT_LABEL, type RoomReactKind } from '../roomReactions';

interface TrayButtonProps {
  kind: RoomReactKind;
  size: number;
  bg: string;
  calm: boolean;
  onTap: () => void;
  onBurst: (count: number, durationMs: number) => void;
  /** One more of one's own rises. */
  onSpawn: () => void;
}

const lasting = (duration: number) => ({ duration, ...knowsCalm });

function feel(n: number): void {
  if (n < 8) haptic.tick();
  else if (n < 15) haptic.tap();
  else haptic.thud();
}

/** A sticker that swells and trembles while it is held. */
export function TrayButton({ kind, size, bg, ...handlers }: TrayButtonProps) {
  const latest = useLatest(handlers);
  const press = useSharedValue(0);
  const grow = useSharedValue(0);
  const hold = useRef<BurstHold>(null);
  const rained = useRef(false);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  useEffect(() => () => clearInterval(timer.current), []);

  const rest = () => {
    clearInterval(timer.current);
    grow.set(withTiming(0, lasting(160)));
  };
  const burst = () =>
    (hold.current ??= createBurstHold({
      // A finger that only scrolls the strip is let go like a tap; the press itself knows them apart.
      onTap: () => undefined,
      onSpawn(n) {
        rained.current = true;
        if (!latest.current.calm) latest.current.onSpawn();
        feel(n);
        if (n === 1) sfx.play('reactPick', 0.6);
        grow.set(withTiming(Math.min(1, n / BURST_MAX), lasting(110)));
      },
      onSend(count, durationMs) {
        rest();
        if (latest.current.calm) latest.current.onSpawn();
        latest.current.onBurst(count, durationMs);
      },
    }));

  const down = () => {
    press.set(withTiming(1, lasting(80)));
    rained.current = false;
    burst().down(Date.now());
    clearInterval(timer.current);
    timer.current = setInterval(() => {
      if (!burst().step(Date.now())) rest();
    }, BURST_EVERY_MS);
  };
  const up = () => {
    press.set(withTiming(0, lasting(120)));
    burst().up(Date.now());
    rest();
  };

  const tap = () => {
    if (!rained.current) latest.current.onTap();
    rained.current = false;
  };

  const moving = useAnimatedStyle(() => ({
    transform: [
      { scale: (1 - 0.14 * press.get()) * (1 + 0.45 * grow.get()) },
      { rotate: `${Math.sin(40 * grow.get()) * 8 * grow.get()}deg` },
    ],
  }));
  return (
    <Pressable
      role="button"
      aria-label={`React ${ROOM_REACT_LABEL[kind]}`}
      accessibilityHint="Hold for a burst"
      hitSlop={4}
      onPressIn={down}
      onPressOut={up}
      onPress={tap}
      style={[styles.button, { width: size + 12, height: size + 12, backgroundColor: bg }]}
    >
      <Animated.View style={moving}>
        <Image source={REACTION_STILL[kind]} contentFit="contain" cachePolicy="memory" style={{ width: size, height: size }} />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
});
