/*
 * Holds the vector drawings of the typewriter scene: vines, lamplight, paper grain, the carriage
 * and a flower. They take at most a `night` flag and are memoised, so a parent that renders often
 * does not draw them again. Vines, light and grain fill the box they are laid in and let touches
 * through, while carriage and flower have a fixed size.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, Ellipse, G, LinearGradient, Path, Pattern, RadialGradient, Rect, Stop } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';

/**
 * Five leaves for each vine, set on alternating sides of the stem with the tilt changing to match.
 * The `y` values are also the React keys, so no two leaves may share one.
 */
const LEAVES = [
  ...[22, 53, 91, 125, 162].map((y, i) => ({ x: i % 2 ? 8 : 19, y, turn: i % 2 ? -35 : 35, rx: 3.5, ry: 8 })),
  ...[347, 382, 418, 454, 483].map((y, i) => ({ x: i % 2 ? 352 : 341, y, turn: i % 2 ? 35 : -35, rx: 3, ry: 7 })),
];

/** Two vines that grow along the sheet. */
export const PaperGarden = memo(function PaperGarden({ night }: { night: boolean }) {
  const green = night ? '#93976B' : '#8B9971';
  return (
    <Svg viewBox="0 0 360 500" preserveAspectRatio="none" style={styles.fill} {...HIDDEN_ART}>
      <Path d="M8 2Q25 50 9 100T15 200M352 500Q335 447 350 405T346 320" fill="none" stroke={green} strokeWidth={1} opacity={0.45} />
      {LEAVES.map(({ x, y, turn, rx, ry }) => (
        <Ellipse key={y} cx={x} cy={y} rx={rx} ry={ry} fill={green} opacity={0.4} transform={`rotate(${turn} ${x} ${y})`} />
      ))}
    </Svg>
  );
});

/**
 * The shape comes to a point at the bottom middle (150, 300) and widens to the full width at the
 * top, so the light seems to rise from below. It is stretched to the box around it, whatever the
 * proportions.
 */
export const LampLight = memo(function LampLight() {
  return (
    <Svg viewBox="0 0 300 300" preserveAspectRatio="none" style={styles.fill} {...HIDDEN_ART}>
      <Defs>
        <RadialGradient id="takLamp" cx="50%" cy="95%" rx="65%" ry="95%">
          <Stop offset={0} stopColor="#FFE3A2" stopOpacity={0.28} />
          <Stop offset={0.7} stopColor="#FFE3A2" stopOpacity={0.12} />
          <Stop offset={1} stopColor="#FFE3A2" stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Path d="M150 300L0 0Q150 -35 300 0Z" fill="url(#takLamp)" />
    </Svg>
  );
});

/**
 * Dots of one 64 by 64 tile, which repeats over the sheet. The x values are the React keys and
 * must differ; the dots at index 0, 3 and 6 are drawn larger.
 */
const FIBRES = [[4, 8], [22, 3], [43, 16], [58, 34], [13, 41], [34, 53], [49, 60], [28, 28]] as const; // prettier-ignore

export const PaperTexture = memo(function PaperTexture({ night }: { night: boolean }) {
  // On the web an SVG id counts for the whole document, so a day sheet and a night sheet shown
  // together need an id each.
  const id = night ? 'takFibreNight' : 'takFibreDay';
  return (
    <Svg width="100%" height="100%" style={styles.fill} {...HIDDEN_ART}>
      <Defs>
        <Pattern id={id} width={64} height={64} patternUnits="userSpaceOnUse">
          {FIBRES.map(([x, y], i) => (
            <Circle key={x} cx={x} cy={y} r={i % 3 === 0 ? 0.75 : 0.4} fill={night ? '#E5D1A5' : '#766443'} opacity={night ? 0.08 : 0.12} />
          ))}
          <Path d="M7 28L11 29" stroke="#9A865C" strokeWidth={0.4} opacity={0.12} />
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
});

/** The little carriage that travels along the machine. */
export const Capsule = memo(function Capsule({ night }: { night: boolean }) {
  // Later shapes cover earlier ones: the post runs down to y 29, and the shell, which starts at
  // 25, hides its lower end. Only the shell's gradient depends on `night`, so only its id carries
  // a letter for it.
  return (
    <Svg width={82} height={58} viewBox="0 0 82 58" {...HIDDEN_ART}>
      <Defs>
        <LinearGradient id="takPost" x1="0" y1="0" x2="1" y2="0">
          <Stop offset={0} stopColor="#D3CEC0" />
          <Stop offset={0.4} stopColor="#5C625E" />
          <Stop offset={0.6} stopColor="#E3DCD0" />
          <Stop offset={1} stopColor="#434A45" />
        </LinearGradient>
        <LinearGradient id={`takShell${night ? 'N' : 'D'}`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={0} stopColor="#E9E3D5" />
          <Stop offset={0.48} stopColor={night ? '#9C9588' : '#FFFDF3'} />
          <Stop offset={1} stopColor={night ? '#625D53' : '#C4BEB0'} />
        </LinearGradient>
      </Defs>
      <Ellipse cx={41} cy={49} rx={34} ry={5} fill="#000" opacity={0.22} />
      <Rect x={38} y={5} width={6} height={24} fill="url(#takPost)" />
      <Rect x={31} y={4} width={20} height={5} rx={2} fill="#454B45" />
      <Rect x={29} y={17} width={24} height={3} fill="#A49161" />
      <Rect x={6} y={25} width={70} height={24} rx={12} fill={`url(#takShell${night ? 'N' : 'D'})`} stroke="#9B998B" />
      <Rect x={14} y={30} width={30} height={2} rx={1} fill="#FFF" opacity={0.5} />
      <Rect x={17} y={35} width={24} height={2.5} fill="#A35C43" />
      <Circle cx={61} cy={37} r={3.5} fill="#58644C" />
      <Circle cx={61} cy={37} r={1.8} fill={night ? '#E6BF73' : '#A3BE7B'} />
      <Circle cx={48} cy={37} r={1.4} fill="#7D7B70" />
    </Svg>
  );
});

export const MarigoldArt = memo(function MarigoldArt() {
  // The view box starts at -13, which puts the origin in the middle: six copies of one petal are
  // turned round it in steps of 60 degrees.
  return (
    <Svg width={26} height={26} viewBox="-13 -13 26 26" {...HIDDEN_ART}>
      <G stroke="#43210F" strokeWidth={1.2}>
        {[0, 60, 120, 180, 240, 300].map((turn) => (
          <Ellipse key={turn} cx={0} cy={-6} rx={4.4} ry={5} fill="#FF9A1F" transform={`rotate(${turn})`} />
        ))}
        <Circle r={4} fill="#FFC93C" />
      </G>
    </Svg>
  );
});

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
