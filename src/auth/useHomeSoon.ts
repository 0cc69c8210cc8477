import { useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { HOME } from './authPaths';

const GATE_MS = 50;

/**
 * Back to the start, where the gate routes whoever has just signed in. It may have taken the screen away already: while
 * its splash is on show there is no stack to move in, and the router would build the whole app anew.
 */
export function useHomeSoon(): () => void {
  const router = useRouter();
  const open = useRef(false);
  useEffect(() => {
    open.current = true;
    return () => void (open.current = false);
  }, []);
  return () => void setTimeout(() => open.current && router.replace(HOME), GATE_MS);
}
