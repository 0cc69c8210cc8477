/*
 * Draws a mascot from an egg-shaped body, a face and a held object, both looked up by kind. The
 * parts share one grid of about 100 by 100, so they fit together without offsets of their own.
 * Other SVG pictures can embed the result of glyphG, while MascotGlyph wraps the same drawing in
 * an Svg of its own.
 */
import { memo, type ReactElement, type ReactNode } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { BOARD_FX, EGG, type GlyphKind, MASCOT_GLYPH as M } from './boardLook';

const INK = BOARD_FX.border;
/**
 * `as const` keeps 'round' a literal, which the join prop needs when this is spread into a shape.
 */
const outline = { stroke: INK, strokeWidth: 4.5, strokeLinejoin: 'round' } as const;

/**
 * Without fill none, SVG would fill the area that an open curve encloses.
 */
const Line = ({ d, width = 5, color = INK }: { d: string; width?: number; color?: string }) => (
  <Path d={d} fill="none" stroke={color} strokeWidth={width} strokeLinecap="round" strokeLinejoin="round" />
);
const Eyes = ({ y = 52 }: { y?: number }) => (
  <>
    <Ellipse cx={38} cy={y} rx={4.5} ry={6} fill={INK} />
    <Ellipse cx={62} cy={y} rx={4.5} ry={6} fill={INK} />
  </>
);
/**
 * Elements are immutable, so this one and the smile can be shared by several faces.
 */
const HAPPY = <Line d="M32 54Q38 46 44 54M56 54Q62 46 68 54" />;
const SMILE = <Line d="M40 68Q50 77 60 68" />;

/**
 * The Record type demands an entry for each kind here and in PROPS, so a new kind does not compile
 * until it has both; null stands for empty hands.
 */
const FACES: Record<GlyphKind, ReactNode> = {
  chai: <>{HAPPY}{SMILE}</>,
  book: <><Eyes y={56} /><Ellipse cx={50} cy={72} rx={4} ry={4.5} fill={INK} /></>,
  phones: <>{HAPPY}<Path d="M40 66H60Q50 78 40 66Z" fill={INK} /></>,
  crown: <><Eyes /><Path d="M36 66H64Q50 86 36 66Z" fill="#5E1022" stroke={INK} strokeWidth={3} strokeLinejoin="round" /></>,
  shield: <><Eyes /><Line d="M30 42 44 46M70 42 56 46" width={4.5} />{SMILE}</>,
  plain: <><Ellipse cx={38} cy={52} rx={4.5} ry={6} fill={INK} /><Line d="M56 53Q62 47 68 53" />{SMILE}</>,
}; // prettier-ignore

const PROPS: Record<GlyphKind, ReactNode> = {
  chai: (
    <>
      <Line d="M64 62q-4-6 0-12M74 62q-4-6 0-12" color={M.steam} width={3.5} />
      <Line d="M80 74c14-2 14 16 0 14" width={4} />
      <Rect x={58} y={68} width={24} height={26} rx={5} fill={M.cup} {...outline} />
      <Rect x={61} y={71} width={18} height={6} rx={2} fill={M.chai} />
    </>
  ),
  book: (
    <>
      <Path d="M16 80 50 86V102L16 96Z" fill={M.bookPage} {...outline} />
      <Path d="M84 80 50 86V102L84 96Z" fill={M.book} {...outline} />
      <Line d="M24 86 42 89M24 91 42 94" color={M.book} width={2.5} />
    </>
  ),
  phones: (
    <>
      <Line d="M17 52C17-6 83-6 83 52" color={M.phones} width={7} />
      <Rect x={5} y={44} width={16} height={26} rx={7} fill={M.phonesPad} {...outline} />
      <Rect x={79} y={44} width={16} height={26} rx={7} fill={M.phonesPad} {...outline} />
    </>
  ),
  crown: (
    <>
      <Path d="M28 24 26 2 39 13 50-4 61 13 74 2 72 24Z" fill={M.crown} {...outline} />
      <Circle cx={50} cy={16} r={4} fill={M.gem} stroke={INK} strokeWidth={2.5} />
    </>
  ),
  shield: (
    <>
      <Path d="M50 66 74 72Q74 96 50 104Q26 96 26 72Z" fill={M.shield} {...outline} />
      <Line d="M40 84l7 7 13-14" color="#FFFFFF" />
    </>
  ),
  plain: null,
};

/** The plump helper with what it holds, to be drawn into another picture round x and y. */
export function glyphG(
  x: number,
  y: number,
  size: number,
  kind: GlyphKind,
  opacity = 1,
  key?: string | number,
  body: string = M.body,
  dark: string = M.dark,
): ReactElement {
  // Scales the grid and puts its centre on x and y. Size 40 at (60, 80) gives k 0.4 and a shift of
  // (40, 60), so the grid's (50, 50) lands on 60 and 80.
  const k = size / 100;
  // Painted from back to front: the dark egg 5 units lower shows as a rim under the body, and the
  // held object covers the body and face. The key sits on the outer group, so callers can put the
  // result straight into a list.
  return (
    <G key={key} opacity={opacity} transform={`translate(${x - 50 * k} ${y - 50 * k}) scale(${k})`}>
      <Path d={EGG} transform="translate(0 5)" fill={dark} stroke={INK} strokeWidth={6} />
      <Path d={EGG} fill={body} stroke={INK} strokeWidth={6} />
      <Ellipse cx={35} cy={32} rx={9} ry={5} fill={BOARD_FX.eyeShine} opacity={0.45} transform="rotate(-25 35 32)" />
      <Ellipse cx={27} cy={66} rx={6} ry={3.5} fill={M.cheek} opacity={0.55} />
      <Ellipse cx={73} cy={66} rx={6} ry={3.5} fill={M.cheek} opacity={0.55} />
      {FACES[kind]}
      {PROPS[kind]}
    </G>
  );
}

export const MascotGlyph = memo(function MascotGlyph({ size, kind }: { size: number; kind: GlyphKind }) {
  // The viewBox runs from -6 to 106 because the crown rises to -4 and the shield reaches down to
  // 104. A call with 50, 50 and 100 leaves the grid unmoved and unscaled.
  return (
    <Svg width={size} height={size * 1.1} viewBox="0 -6 100 112" {...HIDDEN_ART}>
      {glyphG(50, 50, 100, kind)}
    </Svg>
  );
});
