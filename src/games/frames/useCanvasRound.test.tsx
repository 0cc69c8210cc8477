import { renderHook, waitFor } from '@testing-library/react-native';
import { canShowCanvas } from '@/platform/loadCanvas';
import { useCanvasRound } from './useCanvasRound';

jest.mock('@/platform/loadCanvas', () => ({ loadCanvas: async () => {}, canShowCanvas: jest.fn() }));

test.each([
  [true, 'a street'],
  [false, null],
])('a screen that can show a canvas (%s) gets %s', async (can, expected) => {
  jest.mocked(canShowCanvas).mockReturnValue(can);
  const { result } = await renderHook(() => useCanvasRound(async () => 'a street'));
  await waitFor(() => expect(result.current).toBe(expected));
});
