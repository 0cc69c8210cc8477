/*
 * Checks which case FilingPanel shows when it opens: the one already filed, or a fresh draw.
 */
import { screen } from '@testing-library/react-native';
import { quoted } from '@/core/quoted';
import { onPhone } from '@/ui/onPhone';
import { ROAST_COURT_CASES } from '../courtDecks';
import { FilingPanel } from './FilingPanel';
import type { Court, CourtTable } from './useCourt';

/**
 * Supplies just the fields the panel reads, hence the casts. The deadline lies 30 seconds ahead,
 * out of the test's way.
 */
const show = (filed: Partial<CourtTable['case']>, tried: readonly string[] = []) =>
  onPhone(<FilingPanel room={{ case: filed, tried, players: [], phaseEndsAt: Date.now() + 30_000 } as unknown as CourtTable} court={{ myId: 'me', offset: 0 } as Court} />);

test('after a no the judge finds the case as it was filed', async () => {
  const { id, text } = ROAST_COURT_CASES[7]!;
  const { unmount } = await show({ id, text, custom: false });
  screen.getByText(quoted(text));
  // The panel picks its case on mounting, so the second half needs a new mount.
  await unmount();

  await show({ id: null, text: 'Hid the last samosa', custom: true });
  screen.getByDisplayValue('Hid the last samosa');
});

test('the next judge is offered a case that nobody there has met lately', async () => {
  // All cases but the first count as tried, which leaves the random draw a single answer.
  const [last, ...tried] = ROAST_COURT_CASES;
  await show({ id: null, text: '', custom: false }, tried.map(({ id }) => id));
  screen.getByText(quoted(last!.text));
});
