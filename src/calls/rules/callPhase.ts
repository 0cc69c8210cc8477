import { callDurationLabel } from '@/chat/messages/callLines';

/** How a call ended: by this side, by the other one, or by itself. */
export type EndReason = 'hangup' | 'remote-hangup' | 'declined' | 'no-answer' | 'failed' | 'gone';

export interface CallPhaseState {
  phase: 'outgoing' | 'incoming' | 'connecting' | 'active' | 'reconnecting' | 'ended';
  /** When media first flowed, in ms. */
  startedAt?: number;
  reason?: EndReason;
}

type CallEvent = { type: 'accepted' | 'media-lost' } | { type: 'media-connected'; at: number } | { type: 'end'; reason: EndReason };

export function reduceCall(state: CallPhaseState, event: CallEvent): CallPhaseState {
  const { phase, startedAt } = state;
  if (phase === 'ended') return state;
  switch (event.type) {
    case 'accepted':
      return phase === 'outgoing' || phase === 'incoming' ? { ...state, phase: 'connecting' } : state;
    case 'media-connected':
      return { ...state, phase: 'active', startedAt: startedAt ?? event.at };
    case 'media-lost':
      return phase === 'active' ? { ...state, phase: 'reconnecting' } : state;
    case 'end':
      return { ...state, phase: 'ended', reason: event.reason };
  }
}

const END_TEXTS: Readonly<Record<EndReason, string>> = {
  hangup: 'Call ended',
  'remote-hangup': 'Call ended',
  declined: 'Busy right now',
  'no-answer': 'No answer',
  failed: 'Call dropped',
  gone: 'Call ended',
};

export function phaseLabel({ phase, reason = 'hangup' }: CallPhaseState, video: boolean): string {
  switch (phase) {
    case 'outgoing':
      return 'Ringing…';
    case 'incoming':
      return video ? 'Incoming video call' : 'Incoming call';
    case 'connecting':
      return 'Connecting…';
    case 'reconnecting':
      return 'Reconnecting…';
    case 'active':
      return '';
    case 'ended':
      return END_TEXTS[reason];
  }
}

/** The line under the other side's name; empty while the two talk. `signaled`: the server knows of the call. */
export function statusLine(state: CallPhaseState, { signaled, video }: { signaled: boolean; video: boolean }): string {
  if (state.phase === 'outgoing') return signaled ? 'Ringing…' : 'Calling…';
  return state.phase === 'incoming' ? 'Connecting…' : phaseLabel(state, video);
}

interface FinishedCall {
  video: boolean;
  reason: EndReason;
  durationMs: number;
}

/** The line that a call leaves in the chat of the two, if any. */
export function callHistoryText({ video, reason, durationMs }: FinishedCall): string | null {
  const [icon, kind] = video ? ['🎥', 'Video call'] : ['📞', 'Voice call'];
  if (durationMs > 0) return `${icon} ${kind} · ${callDurationLabel(durationMs)}`;
  if (reason === 'declined') return `${icon} ${kind} · declined`;
  return reason === 'no-answer' || reason === 'hangup' ? `${icon} Missed ${kind.toLowerCase()}` : null;
}
