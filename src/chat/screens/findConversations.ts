import type { Conversation } from '@/core/records/conversation';
import { searchForm } from '@/core/searchForm';

/** Those whose name or last message holds the words; all for a blank search. */
export function findConversations(convs: readonly Conversation[], query: string): readonly Conversation[] {
  const wanted = searchForm(query.trim().replace(/^@/, ''));
  if (!wanted) return convs;
  return convs.filter(({ peer, last }) => searchForm(`${peer.username} ${last?.preview ?? ''}`).includes(wanted));
}
