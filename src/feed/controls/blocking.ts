import { invalidate, patchCached } from '@/core/cache/responseCache';
import { noteRelationship } from '@/core/people/relationships';
import type { Profile } from '@/core/records/profile';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { setGone } from './feedControls';

interface Person {
  /** Null where only the name is known. */
  id: string | null;
  username: string;
}

/** What they posted goes and comes back with them, and so do the buttons that lead to them. */
function settle(id: string | null, blocked: boolean): void {
  if (id) {
    setGone(id, blocked);
    noteRelationship(id, blocked ? 'hidden' : 'none');
    patchCached(['user:'], (profile: Profile) =>
      profile.id === id ? { ...profile, friendship: blocked ? 'blocked' : 'none', canMessage: false, canSeeFriends: false } : undefined,
    );
  }
  invalidate('feed');
}

/** For places that block people by a request of their own. */
export async function blockBy(send: () => Promise<unknown>, id: string | null): Promise<void> {
  const stillSigned = sameSession();
  await send();
  if (stillSigned()) settle(id, true);
}

export const blockUser = ({ id, username }: Person): Promise<void> => blockBy(() => Api.blockUser(username), id);

export async function unblockUser(id: string): Promise<void> {
  const stillSigned = sameSession();
  await Api.unblockUser(id);
  if (stillSigned()) settle(id, false);
}
