/*
 * Checks links in both directions: state to text and back, broken text that has to give null, and
 * long notes that have to be cut until they fit.
 */
import { encodeState, decodeState, LINK_MAX_LENGTH, votesLink } from './links';

test('what goes into a link comes out on the other phone', () => {
  // {} is the two bytes 7B 7D, which become e30 without padding; the 1 in front is the link's
  // version.
  expect([encodeState({}), encodeState({ a: 1 })]).toEqual(['1e30', '1eyJhIjoxfQ']);
  for (const state of [{}, { n: 'é💗రియా' }, { y: [0, 13], t: { 3: 'after dinner' } }]) expect(decodeState(encodeState(state))).toEqual(state);
  const broken = ['1', '1A', '2e30', '1e30=', '1e3 0', `1${'A'.repeat(LINK_MAX_LENGTH)}`, encodeState(5 as never), null, 7, '1AAAA'];
  expect(broken.map(decodeState)).toEqual(broken.map(() => null));
});

test('twelve long notes in Telugu still fit a link that opens', () => {
  const note = 'రేపు రాత్రి భోజనం తర్వాత మనం ఇద్దరం కలిసి నెమ్మదిగా నడుద్దాం';
  const link = votesLink('envelope', Array.from({ length: 14 }, () => 1), Array.from({ length: 14 }, () => note), 'రియా');
  const read = decodeState(new URL(link).searchParams.get('g'));
  expect(Object.keys(read?.['t'] ?? {})).toHaveLength(14);
});
