/*
 * Pushes the profile settings screen through `pushOnce`; callers pass nothing.
 */
import { pushOnce } from '@/nav/pushOnce';

export const goEditProfile = (): void => pushOnce('/settings/profile');
