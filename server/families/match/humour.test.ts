/*
 * Drives a running town server through its own routes, as named residents who save roast cards,
 * swipe the memes of the day and join squads of four. One town serves the whole run, so what a
 * test leaves behind is there for the next: the first squad uses up four names, and the last test
 * therefore brings four others. After each test `town.complaints` must still be empty.
 */
import { roomWith } from '../../rooms/testing';
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());
afterEach(() => expect(town.complaints).toEqual([]));

const FIRST = ['zoya', 'kabir', 'meher', 'arjun'];

test('a card keeps answers without contact details, and only memes and pages that are its owner’s to choose', async () => {
  const own = '/v1/me/roast-card';
  const { options, card } = await town.ask('zoya', 'GET', own);
  const [{ key }] = card.prompts;
  // Each field mixes what may stay with what must go: an answer with a handle, a number and spaces
  // at its ends, a page that was never offered, and a chip that is no humour key.
  const draft = { answers: [{ key, answer: ' Find me at @zoya.k or 98765 43210 okay ' }], buzz: [options.buzz[0].id, 'elsewhere'], meme: options.memes[1].id, chips: ['dry', 'nonsense'] };
  const saved = await town.ask('zoya', 'PUT', own, draft);
  expect(saved).toMatchObject({ stripped: true, card: { topic_ids: [options.buzz[0].id], meme: { id: draft.meme }, chips: ['dry'] } });
  expect(saved.card.prompts[0].answer).toBe('Find me at or okay');
  // With the handle taken out nothing is left of this answer, and the card is refused because the
  // check runs on the stripped text.
  expect((await town.ask('zoya', 'PUT', own, { ...draft, answers: [{ key, answer: '@zoya.k' }] })).status).toBe(400);
  // A meme that can't be chosen is dropped without an error, and a card without answers may be
  // saved.
  expect((await town.ask('kabir', 'PUT', own, { ...draft, answers: [], meme: 'none' })).card.meme).toBeNull();
});

test('five memes a day, each counted once, make a humour that others are matched by', async () => {
  const day = await town.ask('zoya', 'GET', '/v1/meme-of-day');
  expect(day).toMatchObject({ available: true, pool: 'adult', done: 0, size: 5 });
  const swipe = (meme: string, value = 2) => town.ask('zoya', 'POST', '/v1/meme-of-day/swipe', { meme, value });
  // The value 2 is a proper swipe, so the first request gets as far as looking for the meme; 7 is
  // refused before that.
  expect([(await swipe('none')).status, (await swipe(day.memes[0].id, 7)).status]).toEqual([404, 400]);
  for (const { id } of day.memes) await swipe(id);
  // A second swipe on the first meme: it is accepted, but the 2 stays and `done` remains 5.
  const last = await swipe(day.memes[0].id, -1);
  expect(last).toMatchObject({ done: 5, size: 5 });
  expect(day.memes.flatMap(({ styles }: any) => styles)).toEqual(expect.arrayContaining(last.top));
  expect((await town.ask('zoya', 'GET', '/v1/meme-of-day')).memes).toEqual([]);
  const { suggestions } = await town.ask('zoya', 'GET', '/v1/friends/suggestions');
  expect(suggestions.some(({ humour }: any) => humour?.pct > 0)).toBe(true);

  await town.ask('zoya', 'PATCH', '/v1/me/privacy', { personalisedRecs: false });
  expect(await town.ask('zoya', 'GET', '/v1/meme-of-day')).toMatchObject({ available: false, consent: 'off', memes: [] });
  expect(await town.ask('zoya', 'GET', '/v1/friends/suggestions')).toMatchObject({ consent: 'off', suggestions: [] });
  // Switched on again because later tests meet zoya in this same town.
  await town.ask('zoya', 'PATCH', '/v1/me/privacy', { personalisedRecs: true });
});

test('four who want a squad get one with a group of their own, and keep it if all say so', async () => {
  const here = '/v1/roast-squad';
  // Three are too few, so each of them waits with `squad: null`; the fourth request below brings
  // the squad in its own answer.
  for (const who of FIRST.slice(0, 3)) expect(await town.ask(who, 'POST', `${here}/optin`, { on: true })).toMatchObject({ opted_in: true, squad: null });
  const { squad } = await town.ask(FIRST[3]!, 'POST', `${here}/optin`, { on: true });
  // `toSorted` copies, which matters here: `FIRST` must keep its order for `FIRST[3]` and the
  // slices to mean the same people throughout.
  expect(squad.members.map(({ username }: any) => username).toSorted()).toEqual(FIRST.toSorted());
  const { channels } = await town.ask('zoya', 'GET', '/v1/channels');
  expect(channels.find(({ id }: any) => id === squad.channel_id)).toMatchObject({ joined: true, visibility: 'private', member_count: 4 });
  expect((await town.ask('riya', 'POST', `${here}/${squad.id}/keep`, { keep: true })).status).toBe(404);

  // Asked as kabir, who didn't start the game, to show that the squad shares it.
  const night = async () => (await town.ask('kabir', 'GET', here)).squad.game;
  const { code, phones } = await roomWith(town, 'party', {}, 'zoya');
  await town.ask('zoya', 'POST', `${here}/${squad.id}/game`, { game: 'party', code });
  expect(await night()).toEqual({ game: 'party', code });
  phones[0]!.send({ type: 'close' });
  // Waits for the connection to end, or the next question could overtake the closing of the room.
  await phones[0]!.until(phones[0]!.closedWith);
  expect(await night()).toBeNull();

  // Looked up before he leaves, since the last check needs his id to show that he is gone.
  const arjun = squad.members.find(({ username }: any) => username === 'arjun').id;
  expect((await town.ask('arjun', 'POST', `${here}/${squad.id}/leave`, {})).status).toBe(200);
  expect(await town.ask('arjun', 'GET', here)).toMatchObject({ squad: null, opted_in: false });
  expect((await town.ask('arjun', 'POST', `${here}/optin`, { on: true })).status).toBe(409);
  expect((await town.ask('arjun', 'GET', `/v1/channels/${squad.channel_id}`)).status).toBe(404);
  // Three votes are enough now, as arjun no longer counts.
  for (const who of FIRST.slice(0, 3)) await town.ask(who, 'POST', `${here}/${squad.id}/keep`, { keep: true });
  const kept = (await town.ask('zoya', 'GET', here)).squad;
  expect([kept.kept, kept.members.some(({ id }: any) => id === arjun)]).toEqual([true, false]);
});

test('a squad stays when the only one who hadn’t said yes leaves', async () => {
  const here = '/v1/roast-squad';
  const four = ['riya', 'joel', 'ishaan', 'tara'];
  for (const who of four) await town.ask(who, 'POST', `${here}/optin`, { on: true });
  const { squad } = await town.ask('riya', 'GET', here);
  // Three of four say yes, so `kept` is still false; once tara leaves, the same three votes are
  // everybody's and no new vote is needed.
  for (const who of four.slice(0, 3)) await town.ask(who, 'POST', `${here}/${squad.id}/keep`, { keep: true });
  expect((await town.ask('riya', 'GET', here)).squad.kept).toBe(false);
  await town.ask(four[3]!, 'POST', `${here}/${squad.id}/leave`, {});
  expect((await town.ask('riya', 'GET', here)).squad.kept).toBe(true);
});
