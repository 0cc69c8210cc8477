import { type Href, router } from 'expo-router';
import { prefetchThread } from '@/core/chat/threadCache';
import type { DmPeer } from '@/core/records/conversation';
import { qs, route } from '@/core/rest/route';

const thread = route`/dm/${'peerId'}`;

export const threadHref = ({ id, username }: Partial<DmPeer> & Pick<DmPeer, 'id'>): Href =>
  `${thread(id)}?${qs({ name: username })}` as Href;

export function openThread(peer: Pick<DmPeer, 'id' | 'username'>): void {
  prefetchThread(peer.id);
  router.push(threadHref(peer));
}
