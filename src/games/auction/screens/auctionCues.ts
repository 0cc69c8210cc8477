/*
 * Compares a small snapshot of the last room state with the new room and names what happened in
 * between, as cues. seenOf takes the snapshot, auctionCues does the comparing, and both are pure,
 * so the caller must keep the snapshot. verdictOf separately puts a price into words.
 */
import type { AuctionRoom } from '../auctionView';

export interface SeenLot {
  line: number | null;
  lot: string | null;
  stage: string | null;
  call: number;
  leader: string | null;
  phase: AuctionRoom['phase'];
}

export const seenOf = ({ live, line, phase }: AuctionRoom): SeenLot => ({
  line: line?.id ?? null,
  lot: live?.lot.id ?? null,
  stage: live?.stage ?? null,
  call: live?.call ?? 0,
  leader: live?.leader ?? null,
  phase,
});

export type AuctionCue = 'reveal' | 'call' | 'outbid' | 'sold' | 'mine' | 'unsold' | 'rtm' | 'over' | 'won' | 'lost';

/** What has happened since the last state. `before` is null when the screen has just opened. */
export function auctionCues(before: SeenLot | null, room: AuctionRoom, myId: string): AuctionCue[] {
  const { live, phase, standings } = room;
  // Opening the screen on a finished auction gives no cues; only the change into 'final' does.
  if (phase === 'final') return before && before.phase !== phase ? ['over', standings[0]?.id === myId ? 'won' : 'lost'] : [];
  if (!live) return [];
  // A new lot yields just the reveal. This also catches a null before, so the lines below can rely
  // on it.
  if (live.lot.id !== before?.lot) return ['reveal'];
  const { stage, call, leader } = live;
  const cues: AuctionCue[] = [];
  // Without bids a call stays silent, and so does the reset to 0.
  if (stage === 'open' && call !== before.call && call > 0 && live.bids > 0) cues.push('call');
  if (stage === 'open' && before.leader === myId && leader !== null && leader !== myId) cues.push('outbid');
  if (stage === before.stage) return cues;
  if (stage === 'sold') cues.push('sold', ...(leader === myId ? (['mine'] as const) : []));
  if (stage === 'unsold' || stage === 'rtm') cues.push(stage);
  return cues;
}

/** What a price was, once the worth is known. */
export function verdictOf(value: number, price: number): string {
  // With a value of 100, up to 60 is a steal, 61 to 100 fair, 101 to 159 pricey, and 160 or more
  // overpaid.
  if (value - price >= 0.4 * value) return 'STEAL 🧠';
  if (price - value >= 0.6 * value) return 'OVERPAID 💸';
  return value >= price ? 'fair deal 👌' : 'bit pricey 😬';
}
