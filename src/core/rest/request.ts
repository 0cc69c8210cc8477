import { parseJson } from '@/core/parseJson';
import { sameSession, sessionEpoch } from '@/core/session/epoch';
import { hearServerTime } from '@/core/serverClock';
import { reportError } from '@/core/telemetry/crash';
import { settings } from '@/platform/settings';
import { token, tokenAfter401 } from './accessToken';
import { ApiError } from './ApiError';
import { createNetTracker, setNetHealth } from './netHealth';
import { createNonces, friendlyApiError, isOnceOnlyPath, isRoomCreatePath, OFFLINE_MESSAGE } from './requestRules';
import { createDedupe, fetchRetry, TimeoutError } from './timeouts';

export { retryToken, token, tokenAfter401 } from './accessToken';

export const API_URL = settings.apiUrl;
export const WEB_URL = settings.siteUrl;

const READ_MS = 12_000;
const WRITE_MS = 20_000;
const REPORT_EVERY_MS = 60_000;

interface Answer {
  ok: boolean;
  status: number;
  body: unknown;
}

const nonces = createNonces();
const shareRead = createDedupe();
const judgeNet = createNetTracker();

/** A page where a Wi-Fi wants a sign-in first, or JSON that breaks off: either may arrive with success. */
const isNoAnswer = (text: string, body: unknown) => body === null && /^\s*[<{[]/.test(text);

async function send(path: string, init: RequestInit, bearer: string, extra: Record<string, string>): Promise<Answer> {
  const headers = new Headers({ 'Content-Type': 'application/json', ...extra });
  new Headers(init.headers).forEach((value, name) => headers.set(name, value));
  headers.set('Authorization', `Bearer ${bearer}`);

  const started = Date.now();
  let answered = started;
  const exchange = async (url: string, options: RequestInit): Promise<Answer> => {
    const response = await fetch(url, options);
    answered = Date.now();
    hearServerTime(response.headers.get('date'));
    const text = await response.text();
    const body = parseJson(text);
    if (response.ok && isNoAnswer(text, body)) throw new Error('Not an answer of the server');
    return { ok: response.ok, status: response.status, body: body ?? {} };
  };
  try {
    const timeoutMs = methodOf(init) === 'GET' ? READ_MS : WRITE_MS;
    const answer = await fetchRetry(exchange, API_URL + path, { ...init, headers }, { timeoutMs });
    setNetHealth(judgeNet({ outcome: 'ok', ms: answered - started, now: answered }));
    return answer;
  } catch (error) {
    if (!init.signal?.aborted) {
      const now = Date.now();
      const outcome = error instanceof TimeoutError ? 'timeout' : 'error';
      setNetHealth(judgeNet({ outcome, ms: now - started, now }));
    }
    throw error;
  }
}

const methodOf = (init: RequestInit) => init.method?.toUpperCase() ?? 'GET';

const reportedAt = new Map<string, number>();

/** A struggling server is reported once a minute for each kind of request, whatever the ids in it. */
function reportServerError(method: string, path: string, status: number, sent: unknown): void {
  const folded = path.replace(/\?.*/s, '').replace(/\/(?:[0-9a-f-]{8,}|\d+)/gi, '/:id');
  const key = `${method} ${folded} ${status}`;
  const now = Date.now();
  if (now - (reportedAt.get(key) ?? -Infinity) < REPORT_EVERY_MS) return;
  reportedAt.set(key, now);
  const detail = typeof sent === 'string' ? `: ${sent.slice(0, 200)}` : '';
  reportError(new Error(`API ${key}${detail}`), { source: 'api:5xx' });
}

const signedOut = () => new ApiError(401, friendlyApiError(401));
const textOrNull = (value: unknown) => (typeof value === 'string' ? value : null);

/**
 * The one road to the server: signs the request, shares and repeats reads, and turns every failure into an
 * `ApiError`. When the signed-in user changes under way nothing more is sent, and the answer is dropped.
 */
// oxlint-disable-next-line typescript/no-explicit-any -- Callers read what they get through their normalisers.
export async function api<Body = any>(path: string, init: RequestInit = {}): Promise<Body> {
  const stillSigned = sameSession();
  const bearer = await token();
  if (!bearer || !stillSigned()) throw signedOut();

  const method = methodOf(init);
  const createKey =
    method === 'POST' && (isRoomCreatePath(path) || isOnceOnlyPath(path))
      ? `${sessionEpoch()} ${path} ${typeof init.body === 'string' ? init.body : ''}`
      : null;
  const extra: Record<string, string> = createKey ? { 'x-idempotency-key': nonces.take(createKey) } : {};

  let answer: Answer;
  let lost = false;
  try {
    answer =
      method === 'GET' && !init.signal
        ? await shareRead(`${bearer} ${path}`, () => send(path, init, bearer, extra))
        : await send(path, init, bearer, extra);
  } catch {
    if (createKey) nonces.settle(createKey, 0);
    throw new ApiError(0, OFFLINE_MESSAGE);
  }

  if (answer.status === 401) {
    const fresh = await tokenAfter401(bearer);
    try {
      if (fresh && stillSigned()) answer = await send(path, init, fresh, extra);
    } catch {
      lost = true; // The refusal shows, but the server may have done it: a repeat carries the same key.
    }
  }
  if (createKey) nonces.settle(createKey, lost ? 0 : answer.status);
  if (!stillSigned()) throw signedOut();

  const { error, code, movedTo } = Object(answer.body) as Record<string, unknown>;
  if (answer.status >= 500) reportServerError(method, path, answer.status, error);
  if (answer.ok) return answer.body as Body;
  throw new ApiError(answer.status, friendlyApiError(answer.status, answer.body), textOrNull(code), textOrNull(movedTo));
}

/** A live connection for the signed-in user, handed over before it has opened. */
export async function liveSocket(path: string): Promise<WebSocket> {
  const stillSigned = sameSession();
  const bearer = await token();
  if (!bearer || !stillSigned()) throw signedOut();
  // As a protocol the token stays out of addresses, which servers write to their logs.
  return new WebSocket(API_URL.replace(/^http/, 'ws') + path, ['bearer', bearer]);
}
