/*
 * Shows a text that can tear for a moment: two coloured ghosts behind it, and horizontal bands of
 * it that slip sideways. One run takes progress from 0 to 1 with a new seed, and the kick, the
 * ghosts and the bands all derive their position from those two shared values, so they stay in
 * step. A run starts on mount, on a change of trigger or from a repeating timer. Calm mode
 * replaces the tearing with a dip or a fade in opacity.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { type AccessibilityRole, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { C } from '@/ui/tokens';
import { buzz, fxFade, fxText } from './fx';
import { BANDS, bandShift, ghostAt, kickAt } from './glitchRules';
import { spokenAsOne } from './spokenAsOne';
import { useLatest } from './useLatest';
import { useLoopGate } from './useLoopGate';
import { useTrigger } from './useTrigger';

interface GlitchTextProps {
  text: string;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the ghosts on the left and on the right. */
  colors?: readonly [string, string];
  intensity?: number;
  duration?: number;
  /** Each change starts a glitch. */
  trigger?: unknown;
  glitchOnMount?: boolean;
  /** Again and again, about this far apart. */
  every?: number;
  haptics?: boolean;
  accessibilityRole?: AccessibilityRole;
}

const SHORTEST_REST_MS = 2000;
const dipping = { duration: 120, ...knowsCalm };

/** A text that tears for a moment, as on a bad screen. */
export function GlitchText({
  text,
  style,
  containerStyle,
  colors = [C.red, C.blue],
  intensity = 3,
  duration = 380,
  trigger,
  glitchOnMount = true,
  every = 0,
  haptics = false,
  accessibilityRole,
}: GlitchTextProps) {
  const calm = useCalm();
  const gate = useLoopGate();
  const [height, setHeight] = useState(0);
  // 1 is the state at rest, so nothing is under way until glitch sets it back to 0.
  const progress = useSharedValue(1);
  const seed = useSharedValue(0);
  // Starts unseen only where the mount effect below will fade it in; without that effect it would
  // stay at 0.
  const opacity = useSharedValue(calm && glitchOnMount ? 0 : 1);

  const glitch = () => {
    if (calm) {
      opacity.set(withSequence(knowsCalm.reduceMotion, withTiming(0.55, dipping), withTiming(1, fxFade)));
      return;
    }
    // The seed changes before progress restarts, so the new run does not begin with the old seed.
    seed.set(1000 * Math.random());
    progress.set(0);
    // The jump to 0 above makes a glitch that interrupts another one start over; timing alone
    // would go on from wherever progress stood.
    progress.set(withTiming(1, { duration, easing: Easing.linear }));
    if (haptics) buzz('tick');
  };
  const latest = useLatest({ glitch, calm, glitchOnMount });
  useTrigger(trigger, glitch);

  // Reads through latest, so a later change of calm or glitchOnMount does not itself replay the
  // entrance.
  useEffect(() => {
    const first = latest.current;
    if (!first.glitchOnMount) return;
    if (first.calm) opacity.set(withTiming(1, fxFade));
    else first.glitch();
  }, [latest, opacity]);

  useEffect(() => {
    if (!every || !gate) return;
    let timer: ReturnType<typeof setTimeout>;
    const schedule = () => {
      // The rest varies by a quarter either way. With every at 4000 it lasts 3000 to 5000 ms; with
      // 500 the floor of 2000 applies first, which gives 1500 to 2500 ms.
      const rest = Math.max(SHORTEST_REST_MS, every) * (0.75 + 0.5 * Math.random());
      // Each timeout sets the next, so there is one pending at a time and the cleanup has just
      // that one to clear.
      timer = setTimeout(() => {
        latest.current.glitch();
        schedule();
      }, rest);
    };
    schedule();
    return () => clearTimeout(timer);
  }, [every, gate, latest]);

  const kicking = useAnimatedStyle(() => {
    const { skew, scale } = kickAt(progress.get(), seed.get());
    return { opacity: opacity.get(), transform: [{ skewX: `${skew}deg` }, { scale }] };
  });
  // The bands need a measured height to cut the text. Until then the plain text stays visible;
  // afterwards it turns transparent but remains in the layout, where it still gives the box its
  // size and reports a new height.
  const torn = height > 0 && !calm;
  const words = <Text style={[fxText, style]}>{text}</Text>;
  const glitching = { progress, seed, intensity };
  return (
    <View {...spokenAsOne(text, accessibilityRole)} style={[styles.box, containerStyle]}>
      <Animated.View aria-hidden style={kicking}>
        {!calm &&
          colors.map((color, i) => (
            <Ghost key={i} side={i === 0 ? -1 : 1} {...glitching}>
              <Text style={[fxText, style, { color }]}>{text}</Text>
            </Ghost>
          ))}
        <View style={torn && styles.unseen} onLayout={({ nativeEvent }) => setHeight(Math.round(nativeEvent.layout.height))}>
          {words}
        </View>
        {torn &&
          BANDS.map((_, k) => (
            <Band key={k} k={k} height={height} {...glitching}>
              {words}
            </Band>
          ))}
      </Animated.View>
    </View>
  );
}

interface LayerProps {
  progress: SharedValue<number>;
  seed: SharedValue<number>;
  intensity: number;
  children: ReactNode;
}

function Ghost({ side, progress, seed, intensity, children }: LayerProps & { side: -1 | 1 }) {
  const haunting = useAnimatedStyle(() => {
    const { opacity, x, y } = ghostAt(progress.get(), seed.get(), intensity, side);
    return { opacity, transform: [{ translateX: x }, { translateY: y }] };
  });
  return <Animated.View style={[StyleSheet.absoluteFill, haunting]}>{children}</Animated.View>;
}

/**
 * One horizontal slice of the text. BANDS holds its top and bottom as parts of the height: 0.25 of
 * 40 pixels is 10. Both edges are rounded the same way, so two bands that share a part also share
 * a pixel row. The slice clips its content, and the negative margin moves the full text up so that
 * the right rows show through.
 */
function Band({ k, height, progress, seed, intensity, children }: LayerProps & { k: number; height: number }) {
  const [top, bottom] = BANDS[k]!.map((part) => Math.round(part * height)) as [number, number];
  const slipping = useAnimatedStyle(() => ({
    transform: [{ translateX: bandShift(progress.get(), seed.get(), intensity, k) }],
  }));
  return (
    <Animated.View style={[styles.band, { top, height: bottom - top }, slipping]}>
      <View style={{ marginTop: -top }}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'flex-start' },
  unseen: { opacity: 0 },
  band: { position: 'absolute', left: 0, right: 0, overflow: 'hidden', pointerEvents: 'none' },
});
