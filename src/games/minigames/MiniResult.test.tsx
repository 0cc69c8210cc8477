/*
 * Renders the result of a match of two with the result screen mocked, catches the share record
 * handed to it, and checks that the record speaks of the match and not of one player's score.
 */
import { defaultRoster } from '../roster/rosterRules';
import type { ResultShare } from '../results/resultRecord';
import { viewerCopy } from '../results/viewerCopy';
import { onPhone } from '@/ui/onPhone';
import { MINI_GAMES } from './miniGames';
import { MiniResult } from './MiniResult';

/**
 * Jest lets a mock factory use outer variables only if their names begin with `mock`, so the
 * prefix has to stay.
 */
let mockShared: ResultShare;
jest.mock('../results/ResultScreen', () => ({
  ResultScreen: ({ hero }: { hero: { share: ResultShare } }) => {
    mockShared = hero.share;
    return null;
  },
}));

test('whoever shares a match of several doesn’t claim the winner’s score', async () => {
  const people = defaultRoster(2, (i) => ['Zoya', 'Meera'][i]!);
  await onPhone(<MiniResult game={MINI_GAMES[1]!} skin={{ share: () => ({ text: 'I caught 9 snacks' }) }} difficulty="normal" people={people} scores={[4, 9]} stats={[]} best={0} award={null} onAgain={() => {}} />);
  expect(viewerCopy(mockShared, 'https://quipzy.com/join/challenge/quick-maths?u=zoya').byline).toBe('@zoya played');
  // The skin's text is gone, and 9 beats 4, so the second to play leads the podium.
  expect(mockShared).toMatchObject({ text: undefined, headline: 'Meera takes it', podium: [{ name: 'Meera', rank: 1, score: '9' }, { name: 'Zoya', rank: 2, score: '4' }] });
});
