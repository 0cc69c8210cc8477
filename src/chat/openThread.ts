import { type Href, router } from 'expo-router';
import { prefetchThread } from '@/core/chat/threadCache';
import type { DmPeer } from '@/core/records/message';
import { qs, route } from '@/core/rest/route';

const thread = route`/dm/${'peerId'}`;

export function openThread({ id, username }: Pick<DmPeer, 'id' | 'username'>): void {
  prefetchThread(id);
  router.push(`${thread(id)}?${qs({ name: username })}` as Href);
}
