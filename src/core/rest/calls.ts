import { isRecord, objectOf, str, type Raw } from '../records/readers';
import { ApiError } from './ApiError';
import { api } from './request';
import { friendlyApiError } from './requestRules';
import { qs } from './route';

async function call(method: string, path: string, body?: unknown, headers?: Record<string, string>): Promise<Raw> {
  return objectOf(await api(path, { method, body: JSON.stringify(body), ...(headers && { headers }) }));
}

export const get = async (path: string): Promise<Raw> => objectOf(await api(path));

export function getWith(path: string, params: Parameters<typeof qs>[0]): Promise<Raw> {
  const asked = qs(params);
  return get(asked ? `${path}?${asked}` : path);
}

/** Fields without a value are left out of the body. What is sent again under one `key` is carried out once. */
export const post = (path: string, body?: unknown, key?: string): Promise<Raw> =>
  call('POST', path, body, key ? { 'x-idempotency-key': key } : undefined);
export const put = (path: string, body: unknown): Promise<Raw> => call('PUT', path, body);
export const patch = (path: string, body: unknown): Promise<Raw> => call('PATCH', path, body);
export const remove = (path: string): Promise<Raw> => call('DELETE', path);

/** The record that an answer is about, known by its id or code; without it the answer is a failure, whatever its status says. */
export function subject(answer: Raw, name: string): Raw {
  const record: unknown = answer[name];
  if (isRecord(record) && str(record.id ?? record.code)) return record;
  throw new ApiError(502, friendlyApiError(502));
}
