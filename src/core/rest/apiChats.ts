/*
 * Carries direct messages, channels, GIF search, media uploads and voice access between the
 * screens and the server. Direct threads and channels share the page reader `toChannelPage` and
 * the body builder `toBody`, so both kinds of chat page and send alike. Raw answers are turned
 * into records before they are returned. Loading a direct thread also writes its privacy settings
 * to the chat privacy store, which is the one piece of shared state touched here.
 */
import { setChatPrivacy, toChatPrivacy } from '@/core/chat/chatPrivacy';
import { toDmUnread, type DmUnread } from '../records/bootstrap';
import { toChannelList, type ChannelList } from '../records/channel';
import { toCallLogEntry, toConversation, toDmPeer, type CallLogEntry, type Conversation, type DmPeer } from '../records/conversation';
import { toMessage, type Message, type MessageMediaKind } from '../records/message';
import { isObject, list, num, objectOf, str, strOrNull, type Raw } from '../records/readers';
import { ApiError } from './ApiError';
import { get, getWith, patch, post, subject } from './calls';
import {
  channelJoinPath,
  channelMessagesPath,
  channelReadPath,
  channelsPath,
  channelVoicePath,
  chatMediaPath,
  dmDeliveredPath,
  dmInboxPath,
  dmPath,
  dmSearchPath,
  dmUnreadPath,
  gifSearchPath,
  gifTrendingPath,
  messageReportPath,
  myCallsPath,
  myDmSettingsPath,
} from './routes';

/**
 * Counted in decoded bytes, not in base64 characters; a note of exactly this size is still
 * accepted.
 */
const MAX_VOICE_NOTE_BYTES = 1_048_576;

/**
 * Times of messages that place the page. With none of them set, the newest page is asked for.
 */
export interface ChatPageQuery {
  before?: string;
  after?: string;
  around?: string;
}

export interface ChannelPage {
  messages: Message[];
  hasMore: boolean;
  hasNewer: boolean;
  /** Up to when the user had read the chat. */
  lastReadAt: string | null;
}

export interface DmThreadPage extends ChannelPage {
  peerLastReadAt: string | null;
  canMessage: boolean;
  peer: DmPeer | null;
  presence: { online: boolean; lastSeenAt: string | null } | null;
}

export interface DmSearchResult {
  total: number;
  results: { id: string; created_at: string; sender_id: string; snippet: string }[];
}

export interface MessageBody {
  content?: string;
  mediaUrl?: string;
  mediaType?: MessageMediaKind;
  meta?: object;
  /** For groups; the server checks it and counts the votes. */
  poll?: { question: string; options: readonly string[]; duration?: string | null };
  /** Sent when the sender took the link's card off. */
  linkPreview?: false;
}

export interface ChatMediaUpload {
  kind: 'image' | 'gif' | 'audio';
  /** The file in base64. */
  data: string;
  contentType: string;
  width?: number;
  height?: number;
  durationMs?: number;
}

export interface GifItem {
  id: string;
  title: string;
  url: string;
  preview: string;
  still: string;
  width: number;
  height: number;
}

export interface VoiceGrant {
  provider: string;
  url: string;
  token: string;
  authToken: string;
}

/**
 * A bare string is short for a message with text alone: 'hi' is sent as { content: 'hi' }.
 */
const toBody = (body: string | MessageBody): MessageBody => (typeof body === 'string' ? { content: body } : body);

/**
 * Four base64 characters carry three bytes. The padding goes first, as it would count as data:
 * 'QQ==' leaves 2 characters, 2 * 3 / 4 = 1.5, rounded down to 1 byte. Expects bare base64, since
 * a data prefix or line breaks would be counted too.
 */
const decodedBytes = (base64: string) => Math.floor((base64.replace(/=+$/, '').length * 3) / 4);

const toGif = (raw: Raw): GifItem => ({
  id: str(raw.id),
  title: str(raw.title),
  url: str(raw.url),
  preview: str(raw.preview),
  still: str(raw.still),
  width: num(raw.width, 200),
  height: num(raw.height, 200),
});

/**
 * The two flags need a real true, so an answer that lacks them ends the paging instead of asking
 * on and on.
 */
const toChannelPage = (answer: Raw): ChannelPage => ({
  messages: list(answer.messages, toMessage),
  hasMore: answer.hasMore === true,
  hasNewer: answer.hasNewer === true,
  lastReadAt: strOrNull(answer.lastReadAt),
});

export const apiChats = {
  dmInbox: async (): Promise<{ conversations: Conversation[] }> => ({
    conversations: list((await get(dmInboxPath())).conversations, toConversation),
  }),

  dmUnread: async (): Promise<DmUnread> => toDmUnread(await get(dmUnreadPath())),

  /** A page of the thread: the newest, or the one at a message's time. */
  async dm(peerId: string, page?: string | ChatPageQuery | null): Promise<DmThreadPage> {
    // A string is short for `before`, and null or nothing means the newest page.
    const { before, after, around }: ChatPageQuery = typeof page === 'string' ? { before: page } : (page ?? {});
    // The three keys are picked by name, so anything else on the caller's object stays out of the
    // address. Undefined ones are left out of the query.
    const answer = await getWith(dmPath(peerId), { before, after, around });
    const { privacy, peer, presence } = answer;
    // Done before the page is returned, so the store already holds the thread's privacy when the
    // caller gets the messages. An answer without `privacy` leaves the stored settings as they
    // were.
    if (isObject(privacy)) setChatPrivacy('dm', peerId, toChatPrivacy(privacy));
    // The defaults differ on purpose of reading: a missing `canMessage` leaves writing allowed,
    // while `online` needs a real true, so 1 reads as offline. A missing `presence` stays null,
    // which keeps "not told" apart from "offline".
    return {
      ...toChannelPage(answer),
      peerLastReadAt: strOrNull(answer.peerLastReadAt),
      canMessage: answer.canMessage !== false,
      peer: isObject(peer) ? toDmPeer(peer) : null,
      presence: isObject(presence)
        ? { online: presence.online === true, lastSeenAt: strOrNull(presence.lastSeenAt) }
        : null,
    };
  },

  async dmSearch(peerId: string, q: string): Promise<DmSearchResult> {
    const { total, results } = await getWith(dmSearchPath(peerId), { q });
    return {
      total: num(total),
      results: list(results, (raw) => ({
        id: str(raw.id),
        created_at: str(raw.created_at),
        sender_id: str(raw.sender_id).toLowerCase(),
        snippet: str(raw.snippet),
      })),
    };
  },

  /** `key` names the message on this phone: sent again under the same one, it is there once. */
  sendDm: async (userId: string, body: string | MessageBody, key?: string): Promise<Message> =>
    toMessage(subject(await post(dmPath(userId), toBody(body), key), 'message')),

  async dmDelivered(peerId: string, upTo: string): Promise<void> {
    await post(dmDeliveredPath(peerId), { upTo });
  },

  dmCalls: async (): Promise<CallLogEntry[]> => list((await get(myCallsPath())).calls, toCallLogEntry),

  // Last seen counts as shown unless the server says false.
  dmSettings: async (): Promise<{ showLastSeen: boolean }> => ({
    showLastSeen: (await get(myDmSettingsPath())).showLastSeen !== false,
  }),

  async setDmSettings(settings: { showLastSeen: boolean }): Promise<void> {
    await patch(myDmSettingsPath(), settings);
  },

  async uploadChatMedia(upload: ChatMediaUpload): Promise<{ url: string; meta: Raw }> {
    // Checked before the request, so a note that is too long costs no upload. Only audio is
    // measured; images and GIFs go straight to the server. As the method is async, the error
    // arrives as a rejection, just like one from the server.
    if (upload.kind === 'audio' && decodedBytes(upload.data) > MAX_VOICE_NOTE_BYTES) {
      throw new ApiError(413, 'Voice note too large.');
    }
    const { url, meta } = await post(chatMediaPath(), upload);
    return { url: str(url), meta: objectOf(meta) };
  },

  async gifs(type: 'gifs' | 'stickers', query = ''): Promise<{ configured: boolean; items: GifItem[] }> {
    // Blanks alone are no search: '  ' becomes '' and leads to the trending list, while ' chai tea
    // ' searches for 'chai tea'.
    const q = query.trim();
    // An empty `q` is left out of the query, so the trending address carries only `type`.
    const { configured, items } = await getWith(q ? gifSearchPath() : gifTrendingPath(), { type, q });
    // Items without an address can't be shown and are dropped, so there may be fewer than the
    // server sent. Anything but false, even null, counts as configured.
    return { configured: configured !== false, items: list(items, toGif).filter(({ url }) => url) };
  },

  async reportMessage(messageId: string): Promise<void> {
    await post(messageReportPath(messageId));
  },

  channels: async (): Promise<ChannelList> => toChannelList(await get(channelsPath())),

  async joinChannel(channelId: string): Promise<{ status: string }> {
    return { status: str((await post(channelJoinPath(channelId))).status) };
  },

  async markChannelRead(channelId: string): Promise<void> {
    await post(channelReadPath(channelId));
  },

  async voice(channelId: string): Promise<VoiceGrant> {
    const { provider, url, token, authToken } = await get(channelVoicePath(channelId));
    // A grant that names no provider is taken to be for LiveKit.
    return { provider: str(provider, 'livekit'), url: str(url), token: str(token), authToken: str(authToken) };
  },

  /** A page of the channel's messages: the newest, or the one at a message's time. */
  messages: async (channelId: string, { before, after, around }: ChatPageQuery = {}): Promise<ChannelPage> =>
    toChannelPage(await getWith(channelMessagesPath(channelId), { before, after, around })),

  /** `key` as for `sendDm`. */
  send: async (channelId: string, body: string | MessageBody, key?: string): Promise<Message> =>
    toMessage(subject(await post(channelMessagesPath(channelId), toBody(body), key), 'message')),
};
