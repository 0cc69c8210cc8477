/*
 * Runs tables of cases through the two pure functions behind a chat bubble: one sizes its picture,
 * the other splits a message into quote, text and link card. The message rows name only the fields
 * that matter to them; the loop at the end lays them over empty defaults before calling
 * `messageParts`.
 */
import type { ChatMessage } from '../messages/chatMessage';
import { messageParts } from './messageParts';
import { pictureBox } from './pictureBox';

// The rows touch the limits: 1000 × 100 would be 24 high at width 240 and is raised to 90, 100 ×
// 1000 would be 30 wide at height 300 and is raised to 120. A side of zero counts as unknown and
// gives the square.
test.each([
  [400, 200, 240, 120],
  [1000, 100, 240, 90],
  [300, 600, 150, 300],
  [100, 1000, 120, 300],
  [640, 0, 240, 240],
])('a picture of %i × %i gets %i × %i', (width, height, boxWidth, boxHeight) => {
  expect(pictureBox(width, height)).toEqual({ width: boxWidth, height: boxHeight });
});

describe('a message says nothing twice, and never nothing', () => {
  const URL = 'https://example.com/chai';
  const ID = '0a000000-0000-4000-8000-000000000001';
  const channelInvite = { name: 'chai' } as never;
  // A `link_preview` that is absent and one that is null differ: absent still lets the link become
  // a card, null keeps it as text.
  const cases: [string, Partial<ChatMessage>, { text: string; link?: string; quote?: string }][] = [
    ['a link is its card', { content: `Look ${URL}` }, { text: 'Look', link: URL }],
    ['a link alone', { content: URL }, { text: '', link: URL }],
    ['a card that the sender took off', { content: URL, payload: { linkPreview: false } }, { text: URL }],
    ['the same once it is sent', { content: URL, link_preview: null }, { text: URL }],
    ['a link under a photo stays text', { content: URL, media_url: 'x', media_type: 'image' }, { text: URL }],
    ['an invitation', { content: `Join #chai on Quipzy\n${URL}`, media_meta: { channelInvite } }, { text: '' }],
    ['an invitation with words', { content: 'Come!', media_meta: { channelInvite } }, { text: 'Come!' }],
    ['a product with its note', { content: '🛍️ Shared a product', media_meta: { product: { id: ID, note: 'Yours' } } }, { text: 'Yours' }],
    ['a photo without words', { media_url: 'x', media_type: 'image' }, { text: '' }],
    ['a game invitation without words', { media_meta: { invite: {} as never } }, { text: '🎮 Game invite' }],
    ['a reply', { content: '↪ @asha: "hi"\nHello' }, { text: 'Hello', quote: 'hi' }],
  ];
  // `link` defaults to null, so a row that names no link also checks that no card is made.
  test.each(cases)('%s', (_, message, { text, link = null, quote }) => {
    const whole = { content: '', media_type: null, media_url: null, media_meta: null, ...message } as ChatMessage;
    const parts = messageParts(whole);
    expect(parts).toMatchObject({ text, link });
    expect(parts.quote?.text).toBe(quote);
  });
});
