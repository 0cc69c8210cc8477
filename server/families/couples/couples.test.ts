/*
 * Plays couples games against a test server, with HTTP requests for rooms and scorecards and
 * scripted phones for the play itself. The helpers bring two people to the first card and then
 * through a whole round, waiting for the state to arrive before they send what depends on it. One
 * town serves all the tests, so saved scores outlive the test that made them, and the two
 * scorecard tests use different pairs of people.
 */
import { WRITING } from '../decks/writeDeck';
import { PACE } from '../../rooms/room';
import { enter, type ScriptedPhone } from '../../rooms/testing';
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

/** Two partners who have come to the first card of a game. */
async function playing(one: string, other: string) {
  const { code } = await town.ask(one, 'POST', '/v1/couples/rooms', { game: 'thisthat', confirm18: true });
  await town.ask(other, 'POST', `/v1/couples/rooms/${code}/join`, { confirm18: true });
  const [zoya, kabir] = [await enter(town, one, 'couples', code), await enter(town, other, 'couples', code)];
  kabir.play('ready', { on: true });
  // The two phones have separate connections, so Zoya waits until Kabir's ready has reached her
  // before she starts.
  await zoya.until(() => zoya.state?.ready.length);
  zoya.play('start');
  for (const phone of [zoya, kabir]) {
    await phone.phase('consent');
    phone.play('consent', { ok: true });
  }
  await Promise.all([zoya.phase('together'), kabir.phase('together')]);
  return { code: code as string, phones: [zoya, kabir] as const };
}

async function toScorecard([zoya, kabir]: readonly [ScriptedPhone, ScriptedPhone]): Promise<void> {
  for (let i = 0; i < 10; i += 1) {
    // Both pick option 0 on each of the ten cards, which is what makes the score 100 percent
    // later.
    for (const phone of [zoya, kabir]) phone.play('tg', { a: 'pick', v: 0, i });
    await zoya.until(() => zoya.state.tg.step === 'reveal');
    // The page turns for whoever has had the time to read it.
    for (const phone of [zoya, kabir]) phone.play('tg', { a: 'next', i });
    // Waiting for the index to move on keeps the next pick from landing on the old card.
    await kabir.until(() => kabir.state.tg.i > i);
  }
}

test('a scorecard counts once for each of the two; whoever stays away calls the next round off and keeps their seat', async () => {
  const { code, phones } = await playing('zoya', 'kabir');
  const [zoya, kabir] = phones;
  expect(await town.ask('zoya', 'POST', `/v1/couples/rooms/${code}/save`)).toMatchObject({ status: 409 });
  await toScorecard(phones);
  const save = (who: string) => town.ask(who, 'POST', `/v1/couples/rooms/${code}/save`);
  // Saving twice still leaves one session, as the expected list below holds exactly one.
  for (const who of ['zoya', 'zoya']) expect(await save(who)).toMatchObject({ status: 200 });
  // Kabir's phone is slow: by then Zoya wants another round.
  await new Promise((read) => setTimeout(read, 600));
  for (const phone of [zoya, kabir]) phone.play('tg', { a: 'again' });
  await zoya.until(() => zoya.state.tg.step === 'pick');
  // The new round is already at its first pick, yet the finished score can still be saved.
  expect(await save('kabir')).toMatchObject({ status: 200 });
  for (const who of ['zoya', 'kabir']) {
    expect(await town.ask(who, 'GET', '/v1/couples/sessions')).toMatchObject({ streak: 1, playedToday: true, sessions: [{ game: 'thisthat', pct: 100, mode: 'match' }] });
  }
  expect(await town.ask('omkar', 'POST', `/v1/couples/rooms/${code}/save`)).toMatchObject({ status: 404 });

  // Set only now, so the rounds above ran with PACE as it was.
  PACE.seatAway = 50;
  await kabir.drop();
  const lobby = await zoya.phase('lobby');
  expect(lobby).toMatchObject({ notice: `timeout:${lobby.seats[1]}`, seats: [expect.any(String), expect.any(String)], away: [{ id: lobby.seats[1] }] });
});

test('whoever leaves the scorecard at once takes nobody’s score along', async () => {
  const { phones } = await playing('meher', 'omkar');
  await toScorecard(phones);
  phones[0].send({ type: 'leave' });
  // No save is requested in this test: closing the room records the score for both.
  await phones[1].next('closed');
  for (const who of ['meher', 'omkar']) expect(await town.ask(who, 'GET', '/v1/couples/sessions')).toMatchObject({ streak: 1, sessions: [{ game: 'thisthat' }] });
});

test('a deck that somebody had written for two is dealt in their room, and nowhere else', async () => {
  WRITING.card = 0;
  const order = { prompt: 'Long-distance date night', kind: 'couples', language: 'en', players: 2, rounds: 10, count: 14 };
  const { deck } = await town.ask('zoya', 'POST', '/v1/games/ai-create', order);
  // Another person's deck is answered as if it didn't exist.
  expect(await town.ask('kabir', 'POST', '/v1/couples/rooms', { deckId: deck.id, confirm18: true })).toMatchObject({ status: 404 });
  const { code } = await town.ask('zoya', 'POST', '/v1/couples/rooms', { deckId: deck.id, confirm18: true });
  const zoya = await enter(town, 'zoya', 'couples', code);
  await zoya.until(() => zoya.state);
  expect(zoya.state).toMatchObject({ phase: 'lobby', game: 'deck', adult: true, deck: { title: deck.title, cards: deck.cards.length } });
  // The lobby may tell the title and the number of cards, but no frame received so far may hold
  // the first card's text.
  expect(zoya.raw.join()).not.toContain(JSON.stringify(deck.cards[0].prompt));
});
