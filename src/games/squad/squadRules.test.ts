/*
 * Checks the pure rules of squads: parsing, offers, labels, links, votes and picks. Most squads
 * here are built through `parseView`, so the fixtures obey the same rules as server data. Times
 * are passed in as plain numbers, which lets the limits be tested to the millisecond.
 */
import { pickForActivity, pickRows, SQUAD_PICKS } from './squadPicks';
import { activityLine, backToSquadFor, barAction, barPlacement, fitFor, lastGameLine, parseGameHref, parseView, proposalFor, roomLabel, stackOf, votesAfter } from './squadView';

/**
 * `more` is spread last, so a test can override the presence.
 */
const person = (id: string, more: object = {}) => ({ id, name: id, presence: 'online', ...more });
/**
 * Ana started it, joined and is playing; bir hasn't answered. One fixture thus shows both sides of
 * an offer.
 */
const game = { id: 'g1', game: 'ludo', code: 'LUDOAB', title: 'Ludo', startedBy: { id: 'ana', name: '@ana' }, proposal: true, joined: ['ana'], playing: ['ana'] };
const squad = (more: object = {}) => parseView({ code: 'OIOIOI', members: [person('ana', { isHost: true }), person('bir')], activity: game, ...more })!;

test('only what makes sense is taken from the server', () => {
  // Lower case, five characters, a zero, and a number instead of text.
  expect(['abcdef', 'ABCDE', 'ABC0EF', 7].map((code) => parseView({ code }))).toEqual([null, null, null, null]);
  // Each odd value has its own rule: `couples` is no squad game, an empty id drops the member,
  // `gone` is no member, `Ludo` has a capital, and 33 characters are one too many.
  const view = squad({
    name: '  ',
    members: [person('ana', { room: { game: 'couples', code: 'ABCDEF' }, presence: 'in-game' }), person(''), person('bir', { presence: 'asleep' })],
    votes: { ludo: ['ana', 'gone'], xox: ['gone'], Ludo: ['ana'], ['x'.repeat(33)]: ['ana'] },
    activity: { ...game, game: 'couples' },
  });
  expect(view).toMatchObject({ name: 'Your squad', max: 8, activity: null, votes: { ludo: ['ana'] } });
  // `toMatchObject` tolerates extra keys, so the keys are compared exactly as well.
  expect(Object.keys(view.votes)).toEqual(['ludo']);
  expect(view.members).toMatchObject([{ presence: 'in-game', room: null }, { presence: 'away' }]);
});

test('everybody is offered what concerns them', () => {
  expect(barAction(squad(), 'ana', null)).toEqual({ kind: 'continue', label: 'Continue' });
  expect(barAction(squad(), 'bir', null)).toEqual({ kind: 'join', label: 'Join' });
  expect(barAction(squad({ activity: { ...game, playing: [] } }), 'bir', null)?.label).toBe('Rejoin');
  expect(barAction(squad(), 'bir', 'LUDOAB')).toBeNull();
  expect(barAction(squad({ activity: null }), 'bir', null)?.label).toBe('Pick a game');

  expect(proposalFor(squad(), 'bir', null, [])?.id).toBe('g1');
  // Ana started it, bir already sits in the room, and bir has dismissed it.
  expect([proposalFor(squad(), 'ana', null, []), proposalFor(squad(), 'bir', 'LUDOAB', []), proposalFor(squad(), 'bir', null, ['g1'])]).toEqual([null, null, null]);

  const over = squad({ activity: { ...game, ended: true, startedAt: 1000, endedAt: 21_000 } });
  // 320,999 − 21,000 is 299,999 ms, just inside the five minutes; one millisecond later the offer
  // is gone.
  expect(backToSquadFor(over, 'ana', null, 320_999, [])?.id).toBe('g1');
  expect([
    backToSquadFor(over, 'ana', null, 321_000, []),
    backToSquadFor(over, 'ana', 'XOXOXO', 22_000, []),
    backToSquadFor(over, 'ana', null, 22_000, ['end:g1']),
    backToSquadFor(over, 'bir', null, 22_000, []),
  ]).toEqual([null, null, null, null]);
  // Twenty seconds round to 0 minutes and are raised to 1.
  expect(lastGameLine(over.activity!)).toBe('1 played · 1 min');
});

// An empty path counts as `/`.
test.each([['', 'dock'], ['/play', 'dock'], ['/squad', 'hidden'], ['/(auth)/x', 'hidden'], ['/dm/a', 'hidden'], ['/call/a', 'pill'], ['/ludo/ABCDEF', 'pill']])(
  'on "%s" the squad is a %s',
  (path, placement) => expect(barPlacement(path)).toBe(placement),
);

test('one line says what goes on', () => {
  expect([activityLine(squad({ activity: { ...game, emoji: '🎲' } })), activityLine(squad({ activity: { ...game, ended: true } })), activityLine(squad({ activity: null }))]).toEqual([
    '🎲 Ludo · 1 playing', 'Ludo done · pick the next game', 'Pick a game to play together',
  ]); // prettier-ignore
  const people = ['ana', 'bir', 'cem'].map((id) => ({ id, name: `@${id}` }));
  // The name loses its `@` in the label.
  expect([1, 2, 3].map((n) => roomLabel(people.slice(0, n), 'ana'))).toEqual(['Just you here', 'You & bir in the room', '3 in the room']);
});

test.each([
  ['/party?mode=bomb', { game: 'party', mode: 'bomb' }],
  ['/xox?from=play&mode=Classic', { game: 'xox', mode: '' }],
  ['/couples', null],
  ['/ludo/ABCDEF', null],
])('%s opens %j', (href, game) => expect(parseGameHref(href)).toEqual(game));

test('faces that do not fit are counted', () => {
  // `a` is away and sorts last. Five faces exceed the limit of four, so three are shown and two
  // counted.
  const { members } = squad({ members: ['a', 'b', 'c', 'd', 'e'].map((id, i) => person(id, { presence: i === 0 ? 'away' : 'online' })) });
  expect(stackOf(members)).toMatchObject({ shown: [{ id: 'b' }, { id: 'c' }, { id: 'd' }], extra: 2 });
  expect(stackOf(members.slice(1)).extra).toBe(0);
});

test('a vote moves, and goes with a second tap', () => {
  // Cem was the only voter for `xox`, so that key disappears with the move.
  expect(votesAfter({ ludo: ['ana', 'bir'], xox: ['cem'] }, 'cem', 'ludo')).toEqual({ ludo: ['ana', 'bir', 'cem'] });
  expect(votesAfter({ ludo: ['ana'] }, 'ana', null)).toEqual({});
});

test('picks fit the squad, and those with votes lead their group', () => {
  const fitting = (size: number) => pickRows(size, {}).filter(({ fits }) => fits).length;
  // 17 picks start at two people, five more at three and the last two at four.
  expect([1, 2, 3, 4].map(fitting)).toEqual([0, 17, 22, SQUAD_PICKS.length]);
  expect([fitFor(3, 10, 2), fitFor(2, 2, 5), fitFor(2, 2, 2), fitFor(2, 50, 4)].map(({ chip }) => chip)).toEqual(['needs 3+', 'up to 2', '2 players', '2–50 players']);
  // `party` is a game but no pick id, so its three votes don't count and `ludo` leads with two.
  const rows = pickRows(4, { ludo: ['a', 'b'], party: ['c', 'd', 'e'] });
  expect(rows.filter(({ top }) => top).map(({ id }) => id)).toEqual(['ludo']);
  expect(rows.find(({ group }) => group === 'duel')?.id).toBe('ludo');
  expect(pickForActivity('party', 'doodle')?.id).toBe('party-bomb');
});
