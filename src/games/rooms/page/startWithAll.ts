import type { Raw } from '@/core/records/readers';
import { sheet } from '@/ui/layers/sheetQueue';
import type { LobbyPlayer } from '../lobby/lobbyRules';

interface Waiting {
  room: { hostId: string; seats: readonly LobbyPlayer[] } | null;
  send: (frame: Raw) => boolean;
}

/** Starts the match. The host is asked first while somebody isn't ready. */
export async function startWithAll({ room, send }: Waiting): Promise<void> {
  const late = room?.seats.filter(({ id, bot, ready }) => id !== room.hostId && !bot && !ready).length ?? 0;
  if (late > 0 && !(await sheet.confirm({ title: `${late} not ready yet`, message: 'Start anyway?', confirmLabel: 'Start' }))) return;
  send({ type: 'start' });
}
