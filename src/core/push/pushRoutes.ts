import { route } from '@/core/rest/route';

export const pushRegisterPath = route`/v1/push/register`; // POST {token, platform, appVersion, locale, tz}
export const pushUnregisterPath = route`/v1/push/unregister`; // POST {token}
export const pushPrefsPath = route`/v1/push/prefs`; // GET, PUT {prefs} → {prefs}
export const pushOpenedPath = route`/v1/push/opened`; // POST {cid}
