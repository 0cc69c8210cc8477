/*
 * Posts JSON through XMLHttpRequest, whose upload events make progress visible, and settles one
 * promise from its handlers. The bearer token is fetched first, and the session is compared both
 * before sending and when the answer arrives. Failures reject with an ApiError that carries the
 * HTTP status, or 0 when no answer came.
 */
import { parseJson } from '@/core/parseJson';
import { objectOf } from '@/core/records/readers';
import { ApiError } from '@/core/rest/ApiError';
import { API_URL, token } from '@/core/rest/request';
import { wordsOfServer } from '@/core/rest/requestRules';
import { sameSession } from '@/core/session/epoch';

const TIMEOUT_MS = 120_000;
/** The rest belongs to the server's answer. */
const SENT = 0.98;

/** Sends something large and tells how far it is, from 0 to 1. It is sent once: whoever asked decides about another try. */
export async function postWithProgress(
  path: string,
  body: object,
  onProgress: (fraction: number) => void = () => {},
  signal?: AbortSignal,
): Promise<Record<string, unknown>> {
  // Taken before the token is awaited, so a session change during that wait is noticed too.
  const stillSigned = sameSession();
  const bearer = await token();
  const signedOut = () => new ApiError(401, 'Sign in to continue.');
  if (!bearer || !stillSigned() || signal?.aborted) throw signedOut();

  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', API_URL + path);
    request.timeout = TIMEOUT_MS;
    request.setRequestHeader('Content-Type', 'application/json');
    request.setRequestHeader('Authorization', `Bearer ${bearer}`);
    request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
      // Half the bytes give 0.5, all of them 0.98; the 1 follows in onload once the server has
      // accepted the upload.
      if (lengthComputable && total > 0) onProgress(Math.min(SENT, loaded / total));
    };
    request.onload = () => {
      const answer = objectOf(parseJson(request.responseText));
      // Comes before the status check: even a successful answer is rejected with 401 when the
      // session it was sent in has ended.
      if (!stillSigned()) reject(signedOut());
      else if (request.status >= 200 && request.status < 300) {
        onProgress(1);
        resolve(answer);
      } else {
        reject(new ApiError(request.status, wordsOfServer(request.status, answer) || 'Upload failed.'));
      }
    };
    request.onerror = () => reject(new ApiError(0, 'You look offline. Check your connection.'));
    request.onabort = request.onerror;
    signal?.addEventListener('abort', () => request.abort());
    request.ontimeout = () => reject(new ApiError(0, 'Upload timed out. Try again on a better connection.'));
    request.send(JSON.stringify(body));
  });
}
