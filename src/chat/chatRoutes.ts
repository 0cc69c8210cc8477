import { route } from '@/core/rest/route';

// One direct-message thread
export const dmReadPath = route`/v1/dm/${'peerId'}/read`; // POST reads it up to now; DELETE marks it unread
export const dmPrivacyPath = route`/v1/dm/${'peerId'}/privacy`; // GET → {disappear, screenshotProtect, peer, canChange, blocked, available}; PUT {disappear} or {screenshotProtect}
export const dmViewedPath = route`/v1/dm/${'peerId'}/viewed`; // POST → {n, upTo, expiresAt}
export const dmScreenshotPath = route`/v1/dm/${'peerId'}/screenshot`; // POST → {recorded}

// One message of it
export const dmMessagePath = route`/v1/dm/${'peerId'}/messages/${'messageId'}`; // DELETE, for everyone
export const dmHidePath = route`/v1/dm/${'peerId'}/messages/${'messageId'}/hide`; // POST, for the user alone
export const dmReactPath = route`/v1/dm/${'peerId'}/messages/${'messageId'}/react`; // POST {emoji}, null to take it back

// One group
export const channelPrivacyPath = route`/v1/channels/${'channelId'}/privacy`; // PUT {disappear} or {screenshotProtect} → both
export const channelScreenshotPath = route`/v1/channels/${'channelId'}/screenshot`; // POST → {recorded}

// One message of it
export const messageReactPath = route`/v1/channels/${'channelId'}/messages/${'messageId'}/react`; // POST {emoji}
export const messageReactionsPath = route`/v1/channels/${'channelId'}/messages/${'messageId'}/reactions`; // GET → {users}
export const messageVotePath = route`/v1/channels/${'channelId'}/messages/${'messageId'}/vote`; // POST {option} → {poll}
