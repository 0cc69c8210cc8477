import { type Href, router } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { useNavFocused } from '@/ui/activity';

/** Puts a room in the place of this screen. Whoever has gone elsewhere meanwhile stays there, and it answers false. */
export function useEnterRoom(): (href: string) => boolean {
  const shown = useNavFocused();
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = shown;
    return () => {
      isHere.current = false;
    };
  }, [shown]);
  return useCallback((href) => {
    if (isHere.current) router.replace(href as Href);
    return isHere.current;
  }, []);
}
