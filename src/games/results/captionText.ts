import { cardContent } from './cardContent';
import { gameNameOf } from './gameNameOf';
import type { ResultShare } from './resultRecord';

/** Letters and digits, but not the digits that are drawn as keys. */
const WORDS = /[\p{L}\p{N}](?!\uFE0F?\u20E3)/u;

/** Said twice is said once; two equal rows of an emoji grid are two rows. */
function withoutRepeats(text: string): string {
  const lines = text.split(/\r?\n/).map((line) => line.trimEnd());
  return lines
    .filter((line, i) => (line ? !WORDS.test(line) || lines.indexOf(line) === i : i === 0 || lines[i - 1] !== ''))
    .join('\n')
    .trim();
}

/** What travels with a shared card, or alone when no card can be drawn. */
export function captionText(result: ResultShare, link?: string): string {
  const tail = link ? `\n${link}` : '';
  const name = gameNameOf(result);
  if (result.privacy === 'private') return `We played ${name} on Quipzy 💞${tail}`;
  if (!result.text?.trim()) {
    return `${cardContent(result, link).headline.trim()} in ${name} on Quipzy. Bet you can't beat it ⚔️${tail}`;
  }
  const text = withoutRepeats(result.text);
  return link && text.includes(link) ? text : text + tail;
}
