/*
 * Reads a deck's JSON character by character while it arrives and hands out its cards before the
 * whole can be parsed. It tracks only strings, brackets and the current top-level key; parseJson
 * does the real parsing on finished slices. Depth carries the meaning: 1 is inside the deck, 2
 * inside its card list, 3 inside a card. All positions point into the whole text received so far,
 * which is therefore kept. A separate helper trims a card down to what a preview shows.
 */
import { cutAt } from '@/core/cutAt';
import { isRecord, type Raw } from '@/core/records/readers';
import { parseJson } from '@/core/parseJson';

/** Finds each card of a deck's JSON as soon as its last brace has arrived. */
export class CardStreamScanner {
  title: string | null = null;
  count = 0;

  private text = '';
  private pos = 0;
  /** Where the deck itself begins: a sentence or a fence may come before it. */
  private start = -1;
  private depth = 0;
  private inString = false;
  private escaped = false;
  private stringStart = -1;
  /** The string stands behind a colon: it is no key. */
  private isValue = false;
  private lastMark = '';
  private lastString = '';
  private key = '';
  private cards: 'ahead' | 'open' | 'over' = 'ahead';
  private cardStart = -1;
  private lastCardEnd = -1;
  private done = false;

  push(chunk: string): Raw[] {
    this.text += chunk;
    const found: Raw[] = [];
    // The position outlives the call, so each character is read once however the chunks are cut.
    for (; this.pos < this.text.length && !this.done; this.pos += 1) {
      const char = this.text[this.pos]!;
      if (this.inString) this.readString(char);
      else if (this.start >= 0 || char === '{') this.readMark(char, found);
    }
    return found;
  }

  /** What there is of a deck that broke off among its cards. */
  salvage(): Raw | null {
    // A list that has closed is not salvaged, nor is a deck without one finished card.
    if (this.start < 0 || this.lastCardEnd < 0 || this.cards !== 'open') return null;
    // Cuts after the last whole card and closes list and deck: of `{"cards":[{…},{"pro` the second
    // card is dropped.
    const deck = parseJson(`${this.text.slice(this.start, this.lastCardEnd)}]}`);
    return isRecord(deck) ? deck : null;
  }

  private readString(char: string): void {
    // The character after a backslash never ends the string, so `\"` stays inside it.
    if (this.escaped) this.escaped = false;
    else if (char === '\\') this.escaped = true;
    else if (char === '"') {
      this.inString = false;
      // Strings deeper down belong to cards and the like; a card's own "title" must not become the
      // deck's.
      if (this.depth !== 1) return;
      const value = parseJson(this.text.slice(this.stringStart, this.pos + 1));
      this.lastString = typeof value === 'string' ? value : '';
      if (this.key === 'title' && this.title === null && this.isValue) this.title = this.lastString;
    }
  }

  private readMark(char: string, found: Raw[]): void {
    switch (char) {
      case '"':
        this.inString = true;
        this.stringStart = this.pos;
        this.isValue = this.lastMark === ':';
        break;
      case '{':
        if (this.start < 0) this.start = this.pos;
        this.depth += 1;
        // Objects nested in a card open at a greater depth and do not move its start.
        if (this.cards === 'open' && this.depth === 3) this.cardStart = this.pos;
        break;
      case '[':
        this.depth += 1;
        if (this.depth === 2 && this.key === 'cards' && this.cards !== 'open') this.cards = 'open';
        break;
      case '}':
      case ']':
        this.close(char, found);
        break;
      case ':':
        if (this.depth === 1) this.key = this.lastString;
        break;
      case ',':
        // Forgets the last pair, so that a value such as "title" is not taken for the next key.
        if (this.depth === 1) [this.key, this.lastString] = ['', ''];
    }
    if (!/\s/.test(char)) this.lastMark = char;
  }

  private close(char: string, found: Raw[]): void {
    // Depth still counts the bracket that is closing here, so a card ends at 3; it is lowered
    // further down.
    if (char === '}' && this.cardStart >= 0 && this.depth === 3) {
      const card = parseJson(this.text.slice(this.cardStart, this.pos + 1));
      this.cardStart = -1;
      if (isRecord(card)) {
        found.push(card);
        this.count += 1;
        this.lastCardEnd = this.pos + 1;
      }
    }
    if (char === ']' && this.cards === 'open' && this.depth === 2) this.cards = 'over';
    this.depth -= 1;
    if (char === ']' && this.depth === 1) this.key = '';
    if (this.depth === 0) this.done = true;
  }
}

export interface PreviewCard {
  prompt: string;
  answer?: string;
  options?: string[];
}

const shown = (value: unknown, most: number) => (typeof value === 'string' ? cutAt(value.trim(), most) : typeof value === 'number' ? String(value) : '');

/** What of a card shows while the others are still being written. */
export function previewCard(card: unknown): PreviewCard | null {
  if (!isRecord(card)) return null;
  const prompt = shown(card.prompt, 160);
  if (!prompt) return null;
  const answer = shown(card.answer, 60);
  // Blank options are dropped before the cut to four, so they take no place.
  const options = (Array.isArray(card.options) ? card.options : []).map((option) => shown(option, 40)).filter(Boolean).slice(0, 4);
  return { prompt, ...(answer && { answer }), ...(options.length > 0 && { options }) };
}
