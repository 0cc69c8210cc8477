import type { Raw } from '@/core/records/readers';
import { sheet } from '@/ui/layers/sheetQueue';
import type { LobbyPlayer } from './lobbyRules';

/** The host shows somebody out of the lobby. A bot just goes; a person can't come back, which is worth a question. */
export async function removePlayer({ id, name, bot }: LobbyPlayer, send: (frame: Raw) => unknown): Promise<void> {
  if (bot) return void send({ type: 'unbot', id });
  const message = "They can't come back into this room.";
  if (await sheet.confirm({ title: `Remove ${name}?`, message, confirmLabel: 'Remove', destructive: true })) send({ type: 'kick', id });
}
