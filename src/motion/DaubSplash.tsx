import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCalm } from '@/ui/calm';
import { Flight, type FlightPath } from './Flight';
import { jColors, jEase, jTime } from './juice';
import { useTrigger } from './useTrigger';

interface DaubSplashProps {
  /** Each change plays it. */
  trigger?: unknown;
  playOnMount?: boolean;
  color?: string;
  size?: number;
  dots?: number;
}

const DOT = 6;

const even = (x: number, y: number, scale: number, opacity: number) => ({
  x,
  y,
  rotate: 0,
  scaleX: scale,
  scaleY: scale,
  opacity,
});

/** Ink that bursts over a spot. */
export const DaubSplash = memo(function DaubSplash({
  trigger,
  playOnMount = false,
  color = jColors[1],
  size = 44,
  dots = 7,
}: DaubSplashProps) {
  const calm = useCalm();
  const [plays, setPlays] = useState(0);
  useTrigger(trigger, () => setPlays((old) => old + 1), playOnMount);
  if (plays === 0) return null;

  const duration = calm ? 2 * jTime.fade : 520;
  const ring: FlightPath = (time) => {
    const t = jEase.decay(time);
    return even(0, 0, 0.4 + (calm ? 0.6 : 1.4) * t, 1 - t);
  };
  const drop =
    (i: number): FlightPath =>
    (time) => {
      const t = jEase.decay(time);
      const angle = (i / dots) * 2 * Math.PI + 0.3;
      const distance = size * (0.35 + 0.55 * t);
      return even(distance * Math.cos(angle), distance * Math.sin(angle), 1 - 0.6 * t, 1 - t);
    };
  return (
    <View key={plays} aria-hidden style={styles.layer}>
      <Flight path={ring} duration={duration} style={styles.centred}>
        <View style={{ width: size, height: size, borderRadius: size / 2, borderWidth: 3, borderColor: color }} />
      </Flight>
      {!calm &&
        Array.from({ length: dots }, (_, i) => (
          <Flight key={i} path={drop(i)} duration={duration} style={styles.centred}>
            <View style={[styles.dot, { backgroundColor: color }]} />
          </Flight>
        ))}
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  centred: { position: 'relative', width: 0, height: 0, alignItems: 'center', justifyContent: 'center' },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
});
