/*
 * Works out what each prize's button shows for one player, and how many such buttons fit in a row.
 * Nothing is stored: the chips are derived afresh from the winners, the call count and the
 * player's marks.
 */
import type { TambolaRoom } from './tambolaView';

type Prize = TambolaRoom['prizes'][number];

/**
 * The order here is the sort order of the chips, so moving an entry moves buttons on the screen.
 */
const STATES = ['ready', 'tie', 'open', 'mine', 'gone'] as const;

export interface ClaimChip {
  id: Prize['id'];
  points: number;
  state: (typeof STATES)[number];
  /** The second line. */
  sub: string;
  disabled: boolean;
}

interface ClaimContext {
  me: string;
  calledCount: number;
  /** Whether the player's own marks make up the pattern. */
  complete: (prizeId: string) => boolean;
  /** Nothing may be claimed now. */
  blocked: boolean;
}

/** What may be claimed comes first, what is gone last. */
export function claimChips(prizes: readonly Prize[], { me, calledCount, complete, blocked }: ClaimContext): ClaimChip[] {
  const chips = prizes.map(({ id, points, winners, winnerIds, atCall }): ClaimChip => {
    const isMine = winnerIds.includes(me);
    const isWon = winners.length > 0 || winnerIds.length > 0;
    // A won prize can be shared only until another number is called: won at call 37, it ties while
    // calledCount is 37.
    const mayTie = isWon && !isMine && atCall === calledCount;
    const isGone = isWon && !isMine && !mayTie;
    const chip = (state: ClaimChip['state'], sub: string) => ({ id, points, state, sub, disabled: isMine || isGone || blocked });
    if (isMine) return chip('mine', 'yours');
    if (isGone) return chip('gone', `@${winners[0] || 'someone'}`);
    if (!complete(id)) return chip('open', `${points} pts`);
    return mayTie ? chip('tie', 'Tie now!') : chip('ready', `Claim · ${points}`);
  });
  // The sort is stable, so prizes in the same state keep the order they came in.
  return chips.sort((a, b) => STATES.indexOf(a.state) - STATES.indexOf(b.state));
}

export const CLAIM_CHIP_MIN = 84;
export const CLAIM_GAP = 6;

const innerOf = (width: number, pad: number) => Math.max(0, width - pad);

/**
 * 360 wide leaves 336, and (336 + 6) / 90 gives 3. The added gap makes up for the last chip having
 * none after it.
 */
export const claimColumns = (width: number, pad = 24): number =>
  Math.min(4, Math.max(3, Math.floor((innerOf(width, pad) + CLAIM_GAP) / (CLAIM_CHIP_MIN + CLAIM_GAP))));

export const claimChipWidth = (width: number, columns: number, pad = 24): number =>
  Math.floor((innerOf(width, pad) - CLAIM_GAP * (columns - 1)) / columns);
