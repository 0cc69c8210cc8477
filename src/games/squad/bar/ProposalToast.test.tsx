/*
 * Runs the proposal card on fake timers to check how long it stays when the screen behind it
 * changes between busy and idle. A small store plays that screen: tests change its page and ended
 * flag while the card stays mounted, because the card remembers its first page and its phase.
 */
import { act, screen } from '@testing-library/react-native';
import { create } from 'zustand';
import { onPhone } from '@/ui/onPhone';
import { parseView } from '../squadView';
import { ProposalToast } from './ProposalToast';

const activity = { id: 'g', game: 'ludo', code: 'LUDOAB', title: 'Ludo', emoji: '🎲', startedBy: { id: 'ana', name: 'ana' }, proposal: true };
const view = parseView({ code: 'CHAISS', name: 'Chai Gang', members: [{ id: 'ana', name: 'ana' }, { id: 'bir', name: 'bir' }], activity })!;
/**
 * Each test sets this before rendering, so nothing leaks over from the one before.
 */
const useScreen = create(() => ({ page: '/boxes/ABCDEF', ended: false }));

function Toast() {
  const { page, ended } = useScreen();
  // Undocked, so the short stay is 10 seconds. The ended flag stands for a result and feeds both
  // replace and idle.
  return <ProposalToast activity={view.activity!} view={view} docked={false} replace={ended} page={page} idle={ended} />;
}

test.each([
  ['that was missed while another one ran comes again on its result', '/boxes/ABCDEF', true],
  ['that has run out stays away from a lobby that is opened later', '/couples-room/GHJKLM', false],
])('a call to the next game %s', async (_, page, again) => {
  useScreen.setState({ page: '/boxes/ABCDEF', ended: false });
  jest.useFakeTimers();
  const join = () => screen.queryByRole('button', { name: 'Join Ludo' });
  await onPhone(<Toast />);
  expect(join()).toBeTruthy();
  // One second past the short stay, so the Join button must be gone.
  await act(() => jest.advanceTimersByTime(11_000));
  expect(join()).toBeNull();
  await act(() => useScreen.setState({ page, ended: true }));
  // Still inside the 60 seconds at rest: a card that came back on the same page is there, and one
  // on another page stayed away.
  await act(() => jest.advanceTimersByTime(50_000));
  expect(join() !== null).toBe(again);
  jest.useRealTimers();
});

test('a call to the next game leaves a room in time that was still opening when it came', async () => {
  useScreen.setState({ page: '/xox/ABCDEF', ended: true });
  jest.useFakeTimers();
  await onPhone(<Toast />);
  await act(() => jest.advanceTimersByTime(1_000));
  await act(() => useScreen.setState({ ended: false }));
  expect(screen.getByRole('button', { name: 'Join Ludo' })).toBeTruthy();
  // The stay starts afresh when the room turns busy, so this is the full 10 seconds from that
  // moment, not from the mount.
  await act(() => jest.advanceTimersByTime(10_000));
  expect(screen.queryByRole('button', { name: 'Join Ludo' })).toBeNull();
  jest.useRealTimers();
});
