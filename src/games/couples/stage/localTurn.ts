/*
 * Works out from the state of a round what one phone, passed between two players, should show.
 */
import { type Seat, tgMode, type TogetherState, tgTurn, tgView } from '../rules/together';

/** Whoever's card it is picks first, then the other. */
export function nextPicker(s: TogetherState): Seat | null {
  const turn = tgTurn(s);
  const other = turn === 0 ? 1 : 0;
  if (s.picks[turn] === null) return turn;
  return s.picks[other] === null ? other : null;
}

export type LocalScreen = { kind: 'over' } | { kind: 'reveal' } | { kind: 'talk' | 'pick' | 'handoff'; seat: Seat };

/** What one shared phone shows to whoever holds it. */
export function localScreen(s: TogetherState, holder: Seat): LocalScreen {
  if (s.step === 'over' || s.step === 'reveal') return { kind: s.step };
  if (tgMode(s) === 'talk') return { kind: 'talk', seat: tgTurn(s) };
  // With turn 1 and picks [null, 2] this is seat 0: holder 1 then sees the handoff, holder 0 the
  // pick.
  const seat = nextPicker(s);
  // Both have picked though the step has not moved on, so nobody is left to hand the phone to.
  if (seat === null) return { kind: 'reveal' };
  return { kind: seat === holder ? 'pick' : 'handoff', seat };
}

export function localPickView(s: TogetherState, seat: Seat) {
  const { refs, i, total, turn, mine, picks } = tgView(s, seat);
  return { ref: refs[i], i, total, turn, mine, picks };
}
