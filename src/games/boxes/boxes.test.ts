/*
 * Checks the rules, the grid, the links, the remembered seats and the bots together, mostly on
 * boards of nine boxes. Positions are built by replaying line numbers through `playLine`, so turns
 * and scores come from the real rules. `playOut` lets two bots finish a game for the tests that
 * need an ended one.
 */
import { rng } from '@/core/chance';
import { type BoxLevel, boxesBotMove } from './boxBot';
import { BOX_DIMS, clearLadder, ladderNext, lineBoxes, lineCount, nearestBoxLine, normBoxSize, parseBoxSize } from './boxGrid';
import { boxesLink, boxesShareText, cleanName, decodeMoves, encodeMoves } from './boxLink';
import { type BoxesState, boxWinner, newBoxes, playLine } from './boxRules';
import { linkSeat, rememberSeat } from './linkSeats';

/**
 * A refused line gives null, so reading `.state` throws and a wrong list fails at once.
 */
const play = (lines: readonly number[], n = 9) => lines.reduce((state, line) => playLine(state, line)!.state, newBoxes(n));

test('lines and boxes are numbered alike everywhere', () => {
  expect(Object.keys(BOX_DIMS).map((n) => lineCount(Number(n)))).toEqual([24, 31, 40, 49, 60]);
  expect([4, 12, 15].map((line) => lineBoxes(line))).toEqual([[1, 4], [0], [2]]);
  expect([undefined, '', '25', '4', '10'].map(parseBoxSize)).toEqual([9, 9, 25, 16, null]);
  expect(normBoxSize('9')).toBeNull();
  expect([clearLadder(0, 9), clearLadder(16, 9), clearLadder(12, 25), ladderNext(0), ladderNext(16), ladderNext(20)]).toEqual([9, 16, 12, 9, 20, 20]);
});

test('who closes a box draws again; what stands or lies outside is refused', () => {
  const three = play([0, 3, 12]);
  expect(three.turn).toBe(1);
  expect(playLine(three, 13)).toMatchObject({ closed: [0], state: { turn: 1, score: [0, 1] } });
  for (const line of [0, -1, 1.5, 24]) expect(playLine(three, line)).toBeNull();
});

test('a game travels in its link', () => {
  const state = play([0, 12, 23], 16);
  expect(boxesLink(state, ['Asha', 'Ravi Kumar'])).toBe('quipzy://arcade/boxes?m=0cn&a=Asha&b=Ravi%20Kumar&n=16');
  expect(decodeMoves(encodeMoves(state.moves), 16)).toEqual(state);
  for (const text of ['00', 'z', '!', '0'.repeat(25)]) expect(decodeMoves(text)).toBeNull();
  expect(boxesShareText(play([0]), ['Asha', 'Ravi'], 'LINK')).toBe('Your move in Box Fight (9 boxes) ⚔️ Asha 0 – 0 Ravi\nLINK');
  expect([cleanName(' Ravi!! ', 'x'), cleanName('🔥🔥', 'x'), cleanName('आशा', 'x')]).toEqual(['Ravi', 'x', 'आशा']);
});

test('a finished game belongs to whoever sent it before its last turn, and to nobody else', () => {
  const game = playOut(['easy', 'normal'], 1);
  expect(linkSeat(game)).toBeNull();
  rememberSeat(play(game.moves.slice(0, 1)), 0);
  expect(linkSeat(game)).toBeNull();
  // The last line always closes a box, so the turn stays with whoever drew it and the other seat
  // is the one that sent the game.
  const loser = game.turn === 0 ? 1 : 0;
  const lastTurn = game.moves.findLastIndex((line) => game.lines[line] === loser) + 1;
  rememberSeat(play(game.moves.slice(0, lastTurn)), loser);
  expect(linkSeat(game)).toBe(loser);
});

test('a touch finds the nearest free line', () => {
  const { lines } = newBoxes();
  expect(nearestBoxLine(9, 0.5, 0.5, lines)).toBe(0);
  expect(nearestBoxLine(9, 1.05, 0.5, lines)).toBe(13);
  expect(nearestBoxLine(9, 9, 9, lines)).toBeNull();
});

function playOut(levels: readonly [BoxLevel, BoxLevel], seed: number): BoxesState {
  const rand = rng(seed);
  let state = newBoxes(9);
  // A null from the bot or from `playLine` throws here instead of looping for ever.
  while (!state.done) ({ state } = playLine(state, boxesBotMove(state, levels[state.turn], rand)!)!);
  return state;
}

test('the smarter bot wins most games', () => {
  const games = Array.from({ length: 30 }, (_, seed) => boxWinner(playOut(['easy', 'normal'], seed)));
  expect(games.filter((winner) => winner === 1).length).toBeGreaterThan(22);
});
