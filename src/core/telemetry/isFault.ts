import { ApiError } from '@/core/rest/ApiError';

/** Why a room's line failed, as LiveKit numbers it: out of reach, broken off, told to go, too slow, a broken socket. */
const LINE_TROUBLE: readonly unknown[] = [1, 3, 4, 5, 6];

/** A page in place of a script, as browsers word it: its build has been replaced, and the page soon loads the new one. */
const isReplacedCode = (error: unknown) => error instanceof SyntaxError && error.message.endsWith("'<'") && !error.message.includes('JSON');

/** Whether there is anything to mend: nobody is at fault who has left, signed out or lost the network. */
export function isFault(error: unknown): boolean {
  if (error instanceof ApiError) return error.status !== 0 && error.status !== 401;
  if (error instanceof Error && error.name === 'ConnectionError' && 'reason' in error) return !LINE_TROUBLE.includes(error.reason);
  return !isReplacedCode(error);
}
