import {
  defaultRoomSize,
  effectiveRoomSize,
  lobbyStatusLine,
  type LobbyInput,
  type LobbyPlayer,
  lobbyTop,
  pendingInvites,
  readyGate,
  rematchTally,
  sizePills,
  startButtonLabel,
  waitingLine,
} from './lobbyRules';

const player = (id: string, more: Partial<LobbyPlayer> = {}): LobbyPlayer => ({ id, name: id, ready: false, ...more });
const lobby = (players: LobbyPlayer[], more: Partial<LobbyInput> = {}): LobbyInput => ({ players, hostId: 'zoya', me: 'zoya', minPlayers: 2, ...more });
const zoya = player('zoya');
const ready = player('kabir', { ready: true });
const late = player('meera');

describe('what the host can do', () => {
  test.each<[string, LobbyInput, object]>([
    ['alone, nothing starts even where one would do', lobby([zoya], { minPlayers: 1 }), { mode: 'host-empty', joined: 0 }],
    ['nobody at all still needs one', lobby([], { minPlayers: 0 }), { need: 1, canStart: false }],
    ['all are ready', lobby([zoya, ready]), { mode: 'host-can-start', canStart: true, startAnyway: false }],
    ['some are not: start anyway', lobby([zoya, ready, late]), { mode: 'host-waiting', canStart: true, startAnyway: true, ready: 1 }],
    ['… unless the game forbids it', lobby([zoya, ready, late], { allowForce: false }), { mode: 'host-waiting', canStart: false, startAnyway: false }],
    ['bots are always ready', lobby([zoya, player('bot', { bot: true })]), { mode: 'host-can-start' }],
    ['without a ready step everybody is in', lobby([zoya, late], { noReady: true }), { mode: 'host-can-start', ready: 1 }],
    ['too many', lobby([zoya, ready, late], { maxPlayers: 2 }), { over: 1, canStart: false }],
    ['places left', lobby([zoya, ready], { roomSize: 4 }), { open: 2 }],
    ['the match runs', lobby([zoya, ready], { lobby: false }), { mode: 'none' }],
  ])('%s', (_, input, expected) => expect(lobbyTop(input)).toMatchObject(expected));
});

test('a guest counts as ready from the tap on, before the room has answered', () => {
  const seen = lobby([zoya, late], { me: 'meera' });
  expect(lobbyTop(seen).mode).toBe('guest-not-ready');
  expect(lobbyTop({ ...seen, meReady: true })).toMatchObject({ mode: 'guest-ready', ready: 1 });
  expect(readyGate(seen)).toEqual({ mode: 'cta', waiting: 1, total: 2 });
  expect(readyGate({ ...seen, meReady: true })).toEqual({ mode: 'toggle', waiting: 0, total: 2 });
  expect(readyGate({ ...seen, me: 'a watcher' })).toEqual({ mode: 'none', waiting: 1, total: 2 });
  expect(readyGate({ ...seen, me: 'zoya' }).mode).toBe('host-waiting');
});

test('the words of the lobby', () => {
  const fits = { need: 0, over: 0 };
  expect([waitingLine(0), waitingLine(1), waitingLine(3)]).toEqual([
    "Everyone's ready",
    'Waiting for 1 player to get ready',
    'Waiting for 3 players to get ready',
  ]);
  expect(startButtonLabel(fits, 3)).toBe('START GAME · 3 PLAYERS');
  expect(startButtonLabel(fits, 1)).toBe('START GAME · 1 PLAYER');
  expect(startButtonLabel(fits, 4, 'START · 2v2')).toBe('START · 2v2');
  expect(startButtonLabel({ need: 1, over: 0 }, 1)).toBe('NEED 1 MORE PLAYER');
  expect(startButtonLabel({ need: 1, over: 2 }, 6)).toBe('2 TOO MANY · REMOVE SOMEONE');
  expect(lobbyStatusLine({ joined: 0, ready: 0 })).toBe('Waiting for friends to join');
  expect(lobbyStatusLine({ joined: 2, ready: 1 })).toBe('2 joined · 1 ready');
  expect(lobbyStatusLine({ joined: 2, ready: 1 }, true)).toBe('2 joined');
});

test('a room is as large as was chosen, as its people need and as the game allows', () => {
  const pills = sizePills(2, 50, 5);
  expect(pills.map(({ n }) => n)).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
  expect(pills.filter(({ disabled }) => disabled).map(({ n }) => n)).toEqual([2, 3, 4]);
  expect(sizePills(4, 4, 1)).toEqual([]);
  expect(defaultRoomSize(2, 3)).toBe(3);
  expect(effectiveRoomSize(null, 2, 8, 6)).toBe(6);
  expect(effectiveRoomSize(3.5, 2, 8, 2)).toBe(4);
  expect(effectiveRoomSize(6, 2, 8, 2)).toBe(6);
  expect(effectiveRoomSize(6, 2, 4, 9)).toBe(4);
});

test('an invite is shown until its friend sits, or its time is up', () => {
  const now = Date.parse('2026-03-01T10:00:00Z');
  const invite = (id: string, who: string, expiresAt = '', status = 'pending') => ({ id, status, expiresAt, other: { id: who } });
  const shown = pendingInvites(
    [
      invite('1', 'kabir'),
      invite('2', 'meera', '2026-03-01T10:00:00Z'),
      invite('3', 'ishaan', '2026-03-01T10:00:01Z'),
      invite('4', 'ishaan'),
      invite('5', 'arjun', '', 'declined'),
      invite('6', 'tara', 'soon'),
    ],
    ['kabir'],
    now,
  );
  expect(shown.map(({ id }) => id)).toEqual(['3', '6']);
});

test('who wants a rematch', () => {
  const everybody = [zoya, ready, late, player('ishaan', { online: false }), player('bot', { bot: true })];
  expect(rematchTally(everybody, ['kabir', 'bot'], 'zoya')).toEqual({ yes: ['kabir'], waiting: ['You', 'meera'], away: ['ishaan'], total: 4 });
});
