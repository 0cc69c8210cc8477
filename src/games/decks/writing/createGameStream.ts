/*
 * Posts a deck request and reports the answer while it is still arriving. Text runs from the
 * request through readOn into the SSE parser, and each event goes to hear, which reports progress
 * or ends the stream. Every ending that is reported goes through finish, which lets only the first
 * one pass and drops it if the session has changed since the start.
 */
import { isRecord, num, objectOf, type Raw, str } from '@/core/records/readers';
import { parseJson } from '@/core/parseJson';
import { ApiError } from '@/core/rest/ApiError';
import { API_URL, token } from '@/core/rest/request';
import { sameSession } from '@/core/session/epoch';
import { type AiDeck, toDeck } from '../AiDeck';
import { writeDeckPath } from '../deckRoutes';
import type { PreviewCard } from './cardScanner';
import type { DeckRequest } from './deckRequest';
import { SseParser, type StreamEvent } from './eventStream';

export interface DeckProgress {
  stage: string;
  pct: number;
  message: string;
  /** Cards written, of how many. */
  n?: number;
  total?: number;
  title?: string;
  preview?: PreviewCard;
  /** The cards shown so far are void. */
  reset?: boolean;
}

interface Handlers {
  onProgress: (progress: DeckProgress) => void;
  onDone: (deck: AiDeck) => void;
  onError: (error: ApiError) => void;
}

const TIMEOUT_MS = 150_000;
const offline = () => new ApiError(0, 'You look offline. Check your connection.');

/**
 * An unsafe idea becomes 422 with an "unsafe: " prefix, whatever status the data holds. Otherwise
 * the data's own status wins, and the given one serves when that is missing or 0.
 */
function failureIn(data: Raw, status: number): ApiError {
  const message = str(data.error) || str(data.message) || 'Something went wrong.';
  return data.reason === 'unsafe_content' ? new ApiError(422, `unsafe: ${message}`) : new ApiError(num(data.status) || status, message);
}

/** Has a deck written from an idea, and hears of every card. It ends once: with the deck, an error, or silence after `cancel`. */
export function createGameStream(body: DeckRequest, { onProgress, onDone, onError }: Handlers): { cancel: () => void } {
  const stillSigned = sameSession();
  const request = new XMLHttpRequest();
  const parser = new SseParser();
  let read = 0;
  let over = false;

  const finish = (report: () => void) => {
    if (over) return;
    // Set before the report, so that a handler cannot cause a second ending.
    over = true;
    if (stillSigned()) report();
  };
  const fail = (error: ApiError) => finish(() => onError(error));

  function hear({ event, data: text }: StreamEvent): void {
    const data = parseJson(text);
    if (!isRecord(data) || over) return;
    // The event's name stands in when the data names no stage.
    const stage = str(data.stage, event);
    if (stage === 'done') {
      const deck = toDeck(data.deck);
      if (deck.id && deck.cards.length) finish(() => onDone(deck));
      else fail(new ApiError(502, 'AI unavailable'));
    } else if (stage === 'error') fail(failureIn(data, 500));
    else if (stillSigned()) onProgress({ ...data, stage, pct: num(data.pct), message: str(data.message) });
  }

  function readOn(): void {
    // The body of a refused request is no event stream; `ended` reads it as one JSON object.
    if (request.status !== 200) return;
    // responseText holds everything so far: after 100 characters read, a text of 130 yields the
    // last 30. A call with nothing new gets an empty chunk, so two events may both lead here.
    const chunk = request.responseText.slice(read);
    read += chunk.length;
    parser.push(chunk).forEach(hear);
  }

  function ended(): void {
    if (request.status !== 200) return fail(failureIn(objectOf(parseJson(request.responseText)), request.status));
    // Reads what came after the last progress event, then lets the parser give out a final event
    // that lacks its blank line.
    readOn();
    parser.end().forEach(hear);
    // Counts only if no deck or error has ended the stream before.
    fail(new ApiError(502, 'AI unavailable: stream ended early'));
  }

  async function ask(): Promise<void> {
    const bearer = await token();
    // Cancelled while the token was fetched: nothing is sent.
    if (over) return;
    if (!bearer || !stillSigned()) return fail(new ApiError(401, 'Sign in to continue.'));
    request.open('POST', API_URL + writeDeckPath());
    request.setRequestHeader('Content-Type', 'application/json');
    request.setRequestHeader('Accept', 'text/event-stream');
    request.setRequestHeader('Authorization', `Bearer ${bearer}`);
    request.timeout = TIMEOUT_MS;
    request.onprogress = readOn;
    request.onreadystatechange = () => {
      if (request.readyState === XMLHttpRequest.LOADING) readOn();
    };
    request.onload = ended;
    request.onerror = () => fail(offline());
    request.ontimeout = () => fail(new ApiError(504, 'AI unavailable: timed out'));
    request.send(JSON.stringify(body));
  }
  ask().catch(() => fail(offline()));

  return {
    cancel() {
      // Set before the abort, so that events fired by it report nothing.
      over = true;
      request.abort();
    },
  };
}
