import { type SitemapType, useSitemap } from 'expo-router';

const hasScreen = ({ href, children }: SitemapType, path: string): boolean =>
  (children.length === 0 && href === path) || children.some((child) => hasScreen(child, path));

/** Tells whether the app has a screen at a path, so that nothing is offered that leads nowhere. */
export function useHasScreen(): (path: string) => boolean {
  const screens = useSitemap();
  return (path) => screens !== null && hasScreen(screens, path);
}
