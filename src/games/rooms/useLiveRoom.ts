import { useCallback } from 'react';
import type { SocketSlot } from '@/core/live/roomSocket';
import type { Raw } from '@/core/records/readers';
import { serverNow } from './roomClock';
import { useRoomClient } from './useRoomClient';

export interface LiveRoomOptions<View extends { serverNow: number }> {
  /** `/live/<game>/<CODE>` */
  path: string;
  /** Only false keeps the room closed. */
  enabled?: boolean;
  join: () => Promise<unknown>;
  onJoinError: (message: string) => void;
  toView: (state: Raw) => View;
  /** Every frame that is no state. */
  onEvent?: (frame: Raw) => void;
  onLeave?: (socket: WebSocket) => void;
  onClosed?: (frame: Raw) => boolean;
}

export interface LiveRoomHandle<View> {
  view: View | null;
  connected: boolean;
  /** The server's clock less the phone's. */
  offset: number;
  /** Whether the frame went out. */
  send: (frame: Raw) => boolean;
  serverNow: () => number;
  ws: SocketSlot;
}

/** A live room whose whole state the server shows, read by the game's own `toView`. */
export function useLiveRoom<View extends { serverNow: number }>(options: LiveRoomOptions<View>): LiveRoomHandle<View> {
  const { path, enabled = true, onEvent, ...handlers } = options;
  const { client, view, connected, offset } = useRoomClient<View>(path, enabled, { ...handlers, onFrame: onEvent });
  const now = useCallback(() => serverNow(offset), [offset]);
  return { view, connected, offset, send: client.send, serverNow: now, ws: client.slot };
}
