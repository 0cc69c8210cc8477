/*
 * Checks the invite card's member line and button words for open, approval-only and private
 * groups, and that pressing it opens the invite screen with the group's code.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { toInviteCard } from '@/core/chat/inviteCard';
import { ChannelInviteCard } from './ChannelInviteCard';
import { onPhone } from '@/ui/onPhone';

/**
 * Replaced by an empty implementation, so a press is recorded without navigating.
 */
const opened = jest.spyOn(router, 'push').mockImplementation();

test.each([
  [{ members: 1 }, '1 member', 'View & join'],
  [{ members: 2, approvalRequired: true }, '2 members · approval needed', 'View & request'],
  [{ visibility: 'private' }, '0 members', 'View & request'],
])('a group with %j', async (raw, meta, action) => {
  // The defaults come from toInviteCard: without a member count the card says 0 members.
  await onPhone(<ChannelInviteCard card={toInviteCard({ code: 'ABCDEFGH', name: 'hostel', ...raw })!} />);
  expect(screen.getByText(meta)).toBeTruthy();
  await fireEvent.press(screen.getByText(action));
  expect(opened).toHaveBeenLastCalledWith('/channel-invite/ABCDEFGH');
});
