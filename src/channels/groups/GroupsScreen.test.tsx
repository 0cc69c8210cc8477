/*
 * Checks that a mounted GroupsScreen picks up a changed list by its own polling, without a pull or
 * a press.
 */
import { act, screen } from '@testing-library/react-native';
import { toChannelList } from '@/core/records/channel';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { GroupsScreen } from './GroupsScreen';

// The screen destructures this hook's result, so the mock has to return an object.
jest.mock('@/nav/tabChrome', () => ({ useTabBarScroll: () => ({}) }));

test('the open list tells what is said in a group meanwhile', async () => {
  jest.useFakeTimers();
  const group = { id: 'momo', name: 'Momo committee', type: 'chat', joined: true, my_role: 'member', unread_count: 0 };
  const list = (news: object) => toChannelList({ channels: [{ ...group, ...news }] });
  const ask = jest.spyOn(Api, 'channels').mockResolvedValue(list({}));
  await onPhone(<GroupsScreen stack />);
  await act(() => jest.advanceTimersByTimeAsync(100));
  screen.getByLabelText(/No messages yet/);

  ask.mockResolvedValue(list({ unread_count: 1, last_message: 'Who ate mine?', last_sender: 'kabir', last_at: '2026-12-24T20:00:00Z' }));
  // Ten seconds is longer than the screen's 8000 ms between polls, so the second answer is fetched
  // within this step.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByLabelText(/Who ate mine/);
  jest.useRealTimers();
});
