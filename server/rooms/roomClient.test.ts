import { WebSocket } from 'ws';
import { oneOf } from '@/games/rooms/fields';
import type { LiveGame, Match } from '@/games/rooms/LiveGame';
import type { RoomClientHandlers } from '@/games/rooms/roomClient';
import { phoneOf, startTown, type TestServer } from '../testing';
import { LIVE_GAMES } from './games';
import { PACE } from './room';

interface Taps extends Match {
  taps: number;
}
const frames = { tap: {} };
const settings = { size: oneOf(3, 4) };
/** Counts taps, however often. */
const taps: LiveGame<{ state: Taps; frames: typeof frames; settings: typeof settings }> = {
  players: [1, 4],
  settings,
  frames,
  start: () => ({ phase: 'play', turn: 1, due: null, taps: 0 }),
  act: { tap: (state) => ({ ...state, taps: state.taps + 1 }) },
  view: ({ taps: count }) => ({ taps: count, board: { cells: [1, 2, 3] } }),
  scores: () => [],
};

let town: TestServer;
beforeAll(async () => {
  globalThis.WebSocket = WebSocket as never;
  LIVE_GAMES.chits = { rules: taps };
  Object.assign(PACE, { countdown: 10 });
  town = await startTown();
});
afterAll(() => town.close());

const until = async (look: () => unknown, ms = 15_000) => {
  for (const end = Date.now() + ms; !look(); ) {
    if (Date.now() > end) throw new Error(`Never: ${look.toString()}`);
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
};

/** The app's own room client on somebody's phone. */
async function visit(name: string, code?: string) {
  const phone = await phoneOf(town, name, async () => ({
    ...(await import('@/games/rooms/roomClient')),
    ...(await import('@/games/rooms/TabletopApi')),
    ...(await import('@/games/saves/saveStore')),
    ...(await import('@/games/rooms/roomChatStore')),
  }));
  const room = code ?? (await phone.TabletopApi.create('chits')).code;
  const client = phone.createRoomClient<any>(`/live/chits/${room}`);
  const ends: string[] = [];
  const errors: string[] = [];
  const handlers: RoomClientHandlers<any> = {
    join: () => phone.TabletopApi.join('chits', room),
    onJoinError: (message) => errors.push(message),
    toView: (state) => state,
    onEnd: (why) => ends.push(why),
  };
  const leave = client.start(handlers);
  return { ...phone, client, ends, errors, leave, code: room, view: () => client.get().view, handlers };
}

test('after a broken line the whole room is back at once, with its unchanged parts, and no move is lost or doubled', async () => {
  const zoya = await visit('zoya');
  const kabir = await visit('kabir', zoya.code);
  await until(() => zoya.view()?.players.length === 2 && kabir.client.get().connected);
  zoya.client.send({ type: 'start' });
  await until(() => kabir.view().phase === 'play' && Date.now() > kabir.view().startsAt + 5);

  const { board } = kabir.view();
  kabir.client.send({ type: 'tap', turn: 1 });
  await until(() => kabir.view().taps === 1);
  expect(kabir.view().board).toBe(board);

  // This one leaves the phone, and the line dies under it.
  jest.spyOn(kabir.client.slot.current!, 'send').mockImplementation(() => {});
  expect(kabir.client.send({ type: 'tap', turn: 1 })).toBe(true);
  const chat = kabir.roomChatStore(kabir.client.path);
  expect(chat.send('Wait for me')).toBe('ok');
  await fetch(`${town.url}/control`, { method: 'POST', body: JSON.stringify({ dropSockets: true }) });
  await until(() => !kabir.client.get().connected);
  expect(kabir.client.send({ type: 'tap', turn: 1 })).toBe(false);
  await until(() => kabir.view().taps === 2 && zoya.view().taps === 2);
  expect(kabir.view().board).toBe(board);
  await until(() => zoya.view().players.every(({ online }: any) => online));
  await until(() => chat.lines.length);
  expect(chat.lines.map(({ text }) => text)).toEqual(['Wait for me']);

  const host = zoya.view().players.find(({ name }: any) => name === 'kabir').id;
  kabir.rememberRoom('chits', zoya.code, 'Chits');
  zoya.client.send({ type: 'kick', id: host });
  await until(() => kabir.ends.length);
  expect([kabir.ends, kabir.client.get().connected, kabir.activeRoom()]).toEqual([['kicked'], false, null]);
  kabir.leave();
  const again = await visit('kabir', zoya.code);
  await until(() => again.errors.length);
  expect(again.errors).toEqual(['The host removed you from this room.']);
  zoya.leave();
});
