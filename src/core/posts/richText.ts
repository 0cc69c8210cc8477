import { str } from '../records/readers';
import { type LinkSegment, type PlainSegment, splitLinks } from './links';

/** A mention or a hashtag in a text. */
interface RichToken {
  kind: '@' | '#';
  /** Without the sign and in lower case, for look-ups and routes. */
  value: string;
  /** As it was written. */
  text: string;
  start: number;
  end: number;
}

interface TokenSegment {
  t: string;
  kind: RichToken['kind'];
  v: string;
}

export type RichSegment = PlainSegment | LinkSegment | TokenSegment;

export const MENTION_MAX = 20;
export const HASHTAG_MAX = 40;
const MENTION_MIN = 3;
const MAX_VALUES = 10;

// Marks belong to words: the vowel signs of Indian scripts are marks. So are the ends of some emoji, which do not.
const TOKEN = /(^|[^\p{L}\p{M}\p{N}_@#/]|[\ufe0f\u20e3])([@#])([\p{L}\p{M}\p{N}_.]+)/gu;
const HASHTAG_BODY = /^[\p{L}\p{M}\p{N}_]+/u;

/** A hashtag as it is compared: keyboards write one Indian letter in different ways. */
export const tagValue = (tag: string): string => tag.toLowerCase().normalize('NFC');

function mentionBody(raw: string): string | null {
  if (/[^\w.]/.test(raw)) return null;
  let end = raw.length;
  while (raw[end - 1] === '.') end -= 1;
  return end >= MENTION_MIN && end <= MENTION_MAX ? raw.slice(0, end) : null;
}

function hashtagBody(raw: string): string | null {
  const body = HASHTAG_BODY.exec(raw)?.[0] ?? '';
  return body.length <= HASHTAG_MAX && /\p{L}/u.test(body) ? body : null;
}

/** The tokens of a stretch without links, which begins at `offset` in its text. */
function tokensIn(stretch: string, offset = 0): RichToken[] {
  const tokens: RichToken[] = [];
  TOKEN.lastIndex = 0;
  for (let match = TOKEN.exec(stretch); match; match = TOKEN.exec(stretch)) {
    const [, lead = '', sign, raw = ''] = match;
    const kind = sign as RichToken['kind'];
    const body = kind === '@' ? mentionBody(raw) : hashtagBody(raw);
    if (!body) continue;
    const start = match.index + lead.length;
    // What was cut off the body may lead in the next token.
    TOKEN.lastIndex = start + 1 + body.length;
    tokens.push({
      kind,
      value: tagValue(body),
      text: kind + body,
      start: offset + start,
      end: offset + TOKEN.lastIndex,
    });
  }
  return tokens;
}

export function findRichTokens(text: string): RichToken[] {
  let offset = 0;
  return splitLinks(text).flatMap((segment) => {
    const start = offset;
    offset += segment.t.length;
    return 'url' in segment ? [] : tokensIn(segment.t, start);
  });
}

function splitTokens(stretch: string): RichSegment[] {
  const segments: RichSegment[] = [];
  let at = 0;
  for (const { kind, value, text, start, end } of tokensIn(stretch)) {
    if (start > at) segments.push({ t: stretch.slice(at, start) });
    segments.push({ t: text, kind, v: value });
    at = end;
  }
  if (at < stretch.length) segments.push({ t: stretch.slice(at) });
  return segments;
}

/** The whole text, cut at its links and, with tags, at its mentions and hashtags. */
export function splitRichText(text: string, withTags = true): RichSegment[] {
  if (!text) return [];
  const segments = splitLinks(text);
  return withTags ? segments.flatMap((segment) => ('url' in segment ? [segment] : splitTokens(segment.t))) : segments;
}

/** The hashtag that somebody typed, with or without its sign; null when it is none. */
export function cleanHashtag(value: unknown): string | null {
  const typed = str(value).trim().replace(/^#+/, '');
  return typed && hashtagBody(typed) === typed ? tagValue(typed) : null;
}

const distinctValues = (text: string, kind: RichToken['kind'], max: number): string[] =>
  [...new Set(findRichTokens(text).filter((token) => token.kind === kind).map(({ value }) => value))].slice(0, max);

export const extractMentions = (text: string, max = MAX_VALUES): string[] => distinctValues(text, '@', max);
export const extractHashtags = (text: string, max = MAX_VALUES): string[] => distinctValues(text, '#', max);
