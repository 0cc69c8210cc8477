/*
 * Sends a post with a hashtag through a mocked Api and checks that the cached page of that hashtag
 * no longer counts as fresh.
 */
import { isFreshCache, seed } from '@/core/cache/responseCache';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { tagKey } from '@/nav/prepare';
import { sendPost } from './sendPost';
import { createMediaTray } from './tray/mediaTray';
import { createWriting } from './writing';

test('the page of a hashtag that was open a moment ago asks for the new post', async () => {
  jest.spyOn(Api, 'createPost').mockResolvedValue({ post: toPost({ id: 'p' }) } as never);
  // Stands for the page opened a moment ago; without this entry there would be nothing to go
  // stale.
  seed(tagKey('chai'), { posts: [] });
  const writing = createWriting({ text: 'One more #chai' }).getState();
  expect(await sendPost({ writing, tray: createMediaTray(), entities: [], communityId: 'c', communitiesLoading: false })).toBe(true);
  expect(isFreshCache(tagKey('chai'))).toBe(false);
});
