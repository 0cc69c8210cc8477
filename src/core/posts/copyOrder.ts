import type { Post } from '../records/post';

/** In which order copies of posts came to be known. One from the phone's storage has no place in it: all others are newer. */
const order = new WeakMap<Post, number>();
let last = 0;

/** Nothing newer is known of the post than this copy. */
export function asNewest(copy: Post): Post {
  last += 1;
  order.set(copy, last);
  return copy;
}

export const isOlder = (copy: Post, than: Post): boolean => (order.get(copy) ?? 0) < (order.get(than) ?? 0);

export const asOldAs = (copy: Post, other: Post): void => void order.set(copy, order.get(other) ?? 0);
