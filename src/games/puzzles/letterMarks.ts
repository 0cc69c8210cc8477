/** "hit" is the right letter in its place, "near" one that belongs elsewhere. */
export type Mark = 'hit' | 'near' | 'miss';
export type KeyStates = Readonly<Record<string, Mark>>;

const STRENGTH: Record<Mark, number> = { miss: 0, near: 1, hit: 2 };
/** For whoever listens to the screen. */
export const SPOKEN_MARK: Record<Mark, string> = { hit: 'right spot', near: 'wrong spot', miss: 'not in the word' };
const EMOJI: Record<Mark, string> = { hit: '🟩', near: '🟨', miss: '⬜' };

/** Compares letter by letter, so both come in capitals. */
export function scoreGuess(guess: string, answer: string): Mark[] {
  const left = new Map<string, number>();
  for (const [i, letter] of answer.split('').entries()) {
    if (guess[i] !== letter) left.set(letter, (left.get(letter) ?? 0) + 1);
  }
  return guess.split('').map((letter, i) => {
    if (letter === answer[i]) return 'hit';
    const copies = left.get(letter) ?? 0;
    if (copies === 0) return 'miss';
    left.set(letter, copies - 1);
    return 'near';
  });
}

export function keyStates(guesses: readonly string[], answer: string): KeyStates {
  const states: Record<string, Mark> = {};
  for (const guess of guesses) {
    for (const [i, mark] of scoreGuess(guess, answer).entries()) {
      const letter = guess[i]!;
      const known = states[letter];
      if (!known || STRENGTH[mark] > STRENGTH[known]) states[letter] = mark;
    }
  }
  return states;
}

export const isWin = (marks: readonly Mark[]): boolean => marks.length > 0 && marks.every((mark) => mark === 'hit');

export const marksToEmoji = (marks: readonly Mark[]): string => marks.map((mark) => EMOJI[mark]).join('');

/** The leftmost place that is neither found nor shown; −1 when there is none. */
export const hintPlace = (answer: string, guesses: readonly string[], revealed: readonly number[]): number =>
  answer.split('').findIndex((letter, i) => !revealed.includes(i) && !guesses.some((guess) => guess[i] === letter));
