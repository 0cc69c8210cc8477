/*
 * Draws a live board room in whichever state the server's view puts it: a waiting screen while
 * there is no view, the lobby, the board in play, then the result. The board stays up for a moment
 * after the end before the result takes its place. Chat, reactions and the countdown lie over
 * these states, and the one guarded exit serves both the head and the result. Presence, the turn
 * call and the exit guard run from hooks, which stand above the early return because React needs
 * the same hooks in each render.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dense } from '@/ui/fitText';
import { FocusScreen } from '@/ui/activity';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { OpenRoomChat } from '../../rooms/chat/OpenRoomChat';
import { ReactionLayer } from '../../rooms/chat/ReactionLayer';
import { ReactionTray } from '../../rooms/chat/ReactionTray';
import { RoomChatButton } from '../../rooms/chat/RoomChatButton';
import { RoomChatToast } from '../../rooms/chat/RoomChatToast';
import { exitRoom } from '../../rooms/entry/exitRoom';
import { EnteringRoom } from '../../rooms/entry/EnteringRoom';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { Countdown } from '../../rooms/lobby/Countdown';
import { LobbyTop } from '../../rooms/lobby/LobbyTop';
import { PlayerRow } from '../../rooms/lobby/PlayerRow';
import { RoomBackdrop } from '../../rooms/lobby/RoomBackdrop';
import { RoomHead } from '../../rooms/lobby/RoomHead';
import { useTurnCall } from '../../rooms/useTurnCall';
import { useRoomPresence } from '../../saves/saveHooks';
import { TurnClock } from '../../tabletop/TurnClock';
import type { LiveBase } from './liveBase';
import type { BoardRoomHandle } from './useBoardRoom';

interface LiveBoardRoomProps<View extends LiveBase> {
  game: 'xox' | 'boxes';
  live: BoardRoomHandle<View>;
  title: string;
  emoji: string;
  mode?: string;
  /** Under the title, in the lobby and in play. */
  sub: string;
  maxSeats: number;
  /** By the server's clock; 0 while no turn's clock runs. */
  turnEndsAt: number;
  myTurn: boolean;
  /** The lobby's settings. */
  settings: ReactNode;
  /**
   * Gets the guarded exit, so that the result leaves the room in the same way as the head does.
   */
  result: (leave: () => void) => ReactNode;
  /** The board, which is looked at a moment longer when the game has ended. */
  children: ReactNode;
}

/**
 * How long the finished board stays in view before the result replaces it.
 */
const GLORY_MS = 1900;

/** The room of a live board from its lobby to the result. */
export function LiveBoardRoom<Room extends LiveBase>(props: LiveBoardRoomProps<Room>) {
  const { game, live, title, emoji, mode, sub, maxSeats, turnEndsAt, myTurn, settings, result, children } = props;
  const { invite } = useLocalSearchParams<{ invite?: string }>();
  const { bottom } = useSafeAreaInsets();
  const { view: room, code, connected, offset, myId, path, send } = live;
  const over = room?.phase === 'over';
  // False while the view is still missing, as well as for a watcher.
  const seated = room?.seated.some(({ id }) => id === myId) ?? false;
  const others = room?.seated.filter(({ id }) => id !== myId) ?? [];
  // The guard is on just for someone seated in a running game; a watcher, or anybody in the lobby
  // or after the end, gives nothing up by going. The message names a winner when one opponent is
  // left, because with two or more no single person would win by it.
  const exit = useGameExitGuard('room', room?.phase === 'play' && seated, {
    leave: () => exitRoom(`/arcade/${game}`),
    message: others.length === 1 ? `${others[0]!.name} wins this one if you go.` : undefined,
  });
  // Presence ends with the game, though the room itself stays open for a rematch.
  useRoomPresence(game, code, title, room !== null && !over, emoji);
  useTurnCall(path, myTurn, title);

  // The key is false until the end and the count of games after it, so it changes when a game ends
  // and again when the next one starts. That way a rematch doesn't begin with the result already
  // marked as seen.
  const [seen, setSeen] = useKeyedState(over && room.games, false);
  useEffect(() => {
    // Nothing to wait for before the end, or once the result is up. If a rematch starts within the
    // wait, the cleanup drops the timer, which would otherwise mark the new state as seen.
    if (!over || seen) return;
    const timer = setTimeout(() => setSeen(true), GLORY_MS);
    return () => clearTimeout(timer);
  }, [over, seen, setSeen]);

  // Has to stay below the last hook; moved higher, it would change the number of hooks between
  // renders.
  if (!room) return <EnteringRoom code={code} />;
  const isHost = room.hostId === myId;
  // Matters in play alone: in the lobby the watchers are listed as next in line instead.
  const watches = room.phase === 'play' && !seated;
  // Shared by lobby and play, while the result goes without it. The turn's end is in server time,
  // so the offset is taken off for the phone's clock: an end at 10,000 with an offset of 500 is
  // drawn as 9,500.
  const head = (
    <RoomHead title={title} sub={!connected ? 'Reconnecting…' : watches ? 'You are watching this one' : sub} onLeave={exit}>
      {room.phase === 'play' && turnEndsAt > 0 && <TurnClock endsAt={turnEndsAt - offset} mine={myTurn} color="#FFFFFF" />}
      <RoomChatButton path={path} meId={myId} />
    </RoomHead>
  );
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop />
      {over && seen ? (
        <>
          <View style={styles.fill}>{result(exit)}</View>
          <OpenRoomChat path={path} meId={myId} />
        </>
      ) : room.phase === 'lobby' ? (
        <>
          {head}
          <LobbyTop
            me={myId}
            hostId={room.hostId}
            minPlayers={2}
            maxPlayers={maxSeats}
            players={room.seated}
            send={send}
            onStart={() => send({ type: 'start' })}
            onKick={({ id }) => void live.kick(id)}
            invite={{ game, code, title, emoji, mode }}
            inviting={invite === '1'}
            again={room.games > 0}
          >
            {room.watching.length > 0 && (
              <Text {...dense} style={styles.label}>
                WATCHING, NEXT IN LINE
              </Text>
            )}
            {room.watching.map((player, i) => (
              <PlayerRow
                key={player.id}
                player={player}
                seat={maxSeats + i}
                isMe={player.id === myId}
                isHost={false}
                noReady
                onKick={isHost ? ({ id }) => void live.kick(id) : undefined}
              />
            ))}
            {settings}
          </LobbyTop>
        </>
      ) : (
        <>
          {head}
          <View style={styles.fill}>{children}</View>
          <ReactionTray path={path} send={send} style={{ marginBottom: Math.max(bottom, 6) }} />
        </>
      )}
      <ReactionLayer path={path} bottom={60} />
      <RoomChatToast path={path} meId={myId} below={room.phase === 'play'} />
      {room.phase === 'play' && <Countdown to={room.startsAt} offset={offset} />}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#0A1215' },
  fill: { flex: 1 },
  label: { marginTop: 6, fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: 'rgba(255,255,255,0.72)' },
});
