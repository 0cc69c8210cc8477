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

/** Whether it is up to this phone. */
export function playsNow({ phase }: CouplesRoom, duo: CouplesDuo, myId: string): boolean {
  if (duo.sim) return phase === 'answer' && !(duo.mode === 'seal' ? duo.meDone : duo.mine.length >= duo.total);
  return (phase === 'answer' && duo.answererId === myId) || (phase === 'guess' && duo.guesserId === myId);
}
