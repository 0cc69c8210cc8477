import { useNavigationContainerRef, usePreventRemove } from 'expo-router';
import { useEffect, useState } from 'react';
import { sheet } from '@/ui/layers/sheetQueue';

interface LeaveQuestion {
  title: string;
  message: string;
  confirmLabel: string;
  cancelLabel: string;
}

type Leave = Parameters<ReturnType<typeof useNavigationContainerRef>['dispatch']>[0];

/** Asks before a screen is left on which something is unsaved, whichever way back is taken. */
export function useLeaveQuestion(unsaved: boolean, question: LeaveQuestion): void {
  const container = useNavigationContainerRef();
  const [leave, setLeave] = useState<Leave | null>(null);
  usePreventRemove(unsaved && !leave, ({ data }) => {
    void sheet.confirm({ ...question, destructive: true }).then((leaves) => {
      if (leaves) setLeave(data.action);
    });
  });
  // The router's own `repeat` can't lead out of a nested stack: it names this screen as the one to replace.
  useEffect(() => {
    if (leave) container.dispatch(leave);
  }, [leave, container]);
}
