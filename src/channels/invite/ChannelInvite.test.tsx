/*
 * Plays one visit to the invite screen: the first answer of the spied API is pending, the second
 * is member, and a notice in between must make the screen ask again.
 */
import { act, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toInvitePreview } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { onChannelNotice } from '../channelUnread';
import { ChannelInvite } from './ChannelInvite';

// The screen takes its code from the route, which a test without navigation has to supply.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({ code: 'ABCD2345' }) }));

test('whoever waits at the invite gets in as soon as an admin says yes', async () => {
  const invite = (state: string) => toInvitePreview({ channel: { id: 'momo', name: 'Momo committee' }, code: 'ABCD2345', state });
  const ask = jest.spyOn(ChannelsApi, 'invitePreview').mockResolvedValue(invite('pending'));
  await onPhone(<ChannelInvite />);
  expect(await screen.findByLabelText('request sent')).toBeDisabled();
  // Must change before the notice, because the reload asks straight away.
  ask.mockResolvedValue(invite('member'));
  await act(async () => onChannelNotice({ id: 'n', kind: 'approved', channel_id: 'momo', channel_name: 'Momo committee' }));
  expect(await screen.findByLabelText('open channel')).toBeEnabled();
});
