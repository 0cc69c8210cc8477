/*
 * Turns the errors of a quality report into a request for new cards, then merges the reply into
 * the deck. The two halves meet in the card's index: the prompt names it, and the reply must give
 * it back.
 */
import { isRecord } from '@/core/records/readers';
import type { QualityReport } from './deckQuality';

const MOST_REWRITTEN = 12;

/** Asks for better cards in place of those that break a rule. */
export function buildQualityRepairPrompt({ issues }: Pick<QualityReport, 'issues'>): string {
  // Warnings and findings about the whole deck, whose card is −1, are no reason to rewrite a card.
  const errors = issues.filter(({ card, severity }) => card >= 0 && severity === 'error');
  const broken = [...new Set(errors.map(({ card }) => card))].sort((a, b) => a - b).slice(0, MOST_REWRITTEN);
  const lines = broken.map((index) => {
    const problems = errors.filter(({ card }) => card === index).map(({ message }) => message);
    return `card ${index}: ${problems.join(' ')}`;
  });
  return `Some cards break our quality rules:\n- ${lines.join('\n- ')}\nWrite a NEW, better card for each index listed (same JSON card shape, same format family, plausible same-type distractors, exactly one correct answer, answer never in the question). Return ONLY {"replace":[{"index": number, "card": {...}}]} and nothing else.`;
}

/** Puts rewritten cards in their places; whatever names none is left out. */
export function applyCardReplacements<Card>(cards: readonly Card[], reply: unknown): { cards: Card[]; replaced: number[] } {
  // Takes a bare array as well as the wrapped form that the prompt asks for; a reply of another
  // shape replaces nothing.
  const wanted: unknown[] = Array.isArray(reply) ? reply : isRecord(reply) && Array.isArray(reply.replace) ? reply.replace : [];
  const after = [...cards];
  const replaced: number[] = [];
  for (const entry of wanted) {
    if (!isRecord(entry) || typeof entry.index !== 'number' || !isRecord(entry.card)) continue;
    const index = Math.floor(entry.index);
    // Written as a negated range so that NaN, which fails both comparisons, is turned away too.
    // When two entries name one index, the first wins.
    if (!(index >= 0 && index < cards.length) || replaced.includes(index)) continue;
    after[index] = entry.card as Card;
    replaced.push(index);
  }
  return { cards: after, replaced };
}
