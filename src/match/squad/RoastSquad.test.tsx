import { act, fireEvent, screen } from '@testing-library/react-native';
import { seed } from '@/core/cache/responseCache';
import * as rooms from '@/games/rooms/rematch/createRoom';
import { onPhone } from '@/ui/onPhone';
import { RoastApi } from '../RoastApi';
import { parseSquad } from '../roastSquad';
import { RoastSquad } from './RoastSquad';

jest.mock('@/nav/knownScreens', () => ({ hasScreen: () => true }));

test('a game night has one room, however often its button is tapped', async () => {
  seed('roast:squad', parseSquad({ available: true, squad: { id: 's', members: [] } }));
  let open: (code: string) => void = () => {};
  const create = jest.spyOn(rooms, 'createRoom').mockImplementation(() => new Promise((resolve) => (open = resolve)));
  const tell = jest.spyOn(RoastApi, 'squadGame').mockResolvedValue({});
  await onPhone(<RoastSquad />);
  await fireEvent.press(screen.getByLabelText('START GAME NIGHT'));
  await fireEvent.press(screen.getByLabelText('START GAME NIGHT'));
  await act(async () => open('ABCD'));
  expect([create.mock.calls.length, tell.mock.calls]).toEqual([1, [['s', 'party', 'ABCD']]]);
});
