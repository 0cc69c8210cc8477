/*
 * Turns whatever came for the privacy choices into two definite booleans.
 */
import { objectOf } from '../records/readers';

export interface PrivacyPrefs {
  personalisedRecs: boolean;
  personalisedAds: boolean;
}

/** What holds until the user has said otherwise. */
export const DEFAULT_PRIVACY_PREFS: PrivacyPrefs = { personalisedRecs: true, personalisedAds: false };

/**
 * Each choice falls back on its own, and nothing is converted: the text 'false' or a 0 gives the
 * default, not false.
 */
export function cleanPrivacyPrefs(raw: unknown, defaults = DEFAULT_PRIVACY_PREFS): PrivacyPrefs {
  const { personalisedRecs, personalisedAds } = objectOf(raw);
  return {
    personalisedRecs: typeof personalisedRecs === 'boolean' ? personalisedRecs : defaults.personalisedRecs,
    personalisedAds: typeof personalisedAds === 'boolean' ? personalisedAds : defaults.personalisedAds,
  };
}
