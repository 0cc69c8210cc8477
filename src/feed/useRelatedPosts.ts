/*
 * Fetches further posts seeded by the one on screen and adds them to those already found.
 * `shouldLoadRelated` decides from the replies and the state here when a page is due; the effect
 * then asks for it, and the result feeds the next decision.
 */
import { useEffect, useState } from 'react';
import { seedPost } from '@/core/posts/livePosts';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { rankRelated } from '@/media/postOrder';
import { mergeRelated, type RelatedState, shouldLoadRelated } from './detailRows';

interface Related {
  posts: readonly Post[];
  next: string | null;
  /**
   * `next` is null before the first page and after a failure alike; this tells the two apart.
   */
  started: boolean;
  loading: boolean;
}

const NOTHING: Related = { posts: [], next: null, started: false, loading: false };

/** A few posts to go on with, once all replies are there. */
export function useRelatedPosts(post: Post | undefined, replies: Pick<RelatedState, 'repliesLoading' | 'repliesNext'>): readonly Post[] {
  const [related, setRelated] = useState(NOTHING);
  const { posts, next, started, loading } = related;
  const wanted = shouldLoadRelated({ postReady: !!post, ...replies, loading, count: posts.length, started, next });

  useEffect(() => {
    if (!wanted || !post) return;
    // Taken before the request, so an answer that arrives after the session has changed is thrown
    // away.
    const stillSigned = sameSession();
    // The posts found so far stay in place while the next page loads.
    setRelated((old) => ({ ...old, started: true, loading: true }));
    Api.mediaFeed({ type: 'any', cursor: next, seed: post.id }).then(
      (page) => {
        if (!stillSigned()) return;
        const merged = mergeRelated(posts, rankRelated(post, page.posts), post.id);
        merged.forEach(seedPost);
        setRelated({ posts: merged, next: page.next, started: true, loading: false });
      },
      // Nobody misses them.
      () => setRelated((old) => ({ ...old, next: null, loading: false })),
    );
  }, [wanted, post, posts, next]);
  return posts;
}
