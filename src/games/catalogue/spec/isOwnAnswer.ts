import { cutAt } from '@/core/cutAt';
import { plain } from './textCheck';

/** As long as an answer gets. */
const MAX = 80;

/** A dare, or a word that was played, is kept as its own answer: there is nothing to find out. */
export const isOwnAnswer = ({ prompt, answer }: { prompt: string; answer: string }): boolean => plain(cutAt(prompt, MAX)) === plain(answer);
