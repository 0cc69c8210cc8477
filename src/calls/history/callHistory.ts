import { parseCallLine } from '@/chat/messages/callLines';
import type { CallLogEntry, Conversation } from '@/core/records/conversation';

export const callPeerName = ({ peer }: Pick<CallLogEntry, 'peer'>): string => peer.displayName || `@${peer.username}`;

/** For when the list of calls can't be had: whoever was called last, by what the inbox shows. */
export const callsFromInbox = (conversations: readonly Conversation[] | null | undefined): CallLogEntry[] =>
  (conversations ?? [])
    .flatMap(({ peer, last }) => {
      if (last?.kind !== 'text') return [];
      const line = parseCallLine(last.mine ? last.preview.replace(/^You: /, '') : last.preview);
      return line ? [{ id: last.id, at: last.at, outgoing: last.mine, ...line, peer: { ...peer, displayName: null } }] : [];
    })
    .toSorted((a, b) => (a.at < b.at ? 1 : a.at > b.at ? -1 : 0));
