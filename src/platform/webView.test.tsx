/*
 * Checks the phone's rule for which addresses a page may go to, by calling the handler that
 * `WebView` gives to a mocked native view.
 */
import { render } from '@testing-library/react-native';

const mockPage = jest.fn((_props: { onShouldStartLoadWithRequest: (request: object) => boolean }) => null);
jest.mock('react-native-webview', () => ({ __esModule: true, default: mockPage }));

// The phone's, not the browser's.
const { WebView } = jest.requireActual<typeof import('./webView')>('./webView.tsx');

test('a page is asked about before it leads elsewhere, also where the phone tells nothing of its frames', async () => {
  await render(<WebView source={{ uri: 'https://player.test/1' }} allowNavigation={(url) => url.startsWith('https://player.test/')} />);
  const mayLoad = mockPage.mock.lastCall![0].onShouldStartLoadWithRequest;
  const elsewhere = { url: 'https://elsewhere.test/' };
  // Only an explicit false for `isTopFrame` skips the question; a missing one counts as the page
  // itself.
  expect([elsewhere, { url: 'https://player.test/2' }, { ...elsewhere, isTopFrame: true }, { ...elsewhere, isTopFrame: false }].map(mayLoad)).toEqual([false, true, false, true]);
});
