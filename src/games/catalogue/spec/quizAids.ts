import { shuffleByText } from '@/core/chance';

/** Which options a fifty-fifty takes away: all but the right one and one other, the same on every phone. */
export function fiftyFiftyHide(options: readonly string[], answer: string, seed: string): number[] {
  const right = options.indexOf(answer);
  if (options.length < 3 || right < 0) return [];
  const wrong = options.map((_, i) => i).filter((i) => i !== right);
  return shuffleByText(wrong, `${seed}:5050`)
    .slice(0, options.length - 2)
    .sort((a, b) => a - b);
}

/** What is to be put in order, as it first lies there: never solved already. */
export function scrambleItems<Item>(items: readonly Item[], seed: string): Item[] {
  if (items.length < 2) return [...items];
  const mixed = shuffleByText(items, `${seed}:order`);
  return mixed.every((item, i) => item === items[i]) ? [...mixed.slice(1), mixed[0]!] : mixed;
}
