import { runSignOutResets } from '@/core/session/signOutResets';
import { ROOM_GAMES } from '@/nav/roomGames';
import { storage } from '@/platform/storage';
import { createBurstHold } from './burstHold';
import { applyRematchAsk, NO_ASKS, rematchLine } from './rematchAsks';
import { isGameRoomPath, RoomChatStore, roomChatStore, setChatMuted, setUserMuted } from './roomChatStore';
import { addFloater, laneFor, parseReactFrame, type RoomReaction, roomReactions, visibleCount } from './roomReactions';

const PATH = '/live/party/AB2CDE';
const line = (id: number, more: object = {}) => ({ type: 'roomchat', id: String(id), userId: 'kabir', name: 'Kabir', text: `line ${id}`, at: id, ...more });

beforeEach(() => {
  storage.clear();
  runSignOutResets();
});

describe('the chat of a room', () => {
  test('counts and shows what others say while it is closed, each line once', () => {
    const chat = new RoomChatStore(PATH);
    chat.meId = 'zoya';
    for (const frame of [line(1), line(1), line(2), line(3, { userId: 'zoya' }), line(4, { userId: '' }), line(5, { text: 7 })]) {
      expect(chat.ingest(frame)).toBe(true);
    }
    expect(chat.getSnapshot()).toMatchObject({ unread: 2, toast: { n: 2, line: { id: '2' } }, lines: [{ id: '1' }, { id: '2' }, { id: '3' }] });
    chat.ingest({ type: 'chatlog', lines: [line(2), line(0.5)] });
    expect(chat.getSnapshot().lines.map(({ id }) => id)).toEqual(['0.5', '1', '2', '3']);
    chat.setInView(true);
    chat.ingest(line(6));
    expect(chat.getSnapshot()).toMatchObject({ unread: 0, toast: null, open: false });
    chat.setInView(false);
    chat.ingest(line(7));
    expect(chat.getSnapshot()).toMatchObject({ unread: 1 });
    chat.setOpen(true);
    expect(chat.getSnapshot()).toMatchObject({ unread: 0, toast: null, open: true });
    expect(chat.ingest({ type: 'state' })).toBe(false);
  });

  test('sends five lines in ten seconds, and only those that went out count', () => {
    let now = 0;
    const sent: string[] = [];
    const chat = new RoomChatStore(PATH, () => now);
    expect([chat.send(' <\u0000> '), chat.send('hi')]).toEqual(['empty', 'offline']);
    chat.attach((frame) => sent.push(frame) > 0);
    expect(Array.from({ length: 6 }, () => chat.send('a<b>c <3 <30'))).toEqual(['ok', 'ok', 'ok', 'ok', 'ok', 'slow']);
    now = 10_000;
    expect(chat.send('😀'.repeat(150))).toBe('ok');
    expect(sent[0]).toBe('{"type":"chat","text":"a b c ❤️ 30"}');
    expect(Array.from(JSON.parse(sent[5]!).text)).toHaveLength(140);
  });

  test('whom one has muted makes no noise, until somebody else holds the phone', () => {
    const chat = roomChatStore(PATH);
    setUserMuted('kabir', true);
    chat.ingest(line(1));
    expect(chat.getSnapshot()).toMatchObject({ unread: 0, mutedUsers: ['kabir'] });
    chat.ingest(line(2, { userId: 'meher' }));
    setChatMuted(true);
    expect(chat.getSnapshot()).toMatchObject({ unread: 0, toast: null, muted: true });
    storage.clear();
    runSignOutResets();
    expect(roomChatStore('/live/party/ZZ2ZZZ').getSnapshot()).toMatchObject({ muted: false, mutedUsers: [] });
  });

  test('every table has one; squads and couples talk elsewhere', () => {
    expect(ROOM_GAMES.filter((game) => !isGameRoomPath(`/live/${game}/AB2CDE`))).toEqual(['squad', 'couples']);
  });

  test('rooms in use are never forgotten', () => {
    const busy = Array.from({ length: 6 }, (_, i) => roomChatStore(`/live/party/${i}`));
    const releases = busy.map((chat) => chat.subscribe(() => {}));
    roomChatStore('/live/party/seventh');
    expect(roomChatStore('/live/party/0')).toBe(busy[0]);
    releases.forEach((release) => release());
    roomChatStore('/live/party/eighth');
    expect(roomChatStore('/live/party/1')).not.toBe(busy[1]);
  });
});

test('each asks once for a rematch, and another match starts afresh', () => {
  const ask = (userId: string, more: object = {}) => ({ type: 'rematch_ask', key: 'a', userId, name: userId, ...more });
  const two = [ask('zoya'), ask('zoya'), ask('kabir'), { type: 'rematch_ask', key: 'a' }].reduce(applyRematchAsk, NO_ASKS);
  expect([two.n, rematchLine(two)]).toEqual([2, '@kabir + 1 want a rematch']);
  expect(rematchLine(applyRematchAsk(two, ask('meher', { key: 'b', count: 3, name: '' })))).toBe('@Someone + 2 want a rematch');
});

describe('reactions', () => {
  const react = { type: 'react', userId: 'kabir' };
  test.each([
    [{ e: '😂' }, { kind: 'laugh' }],
    [{ kind: 'party', e: '🔥', after: 10_000 }, { kind: 'savage', after: 3000 }],
    [{ e: '❤' }, null],
    [{ e: 'wow', count: 2.5 }, { kind: 'wow', count: undefined }],
    [{ e: 'wow', count: 50, durationMs: 5000 }, { count: 20, durationMs: 3000 }],
    [{ e: 'wow', count: 5 }, { count: 5, durationMs: 600 }],
  ])('%j reads %j', (frame, read) => {
    if (read) expect({ count: undefined, ...parseReactFrame({ ...react, ...frame }) }).toMatchObject(read);
    else expect(parseReactFrame({ ...react, ...frame })).toBeNull();
  });

  test('a burst makes room for those after it', () => {
    const floater = (id: number, count = 1) => ({ id, userId: `${id}`, name: '', kind: 'wow' as const, target: null, mine: false, showAt: 0, count });
    let list: readonly RoomReaction[] = [];
    for (const next of [floater(1, 20), ...[2, 3, 4, 5].map((id) => floater(id))]) list = addFloater(list, next, new Map(), 0);
    expect(visibleCount(list)).toBe(24);
    expect(addFloater(list, floater(6), new Map(), 0).map(({ id }) => id)).toEqual([2, 3, 4, 5, 6]);
  });

  test('one’s own come back unseen, doubled ones of others too', () => {
    roomReactions.setMe(PATH, 'zoya');
    roomReactions.local(PATH, 'wow');
    for (const userId of ['zoya', 'kabir', 'kabir']) expect(roomReactions.ingest(PATH, { ...react, userId, e: 'wow' })).toBe(true);
    expect(roomReactions.get(PATH).map(({ userId }) => userId)).toEqual(['zoya', 'kabir']);
  });

  test('they rise over the seat of whoever threw them', () => {
    expect([laneFor(1, 0), laneFor(5, 0, 4), laneFor(null, 1), laneFor(-1, 2)]).toEqual([32, 32, 45, 82]);
  });

  test.each([
    ['a tap', [], 200, ['tap']],
    ['a slow tap', [120, 240], 310, ['tap']],
    ['a short hold', [120, 240, 360], 400, ['one', 'send 1 0']],
    ['a hold', [120, 240, 360, 480, 600], 700, ['one', 'one', 'one', 'send 3 340']],
  ])('%s', (_, steps, upAt, wanted) => {
    const log: string[] = [];
    const hold = createBurstHold({
      onTap: () => log.push('tap'),
      onSpawn: () => log.push('one'),
      onSend: (count, ms) => log.push(`send ${count} ${ms}`),
    });
    hold.down(0);
    steps.forEach((at) => hold.step(at));
    hold.up(upAt);
    expect(log).toEqual(wanted);
  });
});
