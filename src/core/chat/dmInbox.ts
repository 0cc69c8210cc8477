import { create } from 'zustand';
import type { Conversation, DmPeer } from '../records/conversation';

export interface InboxBanner {
  /** The message's id. */
  key: string;
  peer: DmPeer;
  preview: string;
}

/** The signed-in user's one-to-one inbox. Peers are named by their ids in lower case. */
export interface DmInbox {
  /** Newest first; null until they have loaded. */
  convs: Conversation[] | null;
  peers: Record<string, number>;
  total: number;
  connected: boolean;
  /** Whose thread is open. */
  active: string | null;
  banner: InboxBanner | null;
  /** Until when each peer counts as typing. */
  typing: Record<string, number>;
}

const EMPTY: DmInbox = {
  convs: null,
  peers: {},
  total: 0,
  connected: false,
  active: null,
  banner: null,
  typing: {},
};

export const useDmInbox = create<DmInbox>(() => EMPTY);

/** The latest messages applied, so that one that arrives twice counts once. */
export const appliedMessageIds = new Set<string>();

export function resetInbox(): void {
  appliedMessageIds.clear();
  useDmInbox.setState(EMPTY, true);
}
