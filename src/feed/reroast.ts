/*
 * Reroasts a post or takes that back, showing the change before the server has answered.
 * setReroast hands the old and the wanted state to `wishes` and lays a pending change over the
 * post. `send` makes the request, `show` replaces the pending change with a settled state, and
 * `failed` tells the user. The sheet leads to the same function, or to a quote.
 */
import { getPost, updatePost } from '@/core/posts/livePosts';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { qs } from '@/core/rest/route';
import { onSignOutReset } from '@/core/session/signOutResets';
import { createWishes } from '@/core/wishes';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { type SheetOption, sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toast';
import { failureText } from '@/core/failureText';
import { pushOnce } from '@/nav/pushOnce';
import { setPendingChange } from './pendingChanges';
import { reconcileReroast, reroastChoices, type ReroastChoice, type ReroastState, withReroast } from './reroastRules';

const stateOf = ({ reroasted, reroast_count }: Post): ReroastState => ({ reroasted, reroast_count });

const wishes = createWishes<ReroastState>({
  async send(postId, { reroasted }) {
    const answer = await Api.reroast(postId, reroasted);
    // The user may have undone it while the request ran; the toast would then announce something
    // no longer wanted.
    if (reroasted && wishes.pending(postId)?.reroasted) toast.ok('Reroasted to your friends', '🔁');
    return answer;
  },
  show(postId, state) {
    // Left in place, the change of a failed undo would turn the restored reroast off again at the
    // next refresh.
    setPendingChange(postId, 'reroast', null);
    updatePost(postId, (post) => reconcileReroast(post, state));
  },
  failed(_postId, error) {
    haptic.error();
    toast.err(failureText(error, 'Could not reroast'));
  },
  // The count is left out, since it moves with other people's reroasts as well.
  same: (a, b) => a.reroasted === b.reroasted,
});
onSignOutReset(wishes.reset);

/** Passes a post on to the user's friends, or takes that back. */
export function setReroast(postId: string, on: boolean): void {
  const post = getPost(postId);
  if (!post || post.reroasted === on) return;
  sfx.play(on ? 'whoosh' : 'unlike');
  haptic[on ? 'success' : 'tick']();
  wishes.wish(postId, stateOf(post), stateOf(withReroast(post, on)));
  // A function and not a finished post, so that it can be applied to a fresher copy: a refresh
  // with 6 shows 7.
  setPendingChange(postId, 'reroast', (copy) => withReroast(copy, on));
}

export function quotePost(postId: string): void {
  haptic.tap();
  pushOnce(`/compose?${qs({ quote: postId })}`);
}

const optionFor: Record<ReroastChoice, (postId: string) => SheetOption> = {
  reroast: (id) => ({ label: 'Reroast', icon: 'reroast', onPress: () => setReroast(id, true) }),
  undo: (id) => ({ label: 'Undo reroast', icon: 'reroast', destructive: true, onPress: () => setReroast(id, false) }),
  quote: (id) => ({ label: 'Quote reroast', icon: 'quote', onPress: () => quotePost(id) }),
};

export function openReroastSheet(post: Post, ownId?: string | null): void {
  haptic.tap();
  const choices = reroastChoices(post, ownId);
  if (choices.length === 0) return toast.info('You can reroast it once it is live', '🛡️');
  sheet.actions({ title: 'Reroast', options: choices.map((choice) => optionFor[choice](post.id)) });
}
