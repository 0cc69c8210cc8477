import { create } from 'zustand';
import { expireFresh, invalidate } from '@/core/cache/responseCache';
import { failureText } from '@/core/failureText';
import { onSignOutReset } from '@/core/session/signOutResets';
import { createWishes } from '@/core/wishes';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { BuzzApi } from './BuzzApi';
import { changePage } from './buzzEntity';
import type { BuzzEntityPage } from './buzzEntityPage';

interface Follow {
  following: boolean;
  followers: number;
}

/** The pages that were followed, left or opened here: a list that shows one may be older than that. */
const useKnown = create<Readonly<Record<string, boolean>>>()(() => ({}));

const inPage = (page: BuzzEntityPage, { following, followers }: Follow): BuzzEntityPage => ({
  ...page,
  me: { ...page.me, following },
  pulse: { ...page.pulse, followers },
});

const follows = createWishes<Follow>({
  async send(slug, { following }) {
    const answer = await BuzzApi.follow(slug, following);
    invalidate('buzz:following');
    expireFresh('buzz:home:');
    return answer;
  },
  show(slug, follow) {
    useKnown.setState({ [slug]: follow.following });
    changePage(slug, (page) => inPage(page, follow));
  },
  failed(_slug, error) {
    haptic.error();
    toast.err(failureText(error, 'Could not follow'));
  },
  same: (a, b) => a.following === b.following,
});

/** Whether the user follows a page that a list shows. */
export const useFollowing = (slug: string, listed: boolean): boolean => useKnown((known) => (Object.hasOwn(known, slug) ? known[slug]! : listed));

export function toggleFollow(slug: string, { following, followers }: Follow): void {
  const wanted = { following: !following, followers: Math.max(0, followers + (following ? -1 : 1)) };
  follows.wish(slug, { following, followers }, wanted);
}

/** A page fresh from the server, as the user wants it who has just followed it. */
export function withFollow(page: BuzzEntityPage): BuzzEntityPage {
  const { entity, me, pulse } = page;
  const wanted = follows.pending(entity.slug);
  follows.confirm(entity.slug, { following: me.following, followers: pulse.followers });
  if (wanted) return inPage(page, wanted);
  useKnown.setState({ [entity.slug]: me.following });
  return page;
}

onSignOutReset(() => {
  follows.reset();
  useKnown.setState({}, true);
});
