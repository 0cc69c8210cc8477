import { screen } from '@testing-library/react-native';
import { quoted } from '@/core/quoted';
import { onPhone } from '@/ui/onPhone';
import { ROAST_COURT_CASES } from '../courtDecks';
import { FilingPanel } from './FilingPanel';
import type { Court, CourtTable } from './useCourt';

const show = (filed: Partial<CourtTable['case']>, tried: readonly string[] = []) =>
  onPhone(<FilingPanel room={{ case: filed, history: tried.map((caseText) => ({ caseText })), players: [], phaseEndsAt: Date.now() + 30_000 } as unknown as CourtTable} court={{ myId: 'me', offset: 0 } as Court} />);

test('after a no the judge finds the case as it was filed', async () => {
  const { id, text } = ROAST_COURT_CASES[7]!;
  const { unmount } = await show({ id, text, custom: false });
  screen.getByText(quoted(text));
  await unmount();

  await show({ id: null, text: 'Hid the last samosa', custom: true });
  screen.getByDisplayValue('Hid the last samosa');
});

test('the next judge is offered a case that the court hasn’t tried', async () => {
  const [last, ...tried] = ROAST_COURT_CASES.map(({ text }) => text);
  await show({ id: null, text: '', custom: false }, tried);
  screen.getByText(quoted(last!));
});
