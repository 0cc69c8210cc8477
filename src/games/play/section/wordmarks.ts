/*
 * Holds the lettering of four film industries and works out which of them a game is about from its
 * id. The start of the id decides whether there is a region at all, and the end decides which one.
 */
import type { CinemaRegion } from '../../catalogue/launchGames';
import { F } from '@/ui/tokens';

interface WordmarkLook {
  text: string;
  latin: string;
  font: string;
  scale: number;
  /** Between letters, at size 28. */
  spacing: number;
}

/** The film industries, each in its own script. */
export const WORDMARKS: Record<CinemaRegion, WordmarkLook> = {
  bollywood: { text: 'बॉलीवुड', latin: 'BOLLYWOOD', font: F.wmHi, scale: 1, spacing: 0.3 },
  tollywood: { text: 'టాలీవుడ్', latin: 'TOLLYWOOD', font: F.wmTe, scale: 0.92, spacing: 0.3 },
  kollywood: { text: 'கோலிவுட்', latin: 'KOLLYWOOD', font: F.wmTa, scale: 0.8, spacing: 0.2 },
  hollywood: { text: 'HOLLYWOOD', latin: 'HOLLYWOOD', font: F.wmEn, scale: 1.05, spacing: 2 },
};

/**
 * hasOwn turns away inherited names such as 'toString', which `in` would let through.
 */
export const isWordmarkRegion = (region: unknown): region is CinemaRegion => typeof region === 'string' && Object.hasOwn(WORDMARKS, region);

const REGION_ENDS = new Map<string, CinemaRegion>([['te', 'tollywood'], ['ta', 'kollywood'], ['en', 'hollywood']]); // prettier-ignore

/** Whose films or songs a game is about. */
export function regionFromGameId(id: string): CinemaRegion | undefined {
  if (!/^(movie|emoji|song|antakshari)(-|$)/.test(id)) return undefined;
  // 'movie-te' gives tollywood; 'song' or 'movie-hi' has no ending in the map and falls back to
  // bollywood.
  return REGION_ENDS.get(/-(te|ta|en)$/.exec(id)?.[1] ?? '') ?? 'bollywood';
}
