import { route } from '@/core/rest/route';

// One group. Its settings: {name, description, icon, type, visibility, approvalRequired, memberCap, communityId}
export const channelPath = route`/v1/channels/${'channelId'}`; // GET → {channel}; PATCH settings → {channel}; DELETE archives it
export const channelRestorePath = route`/v1/channels/${'channelId'}/restore`; // POST
export const channelRequestPath = route`/v1/channels/${'channelId'}/request`; // DELETE takes the own request back
export const channelLeavePath = route`/v1/channels/${'channelId'}/leave`; // POST
export const channelTransferPath = route`/v1/channels/${'channelId'}/transfer`; // POST {userId}
export const channelPhotoPath = route`/v1/channels/${'channelId'}/photo`; // POST {data, thumb, contentType} → {url}; DELETE
export const channelLivePath = route`/live/channels/${'channelId'}`; // Its socket

// Its people
export const channelMembersPath = route`/v1/channels/${'channelId'}/members`; // GET → {members}; POST {userIds} → {added, skipped: {already, blocked, notInCommunity, full}}
export const channelMemberPath = route`/v1/channels/${'channelId'}/members/${'userId'}`; // DELETE ?block=1
export const channelRolePath = route`/v1/channels/${'channelId'}/members/${'userId'}/role`; // POST {role}
export const channelBansPath = route`/v1/channels/${'channelId'}/bans`; // GET → {bans}; POST {userId, reason}
export const channelBanPath = route`/v1/channels/${'channelId'}/bans/${'userId'}`; // DELETE
export const channelRequestsPath = route`/v1/channels/${'channelId'}/requests`; // GET → {requests}
export const channelApprovePath = route`/v1/channels/${'channelId'}/requests/${'requestId'}/approve`; // POST → {status}
export const channelDeclinePath = route`/v1/channels/${'channelId'}/requests/${'requestId'}/decline`; // POST
export const channelApproveAllPath = route`/v1/channels/${'channelId'}/requests/approve-all`; // POST → {approved, full}

// The ways in
export const channelLinksPath = route`/v1/channels/${'channelId'}/links`; // GET → {links}; POST {skipApproval, maxUses, expiresInHours} → {link}
export const channelLinkPath = route`/v1/channels/${'channelId'}/links/${'linkId'}`; // DELETE
export const channelInviteLinkPath = route`/v1/channels/${'channelId'}/invite-link`; // POST → {url, approvalRequired}
export const channelSharePath = route`/v1/channels/${'channelId'}/share`; // POST {target: friends | channel | feed, userIds | channelId | communityId, text} → {sent}
export const channelInvitePath = route`/v1/channels/invite/${'code'}`; // GET → {channel, code, skipApproval, state, full}
export const channelInviteJoinPath = route`/v1/channels/invite/${'code'}/join`; // POST → {status, channelId}

// What happened between the user and groups
export const channelNoticesPath = route`/v1/channels/notifications`; // GET → {notices, unread}
export const channelNoticesReadPath = route`/v1/channels/notifications/read`; // POST {ids}, all when left out
