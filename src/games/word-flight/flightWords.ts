/*
 * Turns the bundled word lists into what the game looks up: seed racks and one dictionary of
 * lower-case words. The dictionary joins the lists by length with the desi words, and isWord asks
 * it whether a spelling counts.
 */
import words from './content/word-flight.json';

export const WORDS_BY_LENGTH: Readonly<Record<string, string>> = words.WORDS_BY_LENGTH;
export const RACK_SEEDS: string = words.RACK_SEEDS;
export const SEEDS: readonly string[] = RACK_SEEDS.split(' ');

/** Everyday words that no English list has; they earn more. */
export const DESI_WORDS: ReadonlySet<string> = new Set(
  `chai roti dosa naan desi yaar masala paneer ghee dal lassi idli bhai dhaba jugaad mela puja diya sari saree kurta raja rani guru yoga karma
  mantra chutney tiffin bindi tabla sitar ladoo laddoo jalebi samosa pakora halwa kulfi biryani thali rasam sambar vada poha upma bhel chaat paan
  dhol rangoli henna mehndi kabaddi khadi nani dada didi chacha mama ghat ganga tikka korma balti lathi dhoti pyjama`
    .split(/\s+/)
    .filter((word) => /^[a-z]{3,7}$/.test(word)),
);

/**
 * Stays undefined until the first call of dictionary, so importing this module does not pay for
 * splitting the lists. Later calls share the one set.
 */
let known: ReadonlySet<string> | undefined;

export const dictionary = (): ReadonlySet<string> =>
  (known ??= new Set([...Object.values(WORDS_BY_LENGTH).flatMap((list) => list.split(' ')), ...DESI_WORDS]));

/**
 * The set holds lower-case words, so "Chai" is looked up as "chai".
 */
export const isWord = (text: string): boolean => dictionary().has(text.toLowerCase());
