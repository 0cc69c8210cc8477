/*
 * Checks the team game from scoring to its closing words, and the decks it draws on. The helpers
 * write a turn as a string of letters and play several turns through applyTurn, so a whole match
 * fits on one line. The other tests cover how cards are laid out, the size of the decks by
 * language and the list of games.
 */
import { TOGETHER_GAMES } from '../catalogue/togetherGames';
import { applyTurn, deckCards, stageCards } from './deal';
import { game } from './game';
import { interleaved, isLangPick, LANG_PACKS, packCards } from './langPacks';
import { createTeamMatch, type TeamMark } from './teamMatch';
import { packForDeck, teamHeadline, teamResult, teamResultLine } from './teamResult';

/**
 * 'c' is a right card and any other letter a pass.
 */
const marks = (results: string): TeamMark[] => Array.from(results).map((each, i) => ({ card: `${i}`, result: each === 'c' ? 'correct' : 'pass' }));
/**
 * The names hold $& and $$, which a plain replacement string would alter, so the lines below would
 * show it.
 */
const played = (turns: string[], config = {}) => turns.reduce((match, turn) => applyTurn(match, marks(turn)), createTeamMatch({ teams: ['Ca$$h', 'Ro$&ti'], ...config }));

test('a turn is scored as its marks were left', () => {
  // 1 − 0.5 + 1 = 1.5 for the first team.
  const match = played(['cpc'], { passPenalty: 0.5 });
  expect([match.scores, match.turn, match.history[0]!.marks.length]).toEqual([[1.5, 0], 1, 3]);
});

// Two teams with the default three rounds make six turns, so two played turns count as early.
test.each([
  ['one team wins', ['cccp', 'cc'], { outcome: 'win', winners: [0], early: true }, 'Ca$$h win!'],
  ['a tie', ['cc', 'cpc'], { outcome: 'tie', winners: [0, 1] }, 'Ca$$h & Ro$&ti tie!'],
  ['nothing guessed', ['p', ''], { outcome: 'none', winners: [] }, 'No winner this time'],
])('%s', (_, turns, expected, headline) => {
  const result = teamResult(played(turns));
  expect(result).toMatchObject(expected);
  expect(teamHeadline(result)).toBe(headline);
  const line = teamResultLine(result, packForDeck('taboo'), 4);
  expect(line).not.toContain('{w}');
  if (result.winners.length === 1) expect(line).toContain('Ca$$h');
});

test('streaks end with a turn, and the star passes less', () => {
  // The first team's runs of 3 and 2 lie in separate turns and aren't joined, and the second
  // team's 3 comes later, so the first keeps the streak. Its right cards are 3 + 2 = 5.
  const { highlights } = teamResult(played(['pccc', 'cccppp', 'cc']));
  expect(highlights).toMatchObject({ bestStreak: { team: 0, streak: 3 }, mvp: { team: 0, correct: 5 }, totalCards: 12, passes: 4 });
});

test('cards say as much as their deck allows', () => {
  const deal = (deck: string, card: object, forehead = false) => stageCards([{ prompt: 'P', answer: 'A', ...card }], forehead, deck, 1, 1)[0];
  expect(deal('taboo', { forbidden: ['x'] })).toEqual({ big: 'P', forbidden: ['x'] });
  expect(deal('filmy-dialogue', {})).toEqual({ big: 'P', small: 'Answer: A' });
  expect(deal('dumsharas', { native: 'N' })).toEqual({ big: 'A', small: 'P', native: 'N' });
  expect(deal('movie', {})).toEqual({ big: 'A' });
  expect(deal('filmy-dialogue', { native: 'N' }, true)).toEqual({ big: 'A', native: 'N' });
});

test('every deck has an evening of cards in every language', async () => {
  for (const deck of ['forehead-desi', 'hum-song', 'filmy-dialogue', 'rapid-fire', 'movie', 'taboo', 'nhie-office', 'antakshari']) {
    for (const lang of ['hi', 'te', 'ta', 'en', 'mix'] as const) {
      const cards = await deckCards(deck, lang);
      // Prompt and answer are compared together, so two cards may share one of them but not both.
      expect(new Set(cards.map(({ prompt, answer }) => prompt + answer)).size).toBe(cards.length);
      expect(cards.length).toBeGreaterThanOrEqual(40);
    }
  }
  // Takes one from each list in turn and passes over those that have run out.
  expect(interleaved([['hi1', 'hi2', 'hi3'], ['te1'], ['ta1', 'ta2']])).toEqual(['hi1', 'te1', 'ta1', 'hi2', 'ta2', 'hi3']);
  expect(packCards('songs', 'hi')[0]!.prompt).toBe(`${LANG_PACKS.hi.songs[0]!.hint} · Hum only. No words.`);
  expect(isLangPick('fr')).toBe(false);
});

// The order of the ids has to match as well.
test('every team game of the catalogue can be opened', () => expect(game.ids).toEqual(TOGETHER_GAMES.map(({ id }) => id)));
