import { createChance } from '@/core/chance';
import { freshFirst } from './freshFirst';

test('new cards come first; once all were met, those that were longest ago', () => {
  const deal = (cards: string, seen: string) => freshFirst(cards.split(''), (card) => card, { chance: createChance(3), seen: new Set(seen) });
  expect(deal('abcdef', 'fbd').slice(3).join('')).toBe('fbd');
  expect(deal('abcdef', 'cfaebd').join('')).toBe('cfaebd');
});
