/*
 * Takes the card decks of the court from a JSON file, gives them types and finds what is wrong
 * with them. The constants pass the JSON on without a check; validateCourtDecks has to be called
 * for that. It keeps one set of keys for all decks and gathers messages instead of throwing, so
 * one run can name several problems.
 */
import court from './content/court.json';

/** A small crime of campus life. */
export interface CourtCase {
  id: string;
  text: string;
  category: string;
  /** From 1 to 3. */
  crimeLevel: number;
}

export interface CourtCard {
  id: string;
  emoji: string;
  text: string;
}

export interface CourtDecks {
  cases: readonly CourtCase[];
  evidence: readonly CourtCard[];
  excuses: readonly CourtCard[];
  punishments: readonly CourtCard[];
}

export const ROAST_COURT_CASES: readonly CourtCase[] = court.cases;
export const ROAST_EVIDENCE: readonly CourtCard[] = court.evidence;
export const ROAST_EXCUSES: readonly CourtCard[] = court.excuses;
export const ROAST_PUNISHMENTS: readonly CourtCard[] = court.punishments;
/** What no card may joke about. A space at an end makes it a whole word there. */
export const COURT_DECK_FORBIDDEN: readonly string[] = court.forbidden;

/**
 * The order here is the order of the messages. The limits count UTF-16 units, so many an emoji
 * takes two.
 */
const KINDS = [
  { kind: 'case', deck: 'cases', limit: 100 },
  { kind: 'evidence', deck: 'evidence', limit: 80 },
  { kind: 'excuse', deck: 'excuses', limit: 80 },
  { kind: 'punishment', deck: 'punishments', limit: 90 },
] as const;

function wordingProblems(key: string, text: string, limit: number): string[] {
  // The added spaces let a phrase that begins or ends with a space match at the edges of the text.
  // Only the text is lowered, so a phrase must be in lower case to match.
  const padded = ` ${text.toLowerCase()} `;
  return [
    ...(text.length === 0 || text.length > limit ? [`${key} text must be 1–${limit} chars`] : []),
    ...COURT_DECK_FORBIDDEN.filter((phrase) => padded.includes(phrase)).map((phrase) => `${key} uses forbidden "${phrase.trim()}"`),
    ...(/[<>{}$]|https?:/i.test(text) ? [`${key} has markup or a link`] : []),
  ];
}

/** Everything that is wrong with the decks of the court; nothing when they are sound. */
export function validateCourtDecks(decks: CourtDecks): string[] {
  const seen = new Set<string>();
  return KINDS.flatMap(({ kind, deck, limit }) =>
    decks[deck].flatMap((card): string[] => {
      const key = `${kind}:${card.id}`;
      const again = seen.has(key);
      seen.add(key);
      // A card without a level counts as 1, which passes the range check below.
      const level = 'crimeLevel' in card ? card.crimeLevel : 1;
      return [
        ...(again ? [`${key} duplicated`] : []),
        ...wordingProblems(key, (card.text as string | undefined) ?? '', limit),
        ...(level < 1 || level > 3 ? [`${key} crimeLevel must be 1–3`] : []),
      ];
    }),
  );
}
