/*
 * Checks battleCue with pairs of a remembered state and a new room, built through toDeckRoom like
 * real ones.
 */
import { toDeckRoom } from '../live/deckRoomView';
import { battleCue, type Seen } from './battleCue';

/**
 * The default key is that of the room below, game 0 and round 2, so a case is about another card
 * only if it passes a key.
 */
const at = (phase: Seen['phase'], key = '0:2'): Seen => ({ phase, key });
/**
 * Alone, it describes a wrong answer and fourth place; cases override just what they test.
 */
const room = (phase: string, more = {}) => toDeckRoom({ phase, games: 0, round: 2, card: { t: 'mcq' }, mine: 1, players: [{ id: 'me', streak: 1, rank: 4 }], ...more });
const right = { last: { right: { me: true } } };

test.each([
  ['another card', at('reveal', '0:1'), room('question'), 'card'],
  ['the first card', at('lobby'), room('question', { round: 1 }), null],
  ['the same card again', at('question'), room('question'), null],
  ['a screen that opens late', null, room('reveal', right), null],
  ['right', at('question'), room('reveal', right), 'right'],
  ['right three times', at('question'), room('reveal', { ...right, players: [{ id: 'me', streak: 3 }] }), 'combo'],
  ['wrong', at('question'), room('reveal'), 'wrong'],
  ['no answer', at('question'), room('reveal', { mine: null }), 'shown'],
  ['with the few', at('question'), room('reveal', { card: { t: 'vote' } }), 'shown'],
  ['fourth', at('reveal'), room('final'), 'lost'],
  ['third', at('reveal'), room('final', { players: [{ id: 'me', rank: 3 }] }), 'won'],
])('%s', (_, before, now, cue) => expect(battleCue(before, now, 'me')).toBe(cue));
