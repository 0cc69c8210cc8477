import { screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toGuessState } from '../guessState';
import { GuessResult } from './GuessResult';
import type { GuessLive } from './useGuessRoom';

jest.mock('@/games/rooms/invites/RecordMatch', () => ({ RecordMatch: () => null }));

test.each([['meher', 'YOU WIN'], ['kabir', '3rd of 3']])('%s, whose team has more or less, reads “%s”', async (myId, words) => {
  const players = [['zoya', 'A', 125], ['meher', 'A', 110], ['kabir', 'B', 150]].map(([id, team, score]) => ({ id, name: id, team, score }));
  const room = { ...toGuessState({ phase: 'final', players, teamScores: { A: 235, B: 150 } }), seats: players, former: [], watchers: 0, rematch: [], placed: [], games: 1 };
  await onPhone(<GuessResult live={{ room, myId, code: 'AB12CD', game: 'guess', send: () => true } as unknown as GuessLive} onLeave={() => {}} />);
  expect(screen.getByText(words)).toBeOnTheScreen();
});
