import type { MovieAuctionRoom } from '../movieAuctionView';

/** What the next state is held against. */
export interface SeenLot {
  idx: number | null;
  stage: string | null;
  leader: string | null;
  phase: MovieAuctionRoom['phase'];
}

export const seenOf = ({ lot, phase }: Pick<MovieAuctionRoom, 'lot' | 'phase'>): SeenLot => ({
  idx: lot?.idx ?? null,
  stage: lot?.stage ?? null,
  leader: lot?.leader ?? null,
  phase,
});

export type MovieCue = 'outbid' | 'open' | 'sold' | 'mine' | 'unsold' | 'next' | 'over';

/** What has happened since the last state, as it is heard and felt. `before` is null when the screen has just opened. */
export function movieCues(before: SeenLot | null, room: Pick<MovieAuctionRoom, 'lot' | 'phase'>, myId: string): MovieCue[] {
  const { lot, phase } = room;
  if (!before) return [];
  if (phase === 'final') return before.phase === phase ? [] : ['over'];
  if (!lot) return [];
  if (lot.idx !== before.idx) return ['next'];
  const cues: MovieCue[] = [];
  if (lot.stage === 'open' && before.leader === myId && lot.leader !== null && lot.leader !== myId) cues.push('outbid');
  if (lot.stage === before.stage) return cues;
  if (lot.stage === 'open' || lot.stage === 'unsold') cues.push(lot.stage);
  if (lot.stage === 'sold') cues.push('sold', ...(lot.leader === myId ? (['mine'] as const) : []));
  return cues;
}
