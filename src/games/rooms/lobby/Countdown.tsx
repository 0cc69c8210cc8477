import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useLatest } from '@/motion/useLatest';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

interface CountdownProps {
  /** The room's time at which play starts; 0 for none. */
  to?: number | null;
  /** The room's clock less the phone's. */
  offset?: number;
  onGo?: () => void;
}

/** How long GO! stands. */
const GO_MS = 700;
/** Just past the change of a second. */
const LATE_MS = 10;

const numberAt = (remaining: number) => {
  if (remaining > 0) return Math.ceil(remaining / 1000);
  return remaining > -GO_MS ? 0 : null;
};

/** 3, 2, 1, GO! over the game, in step with every other phone of the room. */
export function Countdown({ to, offset = 0, onGo }: CountdownProps) {
  const calm = useCalm();
  const latest = useLatest({ onGo, active: useActive() });
  const [value, setValue] = useState<number | null>(null);
  const scale = useSharedValue(1);

  useEffect(() => {
    if (!to) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let last: number | null = -1;
    const tick = () => {
      const remaining = to - (Date.now() + offset);
      const now = numberAt(remaining);
      if (now !== last) {
        // A phone that was busy may have slept through the start.
        if (now === null && last !== null && last > 0) latest.current.onGo?.();
        last = now;
        setValue(now);
        if (now !== null && latest.current.active) {
          sfx.play(now === 0 ? 'whoosh' : 'countdown');
          haptic[now === 0 ? 'thud' : 'tick']();
        }
        if (now === 0) latest.current.onGo?.();
        if (now !== null && !calm) {
          scale.set(withSequence(withTiming(1.5, { duration: 0 }), withSpring(1, { damping: 11, stiffness: 260, mass: 1 })));
        }
      }
      if (now !== null) timer = setTimeout(tick, remaining > 0 ? (remaining % 1000) + LATE_MS : remaining + GO_MS + LATE_MS);
    };
    tick();
    return () => clearTimeout(timer);
  }, [to, offset, calm, latest, scale]);

  const popping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  if (!to || value === null) return null;
  return (
    <Animated.View
      entering={FadeIn.duration(120)}
      exiting={FadeOut.duration(200)}
      accessible
      aria-live="assertive"
      accessibilityLabel={value === 0 ? 'Go' : String(value)}
      style={styles.veil}
    >
      <View aria-hidden>
        <Animated.Text allowFontScaling={false} style={[styles.number, value === 0 && styles.go, popping]}>
          {value === 0 ? 'GO!' : value}
        </Animated.Text>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(16,8,28,0.7)',
  },
  number: { fontFamily: F.display, fontSize: 140, color: '#FFFFFF' },
  go: { color: '#7CF0B4' },
});
