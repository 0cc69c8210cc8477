/*
 * Holds a built-in list of colleges and answers lookups on it: by slug, for crest letters, and by
 * search. Each slug is made from the college's name when the module loads, so renaming a college
 * also changes the slug that finds it. The order of the list carries through to the city chips and
 * the search results.
 */
import { slugifyBuzz } from '../buzzRules';

export interface KnownCollege {
  slug: string;
  name: string;
  short_code: string;
  city: string;
}

/**
 * The longest short code that a crest shows whole; a longer one gives way to initials.
 */
const SHORT_MAX = 5;

const college = (short_code: string, name: string, city: string): KnownCollege => ({ slug: slugifyBuzz(name), name, short_code, city });

/** The colleges that the app knows without asking, the best known first. */
export const COLLEGES: readonly KnownCollege[] = [
  college('SCP', 'Sahyadri College', 'Pune'),
  college('CBIT', 'Charminar Bridge Institute of Technology', 'Hyderabad'),
  college('MLC', 'Marine Lines College', 'Mumbai'),
  college('RRC', 'Ring Road College', 'Delhi'),
  college('SRI', 'Silk Road Institute', 'Bengaluru'),
  college('LIH', 'Lakeside Institute', 'Hyderabad'),
  college('BVC', 'Bay View College', 'Chennai'),
  college('TLC', 'Tram Line College', 'Kolkata'),
  college('BWC', 'Backwater College', 'Kochi'),
  college('PGC', 'Pink Gate College', 'Jaipur'),
  college('GCL', 'Gomti College', 'Lucknow'),
  college('PNI', 'Poha Nagar Institute', 'Indore'),
  college('OBI', 'Old Bridge Institute', 'Ahmedabad'),
  college('OCI', 'Orange City Institute', 'Nagpur'),
  college('CHC', 'Chamundi Hill College', 'Mysuru'),
  college('RRG', 'Red River College', 'Guwahati'),
  college('MTE', 'Mula Tapri Engineering College', 'Pune'),
  college('DGD', 'Deccan Gate Design School', 'Pune'),
  college('YRM', 'Yamuna Ridge Medical College', 'Delhi'),
  college('LTA', 'Last Train Arts College', 'Mumbai'),
  college('OTT', 'Outer Ring Institute of Tech and Traffic', 'Bengaluru'),
  college('MBL', 'Marina Beach Law College', 'Chennai'),
];

export const COLLEGE_COUNT = COLLEGES.length;

/** Null stands for all of India. */
export const DEFAULT_COLLEGE_CITY: string | null = null;

/**
 * The Set keeps each city's first appearance, so the chips follow the list: All India, Pune,
 * Hyderabad, Mumbai and so on, with one chip for Pune's three colleges.
 */
export const COLLEGE_CITY_CHIPS: readonly { city: string | null; label: string }[] = [
  { city: null, label: 'All India' },
  ...[...new Set(COLLEGES.map(({ city }) => city))].map((city) => ({ city, label: city })),
];

export const collegeBySlug = (slug: string): KnownCollege | undefined => COLLEGES.find((known) => known.slug === slug);

/** The letters on a college's crest: its short code, or its initials. */
export function crestFor(slug: string, name: string): string {
  const code = collegeBySlug(slug)?.short_code ?? '';
  if (code && code.length <= SHORT_MAX) return code;
  // Only runs of a to z count as words: 'Rainy Day (Autonomous) College' gives RD, 'poha' gives P,
  // and a name without such letters gives '?'.
  const [first = '?', second = ''] = name.match(/[a-z]+/gi) ?? [];
  return (first.charAt(0) + second.charAt(0)).toUpperCase();
}

/** Those whose short code begins so come first. */
export function searchColleges(query: string, city?: string | null, limit = 50): KnownCollege[] {
  const words = query.toLowerCase().trim();
  const place = city?.toLowerCase();
  const here = COLLEGES.filter((known) => !place || known.city.toLowerCase() === place);
  // An empty query matches nothing here, but every name includes '' below, so the whole list comes
  // back in its own order, up to the limit.
  const byCode = here.filter(({ short_code }) => words && short_code.toLowerCase().startsWith(words));
  // Leaves out those already found by code, so that no college appears twice. The city is searched
  // too, so 'pune' finds the colleges there.
  const byName = here.filter((known) => !byCode.includes(known) && `${known.name} ${known.city}`.toLowerCase().includes(words));
  return [...byCode, ...byName].slice(0, limit);
}
