import { buildSettings } from './buildSettings';

const switchable = process.env.NODE_ENV !== 'production' || process.env.EXPO_PUBLIC_SERVER_SWITCH === '1';

/** `?server=8790` points this tab at another local server, also after the address has moved on. */
function chosenServer(): string | undefined {
  if (!switchable || typeof window === 'undefined' || !window.location) return undefined;
  const asked = new URLSearchParams(window.location.search).get('server');
  if (asked && /^\d{2,5}$/.test(asked)) window.sessionStorage.setItem('server', asked);
  const port = window.sessionStorage.getItem('server');
  return port ? `http://localhost:${port}` : undefined;
}

export const settings = buildSettings(chosenServer());
