import { router } from 'expo-router';
import { HOME } from './authPaths';

const GATE_MS = 50;

/** Back to the start, where the gate routes whoever has just signed in; it may have done so already. */
export function goHomeSoon(): void {
  setTimeout(() => {
    try {
      router.replace(HOME);
    } catch {
      // The gate was faster, and this navigator is gone.
    }
  }, GATE_MS);
}
