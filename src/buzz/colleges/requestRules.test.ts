/*
 * Tries the rules for a college request with typed input and compares whole answers, error texts
 * included. The helpers for names, websites and slugs are called directly. The full validator gets
 * one valid request, typed, with a field or two replaced per row, so a refusal comes from that
 * change.
 */
import { checkCollegeWebsite, collegeSlugCandidates, looksLikePersonalName, validateCollegeRequest } from './requestRules';

// Case decides between cbit and CBIT: only a run of 2 to 10 capitals counts as an acronym, and
// cbit is no alias. A title or a handle wins even when college follows.
test.each([
  ['Asha Kulkarni', true],
  ['Greenfield', true],
  ['cbit', true],
  ['Sir Greenfield College', true],
  ['@greenfield college', true],
  ['CBIT', false],
  ['GREENFIELD', false],
  ['hyd', false],
  ['Greenfield Polytechnic', false],
  ['Indian Institute of Management', false],
])('%s is a person: %s', (name, person) => expect(looksLikePersonalName(name)).toBe(person));

test.each([
  ['HTTPS://WWW.Greenfield.AC.IN/About', { ok: true, url: 'https://www.greenfield.ac.in/About', trusted: true }],
  ['https://greenfield.com?x=1', { ok: true, url: 'https://greenfield.com?x=1', trusted: false }],
  ['http://greenfield.com', { ok: false, error: 'Website must start with https://' }],
  [`https://greenfield.com/${'x'.repeat(200)}`, { ok: false, error: 'Website is too long' }],
])('the website %s', (text, answer) => expect(checkCollegeWebsite(text)).toEqual(answer));

// The last two fail for different reasons: greenfield.test has the form of a host but a reserved
// ending, and the empty one leaves no host at all.
test.each(['10.0.0.1', 'me@greenfield.com', 'greenfield.com:8080', 'green_field.com', 'greenfield', 'greenfield.test', ''])('%j is no host', (host) =>
  expect(checkCollegeWebsite(`https://${host}`)).toEqual({ ok: false, error: 'That website does not look right' }),
);

const typed = { name: ' Greenfield  College ', city: 'navi-mumbai', state: 'maharashtra', kind: 'law' };
// The hyphen starts a new word, hence Navi-Mumbai. A blank website counts as none given, which
// also makes website_trusted false.
test('a request is cleaned up', () => {
  expect(validateCollegeRequest({ ...typed, short_code: ' gfc ', website: ' ', note: 'Near\nthe tapri' })).toEqual({
    ok: true,
    value: {
      name: 'Greenfield College', short_code: 'GFC', city: 'Navi-Mumbai', state: 'Maharashtra', kind: 'law', website: null,
      website_trusted: false, note: 'Near the tapri',
    }, // prettier-ignore
  });
});

// The row that also empties the state shows that a fault in the name is told first. The curled
// apostrophe is refused here because straightening it is left to the form.
test.each([
  [{ name: 'GCA' }, 'name', 'Official name: 4-120 characters'],
  [{ name: 'G'.repeat(121) }, 'name', 'Official name: 4-120 characters'],
  [{ name: 'St. Mary’s College' }, 'name', 'Use letters, numbers and basic punctuation only'],
  [{ name: '1234 (5)' }, 'name', 'Use letters, numbers and basic punctuation only'],
  [{ name: 'Harami College' }, 'name', 'That name breaks our community rules'],
  [{ name: 'Asha Kulkarni', state: '' }, 'name', 'Enter the official name of the college or university (not a person)'],
  [{ short_code: 'C-BIT' }, 'short_code', 'Short code: 2-12 letters or numbers (like CBIT)'],
  [{ city: 'Pune 411001' }, 'city', 'Enter the city'],
  [{ state: 'Atlantis' }, 'state', 'Pick the state'],
  [{ kind: 'cooking' }, 'kind', 'Pick the type of college'],
  [{ website: 'greenfield.com' }, 'website', 'Website must start with https://'],
  [{ note: 'x'.repeat(301) }, 'note', 'Note: up to 300 characters'],
])('%j is refused', (change, field, error) => expect(validateCollegeRequest({ ...typed, ...change })).toEqual({ ok: false, field, error }));

test('ten slugs to try', () => {
  expect(collegeSlugCandidates('Greenfield College', 'Pune').slice(0, 3)).toEqual(['greenfield-college', 'greenfield-college-pune', 'greenfield-college-pune-2']);
  // Ten come back even with nothing to build a slug from.
  expect(collegeSlugCandidates('', '')).toHaveLength(10);
});
