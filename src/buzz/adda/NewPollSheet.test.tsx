/*
 * Walks through the poll sheet once: an unfinished poll, one with options that clash, then a good
 * one that the parent turns down.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { NewPollSheet } from './NewPollSheet';

const HOUR_MS = 3_600_000;

test('a poll is sent as it was written, says what is wrong with it, and stays when it could not start', async () => {
  // Answers no, so the test can see that the sheet stays open with its text.
  const onStart = jest.fn().mockResolvedValue(false);
  const onClose = jest.fn();
  await onPhone(<NewPollSheet onClose={onClose} onStart={onStart} />);
  const write = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
  const start = () => fireEvent.press(screen.getByLabelText('Start the poll'));

  await write('Poll question', 'Who pays for the chai?');
  // The options are still empty, so this press must do nothing.
  await start();
  await write('Option 1', 'Kabir');
  // Differs from the first option only in its case and a trailing space, which must still count as
  // the same.
  await write('Option 2', 'kabir ');
  expect(screen.getByText('Options must differ')).toBeTruthy();
  await start();
  expect(onStart).not.toHaveBeenCalled();

  await write('Option 2', 'Not Kabir');
  await fireEvent.press(screen.getByLabelText('Open for 1 hour'));
  await start();
  const [poll] = onStart.mock.lastCall!;
  expect(poll).toMatchObject({ question: 'Who pays for the chai?', options: ['Kabir', 'Not Kabir'], kind: 'opinion' });
  // The closing time is worked out at the press, a little before this line runs, hence a tolerance
  // of ten seconds instead of an exact match.
  expect(Math.abs(Date.parse(poll.closes_at) - Date.now() - HOUR_MS)).toBeLessThan(10_000);
  expect([screen.getByDisplayValue('Not Kabir'), onClose.mock.calls]).toEqual([expect.anything(), []]);
});
