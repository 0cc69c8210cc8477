/*
 * Runs DropEntries against a faked fetch and a faked clock. Each case lists the server's answers,
 * the words expected at the end and the number of requests it should take.
 */
import { act, screen } from '@testing-library/react-native';
import { parseProductDrop } from '@/core/records/productDrop';
import { storage } from '@/platform/storage';
import { onPhone } from '@/ui/onPhone';
import { DropEntries } from './DropEntries';

const drop = parseProductDrop({ giveawayId: 'g', status: 'live', prize: { title: 'Hoodie' } })!;

beforeEach(() => {
  // In seconds, an hour ahead, so the session does not run out during the 13 seconds the test
  // skips.
  const expires_at = Math.floor(Date.now() / 1000) + 3600;
  storage.setItem('sb-localhost-auth-token', JSON.stringify({ access_token: 'a', refresh_token: 'r', token_type: 'bearer', expires_in: 3600, expires_at, user: { id: 'me' } }));
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['come a moment later', [{ pending: true }, { giveawayId: 'g', entries: 1, myTotal: 4 }], "🎁 You're in! +1 entry", 2],
  ['were none', [{}, {}], 'Your entries will show on the drop in a moment.', 2],
  ['never come', [{ pending: true }], 'Your entries will show on the drop in a moment.', 5],
])('entries that %s', async (_, answers, words, asked) => {
  let turn = 0;
  // The last answer repeats once the list is used up, so a single pending one stands for a server
  // that stays pending.
  globalThis.fetch = (async () => Response.json(answers[Math.min(turn++, answers.length - 1)])) as typeof fetch;
  await onPhone(<DropEntries drop={drop} orderId="o" pending={false} />);
  expect(screen.getByText('Adding your drop entries…')).toBeTruthy();
  // Long enough for the case that stays pending to make its five requests and give up.
  await act(() => jest.advanceTimersByTimeAsync(13_000));
  expect(screen.getByText(words)).toBeTruthy();
  expect(turn).toBe(asked);
});
