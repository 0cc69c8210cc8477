/** A JSON object of the server, before its fields are read. */
export type Raw = Record<string, unknown>;

/** An object or an array, never null. An array simply has none of the named fields. */
export const isObject = (value: unknown): value is Raw => typeof value === 'object' && value !== null;

/** The value when it has fields to read, else an object without any. */
export const objectOf = (value: unknown): Raw => (isObject(value) ? value : {});

/** A JSON object proper: what a part of an answer must be where an array would be a mistake. */
export const isRecord = (value: unknown): value is Raw => isObject(value) && !Array.isArray(value);

export const nowText = (): string => new Date().toISOString();

function asNumber(value: unknown): number {
  try {
    return Number(value);
  } catch {
    return NaN;
  }
}

function asText(value: unknown): string {
  if (isRecord(value)) return '';
  try {
    return String(value);
  } catch {
    return '';
  }
}

export function num(value: unknown, fallback = 0): number {
  if (value === null || value === undefined || value === '') return fallback;
  const read = asNumber(value);
  return Number.isFinite(read) ? read : fallback;
}

/** Stricter than `num`: a finite number, or a text that spells one. */
export function numeric(value: unknown, fallback = 0): number {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : fallback;
}

export function str(value: unknown, fallback = ''): string {
  if (typeof value === 'string') return value;
  return value === null || value === undefined ? fallback : asText(value);
}

/** A time in its ISO form; null for what is none. */
export function timeOrNull(value: unknown): string | null {
  const time = typeof value === 'string' ? Date.parse(value) : NaN;
  return Number.isNaN(time) ? null : new Date(time).toISOString();
}

/** For fields where only a text counts as one. */
export const text = (value: unknown, fallback = ''): string => (typeof value === 'string' ? value : fallback);

export const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((item): item is string => typeof item === 'string') : [];

export function numOrNull(value: unknown): number | null {
  const read = num(value, NaN);
  return Number.isNaN(read) ? null : read;
}

export const strOrNull = (value: unknown): string | null => (typeof value === 'string' && value ? value : null);

/**
 * What people call themselves; null where nobody could see it, as with the blank names of gamers. Marks that turn the
 * direction of a line would turn what stands beside the name, too.
 */
export function nameOrNull(value: unknown): string | null {
  const name = text(value).replace(/[\u202a-\u202e\u2066-\u2069]/g, '').trim();
  return /[^\s\p{Cf}\u115f\u1160\u2800\u3164\uffa0]/u.test(name) ? name : null;
}

export function list<T>(value: unknown, map: (item: Raw) => T): T[] {
  const items: T[] = [];
  if (Array.isArray(value)) for (const item of value) if (isObject(item)) items.push(map(item));
  return items;
}

/** Like `list`, without the records that lack an id: nobody could do anything with them. */
export const records = <T extends { id: string }>(value: unknown, map: (item: Raw) => T): T[] =>
  list(value, map).filter(({ id }) => id);

/** A list of texts, however the server's database wrote it: an array, its literal, JSON, or one lone text. */
export function strArray(value: unknown): string[] {
  if (Array.isArray(value)) return value.filter((item) => item !== null && item !== undefined).map(asText);
  if (typeof value !== 'string') return [];
  const trimmed = value.trim();
  if (trimmed.startsWith('{')) return parsePgLiteral(trimmed);
  if (!trimmed.startsWith('[')) return trimmed ? [trimmed] : [];
  try {
    return strArray(JSON.parse(trimmed));
  } catch {
    return [];
  }
}

export const numArray = (value: unknown): number[] => strArray(value).map(Number).filter(Number.isFinite);

/** The items of a Postgres array literal such as `{a,"b, c",NULL}`; `literal` begins with its brace. */
function parsePgLiteral(literal: string): string[] {
  const body = literal.slice(1, Math.max(literal.lastIndexOf('}'), 0));
  const items: string[] = [];
  let at = 0;
  while (at < body.length) {
    if (body[at] === '"') {
      let item = '';
      for (at += 1; at < body.length && body[at] !== '"'; at++) {
        if (body[at] === '\\') at += 1;
        item += body[at] ?? '';
      }
      items.push(item);
      at += 1;
    } else {
      const comma = body.indexOf(',', at);
      const end = comma < 0 ? body.length : comma;
      const item = body.slice(at, end).trim();
      if (item && item !== 'NULL') items.push(item);
      at = end;
    }
    if (body[at] === ',') at += 1;
  }
  return items;
}
