/*
 * Gives the start card and the start pill one shared way of starting or joining a squad, including
 * the sheets for it.
 */
import { type ReactNode, useState } from 'react';
import { failureText } from '@/core/failureText';
import { sameScreen } from '@/nav/sameScreen';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { JoinCodeSheet } from '../sheets/JoinCodeSheet';
import { SquadExplainer } from '../sheets/SquadExplainer';
import { openSquad, startSquad } from '../squadActions';

interface SquadStart {
  busy: boolean;
  start: () => void;
  show: (sheet: 'join' | 'how') => () => void;
  /** The one that is open. */
  sheet: ReactNode;
}

/** The ways into a squad. */
export function useSquadStart(): SquadStart {
  const { busy, alone } = useAlone();
  const [open, setOpen] = useState<'join' | 'how' | null>(null);
  const start = async () => {
    haptic.thud();
    // Taken before the wait and asked after it: a player who has moved on meanwhile gets the
    // squad, but isn't pulled to its page.
    const stillHere = sameScreen();
    try {
      await startSquad();
      haptic.success();
      if (stillHere()) openSquad();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not start a squad'));
    }
  };
  // The button and the explainer both start through `alone`, so one `busy` covers them.
  const begin = () => void alone(start);
  const close = () => setOpen(null);
  return {
    busy,
    start: begin,
    // Opening one sheet replaces the other, as both share a single state.
    show: (sheet) => () => setOpen(sheet),
    sheet: (
      <>
        {open === 'join' && <JoinCodeSheet onClose={close} />}
        {open === 'how' && <SquadExplainer onClose={close} onStart={begin} />}
      </>
    ),
  };
}
