import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The size of a grid's cells that fits into whatever room the page leaves; 0 until that is known. */
export function useBoardSize(cols: number, rows = cols, max = 360) {
  const [cell, setCell] = useState(0);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setCell(Math.max(0, Math.floor(Math.min(max / cols, layout.width / cols, layout.height / rows))));
  return { onLayout, cell };
}
