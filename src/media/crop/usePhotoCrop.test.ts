/*
 * Runs the hook through two rounds with an encoder whose promise the test resolves by hand, so
 * that a cancel can fall between encoding and sending.
 */
import { act, renderHook } from '@testing-library/react-native';
import { usePhotoCrop } from './usePhotoCrop';

test('whoever cancels while a photo is being prepared sends nothing', async () => {
  jest.useFakeTimers();
  let prepared = (_payload: string) => {};
  const send = jest.fn(async () => {});
  const { result } = await renderHook(() => usePhotoCrop(() => new Promise<string>((resolve) => (prepared = resolve)), send));
  const photo = { uri: 'a.jpg', width: 900, height: 900 };
  const choose = async () => {
    result.current.pick(async () => photo);
    // Matches the delay before the picker opens; with less, no photo would be shown yet.
    await act(() => jest.advanceTimersByTimeAsync(200));
    await act(async () => result.current.cropper.onDone({ originX: 0, originY: 0, width: 900, height: 900 }));
  };

  await choose();
  await act(async () => result.current.cropper.onCancel());
  await act(async () => prepared('one'));
  expect(result.current.cropper).toMatchObject({ image: null, busy: false });
  await choose();
  await act(async () => prepared('two'));
  // The cancelled payload is missing, and the second went out once.
  expect(send.mock.calls).toEqual([['two']]);
});
