/*
 * Collects related posts page by page until there are enough or no page is left. Each finished
 * page sets the state, which runs the effect again, and shouldLoadRelated decides whether another
 * is due: 3 usable posts and a cursor ask for more, 5 don't.
 */
import { useEffect, useRef, useState } from 'react';
import { seedPost } from '@/core/posts/livePosts';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { rankRelated } from '@/media/postOrder';
import { mergeRelated, type RelatedState, shouldLoadRelated } from './detailRows';

interface Related {
  posts: readonly Post[];
  next: string | null;
  started: boolean;
}

const NOTHING: Related = { posts: [], next: null, started: false };

/** A few posts to go on with, once all replies are there. */
export function useRelatedPosts(
  post: Post | undefined,
  { repliesLoading, repliesNext }: Pick<RelatedState, 'repliesLoading' | 'repliesNext'>,
): readonly Post[] {
  const [{ posts, next, started }, setRelated] = useState(NOTHING);
  // A ref, since the effect has to see at once that a page is on its way, and changing it causes
  // no render.
  const loading = useRef(false);

  useEffect(() => {
    const state = { repliesLoading, repliesNext, loading: loading.current, count: posts.length, started, next };
    if (!post || !shouldLoadRelated({ postReady: true, ...state })) return;
    const stillSigned = sameSession();
    const finish = (related: Related) => {
      loading.current = false;
      if (stillSigned()) setRelated(related);
    };
    loading.current = true;
    Api.mediaFeed({ type: 'any', cursor: next, seed: post.id }).then(
      (page) => {
        const merged = mergeRelated(posts, rankRelated(post, page.posts), post.id);
        // Posts go into the store before their ids reach the list, because RelatedRow renders
        // nothing for a post the store lacks.
        if (stillSigned()) merged.forEach(seedPost);
        finish({ posts: merged, next: page.next, started: true });
      },
      () => finish({ posts, next: null, started: true }), // Nobody misses them.
    );
  }, [post, repliesLoading, repliesNext, posts, next, started]);
  return posts;
}
