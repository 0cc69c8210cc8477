/*
 * Shows a short text that rises, swells and fades over its parent when the trigger changes. A play
 * counter decides whether anything is drawn and restarts the flight; the path then works out
 * position, scale and opacity from the time, reading the last two from tables of points.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { useCalm } from '@/ui/calm';
import { C, F } from '@/ui/tokens';
import { EffectLayer } from '../EffectLayer';
import { Flight, type FlightPath, flightPoint } from '../Flight';
import { usePlays } from '../usePlays';

interface FlyTextProps {
  /** Each change plays it. */
  trigger: unknown;
  text: string;
  color?: string;
  size?: number;
  rise?: number;
  style?: StyleProp<TextStyle>;
}

type Points = readonly (readonly [at: number, value: number])[];
const OPACITY: Points = [[0, 0], [0.08, 1], [0.65, 1], [1, 0]];
const SCALE: Points = [[0, 0.3], [0.14, 1.3], [0.3, 1], [1, 0.92]];

/**
 * Straight-line value between the two points around t. For SCALE at 0.22 the next point is [0.3,
 * 1], the one before is [0.14, 1.3], and halfway between them lies 1.15. The points must ascend
 * and t must not pass 1, where findIndex would find nothing.
 */
function along(points: Points, t: number): number {
  // At t = 0 the first point already matches; at least 1 keeps next - 1 inside the table.
  const next = Math.max(1, points.findIndex(([at]) => at >= t));
  const [from, a] = points[next - 1]!;
  const [to, b] = points[next]!;
  return a + ((b - a) * (t - from)) / (to - from);
}

const easeOut = (time: number) => 1 - (1 - time) ** 2;

/** Words that pop up over the middle of its parent and fade; in calm mode they only fade. */
export function FlyText({ trigger, text, color = C.yellow, size = 26, rise = 64, style }: FlyTextProps) {
  const calm = useCalm();
  const plays = usePlays(trigger);
  if (plays === 0) return null;

  const path: FlightPath = (time) => {
    const t = easeOut(time);
    // The calm form stays opaque until the eased t reaches 0.7, then fades evenly: at 0.85 it is
    // at 0.5.
    return calm
      ? flightPoint({ opacity: Math.min(1, (1 - t) / 0.3) })
      : flightPoint({ y: -rise * Math.sqrt(t), scale: along(SCALE, t), opacity: along(OPACITY, t) });
  };
  // The new key mounts a fresh flight for each play, so a quick second one starts from the
  // beginning.
  return (
    <EffectLayer key={plays}>
      <Flight centred path={path} duration={calm ? 600 : 860} steps={40}>
        <Text style={[styles.text, { color, fontSize: size }, style]}>{text}</Text>
      </Flight>
    </EffectLayer>
  );
}

const styles = StyleSheet.create({
  text: {
    fontFamily: F.display,
    textShadowColor: 'rgba(0,0,0,0.35)',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 4,
  },
});
