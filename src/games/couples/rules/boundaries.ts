import leftOutAt from '../content/boundaries.json';

/** What a couple may rule out before an after-dark game. */
export const BOUNDARIES = [
  { id: 'touch', label: 'No touch tasks' },
  { id: 'confess', label: 'No confessions' },
  { id: 'whisper', label: 'No whisper tasks' },
  { id: 'roleplay', label: 'No role-play' },
] as const;

export type Boundary = (typeof BOUNDARIES)[number]['id'];

export const isBoundary = (value: unknown): value is Boundary => BOUNDARIES.some(({ id }) => id === value);

type Places = Partial<Record<Boundary, readonly number[]>>;

/** For each bank, the places of the cards that a boundary takes out. */
const PLACES = {
  truths: leftOutAt.truths,
  dares: leftOutAt.dares,
  scratch: leftOutAt.scratch,
  heartClose: leftOutAt.heartClose,
  fantasyScenes: leftOutAt.fantasyScenes,
  ...Object.fromEntries(Object.entries(leftOutAt.togetherDares).map(([heat, places]) => [`togetherDares${heat}`, places])),
  ...Object.fromEntries(Object.entries(leftOutAt.sealedCards).map(([level, places]) => [`sealed-${level}`, places])),
} as Readonly<Record<string, Places | undefined>>;

/** The places in a bank that these boundaries take out. */
export function leftOut(bank: string, bounds: readonly string[]): ReadonlySet<number> {
  const places = Object.hasOwn(PLACES, bank) ? PLACES[bank] : undefined;
  return new Set(bounds.filter(isBoundary).flatMap((bound) => places?.[bound] ?? []));
}

/** What is left of a deal that names cards by their place. */
export function allowedRefs(refs: readonly number[], bank: string, bounds: readonly string[]): number[] {
  const out = leftOut(bank, bounds);
  return refs.filter((ref) => !out.has(ref));
}
