import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { RoomChatButton } from '@/games/rooms/chat/RoomChatButton';
import { RoomChatToast } from '@/games/rooms/chat/RoomChatToast';
import { RoomLoading } from '@/games/rooms/entry/RoomLoading';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { leaveScreen } from '@/games/rooms/exit/leaveScreen';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { Countdown } from '@/games/rooms/lobby/Countdown';
import { HowToPlaySheet } from '@/games/rooms/lobby/HowToPlaySheet';
import { LobbyTop } from '@/games/rooms/lobby/LobbyTop';
import { HEAD_HEIGHT, RoomHead } from '@/games/rooms/lobby/RoomHead';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { FocusScreen } from '@/ui/activity';
import { KeyboardRoom } from '@/ui/keyboard';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { GUESS_RULES } from './guessHow';
import { GuessResult } from './GuessResult';
import { GuessSettings } from './GuessSettings';
import { QuestionStage } from './QuestionStage';
import { TimerRing } from './TimerRing';
import { useGuessRoom } from './useGuessRoom';

const TITLE = 'Guess Anything';
const EMOJI = '🎯';

export const GuessRoomScreen = withRoomGate('guess', Room);

function Room() {
  const { code, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  const CODE = code.toUpperCase();
  const { bottom, top } = useSafeAreaInsets();
  const live = useGuessRoom(CODE, (message) => {
    haptic.error();
    toast.err(message);
    leaveScreen();
  });
  const { view: room, send, offset, path, myId, answer, answered, say, connected, serverNow } = live;
  const [how, setHow] = useState(false);
  const startsAt = room?.startsAt ?? 0;
  const [gone, setGone] = useKeyedState(startsAt, () => startsAt <= serverNow());
  // A phone that was busy may sleep through GO!, and mustn't wait for it.
  useEffect(() => {
    if (gone) return;
    const timer = setTimeout(() => setGone(true), Math.max(0, startsAt - serverNow()));
    return () => clearTimeout(timer);
  }, [gone, setGone, startsAt, serverNow]);

  const playing = room?.phase === 'question' || room?.phase === 'reveal';
  const exit = useGameExitGuard('room', playing);
  useRoomPresence('guess', CODE, TITLE, room !== null && room.phase !== 'final', EMOJI);

  if (!room) {
    return (
      <FocusScreen statusBar="light" style={styles.screen}>
        <RoomBackdrop />
        <RoomLoading code={CODE} paddingTop={top + 64} />
      </FocusScreen>
    );
  }
  const isHost = room.hostId === myId;
  if (room.phase === 'final') {
    return (
      <FocusScreen statusBar="light">
        <GuessResult
          room={room}
          myId={myId}
          onRematch={() => send({ type: 'rematch' })}
          onLeave={() => exit()}
          onSettings={isHost ? () => send({ type: 'lobby' }) : undefined}
        />
        <ReactionLayer path={path} />
        <RoomChatToast path={path} meId={myId} top={top + 8} />
      </FocusScreen>
    );
  }

  const counting = playing && startsAt > 0 && !gone;
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp={playing ? '#34406E' : undefined} />
      <RoomHead title={TITLE} sub={connected ? subOf(room.phase, CODE, room.total, room.roundMs) : 'Reconnecting…'} onLeave={exit}>
        {!playing && (
          <Pressable role="button" aria-label="How to play" onPress={() => setHow(true)} style={styles.icon}>
            <Icon name="question" size={23} color="#FFFFFF" />
          </Pressable>
        )}
        <RoomChatButton path={path} meId={myId} />
        {playing && !counting && (
          <TimerRing endsAt={room.endsAt} roundMs={room.roundMs} offset={offset} active={room.phase === 'question'} size={44} />
        )}
      </RoomHead>
      {room.phase === 'lobby' ? (
        <LobbyTop
          me={myId}
          hostId={room.hostId}
          minPlayers={2}
          maxPlayers={50}
          players={room.seats}
          send={send}
          onStart={() => send({ type: 'start' })}
          onKick={({ id }) => send({ type: 'kick', id })}
          onBots={() => send({ type: 'bots' })}
          invite={{ game: 'guess', code: CODE, title: TITLE, emoji: EMOJI }}
          inviting={invite === '1'}
        >
          <GuessSettings room={room} mayChange={isHost} send={send} />
        </LobbyTop>
      ) : (
        <KeyboardRoom restInset={bottom}>
          {counting ? (
            <View style={styles.fill} />
          ) : (
            <QuestionStage room={room} myId={myId} answer={answer} answered={answered} onAnswer={say} />
          )}
          <ReactionTray path={path} send={(frame) => send({ ...frame })} style={[styles.tray, { marginBottom: Math.max(bottom, 6) }]} />
        </KeyboardRoom>
      )}
      <ReactionLayer path={path} bottom={60} />
      <RoomChatToast path={path} meId={myId} top={top + HEAD_HEIGHT + 4} />
      {playing && <Countdown to={startsAt} offset={offset} onGo={() => setGone(true)} />}
      <HowToPlaySheet open={how} onClose={() => setHow(false)} rules={GUESS_RULES} />
    </FocusScreen>
  );
}

const subOf = (phase: string, code: string, total: number, roundMs: number) =>
  phase === 'lobby' ? `${total} questions · ${roundMs / 1000} s each` : code;

const styles = StyleSheet.create({
  screen: { backgroundColor: '#0A1215' },
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  tray: { marginTop: 8 },
});
