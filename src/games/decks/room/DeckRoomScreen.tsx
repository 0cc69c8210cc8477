/*
 * Runs a deck battle room from entering to the final page. useDeckBattle supplies the room's
 * state, and its phase chooses what is drawn: the lobby with its settings, the stage for question
 * and reveal, or the result. Actions go the other way as frames through send, or through answer
 * for a card. Chat and reactions lie over all of these phases and share the room's path. Hooks run
 * before the first return, which is why they read the room with optional chaining.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { FocusScreen } from '@/ui/activity';
import { KeyboardRoom } from '@/ui/keyboard';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { OpenRoomChat } from '../../rooms/chat/OpenRoomChat';
import { ReactionLayer } from '../../rooms/chat/ReactionLayer';
import { ReactionTray } from '../../rooms/chat/ReactionTray';
import { RoomChatButton } from '../../rooms/chat/RoomChatButton';
import { RoomChatToast } from '../../rooms/chat/RoomChatToast';
import { EnteringRoom } from '../../rooms/entry/EnteringRoom';
import { withRoomGate } from '../../rooms/entry/withRoomGate';
import { endsWithout } from '../../rooms/exit/endsWithout';
import { isSeated } from '../../rooms/exit/isSeated';
import { leaveScreen } from '../../rooms/exit/leaveScreen';
import { useGameExitGuard } from '../../rooms/exit/useGameExitGuard';
import { useTurnedAway } from '../../rooms/exit/useTurnedAway';
import { Countdown } from '../../rooms/lobby/Countdown';
import { type GameRules, playersLine } from '../../rooms/lobby/gameRules';
import { HowToPlaySheet } from '../../rooms/lobby/HowToPlaySheet';
import { LobbyTop } from '../../rooms/lobby/LobbyTop';
import { removePlayer } from '../../rooms/lobby/removePlayer';
import { RoomBackdrop } from '../../rooms/lobby/RoomBackdrop';
import { RoomHead } from '../../rooms/lobby/RoomHead';
import { useStarted } from '../../rooms/page/useStarted';
import { useRoomPresence } from '../../saves/saveHooks';
import { BattleResult } from './BattleResult';
import { BattleSettings } from './BattleSettings';
import { BattleStage } from './BattleStage';
import { useDeckBattle } from './useDeckBattle';

const TITLE = 'Deck Battle';
const EMOJI = '🃏';
/**
 * The player range here is text for the rules sheet. The lobby gets its own minimum of 2 below and
 * takes the maximum from the room, so a new limit has to be changed in each place.
 */
const RULES: GameRules = {
  title: TITLE,
  players: playersLine(2, 16),
  steps: [
    ['🃏', 'Everybody gets the same card, each on their own phone.'],
    ['⚡', 'Right is good. Right and fast is better.'],
    ['🔥', 'Right again and again brings a bonus.'],
    ['⚖️', 'No right answer? Then the room votes, and the majority scores.'],
  ],
};

/**
 * Battle is a function declaration and therefore hoisted, so it can be wrapped above the place
 * where it is written.
 */
export const DeckRoomScreen = withRoomGate('deck', Battle);

function Battle() {
  const { code, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  // A link with a lower-case code leads to the same room, and everything below uses this one
  // spelling.
  const CODE = code.toUpperCase();
  const { bottom } = useSafeAreaInsets();
  const live = useDeckBattle(CODE, useTurnedAway(CODE, leaveScreen));
  const { view: room, send, offset, path, myId, mine, answer, cardKey, connected, serverNow } = live;
  const [how, setHow] = useState(false);
  // Just the first card of a game has a start to count down to; later rounds pass 0.
  const startsAt = room?.round === 1 ? room.startsAt : 0;
  const [started, start] = useStarted(startsAt, serverNow);

  // False in the lobby, on the final page and while the room is still loading.
  const playing = room?.phase === 'question' || room?.phase === 'reveal';
  // Leaving is guarded for a seated player in the middle of a game. In the lobby, after the end or
  // for somebody without a seat the condition is false.
  const exit = useGameExitGuard('room', playing && isSeated(myId, room.seats), { message: endsWithout(myId, room?.seats) });
  // The answer or the next card may come by itself while the host's finger is on its way.
  const nextTouch = useArrivalTouch(`${room?.turn}/${room?.phase}`);
  // The lobby counts as present too; presence ends with the final page. Until the room has loaded,
  // the general title and emoji stand in for the deck's.
  useRoomPresence('deck', CODE, room?.deck.title ?? TITLE, room !== null && room.phase !== 'final', room?.deck.emoji ?? EMOJI);

  if (!room) return <EnteringRoom code={CODE} />;
  const isHost = room.hostId === myId;
  // The result replaces the whole screen, header included. Its key is the number of games, so a
  // later game's result starts with fresh state.
  if (room.phase === 'final') {
    return (
      <FocusScreen statusBar="light">
        <BattleResult key={room.games} room={room} myId={myId} send={send} onLeave={() => exit()} />
        <ReactionLayer path={path} />
        <RoomChatToast path={path} meId={myId} />
        <OpenRoomChat path={path} meId={myId} />
      </FocusScreen>
    );
  }
  // During the countdown an empty view holds the stage's place, so the first card cannot be read
  // early, and the host's skip button is hidden as well. Countdown calls start, which ends this.
  const counting = playing && !started;
  // The skip frame names the turn the host was looking at when pressing, which tells a late press
  // apart from one meant for the current card.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp={playing ? '#4B3478' : undefined} />
      <RoomHead title={room.deck.title} sub={connected ? `${TITLE} · ${CODE}` : 'Reconnecting…'} onLeave={exit}>
        {playing && isHost && !counting && (
          <Pressable role="button" aria-label="Next, without waiting" onPress={() => send({ type: 'skip', turn: room.turn })} style={[styles.icon, { pointerEvents: nextTouch }]}>
            <Icon name="play-forward" size={22} color="#FFFFFF" />
          </Pressable>
        )}
        {!playing && (
          <Pressable role="button" aria-label="How to play" onPress={() => setHow(true)} style={styles.icon}>
            <Icon name="question" size={23} color="#FFFFFF" />
          </Pressable>
        )}
        <RoomChatButton path={path} meId={myId} />
      </RoomHead>
      {room.phase === 'lobby' ? (
        <LobbyTop
          me={myId}
          hostId={room.hostId}
          minPlayers={2}
          maxPlayers={room.maxPlayers}
          players={room.seats}
          send={send}
          onStart={() => send({ type: 'start' })}
          onKick={(player) => void removePlayer(player, send)}
          onBots={() => send({ type: 'bots' })}
          invite={{ game: 'deck', code: CODE, title: TITLE, emoji: room.deck.emoji }}
          inviting={invite === '1'}
          again={room.games > 0}
        >
          <BattleSettings room={room} mayChange={isHost} send={send} />
        </LobbyTop>
      ) : (
        <KeyboardRoom restInset={bottom}>
          {counting ? (
            <View style={styles.fill} />
          ) : (
            <BattleStage room={room} myId={myId} mine={mine} cardKey={cardKey} offset={offset} connected={connected} onAnswer={answer} />
          )}
          <ReactionTray path={path} send={send} style={[styles.tray, { marginBottom: Math.max(bottom, 6) }]} />
        </KeyboardRoom>
      )}
      <ReactionLayer path={path} bottom={60} />
      <RoomChatToast path={path} meId={myId} />
      {playing && <Countdown to={startsAt} offset={offset} onGo={start} />}
      <HowToPlaySheet open={how} onClose={() => setHow(false)} rules={RULES} />
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: '#0A1215' },
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  tray: { marginTop: 4 },
});
