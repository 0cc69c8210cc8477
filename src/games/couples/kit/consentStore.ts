/*
 * Keeps two separate consents in storage: the finished walk through the steps as a text that is
 * parsed whenever it is asked for, and the after-dark agreement as JSON that is checked field by
 * field. No copy is held here, so a gate reads the stored consent and the age checks afresh at
 * each call.
 */
import { cutAt } from '@/core/cutAt';
import { couplesAgeOk, isMinor } from '@/core/people/ageGate';
import { readJson, readText, writeJson, writeText } from '@/core/storedJson';
import { couplesDay } from '../rules/basics';
import { type Boundary, isBoundary } from '../rules/boundaries';
import { c2ConsentValue, c2Gate, c2ParseConsent } from '../rules/consent';

const WALK_KEY = 'couples.c2.consent.v1';
const AFTER_DARK_KEY = 'couples.afterdark.consent.v1';

/** Both have gone through the three steps on this phone. */
export const c2ConsentDone = (): boolean => c2ParseConsent(readText(WALK_KEY)) !== null;

export const rememberC2Consent = (): void => void writeText(WALK_KEY, c2ConsentValue(couplesDay()));

export const c2LevelGate = (level: number, optIn: readonly boolean[]) =>
  c2Gate(level, { minor: isMinor(), adultOk: couplesAgeOk(), consent: c2ParseConsent(readText(WALK_KEY)), optIn });

/** What two people agreed on before an after-dark game. */
export interface AfterDarkConsent {
  safe: string;
  /** What they ruled out. */
  bounds: Boundary[];
}

export const SAFE_WORD_MAX = 20;

export function loadConsent(): AfterDarkConsent | null {
  const stored = readJson(AFTER_DARK_KEY);
  if (typeof stored !== 'object' || !stored || !('safe' in stored) || !('bounds' in stored)) return null;
  const { safe, bounds } = stored;
  if (typeof safe !== 'string' || !Array.isArray(bounds)) return null;
  // A word that is empty after the cut becomes 'pause', so a loaded consent has one to say. An
  // unknown boundary is dropped alone, and the others still hold.
  return { safe: cutAt(safe, SAFE_WORD_MAX) || 'pause', bounds: bounds.filter(isBoundary) };
}

export const saveConsent = ({ safe, bounds }: AfterDarkConsent): void => void writeJson(AFTER_DARK_KEY, { safe, bounds });
