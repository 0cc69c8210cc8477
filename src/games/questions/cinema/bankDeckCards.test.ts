/*
 * Checks how cards from the server's stored pool are merged with a game's own. Network and image
 * loading are mocked, and the module under test is required after that, so only what the test
 * writes to storage can arrive.
 */
import { writeJson } from '@/core/storedJson';
import { queryKey } from '../BankQuery';

jest.mock('@/core/rest/calls', () => ({ getWith: async () => ({ items: [] }) }));
jest.mock('@/platform/image', () => ({ prefetchImages: async () => true }));
const { bankDeckCards, cinemaQuery, isEmojiOnly } = require('./bankDeckCards') as typeof import('./bankDeckCards');

const game = (gameType: 'guess_title' | 'emoji_decode' | 'taboo', region: 'hollywood' | 'party' = 'hollywood') => ({ region, kind: 'movies' as const, spec: { gameType } });
const own = [{ prompt: 'A ship sinks', answer: 'Titanic', difficulty: 1 }];

test('new cards of the server come first, and none twice', () => {
  // Difficulty 5 here, yet 3 is expected on the cards below.
  const sent = (id: string, prompt: string, answer: string, tags: string[] = []) => ({
    id, prompt, answer, category: 'movie', language: 'english', difficulty: 5, type: 'input', tags: ['cinema', ...tags],
  }); // prettier-ignore
  writeJson(`qb.pool.${queryKey(cinemaQuery(game('guess_title'))!.q)}`, [
    sent('1', 'a ship SINKS', 'titanic '),
    { ...sent('2', 'A clownfish looks for his son', 'Finding Nemo'), posterUrl: 'https://cdn.test/nemo.jpg' },
    sent('3', '🐠🔍', 'Finding Dory'),
    sent('4', 'Clue', 'Up', ['emoji']),
  ]);
  // The first card equals the game's own but for case and a space, so only the server's stays. The
  // emoji prompt and the card tagged "emoji" are left out of guessing titles.
  expect(bankDeckCards(game('guess_title'), own)).toEqual([
    { prompt: 'a ship SINKS', answer: 'titanic ', difficulty: 3 },
    { prompt: 'A clownfish looks for his son', answer: 'Finding Nemo', difficulty: 3, image: 'https://cdn.test/nemo.jpg' },
  ]);
  expect([bankDeckCards(game('taboo'), own), bankDeckCards(game('guess_title', 'party'), own)]).toEqual([own, own]);
  // Joined emoji, flags and the spaces between them count; a digit must not, though Unicode lists
  // digits as emoji characters, and neither does a blank.
  expect(['🐠🔍', '👩‍🚀 🇮🇳', '3 idiots', '7', ' '].map(isEmojiOnly)).toEqual([true, true, false, false, false]);
});
