interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface Room {
  width: number;
  height: number;
  /** Kept free at the sides, and at the ends of the band between `top` and `bottom`. */
  margin: number;
  top: number;
  bottom: number;
}

/** The corner in which a floating window comes to rest. */
export function snapCorner({ x, y, w, h }: Box, { width, height, margin, top, bottom }: Room): { x: number; y: number } {
  'worklet';
  const [first, last] = [top + margin, height - bottom - margin - h];
  return {
    x: x + w / 2 < width / 2 ? margin : width - w - margin,
    y: y + h / 2 < (first + last + h) / 2 ? first : Math.max(first, last),
  };
}
