/*
 * Checks that a follow which succeeds late does not carry the user forward after they have pressed
 * Back.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { BuzzApi } from '@/buzz/BuzzApi';
import { ZereZaz } from '@/buzz/ZereZaz';
import { onPhone } from '@/ui/onPhone';
import { writeDraft } from './onboardingDraft';
import { OnboardingSteps } from './OnboardingSteps';

jest.mock('@/core/session/SessionProvider', () => ({
  useSession: () => ({ session: { user: { id: 'riya' } }, me: null, needsOnboarding: true }),
}));

test('a slow follow moves nobody on who has gone back meanwhile', async () => {
  jest.useFakeTimers();
  // Holds the resolver of the pending request, so the test decides when the follow succeeds: after
  // Back has been pressed.
  let followed = () => {};
  jest.spyOn(BuzzApi, 'follow').mockReturnValue(new Promise((resolve) => (followed = resolve as () => void)));
  jest.spyOn(ZereZaz, 'colleges').mockRejectedValue(new Error('offline'));
  // Index 3 is the college step, opened with a college already picked. Back from it leads to index
  // 2, whose title the last line looks for.
  writeDraft('riya', { step: 3, college: { slug: 'cbit', name: 'CBIT' } });
  await onPhone(<OnboardingSteps />);
  await act(() => jest.advanceTimersByTimeAsync(600));

  await fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  await act(async () => followed());
  screen.getByText('What do you roast best?');
});
