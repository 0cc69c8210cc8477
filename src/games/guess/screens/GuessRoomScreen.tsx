import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { KeyboardRoom } from '@/ui/keyboard';
import { GUESS_RULES } from './guessHow';
import { GuessResult } from './GuessResult';
import { GuessSettings } from './GuessSettings';
import { QuestionStage } from './QuestionStage';
import { teamLine } from './teamLine';
import { TimerRing } from './TimerRing';
import { useGuessRoom } from './useGuessRoom';

export const GuessRoomScreen = withRoomGate('guess', Room);

function Room() {
  const { bottom } = useSafeAreaInsets();
  const live = useGuessRoom();
  const [own, setOwn] = useState('');
  const { room, isHost, send, offset, path, myId, answer, answered, say } = live;
  const playing = room?.phase === 'question' || room?.phase === 'reveal';
  return (
    <RoomPage
      live={live}
      emoji="🎯"
      rules={GUESS_RULES}
      lamp={playing ? '#34406E' : undefined}
      sub={room?.phase === 'lobby' ? `${room.total} questions · ${room.roundMs / 1000} s each` : room ? teamLine(room, myId) : undefined}
      icons={room && <TimerRing endsAt={room.endsAt} roundMs={room.roundMs} offset={offset} active={room.phase === 'question'} size={44} />}
      lobby={{
        minPlayers: 2,
        maxPlayers: 50,
        onBots: () => send({ type: 'bots' }),
        children: room && <GuessSettings room={room} mayChange={isHost} send={send} own={own} onOwn={setOwn} />,
      }}
      result={(leave) => <GuessResult live={live} onLeave={leave} />}
    >
      {room && (
        <KeyboardRoom restInset={bottom}>
          <QuestionStage room={room} offset={offset} myId={myId} answer={answer} answered={answered} onAnswer={say} />
          <ReactionTray path={path} send={send} style={[styles.tray, { marginBottom: Math.max(bottom, 6) }]} />
        </KeyboardRoom>
      )}
    </RoomPage>
  );
}

const styles = StyleSheet.create({ tray: { marginTop: 8 } });
