/*
 * Pins the choice of community: the home one if joined, else the first joined, else null.
 */
import { defaultCommunityId } from './defaultCommunity';

const community = (id: string, name: string, joined = true) => ({ id, name, joined });

// In the first row "b" wins although "a" was joined earlier in the list.
test.each([
  ['the home community, however it is written', [community('a', 'Memes'), community('b', ' Quipzy India ')], 'b'],
  ['else the first that was joined', [community('a', 'Quipzy India', false), community('b', 'Memes'), community('c', 'Chai')], 'b'],
  ['else none', [community('a', 'Quipzy India', false)], null],
  ['none without a list', undefined, null],
])('posts go to %s', (_, communities, id) => {
  expect(defaultCommunityId(communities)).toBe(id);
});
