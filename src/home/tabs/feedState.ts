import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';

interface FeedState {
  filter: string;
  topic: string | null;
  /** Raised by a forced selection: Home shows the feed from its top. */
  jump: number;
}

/** Which feed Home shows; the drawer and other tabs choose it too. */
export const useFeedState = create<FeedState>()(() => ({ filter: 'for_you', topic: null, jump: 0 }));
onSignOutReset(() => useFeedState.setState({ filter: 'for_you', topic: null }));

export function selectFeed(filter: string, topic: string | null = null, force = false): void {
  const now = useFeedState.getState();
  if (!force && now.filter === filter && now.topic === topic) return;
  useFeedState.setState({ filter, topic, jump: force ? now.jump + 1 : now.jump });
}

export const feedSelectionKey = ({ filter, topic }: Pick<FeedState, 'filter' | 'topic'>): string =>
  topic ? `t:${topic}` : filter;
