import { useEffect, useRef } from 'react';
import { useLatest } from '@/motion/useLatest';
import { onBackButton } from '@/platform/backButton';
import { useNavFocused } from '@/ui/activity';
import { sheet } from '@/ui/layers/sheetQueue';
import { leaveScreen } from './leaveScreen';

interface LeaveConfirmOptions {
  title?: string;
  message?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  onAsk?: (asking: boolean) => void;
  onLeave?: () => void;
}

/** True when the user wants to leave. */
export const confirmLeave = ({ title, message, confirmLabel, cancelLabel }: LeaveConfirmOptions = {}): Promise<boolean> =>
  sheet.confirm({
    title: title ?? 'Leave game?',
    message: message ?? 'Your progress is saved. Continue any time from Home or Play.',
    confirmLabel: confirmLabel ?? 'Leave',
    cancelLabel: cancelLabel ?? 'Keep playing',
  });

/** The phone's back key asks first. It stops no other way out. */
export function useLeaveGuard(active: boolean, options: LeaveConfirmOptions = {}): void {
  const latest = useLatest(options);
  const open = useRef(false);
  const shown = useNavFocused();
  useEffect(() => {
    if (!active || !shown) return;
    const ask = async () => {
      open.current = true;
      latest.current.onAsk?.(true);
      const leaves = await confirmLeave(latest.current);
      open.current = false;
      latest.current.onAsk?.(false);
      if (!leaves) return;
      latest.current.onLeave?.();
      leaveScreen();
    };
    return onBackButton(() => {
      if (!open.current) void ask();
      return true;
    });
  }, [active, shown, latest]);
}
