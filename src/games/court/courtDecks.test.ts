/*
 * Runs the validator of the decks on two sets: the shipped decks, which must bring no problem at
 * all, and a small made-up set, whose messages must match word for word and in order.
 */
import { type CourtDecks, ROAST_COURT_CASES, ROAST_EVIDENCE, ROAST_EXCUSES, ROAST_PUNISHMENTS, validateCourtDecks } from './courtDecks';

test('the decks of the court are sound', () => {
  const decks = { cases: ROAST_COURT_CASES, evidence: ROAST_EVIDENCE, excuses: ROAST_EXCUSES, punishments: ROAST_PUNISHMENTS };
  expect(validateCourtDecks(decks)).toEqual([]);
  expect(ROAST_COURT_CASES).toHaveLength(20);
});

test('every problem is named, in the order of the decks', () => {
  const crime = { id: 'a', text: 'x', category: 'fest', crimeLevel: 0 };
  // The shared id brings no duplicate here, since the validator's key holds the kind too:
  // evidence:e, excuse:e and punishment:e.
  const card = (text: string) => ({ id: 'e', emoji: '', text });
  const decks: CourtDecks = {
    cases: [crime, { ...crime, crimeLevel: 1, text: 'caste' }],
    evidence: [card('x'.repeat(80))],
    excuses: [card('x'.repeat(81))],
    punishments: [card('HTTPS://x')],
  };
  expect(validateCourtDecks(decks)).toEqual([
    'case:a crimeLevel must be 1–3',
    'case:a duplicated',
    'case:a uses forbidden "caste"',
    'excuse:e text must be 1–80 chars',
    'punishment:e has markup or a link',
  ]);
});
