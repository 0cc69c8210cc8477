import { useCallback, useLayoutEffect, useRef } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/**
 * Tells which cell of a grid the finger is on, from the first touch and with every cell that it enters. What lies
 * between two reports is told too, so that a fast finger skips nothing.
 */
export function useGridDrag(
  cols: number,
  rows: number,
  cellSize: number,
  onCell: (cell: number, isStart: boolean) => void,
  onEnd?: () => void,
  /** How far from its middle a cell is still entered, in cells. Where lines run diagonally, corners must not count. */
  within = 1,
) {
  const latest = useRef({ onCell, onEnd });
  useLayoutEffect(() => {
    latest.current = { onCell, onEnd };
  });
  const tell = useCallback((cell: number, isStart: boolean) => latest.current.onCell(cell, isStart), []);
  const end = useCallback(() => latest.current.onEnd?.(), []);
  const from = useSharedValue({ x: 0, y: 0, cell: -1 });

  const reach = (x: number, y: number, isStart: boolean) => {
    'worklet';
    if (cellSize <= 0) return;
    const before = from.get();
    const steps = isStart ? 1 : Math.max(1, Math.ceil(Math.max(Math.abs(x - before.x), Math.abs(y - before.y)) / (cellSize / 3)));
    let { cell } = isStart ? { cell: -1 } : before;
    for (let step = 1; step <= steps; step += 1) {
      const part = isStart ? 1 : step / steps;
      const across = (before.x + (x - before.x) * part) / cellSize;
      const down = (before.y + (y - before.y) * part) / cellSize;
      const [col, row] = [Math.floor(across), Math.floor(down)];
      if (!isStart && (across - col - 0.5) ** 2 + (down - row - 0.5) ** 2 > within ** 2) continue;
      if (col < 0 || row < 0 || col >= cols || row >= rows) continue;
      const now = row * cols + col;
      if (now === cell) continue;
      scheduleOnRN(tell, now, cell === -1);
      cell = now;
    }
    from.set({ x, y, cell });
  };
  return usePanGesture({
    testID: 'grid',
    minDistance: 0,
    onBegin: ({ x, y }) => {
      'worklet';
      reach(x, y, true);
    },
    onUpdate: ({ x, y }) => {
      'worklet';
      reach(x, y, false);
    },
    onFinalize: () => {
      'worklet';
      scheduleOnRN(end);
    },
  });
}
