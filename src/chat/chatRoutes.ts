import { route } from '@/core/rest/route';

// One direct-message thread
export const dmReadPath = route`/v1/dm/${'peerId'}/read`; // POST reads it up to now; DELETE marks it unread
export const dmPrivacyPath = route`/v1/dm/${'peerId'}/privacy`; // GET → {disappear, screenshotProtect, peer, canChange, blocked, available}; PUT {disappear} or {screenshotProtect}
export const dmViewedPath = route`/v1/dm/${'peerId'}/viewed`; // POST → {n, upTo, expiresAt}
export const dmScreenshotPath = route`/v1/dm/${'peerId'}/screenshot`; // POST → {recorded}

// One message
export const messagePath = route`/v1/messages/${'messageId'}`; // DELETE, for everyone
export const messageHidePath = route`/v1/messages/${'messageId'}/hide`; // POST, for the user alone
export const messageReactionPath = route`/v1/messages/${'messageId'}/reaction`; // PUT {emoji}; DELETE

// One group
export const channelPrivacyPath = route`/v1/channels/${'channelId'}/privacy`; // PUT {disappear} or {screenshotProtect} → both
export const channelScreenshotPath = route`/v1/channels/${'channelId'}/screenshot`; // POST → {recorded}
