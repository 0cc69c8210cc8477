/*
 * Pins down the match rules as pure functions: each call returns the match for the next step, so
 * the tests chain marks and turns and then compare scores, ranks and texts.
 */
import { createTeamMatch, endTurn, fmtAccuracy, fmtScore, markCorrect, markPass, marksScore, normalizeTeamConfig, teamStandings, teamStats, winners } from './teamMatch';

test('names are told apart, and numbers held within reason', () => {
  expect(normalizeTeamConfig({ teams: [' ', 'team a', 'Team A'] }).teams).toEqual(['Team A', 'team a 2', 'Team A 3']);
  // The number has to fit within the 16 characters, so the second name is cut to 14 before “ 2” is
  // added.
  expect(normalizeTeamConfig({ teams: ['x'.repeat(20), 'X'.repeat(16)] }).teams).toEqual(['x'.repeat(16), `${'X'.repeat(14)} 2`]);
  expect(normalizeTeamConfig({ roundsPerTeam: 12, seconds: 5, passPenalty: '0.5' })).toMatchObject({ roundsPerTeam: 10, seconds: 15, passPenalty: 0 });
  // Infinity falls back to the default of 3, whereas a finite 12 is held at the maximum of 10.
  expect(normalizeTeamConfig({ roundsPerTeam: Infinity, seconds: 'x' })).toMatchObject({ roundsPerTeam: 3, seconds: 60 });
});

test('a match by turns, with a price on passing', () => {
  let match = createTeamMatch({ roundsPerTeam: 1, passPenalty: 0.5 });
  // One point less three passes at a half each: 1 − 1.5 = −0.5.
  match = endTurn(markPass(markPass(markPass(markCorrect(match, 'a'), 'b'), 'c'), 'd'));
  expect(match.scores).toEqual([-0.5, 0]);
  expect(marksScore(match.history[0]!.marks, 0.5)).toBe(-0.5);
  match = endTurn(markCorrect(match, 'e'));
  // After the last turn a mark changes nothing, and the very same object comes back.
  expect(markCorrect(match, 'late')).toBe(match);
  expect(winners(match)).toEqual([1]);
  expect(teamStandings(match).map(({ team, rank }) => [team, rank])).toEqual([[1, 1], [0, 2]]);
  expect(fmtAccuracy(teamStats(match, 0).accuracy)).toBe('25%');
});

test('equals share a rank, and nobody wins with nothing guessed', () => {
  const start = createTeamMatch({ teams: ['a', 'b', 'c'], roundsPerTeam: 1, passPenalty: 1 });
  const passed = endTurn(markPass(start, 'x'));
  expect(winners(passed)).toEqual([]);
  // The first team stands at −1; the other two share rank 1 at zero, so the next rank is 3.
  expect(teamStandings(passed).map(({ rank }) => rank)).toEqual([1, 1, 3]);
  expect(fmtAccuracy(teamStats(passed, 1).accuracy)).toBe('–');
});

test('halves are written as such', () => expect([0, 0.5, 2.5, -0.5, -1].map(fmtScore)).toEqual(['0', '½', '2½', '−½', '−1']));
