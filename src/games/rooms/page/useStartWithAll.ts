import { useEffect, useRef } from 'react';
import type { Raw } from '@/core/records/readers';
import { type ConfirmData, sheet, withdrawQuestion } from '@/ui/layers/sheetQueue';
import type { LobbyPlayer } from '../lobby/lobbyRules';

interface Waiting {
  room: { hostId: string; seats: readonly LobbyPlayer[] } | null;
  send: (frame: Raw) => boolean;
}

/** Starts the match. The host is asked first while somebody isn't ready. */
export function useStartWithAll({ room, send }: Waiting): () => Promise<void> {
  const late = room?.seats.filter(({ id, bot, ready }) => id !== room.hostId && !bot && !ready).length ?? 0;
  const question = useRef<ConfirmData>(null);
  // Nobody is left to wait for.
  useEffect(() => {
    if (late === 0 && question.current) withdrawQuestion(question.current);
  }, [late]);
  return async () => {
    if (late > 0) {
      question.current = { title: `${late} not ready yet`, message: 'Start anyway?', confirmLabel: 'Start' };
      if (!(await sheet.confirm(question.current))) return;
    }
    send({ type: 'start' });
  };
}
