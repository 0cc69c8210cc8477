import { type ChatKind, type ChatPrivacy, setChatPrivacy, toChatPrivacy } from '@/core/chat/chatPrivacy';
import { type DmPeer, toDmPeer } from '@/core/records/conversation';
import { isObject, num, type Raw, strOrNull } from '@/core/records/readers';
import { get, post, put } from '@/core/rest/calls';
import { channelPrivacyPath, channelScreenshotPath, dmPrivacyPath, dmScreenshotPath, dmViewedPath } from './chatRoutes';

export interface DmPrivacyInfo extends ChatPrivacy {
  peer: DmPeer | null;
  canChange: boolean;
  blocked: boolean;
  available: boolean;
}

/** One setting at a time. */
export type PrivacyChange = Partial<ChatPrivacy>;

function keep(kind: ChatKind, id: string, answer: Raw): ChatPrivacy {
  const privacy = toChatPrivacy(answer);
  setChatPrivacy(kind, id, privacy);
  return privacy;
}

const wasRecorded = ({ recorded }: Raw) => ({ recorded: recorded === true });

/** Disappearing messages and screenshot protection. What the server answers reaches the privacy store. */
export const PrivacyApi = {
  async dm(peerId: string): Promise<DmPrivacyInfo> {
    const answer = await get(dmPrivacyPath(peerId));
    const { peer, canChange, blocked, available } = answer;
    return {
      ...keep('dm', peerId, answer),
      peer: isObject(peer) ? toDmPeer(peer) : null,
      canChange: canChange === true,
      blocked: blocked === true,
      available: available !== false,
    };
  },

  setDm: async (peerId: string, change: PrivacyChange): Promise<ChatPrivacy> =>
    keep('dm', peerId, await put(dmPrivacyPath(peerId), change)),

  /** The user has closed a chat with messages that go after viewing; tells when they go. */
  async dmViewed(peerId: string): Promise<{ n: number; upTo: string | null; expiresAt: string | null }> {
    const { n, upTo, expiresAt } = await post(dmViewedPath(peerId), {});
    return { n: num(n), upTo: strOrNull(upTo), expiresAt: strOrNull(expiresAt) };
  },

  dmScreenshot: async (peerId: string): Promise<{ recorded: boolean }> =>
    wasRecorded(await post(dmScreenshotPath(peerId), {})),

  setChannel: async (channelId: string, change: PrivacyChange): Promise<ChatPrivacy> =>
    keep('channel', channelId, await put(channelPrivacyPath(channelId), change)),

  channelScreenshot: async (channelId: string): Promise<{ recorded: boolean }> =>
    wasRecorded(await post(channelScreenshotPath(channelId), {})),
};
