import type { Conversation } from '@/core/records/conversation';

/** Those whose name or last message holds the words; all for a blank search. */
export function findConversations(convs: readonly Conversation[], query: string): readonly Conversation[] {
  const wanted = query.trim().replace(/^@/, '').toLowerCase();
  if (!wanted) return convs;
  return convs.filter(({ peer, last }) => `${peer.username} ${last?.preview ?? ''}`.toLowerCase().includes(wanted));
}
