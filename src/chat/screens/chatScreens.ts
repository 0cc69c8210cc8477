import { router } from 'expo-router';
import { privacyKey, requestChatSearch } from '@/core/chat/chatPrivacy';
import { goBack } from '@/ui/goBack';
import { toast } from '@/ui/layers/toast';
import { threadHref } from '../openThread';

export const leaveChat = (): void => goBack('/friends');

/** Back to the chat with its search open; or to the chat, where a hint tells the way. */
export function searchInChat(peerId: string, name?: string): void {
  if (requestChatSearch(privacyKey('dm', peerId))) return leaveChat();
  router.replace(threadHref({ id: peerId, username: name }));
  toast.info('Tap search at the top to search this chat.');
}
