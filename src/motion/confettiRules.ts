import { type BlobMood, CONFETTI_MOODS } from '@/art/RoastBlob';
import { type FlightPath, flightPoint } from './Flight';

export interface CelebrateOptions {
  /** Where it starts, in pixels of the screen. */
  x?: number;
  y?: number;
  /** Taken in turn in place of paper strips. */
  emojis?: readonly string[];
  count?: number;
  /** Little blobs with a face each. */
  shapes?: 'mascot';
}

export interface ConfettiPiece {
  id: number;
  x0: number;
  y0: number;
  /** Travel over its whole life, in pixels. */
  vx: number;
  vy: number;
  /** Degrees over its whole life. */
  spin: number;
  color: string;
  emoji?: string;
  mood?: BlobMood;
  size: number;
  delay: number;
}

const MOST = 70;
const USUAL = 46;
const CALM = 6;

const COLORS = ['#58CC02', '#FF9600', '#FFC800', '#FF4B4B', '#1CB0F6', '#CE82FF', '#FF6FB5'] as const;

const inTurn = <T>(list: readonly T[], i: number): T | undefined => list[i % list.length];

/** The pieces of one celebration, for a window of this size. */
export function confettiPieces(
  { x, y, emojis, count = USUAL, shapes }: CelebrateOptions,
  window: { width: number; height: number },
  calm: boolean,
  random: () => number,
): ConfettiPiece[] {
  const x0 = x ?? window.width / 2;
  const y0 = y ?? 0.45 * window.height;
  return Array.from({ length: calm ? CALM : Math.max(0, Math.min(count, MOST)) }, (_, id) => {
    const angle = -Math.PI / 2 + (random() - 0.5) * 1.1 * Math.PI;
    const speed = calm ? 80 + 60 * random() : 260 + 340 * random();
    return {
      id,
      x0,
      y0,
      vx: Math.cos(angle) * speed,
      vy: Math.sin(angle) * speed,
      spin: (random() - 0.5) * 900,
      color: inTurn(COLORS, id)!,
      emoji: emojis && inTurn(emojis, id),
      mood: shapes === 'mascot' ? inTurn(CONFETTI_MOODS, id) : undefined,
      size: 8 + 7 * random(),
      delay: 90 * random(),
    };
  });
}

/** The way of one piece: up, and down again as far as `fall`. */
export const confettiPath =
  ({ x0, y0, vx, vy, spin }: ConfettiPiece, fall: number): FlightPath =>
  (t) => {
    const k = 1 - (1 - t) ** 2;
    return flightPoint({
      x: x0 + vx * k,
      y: y0 + vy * k + fall * k * k,
      rotate: spin * k,
      scale: 0.6 + 0.6 * (1 - k),
      opacity: k < 0.66 ? 1 : Math.max(0, 1 - 3 * (k - 0.66)),
    });
  };
