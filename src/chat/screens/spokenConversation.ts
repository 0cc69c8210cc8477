import type { Conversation } from '@/core/records/conversation';
import { unreadLabel } from '../inbox/unreadMarks';

/** What a screen reader says of a row of the inbox. */
export function spokenConversation({ peer, last, unread }: Conversation, age: string, stuck = false): string {
  // An empty age adds nothing; “now” gives “, just now” and “5m” gives “, 5m ago”.
  const when = age && `, ${age === 'now' ? 'just now' : `${age} ago`}`;
  return [
    unreadLabel(unread, peer.username) || `@${peer.username}`,
    peer.verified && 'verified',
    stuck && 'A message is not sent yet',
    last ? `Last message: ${last.preview}${when}` : 'No messages yet',
  ]
    .filter(Boolean)
    .join('. ');
}
