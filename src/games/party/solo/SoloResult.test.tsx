/*
 * Checks that a new best survives a first render that React throws away because a sibling
 * suspends.
 */
import { act, screen } from '@testing-library/react-native';
import { Suspense, use } from 'react';
import { TOP10_SEED } from '@/games/top-ten/topTenSeed';
import { onPhone } from '@/ui/onPhone';
import { bestSolo, keepBest } from './soloLists';
import { SoloResult } from './SoloResult';

jest.mock('@/games/results/ResultScreen', () => ({
  ResultScreen: ({ hero: { share } }: { hero: { share: { best: number; newBest: boolean } } }) =>
    require('react').createElement(require('react-native').Text, null, `${share.best} ${share.newBest}`),
}));

test('a new best is one also when React begins to draw it anew', async () => {
  keepBest(40);
  const round = { list: TOP10_SEED[0]!, daily: false, found: [0, 1], busy: false, onAgain: () => {}, onMenu: () => {} };
  let arrive = () => {};
  // `Picture` suspends on this until `arrive` is called.
  const picture = new Promise<void>((resolve) => (arrive = resolve));
  const Picture = () => use(picture) ?? null;
  await onPhone(
    <Suspense fallback={null}>
      <SoloResult {...round} score={60} />
      <Picture />
    </Suspense>,
  );
  // Only now does the tree commit and its effect store 60, while the screen still shows the old
  // best of 40.
  await act(async () => arrive());
  screen.getByText('40 true');
  expect(bestSolo()).toBe(60);
});
