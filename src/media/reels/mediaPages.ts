import type { Post } from '@/core/records/post';
import type { Api } from '@/core/rest/Api';
import { type MediaKind, postKind } from '../postOrder';

export type WantedKind = MediaKind | 'any';

interface MediaPagesSetup {
  /** The post that the viewer was opened on: the server orders the others by it. */
  start?: string;
  kind: WantedKind;
  ask: typeof Api.mediaFeed;
}

const MAX_PAGES = 3;

/** Walks through the media feed, a page of fitting posts at a time. */
export function createMediaPages({ start, kind, ask }: MediaPagesSetup) {
  let type = kind;
  let cursor: string | null = null;
  let running = false;
  let hasMore = true;

  const fits = ({ id, media }: Post): boolean => {
    const own = postKind(media);
    return own !== null && id !== start && (kind === 'any' || own === kind);
  };
  const askAny = () => {
    type = 'any';
    return ask({ type, seed: start });
  };

  async function nextPage(): Promise<Post[]> {
    const first = cursor === null;
    const mayWiden = first && type !== 'any';
    let page = await ask({ type, cursor, seed: start }).catch((error) => {
      if (mayWiden) return askAny();
      throw error;
    });
    let kept = page.posts.filter(fits);
    if (first && kept.length === 0 && type !== 'any') {
      page = await askAny();
      kept = page.posts.filter(fits);
    }
    cursor = page.next;
    hasMore = !!page.next;
    return kept;
  }

  return {
    get hasMore(): boolean {
      return hasMore;
    },
    /** Loads may go on where one failed. */
    resume(): void {
      hasMore = true;
    },
    /** Null while another load runs or when there is nothing further; a failure ends it until it is resumed. */
    async load(): Promise<Post[] | null> {
      if (running || !hasMore) return null;
      running = true;
      try {
        for (let tries = 0; tries < MAX_PAGES && hasMore; tries++) {
          const kept = await nextPage();
          if (kept.length > 0) return kept;
        }
        return [];
      } catch (error) {
        hasMore = false;
        throw error;
      } finally {
        running = false;
      }
    },
  };
}
