import { type Fetcher, prefetch } from '@/core/cache/responseCache';
import { fromFriendship, seedOne } from '@/core/people/relationships';
import { Engage } from '@/core/play/engage';
import { seedPost } from '@/core/posts/livePosts';
import type { Post } from '@/core/records/post';
import type { MediaTile, Profile } from '@/core/records/profile';
import { Api } from '@/core/rest/Api';
import { BOOT_KEYS, loadBootstrap } from './bootstrapLoad';
import { sameSession } from './epoch';

/** Fills the response cache ahead of the screens, so that they open with data and ask nothing themselves. */

/** The first page of a profile's tab. */
interface ProfileTabPage {
  posts: Post[];
  tiles: MediaTile[];
  next: string | null;
  end: boolean;
}

const FULL_PAGE = 20;

export const postKey = (postId: string): string => `post:${postId}`;
export const commentsKey = (postId: string): string => `comments:${postId}`;

async function firstPostsTab(username: string): Promise<ProfileTabPage> {
  const { posts } = await Api.userPosts(username);
  return { posts, tiles: [], next: null, end: posts.length < FULL_PAGE };
}

/** What it says about the friendship is news for every friend button. */
export async function loadProfile(username: string): Promise<Profile> {
  const stillSigned = sameSession();
  const asked = Date.now();
  const profile = await Api.user(username);
  if (stillSigned() && !profile.me) seedOne(profile.id, fromFriendship(profile.friendship), asked);
  return profile;
}

export function prefetchProfile(username: string): void {
  prefetch(`user:${username}`, () => loadProfile(username));
  prefetch(`ptab:${username}:posts`, () => firstPostsTab(username));
}

async function loadPost(postId: string): Promise<Post> {
  const stillSigned = sameSession();
  const post = await Api.postDetail(postId);
  if (stillSigned()) seedPost(post);
  return post;
}

export function prefetchPost(postId: string): void {
  if (!postId) return;
  prefetch(postKey(postId), () => loadPost(postId));
  prefetch(commentsKey(postId), () => Api.comments(postId));
}

const areaWarmUps = new Map<string, Fetcher<unknown>>();

/** An area names what its first screen shows, to be there right after sign-in. */
export function warmsAfterLogin(key: string, fetcher: Fetcher<unknown>): void {
  areaWarmUps.set(key, fetcher);
}

/** What the bootstrap has just brought is skipped. */
function prefetchTabs(): void {
  prefetch(BOOT_KEYS.channels, Api.channels);
  prefetch(BOOT_KEYS.streak, Engage.streak);
  prefetch(BOOT_KEYS.league, Engage.league);
}

export function warmAfterLogin(username: string | null, userId: string | null): void {
  if (username) prefetchProfile(username);
  for (const [key, fetcher] of areaWarmUps) prefetch(key, fetcher);
  if (!userId) return prefetchTabs();
  const stillSigned = sameSession();
  void loadBootstrap(userId).then(() => {
    if (stillSigned()) prefetchTabs();
  });
}
