/*
 * Plays the five chit modes against their room rules, with no screen or network in between.
 * dealTable seats one player per letter and returns a game that is driven by play, tick, goes,
 * comes and drops. What the room holds is read through state(), what a single player is shown
 * through see(id). The tests don't count on a certain deal: they look up who holds a role, or
 * write a hand straight into the state. Order matters within a test, since each call acts on the
 * phase the one before it left behind.
 */
import { dealTable } from '../rooms/dealTable';
import house from './content/chits.json';
import themes from './content/chitThemes.json';
import { pairsRoom } from './rules/pairsRoom';
import { reelRoom } from './rules/reelRoom';
import { kqtpRoom, sitaRamaRoom } from './rules/rolesRoom';
import { slapRoom } from './rules/slapRoom';

const chits = { ...house, themes };
/**
 * One round keeps a game short; tests that need a later deal override `rounds`.
 */
const SETTINGS = { rounds: 1, theme: 'food' };

test.each([
  ['King Queen Thief Police', kqtpRoom, 'Police', 'Thief', 500],
  ['Sita Rama', sitaRamaRoom, 'Rama', 'Sita', 1000],
])('%s: who is found has nothing, who is not takes the points of the seeker', (_, rules, seeker, hidden, prize) => {
  // Both outcomes get a fresh game, because a guess settles its round.
  for (const isRight of [true, false]) {
    const game = dealTable(rules, chits, SETTINGS, 'abcd');
    const roles: Record<string, string> = game.state().roles;
    const has = (role: string) => Object.keys(roles).find((id) => roles[id] === role)!;
    // One of the two players who neither seek nor hide, which makes them both a bystander and a
    // wrong answer.
    const other = Object.keys(roles).find((id) => ![seeker, hidden].includes(roles[id]!))!;
    // A bystander is shown two roles only: the public seeker and their own.
    expect(Object.keys(game.see(other).roles).toSorted()).toEqual([has(seeker), other].toSorted());
    game.tick();
    // This guess names the right player but comes from a bystander. If it counted, the round with
    // the wrong guess would end as correct.
    game.play('guess', other, { target: has(hidden) });
    game.play('guess', has(seeker), { target: isRight ? has(hidden) : other });
    // The prize moves as a whole: with the Police it is 500 to 0 when right and 0 to 500 when
    // wrong.
    expect(game.see(other).last).toMatchObject({
      correct: isRight,
      deltas: { [has(seeker)]: isRight ? prize : 0, [has(hidden)]: isRight ? 0 : prize },
    });
  }
});

test('whoever runs from the Police is caught', () => {
  const game = dealTable(kqtpRoom, chits, SETTINGS, 'abcde');
  const has = (role: string) => Object.entries(game.state().roles).find(([, own]) => own === role)![0];
  const police = has('Police');
  game.tick();
  // No guess is played: the Thief's leaving alone has to close the round in favour of the Police.
  game.goes(has('Thief'));
  expect(game.see(police).last).toMatchObject({ correct: true, deltas: { [police]: 500 } });
});

test('once their Thief has run, a table accuses nobody while the other one thinks', () => {
  const game = dealTable(kqtpRoom, chits, SETTINGS, 'abcdefgh');
  const { roles, tables } = game.state();
  // Both tables have a Police, a Thief and a Queen, so the search stays within the ids of the
  // first table.
  const [police, thief, queen] = ['Police', 'Thief', 'Queen'].map((role) => tables[0].ids.find((id: string) => roles[id] === role)) as [string, string, string];
  game.tick();
  game.goes(thief);
  // Table 0 is locked, yet the round goes on because the second table hasn't answered.
  expect(game.see(police)).toMatchObject({ locked: [0], fled: true });
  // A guess after the lock has to be dropped; otherwise the target below would be the Queen
  // instead of null.
  game.play('guess', police, { target: queen });
  game.tick();
  expect(game.see(police).last).toMatchObject({ correct: true, target: null, deltas: { [police]: 500 } });
});

test('whoever leaves a round and comes back holds no chit until the next one', () => {
  const game = dealTable(kqtpRoom, chits, SETTINGS, 'abcdef');
  const queen = Object.entries(game.state().roles).find(([, role]) => role === 'Queen')![0];
  game.tick();
  game.goes(queen);
  game.comes(queen);
  // Only the public role is left. A chit still held would show up here as a second entry, 'Queen'.
  expect(Object.values(game.see(queen).roles)).toEqual(['Police']);
});

test.each([
  ['King Queen Thief Police', kqtpRoom],
  ['4 Chits', slapRoom],
])('%s: whoever came after the last chits were dealt has no place in the end', (_, rules) => {
  const game = dealTable(rules, chits, { ...SETTINGS, rounds: 2 }, 'abcd');
  // Sorted, so that only who is placed counts and not in which order.
  const placed = () => rules.scores(game.state()).map(({ id }) => id).toSorted().join('');
  game.comes('e');
  expect(placed()).toBe('abcd');
  // Ticks on to the second deal, which takes in `e`. `f` comes after it, and with two rounds no
  // further deal follows.
  while (game.state().round < 2) game.tick();
  game.comes('f');
  expect(placed()).toBe('abcde');
});

test('nobody waits for a Police whose phone is dead', () => {
  const game = dealTable(kqtpRoom, chits, { ...SETTINGS, rounds: 12 }, 'abcd');
  // A dropped phone is not the same as leaving, which the other tests do with `goes`.
  for (const id of 'bcd') game.drops(id);
  const seekers: string[] = [];
  while (game.state().phase !== 'final') {
    game.tick();
    if (game.state().phase === 'peek') seekers.push(game.see('a').guesser);
  }
  // Eleven and not twelve: the first round was dealt before the loop, which ticks before it looks,
  // so it records rounds 2 to 12.
  expect(seekers).toEqual(Array.from({ length: 11 }, () => 'a'));
});

test('eight players sit at two tables, each with its Police and Thief', () => {
  const game = dealTable(kqtpRoom, chits, SETTINGS, 'abcdefgh');
  // A player sees tables as plain lists of ids, while the state keeps each list under `ids`.
  const { tables, guessers } = game.see('a');
  expect([tables.map((ids: string[]) => ids.length), guessers.length]).toEqual([[4, 4], 2]);
});

test('4 Chits: chits go round, only four alike count, the slowest hand loses', () => {
  // With no letters given, the table has the three players a, b and c.
  const game = dealTable(slapRoom, chits, SETTINGS);
  // The chits of all hands in one sorted list, which stays equal as long as chits only change
  // hands and none is lost or doubled.
  const all = () => Object.values<string[]>(game.state().hands).flat().toSorted();
  const before = all();
  // A slap without four alike. It doesn't end the round, but it is remembered and costs points
  // below.
  game.play('slap', 'c');
  for (const id of ['a', 'b', 'c']) game.play('pass', id, { chit: 0 });
  // Three picks make one pass: the chits move on together once everybody has chosen.
  expect([game.see('a').passes, all()]).toEqual([1, before]);
  game.state().hands.c = ['x', 'x', 'x', 'x'];
  for (const id of ['c', 'a', 'b']) game.play('slap', id);
  // `c` calls first for 100 and loses 50 for the false slap, which leaves 50. `a` is second with
  // 50, and `b`, the last, gets nothing.
  expect(game.see('a').last).toMatchObject({ caller: 'c', loser: 'b', falseSlaps: ['c'], deltas: { a: 50, b: 0, c: 50 } });
});

test('4 Chits: a slap that crosses the first one on its way still counts', () => {
  const game = dealTable(slapRoom, chits, SETTINGS);
  // Read before the slap, to prove that calling it doesn't raise the turn. A second slap already
  // on its way still names the old one and would be dropped.
  const { turn } = game.state();
  game.state().hands.a = ['x', 'x', 'x', 'x'];
  game.play('slap', 'a');
  // The room drops a tap that names another turn.
  expect(game.state()).toMatchObject({ phase: 'slap', turn });
});

test('4 Chits: whoever leaves when the slap is called takes nothing from the others', () => {
  const game = dealTable(slapRoom, chits, SETTINGS, 'abcd');
  game.state().hands.a = ['x', 'x', 'x', 'x'];
  for (const id of ['a', 'b']) game.play('slap', id);
  // `c` and `d` have yet to slap. With `d` gone, `c` is the slowest of those who stayed, and `a`
  // and `b` keep their 100 and 50.
  game.goes('d');
  game.tick();
  expect(game.see('a').last).toMatchObject({ caller: 'a', loser: 'c', deltas: { a: 100, b: 50, c: 0 } });
});

test('4 Chits: whoever comes back has their points, and holds up nobody until they are dealt in', () => {
  const game = dealTable(slapRoom, chits, { ...SETTINGS, rounds: 2 }, 'abcd');
  game.state().hands.a = ['x', 'x', 'x', 'x'];
  // The order of the letters is the order of the slaps: `d` comes second and earns the 50 looked
  // for below.
  for (const id of 'adbc') game.play('slap', id);
  game.goes('d');
  // The second round is dealt while `d` is away, hence three hands and none for `d`.
  game.tick();
  game.comes('d');
  expect(game.see('d')).toMatchObject({ hand: null, dealt: 3, players: [{ id: 'a' }, { id: 'b' }, { id: 'c' }, { id: 'd', score: 50 }] });
  // Nobody waits for the hand that they don't have.
  for (const id of 'abc') game.play('pass', id, { chit: 0 });
  // Three picks complete the pass although four players are seated.
  expect(game.see('a').passes).toBe(1);
});

test('4 Chits: whoever comes late and goes again leaves all hands as they are', () => {
  const game = dealTable(slapRoom, chits, SETTINGS);
  const { hands } = game.state();
  game.comes('d');
  game.goes('d');
  // Compares identity, not content: the hands must not even be rebuilt when somebody without one
  // leaves.
  expect(game.state().hands).toBe(hands);
});

test('4 Chits: whoever comes for the next game takes no place from somebody who has less than nothing', () => {
  const game = dealTable(slapRoom, chits, SETTINGS);
  game.play('slap', 'c');
  game.comes('d');
  while (game.state().phase !== 'final') game.tick();
  // `c` has -50 from the false slap. Were the newcomer `d` ranked as well, with nothing won or
  // lost, `c` would slip to fourth.
  expect(game.see('c').players.find(({ id }: { id: string }) => id === 'c')).toMatchObject({ score: -50, rank: 3 });
});

test('Ramayana Pairs: what one misses, the others may steal once', () => {
  const game = dealTable(pairsRoom, chits, { ...SETTINGS, rounds: 12 });
  // Draws until a miss opens a steal. The bound of 40 keeps the test from hanging if the phase
  // never changes.
  for (let i = 0; i < 40 && game.state().phase === 'draw'; i += 1) game.play('draw', game.state().drawer);
  const { steal } = game.see('a').jodi;
  expect(steal.options).toHaveLength(4);
  // The name drawn by mistake is known to be wrong, so it isn't offered again.
  expect(steal.options).not.toContain(steal.right);
  const [first, second] = ['a', 'b', 'c'].filter((id) => id !== steal.drawer) as [string, string];
  const partner = chits.pairs.find(({ left }) => left === steal.left)!.right;
  // The drawer has had their chance, so even the right name must not count.
  game.play('steal', steal.drawer, { name: partner });
  game.play('steal', first, { name: steal.options.find((name: string) => name !== partner) });
  // The first thief has used up their one try with a wrong name. This right one is ignored, which
  // leaves the steal to the second.
  game.play('steal', first, { name: partner });
  game.play('steal', second, { name: partner });
  expect(game.see('a').jodi.last).toMatchObject({ stealBy: second, partner, points: 50 });
});

test('Ramayana Pairs: a steal outlasts the one who missed, and whoever comes back has one turn a round', () => {
  const game = dealTable(pairsRoom, chits, { ...SETTINGS, rounds: 12 });
  for (let i = 0; i < 40 && game.state().phase === 'draw'; i += 1) game.play('draw', game.state().drawer);
  const { drawer } = game.state();
  game.goes(drawer);
  expect(game.state().phase).toBe('steal');
  game.comes(drawer);
  // A returning drawer must be in the order once; a second entry would give them two turns in a
  // round.
  expect(game.state().order.toSorted()).toEqual(['a', 'b', 'c']);
});

test('Ramayana Pairs: the last pair is seen before the result', () => {
  const game = dealTable(pairsRoom, chits, SETTINGS);
  while (['draw', 'steal'].includes(game.state().phase)) game.tick();
  // Arrays are matched in full here, so `found` has to hold exactly one name, the left one of the
  // last pair.
  expect(game.state()).toMatchObject({ phase: 'reveal', found: [game.see('a').jodi.last.left] });
  game.tick();
  expect(game.state().phase).toBe('final');
});

test('Chit Dare Reel: nobody performs their own chit, and the room decides what it was worth', () => {
  const game = dealTable(reelRoom, chits, SETTINGS);
  for (const id of ['a', 'b', 'c']) game.play('prompt', id, { kind: 'act', text: `Chit of ${id}` });
  const { performer } = game.see('a').mayhem;
  game.play('stop', performer);
  expect(game.see('a').mayhem.current.text).not.toBe(`Chit of ${performer}`);
  game.play('done', performer);
  // The two who didn't perform give 4 and 5, so the average is 4.5, worth 90 points.
  for (const [i, id] of ['a', 'b', 'c'].filter((id) => id !== performer).entries()) game.play('spice', id, { v: 4 + i });
  expect(game.see('a').mayhem.last).toMatchObject({ performer, avg: 4.5, points: 90, count: 2 });
});

test('Chit Dare Reel: whoever has left is counted neither among the chits nor among the votes', () => {
  const game = dealTable(reelRoom, chits, SETTINGS, 'abcdef');
  game.play('prompt', 'f', { kind: 'act', text: 'Chit of f' });
  game.goes('f');
  expect(game.see('a').mayhem.submitted).toEqual([]);
  // Ends the writing without a chit from anybody still in the room; the reel has a performer all
  // the same.
  game.tick();
  const { performer } = game.see('a').mayhem;
  game.play('stop', performer);
  game.play('done', performer);
  const rater = ['a', 'b'].find((id) => id !== performer)!;
  game.play('spice', rater, { v: 5 });
  game.goes(rater);
  // The rater vanishes from the list of who voted, but the 5 they gave still makes up the result
  // below.
  expect(game.see(performer).mayhem.voted).toEqual([]);
  game.tick();
  expect(game.see(performer).mayhem.last).toMatchObject({ avg: 5, count: 1 });
});

test('Chit Dare Reel: a dead phone keeps nobody waiting for its chit', () => {
  const game = dealTable(reelRoom, chits, SETTINGS);
  for (const id of 'ab') game.play('prompt', id, { kind: 'act', text: `Chit of ${id}` });
  game.drops('c');
  // Reached without a tick: the drop itself has to notice that nobody else is left to wait for.
  expect(game.state().phase).toBe('spin');
});

test('Chit Dare Reel: whoever has dropped out is up last', () => {
  const game = dealTable(reelRoom, chits, SETTINGS);
  for (const id of 'abc') game.play('prompt', id, { kind: 'act', text: `Chit of ${id}` });
  const { performer } = game.see('a').mayhem;
  // Drops the very player who is up, so that their turn has to move behind the other two.
  game.drops(performer);
  const performed: string[] = [];
  while (game.state().phase !== 'final') {
    game.tick();
    if (game.state().phase === 'perform') performed.push(game.see('a').mayhem.performer);
  }
  // Nobody is skipped or doubled, and the dropped player comes last.
  expect([performed.toSorted().join(''), performed.at(-1)]).toEqual(['abc', performer]);
});

test('Chit Dare Reel: whoever comes late still has a turn, and leaving the result makes nobody its MVP', () => {
  const game = dealTable(reelRoom, chits, SETTINGS);
  for (const id of 'abc') game.play('prompt', id, { kind: 'act', text: `Chit of ${id}` });
  game.comes('d');
  const performed: string[] = [];
  // One lap is one whole turn: stop, perform, rate, move on.
  while (game.state().phase !== 'final') {
    const { performer } = game.see('a').mayhem;
    performed.push(performer);
    game.play('stop', performer);
    game.play('done', performer);
    for (const id of 'abcd') game.play('spice', id, { v: 5 });
    game.tick();
    // Out and in again: that was their turn.
    if (performed.length > 1) continue;
    // Only the first performer leaves and returns. A second turn for them would show as a doubled
    // letter in the list below.
    game.goes(performer);
    game.comes(performer);
  }
  expect([performed.toSorted().join(''), performed.at(-1)]).toEqual(['abcd', 'd']);
  for (const id of 'bcd') game.goes(id);
  // Every vote was a 5, so nobody stood out. `a`, now alone in the result, must not become MVP
  // just by staying.
  expect(game.see('a').mayhem.mvp).toBeNull();
});

test('Chit Dare Reel: the MVP stays it for the others after going home', () => {
  const game = dealTable(reelRoom, chits, SETTINGS);
  for (const id of 'abc') game.play('prompt', id, { kind: 'act', text: `Chit of ${id}` });
  while (game.state().phase !== 'final') {
    const { performer } = game.see('a').mayhem;
    game.play('stop', performer);
    game.play('done', performer);
    // Only the turn of `c` is rated 5 and the others 1, which makes the MVP certain whatever the
    // order of turns.
    for (const id of 'abc') game.play('spice', id, { v: performer === 'c' ? 5 : 1 });
    game.tick();
  }
  game.goes('c');
  expect(game.see('a').mayhem.mvp).toBe('c');
});
