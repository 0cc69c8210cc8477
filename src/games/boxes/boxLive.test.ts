import { createChance } from '@/core/chance';
import { boxLiveCaptures, boxLiveWinners, newBoxLive, playBoxLive, replayBoxLive } from './boxLive';
import { boxRoom } from './boxRoom';
import { boxSeatIdentity, boxSeatLabels } from './boxSeats';
import { boxPlaces } from './boxPlaces';
import { boxesHeadline } from './boxesHeadline';
import { toBoxesRoom } from './boxesRoomRecord';
import { liveBoardGeometry } from './liveBoardGeometry';

test('a seat that has left is passed over, keeps its boxes and never wins', () => {
  const three = replayBoxLive(9, 3, [0], [{ seat: 1, at: 0 }])!;
  expect(three).toMatchObject({ turn: 2, out: [1], done: false });
  // The first seat closes a box and leaves.
  const left = replayBoxLive(9, 2, [0, 3, 20, 12, 13], [{ seat: 0, at: 5 }])!;
  expect(left).toMatchObject({ score: [1, 0], done: true });
  expect(boxLiveWinners(left)).toEqual([1]);
  expect(replayBoxLive(9, 2, [0, 0])).toBeNull();
  // Only 1 line was drawn, so a leave at 7 is never reached.
  expect(replayBoxLive(9, 2, [0], [{ seat: 1, at: 7 }])!.done).toBe(false);
});

test('on the result, whoever left with the most boxes stands below those who stayed', () => {
  // The first seat closes a box and leaves; the others have none.
  const room = { size: 9, seats: ['a', 'b', 'c'], moves: [0, 3, 12, 20, 21, 22, 13], leaves: [{ seat: 0, at: 7 }] };
  expect(boxPlaces({ ...room, leaves: [] })).toMatchObject([{ id: 'a', rank: 1, score: '1 box' }, { id: 'b', rank: 2 }, { id: 'c', rank: 2 }]);
  // Leaving takes off 10, one more than the board has boxes: 1 - 10 = -9 stands below 0.
  expect(boxPlaces(room)).toEqual([{ id: 'b', rank: 1, score: '0 boxes' }, { id: 'c', rank: 1, score: '0 boxes' }, { id: 'a', rank: 3, score: 'Out' }]);
});

test('boards have two to four seats; what would close a box is known', () => {
  // 7 seats are cut to 4, 0 become 2, and 10 is no size, so it falls back on 9.
  expect([newBoxLive(16, 7), newBoxLive(9, 0), newBoxLive(10, 3)].map(({ n, seats }) => [n, seats])).toEqual([[16, 4], [9, 2], [9, 3]]);
  expect(boxLiveCaptures(newBoxLive())).toEqual([]);
  const nearly = replayBoxLive(9, 2, [0, 3, 12])!;
  expect(boxLiveCaptures(nearly)).toEqual([13]);
  expect(playBoxLive(nearly, 13)).toMatchObject({ closed: [0], state: { turn: 1 } });
  // Drawn already, below the range, not whole, and one past the last line, 23.
  for (const line of [0, -1, 1.5, 24]) expect(playBoxLive(nearly, line)).toBeNull();
  expect([boxSeatIdentity(-1).name, boxSeatIdentity(5).name, boxSeatLabels(0)]).toEqual(['Green diamond', 'Orange circle', []]);
});

test('whatever the server says reads as a room; a small stage still fits a thumb', () => {
  const odd = { size: '12', phase: 'paused', end: [], seats: [null, 'a', 5, 'b'], out: ['x', 3] };
  // `seats` drops what isn't text, while `out` keeps a null in its place, since it is read by seat
  // number.
  expect(toBoxesRoom(odd)).toMatchObject({ size: 12, phase: 'lobby', end: null, seats: ['a', 'b'], out: ['x', null], maxSeats: 4, roomSize: null });
  expect(toBoxesRoom({ size: 25, end: { reason: 'timeout' } })).toMatchObject({ size: 9, end: { winners: [], reason: 'board' } });
  // 5 rows of 40 and 36 around them make 236, more than the 200 on offer.
  expect(liveBoardGeometry(4, 5, 200, 200)).toMatchObject({ gap: 40, width: 196, height: 236, dot: 10, thick: 6 });
  expect(liveBoardGeometry(3, 3, 0, 300)).toMatchObject({ gap: 0, width: 36 });
});

test('a room goes on without those who leave or sleep, until one is left', () => {
  const players = ['a', 'b', 'c'].map((id) => ({ id, name: id, bot: false, away: false }));
  const at = {
    players,
    settings: { size: 9 as const, secs: 10 as const },
    hostId: 'a',
    bank: undefined,
    chance: createChance(1),
    now: 0,
    seen: new Set<string>(),
    event() {},
    tell() {},
    // Throwing lets a test recognise the refusal by its text.
    refuse(reason: string): never {
      throw new Error(reason);
    },
  };
  const start = boxRoom.start(at, null);
  expect(() => boxRoom.act.move(start, { who: 'b', line: 0 }, at)).toThrow('turn');
  const drawn = boxRoom.act.move(start, { who: 'a', line: 0 }, at);
  // Somebody else's going costs the mover no time.
  expect(boxRoom.leave!({ ...drawn, due: 5 }, 'c', at)).toMatchObject({ turn: drawn.turn, due: 5, leaves: [{ seat: 2, at: 1 }] });
  const two = boxRoom.leave!(drawn, 'b', at);
  expect(boxRoom.view(two, 'a', at)).toMatchObject({ turnId: 'c', out: [null, 'left', null] });
  expect(boxRoom.leave!(two, 'c', at)).toMatchObject({ phase: 'final', end: { winners: ['a'], reason: 'forfeit' }, wins: { a: 1 } });

  // Nobody draws here. The third missed turn puts a seat out, so two seats are gone after 8 ticks
  // at the latest, and 40 is only a stop.
  let state = start;
  for (let turn = 0; state.phase === 'play' && turn < 40; turn++) state = boxRoom.tick!(state, at);
  expect(state.end?.reason).toBe('forfeit');
  expect(boxRoom.start(at, state).seats).toEqual(['b', 'c', 'a']);
});

test('a game that was given up says so to its players, not to those who watched', () => {
  // c is seated for the next game without having played, and d is in neither list.
  const seated = ['a', 'c'].map((id) => ({ id, name: id, ready: false }));
  const room = { seats: ['a', 'b'], seated, end: { winners: ['a'], reason: 'forfeit' as const } };
  expect(['a', 'b', 'c', 'd'].map((me) => boxesHeadline(room, me))).toEqual(['Last one at the board', 'Out before the last line', 'You’re next', 'Who is next?']);
});
