/*
 * Walks through the after-dark shell as people would and checks who gets to the game inside and
 * with which agreement. Storage is real enough to outlast an unmount, so a second mount shows what
 * was kept, and for whom.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { confirmCouplesAge, syncAgeGates } from '@/core/people/ageGate';
import { bringBackPersonal, setAsidePersonal, setPersonalKeys } from '@/core/session/personalKeys';
import { storage } from '@/platform/storage';
import { onPhone } from '@/ui/onPhone';
import { game } from '../game';
import { AfterDarkShell } from './AfterDarkShell';

// Leaving is not tested here, so the guard is swapped for one that does nothing.
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

/**
 * The child prints what the shell hands to it, so its text proves both that the game opened and
 * what was agreed.
 */
const shell = () =>
  onPhone(
    <AfterDarkShell title="Sealed Cards">
      {({ safe, bounds }) => <Text>{`Playing with ${safe}, without ${bounds.join(' and ')}`}</Text>}
    </AfterDarkShell>,
  );
const press = async (name: string | RegExp) => {
  await act(() => jest.advanceTimersByTime(300));
  await fireEvent.press(screen.getByRole('button', { name }));
};
/**
 * Born on the first of January, so the age is already reached on whatever day the test runs.
 */
const born = (age: number) => syncAgeGates(`${new Date().getFullYear() - age}-01-01`);

beforeEach(() => {
  jest.useFakeTimers();
  storage.clear();
  // Tells the session which keys belong to a person; setting aside and bringing back below rely on
  // it.
  setPersonalKeys(game.stored!);
});
afterEach(() => jest.useRealTimers());

test('nobody under 18 comes in, whatever they said before', async () => {
  // The confirmation comes first, so the age that follows has to overrule it.
  confirmCouplesAge();
  born(15);
  await shell();
  expect(screen.getByText('This corner is 18+ only')).toBeTruthy();
  expect(screen.queryByText(/Playing|Consent|continue/)).toBeNull();
});

test('what two people agreed on holds for them, and for nobody else on the phone', async () => {
  born(25);
  const first = await shell();
  await press('Next');
  await press('Next');
  await press('We both understand. Continue');

  await fireEvent.changeText(screen.getByLabelText('Safe word'), '  jalebi ');
  await press('No touch tasks');
  await press('No confessions');
  // Looks at the button before each tick, so one box left open is enough to keep it disabled.
  for (const box of screen.getAllByRole('checkbox')) {
    expect(screen.getByRole('button', { name: 'Start playing' })).toBeDisabled();
    await fireEvent.press(box);
  }
  await press('Start playing');
  expect(screen.getByText('Playing with jalebi, without touch and confess')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Safe word jalebi. Pauses the game' })).toBeTruthy();
  await first.unmount();

  setAsidePersonal('zoya');
  born(25);
  const next = await shell();
  expect(screen.getByText('Green, Yellow, Red')).toBeTruthy();
  await next.unmount();

  // The second person's keys are put away under their own name before the first person's return.
  setAsidePersonal('kabir');
  bringBackPersonal('zoya');
  await shell();
  expect(screen.getByText('Playing with jalebi, without touch and confess')).toBeTruthy();
});
