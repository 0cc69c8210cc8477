import { storage } from '@/platform/storage';
import { checkBirthDate } from './birthDate';

const MINOR_KEY = 'age.minor.v1';
export const COUPLES_AGE_KEY = 'couples.ageok.v1';

function isSet(key: string): boolean {
  try {
    return storage.getItem(key) === '1';
  } catch {
    return false;
  }
}

function mark(key: string, on: boolean): void {
  try {
    if (on) storage.setItem(key, '1');
    else storage.removeItem(key);
  } catch {
    // A gate that can't be remembered asks again.
  }
}

/** The birth date on the profile says 13 to 17. */
export const isMinor = (): boolean => isSet(MINOR_KEY);

export const couplesAgeOk = (): boolean => !isMinor() && isSet(COUPLES_AGE_KEY);

/** The user's own word that they are 18; it counts for nothing against their birth date. */
export function confirmCouplesAge(): void {
  if (!isMinor()) mark(COUPLES_AGE_KEY, true);
}

/** Brings both flags in line with a birth date; one that no rule accepts changes nothing. */
export function syncAgeGates(birth: string | null | undefined): void {
  const check = checkBirthDate(birth);
  if (!check.ok) return;
  mark(MINOR_KEY, !check.adult);
  mark(COUPLES_AGE_KEY, check.adult);
}

export const resetMinorFlag = (): void => mark(MINOR_KEY, false);
