/*
 * Checks how saved team names and emojis are repaired, which round limits a deck allows, and how
 * the presets for occasions are applied and recognised again.
 */
import { applyCinemaPreset, cinemaBrief, cinemaPartyPreset, matchingOccasion } from './cinemaBrief';
import { normalizeTeams, teamOf, withNames } from './partySetup';
import { roundLimits } from './roundLimits';

test('saved teams are read as far as they make sense', () => {
  // The spaces in the first name shrink to one. An empty text, a number and a missing fourth entry
  // give way to the defaults, as do a blank emoji and one of nine characters.
  expect(normalizeTeams({ names: ['  a   b ', '', 7], emojis: [' ', '🌶️', 'x'.repeat(9)] })).toEqual({
    names: ['a b', 'TADKA', 'CHUTNEY', 'ACHAAR'],
    emojis: ['🌶️', '🌶️', '🌿', '🥭'],
  });
  expect(normalizeTeams('x').names).toHaveLength(4);
  expect(teamOf({ names: ['a', ' '], emojis: [] }, 1)).toMatchObject({ name: 'TEAM 2', emoji: '🎉' });
  const settings = cinemaPartyPreset('friends', 20);
  // A blank name, one that repeats 'A' in lower case and a rude one are all replaced by the team's
  // number.
  expect(withNames({ settings, teams: { names: ['A', ' ', 'a', 'GANDU'], emojis: [] } }).teams.names).toEqual(['A', 'TEAM 2', 'TEAM 3', 'TEAM 4']);
});

// Each row gives the rounds wished for, the cards at hand and the limits expected. With fewer than
// three cards the floor sinks too, and an empty deck still gives 1.
test.each([
  [12, 8, { floor: 3, cap: 8, shown: 8 }],
  [5, 2, { floor: 2, cap: 2, shown: 2 }],
  [5, 0, { floor: 1, cap: 1, shown: 1 }],
  [20, 60, { floor: 3, cap: 15, shown: 15 }],
])('%i rounds of %i cards', (rounds, cards, limits) => expect(roundLimits(rounds, cards)).toEqual(limits));

test('an occasion is known by its settings, however many teams play', () => {
  // Only the number of teams differs from the preset, which must not hide the occasion.
  const office = { ...cinemaPartyPreset('office', 20), teams: 3 };
  expect(matchingOccasion(office, 20)).toBe('office');
  expect(matchingOccasion({ ...office, safeMode: false }, 20)).toBeUndefined();
  expect(applyCinemaPreset(office, 'friends', 7)).toMatchObject({ teams: 3, rounds: 7, roundSeconds: 45 });
  expect(cinemaPartyPreset('wedding', 0)).toMatchObject({ rounds: 1, roundSeconds: 90, difficulty: 'easy' });
  // `toBe` asks for the very same brief, not just an equal one.
  expect(cinemaBrief('act_it_out', true)).toBe(cinemaBrief('act_it_out'));
  expect(cinemaBrief('nominate')).toBe(cinemaBrief('guess_title'));
});
