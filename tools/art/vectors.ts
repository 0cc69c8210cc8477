/*
 * Reads the SVG markup of sprites with regular expressions and rewrites it as lists of numbered
 * operations. Operation 0 fills, 1 strokes, 2 applies a matrix, 3 clips, and 4 undoes one earlier
 * 2 or 3. Paths and brushes are stored once in tables that all sprites of a call share, and the
 * operations point to them by index. The markup is walked once from front to back, so a clip or
 * gradient must be defined before the shape that uses it.
 */
import type { Brush, Drawings, Op } from '@/games/frames/drawings';

/** Turns SVG text into the strokes that a game paints for itself at the density of its screen. */

type Matrix = [number, number, number, number, number, number];
type Attributes = Record<string, string>;

/**
 * Multiplies two matrices in SVG order a b c d e f; the right one acts on a point first.
 */
const times = ([a, b, c, d, e, f]: Matrix, [g, h, i, j, k, l]: Matrix): Matrix => [a * g + c * h, b * g + d * h, a * i + c * j, b * i + d * j, a * k + c * l + e, b * k + d * l + f];
const moved = (x: number, y: number): Matrix => [1, 0, 0, 1, x, y];
const short = (n: number): number => Math.round(n * 1000) / 1000;

/**
 * Folds a transform list from left to right. "translate(10 20) scale(2)" gives [2, 0, 0, 2, 10,
 * 20], which takes the point 1,1 to 12,22. Without a transform the result is null, and the caller
 * then writes no matrix and no undo.
 */
function matrixOf(text = ''): Matrix | null {
  let all: Matrix | null = null;
  for (const [, name, list] of text.matchAll(/(\w+)\(([^)]*)\)/g)) {
    const [a = 0, b, c] = list!.split(/[\s,]+/).filter(Boolean).map(Number);
    let one: Matrix = moved(a, b ?? 0);
    if (name === 'scale') one = [a, 0, 0, b ?? a, 0, 0];
    if (name === 'rotate') {
      const turn = (a * Math.PI) / 180;
      // A turn about a point moves that point to the origin, rotates, and moves back; without a
      // point both moves are zero.
      one = times(times(moved(b ?? 0, c ?? 0), [Math.cos(turn), Math.sin(turn), -Math.sin(turn), Math.cos(turn), 0, 0]), moved(-(b ?? 0), -(c ?? 0)));
    }
    all = all ? times(all, one) : one;
  }
  return all;
}

/**
 * Brings each shape to path data, so that only paths need painting. A circle of r 5 at the origin
 * becomes two half arcs from -5 to 5 and back.
 */
function outlineOf(tag: string, at: Attributes): string {
  const n = (name: string) => Number(at[name] ?? 0);
  if (tag === 'path') return at.d!;
  if (tag === 'rect') {
    const [x, y, w, h, r] = [n('x'), n('y'), n('width'), n('height'), n('rx')];
    return `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}Z`;
  }
  const [rx, ry] = tag === 'circle' ? [n('r'), n('r')] : [n('rx'), n('ry')];
  return `M${n('cx') - rx} ${n('cy')}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;
}

const attributesOf = (text: string): Attributes => Object.fromEntries(Array.from(text.matchAll(/([\w:-]+)="([^"]*)"/g), ([, name, value]) => [name, value]));

export interface Sprite {
  w: number;
  h: number;
  foot: [number, number];
  k: number;
  shadow: number;
  hero?: 1;
  paint: () => string;
  glow?: () => string;
}

export function vectors(sprites: Record<string, Sprite>): Drawings {
  const paths: string[] = [];
  const brushes: Brush[] = [];
  const known = new Map<string, number>();
  // Returns the index of an item and adds it only when its key is new. Paths and brushes share the
  // one map, so the prefix in the key keeps them apart.
  const keep = <Item>(list: Item[], item: Item, key: string): number => {
    const at = known.get(key) ?? list.push(item) - 1;
    known.set(key, at);
    return at;
  };
  const path = (d: string) => {
    // Numbers with three or more decimals are rounded to two, then a leading zero goes: 0.12345
    // becomes .12, while 10.5 stays. Tidying before the lookup lets nearly equal paths share an
    // entry.
    const tidy = d.replace(/-?\d*\.\d{3,}/g, (n) => String(Math.round(Number(n) * 100) / 100)).replace(/(^|[^\d.])0\./g, '$1.');
    return keep(paths, tidy, `path ${tidy}`);
  };

  const strokesOf = (markup: string): Op[] => {
    const ops: Op[] = [];
    const clips = new Map<string, string>();
    const fades = new Map<string, Brush>();
    // Holds, for each group still open, how many operations its end tag must undo; a group without
    // matrix or clip pushes 0 so that the stack stays in step with the tags.
    const open: number[] = [];
    const brush = (text: string) => {
      // A url(#name) turns into the gradient stored under that name; a plain colour passes through
      // as it is.
      const colour = fades.get(text.replace(/^url\(#(.*)\)$/, '$1')) ?? text;
      return keep(brushes, colour, `brush ${JSON.stringify(colour)}`);
    };
    let clip: string | undefined;
    let fade: { id: string; at: Attributes; stops: string[] } | undefined;

    for (const [, ends, tag, more, closed] of markup.matchAll(/<(\/?)(\w+)([^>]*?)(\/?)>/g)) {
      const at = attributesOf(more!);
      if (ends) {
        if (tag === 'clipPath') clip = undefined;
        if (tag === 'linearGradient' && fade) {
          const { x1, y1, x2, y2 } = fade.at;
          fades.set(fade.id, [Number(x1), Number(y1), Number(x2), Number(y2), ...fade.stops]);
        }
        if (tag === 'g' || tag === 'svg') for (let n = open.pop()!; n > 0; n--) ops.push([4]);
      } else if (tag === 'clipPath') {
        clip = at.id;
      } else if (tag === 'linearGradient') {
        fade = { id: at.id!, at, stops: [] };
      } else if (tag === 'stop') {
        fade!.stops.push(at['stop-color']!);
      } else if (tag === 'g' || tag === 'svg') {
        let saved = 0;
        let matrix = matrixOf(at.transform);
        if (tag === 'svg') {
          const [x = 0, y = 0, w = 1] = at.viewBox!.split(' ').map(Number);
          const scale = Number(at.width) / w;
          // Maps the viewBox onto the place of the nested picture. With viewBox -50 -60 100 120,
          // width 200 and y 10 the scale is 2 and the shift is 100, 130. One scale serves both
          // axes, so width and height must keep the viewBox's proportions.
          matrix = [scale, 0, 0, scale, Number(at.x ?? 0) - x * scale, Number(at.y ?? 0) - y * scale];
        }
        // push returns the new length, which is above zero, so the && turns it into a count of 1.
        if (matrix) saved = ops.push([2, ...matrix.map(short)]) && 1;
        const clipped = clips.get(at['clip-path']?.slice(5, -1) ?? '');
        if (clipped) saved += ops.push([3, path(clipped)]) && 1;
        // A self-closed group has no end tag to undo its operations, so they are undone here.
        if (closed) for (; saved > 0; saved--) ops.push([4]);
        else open.push(saved);
      } else if (tag !== 'defs') {
        const d = outlineOf(tag!, at);
        // A shape inside a clipPath is only remembered as an outline and never painted.
        if (clip) {
          clips.set(clip, d);
          continue;
        }
        const matrix = matrixOf(at.transform);
        if (matrix) ops.push([2, ...matrix.map(short)]);
        const opacity = Number(at.opacity ?? 1);
        const filling: Op[] = at.fill === 'none' ? [] : [[0, path(d), brush(at.fill ?? '#000'), opacity]];
        const dash = at['stroke-dasharray']?.split(/[\s,]+/).map(Number) ?? [];
        const outline: Op[] = at.stroke ? [[1, path(d), brush(at.stroke), opacity * Number(at['stroke-opacity'] ?? 1), Number(at['stroke-width'] ?? 1), ...dash]] : [];
        // Any paint-order puts the stroke beneath the fill; otherwise the stroke lies on top, as
        // SVG has it.
        ops.push(...(at['paint-order'] ? [...outline, ...filling] : [...filling, ...outline]));
        if (matrix) ops.push([4]);
      }
    }
    return ops;
  };

  // Running strokesOf here fills paths and brushes, so the tables are complete only after this
  // statement.
  const drawings = Object.fromEntries(
    Object.entries(sprites).map(([id, { paint, glow, w, h, foot, k, shadow, hero }]) => [
      id,
      { w, h, foot, k, shadow, ...(hero && { hero: true }), ops: strokesOf(paint()), ...(glow && { glow: strokesOf(glow()) }) },
    ]),
  );
  return { paths, brushes, drawings };
}
