/**
 * Turns whatever an authentication call threw or returned into a kind to branch on and a text to
 * show. Both exported functions first reduce the unknown value to four plain fields through facts,
 * so null, strings and odd objects can be passed in. explainAuth then walks an ordered table and
 * takes the first row that fits, falling back to the error's own message. hidesAccountExistence is
 * a separate check that ignores the table.
 */
export type AuthErrorKind =
  | 'credentials' | 'unconfirmed' | 'exists' | 'same' | 'weak' | 'expired' | 'rate' | 'network' | 'other'; // prettier-ignore

interface ExplainedError {
  kind: AuthErrorKind;
  text: string;
}

interface Row extends ExplainedError {
  /**
   * Codes are compared exactly.
   */
  codes?: string[];
  /**
   * Parts of a message, to be written in lower case, because the message is lowered before the
   * search.
   */
  says?: string[];
  status?: number;
  name?: string;
}

/** The first row that fits an error explains it. */
const ROWS: Row[] = [
  {
    kind: 'credentials',
    codes: ['invalid_credentials'],
    says: ['invalid login'],
    text: 'Wrong email or password. Try again or reset it.',
  },
  {
    kind: 'unconfirmed',
    codes: ['email_not_confirmed'],
    says: ['not confirmed'],
    text: 'Confirm your email first. The link is in your inbox.',
  },
  {
    kind: 'exists',
    codes: ['user_already_exists'],
    says: ['already registered'],
    text: 'That email already has an account. Sign in instead.',
  },
  {
    kind: 'same',
    codes: ['same_password'],
    says: ['should be different'],
    text: 'That is your current password. Pick a new one.',
  },
  {
    kind: 'weak',
    codes: ['weak_password'],
    says: ['password should'],
    text: 'Pick a stronger password (8+ characters, mix it up).',
  },
  {
    kind: 'expired',
    codes: ['otp_expired'],
    says: ['expired', 'token has', 'invalid otp'],
    text: 'That code is wrong or has expired. Check the latest email or send a new one.',
  },
  {
    kind: 'rate',
    status: 429,
    codes: ['over_email_send_rate_limit', 'over_request_rate_limit'],
    says: ['rate limit', 'too many', 'security purposes'],
    text: 'Too many tries. Take a breath and retry in a minute.',
  },
  {
    kind: 'network',
    name: 'AuthRetryableFetchError',
    says: ['network', 'fetch', 'timeout'],
    text: "Can't reach Quipzy. Check your internet and try again.",
  },
];

/**
 * Reads the fields without trusting their types: null and undefined become an empty object, since
 * destructuring them would throw, and a message that isn't a string becomes ''.
 */
function facts(error: unknown) {
  const { code, message, status, name } = (error ?? {}) as Record<string, unknown>;
  return { code, status, name, message: typeof message === 'string' ? message : '' };
}

/** A short text for any failure of the authentication service. */
export function explainAuth(error: unknown): ExplainedError {
  const { code, status, name, message } = facts(error);
  const said = message.toLowerCase();
  // One fitting clue is enough, and an earlier row wins over a better match further down. The
  // checks on known.status and known.name skip rows that lack them; otherwise undefined would
  // equal the missing status of an error and the first such row would fit nearly everything.
  const row = ROWS.find(
    (known) =>
      known.codes?.some((each) => each === code) ||
      (known.status && known.status === status) ||
      (known.name && known.name === name) ||
      known.says?.some((words) => said.includes(words)),
  );
  // Copies the two public fields, so the matching clues of the row stay inside.
  return row ? { kind: row.kind, text: row.text } : { kind: 'other', text: message || 'Something went wrong. Try again.' };
}

/** Errors that would tell whether an address has an account: for the screens they are a success. */
export function hidesAccountExistence(error: unknown): boolean {
  // Looks at the code and, in any letter case, at the message, as an error may carry just one of
  // them.
  const { code, message } = facts(error);
  return (
    ['otp_disabled', 'user_not_found', 'signup_disabled'].some((each) => each === code) ||
    /signups not allowed|user not found/i.test(message)
  );
}
