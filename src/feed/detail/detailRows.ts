import type { Comment } from '@/core/records/comment';
import type { Post } from '@/core/records/post';

/** The rows below a post on its own screen: its replies, then a few posts to go on with. */

export const RELATED_CAP = 5;

export type DetailRow = { kind: 'reply'; reply: Comment } | { kind: 'more' } | { kind: 'post'; id: string };

export function detailRows(replies: readonly Comment[], related: readonly Pick<Post, 'id'>[]): DetailRow[] {
  const rows: DetailRow[] = replies.map((reply) => ({ kind: 'reply', reply }));
  if (related.length > 0) rows.push({ kind: 'more' }, ...related.map(({ id }) => ({ kind: 'post' as const, id })));
  return rows;
}

export function rowKey(row: DetailRow): string {
  if (row.kind === 'reply') return `c:${row.reply.id}`;
  return row.kind === 'post' ? `p:${row.id}` : 'more';
}

export interface RelatedState {
  postReady: boolean;
  repliesLoading: boolean;
  repliesNext: string | null;
  /** A page of related posts is on its way. */
  loading: boolean;
  count: number;
  started: boolean;
  next: string | null;
}

/** Related posts wait until the whole conversation is there. */
export function shouldLoadRelated(
  { postReady, repliesLoading, repliesNext, loading, count, started, next }: RelatedState,
  cap = RELATED_CAP,
): boolean {
  if (!postReady || repliesLoading || repliesNext !== null || loading || count >= cap) return false;
  return !started || next !== null;
}

type Related = Pick<Post, 'id' | 'status'> & { archived_at?: string | null };

export function mergeRelated<P extends Related>(
  current: readonly P[],
  incoming: readonly P[],
  postId: string,
  cap = RELATED_CAP,
): P[] {
  const merged = [...current];
  const known = new Set([postId, ...current.map(({ id }) => id)]);
  for (const post of incoming) {
    if (merged.length >= cap) break;
    if (!post.id || known.has(post.id) || post.status !== 'published' || post.archived_at) continue;
    known.add(post.id);
    merged.push(post);
  }
  return merged;
}
