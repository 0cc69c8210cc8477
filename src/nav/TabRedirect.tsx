import { type Href, router, useFocusEffect, useNavigation } from 'expo-router';
import { useCallback } from 'react';

/**
 * Puts a tab in the place of this screen. Tabs that lie right below are gone back to: others would keep all of them a
 * second time. A game there stays.
 */
export function TabRedirect({ href }: { href: Href }) {
  const stack = useNavigation();
  useFocusEffect(
    useCallback(() => {
      if (stack.getState()?.routes.at(-2)?.name === '(tabs)') router.dismissTo(href);
      else router.replace(href);
    }, [stack, href]),
  );
  return null;
}
