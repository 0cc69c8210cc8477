import { act, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { roomChatStore } from '../roomChatStore';
import { RoomPage } from './RoomPage';
import { useStanding } from './useStanding';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({}) }));
jest.mock('@/games/saves/saveHooks', () => ({ useRoomPresence: () => {} }));
jest.mock('../exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

const PATH = '/live/guess/AB2CDE';

function Page() {
  const [phase, setPhase] = useState('question');
  const room = { hostId: 'kabir', phase, serverNow: 0, seats: [], former: [], watchers: 0, rematch: [], games: 1, startsAt: 0, turnSeq: 0 };
  const live = { game: 'guess', code: 'AB2CDE', path: PATH, myId: 'zoya', room, connected: true, offset: 0, serverNow: () => 0 } as never;
  return (
    <RoomPage live={live} emoji="🤔" rules={{ title: '', steps: [] } as never} lobby={{ minPlayers: 2, maxPlayers: 4 }} result={() => <Text>Result</Text>}>
      <Text onPress={() => setPhase('final')}>The match ends</Text>
    </RoomPage>
  );
}

test('whoever writes when the match ends writes on, and can answer what is said at the result', async () => {
  await onPhone(<Page />);
  await userEvent.press(screen.getByLabelText('Room chat'));
  await userEvent.type(screen.getByLabelText('Chat message'), 'Nooo');
  await userEvent.press(screen.getByText('The match ends', { includeHiddenElements: true }));
  expect(screen.getByLabelText('Chat message').props.value).toBe('Nooo');

  const chat = roomChatStore(PATH);
  await act(async () => chat.setOpen(false));
  expect(screen.queryByLabelText('Chat message')).toBeNull();
  await act(async () => void chat.ingest({ type: 'roomchat', id: '1', userId: 'kabir', name: 'kabir', text: 'GG' }));
  await userEvent.press(screen.getByLabelText('kabir says GG. Open room chat'));
  expect(screen.getByLabelText('Chat message').props.value).toBe('');
});

test('a phone that was off while the others played on shows how their match ended', async () => {
  const results = [{ games: 1, players: ['zoya', 'kabir', 'meher'] }, { games: 1, players: ['zoya', 'meher'] }, { games: 2, players: ['meher', 'zoya'] }];
  const Standing = ({ players }: { players: string[] }) => <>{useStanding({ players }).players.join()}</>;
  function Ended() {
    const [step, setStep] = useState(0);
    const { games, players } = results[step]!;
    const room = { hostId: 'kabir', phase: 'final', serverNow: 0, seats: [], games, startsAt: 0 };
    const live = { game: 'guess', code: 'AB2CDF', path: '/live/guess/AB2CDF', myId: 'zoya', room, serverNow: () => 0 } as never;
    const result = () => <Text onPress={() => setStep(step + 1)}><Standing players={players} /></Text>;
    return <RoomPage live={live} emoji="🤔" rules={{ title: '', steps: [] } as never} lobby={{ minPlayers: 2, maxPlayers: 4 }} result={result}>{null}</RoomPage>;
  }
  await onPhone(<Ended />);
  await userEvent.press(screen.getByText('zoya,kabir,meher'));
  await userEvent.press(screen.getByText('zoya,kabir,meher'));
  expect(screen.getByText('meher,zoya')).toBeOnTheScreen();
});
