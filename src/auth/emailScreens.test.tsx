/*
 * Renders the three e-mail screens with the router, the route parameters and the e-mail actions
 * replaced by mocks. Each test fills the parameters through open, decides what the actions answer,
 * then presses buttons by their accessible names and looks at the texts and at the router calls.
 * Time is faked, so countdowns and delayed navigation move only when a test advances the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { CheckYourEmail } from './CheckYourEmail';
import { EnterCode } from './EnterCode';
import { ForgotPassword } from './ForgotPassword';

/**
 * The names start with "mock" because Jest hoists jest.mock above the other code and lets its
 * factory use outer variables only with that prefix.
 */
const mockRouter = { push: jest.fn(), replace: jest.fn(), dismissTo: jest.fn(), canGoBack: () => false };
const mockParams: Record<string, string> = {};
// Keeps the rest of the real module and replaces just the navigation and the parameters.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => mockRouter,
  router: mockRouter,
  useLocalSearchParams: () => mockParams,
}));
jest.mock('./emailActions', () => ({
  resendFor: jest.fn(),
  sendResetLink: jest.fn(),
  sendMagicLink: jest.fn(),
  verifyEmailCode: jest.fn(),
}));
/**
 * The same mock functions that the screens call, typed so that tests can set their answers.
 */
const actions = jest.requireMock('./emailActions') as Record<string, jest.Mock>;

const OK = { ok: true };
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Empties and refills the one object, since the mocked hook hands out that very object; leftovers
 * of an earlier test would otherwise remain.
 */
const open = (params: Record<string, string>) => {
  for (const name of Object.keys(mockParams)) delete mockParams[name];
  Object.assign(mockParams, params);
};
beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the calls but not the answers that were set, so a test should set the answers it
  // relies on.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('an e-mail can be sent again after a minute; a refused one starts no new minute', async () => {
  // A purpose the screen doesn't know is treated as 'magic', as the resend below shows.
  open({ email: 'riya@example.com', purpose: 'unheard of' });
  await render(<CheckYourEmail />);
  screen.getByText('Send again in 60s');
  // One second short of the minute: the button is there but its press does nothing.
  await act(() => jest.advanceTimersByTime(59_000));
  await press('Send again, available in 1 seconds');
  expect(actions.resendFor).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(1000));

  // After a refusal the button can be pressed again at once, and no countdown appears.
  actions.resendFor!.mockResolvedValue({ ok: false, error: 'Too many tries.' });
  await press('Send the email again');
  expect(actions.resendFor).toHaveBeenCalledWith('magic', 'riya@example.com');
  screen.getByText('Too many tries.');
  screen.getByText('Send it again');

  // A successful send starts the full 60 seconds again.
  actions.resendFor!.mockResolvedValue(OK);
  await press('Send the email again');
  screen.getByText('Sent again. The newest email is the one that works.');
  screen.getByText('Send again in 60s');
});

test('whoever the code has signed in is led home once: by the gate, or from the screen that it left open', async () => {
  open({ email: 'riya@example.com', purpose: 'signup' });
  // The answer has no route, so the screen has to choose home by itself.
  actions.verifyEmailCode!.mockResolvedValue(OK);
  // Two rounds: in the first the screen stays mounted, in the second it is gone before the clock
  // moves, as if the gate had already led the user on.
  for (const gateWasFaster of [false, true]) {
    const { unmount } = await render(<EnterCode />);
    await fireEvent.changeText(screen.getByLabelText('6-digit code'), '123456');
    await press('Sign me in');
    if (gateWasFaster) await unmount();
    // Gives the delayed step home time to happen before the calls are counted.
    await act(() => jest.advanceTimersByTime(1000));
    expect(mockRouter.replace.mock.calls).toEqual(gateWasFaster ? [] : [['/']]);
    // Without this the second round would still see the call of the first.
    mockRouter.replace.mockClear();
    await unmount();
  }
});

test('a code is checked once it is complete, and leads on', async () => {
  open({ email: 'riya@example.com', purpose: 'reset' });
  await render(<EnterCode />);
  const field = screen.getByLabelText('6-digit code');
  // Five digits once the spaces are gone, so the press brings a hint instead of a request.
  await fireEvent.changeText(field, '12 34 5');
  await press('Continue');
  screen.getByText('Type the 6-digit code from the email.');
  expect(actions.verifyEmailCode).not.toHaveBeenCalled();

  actions.verifyEmailCode!.mockResolvedValue({ ok: true, route: { to: 'set-password' } });
  // The spaces are dropped on the way, and the action receives '123456'.
  await fireEvent.changeText(field, '12 34 56');
  await press('Continue');
  expect(actions.verifyEmailCode).toHaveBeenCalledWith('riya@example.com', '123456', 'reset');
  expect(mockRouter.replace).toHaveBeenCalledWith('/set-password');
});

test('without an address there is nothing to check', async () => {
  open({});
  await render(<EnterCode />);
  screen.getByText('Go back and enter your email first.');
  expect(screen.getByRole('button', { name: 'Sign me in' })).toBeDisabled();
});

test('a forgotten password: one of the two e-mails goes out, to the tidied address', async () => {
  open({});
  await render(<ForgotPassword />);
  // The field is still empty, which gives a hint and sends nothing.
  await press('Send reset link');
  screen.getByText('Type the email you signed up with.');

  let finish = (_answer: object) => {};
  // Leaves the first request hanging, so that the second button is pressed while it is still under
  // way.
  actions.sendResetLink!.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  await fireEvent.changeText(screen.getByLabelText('Email address'), ' Riya@Example.com ');
  await press('Send reset link');
  await press('Just email me a sign-in link');
  expect(actions.sendMagicLink).not.toHaveBeenCalled();
  // The address is locked meanwhile, so it can't differ from the one being mailed.
  expect(screen.getByLabelText('Email address').props.editable).toBe(false);
  await act(async () => finish(OK));
  // The next screen gets the address trimmed and in lower case, not as it was typed.
  expect(mockRouter.replace).toHaveBeenCalledWith({
    pathname: '/(auth)/check-email',
    params: { email: 'riya@example.com', purpose: 'reset' },
  });
});

test('whoever has left meanwhile stays where they are', async () => {
  let key = 'forgot';
  // Poses as the navigation state and reads key at each call, so a later change is noticed.
  navigationRef.current = { getCurrentRoute: () => ({ key }) } as unknown as typeof navigationRef.current;
  open({ email: 'riya@example.com' });
  await render(<ForgotPassword />);
  // The user moves to another screen while the e-mail is being sent; the answer must then not
  // replace that screen.
  actions.sendMagicLink!.mockImplementation(async () => {
    key = 'sign-in';
    return OK;
  });
  await press('Just email me a sign-in link');
  expect(mockRouter.replace).not.toHaveBeenCalled();
  // The ref is shared by the whole module, so it is put back for later tests.
  navigationRef.current = null;
});
