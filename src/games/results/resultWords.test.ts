/*
 * Pins the words, numbers and colours of a result card, from score formatting and headlines to
 * captions, links and the viewer's copy. Results are built from a few fields by small helpers, and
 * most expectations are exact strings, so changing a text or an emoji means changing it here too.
 * Where whole card contents are checked, only the named fields are compared.
 */
import { isCrowned } from './allTied';
import { brandFor } from './brandFor';
import { captionText } from './captionText';
import { cardContent } from './cardContent';
import { cardHash } from './cardHash';
import { displayLink } from './displayLink';
import { fmtScore } from './fmtScore';
import type { ResultShare } from './resultRecord';
import { soloHeadline } from './soloHeadline';
import { viewerCopy } from './viewerCopy';

const SITE = 'https://www.quipzy.example';
const DARE = `${SITE}/join/challenge/auto-dash?s=640&u=`;
const of = (result: Partial<ResultShare>): ResultShare => ({ gameId: 'auto-dash', ...result });
/**
 * The second name is the player, and scores fall by one from 12, so in a podium the player holds
 * "11 pts" and second place.
 */
const friends = (...names: (string | null)[]) => names.map((name, i) => ({ name, me: i === 1, score: `${12 - i} pts` }));

test('scores are grouped as India counts', () => {
  const cases = [1234567.891, 12345, 100, -1500, 0.5, 2.1, -0.001, NaN, Infinity, 10_000_000, '12 pts'];
  // The last three digits form a group, those before them pairs. Decimals stop at two, -0.001
  // loses its minus sign along with its value, numbers that aren't finite become 0, and text
  // passes through.
  expect(cases.map(fmtScore)).toEqual(['12,34,567.89', '12,345', '100', '-1,500', '0.5', '2.1', '0', '0', '0', '1,00,00,000', '12 pts']);
});

// Rows sit close to the borders between tones: a score of 0 is "last" unless it is a new best, a
// lone player has no rank, and third place wins among 5 but loses among 4. A tie drops the rank
// even when one is given.
test.each<[Partial<ResultShare>, object]>([
  [{ score: 0 }, { tone: 'last', pose: 'bhayanaka', kicker: 'RESULT', rankLabel: null }],
  [{ score: 0, newBest: true }, { tone: 'best', rankLabel: 'NEW BEST', headline: 'New personal best 📈' }],
  [{ rank: 1, players: 1, score: 5 }, { tone: 'solo', kicker: 'RESULT', rankLabel: null, headline: 'Played Auto Dash' }],
  [{ rank: 2, players: 2 }, { tone: 'last', pose: 'raudra', headline: '#2 of 2' }],
  [{ rank: 3, players: 5 }, { tone: 'win', pose: 'veera', kicker: 'RESULT · #3' }],
  [{ rank: 3, players: 4 }, { tone: 'loss', pose: 'karuna' }],
  [{ score: 30, best: 100 }, { tone: 'solo', pose: 'karuna', challenge: 'Beat 30 if you can ⚔️' }],
  [{ podium: friends('A', 'B', null, 'C', 'D') }, { layout: 'podium', tone: 'win', pose: 'comeback', bigStat: { value: '11 pts', label: 'POINTS' } }],
  [{ score: 50, scoreLabel: '% vibe match' }, { bigStat: { value: '50%', label: 'VIBE MATCH' }, challenge: 'Beat 50% if you can ⚔️' }],
  [{ podium: friends('A') }, { layout: 'hero' }],
  [{ rank: 1, players: 2, tied: true, podium: friends('A', 'B'), score: 0 }, { tone: 'solo', kicker: 'RESULT', rankLabel: null, headline: 'Equal to the last point' }],
  [{ code: ' ab12cd ' }, { challenge: 'Room AB12CD · join the next round' }],
])('a card says how it went: %j', (result, expected) => {
  expect(cardContent(of(result))).toMatchObject(expected);
});

test('whoever has made no point is crowned only when the others did worse', () => {
  // Zero is recognised with a unit behind it, while 0.5 counts as having scored, so the text can't
  // simply be cut to a whole number.
  const crowns = [['0', '0'], ['0 pts', '0 pts'], ['5', '5'], ['0.5', '0.5']].map((scores) => isCrowned(scores.map((score) => ({ rank: 1, score }))));
  expect(crowns).toEqual([false, false, true, true]);
  // A lower rank beside the leader is enough for a crown, even when both scores read 0.
  expect(isCrowned([{ rank: 1, score: '0' }, { rank: 2, score: '0' }])).toBe(true);
});

test('a result of two says nothing but that they played', () => {
  // Fills the fields that could give the outcome away, so that a leak of score, podium, stats or
  // roast into a private card fails the test.
  const content = cardContent(
    of({ privacy: 'private', score: 9, headline: 'I won', sub: 'Ha', roast: 'Loser', podium: friends('A', 'B'), stats: [{ label: 'Hits', value: 3 }], best: 4 }),
  );
  expect(content).toMatchObject({ headline: 'We played Auto Dash', sub: 'Just us two, laughing on Quipzy 💞', kicker: 'GAME NIGHT', pose: 'shringara' });
  expect(content).toMatchObject({ bigStat: null, rankLabel: null, podium: [], stats: [], roast: null, challenge: 'Play together on Quipzy 💞' });
});

test('numbers without a value make room for others, and none is told twice', () => {
  // A blank value is dropped, but 0 is a real count and must stay.
  const stats = [{ label: 'Empty', value: '  ' }, { label: 'Best streak', value: 4 }, { label: 'Correct', value: 0 }];
  const shown = (result: Partial<ResultShare>) => cardContent(of(result)).stats.map(({ label, icon }) => `${label} ${icon}`);
  // The best of 40 adds no row while "Best streak" already carries the trophy; the number of
  // players does get its own.
  expect(shown({ stats, best: 40 })).toEqual(['Best streak trophy', 'Correct check']);
  expect(shown({ stats, best: 40, players: 3 })).toEqual(['Best streak trophy', 'Correct check', 'Players people']);
  // After a new best, the 40 is the record just beaten, hence the other label.
  expect(shown({ best: 40, newBest: true })).toEqual(['Old best trophy']);
});

test('a room is found in its link, a dare is no room', () => {
  const challenge = (link: string) => cardContent(of({}), link).challenge;
  expect(challenge(`${SITE}/join/ludo/ab12cd?m=1`)).toBe('Room AB12CD · join the next round');
  // Nine characters are too many for a room code in a link, which has four to eight. "ludo" has a
  // fitting length and is turned down only because "challenge" stands before it.
  for (const link of [`${SITE}/join/ludo/ab12cd789`, `${SITE}/join/challenge/ludo`]) expect(challenge(link)).toBe('Your turn. Bet you can’t ⚔️');
});

test('a caption drops what it said before, but keeps every row of a grid', () => {
  const caption = (text: string, link?: string) => captionText(of({ text }), link);
  // Trailing spaces go, blank lines shrink to one, and the second "a" is dropped.
  expect(caption('a\n\n\nb  \na')).toBe('a\n\nb');
  // Equal rows of squares or keycaps are part of the picture, so only the repeated "Day 4" goes.
  expect(caption('Day 4\n🟩🟩\n🟩🟩\n1️⃣2️⃣\n1️⃣2️⃣\nDay 4')).toBe('Day 4\n🟩🟩\n🟩🟩\n1️⃣2️⃣\n1️⃣2️⃣');
  expect(caption(`Come: ${SITE}`, SITE)).toBe(`Come: ${SITE}`);
  // The link is appended here, but not above, where the text already holds it.
  expect(captionText(of({ rank: 1, players: 3 }), SITE)).toBe(`Table champion 👑 in Auto Dash on Quipzy. Bet you can't beat it ⚔️\n${SITE}`);
});

test('a card names only the challenger that its link can name', () => {
  const seeds = ['a', 'b', 'c', 'd'];
  // Gathers the hooks of four seeds into a set, so the test knows the possible wordings without
  // fixing which seed gives which.
  const hooks = (user: string, result: Partial<ResultShare> = { score: 640 }) =>
    new Set(seeds.map((seed) => viewerCopy(of(result), DARE + user, seed).hook));
  // The name decodes to "zoya @<b>" and is stripped to "zoyab". In the next case nothing is left
  // after stripping, so no hook may mention a challenger.
  expect(hooks('zoya%20%40%3Cb%3E')).toEqual(new Set(['Can you beat 640?', '@zoyab dares you: beat 640']));
  expect(hooks('%40%20')).toEqual(new Set(['Can you beat 640?']));
  expect(hooks('%40', {})).toEqual(new Set(['Your turn. Bet you can’t']));
  // A room code outranks the dare in hook and call to action, yet the name from the link still
  // signs the score.
  expect(viewerCopy(of({ code: 'AB12', score: 1 }), DARE + 'zoya')).toMatchObject({
    hook: 'Join my room AB12', byline: '@zoya scored', cta: 'Scan to join the room',
  }); // prettier-ignore
});

test('the colours of a card follow its accent', () => {
  // The expected colours fit 12% accent on white for bg and 45% of the accent for deep. For the
  // green channel C8, or 200, that gives 248 (F8) and 90 (5A).
  expect(brandFor({ gameId: 'x', accent: '#FFC800' })).toMatchObject({ bg: '#FFF8E0', deep: '#735A00', tagline: 'Quick game, big bragging rights' });
  expect(brandFor({ gameId: 'Ludo', accent: '#58CC02' })).toMatchObject({ bg: '#EBF9E1', deep: '#285C01', tagline: 'Friendship has four colours' });
  expect(brandFor({ gameId: 'deck:movies' }).tagline).toBe('Written by a friend. Aimed at you');
});

test('a score is measured against one’s best', () => {
  expect(soloHeadline(18, 20, false)).toBe('So close! 2 off your best 😤');
  expect(soloHeadline(50, 100, false)).toBe('50 short of your best');
  expect(soloHeadline(5, null, false, true)).toBe('First score on the board 🎯');
  expect(soloHeadline(0, 20, false)).toBe('Warm-up round 😅');
});

test('links are shown as people say them', () => {
  expect(displayLink(`${DARE}zoya`)).toBe('quipzy · take my challenge');
  expect(displayLink('HTTPS://play.example/join/ludo/ab%31/?x=1')).toBe('play.example · join #AB1');
  // The last escape is cut short and can't be decoded, so the path is shown as it stands instead
  // of throwing.
  expect(displayLink(`${SITE}/%E0%A4%A/`)).toBe('quipzy/%E0%A4%A');
  expect(displayLink('quipzy://ludo')).toBe('quipzy://ludo');
});

test('the same words hash alike on every phone', () => {
  // A fixed number is needed, as two calls compared with each other would still agree after the
  // algorithm changed.
  expect(cardHash('abc')).toBe(304891);
});
