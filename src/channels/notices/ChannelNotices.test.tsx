/*
 * Checks that an open, empty screen of updates asks again when news arrives. The server's answer
 * is swapped before the notice is announced, because the announcement starts the second request.
 */
import { act, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toNotices } from '../channelNotices';
import { ChannelsApi } from '../ChannelsApi';
import { onChannelNotice } from '../channelUnread';
import { ChannelNotices } from './ChannelNotices';

test('news about a group that comes while one reads the others stands there, too', async () => {
  const notice = { id: 'n', kind: 'removed', channel_id: 'momo', channel_name: 'Momo committee' };
  const ask = jest.spyOn(ChannelsApi, 'notices').mockResolvedValue({ notices: [], unread: 0 });
  jest.spyOn(ChannelsApi, 'readNotices').mockResolvedValue();
  await onPhone(<ChannelNotices />);
  await screen.findByText('No updates yet');
  ask.mockResolvedValue({ notices: toNotices([notice]), unread: 1 });
  await act(async () => onChannelNotice(notice));
  await screen.findByLabelText('You were removed from #Momo committee');
  // One request on opening and one for the news. Marking the news as read must not cause a third.
  expect(ask).toHaveBeenCalledTimes(2);
});
