import { sameUser } from '@/core/records/post';
import { isRecord, list, str } from '@/core/records/readers';

/** How long a ring lasts. */
export const RING_TIMEOUT_MS = 45_000;
/** A phone may only just have been opened, or be on a new line. */
export const RING_EVERY_MS = 4000;
/** How long media may be gone. */
export const RECONNECT_GIVE_UP_MS = 30_000;

const RESTART_EVERY_MS = 6000;

interface OfferQuestion {
  signalingState: string;
  makingOffer: boolean;
  /** Gives way when both sides offer at once. */
  polite: boolean;
}

export function offerDecision({ signalingState, makingOffer, polite }: OfferQuestion): 'apply' | 'rollback' | 'ignore' {
  if (!makingOffer && signalingState === 'stable') return 'apply';
  if (!polite) return 'ignore';
  return signalingState === 'have-local-offer' ? 'rollback' : 'apply';
}

export const answerApplies = (signalingState: string): boolean => signalingState === 'have-local-offer';

interface IceQuestion {
  ice: string;
  lostForMs: number;
  sinceLastRestartMs: number;
  signaled: boolean;
}

/** A moment's loss heals by itself; without the socket nobody would hear of a restart. */
export function iceAction({ ice, lostForMs, sinceLastRestartMs, signaled }: IceQuestion): 'restart' | 'wait' {
  const broken = ice === 'failed' || (ice === 'disconnected' && lostForMs >= 3000);
  return broken && signaled && sinceLastRestartMs >= RESTART_EVERY_MS ? 'restart' : 'wait';
}

/** Whether somebody besides us is on the call, by what the server tells of it. */
export const peerConnected = (state: unknown, ownId: string | null): boolean =>
  isRecord(state) && list(state.members, (member) => member).some(({ id, connected }) => connected === true && !sameUser(str(id), ownId));

/** The server closes with these when the call is over, or was never ours. */
const FINAL_CODES = [1000, 4403, 4404, 4410];

interface CloseQuestion {
  code: number;
  /** It was the socket in use. */
  current: boolean;
  ended: boolean;
}

export function onSocketClose({ code, current, ended }: CloseQuestion): 'end' | 'reconnect' | 'nothing' {
  if (ended || !current) return 'nothing';
  return FINAL_CODES.includes(code) ? 'end' : 'reconnect';
}

/** Runs tasks one after another, in their order; one that fails doesn't hold up the next. */
export function serialQueue(onError: (error: unknown) => void): (task: () => unknown) => void {
  let last: Promise<unknown> = Promise.resolve();
  return (task) => {
    last = last.then(task).catch(onError);
  };
}
