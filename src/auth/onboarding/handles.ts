/*
 * Makes up a playful username and checks a typed one. The check takes the shape first and turns to
 * the local rules once it fits, so a misshapen handle gets the general hint.
 */
import { isUsername, USERNAME_MAX, usernameLocalProblem } from '@/core/people/usernameRules';

const HANDLE_ADJECTIVES = [
  'spicy', 'chaotic', 'sleepy', 'filmy', 'desi', 'savage', 'chill', 'midnight', 'masala', 'turbo',
]; // prettier-ignore
const HANDLE_NOUNS = [
  'samosa', 'panda', 'biryani', 'rockstar', 'chaiwala', 'meme_lord', 'topper', 'backbencher', 'tiger', 'mango',
]; // prettier-ignore

const pick = (words: readonly string[], random: () => number): string => words[Math.floor(random() * words.length)]!;

/** Two words, and a number where it fits: a hundred pairs are soon taken. */
export function suggestHandle(random: () => number): string {
  const name = `${pick(HANDLE_ADJECTIVES, random)}_${pick(HANDLE_NOUNS, random)}`;
  // The cut falls at the end, so digits go before letters: "midnight_backbencher" has 20
  // characters already and, at a limit of 20, keeps none of its number.
  return (name + String(Math.floor(random() * 1000))).slice(0, USERNAME_MAX);
}

export const handleProblem = (handle: string): string | null =>
  isUsername(handle) ? usernameLocalProblem(handle) : '3–20 characters: lowercase letters, numbers, _ or .';
