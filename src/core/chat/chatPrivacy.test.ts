import {
  applyExpiry,
  bubbleChip,
  collapseToggleLines,
  disappearHint,
  emitExpiry,
  hasViewOnceFrom,
  nextRemovalIn,
  privacyChip,
  requestChatSearch,
  resetChatPrivacy,
  setChatPrivacy,
  subscribeExpiry,
  subscribeSearchRequest,
  toChatPrivacy,
  useChatPrivacyStore,
  visibleMessages,
} from './chatPrivacy';
import { disappearExpiry, disappearSystemText, dropExpired, nextExpiryIn, timeLeftLabel, type DisappearMode } from './disappearing';

const NOW = Date.parse('2026-01-01T12:00:00.000Z');
const HOUR = 3_600_000;
const at = (ms: number) => new Date(NOW + ms).toISOString();
const message = (sender_id: string, disappear_mode: DisappearMode, expiresIn: number) => ({
  sender_id,
  disappear_mode,
  created_at: at(-HOUR),
  expires_at: at(expiresIn),
});

test('privacy as the server writes it', () => {
  expect(toChatPrivacy({ disappear: '1d', screenshot_protect: true })).toEqual({ disappear: 'off', screenshotProtect: true });
  expect(toChatPrivacy({ screenshotProtect: 'true' })).toEqual(toChatPrivacy(null));
});

test('messages go at their time, and those held for viewing stay while the chat is open', () => {
  const [held, own, timed] = [message('Peer', 'view', -1), message('me', 'view', 0), message('peer', '24h', -1)];
  const all = [held, own, timed, message('peer', 'view', HOUR)];
  expect(visibleMessages(all, NOW, { peerId: 'PEER', open: true })).toEqual([held, all[3]]);
  expect(visibleMessages(all, NOW, { peerId: 'PEER', open: false })).toEqual([all[3]]);
  expect(dropExpired([all[3]!], NOW)).toHaveLength(1);
  const kept = [all[3]!];
  expect(dropExpired(kept, NOW)).toBe(kept);
  expect(nextRemovalIn([held], NOW, { peerId: 'peer', open: true })).toBeNull();
  expect(nextRemovalIn([held], NOW, null)).toBe(250);
  expect(nextExpiryIn([{ expires_at: at(40 * 24 * HOUR) }, { expires_at: 'soon' }], NOW)).toBe(2_147_000_000);
});

test('an expiry only ever moves earlier', () => {
  const event = { sender: 'peer', upTo: at(-HOUR), expiresAt: at(5000) };
  const later = { ...message('Peer', 'view', HOUR), created_at: at(1 - HOUR) };
  const messages = [message('Peer', 'view', HOUR), message('peer', 'view', 1000), message('peer', '24h', HOUR), later];
  expect(applyExpiry(messages, event).map(({ expires_at }) => expires_at)).toEqual([at(5000), at(1000), at(HOUR), at(HOUR)]);
  expect(applyExpiry(messages, { ...event, upTo: 'soon' })).toBe(messages);
  expect(applyExpiry(messages.slice(1), event)).toEqual(messages.slice(1));
});

test('only messages that the server has count as sent for viewing', () => {
  const sent = message('me', 'view', HOUR);
  expect(hasViewOnceFrom([{ ...sent, delivery: 'failed' }], 'ME')).toBe(false);
  expect(hasViewOnceFrom([sent], 'ME')).toBe(true);
});

test('words and marks', () => {
  expect(disappearHint('7d', 'channel')).toBe('New messages disappear for everyone 7 days after they are sent.');
  expect(privacyChip({ disappear: 'view', screenshotProtect: true })).toBe('⏱ 1× 🛡');
  expect(privacyChip({ disappear: 'off', screenshotProtect: false })).toBe('');
  const chip = (mode: DisappearMode, ms: number) => bubbleChip(message('peer', mode, ms), NOW, timeLeftLabel);
  expect([chip('view', 2 * HOUR), chip('view', HOUR - 60_000), chip('7d', 72 * HOUR), chip('7d', 0)]).toEqual(['1×', '59m', '3d', '']);
  expect([59_900, 60_000, 25 * HOUR, 500].map((ms) => timeLeftLabel(at(ms), NOW))).toEqual(['59s', '1m', '1d', '']);
  expect(disappearSystemText('', 'view')).toBe('@someone turned on disappearing messages (after viewing)');
  expect([disappearExpiry('off', NOW), disappearExpiry('view', NOW)]).toEqual([null, at(30 * 24 * HOUR)]);
});

test('of repeated switches only the last line stays', () => {
  const line = (event: string) => ({ media_meta: { system: { event } } });
  const [off, shield] = [line('disappearing'), line('screenshot_protect')];
  const last = line('disappearing');
  expect(collapseToggleLines([off, off, last])).toEqual([last]);
  const mixed = [off, shield, off];
  expect(collapseToggleLines(mixed)).toBe(mixed);
});

test('the store tells its readers only of changes', () => {
  resetChatPrivacy();
  const heard = jest.fn();
  const release = useChatPrivacyStore.subscribe(heard);
  setChatPrivacy('dm', '', { disappear: '24h', screenshotProtect: false });
  setChatPrivacy('dm', 'AbC', { disappear: '24h', screenshotProtect: false });
  setChatPrivacy('dm', 'abc', { disappear: '24h', screenshotProtect: false });
  expect(heard).toHaveBeenCalledTimes(1);
  expect(useChatPrivacyStore.getState().byKey).toHaveProperty(['dm:abc']);
  release();
});

test('news reaches the chat that listens, also while a listener leaves', () => {
  const heard: string[] = [];
  const first = subscribeExpiry('Peer', () => {
    first();
    heard.push('first');
  });
  subscribeExpiry('peer', () => void heard.push('second'));
  const event = { sender: 'peer', upTo: at(0), expiresAt: at(0) };
  emitExpiry('PEER', event);
  emitExpiry('peer', event);
  expect(heard).toEqual(['first', 'second', 'second']);

  expect(requestChatSearch('dm:peer')).toBe(false);
  const release = subscribeSearchRequest('dm:peer', () => void heard.push('search'));
  expect(requestChatSearch('dm:peer')).toBe(true);
  release();
  expect(requestChatSearch('dm:peer')).toBe(false);
  expect(heard).toHaveLength(4);
});
