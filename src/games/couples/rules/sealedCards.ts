/*
 * Deals a board of sealed dares from what the partners wrote and the bank of a level. Written
 * dares are checked first, and the app fills the places that remain. The same generator then mixes
 * everything, so two phones get the same board only from the same level, seed and written dares.
 */
import { rng, shuffleWith } from '@/core/chance';
import bank from '../content/sealed-cards.json';
import type { C2Level } from './consent';
import { type C2Lang, c2t, type Texts } from './languages';
import { c2CheckText } from './textCheck';

export const C2_CUPS = 6;
export const C2_CUP_WRITE = 2;

export type CupLevelId = 'funny' | 'flirty' | 'confession' | 'private';

export const CUP_LEVELS: readonly { id: CupLevelId; emoji: string; name: Texts<'hi' | 'te' | 'ta'> }[] = [
  { id: 'funny', emoji: '😂', name: { en: 'Funny', hi: 'Funny', te: 'సరదా', ta: 'ஜாலி' } },
  { id: 'flirty', emoji: '😉', name: { en: 'Flirty', hi: 'Flirty', te: 'చిలిపి', ta: 'குறும்பு' } },
  { id: 'confession', emoji: '🤫', name: { en: 'Confession', hi: 'Confession', te: 'ఒప్పుకోలు', ta: 'ஒப்புதல்' } },
  { id: 'private', emoji: '🕯️', name: { en: 'Private', hi: 'Private', te: 'మన ఇద్దరిదే', ta: 'நம்ம ரெண்டு பேருக்கு' } },
];

/** Boundaries name a dare by its place: new ones stand at the end. */
export const CUP_DARES: Readonly<Record<CupLevelId, readonly Texts<'hi' | 'te' | 'ta'>[]>> = bank;

/** The same dares in one list, each with the number of its level. */
export const C2_CUP_DARES: readonly { level: C2Level; t: Texts<C2Lang> }[] = CUP_LEVELS.flatMap(({ id }, i) =>
  CUP_DARES[id].map(({ en, hi }) => ({ level: (i + 1) as C2Level, t: { en, ...(hi && { hi }) } })),
);

export interface Cup {
  by: 'a' | 'b' | 'app';
  ref?: number;
  text: string;
}

export const c2CupRefs = (level: number): number[] => C2_CUP_DARES.flatMap((dare, ref) => (dare.level === level ? [ref] : []));

export function c2DealCups(level: number, seed: number, ownA: readonly unknown[], ownB: readonly unknown[], lang: C2Lang = 'en'): Cup[] {
  const next = rng(seed);
  // The limit applies before the check, so a refused dare is not replaced by a third one; the app
  // fills its place.
  const own = (by: 'a' | 'b', dares: readonly unknown[]) =>
    dares.slice(0, C2_CUP_WRITE).flatMap((dare): Cup[] => {
      const check = c2CheckText(dare);
      return check.ok ? [{ by, text: check.text }] : [];
    });
  const sealed = [...own('a', ownA), ...own('b', ownB)];
  // At most four cups can be written, so the app is asked for at least two. This shuffle must stay
  // ahead of the final one, as both draw from the same sequence.
  const filled = shuffleWith(c2CupRefs(level), next).slice(0, C2_CUPS - sealed.length);
  // The flat list carries only English and Hindi, so 'tg' reads the English text.
  const cups = filled.map((ref): Cup => ({ by: 'app', ref, text: c2t(C2_CUP_DARES[ref]!.t, lang) }));
  return shuffleWith([...sealed, ...cups], next);
}
