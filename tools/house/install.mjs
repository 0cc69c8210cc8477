// Plain JavaScript for any Node.js from 20 on: it runs before anything is installed.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../..');
const installed = path.join(root, 'node_modules/.quipzy-lock');
const lockHash = () => createHash('sha256').update(readFileSync(path.join(root, 'package-lock.json'))).digest('hex');

/** The project's own Node.js comes first on the path; the tools of the project follow. */
export const env = {
  ...process.env,
  PATH: path.join(root, 'node_modules/.bin') + path.delimiter + process.env.PATH,
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  EXPO_UNSTABLE_HEADLESS: '1',
  EXPO_NO_WEB_SETUP: '0', // Headless, Expo would skip this check and say so at every start.
};

export function installPackages() {
  const wanted = lockHash();
  if (existsSync(installed) && readFileSync(installed, 'utf8') === wanted) return;
  console.log('Installing packages (about two minutes the first time) …');
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { cwd: root, stdio: 'inherit' });
  if (status !== 0) {
    console.error('The packages could not be installed; npm says why above.');
    process.exit(1);
  }
  writeFileSync(installed, wanted);
}

const browsers = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
export function findBrowser() {
  if (process.env.QUIPZY_BROWSER) return process.env.QUIPZY_BROWSER;
  for (const folder of (process.env.PATH ?? '').split(path.delimiter)) {
    for (const name of browsers) if (existsSync(path.join(folder, name))) return path.join(folder, name);
  }
  const mac = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';
  return existsSync(mac) ? mac : null;
}

/** Debian's Chromium and the fonts that Hindi, Tamil and emoji need, where this may be installed. */
export function installBrowser() {
  const found = findBrowser();
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing a browser for the journeys …');
    const packages = ['chromium', 'fonts-noto-core', 'fonts-noto-color-emoji'];
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    spawnSync('apt-get', ['install', '-y', '-qq', ...packages], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  }
  const now = findBrowser();
  if (now) return now;
  console.error('The journeys need Chromium or Chrome: install one, or name it in QUIPZY_BROWSER.');
  process.exit(1);
}
