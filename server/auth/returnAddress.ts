import type { Context } from 'hono';
import { isLoopback } from '../loopback';

export const PHONE = 'quipzy://auth-callback';

/**
 * Where a sign-in leads back to: the app in the browser that asked for it, else the app on the phone.
 * Nothing else is followed, since the address carries a way in.
 */
export function returnPage(c: Context): string {
  const page = [c.req.query('redirect_to'), c.req.header('origin'), c.req.header('referer')].find(isLoopback);
  return page ? new URL(`/auth-callback?server=${new URL(c.req.url).port}`, page).href : PHONE;
}

export function withParameters(page: string, parameters: Record<string, string>): string {
  return `${page}${page.includes('?') ? '&' : '?'}${new URLSearchParams(parameters)}`;
}
