import { useLocalSearchParams } from 'expo-router';
import { type ComponentType, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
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
import { useShake } from '@/motion/useShake';
import { FocusScreen } from '@/ui/activity';
import { KeyboardRoom } from '@/ui/keyboard';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';
import { CHIT_GAMES } from '../chitGames';
import type { ChitMode } from '../chitModes';
import { ChatPanel } from './ChatPanel';
import { ChitResult } from './ChitResult';
import { ChitSettings } from './ChitSettings';
import { JodiPlay } from './JodiPlay';
import { MayhemPlay } from './MayhemPlay';
import { PrivacyShield } from './PrivacyShield';
import { RolePlay } from './RolePlay';
import { SlapPlay } from './SlapPlay';
import { type PanelProps, useChitRoom } from './useChitRoom';

const PANELS: Record<ChitMode, ComponentType<PanelProps>> = {
  kqtp: RolePlay,
  sitarama: RolePlay,
  fourchits: SlapPlay,
  jodi: JodiPlay,
  mayhem: MayhemPlay,
};
const LAMP = '#7A3A1E';

export const ChitRoomScreen = withRoomGate('chits', Room);

const home = () => exitRoom('/chits');

function Room() {
  const { code, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  const CODE = code.toUpperCase();
  const { bottom, top } = useSafeAreaInsets();
  const { style: shaking, shake } = useShake();
  const live = useChitRoom(CODE, shake, (message) => {
    haptic.error();
    toast.err(message);
    home();
  });
  const { view: room, send, play, offset, path, myId, connected, serverNow, banner } = live;
  const startsAt = room?.startsAt ?? 0;
  const [gone, setGone] = useKeyedState(startsAt, () => startsAt <= serverNow());
  useEffect(() => {
    if (gone) return;
    const timer = setTimeout(() => setGone(true), Math.max(0, startsAt - serverNow()));
    return () => clearTimeout(timer);
  }, [gone, setGone, startsAt, serverNow]);

  const playing = !!room && room.phase !== 'lobby' && room.phase !== 'final';
  const { title, emoji, how } = CHIT_GAMES[room?.mode ?? 'kqtp'];
  const message = `The game keeps going. Rejoin with code ${CODE} while it's live.`;
  const exit = useGameExitGuard('room', playing, { message, leave: home });
  useRoomPresence('chits', CODE, title, room !== null && room.phase !== 'final', emoji);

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
        <ChitResult
          room={room}
          me={myId}
          onRematch={() => send({ type: 'rematch' })}
          onLeave={() => exit()}
          onSettings={isHost ? () => send({ type: 'lobby' }) : undefined}
        />
        <ReactionLayer path={path} />
        <RoomChatToast path={path} meId={myId} top={top + 8} />
      </FocusScreen>
    );
  }
  const nameOf = (id: string | null) => (id === myId ? 'you' : (room.people.find((person) => person.id === id)?.name ?? 'someone'));
  const howTo = () => void sheet.alert(`How to play ${title}`, how.map(([icon, text]) => `${icon}  ${text}`).join('\n'));
  const end = async () => {
    const sure = await sheet.confirm({ title: 'End the game now?', message: 'Scores so far become final.', confirmLabel: 'End game', destructive: true });
    if (sure) send({ type: 'end' });
  };
  const hostMenu = () =>
    sheet.actions({
      title: 'Host controls',
      options: [
        ...(room.phase === 'peek' || room.phase === 'reveal' ? [{ label: 'Skip ahead', icon: 'play' as const, onPress: () => send({ type: 'skip' }) }] : []),
        ...(room.phase === 'submit'
          ? [{ label: 'Spin now (fill blanks with house chits)', icon: 'play' as const, onPress: () => send({ type: 'skip' }) }]
          : []),
        { label: 'End game', icon: 'close', destructive: true, onPress: end },
      ],
    });
  const counting = playing && startsAt > 0 && !gone;
  const secret = room.phase === 'peek' || room.phase === 'guess';
  const Panel = PANELS[room.mode];
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp={LAMP} />
      <RoomHead title={title} sub={connected ? CODE : `${CODE} · reconnecting`} onLeave={exit}>
        <RoomChatButton path={path} meId={myId} />
        <Pressable role="button" aria-label="How to play" onPress={howTo} style={styles.icon}>
          <Icon name="question" size={22} color="#FFFFFF" />
        </Pressable>
        {playing && isHost && (
          <Pressable role="button" aria-label="Host controls" onPress={hostMenu} style={styles.icon}>
            <Icon name="crown" size={22} color={P.warn} />
          </Pressable>
        )}
      </RoomHead>
      {room.phase === 'lobby' ? (
        <LobbyTop
          me={myId}
          hostId={room.hostId}
          minPlayers={room.limits.min}
          maxPlayers={room.limits.max}
          players={room.people}
          send={(frame) => send({ ...frame })}
          onStart={() => send({ type: 'start' })}
          onKick={({ id }) => send({ type: 'kick', id })}
          onBots={() => send({ type: 'bots' })}
          invite={{ game: 'chits', code: CODE, title, emoji, mode: room.mode }}
          inviting={invite === '1'}
        >
          <ChitSettings room={room} mayChange={isHost} send={send} />
        </LobbyTop>
      ) : (
        <KeyboardRoom restInset={bottom}>
          <Scores players={room.players} seats={room.people} me={myId} />
          <Animated.View style={[styles.fill, shaking]}>
            {counting ? <View style={styles.fill} /> : <Panel room={room} me={myId} offset={offset} nameOf={nameOf} play={play} />}
          </Animated.View>
          {room.phase === 'guess' && !counting && (
            <View style={styles.chat}>
              <ChatPanel path={path} me={myId} />
            </View>
          )}
          <ReactionTray path={path} send={(frame) => send({ ...frame })} style={[styles.tray, { marginBottom: Math.max(bottom, 6) }]} />
        </KeyboardRoom>
      )}
      <ComboBanner trigger={banner.n} text={banner.text} sub={banner.sub} colors={banner.colors} />
      <ReactionLayer path={path} bottom={60} />
      <PrivacyShield active={secret} />
      {!secret && <RoomChatToast path={path} meId={myId} top={top + HEAD_HEIGHT + 4} />}
      {playing && <Countdown to={startsAt} offset={offset} onGo={() => setGone(true)} />}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: P.bg },
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  chat: { paddingHorizontal: 12, paddingTop: 4 },
  tray: { marginTop: 6 },
});
