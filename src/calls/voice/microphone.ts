import { openAppSettings } from '@/platform/browser';
import { sheet } from '@/ui/layers/sheetQueue';
import { microphoneAllowed } from '../callPermissions';

/** Whether one can be heard. Without an answer one listens. */
export const micOk = (): Promise<boolean> => microphoneAllowed().catch(() => false);

async function offerSettings(): Promise<void> {
  const toSettings = await sheet.confirm({
    title: 'Microphone is off',
    message: 'You can listen, but others will not hear you. Turn on the microphone for Quipzy in Settings to talk.',
    confirmLabel: 'Open Settings',
    cancelLabel: 'Just listen',
  });
  if (toSettings) await openAppSettings().catch(() => {});
}

/** The same, and says so when it was refused. The room doesn't wait for what follows. */
export async function ensureMic(): Promise<boolean> {
  try {
    if (await microphoneAllowed()) return true;
    void offerSettings();
  } catch {
    // As above.
  }
  return false;
}
