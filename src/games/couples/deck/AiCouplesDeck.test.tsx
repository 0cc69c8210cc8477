/*
 * Plays a deck for two from the start button to the result, with names, age and consent set up
 * beforehand. It follows one card on which both have to pick, and checks that a card against the
 * stored boundaries is left out.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { syncAgeGates } from '@/core/people/ageGate';
import { findGame } from '@/games/catalogue/launchGames';
import { storage } from '@/platform/storage';
import { onPhone } from '@/ui/onPhone';
import { AiCouplesDeck } from './AiCouplesDeck';

jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));
// Only the headline is drawn, which is enough to read the number of matches. `require` is called
// inside because Jest lifts mocks above the imports.
jest.mock('@/games/results/ResultScreen', () => ({
  ResultScreen: ({ hero }: { hero: { headline: string } }) => require('react').createElement(require('react-native').Text, null, hero.headline),
}));

const press = async (name: string) => {
  // Fake timers stand still by themselves, so time is moved on before each press.
  await act(() => jest.advanceTimersByTime(300));
  await fireEvent.press(screen.getByRole('button', { name }));
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a pick stays hidden until both have picked, and what was ruled out is never dealt', async () => {
  syncAgeGates('1995-01-01');
  storage.setItem('couples.names', '["Zoya","Kabir"]');
  storage.setItem('couples.c2.consent.v1', '{"v":1,"day":"2026-01-01"}');
  // The `touch` boundary is what removes the dare below.
  storage.setItem('couples.afterdark.consent.v1', '{"safe":"jalebi","bounds":["touch"]}');
  const cards = [
    { prompt: 'Hills or sea?', answer: '', difficulty: 1, format: 'would_you_rather', options: ['Hills', 'Sea'] },
    { prompt: 'Hold hands', answer: '', difficulty: 1, format: 'dare' },
  ] as const;
  await onPhone(<AiCouplesDeck spec={{ ...findGame('twotruths')!.spec, title: 'Us', rounds: 5, cards }} />);
  await press('Start');
  // Two cards went in and five rounds were asked for, but one card is left after the boundaries.
  expect(screen.getByText('Card 1 of 1')).toBeTruthy();
  await press('Zoya picks Sea');
  // Both options of Zoya's row are masked, while Kabir's still show their text.
  expect(screen.getAllByText('•••')).toHaveLength(2);
  expect(screen.getByRole('button', { name: 'Next card' })).toBeDisabled();
  await press('Kabir picks Sea');
  expect(screen.queryByText('•••')).toBeNull();
  expect(screen.getByText('Same pick')).toBeTruthy();
  await press('Next card');
  expect(screen.getByText('1 sweet match')).toBeTruthy();
});
