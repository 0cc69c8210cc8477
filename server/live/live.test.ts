/*
 * Runs real WebSocket clients against one test server: delivery between two inboxes, refused
 * connections, silent phones, ended sessions and simulated network trouble. The tests share that
 * server and run in order, so what one leaves behind, such as a changed pulse or an active spell,
 * would reach the next. Where a socket is expected to close, the waiting promise is set up before
 * the step that closes it, because a close event isn't repeated for late listeners.
 */
import { WebSocket } from 'ws';
import { startTown, type TestServer } from '../testing';
import { PULSE } from './live';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

/** An open inbox; `next` waits for the frame of a type. */
async function inboxOf(username: string) {
  // Replacing "http" by "ws" also turns https into wss. The token travels as the second WebSocket
  // protocol, after the word "bearer".
  const socket = new WebSocket(`${town.url.replace('http', 'ws')}/live/inbox`, ['bearer', await town.tokenOf(username)]);
  const frames: any[] = [];
  const waiting: (() => void)[] = [];
  socket.on('message', (data) => {
    frames.push(JSON.parse((data as Buffer).toString()));
    // The list is emptied before anyone is woken, so whoever finds no fitting frame can queue
    // again for the next one.
    waiting.splice(0).forEach((wake) => wake());
  });
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
  return {
    socket,
    send: (frame: object) => socket.send(JSON.stringify(frame)),
    async next(type: string) {
      for (;;) {
        // Frames of other types stay in the list, so a test may ask for them later and in another
        // order than they came. The frame found is taken out, and a second call waits for a second
        // one. Nothing limits the wait but the time limit of the test.
        const at = frames.findIndex((frame) => frame.type === type);
        if (at >= 0) return frames.splice(at, 1)[0];
        await new Promise<void>((resolve) => waiting.push(resolve));
      }
    },
  };
}

test('a message reaches both inboxes; reading it is seen by the sender', async () => {
  const [zoya, kabir] = [await inboxOf('zoya'), await inboxOf('kabir')];
  const ids = { zoya: (await town.ask('zoya', 'GET', '/v1/me')).me.id, kabir: (await town.ask('kabir', 'GET', '/v1/me')).me.id };
  const read = () => town.ask('kabir', 'POST', `/v1/dm/${ids.zoya}/read`);
  // Clears whatever was unread between the two beforehand, as the count below has to be exactly 1.
  await read();

  zoya.send({ type: 'ping' });
  await zoya.next('pong');
  zoya.send({ type: 'dm_typing', to: ids.kabir });
  expect(await kabir.next('dm_typing')).toMatchObject({ from: ids.zoya });

  const { message } = await town.ask('zoya', 'POST', `/v1/dm/${ids.kabir}`, { content: 'Kettle wapas kar' });
  expect(await kabir.next('dm')).toMatchObject({ message: { id: message.id, content: 'Kettle wapas kar' }, from: { username: 'zoya' }, to: ids.kabir });
  // The sender's own inbox gets the message too.
  expect(await zoya.next('dm')).toMatchObject({ message: { id: message.id } });
  expect(await town.ask('kabir', 'GET', '/v1/me/dm-unread')).toMatchObject({ peers: { [ids.zoya]: 1 } });

  await town.ask('kabir', 'POST', `/v1/dm/${ids.zoya}/delivered`, { upTo: message.created_at });
  expect(await zoya.next('dm_delivered')).toMatchObject({ peerId: ids.kabir, upTo: message.created_at });
  expect((await town.ask('kabir', 'GET', `/v1/dm/${ids.zoya}`)).messages.at(-1)).toMatchObject({ id: message.id, delivered_at: expect.any(String) });
  await read();
  expect(await zoya.next('dm_seen')).toMatchObject({ peerId: ids.kabir });
  // Once all is read, the peer is gone from the list instead of standing there with 0.
  expect((await town.ask('kabir', 'GET', '/v1/me/dm-unread')).peers[ids.zoya]).toBeUndefined();
  zoya.socket.close();
  kabir.socket.close();
});

test('no token, no socket; a path that nobody serves is written down', async () => {
  // Resolves with the text of the connection error, which names the HTTP status. A socket that
  // opened by mistake would leave the promise pending and fail the test by its time limit.
  const open = (path: string, protocols?: string[]) =>
    new Promise((resolve) => new WebSocket(town.url.replace('http', 'ws') + path, protocols).once('error', ({ message }) => resolve(message)));
  expect(await open('/live/inbox')).toContain('401');
  expect(await open('/live/inbox', ['bearer', 'guess'])).toContain('401');
  expect(await open('//')).toContain('400');
  expect(await open('/live/nowhere', ['bearer', await town.tokenOf('zoya')])).toContain('404');
  // Only the unknown path is written down; the refused tokens and the malformed path are not. The
  // list belongs to the shared server, so this also needs the tests above to have caused no
  // complaint.
  expect(town.complaints).toEqual(['404 socket /live/nowhere: nothing answers here']);
});

test('a phone that falls silent is let go, though it never hung up', async () => {
  const { everyMs } = PULSE;
  // The pulse is one object shared with the server, which runs in this process. It is shortened
  // while the two sockets open and put back before waiting, so later tests get the usual pace.
  PULSE.everyMs = 40;
  const open = async (autoPong: boolean) => {
    // Without autoPong the client leaves pings unanswered, like a phone that lost its network
    // without closing the line.
    const socket = new WebSocket(`${town.url.replace('http', 'ws')}/live/inbox`, ['bearer', await town.tokenOf('zoya')], { autoPong });
    await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
    return socket;
  };
  const [awake, asleep] = [await open(true), await open(false)];
  PULSE.everyMs = everyMs;
  await new Promise((resolve) => asleep.once('close', resolve));
  // The socket that answers must outlive the silent one, or the server would simply be closing
  // everybody.
  expect(awake.readyState).toBe(WebSocket.OPEN);
  awake.terminate();
});

test('a session that ends elsewhere hears nothing more', async () => {
  const { everyMs } = PULSE;
  PULSE.everyMs = 40;
  // Two sessions of the same user, so that only the session can make the difference, not the
  // account.
  const sessions = [await town.signIn('dev'), await town.signIn('dev')];
  const open = async ({ access_token }: { access_token: string }) => {
    const socket = new WebSocket(`${town.url.replace('http', 'ws')}/live/inbox`, ['bearer', access_token]);
    await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject));
    return socket;
  };
  const [here, elsewhere] = [await open(sessions[0]!), await open(sessions[1]!)];
  PULSE.everyMs = everyMs;
  const closed = new Promise((resolve) => elsewhere.once('close', resolve));
  // Sent with the token of the first session, so "others" means the second. Its socket must close
  // with 4401 while the first stays open.
  await fetch(`${town.url}/auth/v1/logout?scope=others`, { method: 'POST', headers: { authorization: `Bearer ${sessions[0]!.access_token}` } });
  expect(await closed).toBe(4401);
  expect(here.readyState).toBe(WebSocket.OPEN);
  here.terminate();
});

test('rough weather: slow, failing, cut off, sockets dropped, then fine again', async () => {
  const control = (body: object) => fetch(`${town.url}/control`, { method: 'POST', body: JSON.stringify(body) });
  const me = () => town.ask('zoya', 'GET', '/v1/me');
  await control({ spells: [{ path: '/v1/me', status: 503, times: 1 }] });
  // The spell is good for one request: the first gets the 503 and the next is answered normally.
  expect(await me()).toMatchObject({ status: 503, code: 'rough_weather' });
  expect(await me()).toMatchObject({ status: 200 });

  await control({ spells: [{ path: '/v1/me', wait: 120 }] });
  const started = Date.now();
  await me();
  // Five milliseconds less than the wait asked for, since timers and the clock round differently.
  expect(Date.now() - started).toBeGreaterThanOrEqual(115);

  await control({ spells: [{ path: '/v1/me', cut: true }] });
  // A connection cut off gives no response at all, so fetch itself rejects, unlike with the 503
  // above.
  await expect(me()).rejects.toThrow('fetch failed');
  // An empty list ends the spells, and the next request proves it.
  await control({ spells: [] });
  expect(await me()).toMatchObject({ status: 200 });

  const inbox = await inboxOf('zoya');
  const closed = new Promise((resolve) => inbox.socket.once('close', resolve));
  await control({ dropSockets: true });
  // A client reports 1006 when the connection ends without a close frame, so the socket was
  // dropped and not closed politely.
  expect(await closed).toBe(1006);
});
