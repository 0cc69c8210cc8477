/*
 * Checks the wording of the league note and of the missing details.
 */
import { detailsText, leagueNote, missingDetails } from './ownNotes';

/**
 * Fills in both records; the case without any calls leagueNote directly.
 */
const note = (rank: number | null, freezes: number, atRisk = false) => leagueNote({ rank }, { freezes, atRisk });

test('the league note tells the most urgent thing', () => {
  expect([note(4, 1, true), note(12, 1), note(null, 2), note(0, 0), leagueNote(undefined, undefined)]).toEqual([
    'play today to keep your streak',
    '#12 · 1 freeze',
    '2 freezes',
    undefined,
    undefined,
  ]);
});

/**
 * Has no gaps, so each case below spreads over it just the fields it takes away. No gaps must give
 * an empty text.
 */
const whole = { city: 'Pune', state: 'Maharashtra', languages: ['hi'], birth_date: '2003-04-05' };
test.each([
  [{}, ''],
  [{ state: null }, 'city'],
  [{ city: '', birth_date: null }, 'city & birthday'],
  [{ city: null, languages: [] }, 'city & languages'],
  [{ city: null, languages: [], birth_date: null }, 'birthday, city & languages'],
])('without %j the card asks for "%s"', (gaps, text) => expect(detailsText(missingDetails({ ...whole, ...gaps }))).toBe(text));
