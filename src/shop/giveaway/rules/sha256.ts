/** SHA-256 (FIPS 180-4) of a text's UTF-8 bytes. */

const WORD = 2 ** 32;

/**
 * Trial division by the primes found so far; 2 gets in because every holds on an empty list.
 */
function primes(count: number): number[] {
  const found: number[] = [];
  for (let n = 2; found.length < count; n += 1) if (found.every((prime) => n % prime)) found.push(n);
  return found;
}
/** The first 32 bits of a root's fraction. */
const fraction = (root: number) => ((root % 1) * WORD) | 0;
/**
 * The standard starting state and the round constants below are computed from roots, not listed. A
 * double has bits enough for 32 of the fraction after the small whole part.
 */
const START = primes(8).map((prime) => fraction(Math.sqrt(prime)));
const ROUNDS = primes(64).map((prime) => fraction(Math.cbrt(prime)));

/** An unpaired surrogate is written as it stands, in three bytes. */
function utf8(text: string): number[] {
  const bytes: number[] = [];
  // Iterates by code point, so a surrogate pair arrives as one letter and takes four bytes.
  for (const letter of text) {
    const code = letter.codePointAt(0)!;
    const tail = (shift: number) => 0x80 | ((code >> shift) & 0x3f);
    if (code < 0x80) bytes.push(code);
    else if (code < 0x800) bytes.push(0xc0 | (code >> 6), tail(0));
    else if (code < 0x10000) bytes.push(0xe0 | (code >> 12), tail(6), tail(0));
    else bytes.push(0xf0 | (code >> 18), tail(12), tail(6), tail(0));
  }
  return bytes;
}

/**
 * Words are signed, so the right shift must be >>>; >> would smear the sign bit.
 */
const rotate = (x: number, by: number) => (x >>> by) | (x << (32 - by));

export function sha256HexSync(text: string): string {
  const message = utf8(text);
  // The 9 is one marker byte plus eight for the length: 55 bytes fit one block, 56 need two.
  const blocks = Math.ceil((message.length + 9) / 64);
  const bytes = new Uint8Array(64 * blocks);
  bytes.set(message);
  bytes[message.length] = 0x80;
  const view = new DataView(bytes.buffer);
  // The bit length is split in two halves, as bitwise operators keep only 32 bits.
  view.setUint32(bytes.length - 8, Math.floor((8 * message.length) / WORD));
  view.setUint32(bytes.length - 4, (8 * message.length) >>> 0);

  const state = Int32Array.from(START);
  const words = new Int32Array(64);
  for (let block = 0; block < bytes.length; block += 64) {
    for (let i = 0; i < 16; i += 1) words[i] = view.getInt32(block + 4 * i);
    for (let i = 16; i < 64; i += 1) {
      const [early, late] = [words[i - 15]!, words[i - 2]!];
      // Storing into the Int32Array wraps the sum to 32 bits.
      words[i] = words[i - 16]! + (rotate(early, 7) ^ rotate(early, 18) ^ (early >>> 3)) + words[i - 7]! + (rotate(late, 17) ^ rotate(late, 19) ^ (late >>> 10));
    }
    let [a, b, c, d, e, f, g, h] = state as unknown as [number, number, number, number, number, number, number, number];
    for (let i = 0; i < 64; i += 1) {
      const chosen = (e & f) ^ (~e & g);
      const majority = (a & b) ^ (a & c) ^ (b & c);
      const first = h + (rotate(e, 6) ^ rotate(e, 11) ^ rotate(e, 25)) + chosen + ROUNDS[i]! + words[i]!;
      const second = (rotate(a, 2) ^ rotate(a, 13) ^ rotate(a, 22)) + majority;
      // The right side is built in full first, so each word moves on with its old value.
      [h, g, f, e, d, c, b, a] = [g, f, e, (d + first) | 0, c, b, a, (first + second) | 0];
    }
    [a, b, c, d, e, f, g, h].forEach((word, i) => (state[i] = state[i]! + word));
  }
  // >>> 0 drops the sign, and padding keeps leading zeros, giving 64 digits.
  return Array.from(state, (word) => (word >>> 0).toString(16).padStart(8, '0')).join('');
}

export const sha256HexJs = async (text: string): Promise<string> => sha256HexSync(text);
