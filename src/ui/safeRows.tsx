import type { ReactNode } from 'react';
import { SafePart } from './SafePart';

interface RowProps<Row> {
  row: Row;
  draw: (row: Row) => ReactNode;
}

/** Draws as a component of its own, so that a failure of `draw` itself is caught around it. */
const Row = <T,>({ row, draw }: RowProps<T>) => draw(row);

/** A list's `renderItem` whose row is missing when it breaks, while the others stay. */
export const safeRows =
  <T extends { item: unknown }>(draw: (row: T) => ReactNode) =>
  (row: T) => (
    <SafePart source="row" of={row.item}>
      <Row row={row} draw={draw} />
    </SafePart>
  );
