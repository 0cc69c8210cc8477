import { BOX_N, lineCount, normBoxSize } from './boxGrid';
import { type BoxesState, boxWinner, newBoxes, playLine } from './boxRules';

/** One character a line: a whole game fits into a link. */
const LETTERS = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

export const encodeMoves = (moves: readonly number[]): string => moves.map((line) => LETTERS[line]).join('');

/** The game that these moves lead to; null when one of them can't be played. */
export function decodeMoves(text: unknown, size: number | null = BOX_N): BoxesState | null {
  const n = normBoxSize(size);
  if (!n || typeof text !== 'string' || text.length > lineCount(n)) return null;
  let state = newBoxes(n);
  for (const letter of text) {
    const played = playLine(state, LETTERS.indexOf(letter));
    if (!played) return null;
    ({ state } = played);
  }
  return state;
}

/** Whoever gets a link, until they have opened it. */
export const UNNAMED = 'Friend';

type Names = readonly [string, string];

export function boxesLink({ moves, n }: BoxesState, [a, b]: Names, base = 'quipzy://arcade/boxes'): string {
  const link = `${base}?m=${encodeMoves(moves)}&a=${encodeURIComponent(a)}&b=${encodeURIComponent(b)}`;
  return n === BOX_N ? link : `${link}&n=${n}`;
}

export function boxesShareText(state: BoxesState, names: Names, link: string): string {
  const { n, score } = state;
  const winner = boxWinner(state);
  const result = `${score[0]}–${score[1]}`;
  if (winner === null) return `Your move in Box Fight (${n} boxes) ⚔️ ${names[0]} ${score[0]} – ${score[1]} ${names[1]}\n${link}`;
  return `${winner === 'draw' ? 'Box Fight ended in a draw 🤝' : `${names[winner]} won Box Fight 🏆`} ${result}\n${link}`;
}

/** Latin letters, also with accents, the scripts of India, and what names are joined with. */
const FIT = /[A-Za-z0-9 _.-]|[\u00C0-\u024F]|[\u0900-\u0DFF]/;

export function cleanName(name: unknown, fallback: string): string {
  if (typeof name !== 'string') return fallback;
  return name.split('').filter((letter) => FIT.test(letter)).join('').trim().slice(0, 16) || fallback;
}
