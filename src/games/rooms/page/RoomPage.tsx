import { useLocalSearchParams } from 'expo-router';
import { Fragment, type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { gameTitle } from '@/games/catalogue/gameTitle';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { FocusScreen } from '@/ui/activity';
import { ReactionLayer } from '../chat/ReactionLayer';
import { OpenRoomChat } from '../chat/OpenRoomChat';
import { RoomChatButton } from '../chat/RoomChatButton';
import { RoomChatToast } from '../chat/RoomChatToast';
import { EnteringRoom } from '../entry/EnteringRoom';
import { endsWithout } from '../exit/endsWithout';
import { isSeated } from '../exit/isSeated';
import { useGameExitGuard } from '../exit/useGameExitGuard';
import { Countdown } from '../lobby/Countdown';
import type { GameRules } from '../lobby/gameRules';
import { HowToPlaySheet } from '../lobby/HowToPlaySheet';
import { LobbyTop, type LobbyTopProps } from '../lobby/LobbyTop';
import { removePlayer } from '../lobby/removePlayer';
import { RoomBackdrop } from '../lobby/RoomBackdrop';
import { RoomHead } from '../lobby/RoomHead';
import { useTurnCall } from '../useTurnCall';
import type { GameRoom } from './useGameRoom';
import { useStarted } from './useStarted';

interface RoomPageProps {
  live: GameRoom<{ hostId: string; phase: string; serverNow: number }>;
  /** Which of the catalogue's games is played, in a room for several. */
  gameId?: string;
  emoji: string;
  rules: GameRules;
  /** #RRGGBB, the light over the table. */
  lamp?: string;
  ground?: string;
  /** One quiet line under the title. */
  sub?: string;
  /** In the head while everybody plays. */
  icons?: ReactNode;
  lobby: Pick<LobbyTopProps, 'minPlayers' | 'maxPlayers' | 'roomSize' | 'sizeable' | 'startLabel' | 'noReady' | 'onBots' | 'children'> & { onStart?: () => void; mode?: string };
  result: (leave: () => void) => ReactNode;
  /** Where one plays after the other. */
  myTurn?: boolean;
  /** The table counts down by itself. */
  counts?: boolean;
  /** Whoever leaves is out for this match. */
  oneWay?: boolean;
  /** The table shows the chat itself. */
  chats?: boolean;
  /** The table. It waits for the countdown. */
  children: ReactNode;
}

/** The frame of a live room: its waiting room, the count to the first turn, the table, the result. */
export function RoomPage({ live, gameId, emoji, rules, lamp, ground = '#0A1215', sub, icons, lobby, result, myTurn = false, counts = false, oneWay = false, chats = false, children }: RoomPageProps) {
  const { game, code, path, myId, room, isHost, send, connected, offset, serverNow } = live;
  const title = gameTitle(gameId ?? game);
  const { invite } = useLocalSearchParams<{ invite?: string }>();
  const [how, setHow] = useState(false);
  const startsAt = room?.startsAt ?? 0;
  const [started, start] = useStarted(startsAt, serverNow);

  const phase = room?.phase;
  const playing = !!phase && phase !== 'lobby' && phase !== 'final';
  const goesOn = oneWay ? undefined : `The game keeps going. Rejoin with code ${code} while it's live.`;
  const exit = useGameExitGuard('room', playing && isSeated(myId, room.seats), { message: endsWithout(myId, room?.seats, lobby.minPlayers) ?? goesOn });
  useRoomPresence(game, code, title, !!phase && phase !== 'final', emoji);
  useTurnCall(path, playing && myTurn, title);

  const screen = { backgroundColor: ground };
  if (!room) return <EnteringRoom code={code} lamp={lamp} ground={ground} />;
  if (phase === 'final') {
    return (
      <FocusScreen statusBar="light" style={screen}>
        {/* Another match may have ended while the phone was off. */}
        <Fragment key={room.games}>{result(() => exit())}</Fragment>
        <ReactionLayer path={path} />
        <RoomChatToast path={path} meId={myId} />
        <OpenRoomChat path={path} meId={myId} />
      </FocusScreen>
    );
  }

  const { onStart, mode, ...waiting } = lobby;
  const counting = !counts && playing && startsAt > 0 && !started;
  return (
    <FocusScreen statusBar="light" style={screen}>
      <RoomBackdrop lamp={lamp} />
      <RoomHead title={title} sub={connected ? (sub ?? code) : 'Reconnecting…'} onLeave={exit}>
        {playing ? (
          icons
        ) : (
          <Pressable role="button" aria-label="How to play" onPress={() => setHow(true)} style={styles.icon}>
            <Icon name="question" size={23} color="#FFFFFF" />
          </Pressable>
        )}
        <RoomChatButton path={path} meId={myId} />
      </RoomHead>
      {!playing ? (
        <LobbyTop
          {...waiting}
          me={myId}
          hostId={room.hostId}
          players={room.seats}
          send={send}
          onStart={onStart ?? (() => send({ type: 'start' }))}
          onKick={(player) => void removePlayer(player, send)}
          invite={{ game, code, title, emoji, mode }}
          inviting={isHost && invite === '1'}
          again={room.games > 0}
        />
      ) : counting ? (
        <View style={styles.fill} />
      ) : (
        children
      )}
      <ReactionLayer path={path} bottom={60} />
      {!chats && <RoomChatToast path={path} meId={myId} />}
      {playing && !counts && <Countdown to={startsAt} offset={offset} onGo={start} />}
      <HowToPlaySheet open={how} onClose={() => setHow(false)} rules={rules} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
