import { norm } from './searchScore';

/** A name in three parts: what was typed of it stands in the middle. */
export function matchedPart(name: string, query: string): [before: string, match: string, after: string] {
  const lower = name.toLowerCase();
  const q = norm(query);
  for (const part of [query.trim().toLowerCase(), q, ...q.split(' ')]) {
    const at = part ? lower.indexOf(part) : -1;
    if (at >= 0) return [name.slice(0, at), name.slice(at, at + part.length), name.slice(at + part.length)];
  }
  return [name, '', ''];
}
