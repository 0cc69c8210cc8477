/*
 * Connects an open group to its live socket and turns the incoming frames into state or calls to
 * handlers. Presence, typing and connection become state, while messages, courts and other events
 * go to the caller. The socket depends only on the group and the connect flag, so new handlers
 * don't cause a reconnect.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { setChatPrivacy, toChatPrivacy } from '@/core/chat/chatPrivacy';
import { connectRoomSocket, sendFrame, type SocketSlot } from '@/core/live/roomSocket';
import { type Message, toMessage } from '@/core/records/message';
import { isObject, num, type Raw, str } from '@/core/records/readers';
import { type ChatLiveEvent, toChatLiveEvent } from './channelEvents';
import { channelLivePath } from './channelRoutes';

const TYPING_SHOWN_MS = 3000;
/**
 * Shorter than the time a typing sign is shown, so somebody who keeps typing is renewed at 2.5
 * seconds, before the sign would fade at 3.
 */
const TYPING_EVERY_MS = 2500;

/** A Roast Court that runs in the group. */
export interface LiveCourt {
  code: string;
  live: boolean;
  phase: string;
}

export interface ChannelLive {
  online: number;
  /** Who typed last. */
  typing: string | null;
  connected: boolean;
  /** For every change of the text that the user is writing. */
  sendTyping: () => void;
}

const QUIET = { online: 0, typing: null, connected: false };

/** Keeps an open group live. The newest handlers are called, whenever they change. */
export function useLive(
  channelId: string,
  connect: boolean,
  onMessage: (message: Message) => void,
  onCourt?: (court: LiveCourt) => void,
  onEvent?: (event: ChatLiveEvent) => void,
): ChannelLive {
  const [state, setState] = useState<Omit<ChannelLive, 'sendTyping'>>(QUIET);
  const slot = useRef<WebSocket | null>(null);
  // Minus infinity lets the very first typing signal through.
  const typedAt = useRef(-Infinity);
  const typingTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Merges into the old state, so a presence frame doesn't wipe out who is typing.
  const update = (change: Partial<typeof state>) => setState((old) => ({ ...old, ...change }));

  const takeFrame = useEffectEvent((frame: Raw) => {
    switch (frame.type) {
      case 'message': {
        const message = isObject(frame.message) && toMessage(frame.message);
        // A frame without a readable message or an id is dropped.
        if (!message || !message.id) return;
        // The message has arrived, so its author is no longer shown as typing.
        if (message.username === state.typing) update({ typing: null });
        return onMessage(message);
      }
      case 'court':
        return onCourt?.({ code: str(frame.code), live: frame.live === true, phase: str(frame.phase) });
      case 'channel_privacy':
        return setChatPrivacy('channel', channelId, toChatPrivacy(frame));
      case 'presence':
        return update({ online: num(frame.online) });
      case 'typing': {
        const typing = str(frame.username);
        if (!typing) return;
        update({ typing });
        // Each typing frame restarts the countdown, otherwise an earlier timer would hide the sign
        // too soon.
        clearTimeout(typingTimer.current);
        typingTimer.current = setTimeout(() => update({ typing: null }), TYPING_SHOWN_MS);
        return;
      }
      default: {
        const event = toChatLiveEvent(frame);
        if (event) onEvent?.(event);
      }
    }
  });

  useEffect(() => {
    if (!connect) return;
    const disconnect = connectRoomSocket(channelLivePath(channelId), slot satisfies SocketSlot, {
      onEvent: (frame) => takeFrame(frame),
      onConnected: (connected) => setState((old) => ({ ...old, connected })),
    });
    // Leaving also stops the timer and resets the state, so the next group doesn't open with the
    // online count or typist of the last.
    return () => {
      disconnect();
      clearTimeout(typingTimer.current);
      setState(QUIET);
    };
  }, [channelId, connect]);

  return {
    ...state,
    sendTyping() {
      const now = Date.now();
      // Signals sent at 0 and 2.6 seconds go out, while one at 1 second is swallowed.
      if (now - typedAt.current < TYPING_EVERY_MS) return;
      typedAt.current = now;
      sendFrame(slot, { type: 'typing' });
    },
  };
}
