/*
 * Draws a small ring that is empty, half green or wholly green.
 */
import Svg, { Circle } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useColors } from '@/ui/theme';

const R = 6;
/**
 * The circumference, about 37.7. A dash of half that, followed by a long gap, paints half the
 * ring; the rotation makes it start at the top.
 */
const AROUND = 2 * Math.PI * R;

/** A quest at a glance: untouched, begun or done. */
export function QuestRing({ done }: { done: number }) {
  const { border, borderStrong, green } = useColors();
  // Any progress short of 1 shows as half: 0.2 and 0.9 look alike.
  const shown = done >= 1 ? 1 : done > 0 ? 0.5 : 0;
  return (
    <Svg width={14} height={14} viewBox="0 0 16 16" {...HIDDEN_ART}>
      <Circle cx={8} cy={8} r={R} fill="none" stroke={shown ? border : borderStrong} strokeOpacity={shown ? 1 : 0.45} strokeWidth={3} />
      {shown > 0 && (
        <Circle cx={8} cy={8} r={R} fill="none" stroke={green} strokeWidth={3} strokeDasharray={`${shown * AROUND} ${AROUND}`} transform="rotate(-90 8 8)" />
      )}
    </Svg>
  );
}
