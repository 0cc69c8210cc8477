/*
 * Plays the drawer's side with a `send` that fails: the undo empties the store at once, and the
 * sync that still holds the stroke must restore it and empty the redo list, or a redo would add it
 * twice.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDrawing } from './useDrawing';

test('a stroke that was taken back without a line, and stands again, can’t be brought back a second time', async () => {
  const stroke = { id: 7, c: 0, w: 1, p: [1, 1, 9, 9] };
  const { result } = await renderHook(() => useDrawing({ canvas: 1, draws: true, send: () => false }));
  await act(async () => result.current.add(stroke));
  await act(async () => result.current.undo());
  expect([result.current.store.get(), result.current.canRedo]).toEqual([[], true]);
  await act(async () => result.current.onFrame({ type: 'DRAW_SYNC', canvas: 1, segs: [stroke] }));
  expect([result.current.store.get(), result.current.canRedo]).toEqual([[stroke], false]);
});
