/*
 * Holds the still artwork of the radar: the face with its glow, rings and cross lines, and the
 * beam drawn in one fixed direction. Both depend on `size` alone and are memoised, so the scope
 * turns the beam by rotating the view around it, without drawing the paths again.
 */
import { memo } from 'react';
import Svg, { Circle, Defs, Line, Path, RadialGradient, Stop } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';

/**
 * Must stay a six-digit hex colour, because the scope appends two opacity digits for its shadow.
 */
export const SCOPE_GREEN = '#58CC02';
const WEDGES = [0, 1, 2, 3, 4, 5, 6];

/** The face of the radar. */
export const ScopeArt = memo(function ScopeArt({ size }: { size: number }) {
  const c = size / 2;
  return (
    <Svg width={size} height={size} {...HIDDEN_ART}>
      <Defs>
        <RadialGradient id="scope-glow">
          <Stop offset="0" stopColor={SCOPE_GREEN} stopOpacity={0.16} />
          <Stop offset="0.6" stopColor={SCOPE_GREEN} stopOpacity={0.03} />
          <Stop offset="1" stopColor={SCOPE_GREEN} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={c} cy={c} r={c} fill="url(#scope-glow)" />
      <Circle cx={c} cy={c} r={c - 1} fill="none" stroke={SCOPE_GREEN} strokeOpacity={0.35} strokeWidth={1.5} />
      {[0.75, 0.5, 0.25].map((share) => (
        <Circle key={share} cx={c} cy={c} r={c * share} fill="none" stroke={SCOPE_GREEN} strokeOpacity={0.18} strokeDasharray={share === 0.5 ? '3 6' : undefined} />
      ))}
      <Line x1={c} y1={6} x2={c} y2={size - 6} stroke={SCOPE_GREEN} strokeOpacity={0.1} />
      <Line x1={6} y1={c} x2={size - 6} y2={c} stroke={SCOPE_GREEN} strokeOpacity={0.1} />
    </Svg>
  );
});

/** The beam, pointing right; it is brightest behind its edge. */
export const Beam = memo(function Beam({ size }: { size: number }) {
  const c = size / 2;
  return (
    <Svg width={size} height={size} {...HIDDEN_ART}>
      {WEDGES.map((i) => {
        // The wedges start at -70, -60 and so on to -10 degrees, and all end at 0. They overlap,
        // so the last 10 degrees before the edge are covered by all seven, while the far end has
        // just one at 0.035.
        const from = ((-70 + 10 * i) * Math.PI) / 180;
        return <Path key={i} d={`M${c} ${c}L${c + c * Math.cos(from)} ${c + c * Math.sin(from)}A${c} ${c} 0 0 1 ${size} ${c}Z`} fill={SCOPE_GREEN} fillOpacity={0.035 + 0.006 * i} />;
      })}
      <Line x1={c} y1={c} x2={size - 1} y2={c} stroke={SCOPE_GREEN} strokeOpacity={0.9} strokeWidth={2} strokeLinecap="round" />
    </Svg>
  );
});
