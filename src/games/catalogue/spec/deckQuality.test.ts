/*
 * Checks the rules for generated decks together: what the judge reports, how broken cards are
 * replaced, where right answers land, what the quiz aids hide or scramble, and in what order a
 * quiz runs. Most inputs are tiny decks built to break a single rule or sit at the edge of one.
 */
import { answerPositionStats, balanceAnswerPositions } from './answerPositions';
import { applyCardReplacements, buildQualityRepairPrompt } from './cardRepair';
import { curveOrder } from './curveOrder';
import { isCouplesDeck, isShufflable } from './deckChecks';
import { assessDeckQuality, type JudgedDeck } from './deckQuality';
import { fiftyFiftyHide, scrambleItems } from './quizAids';

/**
 * Judges a deck of one card, a quiz unless the second argument says otherwise, and gives back just
 * the codes of its issues in the order found.
 */
const codes = (card: object, deck: Partial<JudgedDeck> = {}) =>
  assessDeckQuality({ kind: 'quiz', cards: [{ prompt: 'Which town?', answer: 'Pune', ...card }], ...deck }).issues.map(({ code }) => code);

// The lists must match exactly, so each card may break no rule beyond those named. 'All of the
// above' earns length_band as well: its 16 characters are over three times the 4 of 'Pune'.
test.each([
  ['options that are alike', { options: ['Mumbai', 'mumbai!', 'Delhi', 'Pune'] }, {}, ['duplicate_options']],
  ['an option within the answer', { answer: 'New Delhi', options: ['Delhi', 'Goa', 'New Delhi'] }, {}, ['ambiguous_option']],
  ['a question that tells', { prompt: 'Where is Pune station?' }, {}, ['answer_leak']],
  ['all of the above', { options: ['Goa', 'Agra', 'All of the above', 'Pune'] }, { style: 'funny' }, ['all_none_above', 'length_band']],
  ['a captain of today', { prompt: 'Who is the current captain?' }, {}, ['volatile_fact']],
  ['a captain of 1983', { prompt: 'Who was the current captain in 1983?' }, {}, []],
  ['a year among names', { options: ['1999', 'Agra', 'Pune'] }, {}, ['type_mismatch']],
  ['a card for two that forgets itself', { prompt: 'Sex?' }, { kind: 'couples' }, ['explicit']],
])('%s', (_, card, deck, expected) => expect(codes(card, deck)).toEqual(expected));

test('a deck that repeats itself fails, and asks for better cards', () => {
  // The first two prompts share the telling words river, crosses, delhi and city, an overlap of 1.
  // 'Who?' is nothing but a filler word and matches neither.
  const cards = ['Which river crosses Delhi city?', 'Delhi city: which river crosses?', 'Who?'].map((prompt, i) => ({ prompt, answer: `Answer ${i}` }));
  const report = assessDeckQuality({ kind: 'guess', cards });
  // One error costs 12 of the 100 points and is enough to fail the deck.
  expect(report).toMatchObject({ score: 88, passed: false, errors: 1 });
  expect(buildQualityRepairPrompt(report)).toContain('card 1: Repeats card 1.');
  // 2.7 is rounded down to 2 and fills that place, so the second entry for 2 is dropped; 9 is out
  // of range, and 4 is no record.
  expect(applyCardReplacements(['a', 'b', 'c'], { replace: [{ index: 2.7, card: {} }, { index: 2, card: { x: 1 } }, { index: 9, card: {} }, 4] })).toEqual({ cards: ['a', 'b', {}], replaced: [2] });
});

test('right answers spread over all letters, the same way for the same deck', () => {
  const cards = Array.from({ length: 8 }, (_, i) => ({ answer: `a${i}`, options: [`a${i}`, 'x', 'y', 'z'] }));
  expect(answerPositionStats(cards)).toMatchObject({ counts: [8, 0, 0, 0], degenerate: true });
  // Three cards are too few to call a deck lopsided, even with all answers at the first place.
  expect(answerPositionStats(cards.slice(0, 3)).degenerate).toBe(false);
  const balanced = balanceAnswerPositions(cards, 'seed');
  expect(answerPositionStats(balanced).counts).toEqual([2, 2, 2, 2]);
  expect(balanceAnswerPositions(cards, 'seed')).toEqual(balanced);
  const fixed = { answer: 'True', options: ['True', 'False'], format: 'true_false' as const };
  // toBe asks for the very same object: a card whose options may not move is handed back, not
  // copied.
  expect(balanceAnswerPositions([fixed], 'seed')[0]).toBe(fixed);
});

test('a fifty-fifty leaves one wrong option, and no order lies there solved', () => {
  expect(fiftyFiftyHide(['a', 'b', 'c', 'd'], 'b', 's')).toHaveLength(2);
  expect(fiftyFiftyHide(['a', 'b', 'c', 'd'], 'b', 's')).not.toContain(1);
  expect(fiftyFiftyHide(['a', 'b'], 'b', 's')).toEqual([]);
  // Two items have a single order that is not the solved one, so each seed must arrive at it.
  for (const seed of 'abcdefgh') expect(scrambleItems([1, 2], seed)).toEqual([2, 1]);
});

test('a quiz begins gently, gets harder and ends fast', () => {
  // Twelve cards for ten rounds: two of three warm-ups and three of four lightning cards are
  // played, and one of each is left as a spare.
  const cards = [...Array.from({ length: 3 }, () => ({ stage: 'warmup' })), ...[3, 1, 2, 3, 2].map((difficulty) => ({ stage: 'main', difficulty })), ...Array.from({ length: 4 }, () => ({ stage: 'lightning' }))];
  const order = curveOrder(cards, 10, 7);
  const played = order.slice(0, 10).map((i) => cards[i]!);
  expect(new Set(order).size).toBe(12);
  expect(played.map(({ stage }) => stage[0]).join('')).toBe('wwmmmmmlll');
  expect(played.slice(2, 7)).toEqual([1, 2, 2, 3, 3].map((difficulty) => ({ stage: 'main', difficulty })));
});

test('which decks are for two, and which options may move', () => {
  expect([{ cards: [] }, { deck: { couples: true } }, { cards: [{ format: 'dare' }] }, null].map(isCouplesDeck)).toEqual([false, true, true, false]);
  const card = { options: ['A', 'B'], answer: 'A' };
  // Without a format a card needs three options to be movable, with 'mcq' two are enough, and an
  // answer missing from the options rules it out.
  expect([card, { ...card, format: 'mcq' }, { ...card, format: 'mcq', answer: 'C' }].map(isShufflable)).toEqual([false, true, false]);
});
