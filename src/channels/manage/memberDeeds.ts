/*
 * Builds the list of things a viewer may do about one member as plain data. Each entry carries its
 * texts, the permissions it needs, and a function that calls the server only when somebody runs
 * it. The whole list is written out first and then filtered by the viewer's role, so adding a deed
 * takes one more entry and no change to the filter.
 */
import type { IconName } from '@/art/Icon';
import { can, type ChannelInfo, type ChannelMember } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import type { ChannelAction } from '../channelRules';

/** Something that staff may do about a member. */
export interface MemberDeed {
  label: string;
  icon: IconName;
  destructive?: boolean;
  /**
   * Each of these has to be allowed, not just one of them.
   */
  needs: readonly ChannelAction[];
  /** Asked before it is done. */
  confirm?: { title: string; message: string; confirmLabel: string };
  run: () => Promise<void>;
  done: string;
}

/** What the viewer may do about this member, in the order of the sheet. */
export function memberDeeds({ id, my_role }: ChannelInfo, member: ChannelMember, isMe: boolean): MemberDeed[] {
  const name = `@${member.username}`;
  // The permission check gets the member's role and whether the member is the viewer.
  const target = { role: member.role, self: isMe };
  const deeds: MemberDeed[] = [
    {
      label: 'Make co-admin',
      icon: 'shield',
      needs: ['promote'],
      run: () => ChannelsApi.setRole(id, member.id, 'mod'),
      done: `${name} is a co-admin`,
    },
    {
      label: 'Remove as co-admin',
      icon: 'shield',
      needs: ['demote'],
      run: () => ChannelsApi.setRole(id, member.id, 'member'),
      done: `${name} is a member now`,
    },
    {
      label: 'Make group admin',
      icon: 'verified',
      needs: ['transfer'],
      confirm: {
        title: `Make ${name} the admin?`,
        message: 'You become a co-admin. Only the new admin can undo this.',
        confirmLabel: 'Make admin',
      },
      run: () => ChannelsApi.transfer(id, member.id),
      done: `${name} is the admin now`,
    },
    {
      label: 'Remove from group',
      icon: 'close',
      destructive: true,
      needs: ['remove'],
      confirm: { title: `Remove ${name}?`, message: 'They can ask to join again.', confirmLabel: 'Remove' },
      run: () => ChannelsApi.remove(id, member.id),
      done: `Removed ${name}`,
    },
    {
      label: 'Remove and block',
      icon: 'eye-off',
      destructive: true,
      needs: ['remove', 'block'],
      confirm: {
        title: `Remove and block ${name}?`,
        message: "They can't request, join or use invite links until unblocked.",
        confirmLabel: 'Block',
      },
      // The third argument turns the removal into a block, so both happen in one request.
      run: () => ChannelsApi.remove(id, member.id, true),
      done: `Blocked ${name}`,
    },
  ];
  // Filtering keeps the order above. If a viewer may remove but not block, "Remove from group"
  // stays and "Remove and block" goes.
  return deeds.filter(({ needs }) => needs.every((action) => can(action, my_role, target)));
}
