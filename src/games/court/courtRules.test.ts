/*
 * Pins the rules of a court trial with small hand-made benches and vote sheets, from dealing seats
 * to the leaderboard. Chance comes from `rng` with a fixed seed, so a shuffled deal can be checked
 * for its counts and its wrap-round without flaking. The shared `roles` bench is spread into
 * changed copies where a test needs another shape, so the tests don't depend on their order.
 */
import { rng } from '@/core/chance';
import {
  assignCourtRoles, canVote, clampMeter, courtLeaderboard, courtProtectedHit, dealCourtHands, isCoward, judgeVotes, nextCourtPhase,
  pickNewJudge, promoteJudge, punishedFor, scoreCourt, tallyCourt,
} from './courtRules'; // prettier-ignore
import { courtVerdictLine } from './courtVerdictLine';

const ids = (n: number) => Array.from({ length: n }, (_, i) => `p${i}`);
/**
 * Two jurors are enough to keep the judge from voting.
 */
const roles = { judge: 'j', accused: 'a', prosecutors: ['p', 'q'], defenders: ['d'], jury: ['x', 'y'] };

test.each([[3, 1, 0, 0], [4, 1, 1, 0], [5, 1, 1, 1], [6, 1, 1, 2], [7, 2, 2, 1], [8, 2, 2, 2], [12, 2, 2, 6]])(
  'with %i people there are %i to accuse, %i to defend and a jury of %i',
  (heads, prosecutors, defenders, jury) => {
    const dealt = assignCourtRoles(ids(heads), 'p0', 'p1', rng(heads))!;
    expect([dealt.prosecutors.length, dealt.defenders.length, dealt.jury.length]).toEqual([prosecutors, defenders, jury]);
    // A set as large as the headcount shows that nobody was left out or dealt two seats.
    expect(new Set([dealt.judge, dealt.accused, ...dealt.prosecutors, ...dealt.defenders, ...dealt.jury]).size).toBe(heads);
    expect(judgeVotes(dealt)).toBe(jury < 2);
  },
); // prettier-ignore

test('no trial without an accuser, and nobody judges themselves', () => {
  // In turn: nobody is left to prosecute, the judge is the accused, and the accused isn't among
  // the players.
  expect([assignCourtRoles(ids(2), 'p0', 'p1', rng(1)), assignCourtRoles(ids(4), 'p0', 'p0', rng(1)), assignCourtRoles(ids(4), 'p0', 'x', rng(1))]).toEqual([null, null, null]);
});

test('who votes, how it is counted, and what it brings', () => {
  expect(['x', 'j', 'a', 'p', 'd', 'guest'].map((id) => canVote(roles, id, true))).toEqual([true, false, false, false, false, true]);
  // 4.5 rounds up to 5, 0 and 9 are pulled into range, and a string or Infinity falls back to 3.
  expect([4.5, 0, 9, '4', Infinity].map(clampMeter)).toEqual([5, 1, 5, 3, 3]);
  const votes = { x: { guilty: true, meter: 4 }, y: { guilty: false, meter: 2 }, guest: { guilty: true, meter: 5 } };
  // The meter is (4 + 2 + 5) / 3 = 3.67, kept to one decimal.
  expect(tallyCourt(votes)).toEqual({ guilty: 2, notGuilty: 1, total: 3, meter: 3.7, verdict: 'guilty' });
  // No votes and a 1-1 tie both acquit, since guilty needs a strict majority.
  expect([tallyCourt({}).verdict, tallyCourt({ x: votes.x, y: votes.y }).verdict]).toEqual(['not_guilty', 'not_guilty']);
  expect(scoreCourt(roles, votes, 'guilty', true)).toEqual({ x: 10, guest: 10, p: 50, q: 50, j: 20 });
  // Without defenders the accused earns the defence's 50, and a late judge gets no entry at all.
  expect(scoreCourt({ ...roles, defenders: [] }, votes, 'not_guilty', false)).toEqual({ y: 10, a: 50 });
  expect([punishedFor(roles, 'guilty'), punishedFor(roles, 'not_guilty')]).toEqual(['a', 'p']);
});

test('whoever runs is a coward, half a minute later and only in a trial', () => {
  // Leaving at time 0 must still count as having left.
  const away = (phase: string, ms: number) => isCoward(phase, false, 0, ms);
  expect([away('vote', 29_999), away('vote', 30_000), away('consent', 99_999), away('verdict', 99_999), isCoward('vote', true, 0, 99_999)]).toEqual([false, true, false, false, false]);
});

test('a new judge comes from those who are here, and the bench is filled again', () => {
  // With nobody here, the first able person is still chosen.
  expect([pickNewJudge(roles, (id) => id === 'd'), pickNewJudge(roles, () => false)]).toEqual(['d', 'p']);
  expect(promoteJudge({ ...roles, prosecutors: ['p'] }, 'p')).toEqual({ judge: 'p', accused: 'a', prosecutors: ['x'], defenders: ['d'], jury: ['y'] });
});

test('hands are dealt round a deck that is too small', () => {
  const { a, b } = dealCourtHands(['a', 'b'], [{ id: '1' }, { id: '2' }, { id: '3' }], 2, rng(4));
  expect([...a!, ...b!].slice(0, 3).toSorted()).toEqual(['1', '2', '3']);
  // Four cards from a deck of three: the fourth is the first one again.
  expect(b![1]).toBe(a![0]);
});

test.each([['He is FAT!', 'fat'], ['So many fats', 'fat'], ['a fatty acid', null], ['Skin - colour jokes', 'skin colour'], ['baldly told', null]])('“%s” touches %s', (text, hit) => {
  expect(courtProtectedHit(text)).toBe(hit);
});

test('phases, lines and lists', () => {
  expect(['lobby', 'consent', 'verdict', 'done', 'x'].map(nextCourtPhase)).toEqual(['filing', 'evidence', 'done', 'done', 'done']);
  expect(courtVerdictLine('Arjun', 'Ate it', 'not_guilty')).toBe('Accused: Arjun · Crime: Ate it · Verdict: NOT GUILTY');
  const trial = (accusedId: string, verdict: string, reason = 'vote') => ({ accusedId, verdict, reason, judgeId: 'j', prosecutorIds: ['p'], defenderIds: [] });
  const lists = courtLeaderboard([trial('c', 'guilty'), trial('b', 'guilty', 'coward'), trial('a', 'guilty'), trial('d', 'guilty'), trial('a', 'not_guilty')]);
  // All four have one conviction, so ids break the tie and `d` falls off the list of three.
  expect(lists.mostGuilty.map(({ userId }) => userId)).toEqual(['a', 'b', 'c']);
  expect([lists.bestProsecutor[0]!.count, lists.bestDefender, lists.bestJudge[0]!.count]).toEqual([4, [{ userId: 'a', count: 1 }], 4]);
});
