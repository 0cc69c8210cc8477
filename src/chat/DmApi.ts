import { post, put, remove } from '@/core/rest/calls';
import { dmReadPath, messageHidePath, messagePath, messageReactionPath } from './chatRoutes';

/** What is done to stored messages and threads. Everything rejects with an `ApiError`. */
export const DmApi = {
  /** The user has read the thread up to now; the peer sees that. */
  async read(peerId: string): Promise<void> {
    await post(dmReadPath(peerId));
  },

  async markUnread(peerId: string): Promise<void> {
    await remove(dmReadPath(peerId));
  },

  /** Null takes the user's reaction back. */
  async react(messageId: string, emoji: string | null): Promise<void> {
    await (emoji ? put(messageReactionPath(messageId), { emoji }) : remove(messageReactionPath(messageId)));
  },

  async deleteForEveryone(messageId: string): Promise<void> {
    await remove(messagePath(messageId));
  },

  async deleteForMe(messageId: string): Promise<void> {
    await post(messageHidePath(messageId));
  },
};
