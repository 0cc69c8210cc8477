import { appState } from '@/platform/appState';
import { type NetworkKind, onNetworkKind } from '@/platform/network';
import { parseJson } from '../parseJson';
import { isRecord, type Raw } from '../records/readers';
import { liveSocket } from '../rest/request';
import { onAppBackground, onAppResume } from './appHub';
import { PONG_TIMEOUT_MS, probeFailed, reconnectDelay } from './liveTiming';

export const BACKGROUND_PARK_MS = 60_000;

const PING_EVERY_MS = 25_000;
const RESUME_WINDOW_MS = 8000;
/** A line that lasts so long, or brings a word, was a real one. Others count as failures. */
const STEADY_MS = 5000;
/** A line that doesn't open by then is given up. */
const OPENING_MS = 12_000;
const OPEN = 1;

/** Closed with one of these, a door stays shut: no business here, nothing here, or no longer. */
const SHUT = [4403, 4404, 4410];

/** Always holds the socket in use, opening or open. Its owner sends through it. */
export interface SocketSlot {
  current: WebSocket | null;
}

export interface RoomSocketHandlers {
  onEvent: (frame: Raw) => void;
  onConnected?: (connected: boolean) => void;
  /** `again` is true from the second opening on: something may have been missed. */
  onOpen?: (again: boolean) => void;
  /** Hears of each attempt that came to nothing, and how many there were in a row. */
  onFailure?: (failures: number) => void;
  /** The server shut this door for good: nobody knocks again before the app was left and opened. */
  onShut?: () => void;
  /** The last chance to say something, when the line is released while it is open. */
  onLeave?: (socket: WebSocket) => void;
}

/** Writes the text when the socket is open; whether it did. */
export function sendText({ current }: SocketSlot, text: string): boolean {
  if (current?.readyState !== OPEN) return false;
  try {
    current.send(text);
    return true;
  } catch {
    return false;
  }
}

export const sendFrame = (slot: SocketSlot, frame: object): boolean => sendText(slot, JSON.stringify(frame));

/** Without its handlers a socket can't disturb the one that follows it. */
function drop(socket: WebSocket): void {
  socket.onopen = socket.onmessage = socket.onclose = socket.onerror = null;
  try {
    socket.close();
  } catch {
    // It is gone already.
  }
}

/**
 * Opens a live path and keeps it open: probes it, comes back after a loss, and lets go while the app is long in the
 * background. Returns the release.
 */
export function connectRoomSocket(path: string, slot: SocketSlot, handlers: RoomSocketHandlers): () => void {
  let released = false;
  let underWay = false;
  let parked = false;
  let shut = false;
  let network: NetworkKind | null = null;
  let attempt = 0;
  let failures = 0;
  let opened = false;
  let lastSeen = 0;
  const timers: Partial<Record<'ping' | 'probe' | 'reconnect' | 'park', ReturnType<typeof setTimeout>>> = {};

  const stop = (...names: (keyof typeof timers)[]) => names.forEach((name) => clearTimeout(timers[name]));
  const inFront = () => appState() === 'active';

  function letGo(): void {
    stop('reconnect', 'ping', 'probe');
    const socket = slot.current;
    if (!socket) return;
    slot.current = null;
    drop(socket);
    handlers.onConnected?.(false);
  }

  function connectAfresh(): void {
    letGo();
    shut = false;
    attempt = 0;
    void connect();
  }

  function failed(): void {
    failures += 1;
    handlers.onFailure?.(failures);
  }

  function connectLater(): void {
    if (released) return;
    stop('reconnect');
    if (!inFront()) {
      parked = true;
      return;
    }
    timers.reconnect = setTimeout(() => void connect(), reconnectDelay(attempt));
    attempt += 1;
  }

  function probe(socket: WebSocket): void {
    const sentAt = Date.now();
    if (!sendFrame({ current: socket }, { type: 'ping' })) return;
    stop('probe');
    timers.probe = setTimeout(() => {
      if (slot.current === socket && inFront() && probeFailed(lastSeen, sentAt, Date.now())) connectAfresh();
    }, PONG_TIMEOUT_MS + 50);
  }

  function hold(socket: WebSocket): void {
    if (slot.current) drop(slot.current);
    slot.current = socket;
    let openedAt = Infinity;
    let heard = false;
    timers.probe = setTimeout(() => slot.current === socket && lose(), OPENING_MS);
    socket.onopen = () => {
      openedAt = lastSeen = Date.now();
      stop('ping', 'probe');
      timers.ping = setInterval(() => probe(socket), PING_EVERY_MS);
      const again = opened;
      opened = true;
      handlers.onConnected?.(true);
      handlers.onOpen?.(again);
    };
    socket.onmessage = ({ data }) => {
      lastSeen = Date.now();
      heard = true;
      const frame = parseJson(String(data));
      if (isRecord(frame)) handlers.onEvent(frame);
    };
    socket.onerror = () => socket.close();
    socket.onclose = (event) => lose(event.code);

    function lose(code = 0): void {
      letGo();
      if (SHUT.includes(code)) {
        shut = true;
        return handlers.onShut?.();
      }
      if (heard || Date.now() - openedAt >= STEADY_MS) attempt = failures = 0;
      else failed();
      connectLater();
    }
  }

  async function connect(): Promise<void> {
    if (released || underWay) return;
    parked = false;
    underWay = true;
    const socket = await liveSocket(path).catch(() => null);
    underWay = false;
    if (socket && (released || (parked && !inFront()))) return drop(socket);
    if (socket) return hold(socket);
    if (released) return;
    failed();
    connectLater();
  }

  const releases = [
    onAppBackground(() => {
      stop('park');
      timers.park = setTimeout(() => {
        if (inFront()) return;
        parked = true;
        letGo();
      }, BACKGROUND_PARK_MS);
    }),
    onAppResume((awayMs) => {
      stop('park');
      const socket = slot.current;
      if (!parked && socket?.readyState === OPEN && awayMs < RESUME_WINDOW_MS) probe(socket);
      else connectAfresh();
    }),
    // Waiting out a long pause would keep somebody from their friends who is back already.
    onNetworkKind((kind) => {
      const before = network;
      network = kind;
      // Browsers also report that the same network got slower.
      if (kind === before || shut || parked) return;
      const socket = slot.current;
      if (socket?.readyState === OPEN && before !== 'none') probe(socket);
      else if (kind !== 'none') connectAfresh();
    }),
  ];

  void connect();

  return () => {
    released = true;
    releases.forEach((release) => release());
    stop('ping', 'probe', 'reconnect', 'park');
    if (slot.current?.readyState === OPEN) handlers.onLeave?.(slot.current);
    if (slot.current) drop(slot.current);
    slot.current = null;
  };
}
