/*
 * Makes the one-time codes and links that go out by e-mail, and redeems them. The database holds
 * only fingerprints; the plain values exist in what `make` returns. `redeem` fingerprints what
 * comes back, so both methods must build the hashed text in the same way.
 */
import { HOUR_MS } from '@/core/time';
import { type Database, sql } from '../database';
import { Refusal } from '../refusal';
import { fingerprint, newCode, newSecret } from './secrets';

export type CodeKind = 'signup' | 'magiclink' | 'recovery';

const LIFE_MS = HOUR_MS;
/**
 * The type named by the client, and the kinds of letter it may redeem. `email` covers two, so one
 * form can take a code from a sign-in or a sign-up letter.
 */
const KINDS: Record<string, CodeKind[]> = {
  signup: ['signup'],
  magiclink: ['magiclink'],
  email: ['magiclink', 'signup'],
  recovery: ['recovery'],
};

/**
 * The primary key allows one row per account and kind, which is what lets `insert or replace`
 * retire the older code.
 */
const TABLES = `
  create table mailed_codes (
    account_id text not null references accounts on delete cascade, kind text not null,
    code text not null, link text not null, expires integer not null, primary key (account_id, kind)
  ) strict;
`;

/** Codes and links of e-mails. The newest of a kind counts, once. */
export function createMailedCodes(db: Database) {
  db.tables(TABLES);

  return {
    make(accountId: string, kind: CodeKind) {
      const code = newCode();
      const link = newSecret();
      // The account id is hashed along with the code, so two accounts that happen to get `004217`
      // store different fingerprints. The link is long and random and needs no such addition.
      db.run(sql`insert or replace into mailed_codes
        values (${accountId}, ${kind}, ${fingerprint(accountId + code)}, ${fingerprint(link)}, ${Date.now() + LIFE_MS})`);
      return { code, link };
    },

    /** The account that the code or the link belongs to, and what it was sent for. */
    redeem(type: string, proof: { accountId?: string; code: string } | { link: string }) {
      // An unknown type leaves no kinds to match, and ends in the same refusal as a wrong code.
      const kinds = (Object.hasOwn(KINDS, type) && KINDS[type]) || [];
      // Finding and deleting are one statement, so a second use finds no row. A wrong code deletes
      // nothing, and the right one still works until it expires.
      const mine =
        'link' in proof
          ? db.get<{ account_id: string; kind: CodeKind }>(sql`delete from mailed_codes
              where link = ${fingerprint(proof.link)} and kind in (${kinds}) and expires > ${Date.now()} returning account_id, kind`)
          : db.get<{ account_id: string; kind: CodeKind }>(sql`delete from mailed_codes
              where account_id = ${proof.accountId ?? ''} and code = ${fingerprint((proof.accountId ?? '') + proof.code)}
              and kind in (${kinds}) and expires > ${Date.now()} returning account_id, kind`);
      if (!mine) throw new Refusal(403, 'otp_expired', 'Token has expired or is invalid');
      return { accountId: mine.account_id, kind: mine.kind };
    },
  };
}

export type MailedCodes = ReturnType<typeof createMailedCodes>;
