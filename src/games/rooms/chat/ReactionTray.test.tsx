import { fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { ReactionTray } from './ReactionTray';

test('a tap throws a reaction, a finger that scrolls the strip throws none', async () => {
  const send = jest.fn(() => true);
  await onPhone(<ReactionTray path="/live/ludo/ABCDEF" send={send} />);
  const button = screen.getByLabelText('React Savage');
  await fireEvent(button, 'pressIn');
  await fireEvent(button, 'pressOut');
  expect(send).not.toHaveBeenCalled();
  // A quick tap may be over before the platform tells that it began.
  await fireEvent(button, 'press');
  expect(send).toHaveBeenCalledWith({ type: 'react', e: 'savage' });
});
