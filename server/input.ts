/*
 * Reads the body of a request as a JSON object and gives handlers typed access to its fields.
 * Parsing settles only the outer shape; a field is checked when a handler asks for it, so one that
 * nobody reads is never refused. Most readers throw on a value that doesn't fit, which lets
 * handlers use the results without checks of their own.
 */
import type { Context } from 'hono';
import { badInput } from './refusal';

const UUID = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i;
const isId = (value: unknown): value is string => typeof value === 'string' && UUID.test(value);

/** The fields of a request, read one by one; a wrong one refuses the request by name. */
export class Input {
  constructor(readonly all: Record<string, unknown>) {}

  has(name: string): boolean {
    // A field sent as null counts as present here.
    return this.all[name] !== undefined;
  }

  raw(name: string): unknown {
    return this.all[name];
  }

  /** Trimmed text, empty when it isn't sent. */
  text(name: string, { max = 2000, min = 0 } = {}): string {
    // Null is treated like a missing field. Both limits apply after trimming, so blanks alone fail
    // a minimum of 1.
    const value = this.all[name] ?? '';
    if (typeof value !== 'string') throw badInput(`"${name}" must be text.`);
    const text = value.trim();
    if (text.length > max) throw badInput(`Keep "${name}" under ${max} characters.`);
    if (text.length < min) throw badInput(min === 1 ? `"${name}" is missing.` : `"${name}" is too short.`);
    return text;
  }

  /** Text as it was typed, spaces included. */
  secret(name: string): string {
    const value = this.all[name];
    if (typeof value !== 'string') throw badInput(`"${name}" must be text.`);
    return value;
  }

  flag(name: string): boolean {
    const value = this.all[name];
    if (typeof value !== 'boolean') throw badInput(`"${name}" must be true or false.`);
    return value;
  }

  number(name: string, { min = -Infinity, max = Infinity, whole = false } = {}): number {
    const value = this.all[name];
    // JSON can still yield Infinity, from 1e999 for instance, so finiteness is checked as well.
    // Digits sent as text are refused, not converted.
    if (typeof value !== 'number' || !Number.isFinite(value) || value < min || value > max || (whole && !Number.isInteger(value))) {
      throw badInput(`"${name}" is no number that fits.`);
    }
    return value;
  }

  oneOf<const Choice extends string>(name: string, choices: readonly Choice[]): Choice {
    const value = this.all[name];
    if (!choices.includes(value as Choice)) throw badInput(`"${name}" must be one of: ${choices.join(', ')}.`);
    return value as Choice;
  }

  texts(name: string, { max = 50, each = 200 } = {}): string[] {
    // A missing list is an empty one. The items come back as sent, untrimmed.
    const value = this.all[name] ?? [];
    if (!Array.isArray(value) || value.length > max || value.some((item) => typeof item !== 'string' || item.length > each)) {
      throw badInput(`"${name}" must be a list of up to ${max} short texts.`);
    }
    return value as string[];
  }

  id(name: string): string {
    const value = this.all[name];
    if (!isId(value)) throw badInput(`"${name}" is no id.`);
    // Both cases are accepted, but one id must have one spelling wherever it is compared.
    return value.toLowerCase();
  }
}

export async function readInput(c: Context): Promise<Input> {
  const text = await c.req.text();
  let fields: unknown;
  try {
    // An empty body counts as an object without fields, so requests that need none may send
    // nothing.
    fields = text ? JSON.parse(text) : {};
  } catch {
    throw badInput('That was no JSON.');
  }
  // Null and arrays are objects to typeof, so each needs its own test.
  if (typeof fields !== 'object' || fields === null || Array.isArray(fields)) throw badInput('A JSON object was expected.');
  return new Input(fields as Record<string, unknown>);
}
