/*
 * Stands in for Google sign-in, in two ways that both end in an account id. A browser goes from
 * `authorize` to a form, then to `/google/choose`, which sends it back with a code for `exchange`.
 * A program posts to `/google/id-token` and has the token turned into an account by `accountFor`.
 * Codes and tokens wait in two maps in memory, keyed by fingerprint, so a restart forgets them.
 */
import { createHash } from 'node:crypto';
import type { Hono } from 'hono';
import { html } from 'hono/html';
import { readInput } from '../input';
import { isLoopback } from '../loopback';
import { badInput, Refusal } from '../refusal';
import type { Accounts } from './accounts';
import { PHONE, returnPage } from './returnAddress';
import { fingerprint, newSecret } from './secrets';

/**
 * Ten minutes, for codes and ID tokens alike.
 */
const LIFE_MS = 600_000;

interface GooglePerson {
  email: string;
  name: string;
}

/** Plays Google: anybody may say who they are. Its page lends codes to browsers, `/google/id-token` gives ID tokens. */
export function createStandInGoogle(app: Hono<any>, accounts: Accounts) {
  const idTokens = new Map<string, GooglePerson & { expires: number }>();
  const codes = new Map<string, { accountId: string; challenge: string; expires: number }>();

  // An address that already has an account keeps it and gains `google` as a further provider, so
  // no second account is made for the same e-mail.
  function accountOf({ email, name }: GooglePerson): string {
    const known = accounts.byEmail(email);
    if (!known) return accounts.add(email, 'google', { metadata: { email, name, full_name: name } }).id;
    accounts.addProvider(known, 'google');
    return known.id;
  }

  const readPerson = (email: string, name: string): GooglePerson => {
    if (!/^\S+@\S+\.\S+$/.test(email)) throw badInput('Google needs an e-mail address.');
    return { email: email.toLowerCase(), name: name || email.split('@')[0]! };
  };

  app.post('/google/id-token', async (c) => {
    const input = await readInput(c);
    const person = readPerson(input.text('email', { max: 200 }), input.text('name', { max: 80 }));
    // The token has the three dotted parts of a JWT, so a client can read the claims, but its last
    // part is random. `accountFor` decodes nothing: it looks up the fingerprint of the whole
    // token.
    const claims = Buffer.from(JSON.stringify({ iss: 'https://accounts.google.com', ...person })).toString('base64url');
    const token = `${Buffer.from('{"alg":"RS256"}').toString('base64url')}.${claims}.${newSecret()}`;
    idTokens.set(fingerprint(token), { ...person, expires: Date.now() + LIFE_MS });
    return c.json({ idToken: token, ...person });
  });

  app.get('/auth/v1/authorize', (c) => {
    if (c.req.query('provider') !== 'google') throw new Refusal(400, 'provider_disabled', 'Unsupported provider: provider is not enabled');
    // The form sends these on as hidden fields, because `/google/choose` is a separate request and
    // needs both the way back and the challenge.
    const hidden = { redirect_to: returnPage(c), code_challenge: c.req.query('code_challenge') ?? '' };
    return c.html(html`<!doctype html>
      <html lang="en">
        <meta charset="utf-8" /><meta name="viewport" content="width=device-width" /><title>Stand-in Google</title>
        <style>
          body { margin: 0 auto; max-width: 400px; padding: 48px 16px; font: 16px/1.5 system-ui, sans-serif; }
          input, button { display: block; box-sizing: border-box; width: 100%; margin: 12px 0; padding: 14px; border: 1px solid #958787; border-radius: 16px; font: inherit; }
          button { border: 0; background: #0d5eb4; color: #fff; font-weight: 700; }
        </style>
        <h1>Choose an account</h1>
        <p>This page stands in for Google. Nobody checks who you are.</p>
        <form action="/google/choose">
          ${Object.entries(hidden).map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`)}
          <input name="email" type="email" placeholder="Email" required autofocus />
          <input name="name" placeholder="Name" />
          <button>Continue</button>
        </form>
      </html>`);
  });

  app.get('/google/choose', (c) => {
    const page = c.req.query('redirect_to') ?? '';
    // The address arrives here as a query parameter of its own, so it is checked again. This comes
    // before `accountOf`, so a refused address creates no account.
    if (page !== PHONE && !isLoopback(page)) throw badInput('That is no address of the app.');
    const code = newSecret();
    const accountId = accountOf(readPerson(c.req.query('email') ?? '', c.req.query('name') ?? ''));
    codes.set(fingerprint(code), { accountId, challenge: c.req.query('code_challenge') ?? '', expires: Date.now() + LIFE_MS });
    // A browser page already has a query, as in `/auth-callback?server=8787`, and gets `&code=`;
    // the phone address has none and gets `?code=`.
    return c.redirect(`${page}${page.includes('?') ? '&' : '?'}code=${code}`, 303);
  });

  return {
    // The account is found or made at this point, not when the token was given out.
    accountFor(idToken: string): string {
      const person = idTokens.get(fingerprint(idToken));
      if (!person || person.expires < Date.now()) throw new Refusal(400, 'bad_jwt', 'Bad ID token');
      return accountOf(person);
    },

    /** Works once, and only with the verifier behind the challenge that began the sign-in. */
    exchange(code: string, verifier: string): string {
      const found = codes.get(fingerprint(code));
      // Deleted before any check, so a wrong verifier uses the code up too and the sign-in has to
      // begin again.
      codes.delete(fingerprint(code));
      if (!found || found.expires < Date.now()) throw new Refusal(404, 'flow_state_not_found', 'invalid flow state, no valid flow state found');
      // The challenge came with the first request and the verifier only now, so a match shows that
      // the same client began and ends the sign-in. The digest must be base64url to equal what the
      // client sent.
      if (createHash('sha256').update(verifier).digest('base64url') !== found.challenge) {
        throw new Refusal(400, 'bad_code_verifier', 'code challenge does not match previously saved code verifier');
      }
      return found.accountId;
    },
  };
}
