import { type ReactNode, useState } from 'react';
import { failureText } from '@/core/failureText';
import { sameScreen } from '@/nav/sameScreen';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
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
  const [busy, setBusy] = useState(false);
  const [open, setOpen] = useState<'join' | 'how' | null>(null);
  const start = async () => {
    if (busy) return;
    haptic.thud();
    setBusy(true);
    const stillHere = sameScreen();
    try {
      await startSquad();
      haptic.success();
      if (stillHere()) openSquad();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not start a squad'));
    }
    setBusy(false);
  };
  const close = () => setOpen(null);
  return {
    busy,
    start: () => void start(),
    show: (sheet) => () => setOpen(sheet),
    sheet: (
      <>
        {open === 'join' && <JoinCodeSheet onClose={close} />}
        {open === 'how' && <SquadExplainer onClose={close} onStart={() => void start()} />}
      </>
    ),
  };
}
