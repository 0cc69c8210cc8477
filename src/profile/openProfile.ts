import type { Href } from 'expo-router';
import { route } from '@/core/rest/route';
import { prefetchProfile } from '@/core/session/warmUp';
import { pushOnce } from '@/nav/pushOnce';

const profileScreen = route`/u/${'username'}`;

/** The one way every screen opens somebody's profile. */
export function openProfile(username: string | null | undefined): void {
  if (!username || !/^[a-z0-9_.]{3,20}$/.test(username)) return;
  prefetchProfile(username);
  pushOnce(profileScreen(username) as Href);
}
