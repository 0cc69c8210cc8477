/*
 * Checks that a cup chosen just before a new deal opens no card on the new board, and that a
 * half-written dare is shown only to the one writing it. The 3D stage is mocked, so the first test
 * picks a cup by calling the handler that CupRoulette passes to it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { confirmCouplesAge, syncAgeGates } from '@/core/people/ageGate';
import { storage } from '@/platform/storage';
import { onPhone } from '@/ui/onPhone';
import { CupRoulette } from './CupRoulette';
import { WriteDares } from './WriteDares';

/**
 * Jest lifts jest.mock above the other code and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
let mockPick: (cup: number) => void;
jest.mock('@/games/stage3d/cups/CupStage', () => ({ CupStage: ({ onPick }: { onPick: typeof mockPick }) => ((mockPick = onPick), null) }));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));
jest.mock('@/games/frames/useCanvasRound', () => ({ useCanvasRound: () => null }));

test('a cup that was still rising opens no card once new ones are dealt', async () => {
  jest.useFakeTimers();
  syncAgeGates('1995-01-01');
  confirmCouplesAge();
  storage.setItem('couples.names', '["Zoya","Kabir"]');
  storage.setItem('couples.c2.consent.v1', '{"v":1,"day":"2026-01-01"}');
  storage.setItem('couples.afterdark.consent.v1', '{"safe":"jalebi","bounds":[]}');
  await onPhone(<CupRoulette />);
  await act(() => jest.advanceTimersByTimeAsync(600));
  await act(() => mockPick(2));
  await fireEvent.press(screen.getByRole('button', { name: 'Hide a dare of your own' }));
  // Longer than the 950 ms a chosen cup takes to become a card, so a timer left running would have
  // fired while the dare is being written.
  await act(() => jest.advanceTimersByTimeAsync(1200));
  await fireEvent.press(screen.getByRole('button', { name: 'Shuffle them in' }));
  expect(screen.queryByText(/this one is yours/)).toBeNull();
  jest.useRealTimers();
});

test('a dare that is begun but not sealed stays hidden from whoever writes next', async () => {
  const typing = () => screen.getByLabelText('Your dare').props.value;
  // `onChange` does nothing and `dares` stays empty, so the text that comes back can only be a
  // draft kept inside WriteDares.
  await onPhone(<WriteDares names={['Zoya', 'Kabir']} dares={[[], []]} onChange={() => {}} onDone={() => {}} />);
  await fireEvent.changeText(screen.getByLabelText('Your dare'), 'Sing for me');
  await fireEvent.press(screen.getByLabelText('Kabir writes'));
  expect(typing()).toBe('');
  await fireEvent.press(screen.getByLabelText('Zoya writes'));
  expect(typing()).toBe('Sing for me');
});
