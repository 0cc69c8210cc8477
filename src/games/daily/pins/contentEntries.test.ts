/*
 * Checks that entries built from the phone's own puzzles pass validation while blank ones fail,
 * and that word groups keep their tile order after a round trip through the pinned form.
 */
import { dcPuzzle, gcGroupsToPuzzle } from '../groups/wordGroups';
import { gcBlank, gcFromBundled, gcSummary } from './contentEntries';
import { GC_GAMES, validateGameContent } from './gameContent';

const DATE = '2026-12-23';

test.each(GC_GAMES)('%s: the phones’ own puzzle can be pinned, an empty entry can’t', (game) => {
  expect(validateGameContent(game, gcFromBundled(game, DATE)).ok).toBe(true);
  expect(validateGameContent(game, gcBlank(game)).ok).toBe(false);
});

test('a pinned copy of a day plays like the day itself', () => {
  const [own, pinned] = [dcPuzzle(DATE), gcGroupsToPuzzle(DATE, gcFromBundled('word-groups', DATE))];
  // Order counts here too, since toEqual compares arrays position by position.
  expect(pinned.tiles).toEqual(own.tiles);
  expect(gcSummary('shabd-daily', { word: 'MANGO', clue: 'The king' })).toBe('MANGO · The king');
});
