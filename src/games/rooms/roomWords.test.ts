import { WEB_URL } from '@/core/rest/request';
import { cardStatus, inviteCardA11y, inviteCardView } from './inviteCardView';
import { cleanRoomCode, isRoomCode, roomCodeInput, roomCodeProblem } from './roomCodes';
import { inviteUrl, parseRoomLink, shareLink, shareMessage } from './roomLinks';
import { isRoomGoneError, roomGateClosed } from './roomState';
import { ago, vsLine } from './roomTexts';

test.each([
  [' a b-c 2 3 4 ', 'ABC234'],
  ['ABC23456', 'ABC234'],
  ['Squad code ABC234, jaldi aao', 'ABC234'],
  ['https://quipzy.example/join/snakes/abc234', 'ABC234'],
  ['https://quipzy.example/join/ludo/abc234?m=places&by=sanjay', 'ABC234'],
  ['quipzy://ludo/abc234?m=places', 'ABC234'],
  ['ludo/abc234?by=sanjay', 'ABC234'],
  ['?code=abc234', 'ABC234'],
  [undefined, ''],
])('of %j the code is %s', (typed, code) => expect(roomCodeInput(typed)).toBe(code));

test.each([
  ['', 'Type the 6-character room code.'],
  ['AB2', 'Room codes have 6 characters (3 typed).'],
  ['AB0CDE', 'Room codes never use 0, 1, I or O. Check the code again.'],
  ['ab2cde', null],
])('the code "%s": %s', (typed, problem) => expect(roomCodeProblem(typed)).toBe(problem));

test('the code of a link', () => {
  expect([cleanRoomCode('abc-1 2xyz'), isRoomCode('ABC23'), isRoomCode('ABC234')]).toEqual(['ABC2XY', false, true]);
});

const share = { game: 'ludo', code: 'abc234', title: 'Ludo', emoji: '🎲', mode: 'classic', base: 'https://q/' };

test('an invitation says who, what and where', () => {
  expect(shareMessage(share)).toBe(
    '🎲 Oye! Ludo khel rahe hain on Quipzy. Aaja, room ready hai\nRoom code: ABC234\nhttps://q/join/ludo/ABC234?m=classic',
  );
  expect(shareLink({ ...share, game: 'couples-room', mode: 'Ab1', by: '@zoya!' })).toBe('https://q/join/couples/ABC234?by=zoya');
  expect(inviteUrl('couples', 'abc234', true, 'long')).toBe(`${WEB_URL}/join/couples/abc234?watch=1&m=long`);
});

const HOSTS = ['www.q.example'];
test.each([
  ['https://www.q.example/join/couples-room/abc234?x=1', { game: 'couples', path: 'couples-room', code: 'ABC234' }],
  ['quipzy://ludo/abc234', { game: 'ludo', path: 'ludo', code: 'ABC234' }],
  ['http://www.q.example/join/ludo/ABC234', null],
  ['https://evil.example/join/ludo/ABC234', null],
  ['https://www.q.example/join/channel/ABC234', null],
  ['https://www.q.example/join/ludo/ABC234/extra', null],
  ['https://www.q.example/join/ludo/ABC10X', null],
  ['https://www.q.example/join/ludo/%E0%A4%A', null],
  ['quipzy://join/ludo/ABC234', null],
])('%s leads to %j', (link, room) => expect(parseRoomLink(link, HOSTS)).toEqual(room));

const past = new Date(Date.now() - 1000).toISOString();
test.each([
  ['my own', {}, true, 'Party room ABC234. Open.'],
  ['a friend’s', {}, false, 'Party room ABC234. Join.'],
  ['a late one', { expiresAt: past }, false, 'Party room ABC234. Invite expired.'],
  ['a late one whose game runs', { expiresAt: past, status: 'in_progress', member: true }, false, 'Party room ABC234. Game in progress. Rejoin.'],
  ['one of a game among others', { status: 'in_progress' }, false, 'Party room ABC234. Game in progress.'],
  ['one of a game I lost', { status: 'ended', member: true, winner: 'W' }, false, 'Party room ABC234. Game over · W won. Closed. Play again available.'],
  ['one of a squad', { game: 'squad', status: 'ended', member: true }, false, 'Party room ABC234. Game over. Closed.'],
] as const)('the card of a room, %s', (_, card, mine, spoken) => {
  expect(inviteCardA11y('Party', 'ABC234', inviteCardView({ game: 'party', ...card }, mine))).toBe(spoken);
});
test('a card without a state is open', () => expect(cardStatus({})).toBe('open'));

test('whoever played may see how it ended', () => {
  expect([
    roomGateClosed({ status: 'ended', member: true }),
    roomGateClosed({ status: 'ended', member: false }),
    roomGateClosed({ status: 'expired', member: true }),
    roomGateClosed(null),
  ]).toEqual([false, true, true, false]);
  expect([{ status: 410 }, new Error('Sorry, ROOM NOT FOUND'), { status: 404, message: 'Not found.' }, 'x'].map(isRoomGoneError)).toEqual([true, true, false, false]);
});

test('a match is named after the others', () => {
  const others = ['a', 'b', 'c', 'd', 'e'].map((username) => ({ id: username, username, avatarUrl: null }));
  expect([2, 3, 5].map((count) => vsLine({ others: others.slice(0, count) }))).toEqual(['You vs @a & @b', 'You vs @a, @b +1', 'You vs @a, @b +3']);
});

test.each([
  [-5, 'just now'],
  [59, 'just now'],
  [60, '1m ago'],
  [86_399, '23h ago'],
  [86_400, 'yesterday'],
  [172_800, '2d ago'],
])('%d seconds ago is %s', (seconds, words) => expect(ago(new Date(0).toISOString(), seconds * 1000)).toBe(words));
