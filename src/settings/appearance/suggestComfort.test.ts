/*
 * Calls maybeSuggestComfort three times in a row: no offer, an accepted offer, and no repeat.
 */
import { storage } from '@/platform/storage';
import { finishSheet, useSheetQueue } from '@/ui/layers/sheetQueue';
import { useThemePref } from '@/ui/theme/themePref';
import { maybeSuggestComfort } from './suggestComfort';

const question = () => useSheetQueue.getState().requests[0];

test('the comfortable layout is offered once, whatever was answered', async () => {
  await maybeSuggestComfort('2004-05-01', 1);
  expect(storage.getItem('pref.comfortAsked')).toBeNull();

  // Not awaited yet, because the promise waits for the answer given below; awaiting here would
  // hang.
  const offer = maybeSuggestComfort(null, 1.15);
  const asked = question();
  if (asked?.kind !== 'confirm') throw new Error('Nothing was asked.');
  asked.resolve(true);
  finishSheet();
  await offer;
  expect(useThemePref.getState().comfort).toBe(true);

  // With comfort off again, the remembered question is what holds the next offer back.
  useThemePref.getState().setComfort(false);
  await maybeSuggestComfort(null, 1.15);
  expect(question()).toBeUndefined();
});
