/*
 * Drives createGameStream against a fake XMLHttpRequest, with no network. Each ask() starts a
 * stream and collects what its handlers hear in one list; the tests then feed text into the open
 * request and fire its events by hand. The variable `line` holds the newest request, so a test
 * that asks twice must finish with the first before the second.
 */
import type { AiDeck } from '../AiDeck';
import { sseFrame } from './eventStream';

jest.mock('@/core/rest/request', () => ({ API_URL: 'http://api', token: async () => 'token' }));
/**
 * Loaded with require after the mock, so that it gets the fake address and token.
 */
const { createGameStream } = require('./createGameStream') as typeof import('./createGameStream');

/** The request that is open, and its answer as far as it has arrived. */
let line: { status: number; responseText: string; onprogress: () => void; onload: () => void; onerror: () => void; aborted: boolean };

beforeEach(() => {
  globalThis.XMLHttpRequest = class {
    status = 200;
    responseText = '';
    aborted = false;
    constructor() {
      line = this as never;
    }
    open() {}
    setRequestHeader() {}
    send() {}
    abort() {
      this.aborted = true;
    }
  } as never;
});

async function ask() {
  const heard: unknown[] = [];
  const stream = createGameStream({ prompt: 'chai' } as never, {
    onProgress: ({ stage, pct }) => heard.push([stage, pct]),
    onDone: ({ title }: AiDeck) => heard.push(title),
    onError: ({ status, message }) => heard.push([status, message]),
  });
  // The token is awaited before the handlers are set on the request; a test that called them
  // earlier would find none.
  await new Promise(process.nextTick);
  const arrive = (text: string) => {
    line.responseText += text;
    line.onprogress();
  };
  return { heard, arrive, ...stream };
}

const deck = { id: 'd', title: 'T', cards: [{ prompt: 'p', answer: 'a' }] };

test('a deck arrives in pieces, and only once', async () => {
  const { heard, arrive } = await ask();
  const done = sseFrame('done', { deck });
  arrive(': ping\n\nevent: cards\ndata: {"pct');
  // The first frame is cut inside its JSON, the second holds no JSON and is dropped, and the third
  // is cut after 20 characters.
  arrive(`":40}\n\ndata: no json\n\n${done.slice(0, 20)}`);
  arrive(done.slice(20) + sseFrame('error', { error: 'late' }));
  // Loading ends with an error of its own, which must stay unheard after the deck.
  line.onload();
  expect(heard).toEqual([['cards', 40], 'T']);
});

// Only the last thing heard is compared, since "no end" reports progress first. A refusal gets 422
// whatever status it carries, and a status of 0 falls back to 500.
test.each<[string, string, unknown]>([
  ['no end', sseFrame('writing', {}), [502, 'AI unavailable: stream ended early']],
  ['a deck without cards', sseFrame('done', { deck: { id: 'd' } }), [502, 'AI unavailable']],
  ['a refusal', sseFrame('error', { error: 'Too spicy', reason: 'unsafe_content', status: 400 }), [422, 'unsafe: Too spicy']],
  ['a failure without a number', sseFrame('error', { message: 'Hm', status: 0 }), [500, 'Hm']],
])('%s', async (_, text, expected) => {
  const { heard, arrive } = await ask();
  arrive(text);
  line.onload();
  expect(heard.at(-1)).toEqual(expected);
});

test('a refused request tells why; a cancelled one is silent', async () => {
  const refused = await ask();
  Object.assign(line, { status: 429, responseText: '{"error":"Enough"}' });
  line.onload();
  expect(refused.heard).toEqual([[429, 'Enough']]);

  const cancelled = await ask();
  cancelled.cancel();
  // Both a finished deck and a network error come after the cancel, and neither may be heard.
  cancelled.arrive(sseFrame('done', { deck }));
  line.onerror();
  expect([cancelled.heard, line.aborted]).toEqual([[], true]);
});
