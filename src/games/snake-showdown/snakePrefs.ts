import { choice, flag, persistedStore } from '@/core/persistedStore';
import { storage } from '@/platform/storage';

/** Whether the arena can be offered in 3D at all. */
export const SNAKE_3D_ENABLED: boolean = true;

export type SteerScheme = 'stick' | 'point';

interface SnakePrefs {
  scheme: SteerScheme;
  lefty: boolean;
  doubleTap: boolean;
  tutorialSeen: boolean;
  view3d: boolean;
}

const SCHEME = 'ss.scheme';
const STICK_KNOWN = 'ss.scheme.stickDefault.v1';

/** Pointing was the default once. Whoever had it gets the stick one time, and keeps what they choose from then on. */
export function resolveScheme(stored: string | null, known: boolean): { scheme: SteerScheme; write: boolean } {
  return { scheme: known && stored === 'point' ? 'point' : 'stick', write: !known };
}

function settleScheme(): void {
  try {
    if (!resolveScheme(storage.getItem(SCHEME), storage.getItem(STICK_KNOWN) === '1').write) return;
    storage.setItem(SCHEME, 'stick');
    storage.setItem(STICK_KNOWN, '1');
  } catch {
    // The stick it is, until the app closes.
  }
}

settleScheme();

/** How somebody likes to hold their snake. */
export const useSnakePrefs = persistedStore<SnakePrefs>({
  scheme: choice<SteerScheme>(SCHEME, 'stick', (text): text is SteerScheme => text === 'stick' || text === 'point'),
  lefty: flag('ss.lefty', false),
  doubleTap: flag('ss.doubleTap', true),
  tutorialSeen: flag('ss.tutorial', false),
  view3d: flag('ss.view3d', true),
});
