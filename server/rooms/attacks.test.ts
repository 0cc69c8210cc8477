import { mkdtempSync, rmSync } from 'node:fs';
import { DatabaseSync } from 'node:sqlite';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { createChance } from '@/core/chance';
import { type Fields, firstOf } from '@/games/rooms/fields';
import { roomFrames } from '@/games/rooms/frames';
import { startTown, type TestServer } from '../testing';
import { type Entry, entryOf, LIVE_GAMES, settingsOf } from './games';
import { PACE, type Room } from './room';
import { begin, enter, roomWith, type ScriptedPhone } from './testing';

/** What one player may not read while a match runs, worked out from what the server knows. Games without secrets say so. */
type Secrets = (match: any, who: string) => readonly string[];
/** Everybody knows who seeks; the others know their own chit. */
const rolesOfOthers =
  (open: string): Secrets =>
  ({ phase, roles }, who) =>
    phase === 'reveal' || phase === 'final' ? [] : Object.keys(roles).flatMap((id) => (id === who || roles[id] === open ? [] : [`"${id}":"${roles[id]}"`]));

const SECRETS: Record<string, Secrets> = {
  guess: ({ phase, questions, turn, answers }, who) =>
    phase === 'question' ? ['"answer"', ...(questions[turn - 1].kind === 'emoji' && !answers[who] ? [questions[turn - 1].answer] : [])] : [],
  draw: ({ phase, word, drawers, turn, guessed }, who) =>
    phase === 'shown' || phase === 'final' || drawers[turn - 1] === who || guessed.includes(who) ? [] : [JSON.stringify(word.w)],
  atlas: () => ['"used"', '"people"'],
  auction: ({ phase, live, queue }) =>
    phase === 'auction' ? ['"queue":', ...queue.slice(2).map(({ title }: any) => JSON.stringify(title)), ...(live && live.stage === 'open' ? [`"value":${live.lot.value},"role"`] : [])] : [],
  bingo: () => ['"cards"', '"salt"'],
  boxes: () => [],
  cricket: () => ['"picks"', '"callers"'],
  deck: ({ phase, cards, turn }) =>
    phase === 'question' ? ['"answer":', '"order":', '"answerText":', '"explain":', '"accept":', '"votes":', ...cards.slice(turn).map(({ prompt }: any) => JSON.stringify(prompt))] : [],
  'movie-auction': ({ phase }) => (phase === 'final' ? [] : ['"verdict"', '"grossCr"', '"baseLakh"', '"curated"']),
  court: ({ hands, played }, who) =>
    Object.entries<string[]>(hands).flatMap(([id, hand]) => (id === who ? [] : hand.filter((card) => !hands[who]?.includes(card) && !played.some((play: any) => play.cardId === card)).map((card) => JSON.stringify(card)))),
  ludo: () => [],
  snakes: () => [],
  'snake-showdown': () => [],
  xox: () => [],
  tambola: ({ bag, cards }, who) => [
    ...(bag.length > 3 ? [JSON.stringify(bag).slice(1, -1)] : []),
    ...Object.entries<any>(cards).flatMap(([id, { ticket }]) => (id === who ? [] : [JSON.stringify(ticket)])),
  ],
  'chits-kqtp': rolesOfOthers('Police'),
  'chits-sitarama': rolesOfOthers('Rama'),
  'chits-fourchits': ({ phase, hands }, who) =>
    phase === 'pass' || phase === 'slap' ? ['"hands"', ...Object.keys(hands).flatMap((id) => (id === who ? [] : [JSON.stringify(hands[id])]))].filter((text) => text !== JSON.stringify(hands[who])) : [],
  'chits-jodi': ({ phase, last, pairs }) => (phase === 'steal' ? [`"partner":${JSON.stringify(pairs.find(({ left }: any) => left === last.left).right)}`] : []),
  'chits-mayhem': ({ phase, written }, who) =>
    phase === 'submit' ? Object.keys(written).flatMap((id) => (id === who ? [] : [JSON.stringify(written[id].text)])) : ['"written"', '"by":'],
  'party-npat': ({ phase, answers }, who) => {
    const mine = Object.values(answers[who] ?? {});
    const others = Object.entries<any>(answers).flatMap(([id, own]) => (id === who ? [] : Object.values<string>(own)));
    return phase === 'fill' ? ['"letters"', ...others.filter((text) => !mine.includes(text)).map((text) => JSON.stringify(text))] : [];
  },
  'party-imposter': ({ phase, word, odd, imposterId }, who) =>
    phase === 'clue' || phase === 'vote' ? ['"imposterId"', JSON.stringify(who === imposterId ? word : odd)] : [],
  'party-doodle': ({ phase, round, drawers, offers, word, guessed }, who) => {
    if (drawers[round - 1] === who || guessed.includes(who)) return ['"offers"'];
    const secret = phase === 'choose' ? offers[round - 1] : phase === 'draw' ? [word] : [];
    return ['"offers"', ...secret.map(({ w }: any) => JSON.stringify(w))];
  },
  'party-topten': ({ phase, lists, round, found }) =>
    phase === 'hunt' ? lists[round - 1].answers.flatMap(({ answer }: any, i: number) => (i in found ? [] : [JSON.stringify(answer)])) : [],
  'party-transify': ({ phase, titles, round, solved }, who) =>
    phase === 'guess' && !solved.includes(who) ? [JSON.stringify(titles[round - 1].title), '"drops"'] : [],
  'party-bomb': ({ phase, due }) => (phase === 'fuse' ? [String(due)] : []),
};

/** What a room needs before its match can start. */
const ROOMS: Record<string, object> = { deck: { deckId: 'town-1' }, 'movie-auction': { industry: 'tollywood', actorId: 'prabhas' } };

/** Games that take half an hour by their own clock: they are watched for their first steps. */
const LONG: readonly string[] = ['ludo', 'snakes', 'snake-showdown', 'movie-auction', 'atlas', 'auction', 'cricket'];
const FIRST_STEPS = 40;
/** Long enough for a match of any game when the host hurries it. */
const MOST_STEPS = 400;
const NAMES = ['zoya', 'kabir', 'meher', 'joel'] as const;
const STRANGER = 'omkar';
const HOSTS_ONLY = ['start', 'lobby', 'skip', 'end', 'bots', 'unbot', 'kick', 'close', 'settings'];
const NONSENSE = [undefined, null, 'x'.repeat(5000), -1, 1e9, {}, [null], { p: [NaN] }, '<b>'];

let town: TestServer;
let db: DatabaseSync;
const folder = mkdtempSync(path.join(tmpdir(), 'attacks-'));
beforeAll(async () => {
  Object.assign(PACE, { countdown: 20, thought: 60_000 });
  town = await startTown({ file: path.join(folder, 'town.sqlite') });
  db = new DatabaseSync(path.join(folder, 'town.sqlite'), { readOnly: true });
});
afterAll(async () => {
  db.close();
  await town.close();
  rmSync(folder, { recursive: true });
});

const roomIn = (code: string): Room => JSON.parse(String(db.prepare('select body from rooms where code = ?').get(code)!.body));

/** What a simple player would do now. */
function moveOf({ rules, bank }: Entry, { state }: ScriptedPhone, who: string): object | null {
  const at = { players: state.players, settings: state.settings, hostId: state.hostId, bank, chance: createChance(state.seq), now: Date.now(), seen: new Set<string>(), event() {}, tell() {}, refuse: () => undefined as never };
  return rules.bot?.(state, who, at) ?? null;
}

/** A couple's room has a test of its own below: it begins with its first guest and has no bots. */
const PLAYED = Object.entries(LIVE_GAMES).filter(([game]) => game !== 'couples').flatMap(([game, entry]) => ('modes' in entry ? Object.keys(entry.modes).map((mode) => [game, mode]) : [[game, '']]));

test.each(PLAYED)('%s %s: strangers stay out, nonsense does nothing, secrets stay on the server to the end', async (game, mode) => {
  const name = mode ? `${game}-${mode}` : game!;
  const secrets = SECRETS[name];
  if (!secrets) throw new Error(`SECRETS lacks what players of ${name} may not read`);
  const entry = entryOf(game!, { mode });
  const [least, most] = entry.rules.players;
  const names = NAMES.slice(0, Math.min(NAMES.length, Math.max(least, Math.min(3, most))));
  const { channels } = await town.ask(names[0]!, 'GET', '/v1/channels');
  const group = channels.find(({ joined }: any) => joined).id;
  const { code, phones } = await roomWith(town, game!, { ...(mode && { mode }), ...(game === 'court' && { channelId: group }), ...ROOMS[name] }, ...names);
  const ids: string[] = phones[0]!.state.players.map(({ id }: any) => id);
  const [host, guest] = phones as [ScriptedPhone, ScriptedPhone];

  await expect(enter(town, STRANGER, game!, code)).rejects.toThrow('403');
  expect(await town.ask(STRANGER, 'GET', `/v1/${game}/rooms/${code}`)).toMatchObject({ status: 404 });
  expect(await town.ask(STRANGER, 'GET', `/v1/invites/room?game=${game}&code=${code}`)).toMatchObject({ status: 'open', member: false, title: null });
  await begin(phones);

  // Late, early and broken moves, and what only the host may say.
  const shown = () => ({ ...host.state, seq: 0, serverNow: 0 });
  await Promise.all(phones.map((phone) => phone.settled()));
  const before = shown();
  for (const type of Object.keys(entry.rules.frames)) guest.send({ type, ...firstOf(entry.rules.frames[type]!), turn: -1 });
  for (const type of HOSTS_ONLY) guest.send({ type, id: ids[0], ...firstOf(settingsOf(game!, {})) });
  for (const [type, shape] of Object.entries({ ...roomFrames, ...entry.rules.frames } as Record<string, Fields>)) {
    const fields = Object.keys(shape);
    if (!fields.length || HOSTS_ONLY.includes(type)) continue;
    for (const value of NONSENSE) guest.send({ type, turn: -1, ...Object.fromEntries(fields.map((field) => [field, value])) });
  }
  await guest.settled();
  await host.settled();
  expect(shown()).toEqual(before);

  const known = new Map(phones.map((phone) => [phone, 0]));
  const isLong = LONG.includes(name);
  for (let step = 0; !host.state.placed && !(isLong && step === FIRST_STEPS); step += 1) {
    expect(step).toBeLessThan(MOST_STEPS);
    for (const [i, phone] of phones.entries()) {
      const who = ids[i]!;
      const read = [...phone.raw.slice(known.get(phone)), JSON.stringify(await town.ask(phone.username, 'GET', `/v1/${game}/rooms/${code}`))];
      known.set(phone, phone.raw.length);
      // The room goes on meanwhile: what is still secret now was so when it was read.
      const { state } = roomIn(code);
      for (const secret of secrets(state, who)) expect(read.join('\n')).not.toContain(secret);
    }
    const [player, who] = [phones[step % phones.length]!, ids[step % phones.length]!];
    const move = moveOf(entry, player, who);
    if (move && (step % 5 || !entry.rules.hosted)) player.send({ turn: player.state.turnSeq, ...move });
    else if (entry.rules.hosted) {
      const { seq } = host.state;
      host.send({ type: 'skip' });
      await host.settled();
      // A full house waits a moment for ties, whatever the host does.
      if (host.state.seq === seq) await host.until(() => host.state.seq > seq);
    }
    await player.settled();
    await Promise.all(phones.map((phone) => phone.settled()));
  }
  if (!isLong) expect(host.state.placed.map(({ id }: any) => id).toSorted()).toEqual(ids.toSorted());
  expect(town.complaints.splice(0).filter((line) => !line.includes("that can't be read"))).toEqual([]);
});

test('a room for two: no third person, nobody under 18, no dare before it is opened, and nothing left behind', async () => {
  const { code } = await town.ask('zoya', 'POST', '/v1/couples/rooms', { game: 'cups', confirm18: true });
  const join = (who: string, confirm18: boolean) => town.ask(who, 'POST', `/v1/couples/rooms/${code}/join`, { confirm18 });
  const { birthDate } = await town.ask('meher', 'GET', '/v1/me');
  await town.ask('meher', 'PATCH', '/v1/me', { birthDate: `${new Date().getFullYear() - 15}-01-01` });
  expect(await join('meher', true)).toMatchObject({ status: 403, error: 'Couples games are for 18+ only.' });
  expect(await town.ask('meher', 'POST', '/v1/couples/rooms', { game: 'daily', confirm18: true })).toMatchObject({ status: 403 });
  if (birthDate) await town.ask('meher', 'PATCH', '/v1/me', { birthDate });
  expect((await join('kabir', false)).error).toContain('confirm you are 18+');
  expect(await town.ask('kabir', 'GET', `/v1/invites/room?game=couples&code=${code}`)).toMatchObject({ status: 'open' });
  await join('kabir', true);
  for (const path of ['/v1/couples', '/v1/games/couples']) expect(await town.ask(STRANGER, 'POST', `${path}/rooms/${code}/join`, { confirm18: true })).toMatchObject({ status: 409 });
  await expect(enter(town, STRANGER, 'couples', code)).rejects.toThrow('403');

  const [zoya, kabir] = [await enter(town, 'zoya', 'couples', code), await enter(town, 'kabir', 'couples', code)];
  kabir.play('settings', { game: 'daily' });
  expect((await kabir.next('error')).error).toBe('Only the host can do that.');
  kabir.play('ready', { on: true });
  await zoya.until(() => zoya.state?.ready.length);
  zoya.play('start');
  for (const phone of [zoya, kabir]) {
    await phone.phase('consent');
    phone.play('consent', { ok: true, bounds: [] });
  }
  await Promise.all([zoya.phase('answer'), kabir.phase('answer')]);
  expect(zoya.state.game).toBe('cups');
  const dare = 'Hum our song in the kitchen';
  kabir.play('seal', { text: 'My number is 9876543210' });
  expect((await kabir.next('error')).error).toBe('No phone numbers, please.');
  kabir.play('seal', { text: dare });
  kabir.play('sealDone');
  await zoya.until(() => zoya.state.duo.partnerDone);
  expect(zoya.raw.join()).not.toContain(dare);
  zoya.play('sealDone');
  await zoya.phase('result');
  expect(zoya.state.duo.result.dares).toEqual([{ text: dare, by: expect.any(String) }]);

  kabir.send({ type: 'leave' });
  expect(await zoya.next('closed')).toEqual({ type: 'closed', by: expect.any(String) });
  expect(JSON.stringify(roomIn(code))).not.toContain(dare);
  expect(await join('zoya', true)).toMatchObject({ status: 410 });
  // Their invite wasn't too late, but nobody gets back in.
  expect(await town.ask('kabir', 'GET', `/v1/invites/room?game=couples&code=${code}`)).toMatchObject({ status: 'ended', member: false });
  expect(town.complaints.splice(0)).toEqual([]);
});
