import { str } from '@/core/records/readers';
import { getWith } from '@/core/rest/calls';
import { usernameCheckPath } from '../profileRoutes';

/** How long a name must stay as it is before the server is asked. */
export const USERNAME_DEBOUNCE_MS = 450;

export interface UsernameCheck {
  state: 'same' | 'checking' | 'available' | 'taken' | 'invalid' | 'error';
  /** The server's words, which may be none. */
  reason: string;
}

/** Whether the user may take the name; never rejects. */
export async function checkUsername(username: string): Promise<UsernameCheck> {
  try {
    const { state, reason } = await getWith(usernameCheckPath(), { username });
    const known = (['available', 'taken', 'invalid'] as const).find((each) => each === state);
    return { state: known ?? 'error', reason: str(reason) };
  } catch {
    return { state: 'error', reason: '' };
  }
}
