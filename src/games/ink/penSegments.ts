import { DRAW_SEGMENT_POINTS, type Segment } from './segments';

const SEND_MS = 50;
/** Sent before a segment would be too long. */
const FULL = DRAW_SEGMENT_POINTS - 4;
const IDS = 1_000_000_000;

export interface Pen {
  color: number;
  width: number;
  onSegment: (segment: Segment) => void;
}

/** Cuts the strokes of one hand into segments that travel while the finger still moves. */
export function createPenSegments(pen: () => Pen, firstId: number, now: () => number) {
  let id = firstId;
  let waiting: number[] = [];
  let sentAt = 0;

  function flush(force: boolean): void {
    if (!waiting.length || (!force && now() - sentAt < SEND_MS && waiting.length < FULL)) return;
    const p = waiting.slice(0, DRAW_SEGMENT_POINTS);
    const { color, width, onSegment } = pen();
    // The next segment begins where this one ends.
    waiting = waiting.slice(p.length - 2);
    sentAt = now();
    onSegment({ id, c: color, w: width, p });
  }
  return {
    begin() {
      id = (id + 1) % IDS;
      waiting = [];
      sentAt = now();
    },
    add(x: number, y: number) {
      waiting.push(x, y);
      flush(false);
    },
    end() {
      flush(true);
      while (waiting.length > 2) flush(true);
      waiting = [];
    },
  };
}
