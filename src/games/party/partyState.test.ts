/*
 * Holds the party room reader to its fallbacks: an unknown mode, phase or category gives way to a
 * default, other games' blocks stay null, and `strMap` drops numbers and unknown categories.
 */
import { strMap, toPartyState } from './partyState';

test('a room that makes no sense is a lobby, and only its own game is read', () => {
  expect(toPartyState({ mode: 'ludo', phase: 'lunch', players: 5, npat: [], bomb: {} })).toMatchObject({ mode: 'npat', phase: 'lobby', players: [], npat: null, bomb: null });
  expect(toPartyState({ mode: 'topten', ttCat: 'any', topten: { slots: [{ pts: 10 }] } })).toMatchObject({ ttCat: null, topten: { slots: [{ pts: 10, text: null, by: null }] } });
  expect(strMap({ place: 'Pune', animal: 3, river: 'Ganga' })).toEqual({ place: 'Pune' });
});
