/*
 * Checks what matchResult tells about a won match and about one without points. Both cases start
 * from the same state and reach their end by running actions through reduce.
 */
import { findGame } from '../catalogue/launchGames';
import { reduce, startMatch } from './matchRules';
import { matchResult } from './matchResult';
import { normalizeTeams } from './partySetup';

/**
 * Four small cards are enough for the two rounds and the single action played in each.
 */
const cards = Array.from({ length: 4 }, (_, i) => ({ prompt: 'p', answer: `a${i}`, difficulty: 1 }));
const start = startMatch({ ...findGame('movie')!.spec, cards, rounds: 2 }, 1);
/**
 * The default names, on which the expected TADKA and MASALA depend.
 */
const names = normalizeTeams(null);

test('a match that somebody won', () => {
  // The skip earns nothing and the one score goes to team 1, so a single point decides the match
  // and also tests the singular "pt".
  const { share, hero } = matchResult(reduce(reduce(start, { type: 'skip' }), { type: 'score', team: 1 }), names, 'movie', 'Hindi Movie Guess');
  expect(share).toMatchObject({ headline: 'TADKA wins', sub: 'MVP TADKA · 1 pt', podium: [{ name: 'TADKA', score: '1 pt' }, { name: 'MASALA' }] });
  expect(hero).toMatchObject({ outcome: 'win', big: 'WINNER', ranks: [{ rank: 1, score: '1', tag: '1 got' }, { rank: 2 }] });
});

test('nobody guessed anything', () => {
  const { share, hero } = matchResult(reduce(reduce(start, { type: 'skip' }), { type: 'skip' }), names, 'movie', 'Hindi Movie Guess');
  // Without an MVP the key must be absent altogether, not present with undefined.
  expect(share).not.toHaveProperty('sub');
  expect(share.podium).toMatchObject([{ rank: 1 }, { rank: 1 }]);
  expect(hero).toMatchObject({ outcome: 'draw', headline: "It's a tie!", sub: '🤝 MVP: everyone. Perfectly balanced.', ranks: [{ rank: 1 }, { rank: 1 }] });
  expect(hero).not.toHaveProperty('stats');
});
