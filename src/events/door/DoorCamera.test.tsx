/*
 * Plays somebody who first refused the camera, allows it in the phone's settings and comes back to
 * a working scanner.
 */
import { act, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { DoorCamera } from './DoorCamera';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer names that begin with
 * `mock`. The fields are read at each call, so later changes count.
 */
const mockPhone = { granted: false, phase: 'active', changed: () => {} };
jest.mock('@/platform/camera', () => {
  const answer = async () => ({ granted: mockPhone.granted, canAskAgain: false });
  return { canScanCodes: true, askCamera: answer, cameraPermission: answer, LiveCamera: () => null };
});
jest.mock('@/platform/appState', () => ({
  appState: () => mockPhone.phase,
  onAppState: (listener: () => void) => {
    mockPhone.changed = listener;
    return () => {};
  },
}));
const turn = (phase: string) =>
  act(async () => {
    // The listener gets no argument, so the phase is set before it runs.
    mockPhone.phase = phase;
    mockPhone.changed();
  });

test('whoever allows the camera in the phone’s settings scans at once', async () => {
  await onPhone(<DoorCamera onCode={() => {}} />);
  expect(await screen.findByText('Open settings')).toBeTruthy();
  await turn('background');
  mockPhone.granted = true;
  await turn('active');
  expect(screen.queryByText('Open settings')).toBeNull();
  expect(screen.getByLabelText("Hold a ticket's QR code in the frame")).toBeTruthy();
});
