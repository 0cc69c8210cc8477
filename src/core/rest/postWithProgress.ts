/*
 * Posts a JSON body through XMLHttpRequest, whose upload events tell the progress. The token is
 * awaited first, then the handlers are set, and only then is the request opened and sent.
 * Whichever of load, error, abort or time-out comes first settles the promise; failures are
 * ApiErrors, with status 0 when no answer came.
 */
import { objectOf, type Raw, str } from '@/core/records/readers';
import { settings } from '@/platform/settings';
import { token } from './accessToken';
import { ApiError } from './ApiError';
import { friendlyApiError } from './requestRules';

const UPLOAD_MS = 120_000;
/** The last bit belongs to the server's answer. */
const ALL_SENT = 0.98;

/**
 * An error page that isn't JSON gives an empty record, so the failure falls back to the general
 * message.
 */
function parse(text: string): Raw {
  try {
    return objectOf(JSON.parse(text));
  } catch {
    return {};
  }
}

/** Sends something large once and tells how far it is, 0 to 1; an abort rejects like a lost connection. */
export async function postWithProgress(
  path: string,
  body: object,
  onProgress?: (progress: number) => void,
  signal?: AbortSignal,
): Promise<Raw> {
  const bearer = await token();
  if (!bearer) throw new ApiError(401, friendlyApiError(401));
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    const fail = (status: number, message: string) => reject(new ApiError(status, message));
    const offline = () => fail(0, 'You look offline. Check your connection.');

    request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
      // With 99 of 100 bytes sent this tells 0.98; the 1 comes only after a successful answer.
      if (lengthComputable && total > 0) onProgress?.(Math.min(ALL_SENT, loaded / total));
    };
    request.onload = () => {
      const answer = parse(request.responseText);
      // Load fires for a 500 as well, so the status has to be checked here.
      if (request.status < 200 || request.status > 299) return fail(request.status, str(answer.error) || 'Upload failed.');
      onProgress?.(1);
      resolve(answer);
    };
    request.onerror = offline;
    request.onabort = offline;
    request.ontimeout = () => fail(0, 'Upload timed out. Try again on a better connection.');

    request.open('POST', settings.apiUrl + path);
    request.timeout = UPLOAD_MS;
    request.setRequestHeader('Content-Type', 'application/json');
    request.setRequestHeader('Authorization', `Bearer ${bearer}`);
    // A signal that has already aborted fires no more events, so listening alone would miss it and
    // send.
    if (signal?.aborted) return offline();
    signal?.addEventListener('abort', () => request.abort());
    request.send(JSON.stringify(body));
  });
}
