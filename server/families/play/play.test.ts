/*
 * Plays through a whole town over its HTTP routes: boards, quests and chest, leagues and streaks.
 * The tests share one town and one clock, so they build on each other and their order counts:
 * `turn` moves the days on for whatever runs later. For that reason they compare with values read
 * just before instead of fixed totals.
 */
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  // An evening in India, on a Wednesday.
  jest.useFakeTimers({ now: Date.parse('2026-12-16T14:00:00Z'), doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'setInterval', 'clearTimeout', 'clearInterval', 'queueMicrotask', 'performance'] });
  town = await startTown();
});
afterAll(async () => {
  await town.close();
  jest.useRealTimers();
});

const read = (name: string, path: string) => town.ask(name, 'GET', path);
const play = (name: string, gameId: string, score?: number, rounds = 1) => town.ask(name, 'POST', '/v1/games/complete', { gameId, rounds, score });
const turn = (days: number) => town.ask('zoya', 'POST', '/control', { days });
const board = (name: string, query: string, game = 'chai-chase') => read(name, `/v1/games/${game}/leaderboard?${query}`);

test('a board ranks the best of the week; ties go to whoever was there first', async () => {
  const { entries, total, resetsAt } = await board('zoya', 'period=week&scope=everyone');
  expect(total).toBeGreaterThan(25);
  // Midnight between Sunday and Monday in India, which is five and a half hours ahead of UTC.
  expect(resetsAt).toBe('2026-12-20T18:30:00.000Z');
  const best = entries[0].value;
  await play('kabir', 'chai-chase', best + 5);
  // The same value as kabir's, but later, so zoya must come second.
  await play('zoya', 'chai-chase', best + 5);
  // A worse score afterwards must not replace the best one of the week.
  await play('zoya', 'chai-chase', 1);
  const after = await board('zoya', 'period=week&scope=everyone');
  expect(after.entries.slice(0, 3)).toMatchObject([{ rank: 1, username: 'kabir' }, { rank: 2, value: best + 5, me: true }, { rank: 3, value: best }]);
  expect(after.me).toMatchObject({ rank: 2, above: { username: 'kabir', value: best + 5 } });
  expect((await board('zoya', 'period=week&scope=friends')).total).toBeLessThan(after.total);
  expect(await board('zoya', 'period=week', 'tambola')).toMatchObject({ entries: [], metric: { kind: 'none' } });
  // A phone may say anything; a board holds no more than its game can give.
  await play('kabir', 'chai-chase', 1e12);
  // The complete route cuts the score down to the game's cap before it is stored, so 1e12 becomes
  // 10,000.
  expect((await board('zoya', 'period=week&scope=everyone')).entries[0]).toMatchObject({ username: 'kabir', value: 10_000 });
  // Whoever reports a score can't claim a win.
  const wins = await board('zoya', 'period=alltime', 'snakes');
  // The route passes no `won` to recordPlay, so this play is stored as no win and the entries stay
  // as they were. Both names of the game lead to the same board.
  await play('zoya', 'snakes', 4000);
  expect(await board('zoya', 'period=alltime', 'snakes-ladders')).toMatchObject({ entries: wins.entries, metric: { unit: 'wins' } });
});

test('an evening fills the quests; the chest opens once and brings a freeze', async () => {
  const before = await read('meher', '/v1/league');
  const { freezes } = await read('meher', '/v1/streak');
  const chest = () => town.ask('meher', 'POST', '/v1/quests/chest');
  expect(await chest()).toMatchObject({ status: 409 });
  const awards = [];
  // Four games of three kinds with two rounds each make 4 games, 3 kinds and 8 rounds. That
  // reaches the highest target in each row of quests, so the test holds whichever quests the day
  // picks.
  for (const game of ['quick-maths', 'beat-drop', 'chai-rush', 'quick-maths']) awards.push(await play('meher', game, 5, 2));
  expect(awards.map(({ award }) => award)).toEqual([10, 10, 10, 10]);
  // Three quests at 20 XP each, whichever of the four games finished them.
  expect(awards.reduce((sum, { questXp }) => sum + questXp, 0)).toBe(60);
  expect(await chest()).toMatchObject({ xp: 50, freeze: true });
  // This time it is refused because it was claimed, not because quests are open.
  expect(await chest()).toMatchObject({ status: 409 });
  expect(await read('meher', '/v1/quests')).toMatchObject({ chest: { ready: false, claimed: true } });
  expect((await read('meher', '/v1/streak')).freezes).toBe(freezes + 1);
  // 40 for the games, 60 for the quests and 50 for the chest all count in the league.
  expect((await read('meher', '/v1/league')).weekXp).toBe(before.weekXp + 150);
});

test('people who have blocked each other are nameless in their league', async () => {
  const names = async () => (await read('zoya', '/v1/league')).members.map(({ username }: any) => username);
  const [first, ...others] = await names();
  await town.ask(first, 'POST', '/v1/users/zoya/block');
  // The row keeps its place in the standings, and just the name turns to null.
  expect(await names()).toEqual([null, ...others]);
  // The town is shared, so the block is lifted before the next test reads the league.
  await town.ask(first, 'DELETE', '/v1/users/zoya/block');
});

test('on Monday seven move up and five move down', async () => {
  const { tier, members } = await read('zoya', '/v1/league');
  const zones = members.map(({ zone }: any) => zone);
  // The last six show the border exactly: one who stays, then the five who go down.
  expect([tier, zones.filter((zone: string) => zone === 'promote').length, zones.slice(-6)]).toEqual(['gold', 7, ['stay', ...Array(5).fill('demote')]]);
  // From Wednesday, five days on is Monday, when the week in the league is over.
  await turn(5);
  const result = async ({ username }: any) => {
    // Asking is what closes the old week: leagueOf looks up the last place, and that first writes
    // the outcome of each group still open.
    const { tier: next, lastResult } = await read(username, '/v1/league');
    return [next, lastResult];
  };
  // Index 6 is rank 7, the last that rises; index 7 is rank 8, the first that stays.
  expect(await result(members[6])).toEqual(['diamond', 'promoted:diamond']);
  expect(await result(members[7])).toEqual(['gold', 'stay']);
  expect(await result(members.at(-1))).toEqual(['silver', 'demoted:silver']);
  // The new league shows before any play, but `joined` needs a place in the new week, which the
  // first XP brings.
  await play(members[6].username, 'chai-rush', 5);
  expect(await read(members[6].username, '/v1/league')).toMatchObject({ tier: 'diamond', joined: true });
  // Others have begun the new week already; nobody's score of the last one counts.
  const { entries, me } = await board('zoya', 'period=week&scope=everyone');
  expect([entries.length > 0 && entries.length < 10, me]).toEqual([true, null]);
});

test('freezes carry a streak over the days that were missed, as long as they last', async () => {
  const { streak, freezes } = await play('riya', 'chai-rush', 5).then(() => read('riya', '/v1/streak'));
  // With 2 freezes this turns 3 days, which leaves exactly 2 missed days between the last play and
  // today. All freezes are spent and the streak survives.
  await turn(freezes + 1);
  expect(await read('riya', '/v1/streak')).toMatchObject({ streak, freezes: 0, playedToday: false, atRisk: true });
  expect(await play('riya', 'chai-rush', 5)).toMatchObject({ streak: streak + 1 });
  // One day was missed and no freeze is left, so the run ends. With no streak there is nothing at
  // risk either.
  await turn(2);
  expect(await read('riya', '/v1/streak')).toMatchObject({ streak: 0, atRisk: false });
});

test('a game that ends after midnight comes before anybody asked for the streak, and a freeze holds it all the same', async () => {
  const { streak } = await play('meher', 'chai-rush', 5);
  // Read after the play, because that play may itself spend freezes on days missed earlier.
  const { freezes } = await read('meher', '/v1/streak');
  await turn(2);
  // One missed day lies between. recordPlay must fill it before it stores the new play, since
  // afterwards the last day would be today and no gap would be found. The frozen day bridges but
  // adds nothing, so the streak grows by one.
  expect(await play('meher', 'chai-rush', 5)).toMatchObject({ streak: streak + 1 });
  expect(await read('meher', '/v1/streak')).toMatchObject({ streak: streak + 1, freezes: freezes - 1 });
});
