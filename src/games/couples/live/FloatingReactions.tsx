/*
 * Shows emoji that rise at the right edge and fade out. A parent calls fire through the ref; that
 * adds a floater to state, and a timer takes the same floater out by its id. Each floater is drawn
 * by its own Rising, which starts its animations on mount, so the timer has to outlast them.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useLater } from '@/motion/useLater';
import { knowsCalm } from '@/ui/ease';

const MOST = 6;
/**
 * Must stay longer than the animations in Rising: the fade ends at 1300 + 500 = 1800 ms and the
 * rise at 2000 ms, so removal at 2100 cuts off neither.
 */
const LASTS_MS = 2100;

export interface FloatingReactionsHandle {
  fire: (emoji: string) => void;
}

interface Floater {
  id: number;
  emoji: string;
  right: number;
}

/** Emoji that rise at the edge and are gone. */
export function FloatingReactions({ reduce, ref }: { reduce: boolean; ref: Ref<FloatingReactionsHandle> }) {
  const [floaters, setFloaters] = useState<readonly Floater[]>([]);
  const count = useRef(0);
  const later = useLater();

  useImperativeHandle(ref, () => ({
    fire(emoji) {
      count.current += 1;
      const id = count.current;
      // slice(1 - MOST) is slice(-5): it keeps the newest five, and the new one makes six, so the
      // oldest drops out early when taps come fast. The offset from the right runs from 18 to 58.
      setFloaters((all) => [...all.slice(1 - MOST), { id, emoji, right: 18 + Math.floor(Math.random() * 41) }]);
      later(() => setFloaters((all) => all.filter((floater) => floater.id !== id)), LASTS_MS);
    },
  }));
  return (
    <View style={styles.layer} {...HIDDEN_ART}>
      {floaters.map((floater) => (
        <Rising key={floater.id} {...floater} reduce={reduce} />
      ))}
    </View>
  );
}

function Rising({ emoji, right, reduce }: Floater & { reduce: boolean }) {
  const shown = useSharedValue(0);
  const gone = useSharedValue(0);
  const up = useSharedValue(0);
  useEffect(() => {
    shown.set(withTiming(1, { duration: 240, ...knowsCalm }));
    gone.set(withDelay(1300, withTiming(1, { duration: 500, ...knowsCalm }), knowsCalm.reduceMotion));
    // With reduce set, up stays 0 and the emoji only fades in and out where it stands.
    if (!reduce) up.set(withTiming(-140, { duration: 2000, easing: Easing.out(Easing.cubic) }));
  }, [reduce, shown, gone, up]);
  const rising = useAnimatedStyle(() => ({ opacity: shown.get() * (1 - gone.get()), transform: [{ translateY: up.get() }] }));
  return <Animated.Text style={[styles.emoji, { right }, rising]}>{emoji}</Animated.Text>;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', right: 0, bottom: 120, zIndex: 16, width: 120, height: 220, pointerEvents: 'none' },
  emoji: { position: 'absolute', bottom: 0, fontSize: 26, lineHeight: 34 },
});
