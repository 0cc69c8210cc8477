import type { Raw } from '@/core/records/readers';
import type { CouplesDuo, CouplesRoom } from '../protocol';

export interface DuoProps {
  v: CouplesRoom;
  duo: CouplesDuo;
  myId: string;
  tx: (frame: Raw) => boolean;
  /** Of the cards. */
  lang: string;
  path: string;
}

/** The other of the two who play. */
export const otherOf = ({ answererId, guesserId }: CouplesDuo, myId: string): string => (answererId === myId ? guesserId : answererId);

/** Where the round stands: a pause lies over it, and nothing half typed is lost. */
export const roundPhase = ({ phase, pausedFrom }: CouplesRoom): string | null => (phase === 'paused' ? pausedFrom : phase);

/** Whether it is up to this phone. */
export function playsNow(v: CouplesRoom, duo: CouplesDuo, myId: string): boolean {
  const phase = roundPhase(v);
  if (duo.sim) return phase === 'answer' && !(duo.mode === 'seal' ? duo.meDone : duo.mine.length >= duo.total);
  return (phase === 'answer' && duo.answererId === myId) || (phase === 'guess' && duo.guesserId === myId);
}
