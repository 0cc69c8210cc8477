/*
 * Asks for the microphone and camera before a call and answers with a plain yes or no. A refusal
 * also opens a sheet that leads to the settings, without holding up the answer; an error counts as
 * no and shows no sheet.
 */
import { openAppSettings } from '@/platform/browser';
import { askCamera, cameraPermission } from '@/platform/camera';
import { allowed } from '@/platform/permission';
import { recorder } from '@/platform/recorder';
import { sheet } from '@/ui/layers/sheetQueue';

export const microphoneAllowed = () => allowed(() => recorder.permission(), () => recorder.askPermission());
const cameraAllowed = () => allowed(cameraPermission, askCamera);

/** Nobody waits for the answer: the call doesn't begin either way. */
async function offerSettings(what: string, purpose: string): Promise<void> {
  const toSettings = await sheet.confirm({
    title: `Allow the ${what}`,
    message: `Quipzy needs the ${what} for ${purpose}. Turn it on in Settings.`,
    confirmLabel: 'Open Settings',
    cancelLabel: 'Not now',
  });
  if (toSettings) await openAppSettings().catch(() => {});
}

export async function ensureCallPermissions(video: boolean): Promise<boolean> {
  try {
    const microphone = await microphoneAllowed();
    // A voice call passes without the camera being asked for. The camera is asked for even after
    // the microphone was refused, so that one sheet can name both: 'microphone and camera'.
    const camera = !video || (await cameraAllowed());
    if (microphone && camera) return true;
    void offerSettings([!microphone && 'microphone', !camera && 'camera'].filter(Boolean).join(' and '), 'calls');
  } catch {
    // Without an answer there is no permission.
  }
  return false;
}

export async function ensureCameraPermission(): Promise<boolean> {
  try {
    if (await cameraAllowed()) return true;
    void offerSettings('camera', 'video calls');
  } catch {
    // As above.
  }
  return false;
}
