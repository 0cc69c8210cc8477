/*
 * Checks the name rules, the choice of free names, faces and colours, and the reading of a saved
 * roster. The expected values depend on the order of `AVATARS` and on the limit of 16 letters, so
 * changing either means changing them here.
 */
import { storage } from '@/platform/storage';
import { checkName, defaultRoster, finalizeRoster, fixName, newEntry, nextFree, AVATARS, type RosterEntry } from './rosterRules';
import { loadRoster } from './savedRoster';

const entry = (name: string): RosterEntry => ({ name, emoji: '🔥', color: '#000000' });
const player = (i: number) => `Player ${i + 1}`;

// "Dick" fails while "Dickens" passes: a banned term inside a longer word does not count.
test.each([
  ['  ', [], { ok: false, reason: 'Name can’t be empty' }],
  ['x'.repeat(20), [], { ok: true, name: 'x'.repeat(16) }],
  ['a   b ', [], { ok: true, name: 'a b' }],
  ['ROHAN', [' rohan '], { ok: false, reason: 'Name already taken' }],
  ['Dick', [], { ok: false, reason: 'Pick a friendlier name' }],
  ['Dickens', [], { ok: true, name: 'Dickens' }],
])('the name “%s”', (typed, others, checked) => expect(checkName(typed, others)).toEqual(checked));

test('the second of two equal names gives way', () => {
  expect(finalizeRoster([entry('Rohan'), entry('rohan')], player).map(({ name }) => name)).toEqual(['Rohan', 'Player 2']);
  // The fallback for position 1 is "Player 2" as well, which is taken, so a number is added to it.
  expect(finalizeRoster([entry('Player 2'), entry('Player 2')], player).map(({ name }) => name)).toEqual(['Player 2', 'Player 2 2']);
  // The fallback fills all 16 letters, so two of them make room for " 2".
  expect(fixName('', ['abcdefghijklmnop'], 'abcdefghijklmnop')).toBe('abcdefghijklmn 2');
});

test('somebody new gets what is free', () => {
  // Two entries start the search at "Player 3", which is taken whatever its case.
  expect(newEntry([entry('Player 1'), entry('player 3')], player)).toMatchObject({ name: 'Player 4', emoji: '🌶️' });
  // The second search starts at the last face and wraps round to the beginning.
  expect([nextFree<string>(AVATARS, '🌶️', ['🔥']), nextFree<string>(AVATARS, '🌈', ['🌶️'])]).toEqual(['🌿', '🔥']);
  expect(defaultRoster(21, player).at(-1)?.emoji).toBe('🌶️');
});

test('a saved roster is read as far as it is whole', () => {
  // Dev has no colour and is dropped; Zoya is kept and trimmed.
  storage.setItem('qz.roster.boxes.players.v1', JSON.stringify([{ name: ' Zoya ', emoji: '🔥', color: 'red' }, { name: 'Dev', emoji: '🌿' }]));
  expect(loadRoster('boxes', 'players')).toEqual([{ name: 'Zoya', emoji: '🔥', color: 'red' }]);
  storage.setItem('qz.roster.boxes.players.v1', '{}');
  expect(loadRoster('boxes', 'players')).toBeNull();
});
