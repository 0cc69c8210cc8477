import type { Post } from '@/core/records/post';

type Author = Pick<Post, 'username' | 'anonymous' | 'display_name'> & {
  /** Where answers of older servers carry it. */
  full_name?: string | null;
  name?: string | null;
};

/** The name under the username, when the author has one that says more. */
export function authorFullName({ username, anonymous, display_name, full_name, name }: Author): string | null {
  if (anonymous) return null;
  const says = (shown: string | undefined) => !!shown && shown.toLowerCase() !== username.toLowerCase();
  return [display_name, full_name, name].map((each) => each?.trim()).find(says) ?? null;
}
