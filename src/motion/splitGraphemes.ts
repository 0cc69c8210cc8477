/**
 * Cuts a text into the characters a reader sees. `splitGraphemes` uses the system's segmenter
 * where one can be made, and otherwise `splitByRules`, which walks the code points once and either
 * adds each to the last cluster or opens a new one.
 */
const ZWJ = 0x200d;

/**
 * Undefined until first tried, null once that has failed, so the constructor is tried only once.
 */
let segmenter: Intl.Segmenter | null | undefined;

function systemSegmenter(): Intl.Segmenter | null {
  if (segmenter === undefined) {
    try {
      segmenter = new Intl.Segmenter(undefined, { granularity: 'grapheme' });
    } catch {
      segmenter = null;
    }
  }
  return segmenter;
}

const within = (c: number, from: number, to: number) => c >= from && c <= to;

const isFlagHalf = (c: number) => within(c, 0x1f1e6, 0x1f1ff);

/** Nine scripts from Devanagari to Malayalam share one layout, in blocks of 128. */
const indicOffset = (c: number) => (within(c, 0x900, 0xd7f) ? c % 0x80 : -1);

/**
 * Their offsets lie outside the ranges tested below, such as 0x7e for 0x9fe, so they are listed
 * one by one.
 */
const STRAY_INDIC_SIGNS = new Set([0x9fe, 0xa70, 0xa71, 0xa75, 0xafa, 0xafb, 0xafc, 0xafd, 0xafe, 0xaff, 0xc04]);

function extendsCluster(c: number): boolean {
  // The -1 for other scripts matches none of the offset ranges.
  const offset = indicOffset(c);
  return (
    c === ZWJ ||
    c === 0x20e3 ||
    within(c, 0xfe00, 0xfe0f) ||
    within(c, 0xfe20, 0xfe2f) ||
    within(c, 0x1f3fb, 0x1f3ff) ||
    within(c, 0x300, 0x36f) ||
    within(c, 0x1ab0, 0x1aff) ||
    within(c, 0x20d0, 0x20ff) ||
    within(c, 0xe0020, 0xe007f) ||
    within(offset, 0, 3) ||
    within(offset, 0x3a, 0x4f) ||
    within(offset, 0x51, 0x57) ||
    within(offset, 0x62, 0x63) ||
    STRAY_INDIC_SIGNS.has(c)
  );
}

function isIndicConsonant(c: number): boolean {
  const offset = indicOffset(c);
  return within(offset, 0x15, 0x39) || within(offset, 0x58, 0x5f);
}

/** In Gurmukhi, Tamil and Kannada the next consonant stands alone. */
const LINKING_VIRAMAS = new Set([0x94d, 0x9cd, 0xacd, 0xb4d, 0xc4d, 0xd4d]);

function splitByRules(text: string): string[] {
  const clusters: string[] = [];
  let previous = 0;
  let openFlag: boolean = false;
  for (const character of text) {
    const c = character.codePointAt(0)!;
    const pairsFlag: boolean = openFlag && isFlagHalf(c);
    const joins =
      extendsCluster(c) || previous === ZWJ || (LINKING_VIRAMAS.has(previous) && isIndicConsonant(c)) || pairsFlag;
    // A mark at the very start has nothing to join and opens a cluster itself.
    if (joins && clusters.length > 0) clusters[clusters.length - 1] += character;
    else clusters.push(character);
    // A half that completes a flag leaves none open: of four halves in a row the third starts a
    // second flag.
    openFlag = isFlagHalf(c) && !pairsFlag;
    previous = c;
  }
  return clusters;
}

/** The characters of a text as a reader counts them: a flag, a family or a conjunct is one. */
export function splitGraphemes(text: string): string[] {
  const system = systemSegmenter();
  return system ? Array.from(system.segment(text), ({ segment }) => segment) : splitByRules(text);
}
