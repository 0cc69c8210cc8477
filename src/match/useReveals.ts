/*
 * Compares each new list of matches with the one before and celebrates those whose identity has
 * come to light, in one toast for all of them. What was known is kept in a ref, so recording it
 * causes no render.
 */
import { useEffect, useRef } from 'react';
import { listed } from '@/core/listed';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import { celebrate } from '@/motion/Confetti';
import { toast } from '@/ui/layers/toast';
import { useScreenFocused } from '@/ui/screenHooks';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { newlyRevealed } from './matchRules';

/** Cheers for whoever was hidden at the last look; a thread on top cheers for its own. */
export function useReveals(suggestions: readonly MatchSuggestion[] | undefined): void {
  const focused = useScreenFocused();
  const known = useRef<ReadonlyMap<string, boolean>>(new Map());
  useEffect(() => {
    // While nothing is loaded, the last known state is kept for the next comparison.
    if (!suggestions) return;
    const names = newlyRevealed(known.current, suggestions).map(({ username }) => `@${username}`);
    // Recorded after the comparison, which needs the old state, but before the check for focus. A
    // reveal that arrives while another screen is in front is thus not cheered on return.
    known.current = new Map(suggestions.map(({ id, revealed }) => [id, revealed]));
    if (!names.length || !focused) return;
    haptic.party();
    sfx.play('reveal');
    celebrate({ shapes: 'mascot', count: 36 });
    toast.win(`Mystery solved: ${listed(names)}`);
  }, [suggestions, focused]);
}
