/*
 * Checks the menu through the options it hands to the sheet, without drawing anything. The sheet,
 * the router and the leave call are replaced by spies, so a test can read the offered options and
 * press one directly.
 */
import { router } from 'expo-router';
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { sheet } from '@/ui/layers/sheetQueue';
import { toChannelInfo } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { openChannelMenu } from './openChannelMenu';

const actions = jest.spyOn(sheet, 'actions').mockImplementation();
jest.spyOn(sheet, 'confirm').mockResolvedValue(true);
jest.spyOn(router, 'canGoBack').mockReturnValue(true);
const back = jest.spyOn(router, 'back').mockImplementation();
const leave = jest.spyOn(ChannelsApi, 'leave').mockResolvedValue();

/**
 * Reads the newest call, so openChannelMenu has to run first.
 */
const offered = () => actions.mock.lastCall![0].options;

test('what an archived group no longer allows is not offered to its admin', () => {
  openChannelMenu(toChannelInfo({ id: 'g', my_role: 'owner', archived: true }));
  expect(offered().map(({ label }) => label)).toEqual([
    'Edit group',
    'Disappearing messages · Off',
    'Members',
    'Join requests',
    'Invite links',
    'Leave group',
  ]);
});

test('leaving a group leads out of its chat, for whoever is still there', async () => {
  // The same object is returned each time, so changing its key later stands for moving to another
  // screen.
  const screen = { key: 'chat' };
  navigationRef.current = { getCurrentRoute: () => screen } as unknown as typeof navigationRef.current;
  openChannelMenu(toChannelInfo({ id: 'g', my_role: 'member' }));
  const press = offered().find(({ label }) => label === 'Leave group')!.onPress;
  await press();
  expect(back).toHaveBeenCalledTimes(1);
  // Not awaited yet: leave notes the current screen as it starts, and the key changes while it is
  // still under way.
  const left = press();
  screen.key = 'home';
  await left;
  // Both presses left the group, but just the first went back.
  expect([leave.mock.calls.length, back.mock.calls.length]).toEqual([2, 1]);
  navigationRef.current = null;
});
