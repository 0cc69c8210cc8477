/*
 * Reduces React Native's app states to three phases, for one reading or for a listener.
 */
import { AppState } from 'react-native';

export type AppPhase = 'active' | 'inactive' | 'background';

/**
 * Null, undefined and any other state count as active.
 */
const phase = (state?: string | null): AppPhase => (state === 'background' || state === 'inactive' ? state : 'active');

export const appState = (): AppPhase => phase(AppState.currentState);

/** Returns the release of the listener. */
export function onAppState(listener: (state: AppPhase) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(phase(state)));
  return () => subscription.remove();
}
