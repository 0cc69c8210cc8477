import type { Outcome } from '../cricketView';

export const OUTCOME_COLOUR: Record<Outcome, string> = {
  dot: '#5B6B7A',
  1: '#1CB0F6',
  2: '#2E8BFF',
  3: '#6C5CE7',
  4: '#58CC02',
  6: '#FF9600',
  wicket: '#FF4B4B',
  extra: '#CE82FF',
};
/** White is hard to read on the bright ones. */
export const INK_ON: readonly Outcome[] = ['1', '4', '6', 'extra'];
