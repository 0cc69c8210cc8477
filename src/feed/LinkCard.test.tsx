/*
 * Checks the link card against a mocked server: shared requests, late or failed answers, refused
 * links, videos and product links. Answers are queued before a card is rendered, and the tests use
 * different links, since requests for one link are shared across cards. A promise that never
 * settles stands for a request still under way.
 */
import { act, screen } from '@testing-library/react-native';
import { shapeLinkPreview } from '@/core/posts/links';
import { api } from '@/core/rest/request';
import { setKnownScreens } from '@/nav/knownScreens';
import { LinkCard } from './LinkCard';
import { fetchPreview } from './linkCards/linkPreview';
import { onPhone } from '@/ui/onPhone';

// Fixed hosts make the product link in the last test count as one of the app's own.
jest.mock('@/platform/settings', () => ({
  settings: { siteUrl: 'https://quipzy.in', apiUrl: 'https://api.quipzy.in', authUrl: 'https://auth.quipzy.in', authKey: 'key', otherHosts: [] },
}));
// Replaces just the call itself; the module's other exports stay real.
jest.mock('@/core/rest/request', () => ({ ...jest.requireActual('@/core/rest/request'), api: jest.fn() }));
const server = jest.mocked(api);
// Clears the recorded calls, which the test of videos relies on when it expects that none were
// made.
beforeEach(() => jest.clearAllMocks());

const show = (url: string, props: object = {}) => onPhone(<LinkCard url={url} instanceId="m" {...props} />);

test('two cards of a link share a request; a late answer never reaches another link', async () => {
  // Holds the resolve function of the first request, so the test can answer it after the link has
  // changed.
  let answer: (body: object) => void = () => {};
  server.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  // The request for the second link stays open, which leaves its card showing the bare domain.
  server.mockReturnValueOnce(new Promise(() => {}));
  const { rerender } = await onPhone([1, 2].map((key) => <LinkCard key={key} url="https://a.in/x" instanceId="m" />));
  expect(server.mock.calls).toEqual([['/v1/unfurl?url=https%3A%2F%2Fa.in%2Fx']]);
  await rerender(<LinkCard url="https://b.in/" instanceId="m" />);
  // The answer belongs to the first link and arrives when only the second is on screen, so its
  // title mustn't appear.
  await act(async () => answer({ preview: { url: 'https://a.in/x', title: 'Page A' } }));
  expect(screen.queryByText('Page A')).toBeNull();
  expect(screen.getByText('b.in')).toBeTruthy();
});

test('a failed request shows the domain and is tried again', async () => {
  // The failure must not be remembered: the card falls back to the domain, and the later
  // fetchPreview sends a new request that gets the title. The plain http link is also marked as
  // not secure.
  server.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ preview: { url: 'https://c.in/', title: 'Page C' } });
  await show('http://c.in/');
  expect(screen.getByLabelText('Link to c.in')).toBeTruthy();
  expect(screen.getByText('Not secure')).toBeTruthy();
  expect((await fetchPreview('http://c.in/')).preview?.title).toBe('Page C');
});

test('nothing is shown of a link that the server refuses', async () => {
  // Unlike a failure, a refusal leaves not even the domain visible.
  server.mockResolvedValueOnce({ blocked: true });
  await show('https://d.in/');
  expect(screen.queryByText(/d\.in/)).toBeNull();
});

test('a video plays in its card, but not in the composer', async () => {
  const video = { kind: 'youtube', id: 'dQw4w9WgXcQ', shorts: true };
  const preview = shapeLinkPreview({ url: 'https://youtu.be/dQw4w9WgXcQ', title: 'Chai - YouTube', video });
  // The preview is handed in, so no request is needed. The site's name at the end of the title is
  // left out of the label.
  await show('https://youtu.be/dQw4w9WgXcQ', { preview });
  expect(screen.getByLabelText('YouTube Shorts video: Chai. Double tap to play here.')).toBeTruthy();
  // In the composer the label no longer offers to play, and a button to remove the preview
  // appears.
  await show('https://youtu.be/dQw4w9WgXcQ', { preview, variant: 'composer', onRemove: () => {} });
  expect(screen.getByLabelText('YouTube Shorts video: Chai.')).toBeTruthy();
  expect(screen.getByLabelText('Remove link preview')).toBeTruthy();
  expect(server).not.toHaveBeenCalled();
});

test("a product's card takes the place of its link, once there is a screen for it", async () => {
  const product = 'https://quipzy.in/p/5f0c4c7e-8a55-4b8e-9f63-0c8a2f7f1b11';
  server.mockReturnValue(new Promise(() => {}));
  // The product card depends on the app having a screen to open, so the route is registered first
  // and withdrawn before the final check.
  setKnownScreens(['product/[id]']);
  await show(product);
  expect(screen.getByLabelText('Loading product')).toBeTruthy();
  await show(product, { variant: 'composer' });
  setKnownScreens([]);
  await show(product);
  expect(screen.queryByLabelText('Loading product')).toBeNull();
});
