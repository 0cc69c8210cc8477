/*
 * Renders the results screen for three endings and looks for the words that tell them apart: a win
 * over somebody who stayed, a sole survivor, and a table with nobody placed.
 */
import { screen } from '@testing-library/react-native';
import { toBase } from '@/games/rooms/tabletopView';
import { onPhone } from '@/ui/onPhone';
import { Results } from './Results';

// Replaced by an empty component, so that showing a result here records no match.
jest.mock('@/games/rooms/invites/RecordMatch', () => ({ RecordMatch: () => null }));

const seat = (id: string) => ({ id, name: id });
const place = (id: string, rank: number) => ({ id, rank, score: 0 });

// In the second row zoya has rank 1, yet the opponent is in former, so no win may be shown.
test.each([
  ['YOU WIN', { players: [seat('zoya'), seat('kabir')], placed: [place('zoya', 1), place('kabir', 2)] }],
  ['GAME OVER', { players: [seat('zoya')], former: [seat('kabir')], placed: [place('zoya', 1)] }],
  ['Nobody stayed to the end', { players: [seat('zoya')], former: [seat('kabir')], placed: [] }],
])('%s', async (words, room) => {
  const view = toBase({ game: 'draw', phase: 'final', games: 1, ...room });
  await onPhone(<Results path="" view={view} me="zoya" game="draw" gameName="Draw" emoji="🎨" scoreLabel={String} send={() => true} onExit={() => {}} />);
  expect(screen.getByText(words)).toBeOnTheScreen();
});
