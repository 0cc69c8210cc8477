/*
 * Renders the card with six ranked teams on a short phone and counts the rows of places by their
 * spoken labels.
 */
import { screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { ResultHero } from './ResultHero';
import { ResultWindow } from './resultWindow';

/**
 * A height of 640 is below the card's ROOMY of 700; a taller window would show six rows in every
 * case.
 */
const small = { width: 360, height: 640, scale: 2, fontScale: 1 };

test.each([
  ['all who share a phone find their place on it', undefined, Infinity, 6],
  ['in a room, all six friends find theirs', 0, 500, 6],
  ['whoever has a phone of their own reads the first four', 0, Infinity, 4],
])('%s', async (_name, me, inSight, shown) => {
  Dimensions.set({ window: small, screen: small });
  const ranks = Array.from({ length: 6 }, (_, i) => ({ id: `${i}`, rank: i + 1, name: `Team ${i + 1}`, score: `${9 - i}`, me: i === me }));
  await onPhone(
    <ResultWindow value={inSight}>
      <ResultHero share={null} accent="#FFC800" kicker="FINAL" headline="Team 1 win!" ranks={ranks} />
    </ResultWindow>,
  );
  // The scores run from 9 down to 4, so one digit is enough for the pattern.
  expect(screen.getAllByLabelText(/^\d\. Team \d, \d/)).toHaveLength(shown);
});
