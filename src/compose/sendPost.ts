/*
 * Checks a post and sends it one of two ways: an anonymous hot take goes to ZereZaz.tea,
 * everything else to Api.createPost. The checks run in a fixed order, uploads first and then
 * content, and the first that fails ends the sending with a toast and false. After a success the
 * caches that the post affects are invalidated, and then sound, haptics and toast follow. Writing
 * and tray are left untouched, so the caller clears them when it gets true.
 */
import { teaBody } from '@/buzz/hotTake';
import { ZereZaz } from '@/buzz/ZereZaz';
import { invalidate } from '@/core/cache/responseCache';
import { Api } from '@/core/rest/Api';
import { failureText } from '@/core/failureText';
import { celebrate } from '@/motion/Confetti';
import { tagKey } from '@/nav/prepare';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { toast } from '@/ui/layers/toast';
import { newPost, whatIsMissing } from './newPost';
import type { MediaTray } from './tray/mediaTray';
import { hasFailed, uploadedMedia } from './uploads/draftUploads';
import type { Writing } from './writing';

export interface Outgoing {
  writing: Writing;
  tray: MediaTray;
  quotedPostId?: string;
  /** Ids of the tagged Buzz pages. */
  entities: readonly string[];
  /** The Buzz page that a hot take is about. */
  hotTakeSlug?: string;
  /**
   * Null while the communities load or when they could not be had; communitiesLoading only picks
   * the message for that case.
   */
  communityId: string | null;
  communitiesLoading: boolean;
}

const FAILED = 'Could not post. Try again.';

/**
 * Returns false so that a caller can refuse and end in one statement.
 */
function refuse(text: string, emoji?: string): false {
  haptic.error();
  toast.err(text, emoji);
  return false;
}

const refreshTakes = (slug: string) => invalidate(`buzz:takes:${slug}`);

/** Checks a post and sends it. True when it is out; otherwise its author has been told why, and nothing is lost. */
export async function sendPost({ writing, tray, quotedPostId, entities, hotTakeSlug, communityId, communitiesLoading }: Outgoing): Promise<boolean> {
  const { items } = tray.uploads.store.getState();
  // Comes before the check for failures: while one upload still runs, the author is asked to wait
  // even if another has failed. Waiting is no error, hence no error haptic.
  if (tray.isBusy()) {
    toast.err('Hang on, media is still uploading.', '⏳');
    return false;
  }
  if (items.some(hasFailed)) return refuse('One upload failed. Retry or remove it.', '⚠️');
  const media = uploadedMedia(items);
  const missing = whatIsMissing(writing, media);
  // What is missing comes as the arguments of refuse: the text and, where there is one, an emoji.
  if (missing) return refuse(...missing);

  // Needs both: an anonymous post without a slug takes the ordinary way below.
  if (writing.anonymous && hotTakeSlug) {
    try {
      await ZereZaz.tea(hotTakeSlug, teaBody({ text: writing.text, kind: writing.kind, media }));
    } catch (error) {
      sfx.play('wrong');
      return refuse(failureText(error, FAILED));
    }
    // Only after the take was accepted, so a failed one leaves the cached list alone.
    refreshTakes(hotTakeSlug);
    haptic.success();
    sfx.play('messageSent');
    toast.ok('Posted anonymously. It shows up after a quick safety check.');
    return true;
  }

  // Checked this late because the anonymous way above needs no community.
  if (!communityId) {
    return refuse(communitiesLoading ? 'Getting the feed ready. Try again in a second.' : 'Could not reach the feed. Try again.', '⏳');
  }
  const body = newPost(writing, media, { communityId, quotedPostId, entities });
  try {
    await Api.createPost(body);
  } catch (error) {
    return refuse(failureText(error, FAILED));
  }
  invalidate('feed');
  // Also the page of a hashtag that asked for this post.
  invalidate(tagKey(''));
  // A signed hot take belongs to the same list as the anonymous ones, so that is refreshed too.
  if (hotTakeSlug) refreshTakes(hotTakeSlug);
  if (body.quotedPostId) sfx.play('whoosh');
  haptic.party();
  celebrate({ emojis: ['🔥', '😂', '💀'], count: 30 });
  toast.win('Posted! Live in a few seconds after a quick safety check.', 'veera');
  return true;
}
