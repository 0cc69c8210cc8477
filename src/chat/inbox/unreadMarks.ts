import { useDmInbox } from '@/core/chat/dmInbox';

/** How every unread count is written: "99+" from 100 on. */
export const unreadCount = (count: number): string => (count > 99 ? '99+' : String(count));

export function unreadLabel(count: number, username?: string | null): string {
  if (count <= 0) return '';
  return `${unreadCount(count)} unread message${count === 1 ? '' : 's'}${username ? ` from @${username}` : ''}`;
}

/** Ends the spoken label of whatever leads to the messages, so that the badge beside it is heard too. */
export function useUnreadSuffix(): string {
  const label = unreadLabel(useDmInbox(({ total }) => total));
  return label && `, ${label}`;
}
