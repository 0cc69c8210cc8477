/*
 * Mounts the list with no rows, fires the hardware back event and expects `onBack` exactly once,
 * so a press must not be handled twice.
 */
import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { AnswerRows } from './AnswerRows';

test('the phone’s back key leads from the answers to the result, as the arrow does', async () => {
  const onBack = jest.fn();
  await onPhone(<AnswerRows title="All ten" rows={[]} onBack={onBack} />);
  expect(screen.getByText('All ten')).toBeTruthy();
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(onBack).toHaveBeenCalledTimes(1);
});
