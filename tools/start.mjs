// `npm start`: the local server and the app, with one address to open.
import { spawn } from 'node:child_process';
import { env, installPackages, root } from './house/install.mjs';
import { answers, freePort } from './house/ports.mjs';

installPackages();

/**
 * Both ports are settled before anything starts, because each side needs the other's number: the
 * server is given the app's address, and the app's address carries the server's port.
 */
const serverPort = await freePort(8787);
const appPort = await freePort(8081);
const running = [];

function run(command, args, extra = {}) {
  const child = spawn(command, args, { cwd: root, env: { ...env, ...extra }, stdio: ['ignore', 'pipe', 'pipe'] });
  running.push(child);
  child.stderr.on('data', (text) => process.stderr.write(text));
  // Either process ending brings the other down too. The code is null when a signal ended the
  // child, and that counts as 0.
  child.on('exit', (code) => stop(code ?? 0));
  return child;
}

let stopping = false;
/** Ctrl+C reaches them all by itself; this is for those who haven't heard. */
function stop(code) {
  // Children that are stopped call this again as they exit; the guard lets the first caller's exit
  // code stand.
  if (stopping) return;
  stopping = true;
  process.exitCode = code;
  setTimeout(() => {
    for (const child of running) child.kill('SIGTERM');
  }, 500);
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

run('tsx', ['watch', '--clear-screen=false', 'server/main.ts'], { PORT: String(serverPort), QUIPZY_APP: `http://localhost:${appPort}` }).stdout.pipe(process.stdout);
run('expo', ['start', '--web', '--localhost', '--port', String(appPort)], { BROWSER: 'none' });

console.log('Starting; the first time takes a minute …');
const address = `http://localhost:${appPort}/?server=${serverPort}`;
/**
 * The app is waited for only once the server has answered. `alive` reports whether a stop has
 * begun, so the wait can take it into account.
 */
const up = (await answers(`http://localhost:${serverPort}/mails`, { alive: () => !stopping })) && (await answers(address, { alive: () => !stopping }));
if (up) {
  console.log(`
  Quipzy is open at  ${address}
  Sign in as         zoya@quipzy.test (or kabir, meher, arjun) with the password roastme123
  Mails it sent      http://localhost:${serverPort}/mails
`);
} else if (!stopping) {
  console.error('The app did not start; the lines above say why.');
  stop(1);
}
