import { damerau } from '@/games/answers/ttMatch';

/** Words that say how somebody wants to play, not about what. */
const ABOUT_PLAYING = new Set(
  'quiz quizzes game games deck decks trivia guess charades card cards question questions fun funny best about for from with and the our my your some very night would you rather who what how do does me we on in of to a an ek ka ki ke wala wali make banao telugu hindi tamil hinglish english'.split(' '),
);

/** One of a thing, and several: bike, bikes; bus, buses; party, parties. */
const oneOrMore = (word: string) => [word, `${word}s`, `${word}es`, word.replace(/y$/, 'ies')];
/** Hindi is typed with and without its dots. */
const wordsOf = (text: string) => text.toLowerCase().normalize('NFC').replaceAll('\u093c', '').match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** What an idea is about. */
export function ideaWords(idea: string): string[] {
  const all = wordsOf(idea);
  const telling = all.filter((word) => !ABOUT_PLAYING.has(word));
  return telling.length ? telling : all;
}

/** Indian scripts hang their endings onto the word: రైలు, రైలులో. */
const isInflected = (word: string, topic: string) => /^[\u0900-\u0D7F]{3}/.test(topic) && word.startsWith(topic.replace(/[\u094D\u0C4D\u0BCD]$/, ''));
const alike = (a: string, b: string) => isInflected(a, b) || oneOrMore(a).includes(b) || oneOrMore(b).includes(a) || (Math.min(a.length, b.length) >= 5 && a[0] === b[0] && damerau(a, b) <= 1);

/** How well an idea fits a topic: 0 when not at all. A phrase such as "long-distance" counts as a whole. */
export function fitOf(idea: string, topicWords: readonly string[]): number {
  const words = ideaWords(idea);
  const whole = ` ${wordsOf(idea).join(' ')} `;
  return topicWords.reduce((fit, topic, place) => {
    const parts = wordsOf(topic);
    const met = parts.length > 1 ? whole.includes(` ${parts.join(' ')} `) : words.some((word) => alike(word, parts[0]!));
    // The first words of a topic name it best.
    return fit + (met ? 1 + parts.length + 1 / (2 + place) : 0);
  }, 0);
}
