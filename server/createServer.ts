import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { createAdaptorServer } from '@hono/node-server';
import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { cors } from 'hono/cors';
import { DAY_MS } from '@/core/time';
import { createAccounts } from './auth/accounts';
import { authRoutes } from './auth/authRoutes';
import { createMailedCodes } from './auth/mailedCodes';
import { createMails } from './auth/mails';
import { createStandInGoogle } from './auth/standInGoogle';
import { createClock, resetClock } from './clock';
import { Database } from './database';
import { families } from './families/families';
import { replaceOwners } from './families/channels/groups';
import { removeDeleted } from './families/people/people';
import { createLive } from './live/live';
import { isLoopback } from './loopback';
import { inFolder, inMemory } from './media/bytes';
import { createMedia } from './media/media';
import { createMeetings } from './meeting/meetings';
import { createNotices } from './notices';
import { Refusal } from './refusal';
import { answerRepeats } from './repeats';
import type { Env, Services } from './services';
import { fillTown } from './town/fillTown';
import { createWeather } from './weather';

export interface ServerOptions {
  /** The SQLite file, its media in a folder beside it; in memory when left out. */
  file?: string;
  /** Names the demo town that a new database is filled with: the same name, the same town. `null` leaves it empty. */
  seed?: string | null;
  /** Any free port when left out. */
  port?: number;
  /** Whether new accounts confirm their e-mail before they get in. */
  mustConfirm?: boolean;
  /** Hears of requests that nothing answers and of failures. */
  log?: (line: string) => void;
}

export interface RunningServer {
  url: string;
  port: number;
  /** Every path that it answers, as the families declare them. */
  routes: readonly { method: string; path: string }[];
  close: () => Promise<void>;
}

const UPLOAD_LIMIT = 17 * 1024 * 1024;

export async function createServer({
  file,
  seed = 'town',
  port = 0,
  mustConfirm = true,
  log = (line) => console.error(line),
}: ServerOptions = {}): Promise<RunningServer> {
  const db = new Database(file ?? null);
  const now = createClock();
  const app = new Hono<Env>();

  app.onError((error, c) => {
    if (error instanceof Refusal) return c.json({ error: error.message, code: error.code }, error.status);
    log(`500 ${c.req.method} ${c.req.path}: ${error.stack ?? error}`);
    return c.json({ error: 'Internal server error', code: 'internal' }, 500);
  });
  app.notFound((c) => {
    log(`404 ${c.req.method} ${c.req.path}: nothing answers here`);
    return c.json({ error: 'Nothing answers here.', code: 'no_such_path' }, 404);
  });

  app.get('/favicon.ico', (c) => c.body(null, 204));
  app.use(async (c, next) => {
    const origin = c.req.header('origin');
    if (origin && !isLoopback(origin)) throw new Refusal(403, 'foreign_page', 'Only pages of this machine may ask.');
    await next();
  });
  app.use(cors({ origin: (origin) => origin, exposeHeaders: ['x-supabase-api-version', 'content-range', 'date'], maxAge: 600 }));

  const accounts = createAccounts(db, now);
  const live = createLive(accounts, log);
  const switches = { mustConfirm };
  createWeather(app, live, switches);

  app.use(
    bodyLimit({
      maxSize: UPLOAD_LIMIT,
      onError: () => {
        throw new Refusal(413, 'too_large', 'That is too large to send.');
      },
    }),
  );
  app.use('/v1/*', async (c, next) => {
    // Once it is whole: whoever holds a request back must not keep what they were allowed when it began.
    await c.req.text();
    const bearer = accounts.bearer(c.req.header('authorization')?.replace(/^Bearer /, ''));
    if (!bearer) throw new Refusal(401, 'signed_out', 'Sign in to continue.');
    c.set('bearer', bearer);
    await next();
  });
  answerRepeats(app, db);

  const google = createStandInGoogle(app, accounts);
  const { notices, notify } = createNotices(db);
  authRoutes({ app, accounts, codes: createMailedCodes(db), mails: createMails(app, notices), google, mustConfirm: () => switches.mustConfirm });

  const files = file ? inFolder(path.join(path.dirname(file), 'media')) : inMemory();
  const endings: (() => void)[] = [];
  const atClose = (work: () => void) => void endings.push(work);
  const meetings = createMeetings({ app, live, log, atClose });
  const services: Services = { app, db, accounts, live, meetings, media: createMedia(app, db, files), notify, now, log, atClose };
  for (const family of families) family(services);

  db.open();
  const removeLeavers = () => {
    removeDeleted(db);
    services.media.removeAbandoned();
    replaceOwners(db);
  };
  removeLeavers();
  const daily = setInterval(removeLeavers, DAY_MS).unref();
  atClose(() => clearInterval(daily));
  if (seed !== null && accounts.isEmpty()) await fillTown(services, seed);

  const http = createAdaptorServer({ fetch: app.fetch, hostname: '127.0.0.1' }) as Server;
  live.attach(http);
  await new Promise<void>((resolve, reject) => {
    http.once('error', reject);
    http.listen(port, '127.0.0.1', resolve);
  });
  const listening = (http.address() as AddressInfo).port;

  return {
    url: `http://localhost:${listening}`,
    port: listening,
    routes: app.routes,
    async close() {
      // Phones that are dropped try again at once: the door is shut before.
      const closed = new Promise((resolve) => http.close(resolve));
      http.closeAllConnections();
      await live.close();
      await closed;
      endings.forEach((end) => end());
      resetClock();
      db.close();
    },
  };
}
