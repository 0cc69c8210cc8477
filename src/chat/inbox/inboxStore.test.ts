import { resetInbox, useDmInbox } from '@/core/chat/dmInbox';
import { prefetchThread, takePrefetch } from '@/core/chat/threadCache';
import { type Conversation, toConversation } from '@/core/records/conversation';
import { toMessage } from '@/core/records/message';
import { Api } from '@/core/rest/Api';
import type { DmThreadPage } from '@/core/rest/apiChats';
import { inboxSocket, sendTyping } from './inboxSocket';
import { applyDmEvent, applyReadState, hideExpired, markUnreadLocal, setActiveThread, setInbox, setUnread, showBanner } from './inboxStore';
import { toStoredInbox } from './vanishingPreviews';

const inbox = useDmInbox.getState;
const peer = (id: string) => ({ id, username: id, avatarUrl: null, verified: false });
const chat = (id: string, at: string | null, more: Partial<Conversation> = {}) =>
  toConversation({ peer: peer(id), last: at && { id: `${id}-last`, preview: 'hi', at }, ...more });

let made = 0;
const receive = (from: string, content = 'hi', id = `m${(made += 1)}`) =>
  applyDmEvent(toMessage({ id, content, sender_id: from, created_at: `3${made}` }), from === 'me' ? null : peer(from), from === 'me' ? 'Asha' : 'me', 'ME');
const order = () => inbox().convs!.map((conversation) => `${conversation.peer.id} ${conversation.unread}`);

beforeEach(() => {
  resetInbox();
  setInbox([chat('new', null, { since: '1' }), chat('asha', '1', { unread: 7 }), chat('dev', '2')]);
});

test('a thread that was loaded ahead is loaded anew once there is news of it', () => {
  const load = jest.spyOn(Api, 'dm').mockResolvedValue({} as DmThreadPage);
  prefetchThread('asha');
  receive('dev');
  expect(takePrefetch('dm:asha')).not.toBeNull();
  prefetchThread('asha');
  receive('Asha');
  expect([takePrefetch('dm:asha'), load.mock.calls.length]).toEqual([null, 2]);
});

test('the list starts with the latest news and follows what arrives', () => {
  expect(order()).toEqual(['dev 0', 'asha 7', 'new 0']);
  expect(receive('asha')).toMatchObject({ fresh: true, counted: true, peerId: 'asha' });
  expect(receive('asha', 'hi', `m${made}`)).toMatchObject({ fresh: false, counted: false });
  receive('stranger');
  receive('dev', '📞 Voice call · 4:07');
  expect([order(), inbox().total]).toEqual([['dev 0', 'stranger 1', 'asha 8', 'new 0'], 9]);

  // From another phone of the same person.
  receive('me');
  expect([order()[0], inbox().peers]).toEqual(['asha 0', { stranger: 1 }]);
  for (let i = 0; i < 101; i++) receive('dev');
  expect(inbox().peers.dev).toBe(100);
});

test('a message that disappears is quoted until then, one to view once never, and no stored copy has either', () => {
  const expires_at = '2026-01-02T00:00:00.000Z';
  const say = (id: string, sender_id: string, disappear_mode: string) =>
    applyDmEvent(toMessage({ id, content: 'secret', sender_id, created_at: '4', expires_at, disappear_mode }), peer(sender_id), 'me', 'me');
  say('day', 'asha', '24h');
  say('once', 'dev', 'view');
  const quotes = (convs = inbox().convs!) => convs.slice(0, 2).map(({ last }) => last?.preview);
  expect(quotes()).toEqual(['⏱ Message to view once', 'secret']);
  expect(JSON.stringify(toStoredInbox(inbox().convs!))).not.toContain('secret');
  hideExpired(Date.parse(expires_at) - 1);
  expect(quotes()[1]).toBe('secret');
  hideExpired(Date.parse(expires_at));
  expect(quotes()).toEqual(['Message disappeared', 'Message disappeared']);
});

test('an open thread is never unread', () => {
  showBanner({ key: 'k', peer: peer('asha'), preview: 'hi' });
  setActiveThread('Asha');
  expect(inbox()).toMatchObject({ banner: null, total: 0 });
  expect(receive('asha')).toMatchObject({ active: true, counted: false });
  setUnread({ asha: 4, dev: 2 });
  applyReadState('asha', { unread: 3, lastReadAt: null });
  expect([order(), inbox().total]).toEqual([['asha 0', 'dev 2', 'new 0'], 2]);
  setActiveThread(null);
  markUnreadLocal('Asha');
  markUnreadLocal('dev');
  expect(inbox().peers).toEqual({ asha: 1, dev: 2 });
});

test('typing is told every three seconds, and its end only while somebody still sees it', () => {
  jest.useFakeTimers({ now: 1e12 });
  const sent: string[] = [];
  inboxSocket.current = { readyState: 1, send: (text: string) => sent.push(text) } as unknown as WebSocket;
  for (let i = 0; i < 10; i++, jest.advanceTimersByTime(1000)) sendTyping('asha', true);
  expect(sent).toHaveLength(4);
  sendTyping('dev', false);
  sendTyping('asha', false);
  expect(sent.splice(0).at(-1)).toBe('{"type":"dm_typing","to":"asha","stop":true}');
  sendTyping('asha', true);
  jest.advanceTimersByTime(7000);
  sendTyping('asha', false);
  expect(sent).toHaveLength(1);
  inboxSocket.current = null;
  jest.useRealTimers();
});
