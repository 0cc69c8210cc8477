/** Where the keys of the typewriter lie, and which one a finger means. */

export const TAK_ROWS = ['QWERTYUIOP', 'ASDFGHJKL', 'ZXCVBNM'] as const;

export interface TakKey {
  k: string;
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface TakLayout {
  keys: readonly TakKey[];
  width: number;
  height: number;
  keyH: number;
  gap: number;
}

/** In steps from the left edge. */
const INSET = [0, 0.5, 1.5] as const;

export function takKeyLayout(width: number, keyH: number, gap = 6, pad = 4): TakLayout {
  // Ten keys and nine gaps fill the top row: (360 - 8 - 54) / 10 = 29.8 for a width of 360.
  const w = Math.max(1, (width - 2 * pad - 9 * gap) / 10);
  const keys = TAK_ROWS.flatMap((row, r) => Array.from(row).map((k, i) => ({ k, x: pad + (INSET[r]! + i) * (w + gap), y: r * (keyH + gap), w, h: keyH })));
  // Lies under Z to M, and goes last, where the deck expects it.
  keys.push({ k: ' ', x: pad + 1.5 * (w + gap), y: 3 * (keyH + gap), w: 7 * w + 6 * gap, h: keyH });
  return { keys, width, height: 4 * keyH + 3 * gap, keyH, gap };
}

export function takKeyAt({ keys, width, height, keyH, gap }: TakLayout, x: number, y: number): string | null {
  if (x < 0 || x > width || y < -gap || y > height + gap) return null;
  // A gap is shared by halves between the rows; clamping gives the margins to the first and last
  // row.
  const row = Math.min(3, Math.max(0, Math.floor((y + gap / 2) / (keyH + gap))));
  let nearest: TakKey | null = null;
  let least = Infinity;
  for (const key of keys) {
    if (Math.round(key.y / (keyH + gap)) !== row) continue;
    const away = Math.max(0, key.x - x, x - key.x - key.w);
    // Midway between two, the left one.
    if (away > least - 1e-6) continue;
    least = away;
    nearest = key;
  }
  // Letters reach one key width sideways, the space bar half: 14.9 at a width of 360, so a finger
  // 12.7 away counts and one 17.7 away gives null.
  const reach = keys[0]!.w / (row === 3 ? 2 : 1);
  return nearest && least <= reach ? nearest.k : null;
}
