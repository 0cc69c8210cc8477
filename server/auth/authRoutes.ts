/*
 * Registers the sign-up, sign-in, mail, verification and user endpoints under `/auth/v1` on a Hono
 * app. The handlers leave stored accounts and sessions to `accounts`, mailed secrets to `codes`,
 * letters to `mails` and provider sign-ins to `google`, and throw a `Refusal` for what they turn
 * down. Mailed flows take two requests: one makes a code and a link, and a later one to `verify`
 * redeems either and signs the account in. Two counters by address live in memory and start empty
 * with each call of `authRoutes`.
 */
import type { Context, Hono } from 'hono';
import { allowHit } from '../allowHit';
import { type Input, readInput } from '../input';
import { Refusal } from '../refusal';
import { type Account, type Accounts, type Bearer, toUser } from './accounts';
import type { CodeKind, MailedCodes } from './mailedCodes';
import type { Mails } from './mails';
import { returnPage, withParameters } from './returnAddress';
import { hashPassword, passwordFits } from './secrets';
import type { createStandInGoogle } from './standInGoogle';

interface Needs {
  app: Hono<any>;
  accounts: Accounts;
  codes: MailedCodes;
  mails: Mails;
  google: ReturnType<typeof createStandInGoogle>;
  /**
   * Asked anew at each sign-up, so a changed answer counts without registering the routes again.
   */
  mustConfirm: () => boolean;
}

const SUBJECTS: Record<CodeKind, string> = {
  signup: 'Confirm your Quipzy account',
  magiclink: 'Your way into Quipzy',
  recovery: 'Set a new Quipzy password',
};

/** Of guesses, and of mails. */
const MOST_TRIES = 20;
/**
 * Ten minutes. Guesses and mails share these limits but are counted in separate maps, so asking
 * for mails uses up no guesses.
 */
const TRIES_WITHIN_MS = 600_000;

function readEmail(input: Input): string {
  const email = input.text('email', { max: 200 }).toLowerCase();
  if (!/^\S+@\S+\.\S+$/.test(email)) throw new Refusal(400, 'email_address_invalid', 'Unable to validate email address: invalid format');
  return email;
}

/**
 * Lengths 8 and 72 pass, 7 and 73 do not. Sign-in reads the password without this check, so the
 * limits bind only where one is set.
 */
function readPassword(input: Input): string {
  const password = input.secret('password');
  if (password.length < 8) throw new Refusal(422, 'weak_password', 'Password should be at least 8 characters.');
  if (password.length > 72) throw new Refusal(422, 'weak_password', 'Password should be at most 72 characters.');
  return password;
}

/**
 * Missing, null, array or plain values all become `{}`, so callers can count on an object.
 */
const readMetadata = (input: Input) => {
  const data = input.raw('data') ?? {};
  return typeof data === 'object' && !Array.isArray(data) ? (data as object) : {};
};

/** The calls of the authentication client, as it makes them. */
export function authRoutes({ app, accounts, codes, mails, google, mustConfirm }: Needs): void {
  /** Of codes and passwords, by address: whether or not it has an account. */
  const guesses = new Map<string, number[]>();
  // Password sign-in and code verification count here together. Success clears the address through
  // `guesses.delete`; a failure throws before that line and stays counted.
  function countGuess(email: string): void {
    if (allowHit(guesses, email, Date.now(), MOST_TRIES, TRIES_WITHIN_MS)) return;
    throw new Refusal(429, 'over_request_rate_limit', 'Request rate limit reached');
  }
  const mailed = new Map<string, number[]>();
  function countMail(email: string): void {
    if (allowHit(mailed, email, Date.now(), MOST_TRIES, TRIES_WITHIN_MS)) return;
    throw new Refusal(429, 'over_email_send_rate_limit', 'Email rate limit exceeded');
  }

  function mail(c: Context, account: Account, kind: CodeKind): void {
    const { code, link } = codes.make(account.id, kind);
    mails.send({
      at: new Date().toISOString(),
      to: account.email,
      subject: SUBJECTS[kind],
      code,
      link: withParameters(returnPage(c), { token_hash: link, type: kind }),
    });
  }

  function signedIn(c: Context): Bearer {
    const bearer = accounts.bearer(c.req.header('authorization')?.replace(/^Bearer /, ''));
    if (!bearer) throw new Refusal(403, 'bad_jwt', 'invalid JWT: unable to parse or verify signature');
    return bearer;
  }

  // Hono runs handlers in the order they were registered, so this has to stand before the routes
  // below.
  app.use('/auth/v1/*', async (c, next) => {
    c.header('x-supabase-api-version', '2024-01-01'); // The client then reads `code` of a refusal.
    await next();
  });

  app.post('/auth/v1/signup', async (c) => {
    const input = await readInput(c);
    const email = readEmail(input);
    const hash = await hashPassword(readPassword(input));
    const known = accounts.byEmail(email);
    // Only a confirmed account blocks the address. An unconfirmed one gets the new password and
    // metadata, so an unfinished sign-up can be begun again.
    if (known?.confirmed_at) throw new Refusal(422, 'user_already_exists', 'User already registered');
    // Counted before anything is stored, so a request over the limit leaves the account as it was.
    if (mustConfirm()) countMail(email);
    const account = known
      ? accounts.change(known.id, { password: hash, metadata: readMetadata(input) })
      : accounts.add(email, 'email', { password: hash, metadata: readMetadata(input), confirmed: !mustConfirm() });
    if (!mustConfirm()) {
      // `accounts.add` was already told to confirm a new account, but a known one reaches this
      // line unconfirmed.
      accounts.confirm(account.id, true);
      return c.json(accounts.signIn(account.id, 'password'));
    }
    mail(c, account, 'signup');
    return c.json(toUser(account));
  });

  const grants: Record<string, (input: Input) => Promise<object>> = {
    async password(input) {
      const email = readEmail(input);
      countGuess(email);
      const account = accounts.byEmail(email);
      // Runs even when no account has the address: with null, `passwordFits` still does its slow
      // hashing and returns false, so an unknown address and a wrong password get the same answer
      // after similar work.
      const fits = await passwordFits(input.secret('password'), account?.password ?? null);
      if (!account || !fits) throw new Refusal(400, 'invalid_credentials', 'Invalid login credentials');
      guesses.delete(email);
      // Comes after the password check, so this answer goes only to someone who knows the
      // password.
      if (!account.confirmed_at) throw new Refusal(400, 'email_not_confirmed', 'Email not confirmed');
      return accounts.signIn(account.id, 'password');
    },
    refresh_token: async (input) => accounts.refresh(input.text('refresh_token')),
    pkce: async (input) => accounts.signIn(google.exchange(input.text('auth_code'), input.text('code_verifier')), 'oauth'),
    async id_token(input) {
      if (input.raw('provider') !== 'google') throw new Refusal(400, 'provider_disabled', 'Provider is not enabled');
      return accounts.signIn(google.accountFor(input.text('id_token')), 'oauth');
    },
  };
  app.post('/auth/v1/token', async (c) => {
    const type = c.req.query('grant_type') ?? '';
    // `Object.hasOwn` keeps inherited names out: `grant_type=toString` ends in the 400 instead of
    // finding a function of `Object.prototype`.
    const grant = Object.hasOwn(grants, type) && grants[type];
    if (!grant) throw new Refusal(400, 'validation_failed', 'unsupported_grant_type');
    return c.json(await grant(await readInput(c)));
  });

  app.post('/auth/v1/otp', async (c) => {
    const input = await readInput(c);
    const email = readEmail(input);
    countMail(email);
    let account = accounts.byEmail(email);
    if (!account) {
      // Only a literal `false` forbids a new account; leaving the field out allows one.
      if (input.raw('create_user') === false) throw new Refusal(422, 'otp_disabled', 'Signups not allowed for otp');
      account = accounts.add(email, 'email', { metadata: readMetadata(input), confirmed: false });
    }
    mail(c, account, 'magiclink');
    return c.json({});
  });

  app.post('/auth/v1/recover', async (c) => {
    const email = readEmail(await readInput(c));
    countMail(email);
    const account = accounts.byEmail(email);
    // An unknown address is counted and answered with `{}` just like a known one, so the answer
    // does not tell whether an account exists.
    if (account) mail(c, account, 'recovery');
    return c.json({});
  });

  app.post('/auth/v1/resend', async (c) => {
    const input = await readInput(c);
    const email = readEmail(input);
    input.oneOf('type', ['signup']);
    countMail(email);
    const account = accounts.byEmail(email);
    if (account && !account.confirmed_at) mail(c, account, 'signup');
    return c.json({});
  });

  app.post('/auth/v1/verify', async (c) => {
    const input = await readInput(c);
    // A link finds its account by itself, so no address is read or counted. A code has six digits
    // and is looked up only within the account of its address.
    const email = input.has('token_hash') ? null : readEmail(input);
    if (email) countGuess(email);
    const proof = email ? { accountId: accounts.byEmail(email)?.id, code: input.text('token') } : { link: input.text('token_hash') };
    // Throws when nothing matches, so the lines below run only for a redeemed proof. The kind
    // comes from the stored row: type `email` may turn out to be `signup` or `magiclink`.
    const { accountId, kind } = codes.redeem(input.text('type'), proof);
    if (email) guesses.delete(email);
    accounts.confirm(accountId, kind === 'signup');
    return c.json(accounts.signIn(accountId, kind === 'recovery' ? 'recovery' : 'otp'));
  });

  app.get('/auth/v1/user', (c) => c.json(toUser(accounts.byId(signedIn(c).id)!)));

  app.put('/auth/v1/user', async (c) => {
    const bearer = signedIn(c);
    const { id } = bearer;
    const input = await readInput(c);
    if (input.has('email') || input.has('phone')) throw new Refusal(422, 'validation_failed', 'Only the password and the metadata can change.');
    let password: string | undefined;
    if (input.has('password')) {
      const wanted = readPassword(input);
      // The stored hash has its own random salt, so a fresh hash of the same password would look
      // different; only `passwordFits` can compare them.
      if (await passwordFits(wanted, accounts.byId(id)!.password)) {
        throw new Refusal(422, 'same_password', 'New password should be different from the old password.');
      }
      password = await hashPassword(wanted);
      // Reached only after both refusals, so a password that is turned down signs nobody out.
      accounts.signOut(bearer, 'others');
    }
    return c.json(toUser(accounts.change(id, { password, metadata: readMetadata(input) })));
  });

  app.post('/auth/v1/logout', (c) => {
    accounts.signOut(signedIn(c), c.req.query('scope') ?? 'global');
    return c.body(null, 204);
  });
}
