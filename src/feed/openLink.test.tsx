/*
 * Checks where openLink sends a link: to a screen of the app, to the in-app page or to the system.
 * The three ways out are mocked, and where() lists which were used and with what address. Known
 * screens, toasts and mock results are shared between tests, so they are set afresh before each
 * one.
 */
import { router } from 'expo-router';
import { setKnownScreens } from '@/nav/knownScreens';
import { openPage, openUrl } from '@/platform/browser';
import { sheet } from '@/ui/layers/sheetQueue';
import { useToasts } from '@/ui/layers/toastStore';
import { openLink } from './openLink';

jest.mock('@/platform/settings', () => ({
  settings: { siteUrl: 'https://quipzy.in', apiUrl: 'https://api.quipzy.in', authUrl: 'https://auth.quipzy.in', authKey: 'key', otherHosts: ['quipzy.app'] },
}));
jest.mock('@/platform/browser', () => ({ openPage: jest.fn(), openUrl: jest.fn() }));

const opened = { app: jest.spyOn(router, 'push').mockImplementation(), page: jest.mocked(openPage), system: jest.mocked(openUrl) };
const ask = jest.spyOn(sheet, 'confirm');
/**
 * Grouped by way in the order app, page, system, not by the time of the calls.
 */
const where = () => Object.entries(opened).flatMap(([way, { mock }]) => mock.calls.map(([url]) => [way, url]));

beforeEach(() => {
  // Clears the recorded calls but not the mocked results, so a false set by one test has to be
  // turned back to true below.
  jest.clearAllMocks();
  // Only posts have a screen here, which is why other pages of the own site are expected in the
  // browser.
  setKnownScreens(['post/[id]']);
  useToasts.setState({ list: [] });
  opened.page.mockResolvedValue(true);
  opened.system.mockResolvedValue(true);
});

test.each([
  ['an own link', 'https://www.quipzy.in/post/42', ['app', '/post/42']],
  ['one by another name of the site', 'https://quipzy.app/post/43', ['app', '/post/43']],
  ['an own page without a screen', 'https://quipzy.in/careers', ['page', 'https://quipzy.in/careers']],
  ['one whose screen is still to come', 'https://quipzy.in/buzz/chai', ['page', 'https://quipzy.in/buzz/chai']],
  ['a page', 'TheTea.in/a', ['page', 'https://thetea.in/a']],
  ['a YouTube video', 'https://youtu.be/dQw4w9WgXcQ', ['system', 'https://youtu.be/dQw4w9WgXcQ']],
])('%s opens where it belongs', async (_, link, expected) => {
  // Agrees to the warning in case one is asked, so that it can't stop a link in this table.
  ask.mockResolvedValue(true);
  await openLink(link);
  expect(where()).toEqual([expected]);
});

test('plain http asks first, and blocked hosts open nowhere', async () => {
  // Declines once, so the plain http link must not open.
  ask.mockResolvedValueOnce(false);
  await openLink('http://oldnews.in/a');
  expect(ask.mock.lastCall![0].message).toContain("oldnews.in doesn't use HTTPS");
  // Text that is no link ends silently; only the blocked host leads to a toast, which is why a
  // single one is expected at the end.
  await openLink('nonsense');
  await openLink('https://www.pornhub.com/x');
  expect(where()).toEqual([]);
  expect(useToasts.getState().list.map(({ text }) => text)).toEqual(["That link isn't allowed on Quipzy."]);
});

test('tries the next way when one fails, and says when none worked', async () => {
  opened.page.mockResolvedValue(false);
  opened.system.mockResolvedValue(false);
  await openLink('https://youtu.be/dQw4w9WgXcQ');
  // In time the order is system, page, system: a YouTube link tries the system first, and again as
  // the last resort. The list looks different because where() groups the calls.
  expect(where().map(([way]) => way)).toEqual(['page', 'system', 'system']);
  expect(useToasts.getState().list.map(({ text }) => text)).toEqual(["Couldn't open that link"]);
});
