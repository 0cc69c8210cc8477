/*
 * Words a turn from a card's format and filters a deck by the couple's bounds. Both work from the
 * format alone and keep no state.
 */
import type { GameCard } from '@/games/catalogue/spec/GameSpec';

/** What the one whose turn it is hears, by the card's format. */
export const FORMAT_COPY: Readonly<Partial<Record<string, (me: string, partner: string) => string>>> = {
  know_me: (me, partner) => `${partner}, how well do you know ${me}?`,
  truth: (me) => `${me}, answer honestly`,
  dare: (me) => `${me}'s dare (skip anytime)`,
  would_you_rather: () => 'Both pick, then compare',
  most_likely: () => 'On 3, both point at one of you',
  date_scenario: () => 'Plan it together in 60 seconds',
  compliment: (me, partner) => `${me}, tell ${partner}…`,
};

/**
 * Falls back twice: a missing format counts as truth, and a format that the table lacks gets the
 * truth line as well. With undefined, 'Ria' and 'Dev' the result is 'Ria, answer honestly'.
 */
export const turnLine = (format: string | undefined, me: string, partner: string): string => (FORMAT_COPY[format ?? 'truth'] ?? FORMAT_COPY['truth']!)(me, partner);

/** The cards that the two haven't ruled out. */
export const cardsForConsent = <Card extends Pick<GameCard, 'format'>>(cards: readonly Card[], { bounds }: { bounds: readonly string[] }): Card[] =>
  cards.filter(({ format }) => !(format === 'dare' && bounds.includes('touch')) && !(format === 'date_scenario' && bounds.includes('roleplay')));
