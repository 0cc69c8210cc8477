import { type PollTally, toPoll } from '@/core/records/post';
import { list, str, strOrNull } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { messageReactionsPath, messageReactPath, messageVotePath } from '@/chat/chatRoutes';

/** Who reacted to a message of a group, and how. */
export interface MessageReactor {
  user_id: string;
  username: string;
  avatar_url: string | null;
  verified: boolean;
  emoji: string;
  me: boolean;
}

/** Reactions and polls on the messages of a group. */
export const ChatApi = {
  /** Null takes the user's reaction back. */
  async react(channelId: string, messageId: string, emoji: string | null): Promise<void> {
    await post(messageReactPath(channelId, messageId), { emoji });
  },

  async reactors(channelId: string, messageId: string): Promise<{ users: MessageReactor[] }> {
    const { users } = await get(messageReactionsPath(channelId, messageId));
    const read = list(users, (user) => ({
      user_id: typeof user.user_id === 'string' ? user.user_id : null,
      username: str(user.username, 'roaster'),
      avatar_url: strOrNull(user.avatar_url),
      verified: user.verified === true,
      emoji: str(user.emoji),
      me: user.me === true,
    }));
    return { users: read.filter((user): user is MessageReactor => user.user_id !== null) };
  },

  vote: async (channelId: string, messageId: string, option: number, optionCount: number): Promise<PollTally> =>
    toPoll((await post(messageVotePath(channelId, messageId), { option })).poll, optionCount),
};
