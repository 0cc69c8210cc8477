import type { DmPeer } from '@/core/records/conversation';

type StartCall = (peer: Pick<DmPeer, 'id' | 'username'>, video: boolean) => unknown;

let startCall: StartCall | null = null;

/** Calls plug in here at start-up; without them no chat offers one. */
export const plugCalls = (start: StartCall): void => {
  startCall = start;
};

export const callStarter = (): StartCall | null => startCall;
