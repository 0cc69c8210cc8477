import { post, remove } from '@/core/rest/calls';
import { dmHidePath, dmMessagePath, dmReactPath, dmReadPath } from './chatRoutes';

/** What is done to stored threads and their messages. Everything rejects with an `ApiError`. */
export const DmApi = {
  /** The user has read the thread up to now; the peer sees that. */
  async read(peerId: string): Promise<void> {
    await post(dmReadPath(peerId));
  },

  async markUnread(peerId: string): Promise<void> {
    await remove(dmReadPath(peerId));
  },

  /** Null takes the user's reaction back. */
  async react(peerId: string, messageId: string, emoji: string | null): Promise<void> {
    await post(dmReactPath(peerId, messageId), { emoji });
  },

  async deleteForEveryone(peerId: string, messageId: string): Promise<void> {
    await remove(dmMessagePath(peerId, messageId));
  },

  async deleteForMe(peerId: string, messageId: string): Promise<void> {
    await post(dmHidePath(peerId, messageId));
  },
};
