import { isRemembered, remember } from '../remembered';
import { checkBirthDate } from './birthDate';

const MINOR_KEY = 'age.minor.v1';
export const COUPLES_AGE_KEY = 'couples.ageok.v1';

/** The birth date on the profile says 13 to 17. */
export const isMinor = (): boolean => isRemembered(MINOR_KEY);

export const couplesAgeOk = (): boolean => !isMinor() && isRemembered(COUPLES_AGE_KEY);

/** The user's own word that they are 18; it counts for nothing against their birth date. */
export function confirmCouplesAge(): void {
  if (!isMinor()) remember(COUPLES_AGE_KEY);
}

/** Brings both flags in line with a birth date; one that no rule accepts changes nothing. */
export function syncAgeGates(birth: string | null | undefined): void {
  const check = checkBirthDate(birth);
  if (!check.ok) return;
  remember(MINOR_KEY, !check.adult);
  remember(COUPLES_AGE_KEY, check.adult);
}

export const resetMinorFlag = (): void => remember(MINOR_KEY, false);
