/*
 * Runs the link screen and the new-password screen against mocked routing, session and recovery,
 * but with the real link inbox. The tests steer the screens through the answers of the mocks, then
 * check texts, navigation and calls. The inbox is shared by the tests in this file, so what one
 * saves there could reach the next.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { unhurried } from '@/ui/onPhone';
import { AuthCallback } from './AuthCallback';
import { authLinkInbox } from './authLinkInbox';
import { SetNewPassword } from './SetNewPassword';

/**
 * Jest lifts the `jest.mock` calls above the imports and lets their factories refer to outer
 * variables only if the names begin with `mock`.
 */
const mockRouter = { replace: jest.fn(), back: jest.fn(), canGoBack: () => true };
const mockSignOut = jest.fn(async () => {});
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useRouter: () => mockRouter, router: mockRouter }));
jest.mock('@/core/session/SessionProvider', () => ({
  useSession: () => ({ session: { user: { email: 'zoya@x.in' } }, signOut: mockSignOut }),
}));
jest.mock('@/platform/incomingLinks', () => ({ firstLink: async () => '/auth-callback?from=launch' }));
jest.mock('./completeAuthLink', () => ({ completeAuthLink: jest.fn() }));
jest.mock('./recovery', () => ({
  hasRecoverySession: jest.fn(() => true),
  // Differs from the address in the session, so the last test can tell which of the two is passed
  // on.
  recoveryEmail: () => 'riya@x.in',
  clearRecovery: jest.fn(),
  saveNewPassword: jest.fn(),
}));
const { completeAuthLink } = jest.requireMock('./completeAuthLink');
const recovery = jest.requireMock('./recovery');
/**
 * Takes the last button of that name, so an earlier one with the same label doesn't get in the
 * way.
 */
const press = (name: string) => fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
// Clears the recorded calls but keeps implementations, so a test must set the answers it relies
// on.
beforeEach(() => jest.clearAllMocks());

test('a link is finished once; a newer one while the screen is open is finished too', async () => {
  completeAuthLink.mockResolvedValue({ to: 'expired', type: 'recovery', message: 'It is old.' });
  await render(<AuthCallback />);
  await screen.findByText(/^It is old\. Email links work once/);
  expect(completeAuthLink.mock.calls[0][0]).toBe('/auth-callback?from=launch');

  // The answer is changed before the newer link is saved, because saving it sets off the next
  // call.
  completeAuthLink.mockResolvedValue({ to: 'home' });
  await act(async () => authLinkInbox.save('/auth-callback?newer'));
  await waitFor(() => expect(mockRouter.replace).toHaveBeenCalledWith('/'));
  // Leaving out the launch link's call, exactly one is left: the newer link was finished once.
  expect(completeAuthLink.mock.calls.map(([link]: [string]) => link).slice(1)).toEqual(['/auth-callback?newer']);

  // On a second mount the launch link is still what `firstLink` returns, yet the call gets null,
  // so the link isn't used again. The invalid result then leads back.
  completeAuthLink.mockResolvedValue({ to: 'invalid' });
  await render(<AuthCallback />);
  await waitFor(() => expect(mockRouter.back).toHaveBeenCalled());
  expect(completeAuthLink.mock.calls.at(-1)[0]).toBeNull();
});

test("before somebody else's link takes over, the user in the app is asked and signed out", async () => {
  const answers: boolean[] = [];
  // Stands for a link of another account: it asks the screen's question and records the answer, so
  // the promise stays open until a button is pressed.
  completeAuthLink.mockImplementation(async (_link: string, ask: (email: string) => Promise<boolean>) => {
    answers.push(await ask('arjun@x.in'));
    return { to: 'ignore' };
  });
  authLinkInbox.save('/auth-callback?a');
  await render(<AuthCallback />);
  await screen.findByText("You're signed in as zoya@x.in. This link is for arjun@x.in.");
  await press('Stay signed in');
  // Staying answers false and signs nobody out; switching, below, answers true and signs out once.
  expect([answers, mockSignOut.mock.calls.length]).toEqual([[false], 0]);

  await act(async () => authLinkInbox.save('/auth-callback?b'));
  await screen.findByText('Switch accounts?');
  await press('Switch account');
  expect([answers, mockSignOut.mock.calls.length]).toEqual([[false, true], 1]);
});

test('a new password is checked, then saved; a reset that ran out asks for a new link', async () => {
  await render(<SetNewPassword />);
  const type = async (password: string, confirm: string) => {
    await fireEvent.changeText(screen.getByLabelText('New password'), password);
    await fireEvent.changeText(screen.getByLabelText('Confirm new password'), confirm);
    await press('Save and sign in');
  };
  await type('long enough', 'different');
  screen.getByText("Passwords don't match.");
  expect(recovery.saveNewPassword).not.toHaveBeenCalled();

  recovery.saveNewPassword.mockResolvedValue({ ok: false, kind: 'same', error: 'Pick a new one.' });
  await type('long enough', 'long enough');
  screen.getByText('Pick a new one.');
  screen.getByLabelText('Password strength: Okay');

  // The fields keep their text, so saving again sends the same password and now meets the expired
  // answer.
  recovery.saveNewPassword.mockResolvedValue({ ok: false, kind: 'expired', error: '' });
  await unhurried();
  await press('Save and sign in');
  await press('Send a new link');
  expect(recovery.clearRecovery).toHaveBeenCalled();
  expect(mockRouter.replace).toHaveBeenCalledWith({ pathname: '/(auth)/forgot', params: { email: 'riya@x.in' } });
});
