import { ludoLegal, type LudoState, ludoTurnColor } from '@/games/ludo/ludoRules';
import { enter, type ScriptedPhone } from '../../server/rooms/testing';
import { startTown } from '../../server/testing';
import type { Figure } from './measure';

const TABLES = 100;
const WATCHED_MS = 12_000;

/** Rolls and moves whenever it may, so that no table waits for it. */
async function play(phone: ScriptedPhone, me: string): Promise<void> {
  for (let seen = -1; ; ) {
    const state = await phone.until(() => phone.state?.phase === 'play' && phone.state.seq !== seen && phone.state);
    seen = state.seq;
    const table: LudoState = state.table;
    const color = ludoTurnColor(table);
    if (state.owners[color] !== me) continue;
    await new Promise((resolve) => setTimeout(resolve, Math.max(0, (state.last?.until ?? 0) - Date.now()) + 20));
    if (table.dice === null) phone.play('roll');
    else phone.play('move', { token: ludoLegal(table, color, table.dice)[0] });
  }
}

/** What a full house of bots asks of the server. A tenth of the shortest pause between two moves is all that it may cost. */
export async function botTables(): Promise<Figure[]> {
  const town = await startTown();
  const { me } = await town.ask('zoya', 'GET', '/v1/me');
  for (let i = 0; i < TABLES; i++) {
    const { code } = await town.ask('zoya', 'POST', '/v1/ludo/rooms', { solo: true, bots: 3 });
    const phone = await enter(town, 'zoya', 'ludo', code);
    phone.send({ type: 'start', force: true });
    void play(phone, me.id);
  }
  const before = process.cpuUsage();
  await new Promise((resolve) => setTimeout(resolve, WATCHED_MS));
  const { user, system } = process.cpuUsage(before);
  await town.close();
  return [{ name: `${TABLES} tables with bots, of one processor`, value: (user + system) / 10 / WATCHED_MS, unit: '%', promise: 25 }];
}
