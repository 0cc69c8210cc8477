import { router } from 'expo-router';
import { PushApi } from '@/core/push/push';
import { linkGate, pendingLinks } from '@/nav/pendingLinks';
import { openNotice } from './PushHost';

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() } }));
jest.mock('./PushPrimer', () => ({}));

const CAMPAIGN = '0f8fad5b-d9cb-469f-a165-70867728950e';

test('a tapped notice opens what it is about, at once or after signing in', () => {
  const opened = jest.spyOn(PushApi, 'opened').mockResolvedValue();
  linkGate.open = true;
  openNotice({ link: '/dm/zoya', cid: CAMPAIGN });
  expect(router.navigate).toHaveBeenLastCalledWith('/dm/zoya');
  expect(opened).toHaveBeenCalledWith(CAMPAIGN);

  openNotice({ link: 'https://example.com/dm/zoya' });
  openNotice({ title: 'Nothing to open' });
  linkGate.open = false;
  openNotice({ link: '/post/7' });
  expect(router.navigate).toHaveBeenCalledTimes(1);
  expect(pendingLinks.take()).toBe('/post/7');
});
