/*
 * Keeps accounts, sessions and tokens in four SQLite tables and returns the functions that work on
 * them through one shared database handle. `signIn` opens a session and issues an access and a
 * refresh token, `refresh` trades a refresh token for a new pair in the same session, and `bearer`
 * finds the person behind an access token. Tokens are stored as fingerprints, so the plain ones
 * are seen just once, in the answer. Deleting a session row ends it: its tokens go by cascade, and
 * both lookups join on that row.
 */
import { randomUUID } from 'node:crypto';
import { type Database, sql } from '../database';
import { Refusal } from '../refusal';
import { fingerprint, newSecret } from './secrets';

export interface Account {
  id: string;
  email: string;
  /**
   * Stored as the caller hands it over; null while the account has none.
   */
  password: string | null;
  /**
   * A JSON list in the order of joining; `toUser` names the first as the main provider.
   */
  providers: string;
  metadata: string;
  created_at: string;
  /**
   * Null until the address is proved to be theirs; `confirm` leaves a row alone once this is set.
   */
  confirmed_at: string | null;
  signed_in_at: string | null;
}

export type Provider = 'email' | 'google';
/** How the person proved who they are when the session began. */
export type Proof = 'password' | 'otp' | 'oauth' | 'recovery';

export interface Bearer {
  id: string;
  sessionId: string;
  proof: Proof;
  /**
   * When the session began, not when the token was issued: a refresh doesn't move it.
   */
  since: string;
}

const ACCESS_SECONDS = 3600;
/** Two tabs may use a refresh token again this soon. */
const REFRESH_AGAIN_MS = 10_000;

const TABLES = `
  create table accounts (
    id text primary key, email text not null unique collate nocase, password text, providers text not null,
    metadata text not null default '{}', created_at text not null, confirmed_at text, signed_in_at text
  ) strict;
  create table sessions (
    id text primary key, account_id text not null references accounts on delete cascade, proof text not null, since text not null
  ) strict;
  create table access_tokens (
    token text primary key, session_id text not null references sessions on delete cascade, expires integer not null
  ) strict;
  create table refresh_tokens (
    token text primary key, session_id text not null references sessions on delete cascade, used_at integer
  ) strict;
  create index sessions_of on sessions (account_id);
`;

const base64url = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** The account as the authentication client knows it. */
export function toUser(account: Account) {
  const providers = JSON.parse(account.providers) as Provider[];
  const metadata = JSON.parse(account.metadata) as Record<string, unknown>;
  // Missing times become undefined, not null, so they drop out of the JSON. Identities have no
  // table; they are made from the list of providers and share the account's id.
  return {
    id: account.id,
    aud: 'authenticated',
    role: 'authenticated',
    email: account.email,
    phone: '',
    confirmed_at: account.confirmed_at ?? undefined,
    email_confirmed_at: account.confirmed_at ?? undefined,
    last_sign_in_at: account.signed_in_at ?? undefined,
    app_metadata: { provider: providers[0], providers },
    user_metadata: metadata,
    identities: providers.map((provider) => ({
      id: account.id,
      identity_id: account.id,
      user_id: account.id,
      provider,
      identity_data: { email: account.email, sub: account.id },
      created_at: account.created_at,
      updated_at: account.created_at,
    })),
    created_at: account.created_at,
    updated_at: account.signed_in_at ?? account.created_at,
    is_anonymous: false,
  };
}

export function createAccounts(db: Database, now: () => string) {
  db.tables(TABLES);

  const byId = (id: string) => db.get<Account>(sql`select * from accounts where id = ${id}`);
  const byEmail = (email: string) => db.get<Account>(sql`select * from accounts where email = ${email}`);

  // Counts as confirmed at once unless `confirmed` is false. An address that is taken breaks the
  // unique rule and throws.
  function add(email: string, provider: Provider, more: { id?: string; password?: string | null; metadata?: object; confirmed?: boolean } = {}): Account {
    const { id = randomUUID(), password = null, metadata = {}, confirmed = true } = more;
    const at = now();
    db.run(sql`insert into accounts (id, email, password, providers, metadata, created_at, confirmed_at)
      values (${id}, ${email}, ${password}, ${JSON.stringify([provider])}, ${JSON.stringify(metadata)}, ${at}, ${confirmed ? at : null})`);
    return byId(id)!;
  }

  function issue(sessionId: string, account: Account) {
    const seconds = Math.floor(Date.now() / 1000);
    const expires = seconds + ACCESS_SECONDS;
    // Shaped like a signed token because the client reads its expiry; what counts is its fingerprint here.
    const claims = { sub: account.id, email: account.email, aud: 'authenticated', role: 'authenticated', session_id: sessionId, iat: seconds, exp: expires };
    // Two tokens of one session from the same second have equal claims; the secret at the end
    // tells them apart.
    const access = `${base64url({ alg: 'HS256', typ: 'JWT' })}.${base64url(claims)}.${newSecret()}`;
    const refresh = newSecret();
    // Clears what has expired in any session, so that old rows don't pile up.
    db.run(sql`delete from access_tokens where expires < ${seconds}`);
    db.run(sql`insert into access_tokens values (${fingerprint(access)}, ${sessionId}, ${expires})`);
    // Earlier refresh tokens of the session stay, because `refresh` needs their `used_at` to
    // recognise one that comes back.
    db.run(sql`insert into refresh_tokens (token, session_id) values (${fingerprint(refresh)}, ${sessionId})`);
    return {
      access_token: access,
      token_type: 'bearer',
      expires_in: ACCESS_SECONDS,
      expires_at: expires,
      refresh_token: refresh,
      user: toUser(account),
    };
  }

  function signIn(accountId: string, proof: Proof) {
    const sessionId = randomUUID();
    const at = now();
    return db.together(() => {
      // The session goes in first, since the tokens refer to it.
      db.run(sql`insert into sessions values (${sessionId}, ${accountId}, ${proof}, ${at})`);
      db.run(sql`update accounts set signed_in_at = ${at} where id = ${accountId}`);
      // Read again after the update, so that the answer shows this sign-in as the last one.
      return issue(sessionId, byId(accountId)!);
    });
  }

  // Say token A was used at 12:00:00 and gave B. A may come back at 12:01:00 while B is unused,
  // and gets another pair. If B was used at 12:00:30, A is overtaken, and its return more than ten
  // seconds after its first use ends the session.
  function refresh(token: string) {
    // While none that came after it has been used, its answer may never have reached the phone.
    const found = db.get<{ session_id: string; account_id: string; used_at: number | null; overtaken: number }>(sql`
      select session_id, account_id, used_at,
        exists (select 1 from refresh_tokens later where later.session_id = sessions.id and later.used_at > refresh_tokens.used_at) as overtaken
      from refresh_tokens join sessions on sessions.id = session_id where token = ${fingerprint(token)}`);
    if (!found) throw new Refusal(400, 'refresh_token_not_found', 'Invalid Refresh Token: Refresh Token Not Found');
    if (found.used_at && found.overtaken && Date.now() - found.used_at > REFRESH_AGAIN_MS) {
      // The newest tokens go too: two holders of one session can't be told apart here.
      db.run(sql`delete from sessions where id = ${found.session_id}`);
      throw new Refusal(400, 'refresh_token_already_used', 'Invalid Refresh Token: Already Used');
    }
    return db.together(() => {
      // `coalesce` keeps the time of the first use, so that repeats don't stretch the ten seconds
      // or make the token look later than its successors.
      db.run(sql`update refresh_tokens set used_at = coalesce(used_at, ${Date.now()}) where token = ${fingerprint(token)}`);
      return issue(found.session_id, byId(found.account_id)!);
    });
  }

  // A missing, unknown or expired token and one whose session is over all give undefined; telling
  // them apart is not possible from here.
  function bearer(token: string | undefined): Bearer | undefined {
    if (!token) return undefined;
    return db.get<Bearer>(sql`select account_id as id, sessions.id as sessionId, proof, since
      from access_tokens join sessions on sessions.id = session_id
      where token = ${fingerprint(token)} and expires > ${Math.floor(Date.now() / 1000)}`);
  }

  const isOpen = (sessionId: string) => !!db.get(sql`select 1 from sessions where id = ${sessionId}`);

  // Any scope but `local` and `others` ends all sessions of the account, this one included.
  function signOut(who: Bearer, scope: string): void {
    if (scope === 'local') db.run(sql`delete from sessions where id = ${who.sessionId}`);
    else if (scope === 'others') db.run(sql`delete from sessions where account_id = ${who.id} and id <> ${who.sessionId}`);
    else db.run(sql`delete from sessions where account_id = ${who.id}`);
  }

  // Without a new password the old one stays. Metadata is merged at the top level: `{a: 1}`
  // changed by `{b: 2}` holds both, while a key given again is replaced. The account must exist.
  function change(id: string, { password, metadata }: { password?: string; metadata?: object }): Account {
    const account = byId(id)!;
    db.run(sql`update accounts set password = ${password ?? account.password},
      metadata = ${JSON.stringify({ ...JSON.parse(account.metadata), ...metadata })} where id = ${id}`);
    return byId(id)!;
  }

  /** The address is theirs. Unless they confirm the very sign-up, the password that came with it may be somebody else's. */
  const confirm = (id: string, signUp: boolean) =>
    db.run(sql`update accounts set confirmed_at = ${now()}, password = iif(${signUp}, password, null) where id = ${id} and confirmed_at is null`);

  function addProvider({ id, confirmed_at, providers }: Account, provider: Provider): void {
    confirm(id, false);
    // Judged by the row as the caller read it, before `confirm` touched it. A confirmed
    // `["email"]` becomes `["email","google"]`; an unconfirmed one becomes `["google"]`, as nobody
    // had proved the earlier way in. The set keeps a repeat from being listed twice.
    const earlier = confirmed_at ? (JSON.parse(providers) as Provider[]) : [];
    db.run(sql`update accounts set providers = ${JSON.stringify([...new Set([...earlier, provider])])} where id = ${id}`);
  }

  const isEmpty = () => !db.get(sql`select 1 from accounts`);

  return { isEmpty, byId, byEmail, add, signIn, refresh, bearer, isOpen, signOut, change, confirm, addProvider };
}

export type Accounts = ReturnType<typeof createAccounts>;
