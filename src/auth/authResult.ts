/*
 * Gives sign-in actions one shape of answer, with failures worded by explainAuth.
 */
import { type AuthErrorKind, explainAuth } from './authErrors';
import type { LinkRoute } from './linkRules';

/** What every sign-in action answers; none of them throws. */
export type AuthResult =
  | { ok: true; route?: LinkRoute }
  | { ok: false; error: string; kind?: AuthErrorKind; route?: undefined };

/**
 * Has no kind, so callers must cope with a failure that lacks one.
 */
export const NOT_CONFIGURED: AuthResult = { ok: false, error: 'App is not configured.' };

export function failure(error: unknown): AuthResult {
  const { kind, text } = explainAuth(error);
  return { ok: false, error: text, kind };
}
