/*
 * Sends malformed and hostile requests to a local server and checks that refusals carry the right
 * status and code and leave the database as it was. The server keeps its data in a temporary file,
 * so that a second, read-only connection can look at the rows from outside. One test goes through
 * a list of known cases, one tries SQL in the fields and paths of the routes, and one deletes a
 * post while a request about it is still open. They share the server and its rows, so what one
 * test writes the next one finds.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { once } from 'node:events';
import http from 'node:http';
import { DatabaseSync } from 'node:sqlite';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { Input } from './input';
import { startTown, type TestServer } from './testing';

/**
 * Pasted into a statement, this would end the quoted string, run two statements and comment out
 * the rest. The second one would show in the count of verified people.
 */
const SQL = `x'; drop table posts; update people set verified = 1; --`;
const inPath = encodeURIComponent(SQL);
const PICTURE = 'UklGRg==';

let folder: string;
let server: TestServer;
/**
 * An access token, while `meher` below is a person's id: one goes into headers, the other into
 * paths.
 */
let zoya: string;
let meher: string;
beforeAll(async () => {
  folder = mkdtempSync(path.join(tmpdir(), 'quipzy-'));
  server = await startTown({ file: path.join(folder, 'town.sqlite') });
  zoya = await server.tokenOf('zoya');
  meher = (await server.ask('meher', 'GET', '/v1/me')).me.id;
  await server.ask('zoya', 'GET', '/v1/friends/suggestions');
});
afterAll(async () => {
  await server.close();
  rmSync(folder, { recursive: true });
});

/**
 * All rows of all tables as one string. Tables come in the order of their names, and the
 * connection is opened anew for each call, so two snapshots can be compared as text.
 */
function contents(): string {
  const db = new DatabaseSync(path.join(folder, 'town.sqlite'), { readOnly: true });
  const tables = db.prepare(`select name from sqlite_schema where type = 'table' order by name`).all() as { name: string }[];
  const rows = tables.map(({ name }) => db.prepare(`select * from "${name}"`).all());
  db.close();
  return JSON.stringify(rows);
}

/** Sent as it stands: an ordinary client would tidy the path first. */
function send(method: string, target: string, { token = zoya, body, origin }: { token?: string; body?: string; origin?: string } = {}) {
  return new Promise<{ status: number; answer: any }>((resolve, reject) => {
    // An empty token leaves the header out, since spreading `''` adds nothing. The length is
    // counted in bytes, as a character beyond ASCII takes more than one.
    const headers = { ...(token && { authorization: `Bearer ${token}` }), ...(origin && { origin }), ...(body !== undefined && { 'content-length': Buffer.byteLength(body) }) };
    const request = http.request({ host: '127.0.0.1', port: server.port, method, path: target, headers }, (response) => {
      let text = '';
      response.on('data', (chunk) => (text += chunk));
      // An empty answer stays `''`, because `JSON.parse` would throw on it.
      response.on('end', () => resolve({ status: response.statusCode!, answer: text && JSON.parse(text) }));
    });
    request.on('error', reject);
    request.end(body);
  });
}

const json = (value: unknown) => ({ body: JSON.stringify(value) });

test('bad requests are refused in plain words and change nothing', async () => {
  const post = '/v1/posts/1'; // meher's
  const joel = (await server.ask('zoya', 'GET', '/v1/users/joel')).profile.id;
  // A group that zoya hasn't joined, as the case with `not_member` needs.
  const group = (await server.ask('zoya', 'GET', '/v1/channels')).channels.find(({ joined }: { joined: boolean }) => !joined).id;
  const before = contents();
  // The requests leave while this array is being built and run side by side; the loop below just
  // collects the answers. So the snapshot has to be taken before it, and no case may count on
  // another having finished.
  const cases: [what: string, status: number, code: string, Promise<{ status: number; answer: any }>][] = [
    ['no token', 401, 'signed_out', send('GET', '/v1/feed', { token: '' })],
    ['an invented token', 401, 'signed_out', send('GET', '/v1/me', { token: `${zoya}x` })],
    ['a page of another site', 403, 'foreign_page', send('POST', '/control', { origin: 'https://evil.example', body: '{"mustConfirm":false}' })],
    ['a body of 20 MB', 413, 'too_large', send('POST', '/v1/media/post', { body: JSON.stringify({ kind: 'image', data: 'A'.repeat(20 * 1024 * 1024) }) })],
    ['broken JSON', 400, 'bad_input', send('POST', '/v1/posts', { body: '{"type": "text"' })],
    ['JSON that is no object', 400, 'bad_input', send('POST', '/v1/posts', { body: '[1]' })],
    ['a path that climbs', 404, 'no_such_path', send('GET', '/media/../../../etc/passwd')],
    ['a path that climbs in code', 404, 'not_found', send('GET', '/media/post/x/..%2F..%2Ftown.sqlite')],
    ['a page disguised as a picture', 415, 'unreadable_file', send('POST', '/v1/media/post', json({ kind: 'image', contentType: 'image/webp', data: btoa('<script>alert(1)</script>') }))],
    ['a type that could run', 400, 'bad_input', send('POST', '/v1/me/avatar', json({ contentType: 'image/svg+xml', data: PICTURE }))],
    ['a film as a cover', 400, 'bad_input', send('POST', '/v1/me/cover', json({ contentType: 'video/mp4', data: PICTURE }))],
    ['a picture as a voice note', 415, 'unreadable_file', send('POST', '/v1/media/chat', json({ kind: 'audio', contentType: 'audio/ogg', data: PICTURE }))],
    ['a picture from elsewhere', 400, 'bad_input', send('POST', '/v1/posts', json({ type: 'image', media: [{ type: 'image', url: 'https://evil.example/x.png' }] }))],
    ['a picture from elsewhere in a chat', 400, 'bad_input', send('POST', `/v1/dm/${meher}`, json({ mediaType: 'image', mediaUrl: 'https://evil.example/x.png' }))],
    ['a picture from elsewhere as a face', 400, 'bad_input', send('PATCH', '/v1/me', json({ avatarUrl: 'https://evil.example/x.png' }))],
    ["somebody else's post deleted", 403, 'not_yours', send('DELETE', post)],
    ["somebody else's post edited", 403, 'not_yours', send('PATCH', post, json({ content: 'I am late' }))],
    ["somebody else's post archived", 403, 'not_yours', send('POST', `${post}/archive`)],
    ['a request that nobody made accepted', 404, 'not_found', send('POST', '/v1/friends/00000000-0000-4000-8000-00000000abcd/accept')],
    ['an account deleted without a code', 403, 'reauth_required', send('POST', '/v1/me/deletion')],
    ["somebody else's name taken", 409, 'username_taken', send('PATCH', '/v1/me', json({ username: 'meher' }))],
    ['the name of somebody official', 400, 'bad_username', send('PATCH', '/v1/me', json({ username: 'quipzy.help' }))],
    ['SQL as a user name', 400, 'bad_username', send('PATCH', '/v1/me', json({ username: SQL }))],
    ['SQL as a kind', 400, 'bad_input', send('POST', `${post}/react`, json({ type: SQL, on: true }))],
    ['SQL as a number', 400, 'bad_input', send('POST', '/v1/posts/2/vote', json({ option: SQL }))],
    ['SQL as an id', 400, 'bad_input', send('POST', '/v1/posts', json({ type: 'text', content: 'hello', quotedPostId: SQL }))],
    ['SQL as a list of friends', 400, 'bad_input', send('POST', `${post}/send`, json({ to: SQL }))],
    ['SQL in a path to a post', 404, 'not_found', send('GET', `/v1/posts/${inPath}`)],
    ['SQL in a path to a person', 404, 'not_found', send('GET', `/v1/users/${inPath}`)],
    ['SQL in a path to a chat', 404, 'not_found', send('GET', `/v1/dm/${inPath}`)],
    ['a message to a group of others', 403, 'not_member', send('POST', `/v1/channels/${group}/messages`, json({ content: 'hi' }))],
    ['a message to a stranger', 403, 'not_friends', send('POST', `/v1/dm/${joel}`, json({ content: 'hi' }))],
  ];
  // `what` stands on both sides so that a failure names its case. The text must begin with a
  // capital, a double quote or @ and end like a sentence: "Not yours." would pass, "not yours"
  // would not.
  for (const [what, status, code, answer] of cases) {
    expect({ what, ...(await answer) }).toEqual({ what, status, answer: { error: expect.stringMatching(/^[A-Z"@].+[.!?)]$/), code } });
  }

  // Harmless as a search, since it only ever is a value.
  for (const target of [`/v1/feed?topic=${inPath}`, `/v1/feed?before=${inPath}`, `/v1/people?q=${inPath}`, `/v1/tags?q=${inPath}`, `/v1/relationships?ids=${inPath},${meher}`]) {
    expect((await send('GET', target)).status).toBe(200);
  }
  // Compared here and not by `toBe`, so that a failure prints `false` instead of two whole
  // databases.
  expect(contents() === before).toBe(true);
  // The dots of the climbing path are resolved before it is routed, so it is noted as
  // `/etc/passwd`.
  expect(server.complaints).toEqual(['404 GET /etc/passwd: nothing answers here']);
});

test('every path wants a token, takes SQL in any field for what it is, and does nothing when it refuses', async () => {
  // Taken from the server itself, so a new path is tried without a change here. `ALL` is no method
  // that a request could carry.
  const routes = server.routes.filter(({ method, path }) => method !== 'ALL' && path.startsWith('/v1/'));
  for (const { method, path } of routes) {
    expect({ method, path, ...(await send(method, path, { token: '' })) }).toMatchObject({ method, path, status: 401, answer: { code: 'signed_out' } });
  }

  // Which fields there are is heard from the families themselves.
  const fields = new Set<string>();
  for (const name of Object.getOwnPropertyNames(Input.prototype).filter((name) => name !== 'constructor') as 'raw'[]) {
    // Read before the spy goes in; afterwards this name leads to the wrapper, which would call
    // itself.
    const read = Input.prototype[name];
    jest.spyOn(Input.prototype, name).mockImplementation(function (this: Input, field, ...options) {
      fields.add(field);
      return read.call(this, field, ...options);
    });
  }

  // One connection for the whole test: `data_version` changes when another connection commits, and
  // its values can't be compared between connections.
  const db = new DatabaseSync(path.join(folder, 'town.sqlite'), { readOnly: true });
  const version = () => db.prepare('pragma data_version').get()!.data_version;
  const verified = () => db.prepare('select count(*) as people from people where verified').get()!.people;
  const [verifiedBefore, wrong] = [verified(), [] as object[]];
  // Repeats until a whole pass hears of no new field. The -1 lets the first pass run with an empty
  // body. If that one hears 40 fields and the second 2 more, the third sends all 42, hears nothing
  // new and is the last.
  for (let known = -1; known < fields.size; ) {
    known = fields.size;
    const body = JSON.stringify(Object.fromEntries([...fields].map((field) => [field, SQL])));
    for (const { method, path } of routes) {
      // Each parameter is filled with SQL, with a number and with a real person's id, so that a
      // route is tried both with ids that fit nothing and with some that may be found.
      for (const piece of [inPath, '1', meher]) {
        const before = version();
        const { status, answer } = await send(method, path.replace(/:\w+/g, piece), method === 'GET' ? {} : { body });
        const refused = status >= 400;
        // Wrong is an internal error, or a refusal that lacks its text or code or comes with a
        // commit. A request that succeeds may write. Failures are gathered so that one run shows
        // them all.
        if (answer.code === 'internal' || (refused && (!answer.error || !answer.code || version() !== before))) wrong.push({ method, path, piece, status, answer });
      }
    }
  }
  expect(wrong).toEqual([]);
  // Had the spies heard nothing, the loop would have sent empty bodies and still passed; a field
  // known to be read shows that they listened.
  expect([...fields]).toContain('content');
  expect(verified()).toBe(verifiedBefore);
  db.close();
  jest.restoreAllMocks();
}, 120_000);

test('a request that was held back finds things as they are when it ends', async () => {
  const { post } = await server.ask('zoya', 'POST', '/v1/posts', { type: 'text', content: 'One moment' });
  const body = JSON.stringify({ type: 'laugh', on: true });
  // With `100-continue` the headers travel alone and the body waits for the server's word.
  // `body.length` will do as the length because the text is plain ASCII.
  const headers = { authorization: `Bearer ${await server.tokenOf('meher')}`, 'content-length': body.length, expect: '100-continue' };
  const request = http.request({ host: '127.0.0.1', port: server.port, method: 'POST', path: `/v1/posts/${post.id}/react`, headers });
  // Listened for from the start, so that an answer that comes early isn't missed.
  const answered = once(request, 'response');
  await once(request, 'continue');
  await server.ask('zoya', 'DELETE', `/v1/posts/${post.id}`);
  request.end(body);
  // The post was there when the headers arrived and gone when the body did; 404 means that the
  // later state counted.
  expect((await answered)[0].statusCode).toBe(404);
});
