/*
 * Plays whole rounds against `coupleRoom` without a network, calling its acts directly with a
 * clock and a seeded chance of its own. `dealt` brings two players to the first card. After that
 * `say` sends a move, `sees` gives what one phone would show, and `raw` gives the unprocessed view
 * as text. Most of the tests send late, doubled or untimely taps and check that these change
 * nothing.
 */
import { createChance } from '@/core/chance';
import { coupleRoom, type CoupleState, type RoomGame } from './coupleRoom';
import { toCouplesRoom } from './toCouplesRoom';

const AGE = { emoji: '', adultOk: true, ageLocked: false, ageKnown: true };
const OWN = { id: 'd', title: 'Ours', emoji: '💞', adult: true, cards: [{ kind: 'both', ref: -1, lvl: null, tod: null, prompt: 'Tea?', options: ['Chai', 'Kaapi'], count: 2 }] as any[] };
const people = (...ids: string[]) => ids.map((id) => ({ id, name: id, bot: false, away: false, since: null }));

/** A room of A and B in which both have agreed, with the first card dealt. */
function dealt(game: RoomGame, settings: object = {}) {
  // The clock moves only when `say` is called.
  let now = 1000;
  const at: any = {
    players: people('A', 'B'),
    hostId: 'A',
    settings: { game: 'thisthat', ages: { A: AGE, B: AGE }, deck: OWN },
    chance: createChance(7),
    seen: new Set(),
    // A refusal throws, so one that a test doesn't expect makes it fail.
    refuse(reason: string) {
      throw new Error(reason);
    },
  };
  let state = coupleRoom.join!(coupleRoom.start({ ...at, now }, null), 'B', { ...at, now });
  // The acts ask for null to see that a field wasn't sent (`v === null`, `text === null`);
  // undefined would slip past them.
  const none = Object.fromEntries(['game', 'heat', 'level', 'scene', 'cup', 'bounds', 'i', 'v', 'e', 'text', 'board'].map((name) => [name, null]));
  const room = {
    get state() {
      return state;
    },
    // A second between moves is longer than the 600 ms in which a tap counts as an echo. Tests of
    // double taps pass a shorter `after`.
    say(who: string, type: keyof typeof coupleRoom.act, fields: object = {}, after = 1000): CoupleState {
      now += after;
      state = (coupleRoom.act[type] as any)(state, { ...none, ...fields, who }, { ...at, now });
      return state;
    },
    sees: (who: string) => toCouplesRoom({ ...coupleRoom.view(state, who, { ...at, now }), serverNow: 0, turnSeq: state.turn }),
    raw: (who: string) => JSON.stringify(coupleRoom.view(state, who, { ...at, now })),
  };
  // The order matters: choosing a game clears the ready list, `start` needs B in it, and only the
  // second consent deals.
  room.say('A', 'settings', { game, ...settings });
  room.say('B', 'ready', { on: true });
  room.say('A', 'start');
  room.say('A', 'consent', { ok: true });
  room.say('B', 'consent', { ok: true });
  return room;
}

test.each<[RoomGame, 'tg' | 'duo' | 'card' | 'seal', object, object]>([
  ['thisthat', 'tg', { a: 'pick', v: 0 }, { a: 'pick', v: 1 }],
  ['kitna', 'duo', { v: 0 }, { v: 3 }],
  ['likely', 'duo', { v: 0 }, { v: 1 }],
  ['envelope', 'duo', { v: 0 }, { v: 2 }],
  ['cups', 'seal', { text: 'Sing me a song' }, { text: 'Make me a chai' }],
  ['dates', 'card', { a: 'pick', i: 0, v: 0 }, { a: 'pick', i: 0, v: 1 }],
  ['deck', 'card', { a: 'pick', i: 0, v: 0 }, { a: 'pick', i: 0, v: 1 }],
])('%s: the other phone reads the same, whatever was picked', (game, type, one, other) => {
  // Same seed and same clock, so the two rooms differ in nothing but A's pick.
  const [first, second] = [dealt(game), dealt(game)];
  first.say('A', type, one);
  second.say('A', type, other);
  // Shows that the pick did arrive; otherwise equal views for B would prove nothing.
  expect(first.raw('A')).not.toBe(second.raw('A'));
  expect(first.raw('B')).toBe(second.raw('B'));
});

test('whoever was ready for one game is asked again for another', () => {
  const room = dealt('thisthat');
  // Ten skips lead to the scorecard, the one step that takes `lobby`.
  for (let i = 0; i < 10; i += 1) room.say('A', 'tg', { a: 'skip', i });
  room.say('B', 'tg', { a: 'lobby' });
  expect(room.sees('A').notice).toBe('another:B');
  room.say('B', 'ready', { on: true });
  room.say('A', 'settings', { game: 'likely' });
  expect(room.sees('A').notice).toBeNull();
  // B's yes was for the earlier game, and the new choice has cleared it.
  expect(() => room.say('A', 'start')).toThrow('ready');
});

test('whoever wants another game after the summary doesn’t leave the other one wondering', () => {
  const room = dealt('dates');
  // Each step opens the next: `end` works here because the round is paused, and `again` only from
  // the summary.
  for (const type of ['pause', 'end', 'again'] as const) room.say('B', type);
  expect(room.sees('A')).toMatchObject({ phase: 'lobby', notice: 'another:B' });
});

test('a scorecard stays kept, whatever the two play after it', () => {
  const room = dealt('thisthat');
  // One card played by both is enough for a score worth keeping.
  for (const who of ['A', 'B']) room.say(who, 'tg', { a: 'pick', v: 0, i: 0 });
  room.say('A', 'tg', { a: 'next', i: 0 });
  for (let i = 1; i < 10; i += 1) room.say('A', 'tg', { a: 'skip', i });
  expect(room.sees('A')).toMatchObject({ saved: true, tg: { step: 'over' } });
  room.say('A', 'tg', { a: 'again' });
  // Nothing is played this time, so this game's empty score must not take the place of the first
  // one.
  for (let i = 0; i < 10; i += 1) room.say('A', 'tg', { a: 'skip', i });
  room.say('B', 'tg', { a: 'lobby' });
  room.say('A', 'settings', { game: 'truth' });
  expect(room.sees('A').saved).toBe(true);
});

test('a round of answers and guesses: one after the other, scored, and shown to both', () => {
  const room = dealt('kitna');
  for (let i = 0; i < 7; i += 1) {
    // B guesses later; a pick sent while A still answers is ignored.
    room.say('B', 'duo', { v: 0, i });
    expect(room.sees('B').duo!.guessed).toBe(0);
    room.say('A', 'duo', { v: 1, i });
    // The same tap again never answers the card that nobody has seen.
    room.say('A', 'duo', { v: 2, i });
    expect(room.sees('A').duo!.mine).toHaveLength(i + 1);
  }
  expect(room.state.phase).toBe('guess');
  // A answered 1 throughout, so five guesses of 1 hit and two of 0 miss: 5 of 7 is 71 percent.
  for (let i = 0; i < 7; i += 1) room.say('B', 'duo', { v: i < 5 ? 1 : 0, i });
  expect(room.sees('B')).toMatchObject({ phase: 'result', duo: { result: { matches: 5, pct: 71, quickG: 7, answers: Array(7).fill(1) } } });
  room.say('A', 'swap');
  // The first swap has already dealt a new round, so the second finds no result and doesn't swap
  // the roles back.
  room.say('B', 'swap');
  expect(room.sees('A').duo).toMatchObject({ answererId: 'B', answered: 0 });
});

test('what two sorted shows only where both agree', () => {
  const room = dealt('envelope');
  for (let i = 0; i < 14; i += 1) {
    // Cards 0 and 1 get 2 from A and 1 from B, card 2 gets 2 from both, and the rest get 0 from A.
    room.say('A', 'duo', { v: i < 3 ? 2 : 0 });
    room.say('B', 'duo', { v: i < 2 ? 1 : 2 });
  }
  const { result } = room.sees('B').duo!;
  // Only the first three come out, and only card 2 as the same pick. The eleven on which A said 0
  // don't appear, and neither do the raw answers.
  expect(result).toMatchObject({ answers: null, guesses: null, overlap: [{ k: 0, both: false }, { k: 1, both: false }, { k: 2, both: true }] });
});

test('a rematch brings cards that the two haven’t had', () => {
  const room = dealt('futuremap');
  const round = () => {
    // The refs are read before the rematch replaces the round.
    const { refs } = room.state.duo!;
    for (const who of ['A', 'B']) refs.forEach((_, i) => room.say(who, 'duo', { v: 2, i }));
    room.say('A', 'rematch');
    return refs;
  };
  const all = [...round(), ...round(), ...round()];
  // A card dealt twice would make the set smaller than the list.
  expect(new Set(all).size).toBe(all.length);
});

test('a card game goes on by turns and ends in the evening’s summary', () => {
  const room = dealt('truth');
  expect(room.sees('A')).toMatchObject({ phase: 'play', turnId: 'A', card: { tod: null, ref: -1 } });
  // It's A's turn, so B's pick is ignored, and `next` has no effect on a card that is still face
  // down.
  room.say('B', 'card', { a: 'pick', i: 0, v: 1 });
  room.say('A', 'card', { a: 'next', i: 0 });
  expect(room.sees('A').card).toMatchObject({ tod: null });
  room.say('A', 'card', { a: 'pick', i: 0, v: 1 });
  expect(room.sees('B').card).toMatchObject({ tod: 'dare' });
  room.say('A', 'card', { a: 'next', i: 0 });
  // A has moved on to card 1, so this skip for card 0 is too late.
  room.say('B', 'card', { a: 'skip', i: 0 });
  expect(room.sees('A')).toMatchObject({ i: 1, turnId: 'B' });
  // Anyone may skip, whoever's turn it is. The ninth skip takes the last card and opens the
  // summary.
  for (let i = 1; i < 10; i += 1) room.say('B', 'card', { a: 'skip', i });
  expect(room.sees('B')).toMatchObject({ phase: 'over', tally: { played: 1, skipped: 9 } });
});

test('two taps on the same button turn one page, and leave the scorecard where it is', () => {
  const room = dealt('thisthat');
  for (let i = 0; i < 10; i += 1) {
    room.say('A', 'tg', { a: 'skip', i });
    // By then B's phone shows the next card already.
    room.say('B', 'tg', { a: i < 9 ? 'skip' : 'again', i: i + 1 }, 100);
    expect(room.state.tg!.i).toBe(i + 1);
  }
  // This comes 200 ms after the last page turn. A turned that page, so it's no echo, but the
  // scorecard is still too new to be left.
  room.say('A', 'tg', { a: 'again' }, 100);
  expect(room.sees('B').tg!.step).toBe('over');
  room.say('B', 'tg', { a: 'again' });
  expect(room.sees('A').tg).toMatchObject({ i: 0, step: 'pick' });
});

test('date ideas: a pass stays secret, and what both love is kept', () => {
  const room = dealt('dates');
  const first = room.sees('A').card!.ref;
  for (const who of ['A', 'B']) room.say(who, 'card', { a: 'pick', i: 0, v: 1 });
  // A's tap turns the page; B's still names card 0 and is dropped.
  for (const who of ['A', 'B']) room.say(who, 'card', { a: 'next', i: 0 });
  // A loves the idea and B passes. The card goes without a reveal, and B's view holds no trace of
  // A's pick.
  for (const who of ['A', 'B']) room.say(who, 'card', { a: 'pick', i: 1, v: Number(who === 'A') });
  expect(room.sees('B')).toMatchObject({ i: 2, liked: [first], picked: [], tally: { played: 2, matches: 1 } });
});

test('a pause ends when both say so; whoever stays away calls the round off', () => {
  const room = dealt('thisthat');
  room.say('A', 'tg', { a: 'pick', v: 0, i: 0 });
  room.say('B', 'pause');
  // Sent during the pause, so B isn't locked in afterwards.
  room.say('B', 'tg', { a: 'pick', v: 0, i: 0 });
  room.say('A', 'resume');
  // One `resume` isn't enough, and A's pick has outlived the pause.
  expect(room.sees('B')).toMatchObject({ phase: 'paused', pausedFrom: 'together', pausedBy: 'B', tg: { step: 'pick', locked: [true, false] } });
  room.say('B', 'resume');
  expect(room.state.phase).toBe('together');
  room.say('B', 'tg', { a: 'pick', v: 0, i: 0 });
  // Both picked 0 on the one card they played, so it counts as played and as a match even though
  // the round is called off.
  expect(coupleRoom.calledOff!(room.state, 'B')).toMatchObject({ phase: 'lobby', notice: 'timeout:B', tg: null, tally: { played: 1, matches: 1 } });
});

test('the safe word stops the board of sealed dares, which is as it was afterwards', () => {
  const room = dealt('cups');
  for (const who of ['A', 'B']) room.say(who, 'sealDone');
  room.say('A', 'open', { k: 4, board: 0 });
  room.say('B', 'pause');
  // The board takes nothing while the round is paused.
  room.say('A', 'open', { k: 2, board: 0 });
  for (const who of ['A', 'B']) room.say(who, 'resume');
  expect(room.sees('A')).toMatchObject({ phase: 'result', duo: { result: { opened: [4] } } });
  const before = room.state;
  // The very same state object comes back, so a dare opened twice isn't counted twice.
  expect(room.say('B', 'open', { k: 4, board: 0 })).toBe(before);
  room.say('A', 'pause');
  expect(room.say('A', 'end')).toMatchObject({ phase: 'over', tally: { played: 1 } });
});
