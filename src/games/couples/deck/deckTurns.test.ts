/*
 * Checks that each bound removes its own card format and nothing else, that unrelated bounds and
 * cards without a format leave the deck alone, and that a turn line exists even without a format.
 */
import { cardsForConsent, turnLine } from './deckTurns';

test('a deck leaves out what the two ruled out', () => {
  const cards = [{ format: 'dare' }, { format: 'date_scenario' }, { format: 'truth' }, {}] as const;
  const left = (...bounds: string[]) => cardsForConsent(cards, { bounds }).map(({ format }: { format?: string }) => format);
  expect([left('touch'), left('roleplay'), left('confess', 'whisper')]).toEqual([['date_scenario', 'truth', undefined], ['dare', 'truth', undefined], ['dare', 'date_scenario', 'truth', undefined]]);
  expect([turnLine(undefined, 'Ria', 'Dev'), turnLine('know_me', 'Ria', 'Dev')]).toEqual(['Ria, answer honestly', 'Dev, how well do you know Ria?']);
});
