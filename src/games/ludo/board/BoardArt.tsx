/*
 * Draws the unmoving part of the Ludo board as one SVG. The view box is measured in cells, so
 * positions are plain cell numbers, and a point-wide unit is passed down for the strokes. The
 * layers go from the surface and rim through yards and tiles to the centre, and later ones cover
 * earlier ones. Themes with a glow swap shadows and dark outlines for bright tubes.
 */
import { memo } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { alpha, shade } from '../../rooms/lobby/gameLook';
import type { BoardThemeId } from '../../tabletop/boardThemes';
import { LUDO_HOME, LUDO_PAINT, type LudoPaint } from '../ludoLook';
import { LUDO_COLORS, LUDO_RING, ludoColumn } from '../ludoRules';
import { cellOf, RIM } from './boardPlace';

/**
 * The seated text is searched for the digit of each colour, and a colour that is not in it gets a
 * dimmer yard.
 */
interface BoardArtProps {
  size: number;
  theme: BoardThemeId;
  /** The seated colours, as text: a new list of the same ones draws nothing anew. */
  seated: string;
}

/**
 * Yard corners are indexed by colour, clockwise from the top left. The sides below pair a colour
 * with the edge where its centre triangle starts: 1 at the top, 2 on the right, 3 at the bottom
 * and 0 on the left.
 */
const YARDS = [[0, 0], [9, 0], [9, 9], [0, 9]] as const; // prettier-ignore
const SPOTS = [[2, 2.05], [4, 2.05], [2, 4.05], [4, 4.05]] as const; // prettier-ignore
const SIDES = [[1, 'M6 6H9'], [2, 'M9 6V9'], [3, 'M9 9H6'], [0, 'M6 9V6']] as const; // prettier-ignore

/** All that stands still on the board, in cells. It is drawn once, and turned as a whole. */
export const BoardArt = memo(function BoardArt({ size, theme, seated }: BoardArtProps) {
  const paint = LUDO_PAINT[theme];
  // Every 13th ring tile takes a colour's own paint, so index 26 uses own[2]; the others share the
  // track paint.
  const { surface, deep, rim, texture, track, own, corner, glow } = paint;
  const c = cellOf(size);
  // One point in cell units. Multiplying a width by it keeps a stroke equally thick on a board of
  // any size.
  const px = 1 / c;
  // RIM is a fraction of the board's size. The group below is shifted by this much, so cell 0
  // begins inside the rim.
  const edge = RIM * size * px;
  const whole = size * px;
  // Slanted lines, a twelfth of the width apart. They start a whole width too far left so that the
  // top left corner is covered as well, and one path holds them all.
  const lines = Array.from({ length: 24 }, (_, k) => `M${(k * whole) / 12 - whole} ${whole}L${(k * whole) / 12} 0`).join('');
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${whole} ${whole}`} {...HIDDEN_ART}>
      <Rect width={whole} height={whole} fill={surface} />
      <Path d={lines} stroke={texture} strokeWidth={1.2 * px} />
      <Rect x={edge / 2} y={edge / 2} width={whole - edge} height={whole - edge} rx={28 * px} fill="none" stroke={rim} strokeWidth={edge} />
      <G transform={`translate(${edge} ${edge})`}>
        <Rect x={6} width={3} height={15} rx={0.3} fill={deep} />
        <Rect y={6} width={15} height={3} rx={0.3} fill={deep} />
        {LUDO_COLORS.map((s) => (
          <Yard key={s} s={s} px={px} paint={paint} seated={seated.includes(String(s))} />
        ))}
        {LUDO_RING.map(([x, y], i) => (
          <Tile key={i} x={x} y={y} px={px} glow={glow && i % 13 === 0} {...(i % 13 ? track : own[i / 13]!)} />
        ))}
        {LUDO_COLORS.flatMap((s) => ludoColumn(s).map(([x, y]) => <Tile key={`${x} ${y}`} x={x} y={y} px={px} glow={glow} {...own[s]!} />))}
        <Rect x={6} y={6} width={3} height={3} fill="#000000" />
        {SIDES.map(([s, side]) => (
          <Path key={s} d={`${side}L7.5 7.5Z`} fill={corner[s]} stroke={glow ? LUDO_HOME.accent[s] : '#000000'} strokeWidth={2 * px} strokeLinejoin="round" />
        ))}
      </G>
    </Svg>
  );
});

interface TileProps {
  x: number;
  y: number;
  px: number;
  /**
   * The upper surface; edge is the colour that shows beneath it, and line the outline around it.
   */
  face: string;
  edge: string;
  line: string;
  glow: boolean;
}

function Tile({ x, y, px, face, edge, line, glow }: TileProps) {
  // At least one point, so tiles stay apart on a small board. Cells of 12 points give a gap of
  // 0.083, cells of 30 keep 0.06.
  const gap = Math.max(px, 0.06);
  // Has no height, as the two shapes differ in it: the face ends 0.09 cells higher and leaves a
  // strip of the edge colour below, like a raised tile.
  const box = { x: x + gap, y: y + gap, width: 1 - 2 * gap, rx: 0.22 };
  return (
    <>
      <Rect {...box} height={1 - 2 * gap} fill={edge} />
      <Rect {...box} height={1 - 2 * gap - 0.09} fill={face} stroke={line} strokeWidth={(glow ? 1.4 : 0.8) * px} />
    </>
  );
}

/**
 * Fills a square of six by six cells. Without a glow, dark copies set slightly lower serve as
 * shadows for both the yard and its pad.
 */
function Yard({ s, px, paint, seated }: { s: number; px: number; paint: LudoPaint; seated: boolean }) {
  const [x, y] = YARDS[s]!;
  const { tint, pad, glow } = paint;
  const accent = LUDO_HOME.accent[s]!;
  const dark = LUDO_HOME.dark[s]!;
  const outer = { x: x + 0.15, y: y + 0.15, width: 5.7, height: 5.7, rx: 1.1 };
  // Reaches from 1 to 5 across the yard, which leaves room for the four spots centred at 2 and 4.
  const inner = { x: x + 1, y: y + 0.95, width: 4, height: 4, rx: 0.8 };
  return (
    <G opacity={seated ? 1 : 0.7}>
      {!glow && <Rect {...outer} y={y + 0.3} fill={dark} opacity={0.45} />}
      <Rect {...outer} fill={tint[s]} stroke={glow ? 'none' : '#000000'} strokeWidth={2.5 * px} />
      {glow && <Tube {...outer} accent={accent} px={px} />}
      {!glow && <Rect {...inner} y={y + 1.12} fill={dark} opacity={0.35} />}
      <Rect {...inner} fill={pad} stroke={glow ? 'none' : accent} strokeWidth={0.16} />
      {glow && <Tube {...inner} accent={accent} px={0.6 * px} />}
      {SPOTS.map(([dx, dy]) => (
        <Circle key={`${dx} ${dy}`} cx={x + dx} cy={y + dy} r={0.4} fill={tint[s]} stroke={alpha(glow ? accent : dark, 0.5)} strokeWidth={1.5 * px} />
      ))}
    </G>
  );
}

/** A soft band, the colour, and a thread of light. */
function Tube({ accent, px, ...box }: { x: number; y: number; width: number; height: number; rx: number; accent: string; px: number }) {
  // Widest first, so the narrower strokes lie on top. The widths are in points times px; the inner
  // pad passes 0.6 px, which thins its outer band from 9 to 5.4 points.
  const light = [[9, alpha(accent, 0.22)], [3.6, accent], [1.1, shade(accent, 0.72)]] as const; // prettier-ignore
  return light.map(([width, color]) => <Rect key={width} {...box} fill="none" stroke={color} strokeWidth={width * px} />);
}
