/*
 * Checks the squad rules on small made-up groups: when a week turns, who may share a squad, when a
 * squad is kept and which badges an account earns. The cases sit right at the limits, so moving a
 * limit by one makes a test fail.
 */
import { formSquads, type SquadCandidate, squadKept, squadWeekEnd, squadWeekOf, trustOf } from './squadRules';

/**
 * Everybody has the same humour by default, so the age band, newness and blocks decide the
 * outcome.
 */
const person = (id: string, more: Partial<SquadCandidate> = {}): SquadCandidate => ({ id, band: '18-24', vec: { dry: 0.5 }, n: 9, fresh: false, ...more });
/**
 * A given band is put before the index, as in '13-170', which lets a test tell the groups apart by
 * id.
 */
const people = (count: number, more?: Partial<SquadCandidate>) => Array.from({ length: count }, (_, i) => person(`${more?.band ?? ''}${i}`, more));
const nobody = () => false;

test('a week turns on Sunday at midnight in India', () => {
  // 20:00Z on Sunday is already 01:30 on Monday in India, whereas 18:29Z is 23:59 on Sunday and
  // still belongs to the old week.
  expect(['2025-01-12T20:00Z', '2025-01-12T18:29Z', '2025-01-06T00:00Z'].map((at) => squadWeekOf(new Date(at)))).toEqual(['2025-01-13', '2025-01-06', '2025-01-06']);
  expect(squadWeekEnd('2025-01-06')).toBe('2025-01-12T18:30:00.000Z');
});

test('fours are formed of one age group, with one new face at most and no two who are apart', () => {
  // Seven people make one squad and leave three over, and the eighth completes a second.
  expect([7, 8].map((count) => formSquads(people(count), nobody).length)).toEqual([1, 2]);
  const mixed = formSquads([...people(3), ...people(5, { band: '13-17' })], nobody);
  expect(mixed.map(({ group, ids }) => [group, ids.every((id) => id.startsWith('13-17'))])).toEqual([['13-17', true]]);
  // Three of the six are new, so a full squad needs all three others and exactly one of these.
  const fresh = new Set(['0', '1', '2']);
  const [squad] = formSquads(people(6).map((one) => ({ ...one, fresh: fresh.has(one.id) })), nobody);
  expect(squad!.ids.filter((id) => fresh.has(id))).toHaveLength(1);
  // The first id is the one the squad was built around. Blocked from everyone, that person is
  // passed over, and the three left are too few.
  const [anchor] = formSquads(people(4), nobody)[0]!.ids;
  expect(formSquads(people(4), (one, other) => one === anchor || other === anchor)).toEqual([]);
});

// Each pair is active, then keep. In the first case the third member has left, so the missing yes
// doesn't count.
test.each([
  [[[true, true], [true, true], [false, false]], true],
  [[[true, true], [false, true]], false],
  [[[true, true], [true, false]], false],
])('members %j keep their squad: %s', (members, kept) => expect(squadKept(members.map(([active, keep]) => ({ active: active!, keep: keep! })))).toBe(kept));

test('badges are earned by proof, time and peace', () => {
  const account = { emailVerified: false, phoneVerified: true, banned: false, accountDays: 30, reporters90d: 2 };
  // Thirty days and two reporters just pass; a third reporter costs the badge but not the
  // verification.
  expect([trustOf(account).badges, trustOf({ ...account, reporters90d: 3 }).badges]).toEqual([['Verified', 'Good standing'], ['Verified']]);
});
