import { useNavigationContainerRef, usePreventRemove } from 'expo-router';
import { useState } from 'react';
import { sheet } from '@/ui/layers/sheetQueue';

interface LeaveQuestion {
  title: string;
  message: string;
  confirmLabel: string;
  cancelLabel: string;
}

/** Asks before a screen is left on which something is unsaved, whichever way back is taken. */
export function useLeaveQuestion(unsaved: boolean, question: LeaveQuestion): void {
  const container = useNavigationContainerRef();
  const [leaving, setLeaving] = useState(false);
  const release = usePreventRemove(unsaved && !leaving, ({ data: { action } }) => {
    void sheet.confirm({ ...question, destructive: true }).then((leaves) => {
      if (!leaves) return;
      setLeaving(true);
      release();
      // The hook's own `repeat` can't lead out of a nested stack: it names this screen as the one to replace.
      container.dispatch(action);
    });
  });
}
