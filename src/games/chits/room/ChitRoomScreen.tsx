/*
 * Puts together the page of a chit room. useChitRoom supplies the room's state and the ways to
 * send; the mode then picks the panel that plays it. Lobby and result are handed to RoomPage as
 * props, while scores, panel, chat and reactions are built only once there is a room. Shake, stars
 * and banner are driven from the hook and drawn here, so the panels needn't know of them.
 */
import { type ComponentType, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { capital } from '@/core/capital';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { faceIn } from '@/games/rooms/page/faceIn';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { useStartWithAll } from '@/games/rooms/page/useStartWithAll';
import { Scores } from '@/games/rooms/stage/Scores';
import { P } from '@/games/rooms/stage/stageLook';
import { ComboBanner } from '@/motion/ComboBanner';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { useShake } from '@/motion/useShake';
import { KeyboardRoom } from '@/ui/keyboard';
import { CHIT_GAMES } from '../chitGames';
import { chitGameId, type ChitMode } from '../chitModes';
import { ChatPanel } from './ChatPanel';
import { chitMenu } from './chitMenu';
import { ChitResult } from './ChitResult';
import { ChitSettings } from './ChitSettings';
import { JodiPlay } from './JodiPlay';
import { MayhemPlay } from './MayhemPlay';
import { PrivacyShield } from './PrivacyShield';
import { RolePlay } from './RolePlay';
import { SlapPlay } from './SlapPlay';
import { type PanelProps, useChitRoom } from './useChitRoom';

/**
 * Two modes share RolePlay. The Record type makes the compiler ask for a panel whenever ChitMode
 * gains a mode.
 */
const PANELS: Record<ChitMode, ComponentType<PanelProps>> = {
  kqtp: RolePlay,
  sitarama: RolePlay,
  fourchits: SlapPlay,
  jodi: JodiPlay,
  mayhem: MayhemPlay,
};

/**
 * Room may be wrapped above its definition because function declarations are hoisted; as a const
 * it would fail here at load.
 */
export const ChitRoomScreen = withRoomGate('chits', Room);

function Room() {
  const { bottom } = useSafeAreaInsets();
  const burst = useRef<ParticleBurstHandle>(null);
  const { style: shaking, shake } = useShake();
  // The ref is read when the stars are due, not now: on the first render it is still null.
  const live = useChitRoom({ shake, stars: () => burst.current?.burst({ kind: 'stars', count: 16, power: 1.1, y: 220 }) });
  const { room, myId, isHost, send, play, offset, path, banner } = live;
  const start = useStartWithAll(live);
  // Before the room arrives a mode is still needed for the title, rules and panel lookups, so
  // 'kqtp' stands in.
  const mode = room?.mode ?? 'kqtp';
  const { title, emoji, how, players } = CHIT_GAMES[mode];
  // One flag turns on both the page's chats prop and the PrivacyShield, in the two phases where
  // roles are looked at or guessed.
  const secret = room?.phase === 'peek' || room?.phase === 'guess';
  // Gives "you" for the player's own id and "someone" for an id without a face. Only these two
  // words are capitalised at the start of a sentence, as "You"; a player's name is left as it was
  // written.
  const nameOf: PanelProps['nameOf'] = (id, begins = false) => {
    const name = id === myId || !room ? undefined : faceIn(room, id)?.name;
    const word = id === myId ? 'you' : 'someone';
    return name ?? (begins ? capital(word) : word);
  };
  const Panel = PANELS[mode];
  return (
    <RoomPage
      live={live}
      gameId={chitGameId(mode)}
      emoji={emoji}
      rules={{ title, players, steps: how }}
      lamp="#7A3A1E"
      ground={P.bg}
      chats={secret}
      myTurn={room?.phase === 'spin' && room.mayhem?.performer === myId}
      icons={
        isHost && (
          <Pressable role="button" aria-label="Host controls" onPress={() => chitMenu(live)} style={styles.icon}>
            <Icon name="crown" size={22} color={P.warn} />
          </Pressable>
        )
      }
      lobby={{
        minPlayers: room?.limits.min ?? 0,
        maxPlayers: room?.limits.max ?? 0,
        mode,
        onBots: () => send({ type: 'bots' }),
        // The result of start is dropped on purpose, since onStart has no use for it.
        onStart: () => void start(),
        children: room && <ChitSettings room={room} mayChange={isHost} send={send} />,
      }}
      result={(leave) => <ChitResult live={live} onLeave={leave} />}
    >
      {room && (
        <KeyboardRoom restInset={bottom}>
          <Scores players={room.players} seats={room.seats} me={myId} />
          <Animated.View style={[styles.fill, shaking]}>
            <Panel room={room} me={myId} offset={offset} nameOf={nameOf} play={play} />
          </Animated.View>
          {room.phase === 'guess' && (
            <View style={styles.chat}>
              <ChatPanel path={path} me={myId} since={room.phaseAt} />
            </View>
          )}
          <ReactionTray path={path} send={send} style={[styles.tray, { marginBottom: Math.max(bottom, 6) }]} />
        </KeyboardRoom>
      )}
      <ParticleBurst ref={burst} />
      <ComboBanner trigger={banner.n} text={banner.text} sub={banner.sub} colors={banner.colors} />
      <PrivacyShield active={secret} />
    </RoomPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  chat: { paddingHorizontal: 12, paddingTop: 4 },
  tray: { marginTop: 6 },
});
