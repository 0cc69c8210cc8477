import type { Hono } from 'hono';
import { LruCache } from '@/core/cache/LruCache';
import { asker, type Env } from './services';

const KEPT = 500;

interface Answer {
  status: number;
  body: string;
}

/** A request that is sent again because its answer got lost is carried out once; the repeat gets the first answer. */
export function answerRepeats(app: Hono<Env>): void {
  const answers = new LruCache<string, Promise<Answer>>(KEPT);

  app.use('/v1/*', async (c, next) => {
    const key = c.req.header('x-idempotency-key');
    if (!key) return next();
    const request = `${asker(c)} ${c.req.path} ${key}`;
    const first = await answers.get(request);
    if (first && first.status < 400) {
      return c.body(first.body, first.status as 200, { 'content-type': 'application/json' });
    }
    const carriedOut = next().then(async () => ({ status: c.res.status, body: await c.res.clone().text() }));
    answers.set(request, carriedOut);
    await carriedOut;
  });
}
