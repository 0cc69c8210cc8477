/*
 * Checks the rules of groups: cleaning and defaults of settings, rights by role, who takes over a
 * group, and when invite links end. The expected values are written out in full, so a changed
 * limit, default or error text shows up here.
 */
import { validateChannelInput } from './channelInput';
import { channelCan, type ChannelTarget, pickSuccessor, systemText } from './channelRules';
import { linkUsable, newChannelInviteCode } from './invite/inviteCodes';

/**
 * Uppercase letters on purpose, to show that the id is lowercased before it is checked.
 */
const COMMUNITY = '0C0FFEE0-0000-4000-8000-000000000001';
/**
 * The extra fields are spread last, so a case can replace the valid name or remove the community
 * with undefined.
 */
const create = (more: object) => validateChannelInput({ name: 'Fun Club', communityId: COMMUNITY, ...more }, { mode: 'create' });

test('a new group is cleaned and gets its defaults', () => {
  // The "#", the zero-width space and the line break go, and three spaces become one. The accent
  // stays in the name but not in the slug.
  expect(create({ name: '#Café\u200b   Adda\n' })).toEqual({
    ok: true,
    value: {
      name: 'Café Adda',
      slug: 'cafe-adda',
      description: null,
      type: 'chat',
      visibility: 'public',
      approvalRequired: true,
      icon: null,
      memberCap: 200,
      communityId: COMMUNITY.toLowerCase(),
    },
  });
  // Null counts as a change, since only undefined means left out; this is how a description is
  // cleared.
  expect(validateChannelInput({ description: null }, { mode: 'update' })).toEqual({ ok: true, value: { description: null } });
});

// A null in the second column means the input is accepted. 27 letters and 3 emoji make exactly 30
// characters, and a fourth emoji makes 31.
test.each([
  [{ name: 'ab' }, 'Name must be 3–30 characters.'],
  [{ name: `${'a'.repeat(27)}😂😂😂` }, null],
  [{ name: `${'a'.repeat(27)}😂😂😂😂` }, 'Name must be 3–30 characters.'],
  [{ name: 'चाय अड्डा' }, 'Use a few English letters or numbers in the name.'],
  [{ type: 'audio' }, 'Pick chat, meme or game. Voice rooms are made by the Quipzy team.'],
  [{ icon: 'x' }, 'Pick one emoji as the icon.'],
  [{ icon: '👍🏽' }, null],
  [{ icon: '🔥🔥🔥' }, 'Pick one emoji as the icon.'],
  [{ memberCap: '150' }, null],
  [{ memberCap: 150.5 }, 'Member limit must be 2–200.'],
  [{ communityId: undefined }, 'Pick a community.'],
])('%j: %s', (more, error) => expect(create(more)).toMatchObject(error ? { ok: false, error } : { ok: true }));

test('nothing to change is said so', () => {
  // The community can be set only on creation, so an update that names nothing else is empty.
  expect(validateChannelInput({ communityId: COMMUNITY }, { mode: 'update' })).toEqual({ ok: false, error: 'Nothing to change.' });
});

/**
 * The order matters: each digit in the strings below stands for one of these targets.
 */
const [me, owner, mod, member, outside] = [
  { self: true, role: 'mod' },
  { self: false, role: 'owner' },
  { self: false, role: 'mod' },
  { self: false, role: 'member' },
  { self: false, role: null },
] satisfies ChannelTarget[];

test('each role does what is its own', () => {
  // Gives one string per action, with 1 for allowed. "00010" means that only the plain member may
  // be acted upon.
  const allowed = (role: 'owner' | 'mod' | 'member') =>
    (['promote', 'demote', 'transfer', 'remove', 'block'] as const).map((action) =>
      [me, owner, mod, member, outside].map((target) => Number(channelCan(action, role, target))).join(''),
    );
  // Block alone reaches the person outside, the last digit.
  expect(allowed('owner')).toEqual(['00010', '00100', '00110', '00110', '00111']);
  expect(allowed('mod')).toEqual(['00000', '00000', '00000', '00010', '00011']);
  expect(allowed('member')).toEqual(['00000', '00000', '00000', '00000', '00000']);
  // Archiving concerns the group, so naming a target refuses it even for the owner.
  expect([channelCan('archive', 'owner'), channelCan('archive', 'owner', member), channelCan('edit', 'mod'), channelCan('edit', null)]).toEqual([true, false, true, false]);
  expect([channelCan('invite', 'member'), channelCan('invite', 'member', null, { visibility: 'private' })]).toEqual([true, false]);
});

test('a group passes to its oldest co-admin, else to its oldest member', () => {
  const people = [
    { user_id: 'ME', role: 'owner' as const, joined_at: '2026-01-01' },
    { user_id: 'c', role: 'member' as const },
    { user_id: 'b', role: 'member' as const },
    { user_id: 'a', role: 'member' as const, joined_at: '2026-02-01' },
  ];
  // "me" leaves although the list spells it "ME", and "a" wins as the one with a join date.
  expect(pickSuccessor(people, 'me')).toBe('a');
  // Neither "b" nor "c" has a date, so the ids decide.
  expect(pickSuccessor(people.slice(0, 3), 'me')).toBe('b');
  // A co-admin goes before members who joined earlier.
  expect(pickSuccessor([...people, { user_id: 'z', role: 'mod', joined_at: '2026-03-01' }], 'me')).toBe('z');
  expect(pickSuccessor(people.slice(0, 1), 'me')).toBeNull();
  // "toString" exists on every plain object but isn't an event, so it must give null.
  expect([systemText('owner', null, 'a'), systemText('joined'), systemText('toString')]).toEqual(['@a is now the channel admin', '@someone joined', null]);
});

test('invite links end with their time, their uses or their owner', () => {
  const now = Date.parse('2026-01-01');
  // A link is over at the very moment it expires, and a limit of 0 allows no use. An expiry that
  // can't be read doesn't end it.
  const usable = [{}, { max_uses: 0 }, { max_uses: 2, uses: 1 }, { expires_at: '2026-01-01' }, { expires_at: 'soon' }, { revoked_at: '2025-01-01' }];
  expect(usable.map((link) => linkUsable(link, now))).toEqual([true, false, true, false, true, false]);
  // Bytes wrap at 32: 32 gives the same "A" as 0, and 255 the same "9" as 31.
  expect(newChannelInviteCode(() => Uint8Array.of(0, 7, 8, 13, 31, 32, 255, 24))).toBe('AHJP9A92');
});
