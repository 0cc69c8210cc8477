import { createListeners } from '@/core/createListeners';
import { failureText } from '@/core/failureText';
import { keepSame } from '@/core/keepSame';
import { sendFrame, type SocketSlot } from '@/core/live/roomSocket';
import { parseJson } from '@/core/parseJson';
import { isObject, num, objectOf, type Raw, str } from '@/core/records/readers';
import { joinWithRetry, randomNonce } from '@/core/rest/requestRules';
import { forgetRoom } from '../saves/saveStore';
import { connectLiveRoom, liveRoomOf } from './connectLiveRoom';
import type { RoomEvent } from './frames';
import { steadyOffset } from './roomClock';

/** Why a room let go of somebody. */
export type RoomEnd = 'kicked' | 'gone';

export interface RoomClientHandlers<View> {
  /** Runs before the line opens, and again after a passing failure. */
  join?: () => Promise<unknown>;
  onJoinError?: (message: string) => void;
  /** Reads the room's state as the game's screen wants it. */
  toView: (state: Raw) => View;
  /** After the new state stands. */
  onState?: (view: View, events: RoomEvent[]) => void;
  /** Whatever else the room says. */
  onFrame?: (frame: Raw) => void;
  onLeave?: (socket: WebSocket) => void;
  /** True when the game says in its own words that the room has closed. */
  onClosed?: (frame: Raw) => boolean;
  onEnd: (why: RoomEnd) => void;
}

export interface RoomHeld<View> {
  /** Null until the room has shown itself. */
  view: View | null;
  connected: boolean;
  /** The server's clock less the phone's. */
  offset: number;
}

/** What may be said twice without harm. A line of the chat gets a key, and a move of a game says its turn besides. */
const REPEATABLE = ['ready', 'settings', 'rematch', 'rematch_ask'];
/** An answer that comes so much later than a frame shows that the frame arrived. */
const ANSWERED_MS = 4000;
/** Longer than a dead line goes unnoticed. */
const STALE_MS = 40_000;
const JOIN_FAILED = 'Check the code and try again.';

interface Said {
  frame: object;
  at: number;
}

/**
 * One phone in one room, whatever the game: joins, keeps the line and the server's clock, and holds the newest state with
 * its unchanged parts as the same objects. What got lost with a broken line is said again on the next one.
 */
export function createRoomClient<View>(path: string) {
  const slot: SocketSlot = { current: null };
  const changes = createListeners();
  const nonce = randomNonce().slice(0, 8);
  let held: RoomHeld<View> = { view: null, connected: false, offset: 0 };
  let said: Said[] = [];
  let count = 0;
  let lastSeq = 0;

  function hold(change: Partial<RoomHeld<View>>): void {
    const names = Object.keys(change) as (keyof RoomHeld<View>)[];
    if (names.every((name) => Object.is(held[name], change[name]))) return;
    held = { ...held, ...change };
    changes.emit();
  }

  function sayAgain(): void {
    const now = Date.now();
    const lost = said.filter(({ at }) => now - at < STALE_MS);
    said = [];
    for (const { frame } of lost) if (sendFrame(slot, frame)) said.push({ frame, at: now });
  }

  /** Whether the frame went out. */
  function send(frame: Raw): boolean {
    const countsOnce = typeof frame.turn === 'number' || frame.type === 'chat';
    const sent = countsOnce ? { ...frame, key: `${nonce}${(count += 1)}` } : frame;
    if (!sendFrame(slot, sent)) return false;
    if (countsOnce || REPEATABLE.includes(str(frame.type))) said.push({ frame: sent, at: Date.now() });
    return true;
  }

  /** A state that was overtaken by a newer one counts for nothing. */
  function takeState(state: Raw, events: unknown, { toView, onState }: RoomClientHandlers<View>): void {
    const seq = num(state.seq);
    if (seq !== 0 && seq < lastSeq) return;
    lastSeq = seq;
    const view = keepSame(held.view, toView(state));
    const offset = steadyOffset(held.offset, num(state.serverNow, NaN) - Date.now());
    hold({ view, offset });
    const news = Array.isArray(events) ? events.filter((event) => isObject(event) && typeof event.type === 'string') : [];
    onState?.(view, news as RoomEvent[]);
  }

  function connect(handlers: RoomClientHandlers<View>): () => void {
    const release = connectLiveRoom(path, slot, {
      onConnected: (connected) => hold({ connected }),
      sendChat: (text) => send(objectOf(parseJson(text))),
      onOpen(again) {
        // After a restart the server may count from the beginning.
        lastSeq = 0;
        if (again) sayAgain();
      },
      onEvent(frame) {
        const now = Date.now();
        said = said.filter(({ at }) => now - at < ANSWERED_MS);
        if (frame.type === 'state' && isObject(frame.state)) takeState(frame.state, frame.events, handlers);
        else if (frame.type === 'kicked' || frame.type === 'closed') {
          release();
          hold({ connected: false });
          forgetRoom(liveRoomOf(path)?.code);
          if (frame.type === 'kicked') handlers.onEnd('kicked');
          else if (!handlers.onClosed?.(frame)) handlers.onEnd('gone');
        } else handlers.onFrame?.(frame);
      },
      onLeave: (socket) => handlers.onLeave?.(socket),
      onGone: () => handlers.onEnd('gone'),
    });
    return release;
  }

  return {
    path,
    slot,
    get: () => held,
    subscribe: (listener: () => void) => changes.subscribe(listener),

    /** Goes in, and stays until the returned function is called. */
    start(handlers: RoomClientHandlers<View>): () => void {
      let released = false;
      let disconnect: (() => void) | undefined;
      const enter = async () => {
        try {
          if (handlers.join) await joinWithRetry(handlers.join, { alive: () => !released });
        } catch (error) {
          if (!released) handlers.onJoinError?.(failureText(error, JOIN_FAILED));
          return;
        }
        if (!released) disconnect = connect(handlers);
      };
      void enter();
      return () => {
        released = true;
        disconnect?.();
        hold({ connected: false });
      };
    },

    send,
  };
}

export type RoomClient<View> = ReturnType<typeof createRoomClient<View>>;
