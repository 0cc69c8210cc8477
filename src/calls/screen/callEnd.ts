import { callDurationLabel } from '@/chat/messages/callLines';
import { pendingMessage } from '@/chat/messages/messageList';
import { dmOutbox } from '@/chat/screens/outbox';
import { fullScreenCallsAllowed, openFullScreenSettings } from '@/core/push/push';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toast';
import { callUi, type CallSession, useCallStore } from '../callStore';
import { callHistoryText, type EndReason } from '../rules/callPhase';
import { leaveCallRoute } from './callRoute';

const SOON_MS = 250;
/** Long enough to read why. */
const LATER_MS = 900;
const OFFER_MS = 1500;

let offered = false;

/** Once in a run of the app. */
async function askFullScreenCalls(): Promise<void> {
  if (offered || fullScreenCallsAllowed()) return;
  offered = true;
  const toSettings = await sheet.confirm({
    title: 'Let calls ring on your lock screen',
    message: 'Allow full-screen calls so a friend calling you fills the screen, even when the phone is locked.',
    confirmLabel: 'Open Settings',
    cancelLabel: 'Not now',
  });
  if (toSettings) await openFullScreenSettings();
}

function tell(reason: EndReason, durationMs: number): void {
  if (reason === 'declined') return toast.info('Busy right now. Try again later?');
  if (reason === 'no-answer') return toast.info('No answer.');
  if (reason === 'failed') return toast.err('Call dropped. Check your network and try again.');
  toast.info(durationMs > 0 ? `Call ended · ${callDurationLabel(durationMs)}` : 'Call ended');
}

interface CallEnds {
  /** The user; null once they have signed out. */
  me: { id: string; username: string } | null;
  peerId: string | null;
}

/** What follows a call: its line in the chat, written by who called, a word to the user, and the way back. */
export function finishCall({ code, role, video }: CallSession, { me, peerId }: CallEnds, reason: EndReason, durationMs: number): void {
  callUi.ended();
  const line = role === 'caller' ? callHistoryText({ video, reason, durationMs }) : null;
  if (line && me && peerId) void dmOutbox.deliver(peerId, pendingMessage(line, me));
  tell(reason, durationMs);
  setTimeout(
    () => {
      // Another call may have begun meanwhile.
      if (useCallStore.getState().session?.code !== code) return;
      leaveCallRoute();
      callUi.clear();
    },
    reason === 'hangup' || reason === 'remote-hangup' ? SOON_MS : LATER_MS,
  );
  setTimeout(() => void askFullScreenCalls(), OFFER_MS);
}
