import type { Context, Hono } from 'hono';
import type { Accounts, Bearer } from './auth/accounts';
import type { Database } from './database';
import type { Live } from './live/live';
import type { Meetings } from './meeting/meetings';
import type { Media } from './media/media';
import type { Notify } from './notices';

export interface Env {
  Variables: { bearer: Bearer };
}

/** What every family of paths works with. */
export interface Services {
  app: Hono<Env>;
  db: Database;
  accounts: Accounts;
  live: Live;
  meetings: Meetings;
  media: Media;
  /** Tells a person's phone what somebody else did, if it may ring now. */
  notify: Notify;
  /** ISO times that never repeat. */
  now: () => string;
  /** For what somebody should look into. */
  log: (line: string) => void;
  /** Runs when the server stops: its sockets are closed, its database is still open. */
  atClose: (work: () => void) => void;
}

/** The id of the person whose token came with the request. */
export const asker = (c: Context<Env>): string => c.get('bearer').id;
