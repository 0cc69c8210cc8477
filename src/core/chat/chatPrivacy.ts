import { create } from 'zustand';
import { keyedListeners } from '../keyedListeners';
import { objectOf } from '../records/readers';
import { HOUR_MS } from '../time';
import {
  DISAPPEAR_LABEL,
  dropExpired,
  isExpired,
  nextExpiryIn,
  toDisappearMode,
  type DisappearMode,
  type Expiring,
} from './disappearing';

export type ChatKind = 'dm' | 'channel';

export interface ChatPrivacy {
  disappear: DisappearMode;
  screenshotProtect: boolean;
}

/** The sender's messages up to a time now go earlier, since they have been viewed. */
export interface ExpiryEvent {
  sender: string;
  upTo: string;
  expiresAt: string;
}

/** The direct message thread that the screen holds; `open` while somebody is looking at it. */
interface OpenChat {
  peerId: string;
  open: boolean;
}

interface PrivateMessage extends Expiring {
  sender_id: string;
  disappear_mode?: DisappearMode | null;
}

interface MaybeSystemLine {
  media_meta?: { system?: { event: string } } | null;
}

export const NO_PRIVACY: ChatPrivacy = { disappear: 'off', screenshotProtect: false };

export const PROTECT_COPY =
  'On Android screenshots and screen recording are blocked; on iPhone the other person is notified and recordings show black.';
export const PROTECT_COPY_CHANNEL =
  'On Android screenshots and screen recording are blocked; on iPhone everyone sees a notice and recordings show black.';
export const CHANGE_NOTE =
  'Only affects new messages. Anyone can still take a photo of the screen with another device.';

const sameId = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

export function toChatPrivacy(raw: unknown): ChatPrivacy {
  const { disappear, screenshotProtect, screenshot_protect } = objectOf(raw);
  return {
    disappear: toDisappearMode(disappear),
    screenshotProtect: screenshotProtect === true || screenshot_protect === true,
  };
}

export const privacyKey = (kind: ChatKind, id: string): string => `${kind}:${id.toLowerCase()}`;

export const samePrivacy = (a?: ChatPrivacy | null, b?: ChatPrivacy | null): boolean =>
  !!a && !!b && a.disappear === b.disappear && a.screenshotProtect === b.screenshotProtect;

// Which messages an open chat shows

/** Stays on screen past its time for as long as the chat is open. */
export const isHeldViewOnce = (message: PrivateMessage, peerId: string): boolean =>
  message.disappear_mode === 'view' && sameId(message.sender_id, peerId);

export const hasViewOnceFrom = (messages: readonly (PrivateMessage & { delivery?: unknown })[], senderId: string): boolean =>
  messages.some((message) => isHeldViewOnce(message, senderId) && !message.delivery);

const holdTest = (chat: OpenChat | null) =>
  chat?.open ? (message: PrivateMessage) => isHeldViewOnce(message, chat.peerId) : undefined;

export const visibleMessages = <M extends PrivateMessage>(messages: readonly M[], now: number, chat: OpenChat | null): readonly M[] =>
  dropExpired(messages, now, holdTest(chat));

export const nextRemovalIn = (messages: readonly PrivateMessage[], now: number, chat: OpenChat | null): number | null =>
  nextExpiryIn(messages, now, holdTest(chat));

/** An expiry only ever moves earlier. The same list when nothing changes. */
export function applyExpiry<M extends PrivateMessage & { created_at: string }>(messages: readonly M[], event: ExpiryEvent): readonly M[] {
  const [upTo, expiry] = [Date.parse(event.upTo), Date.parse(event.expiresAt)];
  if (Number.isNaN(upTo) || Number.isNaN(expiry)) return messages;
  const expires_at = new Date(expiry).toISOString();
  let changed = false;
  const applied = messages.map((message) => {
    const viewed = isHeldViewOnce(message, event.sender) && Date.parse(message.created_at) <= upTo;
    if (!viewed || isExpired(message, expiry)) return message;
    changed = true;
    return { ...message, expires_at };
  });
  return changed ? applied : messages;
}

// What the screens say about it

export function disappearHint(mode: DisappearMode, kind: ChatKind): string {
  const who = kind === 'dm' ? 'both of you' : 'everyone';
  if (mode === 'off') return 'Messages stay in the chat.';
  if (mode === 'view') {
    return `New messages disappear for ${who} once they have been read and the chat is closed. Unopened ones go after 30 days.`;
  }
  return `New messages disappear for ${who} ${DISAPPEAR_LABEL[mode].toLowerCase()} after they are sent.`;
}

export function privacyChip(privacy: ChatPrivacy | null): string {
  if (!privacy) return '';
  const { disappear, screenshotProtect } = privacy;
  const marks = [disappear !== 'off' && `⏱ ${disappear === 'view' ? '1×' : disappear}`, screenshotProtect && '🛡'];
  return marks.filter(Boolean).join(' ');
}

export function bubbleChip(
  message: Expiring & { disappear_mode?: DisappearMode | null },
  now: number,
  timeLeft: (expiresAt: string, now: number) => string,
): string {
  if (!message.expires_at || isExpired(message, now)) return '';
  const soon = Date.parse(message.expires_at) - now <= HOUR_MS;
  return message.disappear_mode !== 'view' || soon ? timeLeft(message.expires_at, now) : '1×';
}

export function protectNotice(privacy: ChatPrivacy | null, platform: string): string | null {
  if (!privacy?.screenshotProtect) return null;
  return platform === 'android'
    ? 'Screenshot protection is on: screenshots, recordings and the recent-apps preview of this chat show black.'
    : 'Screenshot protection is on: recordings show black and screenshots notify the chat.';
}

const toggleOf = (message?: MaybeSystemLine) => {
  const event = message?.media_meta?.system?.event;
  return event === 'screenshot_protect' || event === 'disappearing' ? event : null;
};

/** Of every run of lines about one switch only the last stays. The same list when there is no such run. */
export function collapseToggleLines<M extends MaybeSystemLine>(messages: readonly M[]): readonly M[] {
  const left = messages.filter((message, i) => {
    const toggle = toggleOf(message);
    return !toggle || toggle !== toggleOf(messages[i + 1]);
  });
  return left.length === messages.length ? messages : left;
}

// The privacy of every chat seen so far

export const useChatPrivacyStore = create<{ byKey: Record<string, ChatPrivacy> }>(() => ({ byKey: {} }));

export function setChatPrivacy(kind: ChatKind, id: string, privacy: ChatPrivacy): void {
  const { byKey } = useChatPrivacyStore.getState();
  const key = privacyKey(kind, id);
  if (!id || samePrivacy(byKey[key], privacy)) return;
  useChatPrivacyStore.setState({ byKey: { ...byKey, [key]: privacy } });
}

export const useChatPrivacy = (kind: ChatKind, id?: string | null): ChatPrivacy | null =>
  useChatPrivacyStore(({ byKey }) => byKey[privacyKey(kind, id ?? '')] ?? null);

export const resetChatPrivacy = (): void => useChatPrivacyStore.setState({ byKey: {} });

// News for the chat that is open

const expiryNews = keyedListeners<ExpiryEvent>();
const searchRequests = keyedListeners();

export const subscribeExpiry = (peerId: string, listener: (event: ExpiryEvent) => void): (() => void) =>
  expiryNews.subscribe(peerId.toLowerCase(), listener);

export const emitExpiry = (peerId: string, event: ExpiryEvent): void => {
  expiryNews.emit(peerId.toLowerCase(), event);
};

export const subscribeSearchRequest = (key: string, listener: () => void): (() => void) =>
  searchRequests.subscribe(key, listener);

/** Asks the open chat to start its search; false when that chat isn't open. */
export const requestChatSearch = (key: string): boolean => searchRequests.emit(key);
