import { route } from '@/core/rest/route';

export const usernameCheckPath = route`/v1/me/username-check`; // GET ?username → {state: "available" | "taken" | "invalid", reason}
