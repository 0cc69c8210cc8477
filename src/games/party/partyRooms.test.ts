/*
 * Plays matches of the party games from the first frame to the score. `dealTable` seats the
 * players `a`, `b` and `c`; `play` sends a frame for one of them, `see` gives that player's view,
 * and `told` collects the messages sent beside the state. `tick` lets the next deadline pass, so a
 * test steps through the phases by hand, while `comes`, `goes` and `drops` change who is there.
 * The steps of a test build on each other, so their order matters.
 */
import { dealTable } from '../rooms/dealTable';
import { TOP10_SEED } from '../top-ten/topTenSeed';
import { bombRoom } from './bomb/bombRoom';
import titles from './content/titles.json';
import { doodleRoom } from './doodle/doodleRoom';
import { imposterRoom } from './imposter/imposterRoom';
import { hiddenIn, maskOf, speedPoints } from './letterHints';
import { npatRoom } from './npat/npatRoom';
import { topTenRoom } from './topten/topTenRoom';
import { judgeTitle, type LiteralTitle } from './transify/transifyRules';
import { transifyRoom } from './transify/transifyRoom';

test('Name Place Animal Thing: the same word is worth half, blanks and fakes nothing', () => {
  const game = dealTable(npatRoom, {}, { rounds: 1, secs: 45 });
  const { letter } = game.see('a').npat;
  // The words are built from the drawn letter, which differs from match to match, so that they
  // pass the first-letter rule.
  const words = (thing: string) => ({ name: `${letter}mi`, place: `${letter}-town`, animal: `${letter}bc`, thing });
  game.play('stop', 'a', { answers: words(`${letter}one`) });
  // The clock starts at 1000, so the first STOP cuts the deadline from 46000 to 1000 + 5000. The
  // words of `a` stay hidden from `b`.
  expect(game.see('b')).toMatchObject({ endsAt: 6000, npat: { stopBy: 'a', answers: null, mine: {} } });
  // The name differs from that of `a` in case and a blank only and still counts as the same. The
  // animal begins with a digit, so it is out without a single flag.
  game.play('answers', 'b', { answers: { ...words(`${letter}two`), name: `${letter.toLowerCase()} MI`, animal: '1bc' } });
  // `c` has sent nothing, so the vote has to wait for the deadline.
  game.tick();
  // Two flags from two others are more than half, so the thing of `a` falls. The single flag
  // against `b` in the next step is just half, and that word stands.
  for (const who of ['b', 'c']) game.play('flag', who, { id: 'a', cat: 'thing', on: true });
  game.play('flag', 'a', { id: 'b', cat: 'thing', on: true });
  // The last of the three brings on the score without a tick.
  for (const who of ['a', 'b', 'c']) game.play('votesDone', who);
  const { results, gained } = game.see('c').npat;
  // The animal of `a` is worth the full 10, because the one `b` wrote doesn't stand and so can't
  // share it.
  expect(results.a).toMatchObject({ name: { pts: 5 }, place: { pts: 5 }, animal: { pts: 10 }, thing: { status: 'invalid' } });
  expect(results.b).toMatchObject({ name: { status: 'shared' }, animal: { pts: 0 }, thing: { status: 'unique' } });
  // For `a` that is 5 + 5 + 10 + 0, and for `b` 5 + 5 + 0 + 10.
  expect(gained).toEqual({ a: 20, b: 20, c: 0 });
  // The only round is over, so the score gives way to the end instead of a new letter.
  game.tick();
  expect(game.state().phase).toBe('final');
});

test.each([
  ['name', 'Pooja/Puja Pawan/Pavan Ishwar/Iswar Kavitha/Kavita Vimala/Vimla Rachana/Rachna', 'Raza/Raja Anaya/Anya Shona/Sona Tejas/Teja Rohan/Rohit'],
  ['place', 'Jammu/Jamu Dewas/Devas Lonavala/Lonavla Shimla/Simla Nashik/Nasik', 'Muthur/Muttur Kanpur/Kannur Raipur/Rampur Nagpur/Nagaur Salem/Selam'],
  ['animal', 'Neelgai/Nilgai Snake/Snakes Butterfly/Butterflies Fox/Foxes', 'Goat/Gnat Cat/Cow Monkey/Mongoose Rat/Rabbit'],
  [
    'thing',
    'Tawa/Tava Thaali/Thali Peeti/Piti Jhoola/Jhula Umbrella/Umbrela Battery/Batery mobile/Mobile_phone Television/TV Shoe/Shoes Box/Boxes',
    'Paan/Pan Teen/Tin Gadda/Gada Tower/Tover Locker/Locket Racket/Rocket Slipper/Sleeper Dessert/Desert Shutter/Shooter Glass/Glasses Can/Cane Mobile/Mobile_charger',
  ],
] as const)('Name Place Animal Thing: a %s in two spellings is one, and others are two', (cat, same, different) => {
  // Lets `a` and `b` play the two spellings against each other and returns what `a` got: 5 if they
  // are one word, 10 if they are two.
  const pointsFor = (pair: string) => {
    const [one, other] = pair.replace('_', ' ').split('/');
    const game = dealTable(npatRoom, {}, { rounds: 1, secs: 45 });
    // Replaces the drawn letter by the first one of the pair, since a word with another letter
    // would score 0.
    game.state().letters = [one![0]!.toUpperCase()];
    // STOP is refused unless all four categories are filled, so the other three get a filler.
    const others = { name: 'x', place: 'x', animal: 'x', thing: 'x' };
    // The word of `c` fails the first-letter rule, so it can't share with the pair. With the third
    // STOP everybody is in, and the vote begins.
    for (const [who, word] of [['a', one], ['b', other], ['c', 'xyz']]) game.play('stop', who!, { answers: { ...others, [cat]: word } });
    for (const who of ['a', 'b', 'c']) game.play('votesDone', who);
    return game.see('a').npat.results.a[cat].pts;
  };
  // Keeping each pair beside its points shows in the error which one went wrong.
  expect(same.split(' ').map((pair) => [pair, pointsFor(pair)])).toEqual(same.split(' ').map((pair) => [pair, 5]));
  expect(different.split(' ').map((pair) => [pair, pointsFor(pair)])).toEqual(different.split(' ').map((pair) => [pair, 10]));
});

test('Name Place Animal Thing: who has left calls nothing a fake, and counts among nobody', () => {
  const game = dealTable(npatRoom, {}, { rounds: 1, secs: 45 });
  const { letter } = game.see('a').npat;
  // `b` sends no STOP, so the round is still open when people come and go below.
  for (const who of ['a', 'c']) game.play('stop', who, { answers: { name: `${letter}${who}`, place: `${letter}b`, animal: `${letter}c`, thing: `${letter}d` } });
  game.comes('d');
  game.goes('c');
  // `c` was finished too, but a player who left is no longer listed.
  expect(game.see('b').npat.done).toEqual(['a']);
  game.tick();
  // With only `a` and `b` left at the end, this one flag would be enough to sink the name (2 > 1)
  // if it still counted.
  game.play('flag', 'd', { id: 'a', cat: 'name', on: true });
  game.goes('d');
  expect(game.see('b').npat.flags['a|name']).toBeFalsy();
  for (const who of ['a', 'b']) game.play('votesDone', who);
  // Unique shows both that the flag of `d` has lapsed and that the word was judged among those who
  // stayed.
  expect(game.see('b').npat.results.a.name).toMatchObject({ status: 'unique' });
});

describe('Imposter', () => {
  // Plays a match up to the vote, checking on the way which clues are refused, and returns who is
  // the imposter and who isn't.
  const toVote = () => {
    const game = dealTable(imposterRoom, [{ theme: 'food', a: 'Samosa', b: 'Kachori' }], { rounds: 1, secs: 20 });
    const speak = (text: string) => game.play('clue', game.see('a').imp.speaker, { text });
    expect(() => speak('two words')).toThrow('One word only.');
    // Read from the speaker's own view, because the imposter has another word than the rest.
    const secret = game.see(game.see('a').imp.speaker).imp.word;
    // Neither capitals nor an ending tacked on hide the secret.
    for (const clue of [secret.toUpperCase(), `${secret}wala`]) expect(() => speak(clue)).toThrow('That is your word');
    // Six clues are two laps of three players, after which the vote opens. The refused ones before
    // used up no turn.
    for (const text of ['one', 'two', 'three', 'four', 'five', 'six']) speak(text);
    const imposter = game.state().imposterId as string;
    return { game, imposter, crew: ['a', 'b', 'c'].filter((id) => id !== imposter) as [string, string] };
  };

  test('a clue that only begins like a short word of the secret tells nothing', () => {
    const game = dealTable(imposterRoom, [{ theme: 'people', a: 'Bus driver', b: 'Bus conductor' }], { rounds: 1, secs: 20 });
    // Busy begins with Bus, a word of both secrets, so it must pass whoever speaks first.
    game.play('clue', game.see('a').imp.speaker, { text: 'Busy' });
    expect(game.state().clues).toHaveLength(1);
  });

  test('whoever points at the imposter wins 100', () => {
    const { game, imposter, crew } = toVote();
    expect(game.see(imposter).imp.word).not.toBe(game.see(crew[0]).imp.word);
    for (const who of crew) game.play('vote', who, { id: imposter });
    // The imposter's own vote makes it two to one, and as the last one it ends the vote without a
    // tick.
    game.play('vote', imposter, { id: crew[0] });
    expect(game.see('a').imp.result).toMatchObject({ caught: true, gained: { [crew[0]]: 100, [crew[1]]: 100 } });
  });

  test('in a tie the imposter gets away', () => {
    const { game, imposter, crew } = toVote();
    // One vote each for the imposter and for `crew[0]`. The imposter doesn't vote, so the tick has
    // to close the vote on a tie.
    game.play('vote', crew[0], { id: imposter });
    game.play('vote', crew[1], { id: crew[0] });
    game.tick();
    expect(game.see('a').imp.result).toMatchObject({ caught: false, gained: { [imposter]: 200 } });
  });

  test('an imposter who leaves ends the game, and nobody scores', () => {
    const { game, imposter, crew } = toVote();
    // No tick follows: leaving alone has to bring the result.
    game.goes(imposter);
    expect(game.state()).toMatchObject({ phase: 'result', score: { [crew[0]]: 0, [crew[1]]: 0 } });
  });

  test('two who are left have nobody to point at but each other, and nobody scores', () => {
    const { game, imposter, crew } = toVote();
    // Here it is one of the crew who goes, which leaves the imposter with a single opponent.
    game.goes(crew[0]);
    expect(game.state()).toMatchObject({ phase: 'result', score: { [imposter]: 0, [crew[1]]: 0 } });
  });

  test('whoever came after the last words were dealt has no place in the end', () => {
    const { game } = toVote();
    // `d` arrives when the clues are over and has had no word in this match.
    game.comes('d');
    game.tick();
    game.tick();
    // Sorted, because the test is about who is in the list and not about their order.
    expect(imposterRoom.scores(game.state()).map(({ id }) => id).toSorted()).toEqual(['a', 'b', 'c']);
    // They sit at the table, and count for the next match.
    expect(game.see('a').players).toHaveLength(4);
  });
});

test('Top 10 Rush: the first finder takes the slot, and the last slot ends the hunt', () => {
  const game = dealTable(topTenRoom, TOP10_SEED, { rounds: 1, secs: 45, ttCat: 'food' });
  const [{ answers, category }] = game.state().lists;
  expect(category).toBe('food');
  game.play('guess', 'a', { text: answers[9].answer });
  // The same answer again, now from `b`, finds the slot taken and opens nothing.
  game.play('guess', 'b', { text: answers[9].answer });
  game.play('guess', 'b', { text: 'qqqqqq' });
  // The claim goes to everybody, while "taken" and "miss" are addressed to `b` alone.
  expect(game.told).toMatchObject([{ type: 'claim', id: 'a', slot: 9 }, { type: 'taken', by: 'A', to: 'b' }, { type: 'miss', to: 'b' }]);
  expect(game.see('b').topten.slots.filter(({ text }: any) => text)).toHaveLength(1);
  // `b` finds the other nine, and the last of them ends the hunt without a tick.
  for (const { answer } of answers.slice(0, 9)) game.play('guess', 'b', { text: answer });
  // One slot against nine puts `b` ahead of `a`, and `c` without any comes last.
  expect(game.see('a')).toMatchObject({ players: [{ id: 'a', rank: 2 }, { id: 'b', rank: 1 }, { id: 'c', rank: 3 }] });
  expect(game.state().phase).toBe('board');
});

describe('Lost in Translation', () => {
  // The number at the end matters: the rows below accept a slip in a word but not a 3 in place of
  // the 2.
  const film = { lang: 'Bollywood', clue: 'The Heart Wants', title: 'Dil Chahta Hai 2', aliases: ['DCH'] };

  test.each([
    ['dil chahta hai 2', 'right'],
    ['Dil Chata Hai 2', 'right'],
    ['dch', 'right'],
    ['chahta', 'close'],
    ['dil chahta hai 3', 'wrong'],
    ['sholay', 'wrong'],
  ])('"%s" is %s', (guess, verdict) => expect(judgeTitle(guess, film)).toBe(verdict));

  test('most films are ones that everybody knows', () => {
    const game = dealTable(transifyRoom, titles, { rounds: 5, secs: 20 });
    // The first, third and fifth are Bollywood, the second is Hollywood, and the fourth may be
    // anything but those two.
    expect(game.state().titles.map(({ lang }: LiteralTitle) => lang)).toEqual(['Bollywood', 'Hollywood', 'Bollywood', expect.not.stringMatching(/^[BH]ollywood/), 'Bollywood']);
  });

  test('blanks make no difference', () => {
    expect(judgeTitle('lage raho munnabhai', { ...film, title: 'Lage Raho Munna Bhai', aliases: [] })).toBe('right');
    // A synonym for one word of the title is near enough to be called close, but it isn't the
    // title.
    expect(judgeTitle('sitare zameen par', { ...film, title: 'Taare Zameen Par', aliases: ['TZP'] })).toBe('close');
    expect(judgeTitle('dil wale dulhania le jayenge', { ...film, title: 'Dilwale Dulhania Le Jayenge', aliases: [] })).toBe('right');
  });

  // `MI` is an alias in each row, so `mi` is right and `my`, one letter off, is not. Three
  // initials are enough for Kung Fu Panda but two aren't for Home Alone, and a title without a
  // number counts as its first part.
  test.each([
    ['KFP', 'Kung Fu Panda', 'right'],
    ['golmaal 1', 'Golmaal', 'right'],
    ['golmaal 3', 'Golmaal', 'wrong'],
    ['ha', 'Home Alone', 'wrong'],
    ['mi', 'Mission: Impossible', 'right'],
    ['my', 'Mission: Impossible', 'wrong'],
  ])('"%s" for %s is %s', (guess, title, verdict) => expect(judgeTitle(guess, { ...film, title, aliases: ['MI'] })).toBe(verdict));

  test('a title written as it sounds is close, and isn’t read out to the others', () =>
    expect(judgeTitle('bade mia chote mia', { ...film, title: 'Bade Miyan Chote Miyan', aliases: ['BMCM'] })).toBe('close'));

  test('letters drop from half-time on, and the fastest get most', () => {
    // The first place that `hiddenIn` lists is the initial D; the other letters and the digit stay
    // blank.
    expect(maskOf(film.title, hiddenIn(film.title).slice(0, 1))).toEqual(['D__', '______', '___', '_']);
    // The share of time left sets the points, from 100 down to 40, and an overrun doesn't push
    // them lower.
    expect([speedPoints(1), speedPoints(0.5), speedPoints(-1)]).toEqual([100, 70, 40]);
    const game = dealTable(transifyRoom, [film], { rounds: 1, secs: 20 });
    const lit = () => game.see('b').transify.mask.join('').replaceAll('_', '').length;
    // 20 seconds from 1000 on have their middle at 11000, so the first deadline, which reveals a
    // letter, lies beyond it.
    expect(game.state().due).toBeGreaterThan(11_000);
    game.play('guess', 'a', { text: 'dch' });
    // Whoever solved it sees the title, and the others must not yet.
    expect([game.see('a').transify.title, game.see('b').transify.title]).toEqual([film.title, null]);
    game.tick();
    // One letter is out, but the end that players see stays at 1000 + 20000: the deadlines for
    // hints are not shown as the end.
    expect([lit(), game.see('b').endsAt]).toEqual([1, 21_000]);
    game.goes('a');
    expect(game.see('b').transify.solved).toEqual([]);
    // Each tick may only reveal another letter, so it goes on until the guessing ends, with 9 as
    // the bound.
    for (let i = 0; i < 9 && game.state().phase === 'guess'; i += 1) game.tick();
    game.comes('d');
    // `a` left after solving, and the 100 points remain in the result.
    expect(game.see('d').transify).toMatchObject({ title: film.title, gained: { a: 100, b: 0, c: 0 } });
    // Whoever comes when the title is out has missed nothing.
    expect(game.see('d').transify.gained).not.toHaveProperty('d');
  });
});

test('Bomb Pass: only a fresh answer passes the bomb on, and the burst spares the others', () => {
  // Spellings after the `|` belong to the same answer, so jilebi and Jalebi are one.
  const deck = { id: 'x', cat: 'Sweets', emoji: '🍬', answers: ['Jalebi|jilebi', 'Ladoo', 'Barfi'] };
  const game = dealTable(bombRoom, [deck], { rounds: 1, secs: 20 });
  const first = game.see('a').bomb.holder;
  game.play('answer', first, { text: 'jilebi' });
  const second = game.see('a').bomb.holder;
  // `first` no longer holds the bomb, so this is dropped without a message: `told` below has just
  // the two replies to `second`.
  game.play('answer', first, { text: 'ladoo' });
  game.play('answer', second, { text: 'Jalebi' });
  game.play('answer', second, { text: 'petrol' });
  expect(game.told).toMatchObject([{ type: 'nope', reason: 'used', to: second }, { type: 'nope', reason: 'unknown' }]);
  // `endsAt` is 0 because the players aren't told when the bomb goes off.
  expect(game.see('a')).toMatchObject({ endsAt: 0, bomb: { passes: 1, holder: second, log: [{ id: first, text: 'jilebi' }], gained: null } });
  // The holder leaves, and the bomb has to move on to somebody who is still there.
  game.goes(second);
  const third = game.see('a').bomb.holder;
  expect(third).not.toBe(second);
  game.tick();
  // Whoever holds it at the burst misses the 25 points for the others.
  expect(game.see('a').bomb).toMatchObject({ boomId: third, gained: expect.not.objectContaining({ [third]: 25 }) });
});

test('Bomb Pass: a dish that no deck lists counts wherever its kind does', () => {
  // Stands in for a list of dishes. `kind` names the wider dish that a deck may hold, and Dal
  // Tadka has none.
  const dishes: Record<string, { id: number; names: string; kind?: string }> = {
    'ragi dosa': { id: -7, names: 'Ragi Dosa', kind: 'Dosa' },
    'kesar kulfi': { id: -8, names: 'Kesar Kulfi', kind: 'Kulfi' },
    'tadka dal': { id: 3, names: 'Dal Tadka' },
  };
  const deck = { id: 'all', cat: 'Dishes', emoji: '🍛', answers: ['Dosa', 'Dal Tadka'], dish: (text: string) => dishes[text] ?? null };
  const game = dealTable(bombRoom, [deck], { rounds: 1, secs: 20 });
  // Ragi dosa counts through its kind, but not twice, and it leaves plain dosa free. Kulfi isn't
  // in the deck. Tadka dal is the listed Dal Tadka, so writing it the other way round afterwards
  // is a repeat.
  const passes = ['ragi dosa', 'ragi dosa', 'kesar kulfi', 'dosa', 'tadka dal', 'dal tadka'].map((text) => {
    game.play('answer', game.see('a').bomb.holder, { text });
    return game.see('a').bomb.passes;
  });
  expect(passes).toEqual([1, 1, 1, 2, 3, 3]);
});

test('Bomb Pass: a name that two people share counts once for each', () => {
  const deck = { id: 'x', cat: 'Cricketers', emoji: '🏏', answers: ['Hardik Pandya', 'Krunal Pandya', 'Brett Lee'] };
  const game = dealTable(bombRoom, [deck], { rounds: 1, secs: 20 });
  // Two entries end in Pandya, so the surname is good for two passes, and the third try is used
  // up.
  for (let i = 0; i < 3; i++) game.play('answer', game.see('a').bomb.holder, { text: 'pandya' });
  expect(game.see('a').bomb.passes).toBe(2);
  expect(game.told).toMatchObject([{ type: 'nope', reason: 'used' }]);
});

test('Bomb Pass: a name counts as thumbs write it', () => {
  const deck = { id: 'all', cat: 'Anything', emoji: '🎲', answers: ['Rock On', 'Saree', 'Idli', 'Page 3', 'Om Shanti Om'] };
  const game = dealTable(bombRoom, [deck], { rounds: 1, secs: 20 });
  // Five of the six pass: without a blank, in another spelling, or by initials. `page4` is
  // refused, since a number has to be exact.
  for (const text of ['page4', 'rockon', 'sari', 'idlee', 'page3', 'oso']) game.play('answer', game.see('a').bomb.holder, { text });
  expect(game.see('a').bomb.passes).toBe(5);
});

test('Bomb Pass: many dogs are a dog, initials leave RRR alone, and what sounds like an answer is none', () => {
  const answers = ['Dog|kutta', 'Run Raja Run', 'RRR', '3 Idiots', 'Christmas|xmas', 'South Africa'];
  // `others` lists a name that is something else, so africa is not taken for a short South Africa.
  const game = dealTable(bombRoom, [{ id: 'all', cat: 'Anything', emoji: '🎲', answers, others: ['Africa'] }], { rounds: 1, secs: 20 });
  // After africa the other five pass. RRR comes before Run Raja Run to show that the initials
  // don't use up the longer title.
  for (const text of ['africa', 'kutte', 'rrr', 'run raja run', 'three idiots', 'x mas']) game.play('answer', game.see('a').bomb.holder, { text });
  expect(game.see('a').bomb.passes).toBe(5);
  expect(game.told).toMatchObject([{ type: 'nope', reason: 'unknown', text: 'africa' }]);
});

describe('Doodle Guess', () => {
  const words = ['Kite', 'Train', 'Moon'].map((w) => [{ w }]);
  // Brings a game to the point where `a` draws Train, checking first that wrong picks are ignored.
  const toDrawing = () => {
    const game = dealTable(doodleRoom, words, { rounds: 1, secs: 60 });
    // Only the one who is to draw sees the choices.
    expect([game.see('a').doodle.choices, game.see('b').doodle.choices]).toEqual([['Kite', 'Train', 'Moon'], []]);
    // `b` isn't the drawer, and Rocket, picked next by `a`, isn't among the choices, so the phase
    // stays as it is.
    game.play('pick', 'b', { word: 'Kite' });
    game.play('pick', 'a', { word: 'Rocket' });
    expect(game.state().phase).toBe('choose');
    game.play('pick', 'a', { word: 'Train' });
    return game;
  };

  test('only the drawer draws, whoever finds the word is paid, and the drawer for each of them', () => {
    const game = toDrawing();
    const s = { id: 1, c: 0, w: 1, p: [1, 1] };
    for (const who of ['a', 'b']) game.play('stroke', who, { s });
    // The second stroke is undone at once, so the `sync` that `c` asks for must hold the first
    // alone.
    game.play('stroke', 'a', { s: { ...s, id: 2 } });
    game.play('undo', 'a');
    game.play('sync', 'c');
    expect(game.told.slice(-2)).toMatchObject([{ type: 'strokes', strokes: [s] }, { to: 'c', strokes: [s] }]);
    // The drawer knows the word, so this guess earns nothing.
    game.play('guess', 'a', { text: 'train' });
    game.play('guess', 'b', { text: 'train' });
    expect([game.see('a'), game.see('b'), game.see('c')].map(({ doodle }) => doodle.word)).toEqual(['Train', 'Train', null]);
    game.play('guess', 'c', { text: 'tran' });
    expect(game.told.at(-1)).toMatchObject({ type: 'close', to: 'c' });
    // Capitals and the exclamation mark don't matter. `c` is the last who was still guessing, so
    // the turn ends at once.
    game.play('guess', 'c', { text: 'TRAIN!' });
    // Both finders get 100, and the drawer 50 for the two of them together.
    expect(game.see('c')).toMatchObject({ endsAt: 8000, doodle: { word: 'Train', gained: { a: 50, b: 100, c: 100 } } });
    // Nobody guesses in the turns that follow, so the scores stay at 50, 100 and 100. The bound of
    // 30 keeps a stuck match from looping for ever.
    for (let i = 0; i < 30 && game.state().phase !== 'final'; i += 1) game.tick();
    // `b` and `c` share the first rank, and `a` comes third, not second.
    expect(game.see('a')).toMatchObject({ round: 3, players: [{ rank: 1 }, { rank: 1 }, { id: 'a', rank: 3 }] });
  });

  test('a drawer who leaves ends the turn, and their other turns go with them', () => {
    const game = toDrawing();
    game.goes('a');
    // The word is shown to the rest as the turn breaks off.
    expect(game.see('b')).toMatchObject({ endsAt: 8000, doodle: { word: 'Train' } });
    game.tick();
    expect(game.see('b').doodle).toMatchObject({ drawerId: 'b', word: null });
    game.goes('c');
    // Both turns that remain in the count have begun: the one `a` broke off and the one `b` has
    // now. The turn of `c` is gone.
    expect(game.see('b').doodle).toMatchObject({ turn: 2, turns: 2 });
  });

  test('everybody draws once, also who drops out before their turn or comes back after it', () => {
    const game = toDrawing();
    // `b` only loses the connection here, while `a` really leaves and then takes a seat again.
    game.drops('b');
    game.goes('a');
    game.comes('a');
    const drawn: string[] = [];
    while (drawn.at(-1) !== 'b') {
      game.tick();
      // Noted in the choosing phase, so each turn is written down once.
      if (game.state().phase === 'choose') drawn.push(game.see('a').doodle.drawerId);
    }
    // `c` goes first because `b` is away, but `b` keeps the turn. `a` has drawn already and gets
    // no second one.
    expect(drawn).toEqual(['c', 'b']);
    expect(game.see('a').doodle.turns).toBe(3);
  });
});
