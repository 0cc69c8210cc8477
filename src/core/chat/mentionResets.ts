import { runEach } from '../session/signOutResets';

const resets = new Set<() => void>();

/** Suggestions of people and hashtags are kept while somebody writes; whoever keeps some says how they are dropped. */
export function onMentionReset(reset: () => void): void {
  resets.add(reset);
}

export const resetMentionCaches = (): void => runEach(resets);
