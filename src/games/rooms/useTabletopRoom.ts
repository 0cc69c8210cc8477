import type { Raw } from '@/core/records/readers';
import { giveUpSeat } from './exit/giveUpSeat';
import type { RoomEvent } from './frames';
import { roomLivePath } from './roomRoutes';
import { TabletopApi } from './TabletopApi';
import { type TabletopGame, type TabletopView, toBase } from './tabletopView';
import { useRoomClient } from './useRoomClient';

export { serverNow } from './roomClock';

interface TabletopRoomOptions {
  game: TabletopGame;
  code: string;
  enabled?: boolean;
  onJoinError: (message: string) => void;
  /** What the room says besides its state. */
  onFrame?: (frame: Raw) => void;
  /** What happened on the way to the state that now stands. */
  onEvents?: (events: RoomEvent[], view: TabletopView) => void;
}

/** Keeps a screen in the room of a tabletop game. */
export function useTabletopRoom({ game, code, enabled = true, onJoinError, onFrame, onEvents }: TabletopRoomOptions) {
  const path = code ? roomLivePath(game, code) : '';
  const { client, view, connected, offset } = useRoomClient<TabletopView>(path, enabled && code !== '', {
    join: () => TabletopApi.join(game, code),
    toView: toBase,
    onState: (state, events) => events.length > 0 && onEvents?.(events, state),
    onFrame: (frame) => typeof frame.type === 'string' && onFrame?.(frame),
    onJoinError,
    // Bots don't mind.
    onLeave: (socket) => !client.get().view?.solo && giveUpSeat(socket),
  });
  return { view, connected, offset, send: client.send, path };
}
