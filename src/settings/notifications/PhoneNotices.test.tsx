/*
 * Checks which rows PhoneNotices shows for each mix of phone permission, registration state and
 * build. The push module's functions are spied on, while its registration store is real and is set
 * directly. Rows are found by their label, which is the title and the detail joined by a comma.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import * as push from '@/core/push/push';
import type { RegStatus } from '@/core/push/pushRules';
import type { PushPermission } from '@/platform/pushToken';
import { PhoneNotices } from './PhoneNotices';

const built = jest.spyOn(push, 'pushBuilt');
const register = jest.spyOn(push, 'registerPush').mockResolvedValue(true);
const fullScreen = jest.spyOn(push, 'fullScreenCallsAllowed');
const asked = jest.spyOn(push, 'osStatus');

/**
 * Sets the answers before rendering, because the component reads them as it mounts.
 */
async function show(status: PushPermission['status'], canAskAgain: boolean, registered: RegStatus = { state: 'ok' }) {
  asked.mockResolvedValue({ status, canAskAgain });
  push.usePushReg.setState({ status: registered });
  await render(<PhoneNotices />);
}

beforeEach(() => {
  built.mockReturnValue(true);
  fullScreen.mockReturnValue(true);
  // Mounting can register too, so calls left from an earlier test would spoil the exact count
  // below.
  register.mockClear();
});

test.each<[PushPermission['status'], boolean, RegStatus, string]>([
  ['granted', true, { state: 'ok' }, 'Registered ✓, This phone gets calls, DMs and invites.'],
  ['granted', true, { state: 'working' }, 'Registering this phone…'],
  ['undetermined', true, { state: 'idle' }, 'Turn on notifications, Calls, DMs and invites even when the app is closed'],
  ['denied', false, { state: 'idle' }, 'Notifications are blocked, Open phone settings to allow them'],
])('%s (may ask: %s), %j', async (status, canAskAgain, registered, row) => {
  await show(status, canAskAgain, registered);
  expect(await screen.findByLabelText(row)).toBeTruthy();
});

test('a failed registration says why and tries again by force', async () => {
  await show('granted', true, { state: 'failed', reason: 'offline' });
  await fireEvent.press(await screen.findByLabelText("Couldn't register this phone, no connection. Tap to retry"));
  // The first call comes from mounting, since the phone is allowed but not registered. The second
  // is the tap, with `true` to force it. Both pass null, as nobody is signed in.
  expect(register.mock.calls).toEqual([[null], [null, true]]);
});

test('a build without notices still lets calls fill the screen', async () => {
  built.mockReturnValue(false);
  fullScreen.mockReturnValue(false);
  await show('granted', true);
  expect(await screen.findByText('Full-screen incoming calls')).toBeTruthy();
  expect(screen.getByText('Push is not set up in this build')).toBeTruthy();
});
