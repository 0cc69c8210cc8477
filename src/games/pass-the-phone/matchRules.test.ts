/*
 * Plays short matches through the reducer and checks the state that comes out, along with the
 * settings that shape a match. Small builders make a deck of numbered cards and the actions, and
 * `play` feeds those actions to `reduce` one after another. Two teams play unless a test asks for
 * more, so even rounds belong to team 0 and odd ones to team 1.
 */
import type { GameCard, GameSpec } from '../catalogue/spec/GameSpec';
import { type MatchAction, type PartyMatchState, canFifty, canPass, formatClock, matchStats, pointsFor, reduce, startMatch, winner } from './matchRules';
import { applySettings, defaultSettings, filterByDifficulty, normalizeSettings } from './matchSettings';

const card = (i: number, more: Partial<GameCard> = {}): GameCard => ({ prompt: `p${i}`, answer: `a${i}`, difficulty: 1, ...more });
/**
 * Without a `deck` the key is left out altogether, so the match falls back on its built-in rules:
 * passes allowed, no fifty-fifty, and a flat bonus of 1 for a streak.
 */
const spec = (cards: number, rounds: number, deck?: GameSpec['deck']): GameSpec => ({
  schemaVersion: 1,
  title: 'T',
  gameType: 'guess_title',
  language: 'en',
  safety: 'office',
  minPlayers: 4,
  maxPlayers: 20,
  roundSeconds: 60,
  rounds,
  cards: Array.from({ length: cards }, (_, i) => card(i)),
  scoring: { correct: 1, skip: 0 },
  theme: { accent: '#58CC02', celebration: 'none' },
  ...(deck && { deck }),
});
/**
 * Folds the actions from left to right, each one working on the state that the one before it left.
 */
const play = (state: PartyMatchState, ...actions: MatchAction[]) => actions.reduce(reduce, state);
const score = (team: number): MatchAction => ({ type: 'score', team });
const skip: MatchAction = { type: 'skip' };
const scoring = (streakMultiplier: boolean, timeBonus = false) => ({ scoring: { streakMultiplier, timeBonus, lifelines: ['skip', 'fifty_fifty'] as const } });

test('the third win in a row earns more, whatever the others do', () => {
  // Team 0 holds the phone in rounds 0, 2 and 4 and wins each time: 1 + 1 + (1 + 1) = 4. Team 1's
  // skip and win in between leave that streak alone.
  const turns = [score(0), skip, score(0), score(1), score(0)];
  expect(play(startMatch(spec(9, 9), 1), ...turns)).toMatchObject({ scores: [4, 1], bestStreaks: [3, 1] });
  // The doubled first card gives 2, the second win 1 and the third 1 + 1, which makes 5.
  expect(play(startMatch(spec(9, 9, scoring(true)), 1), { type: 'double' }, ...turns).scores).toEqual([5, 1]);
  // Team 0 skips on its own turn in round 2, so its win in round 4 starts again at 1.
  expect(play(startMatch(spec(9, 9), 1), score(0), skip, skip, skip, score(0)).streaks).toEqual([1, 0]);
});

test('double points are gone with the round, won or not', () => {
  const state = play(startMatch(spec(9, 9), 1), { type: 'double' }, skip);
  expect(state).toMatchObject({ doubleUsed: [true, false], doubleActive: false, history: [{ doubled: true, points: 0 }] });
  // After one more skip it is team 0's turn again, and its second `double` is refused because
  // `doubleUsed` outlives the round.
  expect(play(state, skip, { type: 'double' })).toMatchObject({ doubleActive: false });
});

test('time runs out once, and the card can still be scored', () => {
  // The first tick takes 1 to 0 and reveals the card. The second finds a phase that isn't
  // 'playing' and changes nothing.
  const late = play({ ...startMatch(spec(5, 5), 1), secondsLeft: 1 }, { type: 'tick' }, { type: 'tick' });
  expect(late).toMatchObject({ secondsLeft: 0, phase: 'revealed' });
  expect(play(late, score(0)).scores).toEqual([1, 0]);
});

test('a quick answer counts from half of the card’s own time', () => {
  const quick = spec(5, 5, scoring(false, true));
  const match = startMatch({ ...quick, cards: quick.cards.map((each) => ({ ...each, seconds: 10 })) }, 1);
  // With 10 seconds for the card, 5 left passes (2 × 5 >= 10) and 4 left doesn't (8 < 10).
  expect([5, 4].map((secondsLeft) => pointsFor({ ...match, secondsLeft }).fast)).toEqual([true, false]);
});

test('a team may swap its card once, for one that nobody has seen', () => {
  // Ten cards for ten rounds leave no spare to swap in.
  expect(canPass(startMatch(spec(10, 10), 1))).toBe(false);
  const match = startMatch(spec(12, 10), 1);
  // Team 0's second pass is refused at once, team 1 then takes the other spare, and the last pass
  // fails because team 0 has had its turn.
  const after = play(match, { type: 'pass' }, { type: 'pass' }, skip, { type: 'pass' }, skip, { type: 'pass' });
  expect(after.passes).toBe(2);
  // Swapping keeps all twelve cards in the order, with none lost or doubled.
  expect(new Set(after.order).size).toBe(12);
  expect([after.order[0], after.order[1]]).toEqual([match.order[11], match.order[10]]);
});

test('a match goes on while there are cards', () => {
  const played = play(startMatch(spec(12, 10), 1), { type: 'pass' }, ...Array.from({ length: 10 }, () => skip));
  expect(played.phase).toBe('finished');
  const longer = play(played, { type: 'extend', rounds: 3 });
  // Three more rounds are asked for, but 12 cards less 1 passed leave 11 in all, so just one is
  // added.
  expect(longer).toMatchObject({ phase: 'playing', round: 10, spec: { rounds: 11 } });
  const over = play(longer, skip);
  // With no card left the very same object comes back, hence `toBe`.
  expect(play(over, { type: 'extend', rounds: 3 })).toBe(over);
});

test('who won, and who shone', () => {
  const match = startMatch(spec(4, 4), 1);
  expect(winner(match)).toBeNull();
  const tie = play(match, score(0), score(1), skip, skip);
  expect([winner(tie), matchStats(tie).mvp]).toEqual(['tie', null]);
  // There is no team 9, so that card has no winner and counts as skipped for team 1, whose turn it
  // was.
  const won = play(match, score(0), skip, score(0), score(9));
  expect(winner(won)).toBe(0);
  expect(matchStats(won)).toMatchObject({ mvp: 0, teams: [{ got: 2, skipped: 0, bestStreak: 2 }, { got: 0, skipped: 2 }] });
});

test('a dealer is heeded only with every card in its deal', () => {
  const dealt = (deal: number[]) => startMatch(spec(3, 3), 1, { teams: 9, deal: () => deal });
  expect(dealt([2, 1, 0])).toMatchObject({ order: [2, 1, 0], teams: 4 });
  // Card 0 comes twice and card 2 not at all, so the deal is dropped for the shuffle with the same
  // seed.
  expect(dealt([0, 0, 1]).order).toEqual(startMatch(spec(3, 3), 1).order);
});

test('fifty-fifty needs a card that leaves two', () => {
  const options = spec(3, 3, scoring(false));
  const with3 = { ...options, cards: options.cards.map((each) => ({ ...each, options: ['a', 'b', 'c'], correct: 0 })) };
  expect([options, with3].map((each) => canFifty(startMatch(each, 1)))).toEqual([false, true]);
});

test('saved settings are taken as far as they make sense', () => {
  const deck = spec(20, 5);
  // 2.4 rounds become 2 and are then lifted to 3, 50 seconds lie nearest to 45, and `safeMode: 1`
  // is no boolean, so the default stays.
  expect(normalizeSettings(deck, { teams: 7, rounds: 2.4, roundSeconds: 50, difficulty: 'insane', safeMode: 1 })).toEqual({
    teams: 4,
    rounds: 3,
    roundSeconds: 45,
    difficulty: 'mixed',
    safeMode: true,
  });
  // 75 lies 15 away from both 60 and 90, and the shorter wins.
  expect(normalizeSettings(deck, { roundSeconds: 75 }).roundSeconds).toBe(60);
  expect(normalizeSettings(deck, [])).toEqual(defaultSettings(deck));
  const cards = [1, 1, 2, 2, 2, 2, 2, 3, 3, 3].map((difficulty, i) => card(i, { difficulty }));
  // Two cards of grade 1 are too few, so the five of grade 2 join them.
  expect(filterByDifficulty(cards, 'easy')).toHaveLength(7);
  // The three cards of grade 3 are just enough, and nine rounds shrink to the three cards left.
  expect(applySettings({ ...deck, cards }, { ...defaultSettings(deck), difficulty: 'hard', rounds: 9 })).toMatchObject({ rounds: 3 });
  expect([0, 75, 600].map(formatClock)).toEqual(['00:00', '01:15', '10:00']);
});
