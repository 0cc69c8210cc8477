import type { HttpBindings } from '@hono/node-server';
import type { Hono } from 'hono';
import { serverNow, turnClock } from './clock';
import { readInput } from './input';
import type { Live } from './live/live';
import { badInput, Refusal } from './refusal';

/** What happens to requests whose path begins with `path`: a wait, a failure, a line that breaks. */
export interface Spell {
  path: string;
  method?: string;
  /** Milliseconds before the answer. */
  wait?: number;
  /** The status that comes in place of the answer. */
  status?: number;
  /** The connection breaks off without an answer. */
  cut?: boolean;
  /** The request is carried out, but its answer never arrives. */
  lost?: boolean;
  /** How many requests it lasts for; until changed when left out. */
  times?: number;
}

interface Switches {
  mustConfirm: boolean;
}

/**
 * Rough weather for tests: `POST /control` with `{spells: [{path: '/v1/posts', wait: 800}], dropSockets: true}`.
 * An empty list clears the sky. `mustConfirm` says whether new accounts confirm their e-mail first. `days` turns the
 * server's clock on, and with it the phones' days and weeks.
 */
export function createWeather(app: Hono<any>, live: Live, switches: Switches): void {
  let spells: Spell[] = [];

  app.use(async (c, next) => {
    await next();
    c.header('date', new Date(serverNow()).toUTCString());
  });

  app.post('/control', async (c) => {
    const input = await readInput(c);
    if (input.has('spells')) {
      const wanted = input.raw('spells');
      if (!Array.isArray(wanted) || wanted.some((spell) => typeof spell?.path !== 'string')) throw badInput('Each spell needs a path.');
      spells = wanted.map((spell) => ({ ...spell }));
    }
    if (input.has('mustConfirm')) switches.mustConfirm = input.flag('mustConfirm');
    if (input.has('dropSockets') && input.flag('dropSockets')) live.drop();
    if (input.has('days')) turnClock(input.number('days', { min: 0, max: 400, whole: true }));
    return c.json({ spells, ...switches });
  });

  app.use(async (c, next) => {
    const spell = spells.find(({ path, method }) => c.req.path.startsWith(path) && (!method || method === c.req.method));
    if (!spell || c.req.method === 'OPTIONS') return next();
    if (spell.times !== undefined && (spell.times -= 1) <= 0) spells = spells.filter((other) => other !== spell);
    const breakOff = () => {
      (c.env as HttpBindings).incoming.socket.destroy();
      return c.body(null);
    };
    if (spell.wait) await new Promise((resolve) => setTimeout(resolve, spell.wait));
    if (spell.cut) return breakOff();
    if (spell.status) throw new Refusal(spell.status as 503, 'rough_weather', 'The weather is rough. Try again.');
    await next();
    if (spell.lost) return breakOff();
  });
}
