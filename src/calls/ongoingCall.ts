/*
 * Keeps the phone's call notice in step with the call by comparing each wanted change with the
 * state last recorded. The exported start, update and stop calls go through run, which lets
 * reduceOngoing work out the new state and the native operations, stores the state in the
 * module-level ongoing and then carries the operations out. Button presses come back the other
 * way, filtered by parseOngoingAction. The window, proximity, permission and haptic calls go to
 * the native module directly and leave that state alone.
 */
import { haptics } from '@/platform/haptics';
import { nativeModule } from '@/platform/nativeModules';

/** The phone's notice of a running call, with its buttons. A build without the module does without. */

interface OngoingInfo {
  name: string;
  code: string;
  video: boolean;
}

type OngoingState = { phase: 'idle' } | { phase: 'running'; info: OngoingInfo; muted: boolean };
type OngoingAction = { type: 'start'; info: OngoingInfo; muted?: boolean } | { type: 'update'; muted: boolean } | { type: 'failed' | 'stop' };
type OngoingOp = ({ type: 'start'; muted: boolean } & OngoingInfo) | { type: 'update'; muted: boolean } | { type: 'stop' };

interface CallModule {
  start(name: string, code: string, video: boolean, muted: boolean): boolean;
  update(muted: boolean): void;
  stop(): void;
  addListener(event: 'onAction', listener: (payload: unknown) => void): { remove: () => void };
  setCallWindow(on: boolean): void;
  setProximity(on: boolean): void;
  requestNotificationPermission(): Promise<unknown>;
  haptic(kind: string): boolean;
}

export const initialOngoing: OngoingState = { phase: 'idle' };
const NAME_MAX = 60;

/** What the phone has to do for a change; nothing where it shows it already. */
export function reduceOngoing(state: OngoingState, action: OngoingAction): { state: OngoingState; ops: OngoingOp[] } {
  const running = state.phase === 'running' ? state : null;
  switch (action.type) {
    case 'start': {
      const { code, video } = action.info;
      if (!code) return { state, ops: [] };
      const info = { name: action.info.name.trim().slice(0, NAME_MAX) || 'Call', code, video };
      // A start that says nothing of mute keeps the mute of the same running call; another code
      // begins unmuted.
      const muted = action.muted ?? (running?.info.code === code && running.muted);
      const same = running?.info.code === code && running.info.name === info.name && running.info.video === video;
      // Handing over to update keeps a repeated start from posting the notice again: equal mute
      // gives no operation, a changed one gives a single update.
      if (same) return reduceOngoing(state, { type: 'update', muted });
      return { state: { phase: 'running', info, muted }, ops: [{ type: 'start', ...info, muted }] };
    }
    case 'update':
      if (!running || running.muted === action.muted) return { state, ops: [] };
      return { state: { ...running, muted: action.muted }, ops: [{ type: 'update', muted: action.muted }] };
    case 'failed':
      // No stop is sent, as the phone refused to show anything. Being idle again lets a later
      // start for the same call go out in full.
      return { state: initialOngoing, ops: [] };
    case 'stop':
      return { state: initialOngoing, ops: running ? [{ type: 'stop' }] : [] };
  }
}

export function parseOngoingAction(payload: unknown): 'mute' | 'hangup' | null {
  // Object() turns null and undefined into an empty object, so the destructuring can't throw on
  // them.
  const { action } = Object(payload) as { action?: unknown };
  return action === 'mute' || action === 'hangup' ? action : null;
}

const module = () => nativeModule<CallModule>('QuipzyCall');
/** Whatever the phone's module refuses, the call goes on. */
function quietly<Result>(ask: () => Result): Result | undefined {
  try {
    return ask();
  } catch {
    return undefined;
  }
}

let ongoing: OngoingState = initialOngoing;

function run(action: OngoingAction): void {
  const { state, ops } = reduceOngoing(ongoing, action);
  // Stored before the native calls: a refused start runs 'failed' from inside the loop, and a
  // later assignment would overwrite that reset with 'running'.
  ongoing = state;
  const native = module();
  for (const op of native ? ops : []) {
    // Only an explicit false from start counts as a refusal. A throw or a missing method gives
    // undefined and leaves the state as running.
    if (op.type === 'stop') quietly(() => native!.stop?.());
    else if (op.type === 'update') quietly(() => native!.update?.(op.muted));
    else if (quietly(() => native!.start?.(op.name, op.code, op.video, op.muted)) === false) run({ type: 'failed' });
  }
}

export const startOngoingCall = ({ muted, ...info }: OngoingInfo & { muted?: boolean }): void => run({ type: 'start', info, muted });
export const updateOngoingCall = ({ muted }: { muted: boolean }): void => run({ type: 'update', muted });
export const stopOngoingCall = (): void => run({ type: 'stop' });

/** The notice's buttons; returns what stops listening. */
export function onOngoingCallAction(listener: (action: 'mute' | 'hangup') => void): () => void {
  const subscription = module()?.addListener?.('onAction', (payload) => {
    const action = parseOngoingAction(payload);
    if (action) listener(action);
  });
  return () => subscription?.remove();
}

export const setCallWindow = (on: boolean): void => quietly(() => module()?.setCallWindow?.(on));
/** Darkens the screen while the phone is held to an ear. */
export const setProximity = (on: boolean): void => quietly(() => module()?.setProximity?.(on));

let asked = false;
export function ensureCallNotificationPermission(): void {
  if (asked) return;
  asked = true;
  // quietly catches only what is thrown at once, so a rejected promise needs its own catch.
  void quietly(() => module()?.requestNotificationPermission?.()?.catch(() => {}));
}

const SECOND_THUD_MS = 130;

export function callHaptic(kind: 'answer' | 'thud'): void {
  // Only a truthy answer ends it here; false, a throw or no module falls back to the general
  // haptics, where a thud is two heavy beats 130 ms apart.
  if (quietly(() => module()?.haptic?.(kind))) return;
  if (kind === 'answer') return haptics.play('success');
  haptics.play('heavy');
  setTimeout(() => haptics.play('heavy'), SECOND_THUD_MS);
}
