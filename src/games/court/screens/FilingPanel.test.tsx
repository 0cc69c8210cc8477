import { act, fireEvent, screen } from '@testing-library/react-native';
import { quoted } from '@/core/quoted';
import { onPhone } from '@/ui/onPhone';
import { ROAST_COURT_CASES } from '../courtDecks';
import { FilingPanel } from './FilingPanel';
import type { Court, CourtTable } from './useCourt';

const file = jest.fn();
const show = (filed: Partial<CourtTable['case']>, startsAt = 0) => {
  const room = { case: filed, players: [{ id: 'zoya', name: 'zoya', seat: true, okToTry: true }], startsAt, phaseEndsAt: Date.now() + 30_000 };
  return onPhone(<FilingPanel room={room as unknown as CourtTable} court={{ myId: 'me', offset: 0, serverNow: Date.now, act: file } as unknown as Court} />);
};

test('after a no the judge finds the case as it was filed', async () => {
  const { id, text } = ROAST_COURT_CASES[7]!;
  const { unmount } = await show({ id, text, custom: false });
  screen.getByText(quoted(text));
  await unmount();

  await show({ id: null, text: 'Hid the last samosa', custom: true });
  screen.getByDisplayValue('Hid the last samosa');
});

test('a case can be filed once the count is over', async () => {
  jest.useFakeTimers();
  await show({ id: null, text: 'Hid the last samosa', custom: true }, Date.now() + 3000);
  await fireEvent.press(screen.getByText('zoya'));
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'File the case' }));
  await press();
  expect(file).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(3000));
  await press();
  expect(file).toHaveBeenCalledWith('file', { text: 'Hid the last samosa', target: 'zoya' });
  jest.useRealTimers();
});
