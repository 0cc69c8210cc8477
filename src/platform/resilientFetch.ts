import { settings } from './settings';

const DIRECT_TIMEOUT_MS = 8000;
const PROXY_MEMORY_MS = 600_000;

/** Until then every request to the service takes the road through the API's own host. */
let proxyUntil = 0;

const addressOf = (input: RequestInfo | URL) =>
  typeof input === 'string' ? input : input instanceof URL ? input.href : input.url;

/** A request record can be sent once only, so what the second try needs is read from a copy. */
async function optionsOf(request: Request): Promise<RequestInit> {
  const { method, headers, signal } = request;
  const body = method === 'GET' || method === 'HEAD' ? undefined : await request.arrayBuffer();
  return { method, headers, signal, body };
}

/**
 * Some networks block the authentication service. When it can't be reached directly, its requests go through the API
 * host for a while.
 */
export async function resilientFetch(input: RequestInfo | URL, init?: RequestInit): Promise<Response> {
  const address = addressOf(input);
  if (!address.startsWith(settings.authUrl) || !address.includes('/auth/v1/')) return fetch(input, init);

  const copy = typeof input === 'object' && !(input instanceof URL) ? input.clone() : undefined;
  const throughProxy = async () =>
    fetch(settings.apiUrl + address.slice(settings.authUrl.length), copy ? { ...(await optionsOf(copy)), ...init } : init);

  if (Date.now() < proxyUntil) return throughProxy();

  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('direct timeout')), DIRECT_TIMEOUT_MS);
  });
  try {
    return await Promise.race([fetch(input, init), timeout]);
  } catch (error) {
    if ((init?.signal ?? copy?.signal)?.aborted) throw error;
    proxyUntil = Date.now() + PROXY_MEMORY_MS;
    return throughProxy();
  } finally {
    clearTimeout(timer);
  }
}
