/*
 * Checks what Buzz cards, the trending strip and the page artwork show, say and do when pressed or
 * when a picture fails. The card and strip pages pass through toCard, so the defaults it fills in
 * are tested along with the components.
 */
import { fireEvent, render as renderBare, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { BuzzArt } from '../BuzzArt';
import { toCard } from '../buzzRecords';
import { BuzzCard } from './BuzzCard';
import { TrendingStrip } from './TrendingStrip';

const page = (more: object) => toCard({ id: 'a', slug: 'chai', name: 'Chai', type: 'food', ...more });
const open = jest.fn();
const phone = (children: ReactNode) => <GestureHandlerRootView>{children}</GestureHandlerRootView>;
const render = (children: ReactNode) => renderBare(phone(children));

// The second row keeps quiet about rank 2 because its source is not trending, the third because 11
// is past the last place shown. In the fourth the label and the visible line differ on purpose: a
// conversation is shown as a roast, and the followers come first.
test.each([
  [{ rank: 2, move: 3, conversations: 1 }, 'trending', 'Chai. Food. number 2 trending, up 3. 1 conversation', '#2'],
  [{ rank: 2, move: 3, blurb: 'Half a glass' }, 'popular', 'Chai. Food. Half a glass', 'Open Buzz'],
  [{ rank: 11, followers: 3, latest: { post_id: 'p', username: 'zoya', snippet: 'Garam' } }, 'trending', 'Chai. Food. 3 followers. latest from @zoya: Garam', 'Open Buzz'],
  [{ followers: 3, conversations: 1 }, 'curated', 'Chai. Food. 1 conversation. 3 followers', '3 followers  ·  1 roast'],
] as const)('a card of %j says what it shows', async (more, source, label, shown) => {
  const e = page(more);
  await render(<BuzzCard e={e} position={4} source={source} onOpen={open} />);
  expect(screen.getByText(shown)).toBeTruthy();
  await fireEvent.press(screen.getByLabelText(label));
  // Looks at the latest call alone, so the rows can share one mock without resetting it.
  expect(open).toHaveBeenLastCalledWith(e, 4, source);
});

test('a strip numbers ten pages and adds up their roasts', async () => {
  // Only the first page has conversations, so the total is 1540, shown as 1.5k. Two pages more
  // than the strip numbers prove that it stops at ten.
  const pages = Array.from({ length: 12 }, (_, i) => page({ id: `${i}`, name: `Page ${i}`, rank: i + 3, move: 'new', conversations: i === 0 ? 1540 : 0 }));
  await render(<TrendingStrip items={pages} onOpen={open} live={false} />);
  expect(screen.getByText('1.5k roasts today')).toBeTruthy();
  expect(screen.getAllByLabelText(/^Number \d+, Page \d+$/)).toHaveLength(10);
  // A rerender replaces the whole tree, so the gesture root has to be wrapped around it again. A
  // single page gets no numbered strip.
  await screen.rerender(phone(<TrendingStrip items={pages.slice(0, 1)} onOpen={open} />));
  expect(screen.queryByLabelText(/^Number/)).toBeNull();
});

test('a picture that fails gives way to the next, and a new one is tried again', async () => {
  // The recyclingKey carries the address on show, which tells the pictures apart; it is undefined
  // once no picture is left.
  const picture = () => screen.container.queryAll(({ props }) => 'recyclingKey' in props)[0];
  const source = () => picture()?.props.recyclingKey as string | undefined;
  const fail = () => fireEvent(picture()!, 'error', { nativeEvent: {} });
  const art = (dp: string) => <BuzzArt e={{ type: 'food', dp_url: dp, image_url: 'https://a.in/old' }} />;
  await render(art('https://a.in/dp'));
  await fail();
  expect(source()).toBe('https://a.in/old');
  await fail();
  expect(source()).toBeUndefined();
  // Both earlier addresses have failed by now. Only dp_url changes, and that is enough for a fresh
  // try.
  await screen.rerender(phone(art('https://a.in/new')));
  expect(source()).toBe('https://a.in/new');
});
