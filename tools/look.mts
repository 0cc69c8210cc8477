/**
 * A picture of a screen, as somebody sees it:
 *   npm run look -- --as zoya --open /post/1 --size 360x640 --theme dark --text 2 --calm
 * `--tap "Label"` and `--type "words"` go on from there, in their order; `--scroll 900` moves the
 * page. It needs `npm start` beside it.
 */
import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from './house/install.mjs';
import { largeText } from './largeText.mts';

/**
 * Strict parsing makes an unknown option throw. Tokens are asked for because values groups
 * repeated options by name and so loses the order between a tap and a scroll.
 */
const { values, tokens } = parseArgs({
  tokens: true,
  options: {
    as: { type: 'string' },
    open: { type: 'string', default: '/' },
    size: { type: 'string', default: '360x640' },
    theme: { type: 'string', default: 'light' },
    text: { type: 'string', default: '1' },
    calm: { type: 'boolean' },
    comfort: { type: 'boolean' },
    tap: { type: 'string', multiple: true },
    hold: { type: 'string', multiple: true },
    type: { type: 'string', multiple: true },
    scroll: { type: 'string', multiple: true },
    wait: { type: 'string', multiple: true },
    out: { type: 'string' },
    app: { type: 'string', default: 'http://localhost:8081' },
    server: { type: 'string', default: '8787' },
  },
});

const server = `http://localhost:${values.server}`;

async function signIn(name: string): Promise<string> {
  // fetch rejects only when no answer comes at all, so a refused sign-in passes this catch and is
  // met by the ok check below.
  const answer = await fetch(`${server}/auth/v1/token?grant_type=password`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', apikey: 'local' },
    body: JSON.stringify({ email: `${name}@quipzy.test`, password: 'roastme123' }),
  }).catch(() => {
    throw new Error(`No local server answers at ${server}. Is "npm start" running? Name another port with --server.`);
  });
  if (!answer.ok) throw new Error(`${name} can't sign in: ${await answer.text()}`);
  // Left as raw text, since the init script puts it into localStorage unparsed.
  return answer.text();
}

/** Two equal pictures in a row, or six seconds. */
async function still(page: Page): Promise<Buffer> {
  let last = await page.screenshot();
  // With a picture every 250 ms this makes at most some 24 comparisons. The bytes must match
  // exactly, so an endless animation runs to the deadline and yields the last picture instead of
  // an error.
  for (const end = Date.now() + 6000; Date.now() < end; ) {
    await page.waitForTimeout(250);
    const next = await page.screenshot();
    if (next.equals(last)) return next;
    last = next;
  }
  return last;
}

/**
 * Label and text are both tried. Without first(), a name that is on the screen twice would make
 * the click throw.
 */
const named = (page: Page, name: string) =>
  page.getByLabel(name, { exact: true }).or(page.getByText(name, { exact: true })).locator('visible=true').first();

/**
 * The keys must equal option names in parseArgs: the loop below looks each token up here and
 * passes over options without an entry, such as size.
 */
const steps: Record<string, (page: Page, value: string) => Promise<unknown>> = {
  // force skips the wait for the element to be steady and uncovered, so something that keeps
  // moving can still be tapped.
  tap: (page, name) => named(page, name).click({ force: true, timeout: 5000 }),
  hold: (page, name) => named(page, name).click({ force: true, delay: 700, timeout: 5000 }),
  type: (page, words) => page.keyboard.type(words, { delay: 15 }),
  scroll: (page, distance) => page.mouse.wheel(0, Number(distance)),
  wait: (page, ms) => page.waitForTimeout(Number(ms)),
};

const [width, height] = values.size.split('x').map(Number) as [number, number];
const browser = await chromium.launch({ executablePath: findBrowser() ?? undefined });
// From here on a failing step still reaches the finally block, so no browser is left running.
try {
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: true,
    colorScheme: values.theme === 'light' ? 'light' : 'dark',
    reducedMotion: values.calm ? 'reduce' : 'no-preference',
    permissions: ['clipboard-read', 'clipboard-write'],
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
  });
  const session = values.as ? await signIn(values.as) : null;
  await context.addInitScript(
    ([stored, theme, comfort]) => {
      // Init scripts run again at every page load. The mark lets this one write once per tab, so a
      // theme or session that the app changes later survives a reload.
      if (sessionStorage.getItem('look')) return;
      sessionStorage.setItem('look', '1');
      if (stored) localStorage.setItem('sb-localhost-auth-token', stored);
      localStorage.setItem('pref.themeMode', theme);
      if (comfort) localStorage.setItem('pref.comfortLayout', '1');
    },
    [session, values.theme, values.comfort ? '1' : ''] as const,
  );
  if (values.text !== '1') {
    await context.addInitScript('globalThis.__name = (named) => named'); // The compiler wraps functions in it.
    await context.addInitScript(largeText, Number(values.text));
  }
  // The listeners are attached before goto, so errors of the first load are printed too. None of
  // them ends the run.
  const page = await context.newPage();
  page.on('console', (line) => {
    if (line.type() === 'error') console.error(`console: ${line.text().slice(0, 600)}`);
  });
  page.on('pageerror', (error) => console.error(`error: ${error.stack?.slice(0, 900) ?? error.message}`));
  page.on('response', (answer) => {
    if (answer.status() >= 400) console.error(`${answer.status()} ${answer.request().method()} ${answer.url()}`);
  });

  const address = new URL(values.open, values.app);
  if (values.server !== '8787') address.searchParams.set('server', values.server);
  await page.goto(address.href, { timeout: 120_000 });
  // A page that never falls silent is looked at all the same.
  await page.waitForLoadState('networkidle', { timeout: 20_000 }).catch(() => {});
  await still(page);
  // The wheel turns what lies under the pointer, so it starts in the middle: 180, 320 for 360x640.
  // A tap takes the pointer along.
  await page.mouse.move(width / 2, height / 2);
  for (const token of tokens) {
    const step = token.kind === 'option' ? steps[token.name] : undefined;
    if (!step || token.kind !== 'option') continue;
    await step(page, token.value ?? '');
    await still(page);
  }

  // For example zoya_-post-1_360x640_dark_2x. Steps, calm and comfort are not in the name, so such
  // runs overwrite each other unless --out is given.
  const name = [values.as ?? 'guest', values.open.replace(/\W+/g, '-'), values.size, values.theme, `${values.text}x`].join('_');
  const file = path.resolve(values.out ?? `.local/look/${name}.png`);
  mkdirSync(path.dirname(file), { recursive: true });
  await page.screenshot({ path: file });
  console.log(`${file}  (${new URL(page.url()).pathname})`);
} finally {
  await browser.close();
}
