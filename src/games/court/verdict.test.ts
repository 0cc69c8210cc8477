/*
 * Checks that a shared verdict names the punishment while it stands, and leaves it out once
 * skipped.
 */
import { type CourtVerdict, verdictShare } from './verdict';

const verdict: CourtVerdict = {
  accused: 'Arjun', crime: 'Ate the last momo', verdict: 'guilty', reason: 'vote', guilty: 4, notGuilty: 1, meter: 3.5, punished: 'Arjun', punishment: 'Buy momos', emoji: '🥟',
}; // prettier-ignore

test('a punishment that was skipped is nobody else’s business', () => {
  expect(verdictShare(verdict, 'x')).toMatchObject({ headline: 'Arjun: GUILTY ⚖️', roast: 'Suggested punishment for Arjun: Buy momos', link: 'x' });
  const skipped = verdictShare({ ...verdict, skipped: true }, 'x');
  // Both places are checked, since the punishment could show in the roast line as well as in the
  // text.
  expect([skipped.roast, skipped.text]).toEqual([undefined, 'Accused: Arjun · Crime: Ate the last momo · Verdict: GUILTY']);
});
