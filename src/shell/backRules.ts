/** What the phone's back key does outside the screens that handle it themselves. */

interface RouteLike {
  name: string;
  state?: NavStateLike;
}
export interface NavStateLike {
  index?: number;
  routes?: readonly RouteLike[];
  routeNames?: readonly string[];
}

export interface Focus {
  tabsFocused: boolean;
  tab: string;
  path: string[];
  tabsAvailable: boolean;
}

const TABS_ROUTE = '(tabs)';
const MAX_LEVELS = 8;
export const EXIT_WINDOW_MS = 2000;

/**
 * Follows the focused route from the root downwards, noting each name, until it meets the tabs,
 * runs out of state or has gone eight levels deep.
 */
export function locateFocus(root: NavStateLike | undefined): Focus {
  const focus: Focus = { tabsFocused: false, tab: '', path: [], tabsAvailable: false };
  let state = root;
  for (let level = 0; state && level < MAX_LEVELS; level += 1) {
    const routes: readonly RouteLike[] = state.routes ?? [];
    // The list of names also holds screens that haven't been opened, so the tabs count as
    // available before they have a route.
    const names = state.routeNames ?? routes.map(({ name }) => name);
    if (names.includes(TABS_ROUTE)) focus.tabsAvailable = true;
    // Without an index the last route counts as focused; an empty list ends the walk.
    const route: RouteLike | undefined = routes[state.index ?? routes.length - 1];
    if (!route) break;
    focus.path.push(route.name);
    if (route.name === TABS_ROUTE) {
      // Tabs that have no state yet count as being on 'index'.
      const tab = route.state?.routes?.[route.state.index ?? 0]?.name ?? 'index';
      return { ...focus, tabsFocused: true, tabsAvailable: true, tab };
    }
    state = route.state;
  }
  return focus;
}

interface BackInput {
  drawerOpen: boolean;
  tabsFocused: boolean;
  canGoBack: boolean;
  tab: string;
  innerPage: number;
  /** When a first press on Home asked for a second one. */
  armedAt: number | null;
  now: number;
}
type BackDecision = 'closeDrawer' | 'pop' | 'deepHome' | 'innerFirst' | 'homeTab' | 'arm' | 'exit';

/**
 * The order is the rule: each check assumes the earlier ones didn't apply, so only a press on the
 * first inner page of the home tab gets to the exit.
 */
export function decideBack({ drawerOpen, tabsFocused, canGoBack, tab, innerPage, armedAt, now }: BackInput): BackDecision {
  if (drawerOpen) return 'closeDrawer';
  if (!tabsFocused) return canGoBack ? 'pop' : 'deepHome';
  if (innerPage > 0) return 'innerFirst';
  if (tab !== 'index') return 'homeTab';
  // No first press gives -1, which fails the test below just as a clock that was set back does.
  const waited = armedAt === null ? -1 : now - armedAt;
  return waited >= 0 && waited < EXIT_WINDOW_MS ? 'exit' : 'arm';
}
