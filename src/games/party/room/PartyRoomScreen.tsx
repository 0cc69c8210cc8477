import { useLocalSearchParams } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { RoomChatButton } from '@/games/rooms/chat/RoomChatButton';
import { RoomChatToast } from '@/games/rooms/chat/RoomChatToast';
import { exitRoom } from '@/games/rooms/entry/exitRoom';
import { RoomLoading } from '@/games/rooms/entry/RoomLoading';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { Countdown } from '@/games/rooms/lobby/Countdown';
import { LobbyTop } from '@/games/rooms/lobby/LobbyTop';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { HEAD_HEIGHT, RoomHead } from '@/games/rooms/lobby/RoomHead';
import { Scores } from '@/games/rooms/stage/Scores';
import { P } from '@/games/rooms/stage/stageLook';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { ComboBanner } from '@/motion/ComboBanner';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { FocusScreen } from '@/ui/activity';
import { KeyboardRoom } from '@/ui/keyboard';
import { sheet } from '@/ui/layers/sheetQueue';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { modeMeta } from '../partyModes';
import { BOARDS } from './boards';
import { Final } from './Final';
import { GameCard } from './GameCard';
import { hostMenu } from './hostMenu';
import { LAMPS } from './lamps';
import { usePartyRoom } from './usePartyRoom';

export const PartyRoomScreen = withRoomGate('party', Room);

const home = () => exitRoom('/party');

function Room() {
  const { code, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  const CODE = code.toUpperCase();
  const { bottom, top } = useSafeAreaInsets();
  const burst = useRef<ParticleBurstHandle>(null);
  const [solved, setSolved] = useState(0);
  const live = usePartyRoom(
    CODE,
    () => {
      setSolved((times) => times + 1);
      burst.current?.burst({ kind: 'confetti', count: 20, y: 300 });
    },
    (message) => {
      haptic.error();
      void sheet.alert('Could not join', message).then(home);
    },
  );
  const { view: room, send, play, offset, path, myId, connected, serverNow, event, feed, drawing } = live;
  const startsAt = room?.startsAt ?? 0;
  const [gone, setGone] = useKeyedState(startsAt, () => startsAt <= serverNow());
  // A phone that was busy may sleep through GO!, and mustn't wait for it.
  useEffect(() => {
    if (gone) return;
    const timer = setTimeout(() => setGone(true), Math.max(0, startsAt - serverNow()));
    return () => clearTimeout(timer);
  }, [gone, setGone, startsAt, serverNow]);

  const playing = !!room && room.phase !== 'lobby' && room.phase !== 'final';
  const { title, emoji } = room ? modeMeta(room.mode) : { title: 'Party Room', emoji: '🎉' };
  const exit = useGameExitGuard('room', playing, { message: `The game keeps going. Rejoin with code ${CODE} while it's live.`, leave: home });
  useRoomPresence('party', CODE, title, room !== null && room.phase !== 'final', emoji);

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
        <Final room={room} me={myId} path={path} send={send} onLeave={() => exit()} />
        <ReactionLayer path={path} />
        <RoomChatToast path={path} meId={myId} top={top + 8} />
      </FocusScreen>
    );
  }

  const counting = playing && startsAt > 0 && !gone;
  const Board = BOARDS[room.mode];
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp={LAMPS[room.mode]} />
      <RoomHead title={title} sub={connected ? `Room ${CODE}` : 'Reconnecting…'} onLeave={exit}>
        <RoomChatButton path={path} meId={myId} />
        {playing && isHost && (
          <Pressable role="button" aria-label="Host controls" onPress={() => hostMenu(send)} style={styles.icon}>
            <Icon name="crown" size={22} color={P.warn} />
          </Pressable>
        )}
      </RoomHead>
      {room.phase === 'lobby' ? (
        <LobbyTop
          me={myId}
          hostId={room.hostId}
          minPlayers={room.minPlayers}
          maxPlayers={room.maxPlayers}
          roomSize={room.roomSize}
          sizeable
          players={room.seats}
          send={(frame) => send({ ...frame })}
          onStart={() => send({ type: 'start' })}
          onKick={async ({ id, name }) => {
            const message = "They can't come back into this room.";
            if (await sheet.confirm({ title: `Remove ${name}?`, message, confirmLabel: 'Remove', destructive: true })) send({ type: 'kick', id });
          }}
          invite={{ game: 'party', code: CODE, title, emoji, mode: room.mode }}
          inviting={invite === '1'}
        >
          <GameCard room={room} isHost={isHost} send={send} />
        </LobbyTop>
      ) : (
        <KeyboardRoom restInset={bottom}>
          <Scores players={room.players} seats={room.seats} me={myId} />
          {counting ? (
            <View style={styles.fill} />
          ) : (
            <Animated.View key={room.mode} entering={FadeIn.duration(220)} style={styles.fill}>
              <Board room={room} me={myId} offset={offset} play={play} event={event} feed={feed} drawing={drawing} />
            </Animated.View>
          )}
          {/* A finger that draws stays on the paper. */}
          {room.mode === 'doodle' && room.phase === 'draw' ? (
            <View style={{ height: Math.max(bottom, 6) }} />
          ) : (
            <ReactionTray path={path} send={(frame) => send({ ...frame })} style={[styles.tray, { marginBottom: Math.max(bottom, 6) }]} />
          )}
        </KeyboardRoom>
      )}
      <ParticleBurst ref={burst} />
      <ComboBanner trigger={solved} text="GOT IT! ✅" />
      <ReactionLayer path={path} bottom={60} />
      <RoomChatToast path={path} meId={myId} top={top + HEAD_HEIGHT + 4} />
      {playing && <Countdown to={startsAt} offset={offset} onGo={() => setGone(true)} />}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: P.bg },
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  tray: { marginTop: 6 },
});
