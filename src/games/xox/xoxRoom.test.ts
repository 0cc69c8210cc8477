/*
 * Tests a live room without a server: the game's own functions get a small table and return new
 * states. Further tests check how raw records are read and what the texts say to players and
 * watchers. Time stands at 1000 and chance has a fixed seed, so the results don't vary.
 */
import { createChance } from '@/core/chance';
import type { Player } from '../rooms/LiveGame';
import { xoxRoom } from './xoxRoom';
import { toXoxRoom } from './xoxRoomRecord';
import { xoxGameNotes, xoxHeadline, xoxRematchLabel, xoxScoreline, xoxShareMessage, xoxSwitchNote } from './xoxRoomTexts';

const people = (...ids: string[]): Player[] => ids.map((id) => ({ id, name: id, bot: false, away: false }));
const at = (players = people('a', 'b'), secs: 0 | 10 | 20 = 10) => ({
  players,
  settings: { variant: 'classic' as const, secs },
  hostId: 'a',
  bank: undefined,
  chance: createChance(1),
  now: 1000,
  seen: new Set<string>(),
  event() {},
  tell() {},
  // Throws, so that a refused move can be expected by its words.
  refuse(reason: string): never {
    throw new Error(reason);
  },
});

function played(...cells: number[]) {
  let state = xoxRoom.start(at(), null);
  // Even counts of moves belong to seat 0, so each cell is played by whoever is to move.
  for (const cell of cells) state = xoxRoom.act.move(state, { who: state.seats[state.moves.length % 2]!, cell }, at());
  return state;
}

test('a game is played by turns, counted once, and the next one swaps the marks', () => {
  // a holds 0 and 1, b holds 3 and 4, and it is a's turn: 2 would complete the top row.
  const state = played(0, 3, 1, 4);
  expect(() => xoxRoom.act.move(state, { who: 'b', cell: 2 }, at())).toThrow('turn');
  expect(() => xoxRoom.act.move(state, { who: 'a', cell: 4 }, at())).toThrow('taken');
  const won = xoxRoom.act.move(state, { who: 'a', cell: 2 }, at());
  expect(won).toMatchObject({ phase: 'final', due: null, end: { winner: 'a', reason: 'line' }, wins: { a: 1 }, log: [{ v: 'classic', winner: 'a' }] });
  // Both stay, so they swap marks. With b and c, b already moves from the second seat to the
  // first, and nothing needs swapping.
  expect(xoxRoom.start(at(), won)).toMatchObject({ seats: ['b', 'a'], wins: { a: 1 } });
  expect(xoxRoom.start(at(people('b', 'c')), won).seats).toEqual(['b', 'c']);
  expect(xoxRoom.leave!(state, 'a', at(people('b'))).end).toEqual({ winner: 'b', reason: 'forfeit' });
});

test('the clock moves for whoever sleeps, and gives the game away the third time in a row', () => {
  let state = xoxRoom.tick!(played(), at());
  // The clock gives 1000 + 10 * 1000 for the next turn.
  expect(state).toMatchObject({ moves: [expect.any(Number)], due: 11_000 });
  // The ticks take turns: after the first one for a come b, a and b, which leaves each with two.
  // The next is a's third, so b wins.
  for (let turn = 0; turn < 3; turn++) state = xoxRoom.tick!(state, at());
  expect(state.phase).toBe('play');
  expect(xoxRoom.tick!(state, at()).end).toEqual({ winner: 'b', reason: 'forfeit' });
});

test('whatever the server says reads as a room', () => {
  expect(toXoxRoom({})).toMatchObject({ code: '', phase: 'lobby', variant: 'classic', seats: [null, null], moves: [], maxPlayers: 8, end: null, switched: null });
  // Each value is nearly right: a capital letter, a fraction, a number as text, an empty id, an
  // unknown reason. Such a field falls back to its default, while bad moves and log entries are
  // dropped.
  const odd = { variant: 'Ultimate', moves: [4, 4.5, '4'], seats: ['', 'u2'], end: { reason: 'timeout' }, log: [{ v: 'xox-four' }, { v: 'four', winner: '' }] };
  expect(toXoxRoom(odd)).toMatchObject({ variant: 'classic', moves: [4], seats: [null, 'u2'], end: { reason: 'line', winner: null }, log: [{ v: 'four', winner: null }] });
});

test('what the room says of its players', () => {
  const players = [{ id: 'j', name: 'Jay', emoji: '', wins: 1 }, { id: 'm', name: 'Mia', emoji: '', wins: 2 }];
  // The log holds one draw but the room says 3; the scoreline goes by the room's number.
  const room = { seats: ['j', 'm'] as [string, string], players, draws: 3, log: [{ v: 'classic' as const, winner: 'x' }, { v: 'four' as const, winner: null }, { v: 'vanish' as const, winner: 'm' }] };
  expect(xoxScoreline(room, 'm')).toBe('You 2 – 1 Jay · 3 draws');
  // A watcher has no "You", so the names stand in the order of the seats.
  expect(xoxScoreline({ ...room, draws: 1 }, 'w')).toBe('Jay 1 – 2 Mia · 1 draw');
  expect(xoxScoreline({ ...room, seats: ['j', null] }, 'j')).toBeNull();
  // Newest first, and the limit of 2 doesn't change the numbering, which counts from the oldest
  // game.
  expect(xoxGameNotes(room, 'm', 2)).toEqual(['G3 · Vanishing · You won', 'G2 · 4×4 · Draw']);
  expect(xoxGameNotes(room, 'm').at(-1)).toBe('G1 · Classic · Someone who left won');
  // An id that isn't among the players is called the host. Whoever switched gets no note.
  expect(xoxSwitchNote({ by: 'gone', v: 'ultimate' }, players, 'm')).toBe('The host switched to Ultimate XOX');
  expect(xoxSwitchNote({ by: 'm', v: 'ultimate' }, players, 'm')).toBeNull();
  expect(xoxShareMessage('four', 'ABC234', 'LINK')).toBe('Join my XOX 4×4 room on Quipzy ❌\nCode: ABC234\nLINK');
  // The other has voted in all three cases, so these also fix the order: one's own vote goes
  // first, then a switch by the other.
  const ask = { iVoted: false, switchedByOther: false, otherVoted: true, title: 'XOX' };
  expect(xoxRematchLabel({ ...ask, iVoted: true })).toBe('Waiting for them…');
  expect(xoxRematchLabel({ ...ask, switchedByOther: true })).toBe('Ready · play XOX');
  expect(xoxRematchLabel(ask)).toBe('They want a rematch! Go');
});

test.each([
  ['a', ['b'], 'The other one left'],
  ['a', [], 'They took too long'],
  ['b', [], 'You took too long'],
])('after a game given away to a, %s reads with %j gone: %s', (me, gone, words) => {
  const seat = (id: string) => ({ id, name: id, ready: false });
  // The same forfeit reads differently depending on who is still here: a winner whose opponent has
  // gone hears that they left, otherwise that they took too long.
  const here = ['a', 'b'].filter((id) => !gone.includes(id));
  expect(xoxHeadline({ end: { winner: 'a', reason: 'forfeit' }, seats: ['a', 'b'], seated: here.map(seat), former: gone.map(seat) }, me)).toBe(words);
});

test('two who have watched are both next once the players have gone', () => {
  // Neither c nor d had a seat in the finished game, yet both are seated for the next; e only
  // watches and reads the first name.
  const seated = ['c', 'd'].map((id) => ({ id, name: id, ready: false }));
  const room = { end: { winner: 'a', reason: 'line' as const }, seats: ['a', 'b'] as [string, string], seated, former: [] };
  expect(['c', 'd', 'e'].map((me) => xoxHeadline(room, me))).toEqual(['You’re next', 'You’re next', 'c is next']);
});
