import { connectRoomSocket, type RoomSocketHandlers, type SocketSlot } from '@/core/live/roomSocket';
import { ApiError } from '@/core/rest/ApiError';
import { forgetRoom } from '../saves/saveStore';
import { InvitesApi } from './InvitesApi';
import { rematchAsks } from './rematchAsks';
import { isGameRoomPath, roomChatStore } from './roomChatStore';
import { roomReactions } from './roomReactions';
import { roomGateClosed } from './roomState';

const ROOM_PATH = /^\/live\/([a-z][a-z-]*)\/([A-Za-z2-9]{6})(?=[/?]|$)/;
const GONE_CHECK_AFTER = 3;

/** The room that a live path leads to; null for the inbox, groups and squads. */
export function liveRoomOf(path: string): { game: string; code: string } | null {
  const [, game, code] = ROOM_PATH.exec(path) ?? [];
  return game && code && game !== 'squad' ? { game, code: code.toUpperCase() } : null;
}

/** A door that stays shut is asked about now and then. */
export const goneCheckDue = (failures: number): boolean =>
  failures === GONE_CHECK_AFTER || (failures > GONE_CHECK_AFTER && failures % 6 === 0);

async function isGone({ game, code }: { game: string; code: string }): Promise<boolean> {
  try {
    return roomGateClosed(await InvitesApi.room(game, code));
  } catch (error) {
    return error instanceof ApiError && (error.status === 404 || error.status === 410);
  }
}

interface LiveRoomHandlers extends Pick<RoomSocketHandlers, 'onEvent' | 'onConnected' | 'onOpen' | 'onLeave'> {
  /** The room is over, and the line is given up. */
  onGone: () => void;
  /** Puts a line of the chat on the way; false when there is no line to the room. */
  sendChat: (frame: string) => boolean;
}

/** A line to a live room. Chat, reactions and rematch asks go to their stores, all else to `onEvent`. Returns the release. */
export function connectLiveRoom(path: string, slot: SocketSlot, { onGone, sendChat, onEvent, onConnected, ...handlers }: LiveRoomHandlers): () => void {
  const room = liveRoomOf(path);
  const chat = isGameRoomPath(path) ? roomChatStore(path) : null;
  let released = false;

  function gone(): void {
    if (released) return;
    released = true;
    disconnect();
    chat?.attach(null);
    onConnected?.(false);
    if (room) forgetRoom(room.code);
    onGone();
  }

  const disconnect = connectRoomSocket(path, slot, {
    ...handlers,
    onConnected(up) {
      chat?.attach(up ? sendChat : null);
      onConnected?.(up);
    },
    onEvent(frame) {
      if (chat?.ingest(frame)) return;
      if (chat && (rematchAsks.ingest(path, frame) || roomReactions.ingest(path, frame))) return;
      onEvent(frame);
    },
    async onFailure(failures) {
      if (room && goneCheckDue(failures) && (await isGone(room))) gone();
    },
    onShut: gone,
  });

  return () => {
    released = true;
    disconnect();
    if (!chat) return;
    chat.attach(null);
    chat.reset();
    rematchAsks.reset(path);
    roomReactions.reset(path);
  };
}
