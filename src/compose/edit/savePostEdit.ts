import { patchCached } from '@/core/cache/responseCache';
import { getPost, seedPost, updatePost } from '@/core/posts/livePosts';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { applyEdit, replaceInPage } from './editRules';

const POST_PAGES = ['feed:', 'ptab:', 'me:saved'];

/** Shows this copy of a post wherever the post is on screen or cached. */
export function putPostEverywhere(post: Post): void {
  if (getPost(post.id)) updatePost(post.id, () => post);
  else seedPost(post);
  patchCached(POST_PAGES, (page) => replaceInPage(page, post));
}

/** What came of an edit takes back nothing but the edit: likes given meanwhile stay. */
const withoutEdit = (now: Post, { content, media, edited_at, edit_count, link_preview, entities }: Post): Post => ({
  ...now,
  content,
  media,
  edited_at,
  edit_count,
  link_preview,
  entities,
});

/** Saves an edit that shows at once. A refused one leaves the post as it was and rejects with the reason. */
export async function savePostEdit(
  post: Post,
  text: string,
  keepMedia?: readonly string[],
  keepCard?: boolean,
  onLocal?: (post: Post) => void,
  entities?: readonly string[],
): Promise<Post> {
  const stillSigned = sameSession();
  const show = (copy: Post) => {
    if (!stillSigned()) return;
    putPostEverywhere(copy);
    onLocal?.(copy);
  };
  const edited = applyEdit(post, text, keepMedia);
  show(edited);
  try {
    const answer = await Api.editPost(post.id, {
      content: edited.content,
      ...(keepMedia && keepMedia.length !== post.media.length && { keepMedia: [...keepMedia] }),
      ...(keepCard === false && { linkPreview: false }),
      ...(entities && { entities: [...entities] }),
    });
    const base = answer.edited ? edited : post;
    const saved = {
      ...answer.post,
      edited_at: answer.post.edited_at ?? base.edited_at ?? null,
      edit_count: answer.post.edit_count || base.edit_count || 0,
    };
    show(saved);
    return saved;
  } catch (error) {
    show(withoutEdit(getPost(post.id) ?? post, post));
    throw error;
  }
}
