/*
 * Saves edits through a spied Api.editPost and then reads the post back from the live post store
 * and from a cached feed page. Before each test both are emptied and given the same unedited post,
 * so a difference found later comes from the save itself.
 */
import { clearCache, peekCache, putCache } from '@/core/cache/responseCache';
import { clearPosts, getPost, seedPost, updatePost } from '@/core/posts/livePosts';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { nextSessionEpoch } from '@/core/session/epoch';
import { savePostEdit } from './savePostEdit';

const edit = jest.spyOn(Api, 'editPost');
const post = toPost({ id: 'p', user_id: 'me', content: 'Frist', media: [{ type: 'image', url: 'https://x.in/a' }] });
const inFeed = () => peekCache<{ posts: { content: string }[] }>('feed:all')!.posts[0]!.content;

beforeEach(() => {
  jest.clearAllMocks();
  clearCache();
  clearPosts();
  seedPost(post);
  putCache('feed:all', { posts: [post] });
});

test('an edit shows everywhere at once; refused, it leaves no trace but takes no like away', async () => {
  edit.mockImplementation(async () => {
    // Runs while the request is still open, so the edit has to be in both places before any
    // answer.
    expect([getPost('p')!.content, inFeed()]).toEqual(['First', 'First']);
    // Changes the live post during the request. Undoing copies only the edit's own fields back
    // onto it, so the 9 must survive.
    updatePost('p', (live) => ({ ...live, comment_count: 9 }));
    throw new Error('offline');
  });
  await expect(savePostEdit(post, ' First ')).rejects.toThrow('offline');
  expect(getPost('p')).toMatchObject({ content: 'Frist', edited_at: null, edit_count: 0, comment_count: 9 });
  expect(inFeed()).toBe('Frist');
});

test('the server hears only of what changed, and an answer without times keeps ours', async () => {
  edit.mockResolvedValue({ edited: true, post: { ...post, content: 'First' } });
  const saved = await savePostEdit(post, 'First', ['https://x.in/a'], false);
  // One address kept of one leaves the media as they were, so no keepMedia is sent.
  expect(edit).toHaveBeenCalledWith('p', { content: 'First', linkPreview: false });
  expect(saved).toMatchObject({ edit_count: 1, edited_at: expect.any(String) });

  // With edited false the untouched post fills the gaps, not the local copy whose count is already
  // 1.
  edit.mockResolvedValue({ edited: false, post });
  expect(await savePostEdit(post, 'Frist')).toMatchObject({ edit_count: 0, edited_at: null });
});

test('an answer for somebody who has signed out reaches nobody', async () => {
  edit.mockImplementation(async () => {
    // Moves the session on before the answer arrives; without that check the save would seed the
    // cleared post again.
    nextSessionEpoch();
    clearPosts();
    return { edited: true, post };
  });
  await savePostEdit(post, 'First');
  expect(getPost('p')).toBeUndefined();
});
