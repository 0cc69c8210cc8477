import { storage } from '@/platform/storage';

const key = (uid: string) => `settings.genderPrompt.dismissed.v1.${uid}`;

export function isPromptDismissed(uid: string): boolean {
  try {
    return storage.getItem(key(uid)) === '1';
  } catch {
    return false;
  }
}

export function dismissPrompt(uid: string): void {
  try {
    storage.setItem(key(uid), '1');
  } catch {
    // It asks once more.
  }
}
