import { ageAt } from './tabs/lanes';

interface ComfortSignals {
  comfortOn: boolean;
  alreadyAsked: boolean;
  /** Of the phone's text. */
  fontScale: number;
  birth: string | null;
  now: number;
}

const LARGE_TEXT = 1.15;
const FROM_AGE = 30;

/** Whether to offer the comfortable layout: to those who read large text, and from an age on. */
export function shouldSuggestComfort({ comfortOn, alreadyAsked, fontScale, birth, now }: ComfortSignals): boolean {
  if (comfortOn || alreadyAsked) return false;
  return fontScale >= LARGE_TEXT || (ageAt(birth, now) ?? 0) >= FROM_AGE;
}
