import { route } from '@/core/rest/route';

export const usernameCheckPath = route`/v1/me/username-check`; // GET ?username → {state: "available" | "taken" | "invalid", reason}
export const nameLimitsPath = route`/v1/me/name-limits`; // GET → {username, displayName}, each {remaining, max, windowDays, nextAvailableAt}
