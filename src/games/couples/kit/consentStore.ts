import { cutAt } from '@/core/cutAt';
import { couplesAgeOk, isMinor } from '@/core/people/ageGate';
import { couplesDay } from '../rules/basics';
import { type Boundary, isBoundary } from '../rules/boundaries';
import { c2ConsentValue, c2Gate, c2ParseConsent } from '../rules/consent';
import { parseJson } from '@/core/parseJson';
import { store } from '../store';

const WALK_KEY = 'couples.c2.consent.v1';
const AFTER_DARK_KEY = 'couples.afterdark.consent.v1';

/** Both have gone through the three steps on this phone. */
export const c2ConsentDone = (): boolean => c2ParseConsent(store.get(WALK_KEY)) !== null;

export const rememberC2Consent = (): void => store.set(WALK_KEY, c2ConsentValue(couplesDay()));

export const c2LevelGate = (level: number, optIn: readonly boolean[]) =>
  c2Gate(level, { minor: isMinor(), adultOk: couplesAgeOk(), consent: c2ParseConsent(store.get(WALK_KEY)), optIn });

/** What two people agreed on before an after-dark game. */
export interface AfterDarkConsent {
  safe: string;
  /** What they ruled out. */
  bounds: Boundary[];
}

export const SAFE_WORD_MAX = 20;

export function loadConsent(): AfterDarkConsent | null {
  const stored = parseJson(store.get(AFTER_DARK_KEY) ?? 'null');
  if (typeof stored !== 'object' || !stored || !('safe' in stored) || !('bounds' in stored)) return null;
  const { safe, bounds } = stored;
  if (typeof safe !== 'string' || !Array.isArray(bounds)) return null;
  return { safe: cutAt(safe, SAFE_WORD_MAX) || 'pause', bounds: bounds.filter(isBoundary) };
}

export const saveConsent = ({ safe, bounds }: AfterDarkConsent): void => store.set(AFTER_DARK_KEY, JSON.stringify({ safe, bounds }));
