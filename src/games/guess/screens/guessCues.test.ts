import { toGuessState } from '../guessState';
import { type GuessCue, guessCue } from './guessCues';

const NOW = 1000;
const room = (raw: object) => toGuessState({ phase: 'question', round: 2, ...raw });
const reveal = (mine: object | null, streak = 1) =>
  room({ phase: 'reveal', reveal: { answer: 'Chai', results: mine ? [{ id: 'zoya', ...mine }] : [] }, players: [{ id: 'zoya', streak }] });
const final = (place: number) => room({ phase: 'final', players: ['a', 'b', 'c', 'd'].toSpliced(place, 0, 'zoya').map((id) => ({ id })) });
const asked = { phase: 'question', round: 2 } as const;

test.each<[string, Parameters<typeof guessCue>[0], ReturnType<typeof room>, GuessCue | null]>([
  ['the next question', { phase: 'reveal', round: 1 }, room({}), { type: 'question', whoosh: true }],
  ['the first one, under its countdown', { phase: 'lobby', round: 0 }, room({ startsAt: NOW + 3000 }), { type: 'question', whoosh: false }],
  ['the same question', asked, room({}), null],
  ['right', asked, reveal({ correct: true, points: 90 }, 2), { type: 'reveal', sound: 'correct' }],
  ['right three times', asked, reveal({ correct: true, points: 90 }, 3), { type: 'reveal', sound: 'streak' }],
  ['close', asked, reveal({ points: 20 }), { type: 'reveal', sound: 'coin' }],
  ['wrong', asked, reveal({ points: 0 }), { type: 'reveal', sound: 'wrong' }],
  ['only watching', asked, reveal(null), { type: 'reveal', sound: 'wrong' }],
  ['third', { phase: 'reveal', round: 2 }, final(2), { type: 'final', won: true }],
  ['fourth', { phase: 'reveal', round: 2 }, final(3), { type: 'final', won: false }],
  ['a room that was over', null, final(0), null],
])('%s', (_, before, now, cue) => expect(guessCue(before, now, 'zoya', NOW)).toEqual(cue));
