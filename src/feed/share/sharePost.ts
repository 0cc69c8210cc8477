import { cutAt } from '@/core/cutAt';
import type { Post } from '@/core/records/post';
import { postShareUrl } from '@/core/rest/Api';
import { offerText } from '@/ui/layers/offerText';

const MAX_TEXT = 140;

type Shared = Pick<Post, 'username' | 'content'>;

/** What a post says of itself outside the app. */
export function postShareText({ username, content }: Shared, url: string): string {
  const text = content?.trim() ?? '';
  const cut = text.length > MAX_TEXT ? `${cutAt(text, MAX_TEXT)}…` : text;
  return `${cut && `${cut}\n\n`}@${username} on Quipzy 🔥\n${url}`;
}

/** Offers the post to the phone's other apps. Nobody is told when that comes to nothing. */
export async function sharePost(post: Shared & Pick<Post, 'id'>): Promise<boolean> {
  const outcome = await offerText(postShareText(post, postShareUrl(post.id)));
  return outcome === 'shared' || outcome === 'copied';
}
