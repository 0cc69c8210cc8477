/**
 * Rates a password for display and, separately, decides whether a new one is accepted. The labels
 * line up with the scores 0 to 4 by position.
 */
export const STRENGTH_LABELS = ['Too short', 'Weak', 'Okay', 'Strong', 'Very strong'] as const;

/**
 * Both ends are allowed. The error texts repeat the numbers, and the strength points have their
 * own 8.
 */
const LENGTH = { least: 8, most: 72 };

/** From 0 to 4. It judges, but refuses nothing: that is `newPasswordError`. */
export function passwordStrength(password: string): 0 | 1 | 2 | 3 | 4 {
  const points = [
    password.length >= 8,
    password.length >= 12,
    /[a-z]/.test(password) && /[A-Z]/.test(password),
    /[0-9]/.test(password),
    /[^A-Za-z0-9]/.test(password),
  ].filter(Boolean).length;
  // Five points can be earned, but the scale ends at 4.
  return Math.min(points, 4) as 0 | 1 | 2 | 3 | 4;
}

export function newPasswordError(password: string, confirm: string): { field: 'pw' | 'confirm'; text: string } | null {
  if (password.length < LENGTH.least) return { field: 'pw', text: 'Use at least 8 characters.' };
  if (password.length > LENGTH.most) return { field: 'pw', text: 'Keep it under 72 characters.' };
  if (confirm !== password) return { field: 'confirm', text: "Passwords don't match." };
  return null;
}
