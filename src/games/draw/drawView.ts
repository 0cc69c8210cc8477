import { isObject, num, type Raw, str, texts } from '@/core/records/readers';

/** A match as one player sees it. */
export interface DrawView {
  phase: 'ready' | 'drawing' | 'shown' | 'final';
  drawerId: string;
  /** Empty for those who have yet to find it. */
  word: string;
  mask: string;
  /** Numbers the drawings. */
  canvas: number;
  round: number;
  rounds: number;
  endsAt: number;
  /** Ids by seat. */
  order: string[];
  guessed: string[];
  score: Record<string, number>;
}

const PHASES = ['ready', 'drawing', 'shown', 'final'] as const;

/** Null in the lobby. */
export function toDraw(raw: Raw): DrawView | null {
  const phase = PHASES.find((known) => known === raw.phase);
  if (!phase) return null;
  const score = isObject(raw.score) ? raw.score : {};
  return {
    phase,
    drawerId: str(raw.drawerId),
    word: str(raw.word),
    mask: str(raw.mask),
    canvas: num(raw.canvas),
    round: num(raw.round),
    rounds: num(raw.rounds),
    endsAt: num(raw.endsAt),
    order: texts(raw.order),
    guessed: texts(raw.guessed),
    score: Object.fromEntries(Object.entries(score).map(([id, points]) => [id, num(points)])),
  };
}
