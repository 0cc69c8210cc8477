import { useRef } from 'react';
import { sheet } from '@/ui/layers/sheetQueue';
import { useBackKey } from '@/ui/useBackKey';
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
  const open = useRef(false);
  const ask = async () => {
    if (open.current) return;
    open.current = true;
    options.onAsk?.(true);
    const leaves = await confirmLeave(options);
    open.current = false;
    options.onAsk?.(false);
    if (!leaves) return;
    options.onLeave?.();
    leaveScreen();
  };
  useBackKey(active, () => void ask());
}
