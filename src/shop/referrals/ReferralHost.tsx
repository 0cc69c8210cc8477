import { useClaimReferral } from './useClaimReferral';

/** An invitation counts as soon as whoever followed it is signed in, wherever they go first. */
export function ReferralHost() {
  useClaimReferral();
  return null;
}
