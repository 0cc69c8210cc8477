import { fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { TicketView } from './TicketView';

const TICKET = [
  [4, 0, 21, 0, 41, 0, 63, 0, 86],
  [0, 12, 0, 35, 47, 0, 0, 74, 88],
  [7, 19, 0, 38, 0, 52, 0, 79, 0],
];

test('each number says what became of it, and passes every tap on', async () => {
  const onCell = jest.fn();
  const sets = { daubs: new Set([4, 38]), called: new Set([4, 21]) };
  await onPhone(<TicketView ticket={TICKET} {...sets} onCell={onCell} name="zoya" code="HK7Q2M" free={38} picking={false} />);
  for (const label of ['4, marked', '21, called, tap to mark', '38, marked, bonus mark', '88, not called yet']) await fireEvent.press(screen.getByLabelText(label));
  expect(onCell.mock.calls.flat()).toEqual([4, 21, 38, 88]);
  expect(screen.getAllByRole('button')).toHaveLength(15);
});
