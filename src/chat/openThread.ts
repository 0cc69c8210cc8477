/*
 * Builds the route to a chat with one person and opens it, starting the prefetch before the
 * navigation so that loading needn't wait for the screen.
 */
import type { Href } from 'expo-router';
import { prefetchThread } from '@/core/chat/threadCache';
import type { DmPeer } from '@/core/records/conversation';
import { qs, route } from '@/core/rest/route';
import { pushOnce } from '@/nav/pushOnce';

const thread = route`/dm/${'peerId'}`;

export const threadHref = ({ id, username }: Partial<DmPeer> & Pick<DmPeer, 'id'>): Href =>
  `${thread(id)}?${qs({ name: username })}` as Href;

export function openThread(peer: Pick<DmPeer, 'id' | 'username'>): void {
  prefetchThread(peer.id);
  pushOnce(threadHref(peer));
}
