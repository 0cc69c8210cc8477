import { sendFrame, type SocketSlot } from '@/core/live/roomSocket';

/** What the phone itself says over the inbox's connection. */

const TYPING_AGAIN_MS = 3000;
/** The peer's mark has run out by itself after this. */
const TYPING_STOP_MS = 6000;

export const inboxSocket: SocketSlot = { current: null };

/** Whether it was written: nothing waits for a lost connection. */
export const sendInbox = (frame: object): boolean => sendFrame(inboxSocket, frame);

let lastStart: { peerId: string; at: number } | null = null;

/** For every change of the text that somebody is writing; `typing` is false when it is blank. */
export function sendTyping(peerId: string, typing: boolean): void {
  const now = Date.now();
  const since = lastStart?.peerId === peerId ? now - lastStart.at : Infinity;
  if (typing) {
    if (since >= TYPING_AGAIN_MS && sendInbox({ type: 'dm_typing', to: peerId })) lastStart = { peerId, at: now };
    return;
  }
  if (since === Infinity) return;
  lastStart = null;
  if (since < TYPING_STOP_MS) sendInbox({ type: 'dm_typing', to: peerId, stop: true });
}
