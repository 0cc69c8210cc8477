/** The word with @ or # at the caret. */
export interface MentionToken {
  kind: '@' | '#';
  /** From the sign to the caret, in small letters. */
  query: string;
  start: number;
  /** The word may go on after the caret. */
  end: number;
}

const BEFORE_CARET = /(?:^|[^\p{L}\p{M}\p{N}_@#/]|[\ufe0f\u20e3])([@#])([\p{L}\p{M}\p{N}_.]*)$/u;
const AFTER_CARET = /^[\p{L}\p{M}\p{N}_.]*/u;
const NAME = /^[a-z\d_.]{0,20}$/i;
const TAG_MAX = 40;
const NEEDS_NO_SPACE = /^[\s,.!?;:)\]}'"]/;

export function activeToken(text: string, caret = text.length): MentionToken | null {
  const at = Math.min(text.length, Math.max(0, caret));
  const [, sign, typed] = BEFORE_CARET.exec(text.slice(0, at)) ?? [];
  if (sign === undefined || typed === undefined) return null;
  const [rest] = AFTER_CARET.exec(text.slice(at))!;
  const word = typed + rest;
  const fits = sign === '@' ? NAME.test(word) : word.length <= TAG_MAX && !word.includes('.');
  if (!fits) return null;
  return { kind: sign as MentionToken['kind'], query: typed.toLowerCase(), start: at - typed.length - 1, end: at + rest.length };
}

export interface TextAndCaret {
  text: string;
  caret: number;
}

/** Puts a whole mention or tag in the place of the word; null when the text would get too long. */
export function insertToken(text: string, { kind, start, end }: MentionToken, value: string, max = Infinity): TextAndCaret | null {
  const after = text.slice(end);
  const space = NEEDS_NO_SPACE.test(after) ? '' : ' ';
  const inserted = text.slice(0, start) + kind + value;
  const changed = inserted + space + after;
  if (changed.length > max) return null;
  return { text: changed, caret: inserted.length + (space || /^\s/.test(after) ? 1 : 0) };
}

interface Named {
  username: string;
  friend?: boolean;
}

/** Friends first; who has been typed in full needs no suggestion. */
export function rankPeople<Person extends Named>(query: string, friends: readonly Person[], others: readonly Person[], limit = 6) {
  const typed = query.toLowerCase();
  const nameOf = ({ username }: Person) => username.toLowerCase();
  const begins = friends.filter((friend) => nameOf(friend).startsWith(typed));
  const contains = friends.filter((friend) => !begins.includes(friend) && nameOf(friend).includes(typed));
  const ranked = new Map<string, { person: Person; friend: boolean }>();
  for (const person of [...begins, ...contains, ...others]) {
    const friend = friends.includes(person) || person.friend === true;
    if (!ranked.has(nameOf(person))) ranked.set(nameOf(person), { person, friend });
  }
  ranked.delete(typed);
  return [...ranked.values()].slice(0, limit);
}

/** The @ word at the end of a text, once it has begun. */
export function mentionQuery(text: string): string | null {
  const token = activeToken(text);
  return (token?.kind === '@' && token.query) || null;
}

export function completeMention(text: string, username: string): string {
  const token = activeToken(text);
  return token?.kind === '@' ? insertToken(text, token, username)!.text : text;
}
