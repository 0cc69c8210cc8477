/*
 * Checks that the join screen holds back its navigation while it is out of focus and catches up
 * once focus returns. The API mock answers as for a member, so the screen adopts the squad at once
 * without a tap.
 */
import { router } from 'expo-router';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { onPhone } from '@/ui/onPhone';
import { SquadJoin } from './SquadJoin';

jest.mock('expo-router', () => ({ ...jest.requireActual<object>('expo-router'), router: { dismissTo: jest.fn() }, useLocalSearchParams: () => ({ code: 'ABCDEF' }) }));
jest.mock('../rooms/entry/withRoomGate', () => ({ withRoomGate: (_game: string, Screen: unknown) => Screen }));
jest.mock('./SquadApi', () => ({ SquadApi: { read: async () => ({ member: true, view: { code: 'ABCDEF', members: [] } }) } }));

test('a squad that loads under another screen opens when its link is on show again', async () => {
  const link = (shown: boolean) => (
    <IsFocusedContext value={shown}>
      <SquadJoin />
    </IsFocusedContext>
  );
  const phone = await onPhone(link(false));
  expect(router.dismissTo).not.toHaveBeenCalled();
  // The same tree is rendered again, so the loaded state survives and only focus changes.
  await phone.rerender(link(true));
  expect(router.dismissTo).toHaveBeenCalledWith('/squad');
});
