import { useStore } from 'zustand';
import { TextMeter } from './TextMeter';
import type { WritingStore } from './writing';

/** The room left in a new post. */
export function LengthMeter({ writing, max }: { writing: WritingStore; max: number }) {
  return <TextMeter length={useStore(writing, ({ text }) => text.length)} max={max} />;
}
