/*
 * Compares partner and away state with what they were before, and plays a cue when the same
 * partner's state flips while the screen is in focus.
 */
import { useEffect, useRef } from 'react';
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import { coupleCue } from '../stage/coupleCue';

/** Lets one hear when the other's phone drops out and comes back. */
export function usePartnerCues(partnerId: string | undefined, away: boolean): void {
  const last = useRef({ partnerId, away });
  const shown = useLatest(useNavFocused());
  useEffect(() => {
    const before = last.current;
    // Stored whether or not a cue follows, so a change missed off screen isn't played later.
    last.current = { partnerId, away };
    if (partnerId && partnerId === before.partnerId && away !== before.away && shown.current) coupleCue(away ? 'left' : 'joined');
  }, [partnerId, away, shown]);
}
