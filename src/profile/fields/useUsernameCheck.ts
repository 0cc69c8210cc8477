/*
 * Turns a username being typed into one state to show, from a local check at each render and a
 * delayed question to the server. The answer is stored with its name, so one that belongs to an
 * earlier name shows as "checking".
 */
import { useEffect, useState } from 'react';
import { checkUsername, USERNAME_DEBOUNCE_MS, type UsernameCheck } from './usernameCheck';
import { usernameLocalProblem } from '@/core/people/usernameRules';

/** Follows a username as it is typed; the server is asked once it rests and the phone finds no fault. */
export function useUsernameCheck(username: string, current: string | null): UsernameCheck {
  const [answer, setAnswer] = useState<{ username: string; check: UsernameCheck } | null>(null);
  const problem = username === current ? null : usernameLocalProblem(username);
  const asks = username !== current && problem === null;

  useEffect(() => {
    if (!asks) return;
    let gone = false;
    const ask = async () => {
      const check = await checkUsername(username);
      if (!gone) setAnswer({ username, check });
    };
    const timer = setTimeout(() => void ask(), USERNAME_DEBOUNCE_MS);
    // Clearing the timer drops a question not yet asked; gone silences one already under way,
    // whose late answer would replace that of the newer name.
    return () => {
      gone = true;
      clearTimeout(timer);
    };
  }, [username, asks]);

  if (username === current) return { state: 'same', reason: '' };
  if (problem) return { state: 'invalid', reason: problem };
  return answer?.username === username ? answer.check : { state: 'checking', reason: '' };
}
