import { attempt, createAudioOwners } from './audioOwners';

export { OWNER_RANK, createAudioOwners } from './audioOwners';
export type { AudioOwner } from './audioOwners';

/** One set of rules for everything that sounds, so that nothing talks over a call or from the background. */

type Callback = () => void;

/** Each stop, and whether it survives a change of screen. */
const stops = new Map<Callback, { keepOnRouteChange: boolean }>();
const routeListeners = new Set<Callback>();
const returnListeners = new Set<Callback>();

let foreground = true;
let modeChanged = false;
let modeHolds = 0;
let releaseCall: Callback | null = null;

const callEach = (callbacks: Iterable<Callback>) => Array.from(callbacks).forEach(attempt);

const audioReturned = () => {
  if (foreground && !callAudioActive()) callEach(returnListeners);
};

export const audioOwners = createAudioOwners({
  schedule: setTimeout,
  clear: clearTimeout,
  onRestore: () => {
    modeChanged = true;
    audioReturned();
  },
});

/** Every player that can be heard registers how to stop it. Returns the removal. */
export function registerAudioStop(stop: Callback, { keepOnRouteChange = false } = {}): () => void {
  stops.set(stop, { keepOnRouteChange });
  return () => void stops.delete(stop);
}

export function onRouteChange(listener: Callback): () => void {
  routeListeners.add(listener);
  return () => void routeListeners.delete(listener);
}

/** The app may sound again: it is back in front, a call ended, or a louder owner let go. */
export function onAudioReturn(listener: Callback): () => void {
  returnListeners.add(listener);
  return () => void returnListeners.delete(listener);
}

export function stopAppAudio(reason: 'all' | 'routeChange' = 'all'): void {
  if (reason !== 'routeChange') {
    callEach(stops.keys());
    return;
  }
  callEach(routeListeners);
  callEach([...stops].filter(([, { keepOnRouteChange }]) => !keepOnRouteChange).map(([stop]) => stop));
}

export function setAudioForeground(inFront: boolean): void {
  const returned = inFront && !foreground;
  foreground = inFront;
  if (!inFront) stopAppAudio();
  if (returned) audioReturned();
}

export const audioIsForeground = (): boolean => foreground;
export const isForegroundState = (appState: string): boolean => appState !== 'background' && appState !== 'inactive';

/** While held, the sound effects leave the platform's audio mode alone. */
export function holdAudioMode(on: boolean): void {
  modeHolds = Math.max(0, modeHolds + (on ? 1 : -1));
}

export function markAudioModeChanged(): void {
  modeChanged = true;
}

/** True once after someone else changed the audio mode, as soon as the sound effects may set theirs again. */
export function takeAudioModeChanged(): boolean {
  if (!modeChanged || modeHolds > 0 || !audioOwners.sfxMayOwnMode()) return false;
  modeChanged = false;
  return true;
}

export const callAudioActive = (): boolean => audioOwners.holds('call');

export function setCallAudio(on: boolean): void {
  if (on === (releaseCall !== null)) return;
  if (on) {
    releaseCall = audioOwners.acquire('call');
    stopAppAudio();
    return;
  }
  const release = releaseCall;
  releaseCall = null;
  release?.();
  modeChanged = true;
}
