/** A draw that anybody can repeat: the seed's hash is public before entries open, the seed itself after the draw. */

interface Entrant {
  userId: string;
  /** Their entries. */
  weight: number;
}

interface DrawPick extends Entrant {
  /** 0 for the winner, then the alternates. */
  slot: number;
  /**
   * Counted from 0 up to `poolTotal` - 1.
   */
  ticket: number;
  /**
   * The entries still in the pool before this pick, so it shrinks from slot to slot.
   */
  poolTotal: number;
  /**
   * How many samples were rejected before this one.
   */
  counter: number;
}

interface DrawResult {
  entriesDigest: string;
  totalEntries: number;
  entrants: number;
  picks: DrawPick[];
}

type Digest = (text: string) => Promise<string>;

interface DrawInput {
  seed: string;
  entrants: readonly Entrant[];
  alternates?: number;
  sha256Hex: Digest;
}

const SEED = /^[0-9a-f]{64}$/;
/**
 * Twelve hex digits are 48 bits, which a number holds exactly. `SAMPLES` is the count of such
 * values, so the two must change together.
 */
const SAMPLE_DIGITS = 12;
const SAMPLES = 2 ** 48;
/**
 * Fewer than half of the samples can be rejected, so running out of tries is less likely than 1 in
 * 2^64.
 */
const TRIES = 64;

const total = (entrants: readonly Entrant[]) => entrants.reduce((sum, { weight }) => sum + weight, 0);

/** Each person once, in the order of their ids; who has no entries isn't in it. */
function canonicalEntrants(entrants: readonly Entrant[]): Entrant[] {
  // Repeated ids add up: 2 and 3 make 5. Fractions are cut off, and NaN or a negative weight
  // counts as 0.
  const weights = new Map<string, number>();
  for (const { userId, weight } of entrants) weights.set(userId, (weights.get(userId) ?? 0) + Math.max(0, Math.trunc(weight) || 0));
  // Plain `<` compares code units and not by locale, so the order, and with it the digest, is the
  // same on every device.
  return [...weights]
    .filter(([, weight]) => weight > 0)
    .map(([userId, weight]) => ({ userId, weight }))
    .sort((a, b) => (a.userId < b.userId ? -1 : 1));
}

/**
 * The test crowd gives `a:2` and `b:3` on two lines. A change to this format changes the digest
 * and so all the tickets.
 */
const entriesDigestInput = (entrants: readonly Entrant[]): string => entrants.map(({ userId, weight }) => `${userId}:${weight}`).join('\n');

function holderOf(pool: readonly Entrant[], ticket: number): Entrant | undefined {
  let passed = 0;
  // With weights 2 and 3, tickets 0 and 1 belong to the first person and 2 to 4 to the second.
  return pool.find(({ weight }) => (passed += weight) > ticket);
}

export async function drawWinners({ seed, entrants, alternates = 0, sha256Hex }: DrawInput): Promise<DrawResult> {
  // The seed is hashed as text, so the same bytes in capitals would draw other tickets.
  if (!SEED.test(seed)) throw new Error('seed must be 32 bytes of lowercase hex');
  const everybody = canonicalEntrants(entrants);
  const entriesDigest = await sha256Hex(entriesDigestInput(everybody));
  const totalEntries = total(everybody);
  // Beyond this the limit below would be 0 and every sample would be rejected.
  if (totalEntries > SAMPLES) throw new Error('too many entries');

  let pool = everybody;
  const pick = async (slot: number): Promise<DrawPick> => {
    const poolTotal = total(pool);
    for (let counter = 0; counter < TRIES; counter += 1) {
      const sample = Number.parseInt((await sha256Hex(`${seed}:${entriesDigest}:${slot}:${counter}`)).slice(0, SAMPLE_DIGITS), 16);
      // What is left over at the top would favour the first tickets.
      const ticket = sample % poolTotal;
      // For a pool of 5 the remainder of 2^48 is 1, so just the topmost sample is thrown away and
      // the next counter tried.
      const holder = sample < SAMPLES - (SAMPLES % poolTotal) && holderOf(pool, ticket);
      if (holder) return { ...holder, slot, ticket, poolTotal, counter };
    }
    throw new Error('rng exhausted');
  };

  const picks: DrawPick[] = [];
  // The winner's slot plus the alternates. The loop also ends when the pool is empty, so there may
  // be fewer picks.
  const slots = 1 + Math.max(0, Math.trunc(alternates) || 0);
  for (let slot = 0; slot < slots && pool.length > 0; slot += 1) {
    const picked = await pick(slot);
    picks.push(picked);
    // The person leaves with all their tickets, so nobody is picked twice.
    pool = pool.filter(({ userId }) => userId !== picked.userId);
  }
  return { entriesDigest, totalEntries, entrants: everybody.length, picks };
}

interface Published extends DrawInput {
  seedHash: string;
  expected: { entriesDigest: string; picks: readonly { userId: string; ticket?: number }[] };
}

/** Draws again, and tells what of the published proof holds. */
export async function verifyDraw({ seedHash, expected, ...input }: Published) {
  const seedMatches = (await input.sha256Hex(input.seed)) === seedHash;
  // A malformed seed rejects here instead of giving `ok: false`.
  const recomputed = await drawWinners(input);
  const digestMatches = recomputed.entriesDigest === expected.entriesDigest;
  // Equal lengths are checked first, which makes the lookup by index sure. A pick published
  // without a ticket is compared by user alone.
  const picksMatch =
    recomputed.picks.length === expected.picks.length &&
    expected.picks.every(({ userId, ticket }, i) => {
      const picked = recomputed.picks[i]!;
      return picked.userId === userId && (ticket === undefined || picked.ticket === ticket);
    });
  return { ok: seedMatches && digestMatches && picksMatch, seedMatches, digestMatches, picksMatch, recomputed };
}
