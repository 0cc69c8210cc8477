/*
 * Compares the room's phase with the one before and, on a change, awards XP first and then plays a
 * sound or haptic. Refs carry what one render can't tell: the previous phase, the phase under a
 * pause and the tally when the game began. Awards come before the focus check, so rounds also
 * count while the player is on another screen.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useNavFocused } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { awardXp, hearts } from '../kit/feel';
import { cpPlay } from '../kit/sounds';
import type { CouplesRoom } from './protocol';

/** What is heard and felt when the room moves on, and what a finished round earns. */
export function usePhaseCues(v: CouplesRoom | null, myId: string): void {
  const phase = v?.phase;
  const last = useRef(phase);
  /** How much of the evening's tally was there before this game. */
  const before = useRef(0);
  /** A pause lies over what is played. */
  const beneath = useRef(phase);
  const shown = useNavFocused();

  const moved = useEffectEvent((from: CouplesRoom['phase'], to: CouplesRoom['phase']) => {
    const played = v?.tally.played ?? 0;
    if (from === 'lobby') before.current = played;
    // From `play` through `paused` to `over`, this stays `play`, so a game stopped during a pause
    // still earns its rounds.
    if (from !== 'paused') beneath.current = from;
    // Coming back from a pause to the same result would otherwise pay twice. Even a duo without
    // refs counts as 1 round.
    if (to === 'result' && v?.duo && from !== 'paused') awardXp(`couples-${v.duo.game}`, Math.max(1, v.duo.refs.length));
    if (beneath.current === 'play' && to === 'over' && v && played > before.current) awardXp(`couples-${v.game}`, played - before.current);
    if (!shown) return;
    if (to === 'paused') {
      cpPlay('neutral', undefined, true);
      haptic.tap();
    } else if (from === 'paused') {
      cpPlay('pass', undefined, true);
      haptic.tick();
    } else if (to === 'over') {
      hearts();
    } else if ((from === 'lobby' || from === 'consent') && to !== 'lobby') {
      cpPlay('start', undefined, true);
      haptic.tap();
    } else if (to === 'guess' && v?.duo?.guesserId === myId) {
      cpPlay('pass', undefined, true);
      haptic.tap();
    } else if (from === 'answer' && to === 'result') {
      cpPlay('reveal', undefined, true);
      haptic.thud();
    }
  });

  useEffect(() => {
    const from = last.current;
    last.current = phase;
    // A room that has just loaded, or has gone to null, has no phase on one side and isn't a move.
    if (from && phase && from !== phase) moved(from, phase);
  }, [phase]);
}
