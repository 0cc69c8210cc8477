/*
 * Checks that an open requests tab loads again when a join notice for its group comes in.
 */
import { act, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { type JoinRequest, toChannelInfo } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { onChannelNotice } from '../channelUnread';
import { RequestsTab } from './RequestsTab';

test('who asks to join while an admin looks at the requests is there at once', async () => {
  // The first answer is empty, and the test waits for the empty state, so the row found at the end
  // can only stem from a second load.
  const ask = jest.spyOn(ChannelsApi, 'requests').mockResolvedValue([]);
  await onPhone(<RequestsTab ch={toChannelInfo({ id: 'momo', name: 'Momo committee' })} reload={async () => {}} />);
  await screen.findByText('No join requests');
  // Has to be in place before the notice, which sets off the load.
  ask.mockResolvedValue([{ id: 'r', username: 'omkar', avatar_url: null, created_at: '', via_code: null } as JoinRequest]);
  await act(async () => onChannelNotice({ id: 'n', kind: 'request', channel_id: 'momo', actor_username: 'omkar' }));
  await screen.findByLabelText('Approve @omkar');
});
