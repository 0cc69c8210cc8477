/*
 * Pins down which form edits are sent to the server and which actions staff is offered for a
 * member. Both functions are called directly, with one small group as the base.
 */
import { type ChannelInfo, toChannelInfo } from '../channelRecords';
import type { ChannelRole } from '@/core/records/channelKinds';
import { type ChannelForm, formChanges, toForm } from './channelForm';
import { memberDeeds } from './memberDeeds';

const group = toChannelInfo({ id: 'g', name: 'Chai Club', member_cap: 50 });

// Edits are laid over the untouched form. The first row changes only spacing and spelling,
// including "050" for a cap of 50, and must send nothing; the last shows that an emptied cap is
// sent as 0.
test.each<[edits: Partial<ChannelForm>, changes: object]>([
  [{ name: ' Chai Club ', description: '  ', icon: '💬', memberCap: '050' }, {}],
  [{ name: 'Chai Adda ', description: ' After class ' }, { name: 'Chai Adda ', description: 'After class' }],
  [{ icon: '☕', isPrivate: true, approvalRequired: true }, { icon: '☕', visibility: 'private', approvalRequired: true }],
  [{ memberCap: '' }, { memberCap: 0 }],
])('the edits %j send %j', (edits, changes) => {
  expect(formChanges({ ...toForm(group), ...edits }, group)).toEqual(changes);
});

test('a description that is cleared is taken off the group', () => {
  const described: ChannelInfo = { ...group, description: 'Tea' };
  expect(formChanges({ ...toForm(described), description: '' }, described)).toEqual({ description: null });
});

// The labels are compared in order, so moving an action in the sheet fails this test too.
test('staff is offered what it may do about each member, and nothing about itself', () => {
  const offered = (my_role: ChannelRole, role: ChannelRole, isMe = false) => {
    const member = { id: 'm', username: 'abhi', avatar_url: null, role, joined_at: null, verified: false };
    return memberDeeds({ ...group, my_role }, member, isMe).map(({ label }) => label);
  };
  const out = ['Remove from group', 'Remove and block'];
  expect(offered('owner', 'member')).toEqual(['Make co-admin', 'Make group admin', ...out]);
  expect(offered('owner', 'mod')).toEqual(['Remove as co-admin', 'Make group admin', ...out]);
  expect(offered('mod', 'member')).toEqual(out);
  // Flattened, the four lists must come to nothing: an owner on their own row, a co-admin facing a
  // co-admin or the owner, and a plain member facing another.
  expect([offered('owner', 'owner', true), offered('mod', 'mod'), offered('mod', 'owner'), offered('member', 'member')].flat()).toEqual([]);
});
