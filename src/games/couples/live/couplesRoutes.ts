/*
 * REST paths for couples rooms; deck and save carry a room code.
 */
import { route } from '@/core/rest/route';

export const couplesDeckPath = route`/v1/couples/rooms/${'code'}/deck`;
export const couplesSavePath = route`/v1/couples/rooms/${'code'}/save`;
export const couplesSessionsPath = route`/v1/couples/sessions`;
