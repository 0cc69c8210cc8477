import { type Href, useRouter } from 'expo-router';
import { closeDrawer, closeDrawerThen } from '@/nav/drawer';
import { pushOnce } from '@/nav/pushOnce';
import { haptic } from '@/ui/touch/haptic';

/** A tab is reached once the drawer has closed; any other screen opens over it at once. */
export function useGoTo() {
  const router = useRouter();
  return (href: string) => {
    haptic.tap();
    if (href.startsWith('/(tabs)')) return closeDrawerThen(() => router.navigate(href as Href));
    closeDrawer();
    pushOnce(href as Href);
  };
}
