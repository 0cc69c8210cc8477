/*
 * Turns a two-faced card over when `flipped` changes. An effect compares the prop with the last
 * side it handled, then starts animations on shared values that both faces read in their animated
 * styles. Because the faces stand 180 degrees apart on the same `progress`, they turn as one card.
 * In calm mode only `progress` moves, and the faces fade across each other. The reveal is noticed
 * on the UI thread and handed back to the JS thread, where the newest callback is called.
 */
import { type ReactNode, memo, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { outOfReach } from '@/ui/layers/outOfReach';
import { jEase, jSpring, jTime } from './juice';
import { useLatest } from './useLatest';

interface CardFlip3DProps {
  flipped?: boolean;
  front?: ReactNode;
  back?: ReactNode;
  style?: StyleProp<ViewStyle>;
  duration?: number;
  /** Called as the hidden face comes into view. */
  onReveal?: () => void;
  axis?: 'x' | 'y';
}

const SQUEEZE_MS = 80;
const fading = { duration: 1.5 * jTime.fade, ...knowsCalm };

/** A card with two faces that turns over when `flipped` changes. */
export const CardFlip3D = memo(function CardFlip3D({
  flipped = false,
  front,
  back,
  style,
  duration = jTime.flip,
  onReveal,
  axis = 'y',
}: CardFlip3DProps) {
  const calm = useCalm();
  const progress = useSharedValue(flipped ? 1 : 0);
  const scale = useSharedValue(1);
  const lift = useSharedValue(0);
  const reveal = useLatest(onReveal);
  const shown = useRef(flipped);

  useEffect(() => {
    // The effect also runs on mount and when `duration` or `calm` changes. Without this check each
    // of those would play the turn and report a reveal that nobody asked for.
    if (shown.current === flipped) return;
    shown.current = flipped;
    const turned = flipped ? 1 : 0;
    const tell = () => reveal.current?.();
    const seen = (finished?: boolean) => {
      'worklet';
      // An animation that a newer one replaces ends with `finished` false, so a card turned back
      // early doesn't report the face it never showed.
      if (finished) scheduleOnRN(tell);
    };
    if (calm) {
      progress.set(withTiming(turned, fading, seen));
      return;
    }
    // With a duration of 400 the squeeze takes 80 ms and the growth 120, so `seen` is called at
    // 200 ms, halfway through the turn. With 100 the squeeze is cut to 50 ms and the growth to 0,
    // which keeps that moment at the half.
    const half = duration / 2;
    progress.set(withTiming(turned, { duration, easing: jEase.inOut }));
    scale.set(
      withSequence(
        withTiming(0.96, { duration: Math.min(SQUEEZE_MS, half) }),
        withTiming(1.06, { duration: Math.max(0, half - SQUEEZE_MS), easing: jEase.out }, seen),
        withSpring(1, jSpring.juicy),
      ),
    );
    lift.set(withSequence(withTiming(-6, { duration: half, easing: jEase.out }), withSpring(0, jSpring.pop)));
  }, [flipped, duration, calm, progress, scale, lift, reveal]);

  const values = { progress, scale, lift, calm, axis };
  return (
    <View style={style}>
      <Face {...values} from={0} active={!flipped}>
        {front}
      </Face>
      <Face {...values} from={-180} active={flipped}>
        {back}
      </Face>
    </View>
  );
});

interface FaceProps {
  progress: SharedValue<number>;
  scale: SharedValue<number>;
  lift: SharedValue<number>;
  calm: boolean;
  axis: 'x' | 'y';
  /** Its angle while the front is shown. */
  from: 0 | -180;
  active: boolean;
  children?: ReactNode;
}

function Face({ progress, scale, lift, calm, axis, from, active, children }: FaceProps) {
  const turning = useAnimatedStyle(() => {
    const p = progress.get();
    const isFront = from === 0;
    // The empty transform replaces the turn, so a switch to calm mode leaves no angle behind.
    if (calm) return { opacity: isFront ? 1 - p : p, transform: [] };
    const angle = `${from + 180 * p}deg`;
    // The comparison with 0.5 comes first, then the one with `isFront`. At p = 0.5 the front
    // stands at 90 degrees and the back at -90, both edge on, so the swap of opacity can't be
    // seen.
    return {
      opacity: p < 0.5 === isFront ? 1 : 0,
      transform: [
        { perspective: 900 },
        { translateY: lift.get() },
        axis === 'y' ? { rotateY: angle } : { rotateX: angle },
        { scale: scale.get() },
      ],
    };
  });
  return (
    <Animated.View {...outOfReach(!active)} style={[StyleSheet.absoluteFill, { pointerEvents: active ? 'auto' : 'none' }, turning]}>
      {children}
    </Animated.View>
  );
}
