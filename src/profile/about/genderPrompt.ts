/*
 * Remembers for each user id that the gender prompt was dismissed, so one user's answer doesn't
 * silence it for another.
 */
import { isRemembered, remember } from '@/core/remembered';

const key = (uid: string) => `settings.genderPrompt.dismissed.v1.${uid}`;

export const isPromptDismissed = (uid: string): boolean => isRemembered(key(uid));
export const dismissPrompt = (uid: string): void => remember(key(uid));
