import { useEffect, useSyncExternalStore } from 'react';
import { api } from '@/core/rest/request';
import { chatReportPath } from './roomRoutes';
import { type RoomChatLine, roomChatStore } from './roomChatStore';

export {
  cleanChatInput, isMutedUser, QUICK_CHATS, ROOM_CHAT_MAX, setChatMuted, setUserMuted, toggleChatMuted, toggleUserMuted,
} from './roomChatStore'; // prettier-ignore

/** `meId` is whose own lines are no news. */
export function useRoomChat(path: string, meId?: string | null) {
  const chat = roomChatStore(path);
  useEffect(() => {
    if (meId) roomChatStore(path).meId = meId;
  }, [path, meId]);
  const snap = useSyncExternalStore(chat.subscribe, chat.getSnapshot, chat.getSnapshot);
  return { chat, snap };
}

/** For a screen that always shows the chat: while it stands, everything counts as read. */
export function useRoomChatLines(path: string, meId?: string | null) {
  const { chat, snap } = useRoomChat(path, meId);
  useEffect(() => {
    chat.setInView(true);
    return () => chat.setInView(false);
  }, [chat]);
  return { lines: snap.lines, send: (typed: string): boolean => chat.send(typed) === 'ok' };
}

export const gameOfPath = (path: string): string => path.split('/')[2] ?? 'room';
export const codeOfPath = (path: string): string => path.split('/')[3] ?? '';

export async function reportRoomChat(path: string, { userId, text }: RoomChatLine, reason?: string): Promise<void> {
  const report = { userId, game: gameOfPath(path), code: codeOfPath(path), text, reason };
  await api(chatReportPath(), { method: 'POST', body: JSON.stringify(report) });
}
