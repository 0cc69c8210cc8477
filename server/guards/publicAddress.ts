type Groups = readonly number[];

/** Networks that no outside service lives in: the bits that count, and how many. */
const PRIVATE_V4: readonly (readonly [network: Groups, bits: number])[] = [
  [[0, 0, 0, 0], 8],
  [[10, 0, 0, 0], 8],
  [[100, 64, 0, 0], 10],
  [[127, 0, 0, 0], 8],
  [[169, 254, 0, 0], 16],
  [[172, 16, 0, 0], 12],
  [[192, 0, 0, 0], 16],
  [[192, 168, 0, 0], 16],
  [[198, 18, 0, 0], 15],
  [[224, 0, 0, 0], 3],
];

const asNumber = ([a = 0, b = 0, c = 0, d = 0]: Groups) => ((a << 24) | (b << 16) | (c << 8) | d) >>> 0;

const isPublicV4 = (address: Groups) =>
  !PRIVATE_V4.some(([network, bits]) => asNumber(address) >>> (32 - bits) === asNumber(network) >>> (32 - bits));

/** Four plain numbers. One with a zero in front is no address: some readers take it as octal. */
export function readV4(text: string): Groups | null {
  const groups = text.split('.');
  if (groups.length !== 4 || !groups.every((group) => /^(?:0|[1-9]\d{0,2})$/.test(group) && Number(group) <= 255)) return null;
  return groups.map(Number);
}

/** Eight groups, whichever way they were written. */
function readV6(text: string): Groups | null {
  const tail = text.slice(text.lastIndexOf(':') + 1);
  const v4 = tail.includes('.') ? readV4(tail) : null;
  const hex = v4 ? text.slice(0, -tail.length) + v4Groups(v4).map((group) => group.toString(16)).join(':') : text;
  const halves = hex.split('::').map((half) => (half ? half.split(':') : []));
  const missing = 8 - halves.flat().length;
  if (halves.length > 2 || (halves.length === 2 ? missing < 1 : missing !== 0)) return null;
  if (!halves.flat().every((group) => /^[\da-f]{1,4}$/i.test(group))) return null;
  const [head = [], rest = []] = halves;
  return [...head, ...Array<string>(missing).fill('0'), ...rest].map((group) => parseInt(group, 16));
}

const v4Groups = ([a = 0, b = 0, c = 0, d = 0]: Groups) => [(a << 8) | b, (c << 8) | d];
const v4From = (high = 0, low = 0): Groups => [high >> 8, high & 255, low >> 8, low & 255];

/** The IPv4 address that an IPv6 address stands for, if any. */
function v4Within([a, b, c, d, e, f, g = 0, h = 0]: Groups): Groups | null {
  const mapped = !a && !b && !c && !d && ((!e && (!f || f === 0xffff)) || (e === 0xffff && !f));
  if (mapped) return v4From(g, h);
  if (a === 0x2002) return v4From(b, c);
  if (a === 0x2001 && b === 0) return v4From(g ^ 0xffff, h ^ 0xffff);
  return null;
}

function isPublicV6(groups: Groups): boolean {
  const v4 = v4Within(groups);
  if (v4) return isPublicV4(v4);
  const [a = 0, b = 0] = groups;
  const local = (a & 0xfe00) === 0xfc00 || (a & 0xff80) === 0xfe80 || a >= 0xff00;
  return !local && !(a === 0x64 && b === 0xff9b) && !(a === 0x2001 && b === 0xdb8);
}

/** Whether an address, not a name, lies in the open internet. */
export function isPublicAddress(address: string): boolean {
  const v4 = readV4(address);
  if (v4) return isPublicV4(v4);
  const v6 = readV6(address.replace(/^\[(.*)\]$/, '$1'));
  return v6 !== null && isPublicV6(v6);
}
