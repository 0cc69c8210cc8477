import { replaceInPage } from '@/compose/edit/editRules';
import type { Post } from '@/core/records/post';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { createWishes } from '@/core/wishes';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { BuzzApi } from '../BuzzApi';
import { changePage, loadBuzzEntity } from '../buzzEntity';
import type { BuzzEntityPage, BuzzVerdict } from '../buzzEntityPage';
import { shapeOpinions } from '../buzzReactions';
import { withFollow } from '../follows';

/** Reacting to a page: what the user wants shows at once, wherever the page is cached. */

/** An edited post takes its place among the page's latest. */
export const changePost = (slug: string, post: Post): void => changePage(slug, (page) => ({ ...page, latest: replaceInPage(page.latest, post) }));

export function wishFailed(_id: string, error: unknown): void {
  haptic.error();
  toast.err(failureText(error, 'That did not work. Try again.'));
}

interface Reacted {
  type: string;
  mine: string | null;
  verdict: BuzzVerdict;
}

/** The verdict once this reaction has taken the place of the user's own. */
export function withReaction({ type, mine, verdict }: Reacted, wanted: string | null): Reacted {
  const rows = verdict.opinions.map(({ reaction, count }) => ({
    reaction,
    n: count - Number(reaction === mine) + Number(reaction === wanted),
  }));
  const { opinions, total, positive_pct } = shapeOpinions(rows, type);
  return { type, mine: wanted, verdict: { hot_pct: positive_pct, total, opinions } };
}

const reactedTo = (page: BuzzEntityPage, { mine, verdict }: Reacted): BuzzEntityPage => ({
  ...page,
  me: { ...page.me, reaction: mine },
  verdict,
  entity: { ...page.entity, positive_pct: verdict.hot_pct },
});

const reactions = createWishes<Reacted>({
  async send(slug, { type, mine }) {
    const { reaction, opinions } = await BuzzApi.react(slug, mine, type);
    // The answer has the counts, and not how hot they make the page.
    return withReaction({ type, mine: reaction, verdict: { hot_pct: null, total: 0, opinions } }, reaction);
  },
  show: (slug, reacted) => changePage(slug, (page) => reactedTo(page, reacted)),
  failed: wishFailed,
  same: (a, b) => a.mine === b.mine,
});

/** Sets the reaction, or takes it back when it is the user's own already. */
export function react({ entity: { slug, type }, me, verdict }: BuzzEntityPage, reaction: string): void {
  const before = { type, mine: me.reaction, verdict };
  reactions.wish(slug, before, withReaction(before, me.reaction === reaction ? null : reaction));
}

/** A page fresh from the server, as the user wants it who has just followed it or reacted. */
export function withWishes(page: BuzzEntityPage): BuzzEntityPage {
  const { entity, me, verdict } = page;
  const reacted = reactions.pending(entity.slug);
  const fresh = { type: entity.type, mine: me.reaction, verdict };
  reactions.confirm(entity.slug, fresh);
  const shown = withFollow(page);
  return reacted ? reactedTo(shown, withReaction(fresh, reacted.mine)) : shown;
}

/** What is asked for one user says nothing of what the next one wants. */
export async function loadPage(slug: string): Promise<BuzzEntityPage> {
  const stillSigned = sameSession();
  const page = await loadBuzzEntity(slug);
  return stillSigned() ? withWishes(page) : page;
}

onSignOutReset(reactions.reset);
