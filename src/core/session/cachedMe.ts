import type { OwnProfile } from '../records/profile';
import { objectOf } from '../records/readers';
import { readJson, removeStored, writeJson } from '../storedJson';

const KEY = 'qz:me:v1';

/** The own profile as it was last seen, when it belongs to this user. */
export function readCachedMe(uid: string | null | undefined): OwnProfile | null {
  const { uid: owner, me } = objectOf(readJson(KEY));
  return uid && owner === uid && objectOf(me).id === uid ? (me as OwnProfile) : null;
}

export const saveCachedMe = (me: OwnProfile): void => void writeJson(KEY, { uid: me.id, me });

export const clearCachedMe = (): void => removeStored(KEY);
