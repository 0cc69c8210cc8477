/*
 * Uploads a captured card and sends it as a chat message or a feed post. Both uploads note the
 * session before their first await and check it again afterwards, so a change of account in
 * between ends in a 401 instead of a message body or a post. The body from uploadForChat can go to
 * several friends or a channel without another upload.
 */
import { IMAGE_SPECS } from '@/compose/imageSpecs';
import { compressImage } from '@/compose/uploads/compressImage';
import { uploadDraft } from '@/compose/uploads/uploadDraft';
import { invalidate } from '@/core/cache/responseCache';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import type { MessageBody } from '@/core/rest/apiChats';
import { ApiError } from '@/core/rest/ApiError';
import { sameSession } from '@/core/session/epoch';
import type { CardShot } from './cardShot';

/** What was uploaded for one person is never sent by the next. */
function sameSender(): () => void {
  // Taken at the call, so sameSender has to run before the first await.
  const stillSigned = sameSession();
  return () => {
    if (!stillSigned()) throw new ApiError(401, 'Sign in to continue.');
  };
}

/** A message that shows the card, for friends and groups alike; `title` says what the result was. */
export async function uploadForChat({ uri, w, h }: CardShot, content: string, title?: string): Promise<MessageBody> {
  const checkSender = sameSender();
  const { base64, mime, width, height } = await compressImage(uri, w, h, IMAGE_SPECS.card);
  const { url } = await Api.uploadChatMedia({ kind: 'image', data: base64, contentType: mime, width, height });
  checkSender();
  // An undefined or empty title adds no key to meta.
  return { content, mediaUrl: url, mediaType: 'image', meta: { width, height, card: 'result', ...(title && { title }) } };
}

/** How many friends it reached. */
export async function sendToFriends(userIds: readonly string[], body: MessageBody): Promise<number> {
  // A failed send neither stops the others nor rejects; an empty list gives 0.
  const sends = await Promise.allSettled(userIds.map((id) => Api.sendDm(id, body)));
  return sends.filter(({ status }) => status === 'fulfilled').length;
}

export async function postToChannel(channelId: string, body: MessageBody): Promise<void> {
  await Api.send(channelId, body);
}

export async function postToFeed({ uri, w, h }: CardShot, communityId: string, content: string): Promise<Post> {
  const checkSender = sameSender();
  const draft = { key: `share_${Date.now()}`, type: 'image', uri, width: w, height: h, progress: 0, state: 'queued' } as const;
  const picture = await uploadDraft(draft, undefined, IMAGE_SPECS.card);
  checkSender();
  const post = await Api.createPost({ communityId, type: 'image', content, tags: [], media: [picture] });
  // Reached only once the post was created; a failed one leaves the cached feed as it is.
  invalidate('feed');
  return post;
}
