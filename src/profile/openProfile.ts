/*
 * Checks a username, prefetches that profile and then pushes its screen. A missing or malformed
 * name ends the call before either step.
 */
import type { Href } from 'expo-router';
import { isUsername } from '@/core/people/usernameRules';
import { route } from '@/core/rest/route';
import { prefetchProfile } from '@/core/session/warmUp';
import { pushOnce } from '@/nav/pushOnce';

const profileScreen = route`/u/${'username'}`;

/** The one way every screen opens somebody's profile. */
export function openProfile(username: string | null | undefined): void {
  if (!username || !isUsername(username)) return;
  prefetchProfile(username);
  pushOnce(profileScreen(username) as Href);
}
