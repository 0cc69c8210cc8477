/*
 * Draws a party room from lobby to final scores, for whichever game is on. `usePartyRoom` supplies
 * the live state, and the current mode picks the board, the lamp and the rules from their tables.
 * `RoomPage` receives the lobby card, the result and the board, each drawn only once `room` is
 * there. A correct guess by this player comes back through the callback given to the hook and sets
 * off the confetti and the banner.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { playersLine } from '@/games/rooms/lobby/gameRules';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { useStartWithAll } from '@/games/rooms/page/useStartWithAll';
import { Scores } from '@/games/rooms/stage/Scores';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { ComboBanner } from '@/motion/ComboBanner';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { KeyboardRoom } from '@/ui/keyboard';
import { modeMeta } from '../partyModes';
import { BOARDS } from './boards';
import { Final } from './Final';
import { GameCard } from './GameCard';
import { hostMenu } from './hostMenu';
import { LAMPS } from './lamps';
import { usePartyRoom } from './usePartyRoom';

/**
 * This runs while the module loads, above the body of `Room`. It works because function
 * declarations are hoisted; as a const arrow function `Room` could not be read here yet.
 */
export const PartyRoomScreen = withRoomGate('party', Room);

function Room() {
  const { bottom } = useSafeAreaInsets();
  const burst = useRef<ParticleBurstHandle>(null);
  // A count rather than a flag, so that a second solved word gives the banner a new trigger value
  // as well.
  const [solved, setSolved] = useState(0);
  // Called when a correct chat line carries this player's own id, not when somebody else guesses.
  const live = usePartyRoom(() => {
    setSolved((times) => times + 1);
    burst.current?.burst({ kind: 'confetti', count: 20, y: 300 });
  });
  const { room, myId, isHost, send, play, offset, path, events, feed, drawing } = live;
  const start = useStartWithAll(live);
  // The hooks and the page need a mode before the room has come, so `modeMeta` is also asked with
  // undefined.
  const { id: mode, title, emoji, how } = modeMeta(room?.mode);
  // Until there is a room the rules and the lobby speak of 2 to 10 players.
  const { minPlayers = 2, maxPlayers = 10 } = room ?? {};
  const Board = BOARDS[mode];
  // Having a seat is what counts. Somebody without one still gets the board, with `plays` false
  // and the line about watching above it.
  const plays = room?.seats.some(({ id }) => id === myId) ?? false;
  return (
    <RoomPage
      live={live}
      gameId={`party-${mode}`}
      emoji={emoji}
      rules={{ title, players: playersLine(minPlayers, maxPlayers), steps: how }}
      lamp={LAMPS[mode]}
      ground={P.bg}
      myTurn={room !== null && [room.imp?.speaker, room.doodle?.drawerId, room.phase === 'fuse' && room.bomb?.holder].includes(myId)}
      icons={
        isHost && (
          <Pressable role="button" aria-label="Host controls" onPress={() => hostMenu(live)} style={styles.icon}>
            <Icon name="crown" size={22} color={P.warn} />
          </Pressable>
        )
      }
      lobby={{
        minPlayers,
        maxPlayers,
        roomSize: room?.roomSize,
        sizeable: true,
        mode,
        onStart: () => void start(),
        children: room && <GameCard room={room} isHost={isHost} send={send} />,
      }}
      result={(leave) => room && <Final room={room} me={myId} path={path} send={send} onLeave={leave} />}
    >
      {room && (
        <KeyboardRoom restInset={bottom}>
          <Scores players={room.players} seats={room.seats} me={myId} />
          {!plays && <Text style={[ks.body, styles.watching]}>You’re watching this game.</Text>}
          <Animated.View key={mode} entering={FadeIn.duration(220)} style={styles.fill}>
            <Board room={room} me={myId} plays={plays} offset={offset} play={play} events={events} feed={feed} drawing={drawing} />
          </Animated.View>
          {/* A finger that draws stays on the paper. */}
          {mode === 'doodle' && room.phase === 'draw' ? (
            <View style={{ height: Math.max(bottom, 6) }} />
          ) : (
            <ReactionTray path={path} send={send} style={[styles.tray, { marginBottom: Math.max(bottom, 6) }]} />
          )}
        </KeyboardRoom>
      )}
      <ParticleBurst ref={burst} />
      <ComboBanner trigger={solved} text="GOT IT! ✅" />
    </RoomPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  tray: { marginTop: 6 },
  watching: { textAlign: 'center' },
});
