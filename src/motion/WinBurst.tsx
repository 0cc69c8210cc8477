/*
 * Pops its children up in front of a turning fan of rays, plays the win cue and throws confetti
 * whenever `show` turns on. One effect runs the entrance and the exit, another turns the fan while
 * the loop gate is open. Rays, emblem and particles share one square box, so the burst positions
 * are all parts of `size`. The fan gets its motion as shared values and needs no render of this
 * component to move.
 */
import { type ReactNode, memo, useEffect, useId, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Defs, Path, RadialGradient, Stop } from 'react-native-svg';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { ParticleBurst, type ParticleBurstHandle } from './particles/ParticleBurst';
import { gpuForm } from './gpuForm';
import { jColors, jSpring, juice } from './juice';
import { raysPath } from './rays';
import { useLatest } from './useLatest';
import { useLoopGate } from './useLoopGate';

export interface RaysProps {
  size: number;
  rays: number;
  rayColor: string;
  glowColor: string;
  /** Degrees. */
  turn: SharedValue<number>;
  scale: SharedValue<number>;
  opacity: SharedValue<number>;
}

/**
 * The import sits inside a function, so the Skia module isn't loaded just by evaluating this line.
 */
const Rays = gpuForm(() => import('./RaysSkia'), PlainRays);

interface WinBurstProps {
  show?: boolean;
  size?: number;
  rayColor?: string;
  glowColor?: string;
  rays?: number;
  colors?: readonly string[];
  sound?: boolean;
  /** What has won. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const fading = { duration: 160, ...knowsCalm };
const growing = { duration: 240, ...knowsCalm };
const TURN_MS = 14_000;

/** A winner in a turning fan of light, with confetti and the cue of a win. */
export const WinBurst = memo(function WinBurst({
  show = true,
  size = 260,
  rayColor = 'rgba(255,214,0,0.35)',
  glowColor = 'rgba(255,200,0,0.55)',
  rays = 14,
  colors = jColors,
  sound = true,
  children,
  style,
}: WinBurstProps) {
  const calm = useCalm();
  const turns = useLoopGate() && show;
  const particles = useRef<ParticleBurstHandle>(null);
  const heard = useActive() && sound;
  // The entrance effect reads these through `latest.current` and doesn't list them as
  // dependencies, so a new size, colour list or sound setting doesn't replay the win.
  const latest = useLatest({ calm, size, colors, heard });
  const turn = useSharedValue(0);
  const raysScale = useSharedValue(0);
  const emblemScale = useSharedValue(0);
  const opacity = useSharedValue(0);

  useEffect(() => {
    // The fan goes by opacity alone and keeps its scale, while the emblem shrinks as it fades.
    if (!show) {
      opacity.set(withTiming(0, fading));
      emblemScale.set(withTiming(0, fading));
      return;
    }
    const celebrate = () => {
      const now = latest.current;
      const burst = particles.current?.burst;
      // For a size of 260, x is 130 and the three bursts start at heights 117, 130 and 104. The
      // last comes 260 ms after the others.
      const x = now.size / 2;
      if (now.heard) juice.win();
      burst?.({ x, y: 0.45 * now.size, count: 24, power: 1.2, colors: now.colors });
      // Calm mode keeps the cue and the first burst, and leaves out the stars and the late one.
      if (now.calm) return;
      burst?.({ kind: 'stars', x, y: x, count: 12, power: 0.7, gravity: 40, colors: ['#FFC800', '#FFFFFF'] });
      setTimeout(() => {
        particles.current?.burst({ x, y: 0.4 * now.size, count: 20, angle: -90, spread: 220, colors: now.colors });
      }, 260);
    };

    opacity.set(withTiming(1, fading));
    // The calm entrance grows without a spring and celebrates at once, as there is no pop to wait
    // for.
    if (latest.current.calm) {
      raysScale.set(withTiming(1, growing));
      emblemScale.set(withTiming(1, growing));
      celebrate();
      return;
    }
    // An earlier win leaves this at 1, so without the reset a second one would have no way left to
    // spring.
    raysScale.set(0);
    raysScale.set(withSpring(1, jSpring.pop));
    emblemScale.set(0.2);
    // The emblem starts 60 ms behind the fan, so the light opens first.
    emblemScale.set(withDelay(60, withSpring(1, jSpring.punch)));
    // Waits until the pop is under way. The cleanup drops the party if `show` turns off or the
    // component unmounts before then.
    const party = setTimeout(celebrate, 140);
    return () => clearTimeout(party);
  }, [show, latest, opacity, raysScale, emblemScale]);

  useEffect(() => {
    if (!turns) return;
    // Goes on from the current angle, so a paused fan resumes without a jump. From 90 it runs to
    // 450, and the repeat starts at 90 again, which looks the same. Linear easing keeps the speed
    // even across that seam.
    turn.set(withRepeat(withTiming(turn.get() + 360, { duration: TURN_MS, easing: Easing.linear }), -1));
    return () => cancelAnimation(turn);
  }, [turns, turn]);

  const punching = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ scale: emblemScale.get() }] }));
  return (
    <View style={[styles.box, { width: size, height: size }, style]}>
      <Rays {...{ size, rays, rayColor, glowColor, turn, opacity }} scale={raysScale} />
      <Animated.View style={punching}>{children}</Animated.View>
      <ParticleBurst ref={particles} />
    </View>
  );
});

function PlainRays({ size, rays, rayColor, glowColor, turn, scale, opacity }: RaysProps) {
  // Each instance needs its own gradient id, or two fans on one page could pick up each other's
  // glow.
  const glow = useId();
  const radius = size / 2;
  // Turns and scales the view around the drawing, so the SVG itself stays unchanged from frame to
  // frame.
  const turning = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ rotate: `${turn.get()}deg` }, { scale: scale.get() }],
  }));
  return (
    <Animated.View aria-hidden style={[styles.rays, turning]}>
      <Svg width={size} height={size}>
        <Defs>
          <RadialGradient id={glow} cx="50%" cy="50%" r="50%">
            <Stop offset="0" stopColor={glowColor} stopOpacity={1} />
            <Stop offset="1" stopColor={glowColor} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Circle cx={radius} cy={radius} r={radius} fill={`url(#${glow})`} />
        <Path d={raysPath(size, rays)} fill={rayColor} />
      </Svg>
    </Animated.View>
  );
}

/**
 * `box-none` lets touches through the box but still lets the children take them; the rays take
 * none.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  rays: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
