/*
 * Plays a burst of a ring and dots around a spot whenever the trigger changes. The count of plays
 * is the key of the layer, so each play mounts new flights that start from the beginning. The
 * paths are plain functions of time, the same in every play. Calm mode keeps a gentler ring and
 * leaves out the dots.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useCalm } from '@/ui/calm';
import { EffectLayer } from './EffectLayer';
import { Flight, type FlightPath, flightPoint } from './Flight';
import { jColors, jEase, jTime } from './juice';
import { usePlays } from './usePlays';

interface DaubSplashProps {
  /** Each change plays it. */
  trigger?: unknown;
  playOnMount?: boolean;
  color?: string;
  size?: number;
  dots?: number;
}

/** Ink that bursts over a spot. */
export const DaubSplash = memo(function DaubSplash({
  trigger,
  playOnMount,
  color = jColors[1],
  size = 44,
  dots = 7,
}: DaubSplashProps) {
  const calm = useCalm();
  const plays = usePlays(trigger, playOnMount);
  if (plays === 0) return null;

  // As t goes from 0 to 1 the ring grows from 0.4 to 1.8 of its size, or just to 1 in calm mode,
  // and clears as it grows.
  const ring: FlightPath = (time) => {
    const t = jEase.decay(time);
    return flightPoint({ scale: 0.4 + (calm ? 0.6 : 1.4) * t, opacity: 1 - t });
  };
  // The dots share the circle evenly: 7 of them stand about 51 degrees apart, turned by 0.3
  // radians. At size 44 they start 15.4 from the middle, not at it, and travel out to 39.6.
  const drop =
    (i: number): FlightPath =>
    (time) => {
      const t = jEase.decay(time);
      const angle = (i / dots) * 2 * Math.PI + 0.3;
      const distance = size * (0.35 + 0.55 * t);
      return flightPoint({
        x: distance * Math.cos(angle),
        y: distance * Math.sin(angle),
        scale: 1 - 0.6 * t,
        opacity: 1 - t,
      });
    };
  const flight = { centred: true, duration: calm ? 2 * jTime.fade : 520 };
  return (
    <EffectLayer key={plays}>
      <Flight {...flight} path={ring}>
        <View style={{ width: size, height: size, borderRadius: size / 2, borderWidth: 3, borderColor: color }} />
      </Flight>
      {Array.from({ length: calm ? 0 : dots }, (_, i) => (
        <Flight key={i} {...flight} path={drop(i)}>
          <View style={{ width: 6, height: 6, borderRadius: 3, backgroundColor: color }} />
        </Flight>
      ))}
    </EffectLayer>
  );
});
