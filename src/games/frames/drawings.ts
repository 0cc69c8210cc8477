/** A colour, or a fade from one point to another through two colours. */
export type Brush = string | readonly (number | string)[];

/**
 * 0 fills a path (path, brush, opacity), 1 strokes it (path, brush, opacity, width, then dashes),
 * 2 places what follows (six numbers), 3 cuts it to a path, 4 ends a 2 or a 3.
 */
export type Op = readonly number[];

/** A picture in its own grid. It stands on `foot`; 100 units times `k` are one lane of the road. */
export interface Drawing {
  w: number;
  h: number;
  foot: readonly number[];
  k: number;
  /** Half the width of its shadow. */
  shadow: number;
  /** Keeps most of its colour at night. */
  hero?: boolean;
  ops: readonly Op[];
  /** What shines in the dark. */
  glow?: readonly Op[];
}

export interface Drawings {
  paths: readonly string[];
  brushes: readonly Brush[];
  drawings: Readonly<Record<string, Drawing>>;
}
