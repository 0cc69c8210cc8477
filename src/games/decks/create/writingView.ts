/*
 * Describes the waiting screen as plain data, with two pure functions over it. withProgress folds
 * one report from the writer into the view and returns a new view; writingSteps turns that view
 * into the list of steps to draw. Neither keeps anything between calls.
 */
import type { ShownError } from '../aiErrorMessage';
import type { PreviewCard } from '../writing/cardScanner';
import type { DeckProgress } from '../writing/createGameStream';

/** What shows while a deck is written. */
export interface GenerateView {
  progress: DeckProgress;
  /** The newest last. */
  previews: readonly PreviewCard[];
  title: string | null;
  error: ShownError | null;
  won: boolean;
}

const MOST_PREVIEWS = 40;

export const FRESH_VIEW: GenerateView = {
  progress: { stage: 'understanding', pct: 2, message: 'Warming up the brain cells…' },
  previews: [],
  title: null,
  error: null,
  won: false,
};

/** The bar never moves back. */
export function withProgress(view: GenerateView, progress: DeckProgress): GenerateView {
  const { preview, title, reset } = progress;
  const kept = reset ? [] : view.previews;
  // A report of 12 after one of 40 leaves the bar at 40, while its stage and message are still
  // taken over. A report without a title keeps the earlier title.
  return {
    ...view,
    previews: preview ? [...kept, preview].slice(-MOST_PREVIEWS) : kept,
    title: title ?? view.title,
    progress: { ...progress, pct: Math.max(view.progress.pct, progress.pct) },
  };
}

const STEPS = [
  { key: 'understanding', label: 'Reading your vibe', done: 'Vibe understood' },
  { key: 'writing', label: 'Brainstorming the bit', done: 'Big brain moment done' },
  { key: 'cards', label: 'Writing cards', done: 'Cards written' },
  { key: 'checking', label: 'Safety vibe-check', done: 'Office-safe, certified' },
  { key: 'saving', label: 'Shuffling the deck', done: 'Deck ready' },
] as const;

export interface WritingStep {
  key: string;
  label: string;
  state: 'todo' | 'active' | 'done';
}

export function writingSteps({ progress: { stage, n: written, total }, previews }: GenerateView): WritingStep[] {
  const polishing = stage === 'polishing';
  // 'done' points past the last step, so all five show as done. A stage that STEPS doesn't list
  // gives −1, which is lifted to the first step.
  const running = stage === 'done' ? STEPS.length : Math.max(0, STEPS.findIndex(({ key }) => key === (polishing ? 'cards' : stage)));
  // Without a count in the report the previews are counted: n 7 with total 12 shows 7/12, three
  // previews and no numbers show 3/3, and zero shows the bare label.
  const n = written ?? previews.length;
  return STEPS.map(({ key, label, done }, i) => {
    if (i !== running) return { key, label: i < running ? done : label, state: i < running ? 'done' : 'todo' };
    const doing = key === 'cards' && polishing ? 'Polishing a couple of cards' : label;
    return { key, label: key === 'cards' && n ? `${doing} · ${n}/${total ?? n}` : doing, state: 'active' };
  });
}
