/*
 * Checks where openNotice leads, with the router mocked and the real link gate, pending links and
 * sheet queue. The first test covers the open and the closed gate and links that must not be
 * followed; the second covers the order between an open alert and the navigation.
 */
import { router } from 'expo-router';
import { PushApi } from '@/core/push/push';
import { linkGate, pendingLinks } from '@/nav/pendingLinks';
import { sheet } from '@/ui/layers/sheetQueue';
import { openNotice } from './PushHost';

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() } }));
jest.mock('./PushPrimer', () => ({}));

const CAMPAIGN = '0f8fad5b-d9cb-469f-a165-70867728950e';

/**
 * Navigation may come after openNotice returns, so each check first waits for a timer, which runs
 * after the promise callbacks already queued.
 */
const later = () => new Promise((resolve) => setTimeout(resolve));

test('a tapped notice opens what it is about, at once or after signing in', async () => {
  const opened = jest.spyOn(PushApi, 'opened').mockResolvedValue();
  linkGate.open = true;
  openNotice({ link: '/dm/zoya', cid: CAMPAIGN });
  await later();
  expect(router.navigate).toHaveBeenLastCalledWith('/dm/zoya');
  expect(opened).toHaveBeenCalledWith(CAMPAIGN);

  openNotice({ link: 'https://example.com/dm/zoya' });
  openNotice({ title: 'Nothing to open' });
  linkGate.open = false;
  openNotice({ link: '/post/7' });
  await later();
  // Still the one call from the first notice: the outside link, the notice without a link and the
  // closed gate added none.
  expect(router.navigate).toHaveBeenCalledTimes(1);
  expect(pendingLinks.take()).toBe('/post/7');
});

test('a notice that is tapped over the word that a room has closed leaves the room, not what the notice opens', async () => {
  linkGate.open = true;
  const ways: string[] = [];
  jest.mocked(router.navigate).mockImplementation(() => void ways.push('to the chat'));
  void sheet.alert('This room has closed').then(() => ways.push('out of the room'));
  openNotice({ link: '/dm/zoya' });
  await later();
  expect(ways).toEqual(['out of the room', 'to the chat']);
});
