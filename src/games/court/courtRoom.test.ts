/*
 * Plays scenes of a trial through courtRoom at a simulated table and looks at what one person
 * sees, what was told to the table and how long the phase still lasts. A scene begins with a as
 * judge: a files, the accused answers with consent, and next from the judge steps through
 * evidence, defense and statement to the vote. The room drops many frames that come in the wrong
 * phase or from the wrong person without an error, so the order of the plays matters.
 */
import { dealTable } from '../rooms/dealTable';
import { courtRoom } from './courtRoom';

test('when the judge leaves, whoever joins the bench gets cards, and the new judge lays theirs down', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' }, 'abcde');
  game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target: 'b' });
  game.play('consent', 'b', { ok: true });
  game.goes('a');
  const { judge, prosecutors } = game.see('b').roles;
  // handsFor lays the cards already held over newly dealt ones and empties the judge's hand last.
  expect([game.see(judge).myHand, game.see(prosecutors[0]).myHand.length]).toEqual([[], 2]);
});

test('whoever says no to a trial isn’t told about themselves by name', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' });
  game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target: 'b' });
  game.play('consent', 'b', { ok: false });
  // The view puts "You" for the name only for whoever is last in declined.
  expect(['b', 'c'].map((who) => game.see(who).notice)).toEqual(['You said no. Then who was it?', 'B said no. Then who was it?']);
});

test('the gavel moves on past a dead phone', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' }, 'abcd');
  game.drops('b');
  // After the third no, nobody is left to accuse. The search for a judge starts behind a, passes
  // b, who is away, and stops at c.
  for (const target of 'bcd') {
    game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target });
    game.play('consent', target, { ok: false });
  }
  expect(game.see('a').judge).toBe('c');
});

test('what no chat would carry is said in no court', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' });
  const file = (text: string) => game.play('file', 'a', { caseId: null, text, target: 'b' });
  expect(() => file('Is a gandu')).toThrow('community rules');
  file('Ate the last momo');
  game.play('consent', 'b', { ok: true });
  for (const _ of ['evidence', 'defense']) game.play('next', 'a');
  expect(() => game.play('statement', 'b', { text: 'You gandu' })).toThrow('community rules');
});

test('last words that the judge cut short reach the jury while it votes', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' });
  game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target: 'b' });
  game.play('consent', 'b', { ok: true });
  for (const _ of ['evidence', 'defense', 'statement']) game.play('next', 'a');
  game.play('statement', 'b', { text: 'I was hungry' });
  // Changes nothing, as the accused has one statement only.
  game.play('statement', 'b', { text: 'And thirsty' });
  expect(game.see('c')).toMatchObject({ phase: 'vote', statement: 'I was hungry' });
});

test('a thumb that never rests throws no faster than a hand', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' });
  game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target: 'b' });
  game.play('consent', 'b', { ok: true });
  // The throws come at 0, 50, up to 950 ms. Two that count lie at least 150 ms apart, which leaves
  // 0, 150, 300, 450, 600, 750 and 900: seven.
  for (let i = 0; i < 20; i += 1) {
    game.play('throw', 'c', { e: 'tomato' });
    game.wait(50);
  }
  expect(game.told.filter(({ type }) => type === 'throw')).toHaveLength(7);
});

test('when the only one left to accuse leaves, a new judge may ask everybody again', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' }, 'abcde');
  for (const target of 'bcde') {
    game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target });
    // Summoned without an answer, e then leaves, which counts as a refusal and uses up the last
    // suspect.
    if (target !== 'e') game.play('consent', target, { ok: false });
  }
  game.goes('e');
  expect(game.see('b')).toMatchObject({ phase: 'filing', judge: 'b', declined: [], notice: expect.stringContaining('new judge') });
});

test('nobody waits for whoever has left the trial, or whose phone is dead', () => {
  const open = (people: string) => {
    const game = dealTable(courtRoom, undefined, { channelId: 'g' }, people);
    game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target: 'b' });
    return game;
  };
  const left = (game: ReturnType<typeof open>) => game.state().endsAt - game.now();

  const trial = open('abcde');
  trial.play('consent', 'b', { ok: true });
  const { prosecutors, defenders } = trial.see('a').roles;
  // The accused, left without a defender, takes over the defence with two cards of their own.
  trial.goes(defenders[0]);
  expect(trial.see('b')).toMatchObject({ roles: { defenders: [] }, myHand: [expect.any(String), expect.any(String)] });
  // No prosecutor with cards is left, so evidence is cut to the eight seconds for reading cards.
  trial.goes(prosecutors[0]);
  expect(left(trial)).toBe(8000);

  for (const way of ['drops', 'goes'] as const) {
    const vote = open('abcdef');
    vote.play('consent', 'b', { ok: true });
    for (const _ of ['evidence', 'defense', 'statement']) vote.play('next', 'a');
    const voters: string[] = 'abcdef'.split('').filter((id) => vote.see(id).canVote);
    for (const id of voters.slice(1)) vote.play('vote', id, { guilty: true, meter: 3 });
    expect(left(vote)).toBe(30_000);
    // Only this vote is missing. Either way the court checks again whom it awaits, and cuts the
    // rest to four seconds.
    vote[way](voters[0]!);
    expect(left(vote)).toBe(4000);
    // Once no juror is left at the table, the jury is emptied and the judge may vote.
    for (const id of voters) vote.goes(id);
    expect(vote.see('a').canVote).toBe(true);
  }
});

test('the vote waits for whoever has come late and may vote', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' });
  game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target: 'b' });
  game.play('consent', 'b', { ok: true });
  // Comes after the roles were dealt, so the vote has to count them through the watchers.
  game.watches('late');
  for (const _ of ['evidence', 'defense', 'statement']) game.play('next', 'a');
  const vote = (who: string) => {
    game.play('vote', who, { guilty: true, meter: 3 });
    return game.state().endsAt - game.now();
  };
  expect([vote('a'), vote('late')]).toEqual([30_000, 4000]);
});

test('cards of phones that were dead before the trial keep nobody waiting', () => {
  const game = dealTable(courtRoom, undefined, { channelId: 'g' }, 'abcd');
  game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target: 'b' });
  for (const id of 'cd') game.drops(id);
  game.play('consent', 'b', { ok: true });
  // Opening the trial doesn't look at who is away; this tick does. With a as judge and b accused,
  // only c and d can be prosecutors.
  game.tick();
  expect(game.see('a')).toMatchObject({ phase: 'evidence', phaseEndsAt: game.now() + 8000 });
});

test('a judge always has somebody to accuse, and time to do it', () => {
  const refused = (people: string) => {
    const game = dealTable(courtRoom, undefined, { channelId: 'g' }, people);
    // Everybody between the judge and the last one says no, which leaves one person to accuse. The
    // wait then uses 25 of the 30 seconds for filing.
    for (const target of people.slice(1, -1)) {
      game.play('file', 'a', { caseId: null, text: 'Ate the last momo', target });
      game.play('consent', target, { ok: false });
    }
    game.wait(25_000);
    return game;
  };
  const last = refused('abcd');
  last.goes('d');
  expect(last.see('b')).toMatchObject({ phase: 'filing', judge: 'b', declined: [] });

  const judge = refused('acdb');
  // The list of refusals stays, since b can still be accused. Filing starts afresh; otherwise c
  // would have five seconds.
  judge.goes('a');
  expect(judge.see('c')).toMatchObject({ phase: 'filing', judge: 'c', declined: ['c', 'd'], phaseEndsAt: judge.now() + 30_000 });
});
