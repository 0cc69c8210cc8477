import { cutAt } from './cutAt';
import { onOneLine } from './onOneLine';

/** The text on one line, with "…" for what doesn't fit. */
export function clipLine(text: string, max: number): string {
  const line = onOneLine(text);
  return line.length > max ? `${cutAt(line, max - 1).trimEnd()}…` : line;
}
