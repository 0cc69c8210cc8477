/*
 * Finds a free local port by listening on it for a moment, and waits until a server answers.
 */
import net from 'node:net';

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = net.createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

export async function freePort(from) {
  for (let port = from; ; port += 1) if (await isFree(port)) return port;
}

export async function answers(url, { seconds = 120, alive = () => true } = {}) {
  const end = Date.now() + seconds * 1000;
  while (Date.now() < end && alive()) {
    try {
      // Any status will do, even 404: only a failed or timed-out request is tried again.
      await fetch(url, { signal: AbortSignal.timeout(60_000) });
      return true;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 200));
    }
  }
  return false;
}
