import { usePreventRemove } from 'expo-router';
import { useRef } from 'react';
import { sheet } from '@/ui/layers/sheetQueue';

interface LeaveQuestion {
  title: string;
  message: string;
  confirmLabel: string;
  cancelLabel: string;
}

/** Asks before a screen is left on which something is unsaved, whichever way back is taken. */
export function useLeaveQuestion(unsaved: boolean, question: LeaveQuestion): void {
  const asking = useRef(false);
  usePreventRemove(unsaved, ({ repeat }) => {
    if (asking.current) return;
    asking.current = true;
    void sheet.confirm({ ...question, destructive: true }).then((leaves) => {
      asking.current = false;
      if (leaves) repeat();
    });
  });
}
