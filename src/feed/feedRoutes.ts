import { route } from '@/core/rest/route';

// Taking posts and people out of the own feeds: POST does it, DELETE takes it back.
export const postHidePath = route`/v1/posts/${'postId'}/hide`;
export const postNotInterestedPath = route`/v1/posts/${'postId'}/not-interested`;
export const postArchivePath = route`/v1/posts/${'postId'}/archive`;
export const userMutePath = route`/v1/users/${'user'}/mute`;
export const myArchivePath = route`/v1/me/archive`; // GET ?before → {posts, next}
export const myMutesPath = route`/v1/me/mutes`; // GET → {muted: [{id, username, avatar_url}]}
export const myHiddenPath = route`/v1/me/hidden`; // GET → {hidden: [{id, username, avatar_url, hidden_at, snippet}]}

// Passing a post on
export const sendTargetsPath = route`/v1/posts/send-targets`; // GET → {friends: [{id, username, avatarUrl, verified, lastChatAt}]}
export const postSendPath = route`/v1/posts/${'postId'}/send`; // POST {to, note} → {sent, skipped: {notFriends, unavailable, limited}}
export const postSharedPath = route`/v1/posts/${'postId'}/shared`; // POST {via}
