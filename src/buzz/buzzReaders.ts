import { list, num, type Raw, str, strOrNull } from '@/core/records/readers';
import { settings } from '@/platform/settings';

/** How the records of Buzz read a number or a picture's address, beside the readers that all records share. */

const URL_MAX = 500;

export const count = (value: unknown): number => Math.max(0, num(value));
export const wholeCount = (value: unknown): number => Math.floor(count(value));

/** Pictures come safely, or from our own server, wherever that is reached. */
export const httpsLink = (value: unknown): string | null =>
  typeof value === 'string' && (value.startsWith('https://') || value.startsWith(`${settings.apiUrl}/`)) ? value : null;

export function cappedLink(value: unknown): string | null {
  const link = httpsLink(value);
  return link && link.length <= URL_MAX ? link : null;
}

export const oneOf = <const Value extends string, Other>(value: unknown, known: readonly Value[], other: Other): Value | Other =>
  known.find((each) => each === value) ?? other;

export interface AvatarRef {
  username: string;
  avatar_url: string | null;
}

export const toAvatars = (raw: unknown): AvatarRef[] =>
  list(raw, (person: Raw) => ({ username: str(person.username), avatar_url: strOrNull(person.avatar_url) })).filter(({ username }) => username);
