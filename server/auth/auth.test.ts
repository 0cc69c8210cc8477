/*
 * Runs Supabase's own auth client against a local server, to check that accounts, codes, links,
 * refreshes and Google sign-in answer in the way that client understands. The tests share one
 * server, so each uses addresses of its own. `mustConfirm` holds for the whole server, and a test
 * that switches it off affects those after it until it is switched back. Mails are read from the
 * server's list, and waiting is done by faking the clock.
 */
import { AuthClient } from '@supabase/auth-js';
import { createServer, type RunningServer } from '../createServer';

let server: RunningServer;
beforeAll(async () => {
  server = await createServer({ seed: null });
});
afterAll(() => server.close());

/**
 * Keeps its session in memory and refreshes when told to, so each call stands for another device.
 */
const client = (flowType: 'implicit' | 'pkce' = 'implicit') =>
  new AuthClient({ url: `${server.url}/auth/v1`, persistSession: false, autoRefreshToken: false, flowType });
/**
 * Each new mail takes the place of the last one here, so a code has to be read before the next
 * mail is asked for.
 */
const newestMail = async () => (await (await fetch(`${server.url}/mails.json`)).json()).mails[0];
const control = (body: object) => fetch(`${server.url}/control`, { method: 'POST', body: JSON.stringify(body) });

test('a new account confirms its e-mail, with a code that works once, and then has a password', async () => {
  const auth = client();
  const joined = await auth.signUp({ email: 'Asha@x.in', password: 'long enough' });
  // The address comes back in small letters, and there is no session while it awaits its code.
  expect(joined.data).toMatchObject({ session: null, user: { email: 'asha@x.in' } });
  expect((await auth.signInWithPassword({ email: 'asha@x.in', password: 'long enough' })).error?.code).toBe('email_not_confirmed');

  const { code } = await newestMail();
  const verify = { email: 'asha@x.in', token: code, type: 'signup' } as const;
  // A wrong code must not use up the right one, which passes on the next line and is spent after
  // that.
  expect((await auth.verifyOtp({ ...verify, token: '000000' })).error?.code).toBe('otp_expired');
  expect((await auth.verifyOtp(verify)).data.session?.user.email).toBe('asha@x.in');
  expect((await auth.verifyOtp(verify)).error?.code).toBe('otp_expired');

  expect((await auth.signUp({ email: 'asha@x.in', password: 'another one' })).error?.code).toBe('user_already_exists');
  expect((await auth.signInWithPassword({ email: 'asha@x.in', password: 'wrong one' })).error?.code).toBe('invalid_credentials');
  expect((await auth.signInWithPassword({ email: 'asha@x.in', password: 'long enough' })).error).toBeNull();
});

test('without confirmation an account is in at once; refresh, update and sign-out follow', async () => {
  await control({ mustConfirm: false });
  const auth = client();
  const first = (await auth.signUp({ email: 'b@x.in', password: 'long enough' })).data.session!;
  const second = (await auth.refreshSession()).data.session!;
  expect(second.access_token).not.toBe(first.access_token);

  expect((await auth.updateUser({ password: 'long enough' })).error?.code).toBe('same_password');
  expect((await auth.updateUser({ password: 'short' })).error?.code).toBe('weak_password');
  const changed = await auth.updateUser({ password: 'a newer one', data: { qz_password_set: true } });
  expect(changed.data.user?.user_metadata).toEqual({ qz_password_set: true });

  // `second` still holds both tokens, so the next two checks show that the session has ended at
  // the server and not just in this client.
  await auth.signOut();
  expect((await auth.setSession(second)).error).not.toBeNull();
  expect((await client().refreshSession(second)).error?.code).toBe('refresh_token_not_found');
  expect((await auth.signInWithPassword({ email: 'b@x.in', password: 'a newer one' })).error).toBeNull();
  await control({ mustConfirm: true });
});

test('whoever changes the password is alone with the account; a stranger who signed up with the address is out', async () => {
  const email = 'early@x.in';
  await client().signUp({ email, password: 'a stranger chose' });
  const owner = client();
  await owner.signInWithOtp({ email });
  // This code comes from a sign-in mail, not from the sign-up, so confirming the address also
  // drops the password that was set before anybody had proved it theirs. The next line shows it
  // gone.
  expect((await owner.verifyOtp({ email, token: (await newestMail()).code, type: 'email' })).error).toBeNull();
  expect((await client().signInWithPassword({ email, password: 'a stranger chose' })).error?.code).toBe('invalid_credentials');

  await owner.updateUser({ password: 'the owner chose' });
  // A second session, opened with the owner's password. The next change of password must end it
  // and leave the session that made the change alone.
  const lent = (await client().signInWithPassword({ email, password: 'the owner chose' })).data.session!;
  await owner.updateUser({ password: 'nobody else knows' });
  expect((await client().refreshSession(lent)).error?.code).toBe('refresh_token_not_found');
  expect((await owner.refreshSession()).error).toBeNull();
});

test('codes and passwords cannot be tried out one after the other; whoever gets it right starts afresh', async () => {
  await control({ mustConfirm: true });
  const email = 'guessed@x.in';
  await client().signUp({ email, password: 'long enough' });
  const { code } = await newestMail();
  // A new client for each try, so that the count can't hang on anything the client keeps.
  const enter = async (token: string) => (await client().verifyOtp({ email, token, type: 'signup' })).error?.code;
  const signIn = async (password: string) => (await client().signInWithPassword({ email, password })).error?.code;

  for (let i = 0; i < 10; i++) await enter('000000');
  // Ten wrong codes still leave room for the right one.
  expect(await enter(code)).toBeUndefined();
  for (let i = 0; i < 20; i++) expect(await signIn(`guess ${i}`)).toBe('invalid_credentials');
  // The password is right, but twenty wrong ones came before it, so the limit answers first.
  expect(await signIn('long enough')).toBe('over_request_rate_limit');
  // Stops the clock ten minutes ahead. The server runs in this same process and reads the faked
  // time too.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 600_000);
  expect(await signIn('long enough')).toBeUndefined();
  later.mockRestore();
});

test('nobody is flooded with mails, whichever way they are asked for and whether or not there is an account', async () => {
  const email = 'flooded@x.in';
  const ways = [
    () => client().signInWithOtp({ email }),
    () => client().resetPasswordForEmail(email),
    () => client().resend({ type: 'signup', email }),
    () => client().signUp({ email, password: 'long enough' }),
  ];
  const ask = async (way: (typeof ways)[number]) => (await way()).error?.code;
  // Takes the four ways in turn, five times each, so the twenty requests draw on one allowance
  // between them. The address stays unconfirmed throughout, which lets `signUp` be repeated; the
  // first test shows a confirmed one refused.
  for (let i = 0; i < 20; i++) expect(await ask(ways[i % 4]!)).toBeUndefined();
  const { code } = await newestMail();
  for (const way of ways) expect(await ask(way)).toBe('over_email_send_rate_limit');
  // Still the same code, so the refused requests sent no mail.
  expect((await newestMail()).code).toBe(code);
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 600_000);
  expect(await ask(ways[0]!)).toBeUndefined();
  later.mockRestore();
});

test('a phone that lost the answer to a refresh stays signed in; a token from before the last one ends the session', async () => {
  await control({ mustConfirm: false });
  // Gives the error code in place of the token, so that an expectation reads success and failure
  // from one field.
  const refresh = async ({ refresh_token }: { refresh_token: string }) => {
    const { data, error } = await client().refreshSession({ refresh_token });
    return data.session ?? { refresh_token: `${error?.code}` };
  };
  const first = (await client().signUp({ email: 'lost@x.in', password: 'long enough' })).data.session!;
  // The answer is dropped on purpose: for this phone `first` is still the newest token.
  await refresh(first);
  // A minute is more than the ten seconds in which a token may be used again, so `first` passes
  // here because its successor was never used.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  const second = await refresh(first);
  // Using `second` is what overtakes `first`.
  const third = await refresh(second);
  // Counts from the time already faked, so it is now two minutes after the start, not one.
  later.mockReturnValue(Date.now() + 60_000);
  expect((await refresh(first)).refresh_token).toBe('refresh_token_already_used');
  // `third` was the newest and unused, but the return of `first` took the whole session with it.
  expect((await refresh(third)).refresh_token).toBe('refresh_token_not_found');
  later.mockRestore();
  await control({ mustConfirm: true });
});

test('links: a magic one signs in, a recovery one lets a new password be set; neither tells whether an account exists', async () => {
  await control({ mustConfirm: false });
  await client().signUp({ email: 'c@x.in', password: 'long enough' });
  const auth = client();
  expect((await auth.signInWithOtp({ email: 'nobody@x.in', options: { shouldCreateUser: false } })).error?.code).toBe('otp_disabled');
  expect((await auth.resetPasswordForEmail('nobody@x.in')).error).toBeNull();

  for (const type of ['magiclink', 'recovery'] as const) {
    if (type === 'magiclink') await auth.signInWithOtp({ email: 'c@x.in', options: { emailRedirectTo: 'quipzy://auth-callback' } });
    else await auth.resetPasswordForEmail('c@x.in', { redirectTo: 'https://evil.example/auth-callback' });
    const mail = await newestMail();
    // The recovery mail was asked to lead to a foreign site, and its link must open the app all
    // the same.
    expect(mail).toMatchObject({ to: 'c@x.in', link: expect.stringMatching(/^quipzy:\/\/auth-callback\?token_hash=.+&type=/) });
    const token_hash = new URL(mail.link).searchParams.get('token_hash')!;
    // Tried with the wrong type first, which must fail without using up the hash that the next
    // line redeems.
    expect((await auth.verifyOtp({ token_hash, type: type === 'recovery' ? 'magiclink' : 'recovery' })).error?.code).toBe('otp_expired');
    expect((await auth.verifyOtp({ token_hash, type })).data.session).not.toBeNull();
    expect((await auth.verifyOtp({ token_hash, type })).error?.code).toBe('otp_expired');
  }
  // The recovery link came last, so `auth` holds the session it opened, and a new password needs
  // no old one.
  expect((await auth.updateUser({ password: 'remembered now' })).error).toBeNull();
});

test('Google: an ID token and a code behind a proof key lead to the same account, which has no password', async () => {
  const issued = await fetch(`${server.url}/google/id-token`, { method: 'POST', body: '{"email":"d@x.in","name":"Dev Menon"}' });
  const { idToken } = await issued.json();
  const { data } = await client().signInWithIdToken({ provider: 'google', token: idToken });
  expect(data.user).toMatchObject({ app_metadata: { providers: ['google'] }, user_metadata: { full_name: 'Dev Menon' } });
  expect((await client().signInWithIdToken({ provider: 'google', token: `${idToken}x` })).error?.code).toBe('bad_jwt');

  const auth = client('pkce');
  const begun = await auth.signInWithOAuth({
    provider: 'google',
    options: { redirectTo: 'quipzy://auth-callback', skipBrowserRedirect: true, queryParams: { prompt: 'select_account' } },
  });
  const page = await (await fetch(begun.data.url!)).text();
  // Does what a browser would do with the form: collects the names and values on the page, to
  // which the address that a person would pick is added.
  const fields = [...page.matchAll(/name="(\w+)" value="([^"]*)"/g)].map(([, name, value]) => [name!, value!]);
  const chosen = new URLSearchParams([...fields, ['email', 'd@x.in']]);
  // Not followed, because it leads to the app's own scheme, which `fetch` can't open; the code is
  // read from the header.
  const back = await fetch(`${server.url}/google/choose?${chosen}`, { redirect: 'manual' });
  const code = new URL(back.headers.get('location')!).searchParams.get('code')!;
  // Has to be the client that began the sign-in, as it keeps the verifier that belongs to this
  // code.
  expect((await auth.exchangeCodeForSession(code)).data.user?.id).toBe(data.user!.id);

  // Goes round the client, which would send the verifier it kept, to send a wrong one.
  const exchange = (auth_code: string) =>
    fetch(`${server.url}/auth/v1/token?grant_type=pkce`, { method: 'POST', body: JSON.stringify({ auth_code, code_verifier: 'guessed' }) });
  // The code is spent, and that is the answer even though the verifier is wrong as well.
  expect(await (await exchange(code)).json()).toMatchObject({ code: 'flow_state_not_found' });
  // The same form gives a fresh code, so that the refusal below is about the verifier alone.
  const next = await fetch(`${server.url}/google/choose?${chosen}`, { redirect: 'manual' });
  const nextCode = new URL(next.headers.get('location')!).searchParams.get('code')!;
  expect(await (await exchange(nextCode)).json()).toMatchObject({ code: 'bad_code_verifier' });
});
