import { LIVE_GAMES, mixed } from './games';
import { createLobby } from './lobby';
import { newRoom, PACE } from './room';
import { hostInMemory } from './testing';

const person = (id: string) => ({ id, name: id, avatar: null });

/** What a match can't begin without. */
const SETTINGS: Record<string, object> = {
  'movie-auction': { industry: 'tollywood', actorId: 'prabhas' },
  deck: { deck: { title: 'Tea', cards: [{ t: 'mcq', prompt: 'Chai?', options: ['Black', 'Milk'], answer: 1 }] } },
};

/** A match of that game between so many, over its countdown. */
function matchOf(game: string, wanted: Record<string, unknown>, heads = 2) {
  const { host, complaints } = hostInMemory();
  const place = host.open(newRoom({ code: 'ABCDEF', game, hostId: 'ada', settings: { ...mixed(game, {}, wanted), ...SETTINGS[game] }, solo: false }));
  const guests = ['ada', 'bea', 'cem', 'dev', 'eva'].slice(0, heads).map((id) => ({ person: id, path: '', pieces: {}, send() {}, close() {} }));
  for (const guest of guests) {
    host.join(place, person(guest.person));
    host.opened(place, guest);
  }
  host.start(place);
  jest.advanceTimersByTime(PACE.countdown);
  return { host, place, guests, complaints };
}

beforeEach(() => jest.useFakeTimers({ now: 1e12 }));
afterEach(() => jest.useRealTimers());

test('the bomb goes on from the hands of somebody whose phone is gone', () => {
  const { host, place, guests } = matchOf('party', { mode: 'bomb', secs: 45 });
  const holder = () => (place.room.state as unknown as { holder: string }).holder;
  const lost = holder();
  host.closed(place, guests.find((guest) => guest.person === lost)!);
  jest.advanceTimersByTime(PACE.standIn + 6 * PACE.thought);
  expect(holder()).not.toBe(lost);
});

test('a question waits for nobody whose phone has died since the others have answered', () => {
  const { host, place, guests } = matchOf('deck', {}, 3);
  for (const who of ['ada', 'bea']) host.play(place, who, { type: 'answer', v: 0 });
  host.closed(place, guests[2]!);
  jest.advanceTimersByTime(PACE.standIn - 100);
  expect(place.room.state!.phase).toBe('question');
  jest.advanceTimersByTime(200);
  expect(place.room.state!.phase).toBe('reveal');
});

test.each([['draw', 'draw', 4000], ['party', 'doodle', 13_000], ['party', 'imposter', 0]])('%s %s: a turn is kept for a blink of the network, not for a dead phone', (game, mode, prelude) => {
  const { host, place, guests } = matchOf(game, { mode }, 3);
  jest.advanceTimersByTime(prelude);
  const { drawerId, doodle, imp } = host.viewFor(place.room, 'ada') as unknown as { drawerId?: string; doodle?: { drawerId: string }; imp?: { speaker: string } };
  const gone = guests.find(({ person: id }) => id === (drawerId ?? doodle?.drawerId ?? imp?.speaker))!;
  const before = place.room.state;
  host.closed(place, gone);
  jest.advanceTimersByTime(PACE.turnKept - 1000);
  host.opened(place, gone);
  jest.advanceTimersByTime(2000);
  expect(place.room.state).toBe(before);
  host.closed(place, gone);
  jest.advanceTimersByTime(PACE.turnKept + 100);
  expect(place.room.state).not.toMatchObject({ turn: before!.turn, phase: before!.phase });
});

test('whoever leaves a deck battle leaves no gap among the places', () => {
  const { host, place } = matchOf('deck', {}, 3);
  host.play(place, 'ada', { type: 'answer', v: 1 });
  host.leave(place, 'ada');
  for (const who of ['bea', 'cem']) host.play(place, who, { type: 'answer', v: 0 });
  expect(host.viewFor(place.room, 'bea')).toMatchObject({ phase: 'reveal', players: [{ rank: 1 }, { rank: 1 }] });
});

test('whoever leaves Atlas leaves no gap above those who were out before', () => {
  const { host, place } = matchOf('atlas', { lives: 1 }, 3);
  const onTurn = () => (place.room.state as unknown as { onTurn: string }).onTurn;
  const out = onTurn();
  jest.advanceTimersByTime(20_000);
  const gone = onTurn();
  host.leave(place, gone);
  expect(place.room.placed).toMatchObject([{ rank: 1 }, { id: out, rank: 2 }]);
});

test.each(['comes', 'comes back'])('a friend who %s to a lobby full of bots gets the place of one', (way) => {
  const { host } = hostInMemory();
  const place = host.open(newRoom({ code: 'ABCDEF', game: 'ludo', hostId: 'ada', settings: mixed('ludo', {}, {}), solo: false }));
  host.join(place, person('ada'));
  if (way === 'comes back') {
    host.join(place, person('bea'));
    host.leave(place, 'bea');
  }
  const hear = createLobby(host);
  for (let bots = 0; bots < 4; bots++) hear(place, { person: 'ada' }, { type: 'bots' });
  expect(place.room.seats).toHaveLength(4);
  if (way === 'comes') host.join(place, person('bea'));
  host.opened(place, { person: 'bea', path: '', pieces: {}, send() {}, close() {} });
  expect(place.room.seats).toMatchObject([{ id: 'ada' }, { bot: true }, { bot: true }, { id: 'bea' }]);
  for (const id of ['cem', 'dev']) host.join(place, person(id));
  expect(() => host.join(place, person('eva'))).toThrow('full');
});

/** Every game that needs company, with the fewest who can play it. */
const TOGETHER = Object.entries(LIVE_GAMES)
  .flatMap(([game, entry]) => Object.entries('modes' in entry ? entry.modes : { [game]: entry }).map(([mode, { rules }]) => ({ game, mode, rules })))
  .filter(({ rules: { replaces, patient, forTwo } }) => !replaces && !patient && !forTwo)
  .map(({ game, mode, rules }) => [mode, game, rules.players[0] + 1] as const);

test.each(TOGETHER)('%s ends for whoever is left alone', (mode, game, heads) => {
  for (const how of ['leave', 'vanish']) {
    const { host, place, guests, complaints } = matchOf(game, { mode }, heads);
    expect([how, place.room.status]).toEqual([how, 'in_progress']);
    const [, ...others] = guests;
    for (const guest of others) {
      if (how === 'leave') host.leave(place, guest.person);
      host.closed(place, guest);
    }
    if (how === 'vanish') jest.advanceTimersByTime(PACE.companyAway + 1000);
    expect([how, place.room.status]).toEqual([how, 'ended']);
    expect(complaints).toEqual([]);
  }
});

test('two who return one after the other after a long time find their match', () => {
  const { host, place, guests } = matchOf('xox', {});
  for (const guest of guests) host.closed(place, guest);
  jest.advanceTimersByTime(2 * PACE.seatAway);
  host.opened(place, guests[0]!);
  jest.advanceTimersByTime(PACE.companyAway / 2);
  host.opened(place, guests[1]!);
  expect(place.room).toMatchObject({ status: 'in_progress', seats: [{ awaySince: null }, { awaySince: null }] });
});

test('a room in which nobody has been for long closes once, and then rests', () => {
  const { host, place, guests } = matchOf('xox', {});
  for (const guest of guests) host.closed(place, guest);
  jest.advanceTimersByTime(PACE.expiry);
  expect([place.room.status, jest.getTimerCount()]).toEqual(['expired', 0]);
});

test('two partners who both lost the line find their round, whoever returns first', () => {
  const { host } = hostInMemory();
  const place = host.open(newRoom({ code: 'ABCDEF', game: 'couples', hostId: 'ada', settings: { game: 'thisthat', deck: null, ages: {} }, solo: false }));
  const guests = ['ada', 'bea'].map((id) => ({ person: id, path: '', pieces: {}, send() {}, close() {} }));
  host.join(place, person('ada'));
  host.start(place);
  host.join(place, person('bea'));
  for (const guest of guests) host.opened(place, guest);
  host.play(place, 'bea', { type: 'ready', on: true });
  host.play(place, 'ada', { type: 'start' });
  for (const guest of guests) host.closed(place, guest);
  jest.advanceTimersByTime(2 * PACE.seatAway);
  host.opened(place, guests[0]!);
  jest.advanceTimersByTime(PACE.seatAway - 1000);
  expect(place.room).toMatchObject({ hostId: 'ada', state: { phase: 'consent' } });
  jest.advanceTimersByTime(2000);
  expect(place.room.state).toMatchObject({ phase: 'lobby', notice: 'timeout:bea' });
});

test('a room for two takes a third once its game needs three', () => {
  const { host } = hostInMemory();
  const place = host.open({ ...newRoom({ code: 'ABCDEF', game: 'party', hostId: 'ada', settings: mixed('party', {}, { mode: 'npat' }), solo: false }), roomSize: 2 });
  for (const id of ['ada', 'bea']) host.join(place, person(id));
  expect(() => host.join(place, person('cem'))).toThrow('full');
  createLobby(host)(place, { person: 'ada' }, { type: 'settings', mode: 'imposter' });
  host.join(place, person('cem'));
  expect(place.room.seats).toHaveLength(3);
});

test.each(['first', 'last'])('two who want another match of a game for three find themselves in its lobby (the third leaves %s)', (when) => {
  const { host, place } = matchOf('chits', { mode: 'fourchits' }, 3);
  host.end(place);
  const ask = () => ['ada', 'bea'].forEach((who) => createLobby(host)(place, { person: who }, { type: 'rematch' }));
  if (when === 'last') ask();
  host.leave(place, 'cem');
  if (when === 'first') ask();
  jest.advanceTimersByTime(PACE.standIn);
  expect(place.room).toMatchObject({ status: 'open', rematch: [], seats: [{ id: 'ada' }, { id: 'bea' }] });
});

test('a host whose phone was off hears who wants a rematch', () => {
  const { host, place, guests } = matchOf('party', { mode: 'transify' });
  host.end(place);
  host.closed(place, guests[0]!);
  createLobby(host)(place, { person: 'bea' }, { type: 'rematch_ask' });
  const send = jest.fn();
  host.opened(place, { ...guests[0]!, send });
  expect(send).toHaveBeenCalledWith({ type: 'rematch_ask', key: 'ABCDEF-1', userId: 'bea', name: 'bea', count: 1 });
});

test('a rematch that starts because the third has left doesn’t seat them again', () => {
  const { host, place } = matchOf('party', { mode: 'transify' }, 3);
  host.end(place);
  for (const who of ['ada', 'bea']) createLobby(host)(place, { person: who }, { type: 'rematch' });
  host.leave(place, 'cem');
  jest.advanceTimersByTime(PACE.standIn);
  expect(place.room).toMatchObject({ status: 'in_progress', seats: [{ id: 'ada' }, { id: 'bea' }] });
});

test('whoever came too late for a match sits down in the lobby after it', () => {
  const { host, place, guests } = matchOf('atlas', {});
  host.join(place, person('cem'));
  host.opened(place, { ...guests[0]!, person: 'cem' });
  host.leave(place, 'bea');
  host.closed(place, guests[1]!);
  expect(place.room).toMatchObject({ status: 'ended', seats: [{ id: 'ada' }], watchers: [{ id: 'cem' }] });
  host.toLobby(place);
  expect(place.room.seats.map(({ id }) => id)).toEqual(['ada', 'cem']);
});

test.each(['before', 'after'])('who is left at a result with somebody who watched plays the next match with them (they ask %s the other leaves)', (when) => {
  const { host, place, guests } = matchOf('ludo', {});
  host.join(place, person('cem'));
  host.opened(place, { ...guests[0]!, person: 'cem' });
  host.end(place);
  const ask = () => createLobby(host)(place, { person: 'ada' }, { type: 'rematch' });
  if (when === 'before') ask();
  host.leave(place, 'bea');
  host.closed(place, guests[1]!);
  if (when === 'after') ask();
  jest.advanceTimersByTime(PACE.standIn);
  expect(place.room).toMatchObject({ status: 'in_progress', seats: [{ id: 'ada' }, { id: 'cem' }], watchers: [] });
});

test('two who have watched can play each other once the players have left the result', () => {
  const { host, place, guests } = matchOf('ludo', {});
  for (const who of ['cem', 'dev']) {
    host.join(place, person(who));
    host.opened(place, { ...guests[0]!, person: who });
  }
  host.end(place);
  for (const guest of guests) {
    expect(place.room.watchers).toHaveLength(2);
    host.leave(place, guest.person);
    host.closed(place, guest);
  }
  expect(place.room).toMatchObject({ status: 'ended', hostId: 'cem', seats: [{ id: 'cem' }, { id: 'dev' }] });
});

test('the cards that a bingo was switched to are those of the next one', () => {
  const { host, place } = matchOf('bingo', { size: 3 });
  host.play(place, 'ada', { type: 'fresh', size: 5, fullHouse: true });
  host.end(place);
  host.startAgain(place);
  expect(host.viewFor(place.room, 'bea')).toMatchObject({ phase: 'playing', round: 1, size: 5, fullHouse: true });
});

test('whoever has called bingo keeps that place, gone home or not, also when nobody ends the game', () => {
  const { host, place, guests } = matchOf('bingo', { size: 3 }, 3);
  for (const who of ['bea', 'ada']) {
    const { card } = host.viewFor(place.room, who) as unknown as { card: number[] };
    for (const sq of card.slice(0, 3)) host.play(place, who, { type: 'mark', sq, on: true });
    if (who === 'bea') host.leave(place, who);
  }
  for (const guest of guests) host.closed(place, guest);
  jest.advanceTimersByTime(24 * PACE.expiry);
  expect(place.room).toMatchObject({ games: 1, placed: [{ id: 'bea', rank: 1 }, { id: 'ada', rank: 2 }, { id: 'cem', rank: 3 }] });
});

test('whoever comes back to a result where only the town still sits can play it again', () => {
  const { host, place, guests } = matchOf('ludo', {}, 1);
  host.join(place, person('bea'), { resident: true, awaySince: null });
  host.start(place);
  host.end(place);
  host.leave(place, 'ada');
  host.closed(place, guests[0]!);
  host.opened(place, guests[0]!);
  createLobby(host)(place, { person: 'ada' }, { type: 'rematch' });
  expect(place.room).toMatchObject({ status: 'in_progress', hostId: 'ada', seats: [{ id: 'bea' }, { id: 'ada' }] });
});

test('whoever waits for a seat gets that of somebody who has been away for a minute', () => {
  const { host, place, guests } = matchOf('xox', {}, 3);
  host.end(place);
  host.closed(place, guests[place.room.seats[0]!.id === 'ada' ? 0 : 1]!);
  jest.advanceTimersByTime(PACE.companyAway + 1000);
  expect(place.room.seats.every(({ awaySince }) => awaySince === null)).toBe(true);
  expect(place.room.seats).toHaveLength(2);
});

test('whoever returns to a trial sees how long its step still lasts', () => {
  const { host, place, guests } = matchOf('court', {}, 3);
  for (const guest of guests) host.closed(place, guest);
  jest.advanceTimersByTime(60_000);
  host.opened(place, guests[0]!);
  expect(host.viewFor(place.room, 'ada')).toMatchObject({ phase: 'filing', phaseEndsAt: Date.now() + PACE.comeback });
});

test('nobody flees from a court that has lost its line', () => {
  const { host, place, guests } = matchOf('court', {}, 4);
  host.play(place, 'ada', { type: 'file', text: 'Ate the last momo', target: 'bea' });
  host.play(place, 'bea', { type: 'consent', ok: true });
  const [ada, bea, ...others] = guests as [(typeof guests)[0], (typeof guests)[0], ...typeof guests];
  host.closed(place, bea);
  jest.advanceTimersByTime(10_000);
  for (const guest of [ada, ...others]) host.closed(place, guest);
  jest.advanceTimersByTime(60_000);
  for (const guest of [ada, ...others]) host.opened(place, guest);
  jest.advanceTimersByTime(15_000);
  expect(place.room.state!.phase).toBe('defense');
  jest.advanceTimersByTime(30_000);
  expect(place.room.state).toMatchObject({ phase: 'verdict', ruling: { reason: 'coward' } });
});

test('a timer that rings a moment early ends no step of a trial', () => {
  const { place } = matchOf('court', {}, 3);
  const { due } = place.room.state!;
  jest.setSystemTime(Date.now() - 1);
  jest.advanceTimersByTime(due! - Date.now());
  expect(place.room.state!.phase).toBe('filing');
});

test.each([
  { end: 'the guest loses', cells: [0, 3, 1, 4, 2], heads: 3, seats: ['ada', 'cem'], waits: ['bea'], host: 'ada', marks: ['cem', 'ada'] },
  { end: 'the host loses', cells: [0, 3, 1, 4, 8, 5], heads: 4, seats: ['bea', 'cem'], waits: ['dev', 'ada'], host: 'bea', marks: ['bea', 'cem'] },
  { end: 'a draw', cells: [0, 1, 2, 4, 3, 5, 7, 6, 8], heads: 3, seats: ['bea', 'cem'], waits: ['ada'], host: 'bea', marks: ['bea', 'cem'] },
  { end: 'nobody waits', cells: [0, 3, 1, 4, 8, 5], heads: 2, seats: ['ada', 'bea'], waits: [], host: 'ada', marks: ['bea', 'ada'] },
])('the winner stays on: $end', ({ cells, heads, seats, waits, host: next, marks }) => {
  const { host, place, guests } = matchOf('xox', {}, heads);
  const ids = (people: { id: string }[]) => people.map(({ id }) => id);
  cells.forEach((cell, i) => host.play(place, ['ada', 'bea'][i % 2]!, { type: 'move', cell }));
  expect([place.room.status, ids(place.room.seats), ids(place.room.watchers), place.room.hostId]).toEqual(['ended', seats, waits, next]);

  const hear = createLobby(host);
  for (const who of [...waits, ...seats]) hear(place, { person: who }, { type: 'rematch' });
  expect(place.room).toMatchObject({ status: 'in_progress', state: { seats: marks } });

  // Whoever gives up makes room for the first in line, and doesn't get the seat back at once.
  host.leave(place, seats[0]!);
  expect([place.room.status, ids(place.room.seats)]).toEqual(['ended', [seats[1], ...waits.slice(0, 1)]]);
  host.closed(place, guests.find(({ person: who }) => who === seats[0])!);
  expect(ids(place.room.watchers)).toEqual(waits.slice(1));
});

test.each(['at once', 'by the lobby'])('whoever has watched four others plays in the next match, at the place of who came last (%s)', (way) => {
  const { host, place, guests } = matchOf('snakes', {}, 4);
  host.join(place, person('eva'));
  host.opened(place, { ...guests[0]!, person: 'eva' });
  host.change(place, { status: 'ended', placed: ['bea', 'ada', 'dev', 'cem'].map((id, i) => ({ id, rank: i + 1, score: 0, bot: false })) });
  const hear = createLobby(host);
  if (way === 'at once') for (const who of ['ada', 'bea', 'cem', 'dev']) hear(place, { person: who }, { type: 'rematch' });
  else for (const type of ['lobby', 'start']) hear(place, { person: 'ada' }, { type });
  expect(place.room).toMatchObject({ status: 'in_progress', state: { seats: ['ada', 'bea', 'dev', 'eva'] }, watchers: [{ id: 'cem' }] });
});

test('of four players the last makes way', () => {
  const { host, place } = matchOf('boxes', { size: 9 }, 5);
  for (let line = 0; line < 24; line++) host.play(place, (host.viewFor(place.room, 'ada') as unknown as { turnId: string }).turnId, { type: 'move', line });
  const last = place.room.placed!.at(-1)!;
  expect(last.rank).toBeGreaterThan(1);
  expect(place.room).toMatchObject({ status: 'ended', watchers: [{ id: last.id }], seats: [{}, {}, {}, { id: 'eva' }] });
});

test('a tambola host who has called by hand does so in the next match', () => {
  const { host, place } = matchOf('tambola', {});
  host.play(place, 'ada', { type: 'pace', auto: false, intervalMs: 9000 });
  host.end(place);
  host.start(place);
  expect(place.room.state).toMatchObject({ called: [], auto: false, intervalMs: 9000 });
});

test('a match goes on when a resident comes to it with their own phone', () => {
  const phones = new Set<string>();
  const { host } = hostInMemory((who) => phones.has(who));
  const place = host.open(newRoom({ code: 'ABCDEF', game: 'xox', hostId: 'ada', settings: mixed('xox', {}, {}), solo: false }));
  const comes = (who: string) => host.opened(place, { person: who, path: '', pieces: {}, send() {}, close() {} });
  host.join(place, person('ada'));
  comes('ada');
  host.join(place, person('bea'), { resident: true, ready: true, awaySince: null });
  host.start(place);
  phones.add('bea');
  comes('bea');
  expect(place.room).toMatchObject({ status: 'in_progress', seats: [{ id: 'ada' }, { id: 'bea' }] });
});

test.each(['guess', 'deck', 'tambola'])('%s: friends who come too late find each other once the players have gone', (game) => {
  const { host, place, guests } = matchOf(game, {});
  host.end(place);
  const late = ['cem', 'dev'].map((id) => ({ person: id, path: '', pieces: {}, send() {}, close() {} }));
  for (const guest of late) {
    host.join(place, person(guest.person));
    host.opened(place, guest);
  }
  for (const guest of guests) {
    host.leave(place, guest.person);
    host.closed(place, guest);
  }
  expect(host.viewFor(place.room, 'cem').players.map(({ id }) => id)).toEqual(['cem', 'dev']);
});

test.each([
  ['plays on there', 60_000, 'in_progress'],
  ['is gone if that was only a dead line', 10_000, 'ended'],
  ['keeps the seat if they have come back meanwhile', 10_000, 'in_progress', true],
])('whoever leaves on one of two phones %s', (_, later, status, returns = false) => {
  const { host, place, guests } = matchOf('xox', {});
  const other = { ...guests[1]! };
  host.opened(place, other);
  createLobby(host)(place, { person: 'bea' }, { type: 'leave' });
  host.closed(place, guests[1]!);
  expect(place.room).toMatchObject({ status: 'in_progress', seats: [{ id: 'ada' }, { id: 'bea', awaySince: null }] });
  jest.advanceTimersByTime(later);
  if (returns) host.opened(place, guests[1]!);
  for (const guest of [other, guests[1]!]) host.closed(place, guest);
  expect(place.room.status).toBe(status);
});

test('no lobby after a match waits for somebody of the town to get ready', () => {
  const { host, place } = matchOf('guess', {});
  host.join(place, person('cem'), { resident: true, ready: true, awaySince: null });
  for (const work of [host.end, host.toLobby]) work(place);
  expect(host.viewFor(place.room, 'ada').ready).toEqual(['cem']);
});
