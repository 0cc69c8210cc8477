import { GRANTED, REFUSED, type Permission } from './permission';

/** How a browser lets a page at the camera and the microphone. */
type MediaDevice = 'camera' | 'microphone';

export async function devicePermission(device: MediaDevice): Promise<Permission> {
  if (!navigator.mediaDevices) return REFUSED;
  try {
    const { state } = await navigator.permissions.query({ name: device as PermissionName });
    return { granted: state === 'granted', canAskAgain: state !== 'denied' };
  } catch {
    return { granted: false, canAskAgain: true }; // Some browsers tell only when asked for the device itself.
  }
}

export async function askDevice(device: MediaDevice): Promise<Permission> {
  try {
    closeStream(await navigator.mediaDevices.getUserMedia(device === 'camera' ? { video: true } : { audio: true }));
    return GRANTED;
  } catch {
    return devicePermission(device);
  }
}

export function closeStream(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}
