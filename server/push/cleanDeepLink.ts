import { APP_SCREENS } from '@/shell/screens';
import { TAB_ROUTES } from '@/shell/tabs/tabs';

interface DeepLinkRoute {
  path: string;
  /** Something must follow the path. */
  param: boolean;
}

/** A screen, named as in `app/`. */
function named(name: string): DeepLinkRoute {
  const [path, param] = name.replace(/\/?index$/, '').split('[');
  return { path: `/${path}`, param: param !== undefined };
}

/** Where a notice may lead, besides the free prefixes. */
export const DEEP_LINK_ROUTES: readonly DeepLinkRoute[] = [...TAB_ROUTES, ...Object.keys(APP_SCREENS)].map(named);

const FREE_PREFIX =
  /^\/(?:(?:dm|call|incoming|channel|u|post|couples-room|bingo|ludo|snakes|xox|deck-room|party|squad|requests|settings)\/|requests$)/;
const MAX_LENGTH = 200;

const leadsTo = (path: string) => (route: DeepLinkRoute) =>
  route.param ? path.startsWith(route.path) && path.length > route.path.length : path === route.path || path === `${route.path}/`;

/** The path in the app that a notice opens, or null when it leads nowhere or elsewhere. */
export function cleanDeepLink(raw: unknown): string | null {
  if (typeof raw !== 'string') return null;
  const link = raw.trim();
  if (!/^\/(?!\/)/.test(link) || link.length > MAX_LENGTH || link.includes('..') || /[\s<>"'\\]/.test(link)) return null;
  const path = link.split('?', 1)[0]!;
  return FREE_PREFIX.test(path) || DEEP_LINK_ROUTES.some(leadsTo(path)) ? link : null;
}
