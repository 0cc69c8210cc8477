import { useRoomChat } from '../useRoomChat';
import { RoomChatSheet } from './RoomChatSheet';

interface OpenRoomChatProps {
  path: string;
  meId?: string;
}

/** The sheet while the chat is open. A result has no button for it, but its pop-ups open it too. */
export function OpenRoomChat({ path, meId = '' }: OpenRoomChatProps) {
  const { chat, snap } = useRoomChat(path, meId);
  return snap.open && <RoomChatSheet path={path} meId={meId} onClose={() => chat.setOpen(false)} />;
}
