import { useDmInbox } from '@/core/chat/dmInbox';
import { badgeText } from '@/ui/format';

export function unreadLabel(count: number, username?: string | null): string {
  if (count <= 0) return '';
  return `${badgeText(count)} unread message${count === 1 ? '' : 's'}${username ? ` from @${username}` : ''}`;
}

/** Ends the spoken label of whatever leads to the messages, so that the badge beside it is heard too. */
export function useUnreadSuffix(): string {
  const label = unreadLabel(useDmInbox(({ total }) => total));
  return label && `, ${label}`;
}
