/*
 * Serves a folder of built files over HTTP on this machine. A path that names a file gets that
 * file, and any other gets index.html with status 200, so the app's own router can deal with it.
 */
import { existsSync, readFileSync, statSync } from 'node:fs';
import http from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';

const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.wav': 'audio/wav',
  '.ttf': 'font/ttf',
};

/**
 * Matches names such as "app-", 32 hex digits, ".js". New content brings a new name, so these may
 * be cached for a year.
 */
const NAMED_BY_CONTENT = /[-.][0-9a-f]{32}[.@][^/]*$/;

/** The built app, every address of it, as a host would serve a single page. */
export async function serveApp(folder: string): Promise<{ url: string; close: () => void }> {
  const root = path.resolve(folder);
  const server = http.createServer((request, response) => {
    const wanted = path.join(root, decodeURIComponent(new URL(request.url ?? '/', 'http://x').pathname));
    // The separator at the end of the prefix keeps out a sibling folder whose name merely starts
    // like the root's.
    const isFile = wanted.startsWith(root + path.sep) && existsSync(wanted) && statSync(wanted).isFile();
    const file = isFile ? wanted : path.join(root, 'index.html');
    response.writeHead(200, {
      'content-type': TYPES[path.extname(file)] ?? 'application/octet-stream',
      'cache-control': isFile && NAMED_BY_CONTENT.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    });
    response.end(readFileSync(file));
  });
  // Port 0 lets the system pick a free one, which is read back for the address below.
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () => {
      // Closing alone would wait for connections that browsers keep open.
      server.closeAllConnections();
      server.close();
    },
  };
}
