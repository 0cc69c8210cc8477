import { Circle, G, Path } from 'react-native-svg';

export type IconWeight = 'thin' | 'light' | 'regular' | 'bold' | 'fill' | 'duotone';
export type Dot = readonly [cx: number, cy: number, r: number];

/** One drawing on the 24 × 24 grid. Every weight comes from it. */
export interface Glyph {
  /** Turns or moves the whole drawing. */
  t?: string;
  /** Solid shapes: outlined at rest, filled when active. */
  s?: readonly string[];
  /** Lines and dots on a solid shape, which stay visible when it is filled. */
  k?: readonly string[];
  kc?: readonly Dot[];
  /** Lines and dots beside the solid shapes. */
  d?: readonly string[];
  c?: readonly Dot[];
}

const STROKE: Record<IconWeight, number> = { thin: 1.25, light: 1.5, regular: 2, bold: 2.5, fill: 2, duotone: 2 };

interface GlyphLayersProps {
  glyph: Glyph;
  color: string;
  weight?: IconWeight;
  /** Colour of the lines that sit on a filled shape. */
  knockout?: string;
}

export function GlyphLayers({ glyph, color, weight = 'regular', knockout = color }: GlyphLayersProps) {
  const filled = weight === 'fill';
  const over = filled ? knockout : color;
  return (
    <G fill="none" stroke={color} strokeWidth={STROKE[weight]} strokeLinecap="round" strokeLinejoin="round" transform={glyph.t}>
      {weight === 'duotone' && glyph.s?.map((d) => <Path key={`under ${d}`} d={d} fill={color} fillOpacity={0.2} stroke="none" />)}
      {glyph.s?.map((d) => <Path key={d} d={d} fill={filled ? color : 'none'} />)}
      {glyph.k?.map((d) => <Path key={d} d={d} stroke={over} />)}
      {glyph.d?.map((d) => <Path key={d} d={d} />)}
      {glyph.c?.map((dot) => <Circle key={dot.join()} cx={dot[0]} cy={dot[1]} r={dot[2]} fill={color} stroke="none" />)}
      {glyph.kc?.map((dot) => <Circle key={dot.join()} cx={dot[0]} cy={dot[1]} r={dot[2]} fill={over} stroke="none" />)}
    </G>
  );
}
