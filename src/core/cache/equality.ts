/*
 * Decides whether a new answer says the same as the one already held. A shallow hash over identity
 * marks, counts and list lengths is computed once per object and remembered; differing hashes
 * settle the matter early. Only when they agree does the exact, recursive comparison run, since
 * the hash leaves out many fields.
 */
import { isObject } from '../records/readers';

type Fields = Record<string, unknown>;

const FNV_BASIS = 2_166_136_261;
const FNV_PRIME = 16_777_619;
const DEPTH = 2;
const MARKS = ['id', 'updated_at', 'edited_at'] as const;

/**
 * Accepts objects without a prototype and those whose prototype is the end of its chain, as with
 * object literals. Dates and other class instances fail and are compared by their JSON text
 * instead.
 */
function isPlain(value: unknown): value is Fields {
  if (!isObject(value) || Array.isArray(value)) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
}

const fold = (hash: number, bits: number) => Math.imul(hash ^ bits, FNV_PRIME);

function mix(hash: number, value: unknown): number {
  switch (typeof value) {
    case 'number':
      // Scaling keeps three decimals: 1.5 folds in 1500 and then XORs with 1, so 1.5 and 1 differ.
      // `| 0` brings both parts into 32 bits.
      return fold(hash, (value * 1000) | 0) ^ (value | 0);
    case 'string': {
      let mixed = fold(hash, value.length);
      for (let i = 0; i < value.length; i++) mixed = fold(mixed, value.charCodeAt(i));
      return mixed;
    }
    case 'boolean':
      return fold(hash, value ? 3 : 5);
    default:
      return fold(hash, value === null ? 7 : 11);
  }
}

const isCount = (name: string) => name === 'count' || name.endsWith('_count');

/** The fields that change when a record does: who it is, when it changed, and its counts. */
function mixItem(hash: number, item: Fields): number {
  let mixed = hash;
  // The name goes in before the value, so the same text under `updated_at` and `edited_at` gives
  // different hashes. Missing marks add nothing.
  for (const name of MARKS) if (item[name] !== undefined) mixed = mix(mix(mixed, name), item[name]);
  for (const name in item) {
    if (typeof item[name] === 'number' && isCount(name)) mixed = mix(mix(mixed, name), item[name]);
  }
  return mixed;
}

function mixValue(hash: number, value: unknown, depth: number): number {
  let mixed = hash;
  if (Array.isArray(value)) {
    mixed = mix(mixed, value.length);
    // At the deepest level a list counts only by its length, which bounds the work on nested
    // answers.
    if (depth === DEPTH) return mixed;
    for (const item of value) {
      // Plain records in a list add their marks and counts; what they nest is not followed. Other
      // objects and null add a constant, primitives their value.
      if (isPlain(item)) mixed = mixItem(mixed, item);
      else mixed = mix(mixed, typeof item === 'object' ? 0 : item);
    }
    return mixed;
  }
  if (!isPlain(value)) return mix(mixed, value);
  mixed = mixItem(mixed, value);
  if (depth === DEPTH) return mixed;
  for (const name in value) {
    if (isObject(value[name])) mixed = mixValue(mix(mixed, name), value[name], depth + 1);
  }
  return mixed;
}

/** A number that tells most changed answers apart without walking them whole. */
export const fingerprint = (value: unknown): number => mixValue(FNV_BASIS, value, 0) >>> 0;

/**
 * The number is remembered for the life of the object and not renewed when a field is changed in
 * place. A changed answer therefore has to be a new object.
 */
const fingerprints = new WeakMap<object, number>();

function fingerprintOf(value: object): number {
  let known = fingerprints.get(value);
  if (known === undefined) {
    known = fingerprint(value);
    fingerprints.set(value, known);
  }
  return known;
}

/** Whether two answers carry the same data, so that the old object can stay and nothing redraws. */
export function sameData(a: unknown, b: unknown): boolean {
  if (!isObject(a) || !isObject(b)) return false;
  // Equal fingerprints are only a hint, so the full comparison has the last word.
  return a === b || (fingerprintOf(a) === fingerprintOf(b) && deepEqualJson(a, b));
}

/**
 * Serializing throws on cycles and BigInts; such values count as different.
 */
function sameText(a: unknown, b: unknown): boolean {
  try {
    return JSON.stringify(a) === JSON.stringify(b);
  } catch {
    return false;
  }
}

/** Equality of JSON-like data; an undefined field is a missing one. `ignore` names fields of the top level. */
export function deepEqualJson(a: unknown, b: unknown, ignore?: ReadonlySet<string>): boolean {
  if (a === b) return true;
  if (!isObject(a) || !isObject(b)) return false;
  if (Array.isArray(a) || Array.isArray(b)) {
    if (!Array.isArray(a) || !Array.isArray(b) || a.length !== b.length) return false;
    // `ignore` is not handed down, here or for nested fields, which limits it to the top level.
    return a.every((item, i) => deepEqualJson(item, b[i]));
  }
  if (!isPlain(a) || !isPlain(b)) return sameText(a, b);

  // Plain fields first: they are cheap, and most differences are there.
  let unmatched = 0;
  for (const name in a) {
    const value = a[name];
    if (value === undefined || ignore?.has(name)) continue;
    if (isObject(value) ? !isObject(b[name]) : value !== b[name]) return false;
    // Each field counted here was also found in `b`, so a balance of zero proves that `b` has no
    // further ones. `{ a: 1 }` against `{ a: 1, b: 2 }` gives 1 - 2 = -1 and is unequal.
    unmatched += 1;
  }
  for (const name in b) if (b[name] !== undefined && !ignore?.has(name)) unmatched -= 1;
  if (unmatched !== 0) return false;
  // Nested objects come last, once the cheap checks and the field count have passed.
  for (const name in a) {
    if (isObject(a[name]) && !ignore?.has(name) && !deepEqualJson(a[name], b[name])) return false;
  }
  return true;
}
