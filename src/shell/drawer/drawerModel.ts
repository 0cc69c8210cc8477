/*
 * Holds the drawer's menu as data, with the pure rules for reading it: which row belongs to a
 * path, what a badge says and which colours a scheme gets. The components take their rows, texts
 * and colours from here, so a row is added or moved by editing the table alone. Nothing here keeps
 * state.
 */
import type { IconName } from '@/art/Icon';
import { PALETTES, type SchemeName } from '@/ui/theme/palettes';

export interface DrawerItem {
  /**
   * Must be unique across all sections, not just within one, because activeKey searches the
   * flattened list and returns this alone.
   */
  key: string;
  label: string;
  icon: IconName;
  href: string;
  /**
   * Names the count that the row shows; the two values match the fields of DrawerBadges.
   */
  badge?: 'unread' | 'requests';
}
interface DrawerSection {
  key: string;
  title: string;
  items: readonly DrawerItem[];
}

/** The menu. A row shows once its screen is there. */
export const DRAWER_SECTIONS: readonly DrawerSection[] = [
  {
    key: 'you',
    title: 'YOU',
    items: [
      { key: 'profile', label: 'Profile', icon: 'user', href: '/(tabs)/profile' },
      { key: 'saved', label: 'Saved', icon: 'bookmark', href: '/settings/saved' },
    ],
  },
  {
    key: 'discover',
    title: 'DISCOVER',
    items: [
      { key: 'search', label: 'Search', icon: 'search', href: '/search' },
      { key: 'buzz', label: 'Buzz', icon: 'buzz', href: '/(tabs)/buzz' },
      { key: 'radar', label: 'Friend Radar', icon: 'radar', href: '/radar' },
    ],
  },
  {
    key: 'play',
    title: 'PLAY',
    items: [
      { key: 'games', label: 'Games', icon: 'game', href: '/(tabs)/play' },
      { key: 'leaderboards', label: 'Leaderboards', icon: 'trophy', href: '/leaderboard' },
      { key: 'league', label: 'Weekly league', icon: 'crown', href: '/league' },
    ],
  },
  {
    key: 'social',
    title: 'SOCIAL',
    items: [
      { key: 'messages', label: 'Messages', icon: 'chat', href: '/friends', badge: 'unread' },
      { key: 'requests', label: 'Friend requests', icon: 'people', href: '/requests', badge: 'requests' },
      { key: 'groups', label: 'Groups', icon: 'channels', href: '/groups' },
      { key: 'plans', label: 'Plans', icon: 'calendar', href: '/events' },
    ],
  },
  {
    key: 'shop',
    title: 'SHOP',
    items: [{ key: 'drops', label: 'Drops', icon: 'bag', href: '/(tabs)/shop' }],
  },
  {
    key: 'help',
    title: 'SETTINGS & HELP',
    items: [
      { key: 'appearance', label: 'Appearance', icon: 'palette', href: '/settings/appearance' },
      { key: 'privacy', label: 'Privacy', icon: 'lock', href: '/settings/privacy' },
      { key: 'help', label: 'Help', icon: 'question', href: '/settings/help' },
      { key: 'about', label: 'About Quipzy', icon: 'info', href: '/settings/help' },
      { key: 'settings', label: 'All settings', icon: 'settings', href: '/settings' },
    ],
  },
];
const DRAWER_ITEMS = DRAWER_SECTIONS.flatMap(({ items }) => items);

export const DRAWER_TOPICS_HREF = '/settings/profile';
/**
 * How many topics the folded feed list shows to a user with no pinned topics.
 */
export const TOPICS_PREVIEW = 4;

/**
 * Brings hrefs and pathnames to one form, as the router's pathname lacks the group name:
 * '/(tabs)/profile' becomes '/profile', '/settings/' becomes '/settings', and '/' is stripped to
 * nothing and then restored.
 */
const bare = (path: string) => path.replace('/(tabs)', '').replace(/\/+$/, '') || '/';

export function activeKey(pathname: string): string | null {
  if (!pathname) return null;
  // Matches whole paths, not beginnings, so '/settings/saved' marks saved and not settings. The
  // first match wins: help and about share an href, and help is marked because it comes earlier.
  return DRAWER_ITEMS.find(({ href }) => bare(href) === bare(pathname))?.key ?? null;
}

export function badgeText(n: number | null | undefined): string | null {
  // !n covers null, undefined, 0 and NaN; the finite test adds Infinity, which shows no badge
  // instead of 99+.
  if (!n || !Number.isFinite(n) || n < 0) return null;
  // Fractions are cut, not rounded: 7.9 shows 7.
  return n > 99 ? '99+' : String(Math.floor(n));
}

/**
 * The light scheme gets the plain surface and a weaker scrim; the others get the elevated surface
 * and a stronger one.
 */
export function drawerPalette(scheme: SchemeName) {
  const c = PALETTES[scheme];
  return {
    panel: scheme === 'light' ? c.surface : c.elevated,
    text: c.text,
    muted: c.textMuted,
    activeBg: c.greenSoft,
    activeText: c.onGreenSoft,
    pressed: c.surface2,
    link: c.link,
    border: c.border,
    badgeBg: scheme === 'night' ? '#B3261E' : '#C62828',
    badgeText: '#FFFFFF',
    scrim: scheme === 'light' ? 0.4 : 0.6,
  };
}
