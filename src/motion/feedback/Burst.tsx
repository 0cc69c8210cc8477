/*
 * Throws a handful of dots or emojis outwards once for each play that `usePlays` counts. The count
 * is also the key of the layer, so a new play mounts fresh flights and drops those still in the
 * air. Each particle's path depends only on its index and the props, so a render in mid-flight
 * doesn't send it elsewhere.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useCalm } from '@/ui/calm';
import { C } from '@/ui/tokens';
import { EffectLayer } from '../EffectLayer';
import { Flight, type FlightPath, flightPoint } from '../Flight';
import { usePlays } from '../usePlays';

export const BURST_COLORS: readonly string[] = [C.yellow, C.green, C.blue, C.pink, C.orange, C.purple];

interface BurstProps {
  /** Each change throws one. */
  trigger: unknown;
  colors?: readonly string[];
  emojis?: readonly string[];
  count?: number;
  radius?: number;
  size?: number;
  style?: StyleProp<ViewStyle>;
  duration?: number;
  /** Part of a full turn; below 1 it fans upwards. */
  spread?: number;
}

/** The way of particle `i`: the same each time. */
function burstPath(i: number, count: number, radius: number, spread: number): FlightPath {
  // A fixed scatter from 0 to just below 1: particles 0, 1 and 2 get 0, about 0.64 and about 0.28.
  const r = ((i * 7919) % 97) / 97;
  // A lone particle takes the middle of the fan, where the division would be by zero.
  const place = count === 1 ? 0.5 : i / (count - 1);
  // A full circle divides by `count`, so the last particle doesn't land on the first. A fan
  // reaches both its edges: a spread of 0.25 covers 90 degrees around straight up, plus a little
  // scatter.
  const angle =
    spread >= 1
      ? (2 * Math.PI * i) / count + 0.5 * r
      : -Math.PI / 2 + (place - 0.5) * 2 * Math.PI * spread + (r - 0.5) * 0.3;
  const distance = radius * (0.65 + 0.45 * r);
  return (time) => {
    // Fast at first, then slowing: half the time covers 0.875 of the way.
    const t = 1 - (1 - time) ** 3;
    // The squared term pulls each particle down by 26 pixels at the end. Opacity holds at 1 until
    // `t` passes 0.7.
    return flightPoint({
      x: distance * Math.cos(angle) * t,
      y: distance * Math.sin(angle) * t + 26 * t * t,
      rotate: (r - 0.5) * 540 * t,
      scale: 1.15 - 0.85 * t,
      opacity: Math.min(1, (1 - t) / 0.3),
    });
  };
}

/** Particles thrown from the middle of its parent; none in calm mode. */
export function Burst({
  trigger,
  colors = BURST_COLORS,
  emojis = [],
  count = 12,
  radius = 70,
  size = 8,
  style,
  duration = 560,
  spread = 1,
}: BurstProps) {
  const calm = useCalm();
  const plays = usePlays(trigger);
  if (calm || plays === 0) return null;
  return (
    <EffectLayer key={plays} style={style}>
      {Array.from({ length: count }, (_, i) => (
        <Flight key={i} centred path={burstPath(i, count, radius, spread)} duration={duration}>
          {emojis.length > 0 ? (
            <Text allowFontScaling={false} style={{ fontSize: 2 * size }}>
              {emojis[i % emojis.length]}
            </Text>
          ) : (
            <View
              style={{
                width: size,
                height: size,
                borderRadius: i % 3 === 0 ? 1 : size / 2,
                backgroundColor: colors[i % colors.length],
              }}
            />
          )}
        </Flight>
      ))}
    </EffectLayer>
  );
}
