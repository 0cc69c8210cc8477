/*
 * Turns actions on groups into REST calls and reads the raw answers into typed values with
 * defaults, so screens don't handle unread fields. Calls that alter what the lists of groups show
 * go through changes, which empties the lists' cache once the server has agreed; the other calls
 * leave that cache as it is. Reading a single group also records its chat privacy for the chat
 * code. The object keeps no state of its own, so its methods can be called in any order.
 */
import { invalidate } from '@/core/cache/responseCache';
import { setChatPrivacy, toChatPrivacy } from '@/core/chat/chatPrivacy';
import { num, objectOf, type Raw, records, str, strOrNull } from '@/core/records/readers';
import { get, patch, post, remove } from '@/core/rest/calls';
import { channelJoinPath, channelsPath } from '@/core/rest/routes';
import type { ChannelSettings } from './channelInput';
import { toNotices, type ChannelNotice } from './channelNotices';
import {
  type ChannelBan,
  type ChannelInfo,
  type ChannelMember,
  type InviteLink,
  type InvitePreview,
  type JoinRequest,
  toBans,
  toChannelInfo,
  toInvitePreview,
  toLink,
  toLinks,
  toMembers,
  toRequests,
} from './channelRecords';
import {
  channelApproveAllPath,
  channelApprovePath,
  channelBanPath,
  channelBansPath,
  channelDeclinePath,
  channelInviteJoinPath,
  channelInviteLinkPath,
  channelInvitePath,
  channelLeavePath,
  channelLinkPath,
  channelLinksPath,
  channelMemberPath,
  channelMembersPath,
  channelNoticesPath,
  channelNoticesReadPath,
  channelPath,
  channelPhotoPath,
  channelRequestPath,
  channelRequestsPath,
  channelRestorePath,
  channelRolePath,
  channelSharePath,
  channelTransferPath,
} from './channelRoutes';

/**
 * What came of asking to join, whether by the group's id or by an invitation code.
 */
interface JoinResult {
  status: 'requested' | 'member' | 'joined';
  channelId: string | null;
}

/**
 * Who was added, and for those who weren't, a count for each reason; full is a plain yes or no,
 * not a count.
 */
export interface AddedFriends {
  added: { id: string; username: string }[];
  skipped: { already: number; blocked: number; notInCommunity: number; full: boolean };
}

export interface InviteLinkOptions {
  skipApproval: boolean;
  /** Null for no limit. */
  maxUses: number | null;
  expiresInHours: number | null;
}

/** What somebody may choose for a new group; what is left out gets its default. */
type NewChannel = Pick<ChannelSettings, 'name' | 'communityId'> & Partial<ChannelSettings>;

/** Every list of groups is cached under this prefix. */
const refreshLists = (): void => invalidate('channels:');

/** Lists show the group as it was until the server has changed it. */
async function changes<Answer>(request: Promise<Answer>): Promise<Answer> {
  // The request is already on its way when it is handed in. If it rejects, the await throws and
  // the cached lists stay; emptying them earlier would let a list be fetched and cached again in
  // its old state.
  const answer = await request;
  refreshLists();
  return answer;
}

/**
 * Only the two statuses named here are kept, and anything else, a missing one included, reads as
 * joined. So { status: 'requested' } stays requested and gives a null channelId.
 */
const toJoinResult = ({ status, channelId }: Raw): JoinResult => ({
  status: status === 'requested' || status === 'member' ? status : 'joined',
  channelId: typeof channelId === 'string' ? channelId : null,
});

/**
 * Blank text counts as no text: '  ' trims to '', which is falsy and becomes undefined, while ' hi
 * ' becomes 'hi'.
 */
const note = (text?: string) => text?.trim() || undefined;

/** Groups and their people. Everything rejects with an `ApiError`. */
export const ChannelsApi = {
  create: async (settings: NewChannel): Promise<ChannelInfo> =>
    toChannelInfo((await changes(post(channelsPath(), settings))).channel),

  // Inside these methods the bare names get and remove mean the imported REST calls, since a
  // method's shorthand name isn't in scope in its own body. They don't call themselves.
  async get(id: string): Promise<ChannelInfo> {
    const channel = toChannelInfo((await get(channelPath(id))).channel);
    // Runs only after the group has been read, so a failed request leaves the stored privacy
    // untouched.
    setChatPrivacy('channel', id, toChatPrivacy(channel));
    return channel;
  },

  update: async (id: string, settings: Partial<ChannelSettings>): Promise<ChannelInfo> =>
    toChannelInfo((await changes(patch(channelPath(id), settings))).channel),

  // Archiving is a DELETE-style call on the group's own path, yet restore can bring the group back
  // with a post.
  async archive(id: string): Promise<void> {
    await changes(remove(channelPath(id)));
  },

  async restore(id: string): Promise<void> {
    await changes(post(channelRestorePath(id)));
  },

  // The answer may be a mere request to join, so callers have to look at the status before they
  // treat the person as a member.
  join: async (id: string): Promise<JoinResult> => toJoinResult(await changes(post(channelJoinPath(id)))),

  async cancelRequest(id: string): Promise<void> {
    await changes(remove(channelRequestPath(id)));
  },

  async leave(id: string): Promise<void> {
    await changes(post(channelLeavePath(id)));
  },

  // Members

  members: async (id: string): Promise<ChannelMember[]> => toMembers((await get(channelMembersPath(id))).members),

  // Sends the whole selection in one call and may succeed in part, so a resolved promise doesn't
  // mean that everybody was added; the skipped counts tell the rest.
  async addFriends(id: string, userIds: readonly string[]): Promise<AddedFriends> {
    const { added, skipped } = await post(channelMembersPath(id), { userIds });
    // skipped is read through objectOf before its fields are taken, and each count then goes
    // through num, so the result has its full shape. Ids are put in lower case, and a missing
    // username gets a default.
    const { already, blocked, notInCommunity, full } = objectOf(skipped);
    return {
      added: records(added, (raw) => ({ id: str(raw.id).toLowerCase(), username: str(raw.username, 'roaster') })),
      skipped: { already: num(already), blocked: num(blocked), notInCommunity: num(notInCommunity), full: !!full },
    };
  },

  async setRole(id: string, userId: string, role: 'mod' | 'member'): Promise<void> {
    await post(channelRolePath(id, userId), { role });
  },

  // Removing and blocking share one call: block only adds ?block=1 to the path. Left out, it is
  // false and the path goes as it is.
  async remove(id: string, userId: string, block = false): Promise<void> {
    await remove(channelMemberPath(id, userId) + (block ? '?block=1' : ''));
  },

  async transfer(id: string, userId: string): Promise<void> {
    await changes(post(channelTransferPath(id), { userId }));
  },

  bans: async (id: string): Promise<ChannelBan[]> => toBans((await get(channelBansPath(id))).bans),

  // Takes a user's id and can carry a reason, unlike the block flag of remove.
  async block(id: string, userId: string, reason?: string): Promise<void> {
    await post(channelBansPath(id), { userId, reason });
  },

  async unblock(id: string, userId: string): Promise<void> {
    await remove(channelBanPath(id, userId));
  },

  // People who ask to join

  requests: async (id: string): Promise<JoinRequest[]> => toRequests((await get(channelRequestsPath(id))).requests),

  /** Any status but "approved" says that the person is blocked and the request is gone. */
  approve: async (id: string, requestId: string): Promise<{ status: string }> => ({
    status: str((await changes(post(channelApprovePath(id, requestId)))).status),
  }),

  async decline(id: string, requestId: string): Promise<void> {
    await changes(post(channelDeclinePath(id, requestId)));
  },

  // full comes back beside the count, so the answer can report both how many were approved and
  // that the group is full.
  async approveAll(id: string): Promise<{ approved: number; full: boolean }> {
    const { approved, full } = await changes(post(channelApproveAllPath(id)));
    return { approved: num(approved), full: !!full };
  },

  // Invitations

  links: async (id: string): Promise<InviteLink[]> => toLinks((await get(channelLinksPath(id))).links),

  createLink: async (id: string, options: InviteLinkOptions): Promise<InviteLink> =>
    toLink(objectOf((await post(channelLinksPath(id), options)).link)),

  async revokeLink(id: string, linkId: string): Promise<void> {
    await remove(channelLinkPath(id, linkId));
  },

  // The three share methods post to the same path, and target says which kind of receiver the
  // other fields describe. This one returns how many were sent.
  async shareFriends(id: string, userIds: readonly string[], text?: string): Promise<{ sent: number }> {
    return { sent: num((await post(channelSharePath(id), { target: 'friends', userIds, text: note(text) })).sent) };
  },

  async shareToChannel(id: string, channelId: string, text?: string): Promise<void> {
    await post(channelSharePath(id), { target: 'channel', channelId, text: note(text) });
  },

  async shareToFeed(id: string, communityId: string, text?: string): Promise<void> {
    await post(channelSharePath(id), { target: 'feed', communityId, text: note(text) });
    // A post in the feed makes its cached pages out of date. This comes after the await, so a
    // failed share leaves them alone.
    invalidate('feed');
  },

  // Uses post and not get. approvalRequired must be exactly true; a 1 or the text 'true' reads as
  // false.
  async shareLink(id: string): Promise<{ url: string; approvalRequired: boolean }> {
    const { url, approvalRequired } = await post(channelInviteLinkPath(id));
    return { url: str(url), approvalRequired: approvalRequired === true };
  },

  // Codes are put in upper case here and in joinByCode, so 'ab12c' and 'AB12C' lead to the same
  // path, and both methods must keep doing it alike.
  invitePreview: async (code: string): Promise<InvitePreview> => toInvitePreview(await get(channelInvitePath(code.toUpperCase()))),

  joinByCode: async (code: string): Promise<JoinResult> =>
    toJoinResult(await changes(post(channelInviteJoinPath(code.toUpperCase())))),

  // Notices

  async notices(): Promise<{ notices: ChannelNotice[]; unread: number }> {
    // An unread count that isn't a number becomes 0, so a badge has a number to show.
    const { notices, unread } = await get(channelNoticesPath());
    return { notices: toNotices(notices), unread: typeof unread === 'number' ? unread : 0 };
  },

  /** All of them when no ids are given. */
  async readNotices(ids?: readonly string[]): Promise<void> {
    await post(channelNoticesReadPath(), { ids });
  },

  // Its picture, as base64 text

  async uploadPhoto(id: string, data: string, thumb?: string, contentType = 'image/webp'): Promise<{ url: string | null }> {
    // thumb may be left out, and the picture counts as WebP unless the caller names another type.
    // The url is null when the answer has no text for it.
    return { url: strOrNull((await post(channelPhotoPath(id), { data, thumb, contentType })).url) };
  },

  async removePhoto(id: string): Promise<void> {
    await remove(channelPhotoPath(id));
  },
};
