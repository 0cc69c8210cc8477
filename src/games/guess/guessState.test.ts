import { packMeta } from './guessPacks';
import { toGuessState } from './guessState';

test('a room that says little, or nonsense, still reads as one', () => {
  expect(toGuessState({})).toMatchObject({
    phase: 'lobby', packId: 'office', total: 8, roundMs: 20_000, question: null, reveal: null, teamScores: null, xp: true,
    settings: { rounds: 8, timerMs: 20_000, packs: ['office'], teams: false },
  }); // prettier-ignore
  const room = toGuessState({
    phase: 'voting', packId: 'india', settings: { packs: [] }, teamScores: { A: 120 }, question: { kind: 'riddle' }, players: [null, { id: 'a' }],
    reveal: { answer: 5, results: [{ id: 'a', guess: 7, correct: 'true' }] },
  }); // prettier-ignore
  expect(room).toMatchObject({
    phase: 'lobby', question: null, settings: { packs: ['india'] }, teamScores: { A: 120, B: 0 }, players: [{ id: 'a', name: 'roaster', team: null }],
    reveal: { answer: '5', results: [{ guess: null, correct: false, name: 'roaster' }] },
  }); // prettier-ignore
  expect(toGuessState({ question: { kind: 'estimate', clue: 'How far?' }, teamScores: 4 })).toMatchObject({ question: { unit: '' }, teamScores: null });
  expect(packMeta('physics').id).toBe('office');
});
