/*
 * Builds the sheet of options for one post and carries out the one that is chosen. `openPostMenu`
 * gets the items that apply from the rules and turns them into options through `optionFor`,
 * handing the same options object on to the handlers. Hiding, muting and archiving start their
 * change and close the post's own screen without waiting for it. Deleting, blocking and reporting
 * wait for the server and go back only when it agreed and the user is still on the same screen; a
 * failure ends in a toast.
 */
import { router } from 'expo-router';
import { invalidate } from '@/core/cache/responseCache';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { sameScreen } from '@/nav/sameScreen';
import { haptic } from '@/ui/touch/haptic';
import { type SheetOption, sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toast';
import { type PostMenuItem, postMenuItems, type PostSurface } from './controls/feedControlRules';
import { blockUser } from './controls/blocking';
import { archivePost, hidePost, muteUser, notInterested, setGone, unarchivePost } from './controls/feedControls';
import { failureText } from '@/core/failureText';
import { chooseReportReason } from './reportReasons';

export interface PostMenuOptions {
  post: Post;
  mine: boolean;
  canEdit: boolean;
  surface: PostSurface;
  /** Opened on the post's own screen, which closes when its post goes. */
  detail: boolean;
  /**
   * Editing is left to the caller: the menu neither waits for it nor closes the screen.
   */
  onEdit: () => void;
}

/** Everything that can be done with a post besides reacting to it. */
export function openPostMenu(options: PostMenuOptions): void {
  haptic.tap();
  const { post, mine } = options;
  // Muting and blocking are aimed at the author, so an anonymous post offers neither, while hiding
  // and reporting stay.
  const items = postMenuItems(options).filter((item) => !post.anonymous || (item !== 'mute' && item !== 'block'));
  sheet.actions({
    title: mine ? 'Your post' : `@${post.username}'s post`,
    options: items.map((item) => optionFor[item](options)),
  });
}

/**
 * Does nothing for a menu opened from a list, or when there is no screen to go back to.
 */
function leave({ detail }: PostMenuOptions): void {
  if (detail && router.canGoBack()) router.back();
}

/**
 * Makes the press handler for changes that need no question first. The promise is not awaited, so
 * the screen closes at once, whatever becomes of the change.
 */
const takeAway =
  (control: (post: Post) => Promise<void>, options: PostMenuOptions) => (): void => {
    void control(options.post);
    leave(options);
  };

/**
 * Typed as a `Record`, so a new kind of item doesn't compile until it has an option here.
 */
const optionFor: Record<PostMenuItem, (options: PostMenuOptions) => SheetOption> = {
  edit: ({ onEdit }) => ({ label: 'Edit post', icon: 'edit', onPress: onEdit }),
  archive: (options) => ({ label: 'Archive', icon: 'archive', onPress: () => archive(options) }),
  unarchive: (options) => ({ label: 'Show on profile', icon: 'archive', onPress: () => unarchive(options) }),
  delete: (options) => ({ label: 'Delete post', icon: 'trash', destructive: true, onPress: () => deletePost(options) }),
  hide: (options) => ({ label: 'Hide post', icon: 'eye-off', onPress: takeAway(hidePost, options) }),
  not_interested: (options) => ({
    label: 'Not interested in this',
    icon: 'not-interested',
    onPress: takeAway(notInterested, options),
  }),
  mute: (options) => ({
    label: `Mute @${options.post.username}`,
    icon: 'speaker-off',
    onPress: takeAway(muteUser, options),
  }),
  report: (options) => ({ label: 'Report post', icon: 'flag', onPress: () => report(options) }),
  block: (options) => ({
    label: `Block @${options.post.username}`,
    icon: 'block',
    destructive: true,
    onPress: () => block(options),
  }),
};

function archive(options: PostMenuOptions): void {
  void archivePost(options.post);
  if (options.detail) toast.ok('Archived. Find it in Settings > Archive', '🗃️');
  leave(options);
}

/**
 * Waits for the result before it reports success, and stays on the screen. The cached archive is
 * invalidated only after the post has been restored.
 */
async function unarchive({ post }: PostMenuOptions): Promise<void> {
  try {
    await unarchivePost(post.id);
  } catch (error) {
    return toast.err(failureText(error, 'Could not restore'));
  }
  haptic.success();
  toast.ok('Back on your profile', '✨');
  invalidate('me:archive');
}

async function deletePost(options: PostMenuOptions): Promise<void> {
  // Has to be taken before the first `await`: it remembers the screen the choice was made on, to
  // be compared once the answers are in.
  const stillHere = sameScreen();
  const sure = await sheet.confirm({
    title: 'Delete this post?',
    message: 'It disappears for everyone. This cannot be undone.',
    confirmLabel: 'Delete',
    destructive: true,
  });
  // Saying no ends it here, without a request or a toast.
  if (!sure) return;
  try {
    await Api.deletePost(options.post.id);
  } catch (error) {
    return toast.err(failureText(error, 'Could not delete'));
  }
  haptic.thud();
  toast.ok('Post deleted', '🗑️');
  // Comes after the server's answer, so a post whose deletion failed stays in the lists.
  setGone(options.post.id, true);
  for (const stale of ['feed', 'user:', 'me:archive']) invalidate(stale);
  if (stillHere()) leave(options);
}

async function block(options: PostMenuOptions): Promise<void> {
  // This `id` is the author's, not the post's.
  const { username, user_id: id } = options.post;
  const stillHere = sameScreen();
  const sure = await sheet.confirm({
    title: `Block @${username}?`,
    message:
      "They won't be able to find your profile, message you or see your posts on your page. They aren't told. You can unblock in Settings.",
    confirmLabel: 'Block',
    destructive: true,
  });
  if (!sure) return;
  try {
    await blockUser({ id, username });
  } catch (error) {
    return toast.err(failureText(error, 'Could not block'));
  }
  haptic.success();
  toast.ok(`Blocked @${username}`, '🚫');
  if (stillHere()) leave(options);
}

function report(options: PostMenuOptions): void {
  chooseReportReason('Report post', async (reason) => {
    // Noted when a reason is picked rather than when the list of reasons opens, so the check
    // covers the time the request takes.
    const stillHere = sameScreen();
    try {
      await Api.report(options.post.id, reason);
    } catch (error) {
      return toast.err(failureText(error, 'Failed'));
    }
    haptic.success();
    toast.ok('Reported. Our moderators will review it.', '🛡️');
    // Whoever was hurt by it needn't go on looking at it.
    void hidePost(options.post);
    if (stillHere()) leave(options);
  });
}
