import { act, screen } from '@testing-library/react-native';
import { create } from 'zustand';
import { onPhone } from '@/ui/onPhone';
import { parseView } from '../squadView';
import { ProposalToast } from './ProposalToast';

const activity = { id: 'g', game: 'ludo', code: 'LUDOAB', title: 'Ludo', emoji: '🎲', startedBy: { id: 'ana', name: 'ana' }, proposal: true };
const view = parseView({ code: 'CHAISS', name: 'Chai Gang', members: [{ id: 'ana', name: 'ana' }, { id: 'bir', name: 'bir' }], activity })!;
const useEnded = create(() => false);

function Toast() {
  const ended = useEnded();
  return <ProposalToast activity={view.activity!} view={view} docked={false} replace={ended} idle={ended} />;
}

test('a call to the next game that was missed while another one ran comes again on its result', async () => {
  jest.useFakeTimers();
  const join = () => screen.queryByRole('button', { name: 'Join Ludo' });
  await onPhone(<Toast />);
  expect(join()).toBeTruthy();
  await act(() => jest.advanceTimersByTime(11_000));
  expect(join()).toBeNull();
  await act(() => useEnded.setState(true));
  await act(() => jest.advanceTimersByTime(50_000));
  expect(join()).toBeTruthy();
  jest.useRealTimers();
});
