import { ApiError } from '@/core/rest/ApiError';

/** Why a room's line failed, as LiveKit numbers it: out of reach, broken off, told to go, too slow, a broken socket. */
const LINE_TROUBLE: readonly unknown[] = [1, 3, 4, 5, 6];

/** Whether there is anything to mend: nobody is at fault who has left, signed out or lost the network. */
export function isFault(error: unknown): boolean {
  if (error instanceof ApiError) return error.status !== 0 && error.status !== 401;
  if (error instanceof Error && error.name === 'ConnectionError' && 'reason' in error) return !LINE_TROUBLE.includes(error.reason);
  return true;
}
