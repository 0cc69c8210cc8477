import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core';
import { startTown, type TestServer } from '../../server/testing';
import type { Spell } from '../../server/weather';
import { serveApp } from './site';

interface Visit extends BrowserContextOptions {
  /** Who is signed in already; nobody when left out. */
  as?: string;
  open?: string;
}

export interface Town {
  server: TestServer;
  /** A phone of their own for somebody in the town. */
  visit: (visit?: Visit) => Promise<Page>;
  /** Rough weather at the server, as its `/control` knows it; none clears the sky. */
  weather: (...spells: Spell[]) => Promise<unknown>;
}

/** A camera and a microphone that need neither hardware nor consent. */
const FAKE_DEVICES = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];
const PHONE = { width: 360, height: 640 };
/** The address of an app that runs already; without it, the built one is served. */
const running = process.env.QUIPZY_APP;
/** Such an app is built while one waits for it. */
const PATIENCE_MS = running ? 90_000 : 25_000;

/**
 * A town with its own server, and a browser to live in it. After each journey the server must
 * have had nothing to complain about.
 */
export function newTown(): Town {
  const town = {} as Town;
  const closing: (() => unknown)[] = [];
  let browser: Browser;

  beforeAll(async () => {
    const server = await startTown();
    const site = running ? { url: running, close() {} } : await serveApp('dist-e2e');
    browser = await chromium.launch({ executablePath: process.env.QUIPZY_BROWSER ?? '/usr/bin/chromium', args: FAKE_DEVICES });
    closing.push(() => browser.close(), site.close, server.close);
    town.server = server;
    town.weather = (...spells) => fetch(`${server.url}/control`, { method: 'POST', body: JSON.stringify({ spells }) });
    town.visit = async ({ as, open = '/', ...options } = {}) => {
      const context = await browser.newContext({
        viewport: PHONE,
        hasTouch: true,
        reducedMotion: 'reduce',
        locale: 'en-IN',
        timezoneId: 'Asia/Kolkata',
        permissions: ['clipboard-read', 'clipboard-write', 'camera', 'microphone'],
        ...options,
      });
      context.setDefaultTimeout(PATIENCE_MS);
      // No other step asks as much of a machine as the start of the app.
      context.setDefaultNavigationTimeout(3 * PATIENCE_MS);
      if (as) {
        const session = JSON.stringify(await server.signIn(as));
        await context.addInitScript((stored) => {
          if (sessionStorage.getItem('arrived')) return;
          sessionStorage.setItem('arrived', '1');
          localStorage.setItem('sb-localhost-auth-token', stored);
        }, session);
      }
      const page = await context.newPage();
      const address = new URL(open, site.url);
      address.searchParams.set('server', String(server.port));
      await page.goto(address.href);
      return page;
    };
  });

  afterEach(async () => {
    await Promise.all(browser.contexts().map((context) => context.close()));
    const complaints = town.server.complaints.splice(0);
    expect(complaints).toEqual([]);
  });
  afterAll(async () => {
    for (const close of closing) await close();
  });
  return town;
}
