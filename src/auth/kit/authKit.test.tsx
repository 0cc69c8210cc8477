/*
 * Checks the cues and busy state of AuthButton and the reveal and error handling of AuthField. A
 * mock takes the place of the sound player, so cues can be counted.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { setSfxImpl } from '@/ui/sound/sfx';
import { AuthButton } from './AuthButton';
import { AuthField } from './AuthField';
import { AUTH_PALETTES } from './authTheme';

const play = jest.fn();
setSfxImpl({ play });
// Starts each test with no recorded cues and a clock one minute ahead of the real one. Real timers
// return afterwards, so the minutes don't add up.
beforeEach(() => {
  play.mockClear();
  jest.useFakeTimers({ now: Date.now() + 60_000 });
});
afterEach(() => jest.useRealTimers());

test('a button gives its cue unless it is silent, and none while it works', async () => {
  const onPress = jest.fn();
  await render(<AuthButton label="Go" onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Go' }));
  // The default kind is primary, so this is the confirm cue.
  expect(play.mock.calls).toEqual([['pop', 0.7]]);

  jest.advanceTimersByTime(300);
  await render(<AuthButton label="Hush" silent onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Hush' }));
  await render(<AuthButton label="Busy" loading onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Busy', busy: true, disabled: true }));
  // The spinner replaces the label, which lives on only as the accessible name.
  expect(screen.queryByText('Busy')).toBeNull();
  // Two presses arrive, from Go and Hush, but only Go made a sound.
  expect([play.mock.calls.length, onPress.mock.calls.length]).toEqual([1, 2]);
});

test('a password shows itself on request, and an error stands in for the hint', async () => {
  const field = (error?: string) => <AuthField label="Password" password hint="Strength: Weak" error={error} />;
  const { rerender } = await render(field());
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(true);
  await fireEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(false);
  // Serves as a check by itself, since getByRole throws when nothing matches.
  screen.getByRole('button', { name: 'Hide password' });

  screen.getByText('Strength: Weak');
  await rerender(field('Too short'));
  expect(screen.queryByText('Strength: Weak')).toBeNull();
  expect(StyleSheet.flatten(screen.getByRole('alert').props.style).color).toBe(AUTH_PALETTES.light.danger);
});
