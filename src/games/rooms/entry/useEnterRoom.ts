import { type Href, router } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

/** Puts a room in the place of this screen. Whoever has gone elsewhere meanwhile stays there, and it answers false. */
export function useEnterRoom(): (href: string) => boolean {
  const gone = useRef(false);
  useEffect(() => {
    gone.current = false;
    return () => {
      gone.current = true;
    };
  }, []);
  return useCallback((href) => {
    if (gone.current) return false;
    router.replace(href as Href);
    return true;
  }, []);
}
