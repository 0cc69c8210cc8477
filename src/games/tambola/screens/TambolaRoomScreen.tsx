import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { RoomChatButton } from '@/games/rooms/chat/RoomChatButton';
import { RoomChatToast } from '@/games/rooms/chat/RoomChatToast';
import { RoomLoading } from '@/games/rooms/entry/RoomLoading';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { leaveScreen } from '@/games/rooms/exit/leaveScreen';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { HowToPlaySheet } from '@/games/rooms/lobby/HowToPlaySheet';
import { LobbyTop } from '@/games/rooms/lobby/LobbyTop';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { HEAD_HEIGHT, RoomHead } from '@/games/rooms/lobby/RoomHead';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { useShake } from '@/motion/useShake';
import { FocusScreen } from '@/ui/activity';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { useCallerVoice } from './callerVoice';
import { hostMenu } from './hostMenu';
import { TAMBOLA_RULES } from './tambolaHow';
import { TambolaPlay } from './TambolaPlay';
import { TambolaResult } from './TambolaResult';
import { TambolaSettings } from './TambolaSettings';
import { useTambolaRoom } from './useTambolaRoom';

const TITLE = 'Family Tambola';
const EMOJI = '🎱';
const LAMP = '#5B2F79';

export const TambolaRoomScreen = withRoomGate('tambola', Room);

function Room() {
  const { code, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  const CODE = code.toUpperCase();
  const { top } = useSafeAreaInsets();
  const { style: shaking, shake } = useShake();
  const live = useTambolaRoom(CODE, shake, (message) => {
    haptic.error();
    toast.err(message);
    leaveScreen();
  });
  const { view: room, send, play, path, myId, connected, serverNow } = live;
  const { voice, setVoice } = useCallerVoice();
  const [how, setHow] = useState(false);
  const [showBoard, setShowBoard] = useState(true);
  const startsAt = room?.startsAt ?? 0;
  const [gone, setGone] = useKeyedState(startsAt, () => startsAt <= serverNow());
  useEffect(() => {
    if (gone) return;
    // GO stands for a moment.
    const timer = setTimeout(() => setGone(true), Math.max(0, startsAt - serverNow()) + 600);
    return () => clearTimeout(timer);
  }, [gone, setGone, startsAt, serverNow]);

  const playing = room?.phase === 'playing';
  const exit = useGameExitGuard('room', playing);
  useRoomPresence('tambola', CODE, TITLE, room !== null && room.phase !== 'final', EMOJI);

  if (!room) {
    return (
      <FocusScreen statusBar="light" style={styles.screen}>
        <RoomBackdrop lamp={LAMP} />
        <RoomLoading code={CODE} paddingTop={top + 64} />
      </FocusScreen>
    );
  }
  const isHost = room.hostId === myId;
  if (room.phase === 'final') {
    return (
      <FocusScreen statusBar="light">
        <TambolaResult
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

  const moreMenu = () =>
    sheet.actions({
      title: 'Tambola',
      options: [
        { label: 'How to play', icon: 'question', onPress: () => setHow(true) },
        { label: showBoard ? 'Hide called numbers' : 'Show called numbers', icon: showBoard ? 'eye-off' : 'eye', onPress: () => setShowBoard((on) => !on) },
        ...(isHost ? [{ label: 'Host controls', icon: 'crown' as const, onPress: () => hostMenu(room, play, () => send({ type: 'end' })) }] : []),
      ],
    });

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp={LAMP} />
      <RoomHead title="Tambola" sub={connected ? (playing ? `${CODE} · ${room.players.length} PLAYING` : CODE) : 'Reconnecting…'} onLeave={exit}>
        {playing && (
          <Pressable role="switch" aria-label="Caller’s voice" aria-checked={voice} onPress={() => setVoice(!voice)} style={styles.icon}>
            <Icon name={voice ? 'speaker' : 'speaker-off'} size={22} color="#FFFFFF" />
          </Pressable>
        )}
        <RoomChatButton path={path} meId={myId} />
        <Pressable role="button" aria-label={playing ? 'More' : 'How to play'} onPress={playing ? moreMenu : () => setHow(true)} style={styles.icon}>
          <Icon name={playing ? 'more' : 'question'} size={23} color="#FFFFFF" />
        </Pressable>
      </RoomHead>
      <Animated.View style={[styles.fill, shaking]}>
        {playing ? (
          <TambolaPlay room={room} live={live} counting={startsAt > 0 && !gone} showBoard={showBoard} />
        ) : (
          <LobbyTop
            me={myId}
            hostId={room.hostId}
            minPlayers={2}
            maxPlayers={50}
            players={room.seats}
            send={send as (frame: object) => boolean}
            onStart={() => send({ type: 'start' })}
            onKick={({ id }) => send({ type: 'kick', id })}
            invite={{ game: 'tambola', code: CODE, title: TITLE, emoji: EMOJI }}
            inviting={invite === '1'}
          >
            <TambolaSettings settings={room.settings} mayChange={isHost} send={send} />
          </LobbyTop>
        )}
      </Animated.View>
      <ReactionLayer path={path} bottom={60} />
      <RoomChatToast path={path} meId={myId} top={top + HEAD_HEIGHT + 4} />
      <HowToPlaySheet open={how} onClose={() => setHow(false)} rules={TAMBOLA_RULES} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#120E1E' },
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
