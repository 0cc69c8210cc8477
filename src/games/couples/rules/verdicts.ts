export interface Verdict {
  emoji: string;
  title: string;
  line: string;
}

type Step = readonly [from: number, emoji: string, title: string, line: string];

/** The first step that the value reaches; the last one takes everybody. */
export function verdictOf(steps: readonly Step[], value: number): Verdict {
  const [, emoji, title, line] = steps.find(([from]) => value >= from) ?? steps[steps.length - 1]!;
  return { emoji, title, line };
}
