import type { IconName } from '@/art/Icon';

interface TabEntry {
  /** The route's name in the tab group. */
  name: string;
  label: string;
  a11y: string;
  /** Missing for the raised hero, which shows the mascot. */
  icon?: IconName;
}

/** The tabs in slot order, each a page of the row. An area arrives by adding its entry. */
export const TABS: readonly TabEntry[] = [
  { name: 'index', label: 'Home', icon: 'home', a11y: 'Home' },
  { name: 'buzz', label: 'Buzz', icon: 'buzz', a11y: 'Buzz, what people are talking about' },
  { name: 'play', label: 'Play', a11y: 'Play' },
  { name: 'shop', label: 'Drops', icon: 'bag', a11y: 'Drops' },
  { name: 'profile', label: 'You', icon: 'user', a11y: 'You' },
];

export const MAIN_TABS = TABS.map(({ name }) => name);
/** With those that cover the row; no item of the bar leads there. */
export const TAB_ROUTES = [...MAIN_TABS, 'channels'];
export const HERO_SLOT = TABS.findIndex(({ icon }) => icon === undefined);
