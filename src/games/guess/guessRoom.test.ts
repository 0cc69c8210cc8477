import { dealTable } from '../rooms/dealTable';
import { guessRoom, guessSettings } from './guessRoom';

test('questions of the host that found no place are asked in the next match', () => {
  const custom = Array.from({ length: 7 }, (_, i) => `Question ${i} | Answer`);
  const { state } = dealTable(guessRoom, { india: [] }, { packId: 'india', packs: [], rounds: 5, timerMs: 10_000, teams: false, custom });
  expect(state()).toMatchObject({ questions: { length: 5 }, ownAsked: { length: 5 } });
});

test('whoever has answered and left isn’t counted among those who are locked in', () => {
  const game = dealTable(guessRoom, { india: [] }, { packId: 'india', packs: [], rounds: 5, timerMs: 10_000, teams: false, custom: ['Who is late? | Rohit'] });
  game.play('answer', 'a', { text: 'Rohit' });
  game.goes('a');
  game.play('answer', 'b', { text: 'Rohit' });
  expect(game.see('c').answered).toEqual(['b']);
});

test.each([
  // Two against two: their points are added up.
  ['abcd', 'ac', { A: 250, B: 150 }, { a: 1, c: 1, b: 3, d: 3 }],
  // Two against one, who counts double.
  ['abc', 'a', { A: 125, B: 300 }, { b: 1, a: 2, c: 2 }],
])('%s play in two teams: they win together', (people, slow, teamScores, ranks) => {
  const game = dealTable(guessRoom, { india: [] }, { packId: 'india', packs: [], rounds: 5, timerMs: 10_000, teams: true, custom: ['Who is late? | Rohit'] }, people);
  game.play('answer', 'b', { text: 'Rohit' });
  game.wait(5000);
  for (const who of slow) game.play('answer', who, { text: 'Rohit' });
  game.tick();
  expect(game.see('b').teamScores).toEqual(teamScores);
  expect(Object.fromEntries(guessRoom.scores(game.state() as never).map(({ id, rank }) => [id, rank]))).toEqual(ranks);
});

test('once the other team has gone home, everybody plays for themselves, and whoever comes is a rival', () => {
  const game = dealTable(guessRoom, { india: [] }, { packId: 'india', packs: [], rounds: 5, timerMs: 10_000, teams: true, custom: ['Who is late? | Rohit'] }, 'abcd');
  for (const who of 'abcd') {
    game.play('answer', who, { text: 'Rohit' });
    game.wait(1000);
  }
  for (const who of 'bd') game.goes(who);
  expect(game.see('a').teamScores).toBeNull();
  expect(guessRoom.scores(game.state() as never)).toEqual([{ id: 'a', score: 150 }, { id: 'c', score: 140 }]);
  game.comes('e');
  expect(game.see('a')).toMatchObject({ teamScores: { A: 290 }, players: [{ id: 'a' }, { id: 'c' }, { id: 'e', team: 'B' }] });
});

test.each([[['Who is late? | Rohit'], true], [[], true], [['Who is late?'], false], [['Who is a gandu? | Rohit'], false], [['Who is late? | Rohit', 'Why? |'], false]])('%j can be asked: %s', (lines, fits) =>
  expect(guessSettings.custom.read(lines) !== undefined).toBe(fits),
);
