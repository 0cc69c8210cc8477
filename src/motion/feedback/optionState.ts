export type OptionState = 'idle' | 'correct' | 'wrong' | 'reveal' | 'dim';

/** How an answer option looks; `picked` is null before the player picks. */
export function optionState<T>(option: T, picked: T | null, answer: T): OptionState {
  if (picked === null) return 'idle';
  if (option === answer) return picked === answer ? 'correct' : 'reveal';
  return option === picked ? 'wrong' : 'dim';
}
