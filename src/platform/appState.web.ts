/*
 * Derives the phase from the page's visibility, so this one never answers inactive.
 */
import type { AppPhase } from './appState';

export const appState = (): AppPhase =>
  typeof document !== 'undefined' && document.visibilityState === 'hidden' ? 'background' : 'active';

/** Returns the release of the listener. */
export function onAppState(listener: (state: AppPhase) => void): () => void {
  // Without a document nothing can change, so the release has nothing to undo.
  if (typeof document === 'undefined') return () => {};
  const changed = () => listener(appState());
  document.addEventListener('visibilitychange', changed);
  return () => document.removeEventListener('visibilitychange', changed);
}
