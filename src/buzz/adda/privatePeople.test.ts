/*
 * Checks which texts count as naming a private person, and when an age goes up.
 */
import { ageOnIst, namesPrivateIndividual } from './privatePeople';

// 'guy in it' matches and 'he in it' doesn't, because three letters must stand before the 'in'.
test.each([
  ['@ab ate my maggi', true],
  ['@a is a letter', false],
  ['write to me@home', false],
  ['Rohan sir never ends on time', true],
  ['I am scared of sir Rohan', true],
  ["ma'am Kavita said no", true],
  ['Professor Sir is late', false],
  ['sir ROHAN', false],
  ['somebody named Neha', true],
  ['the topper FROM Cse', true],
  ['that guy in it', true],
  ['he in it', false],
  ['The topper of classes', false],
  ['Biryani is a personality', false],
  ['', false],
  [null, false],
])('%j names somebody: %p', (text, answer) => expect(namesPrivateIndividual(text)).toBe(answer));

// Midnight in India is 18:30 UTC, so the birthday begins there while UTC is still on the 14th.
test.each([
  ['2000-06-15', '2025-06-14T18:29:59Z', 24],
  ['2000-06-15', '2025-06-14T18:30:00Z', 25],
  ['2000/06/15', '2025-06-14T18:30:00Z', null],
  ['', '2025-06-14T18:30:00Z', null],
])('born %s, at %s: %p', (birth, now, age) => expect(ageOnIst(birth, Date.parse(now))).toBe(age));
