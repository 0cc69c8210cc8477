import { levenshtein } from '@/core/levenshtein';

/** What people call a college, brought down to the words that tell it from others. */

const FILLERS = new Set(
  `college colleges of engineering engg institute institution institutions technology tech university univ
  the and for in at campus science sciences women womens`.split(/\s+/),
);
/** Long enough to be known with a letter wrong. */
const FUZZY_FILLERS = ['institute', 'institution', 'technology', 'engineering', 'university', 'sciences'];
const FUZZY_FROM = 7;

const ALIASES: Readonly<Record<string, string>> = {
  jntuh: 'jntu hyderabad', jntuk: 'jntu kakinada', jntua: 'jntu anantapur', ou: 'osmania', iith: 'iit hyderabad', iiith: 'iiit hyderabad',
  nitw: 'nit warangal', bitsh: 'bits hyderabad', uceou: 'uce osmania', iitb: 'iit mumbai', iitd: 'iit delhi', iitm: 'iit chennai',
  iitk: 'iit kanpur', iitkgp: 'iit kharagpur', iisc: 'iisc bengaluru', hyd: 'hyderabad', secunderabad: 'hyderabad', bangalore: 'bengaluru',
  blr: 'bengaluru', bombay: 'mumbai', madras: 'chennai', vizag: 'visakhapatnam', calcutta: 'kolkata', gurgaon: 'gurugram',
  mysore: 'mysuru', trivandrum: 'thiruvananthapuram', cochin: 'kochi', vjiet: 'vnrvjiet', vnr: 'vnrvjiet', univ: 'university',
}; // prettier-ignore

/** Official names and what everybody says; later ones see what earlier ones have left. */
const PHRASES: readonly (readonly [long: string, short: string])[] = [
  ['jawaharlal nehru technological university', 'jntu'],
  ['indian institute of information technology', 'iiit'],
  ['international institute of information technology', 'iiit'],
  ['indian institute of technology', 'iit'],
  ['national institute of technology', 'nit'],
  ['birla institute of technology and science', 'bits'],
  ['birla institute of technology science', 'bits'],
  ['chaitanya bharathi institute of technology', 'cbit'],
  ['vnr vignana jyothi institute of engineering and technology', 'vnrvjiet'],
  ['vignana jyothi institute of engineering and technology', 'vnrvjiet'],
  ['gokaraju rangaraju institute of engineering and technology', 'griet'],
  ['keshav memorial institute of technology', 'kmit'],
  ['sreenidhi institute of science and technology', 'snist'],
  ['mahatma gandhi institute of technology', 'mgit'],
  ['muffakham jah college of engineering and technology', 'mjcet'],
  ['all india institute of medical sciences', 'aiims'],
  ['indian institute of management', 'iim'],
  ['indian institute of science', 'iisc'],
  ['university college of engineering', 'uce'],
  ['osmania university', 'osmania'],
  ['university of hyderabad', 'uoh'],
  ['vnr vjiet', 'vnrvjiet'],
];

/** Lower-case words of a to z and 0 to 9 with single spaces between them. */
export const plainWords = (text: string | null | undefined): string =>
  (text ?? '')
    .toLowerCase()
    .replaceAll('&', ' and ')
    .replace(/['’.]/g, '')
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();

export const isCollegeAlias = (word: string): boolean => Object.hasOwn(ALIASES, word);

const unalias = (words: string): string => (isCollegeAlias(words) ? ALIASES[words]! : words);

const isFiller = (word: string): boolean =>
  FILLERS.has(word) || (word.length >= FUZZY_FROM && FUZZY_FILLERS.some((filler) => levenshtein(word, filler) <= 1));

/** The words of a name that count, each once; `expand` knows official names by their short forms. */
export function normaliseCollegeName(name: string, expand = true): string[] {
  let text = ` ${plainWords(name)} `;
  if (expand) for (const [long, short] of PHRASES) text = text.replaceAll(` ${long} `, ` ${short} `);
  const words = text.split(' ').flatMap((word) => unalias(word).split(' '));
  return [...new Set(words)].filter((word) => word !== '' && !isFiller(word));
}

export const keyOfWords = (words: readonly string[]): string => [...words].sort().join(' ');

/** Two names with the same key name the same college. */
export const collegeKey = (name: string): string => keyOfWords(normaliseCollegeName(name));

/** Old and new names of a city are one. */
export const cityKey = (city: string | null | undefined): string => unalias(plainWords(city));
