/*
 * Puts the whole court on screen: a loading view until the first snapshot, then the lobby, then
 * the trial with its hall, panel and rail of things to throw. useCourt supplies the snapshot, the
 * ways to send and the effects, and the screen compares ids with myId to tell judge, accused and
 * host apart. The hooks come before the loading return and so have to cope with a null room; the
 * code after it can count on one. During a trial the hall's height is worked out from what the
 * phase needs below it.
 */
import { useLocalSearchParams } from 'expo-router';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { ReactionLayer } from '@/games/rooms/chat/ReactionLayer';
import { RoomChatButton } from '@/games/rooms/chat/RoomChatButton';
import { RoomChatToast } from '@/games/rooms/chat/RoomChatToast';
import { exitRoom } from '@/games/rooms/entry/exitRoom';
import { RoomLoading } from '@/games/rooms/entry/RoomLoading';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { endsWithout } from '@/games/rooms/exit/endsWithout';
import { isSeated } from '@/games/rooms/exit/isSeated';
import { useGameExitGuard } from '@/games/rooms/exit/useGameExitGuard';
import { RecordMatch } from '@/games/rooms/invites/RecordMatch';
import { useRoomShare } from '@/games/rooms/invites/useRoomShare';
import { Countdown } from '@/games/rooms/lobby/Countdown';
import { LobbyTop } from '@/games/rooms/lobby/LobbyTop';
import { RematchDock } from '@/games/rooms/lobby/RematchDock';
import { removePlayer } from '@/games/rooms/lobby/removePlayer';
import { HEAD_HEIGHT, RoomHead } from '@/games/rooms/lobby/RoomHead';
import { useRoomPresence } from '@/games/saves/saveHooks';
import { ParticleBurst } from '@/motion/particles/ParticleBurst';
import { useResultBanner } from '@/nav/resultBanner';
import { FocusScreen } from '@/ui/activity';
import { KeyboardScreen } from '@/ui/keyboard';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { CourtApi } from '../CourtApi';
import { COURT_MAX_SEATS, COURT_MIN_PLAYERS, COURT_THROW_EMOJI, COURT_THROWS, canGavel } from '../courtRules';
import { CourtHall, DOCK, HALL_HEIGHT } from './CourtHall';
import { CourtPanel } from './CourtPanel';
import { GavelButton } from './GavelButton';
import { PHASE_TITLE } from './phaseTitle';
import { ThrowLayer } from './ThrowLayer';
import { useCourt } from './useCourt';
import { VerdictPanel } from './VerdictPanel';

/**
 * Title, emoji and pitch feed both useRoomShare and the lobby's invite, so the two ways of calling
 * people say the same.
 */
const TITLE = 'Roast Court';
const EMOJI = '⚖️';
const PITCH = 'Court is in session on Quipzy ⚖️ Come be the jury.';
/** Panel, rail and head keep this much of a small phone. */
const BELOW_HALL = 300;
/** The judge has more to fill in. */
const BELOW_FILING = 344;
/** The others read a line meanwhile, and see who is here. */
const BELOW_WAITING = 150;
/** The case, and a line on whether the accused will come. */
const BELOW_SUMMONS = 184;

/**
 * Room is declared further down, which works because function declarations are hoisted. As a const
 * arrow it would not exist yet when this line runs.
 */
export const CourtRoomScreen = withRoomGate('court', Room);

const leave = () => exitRoom('/court');

function Room() {
  const { code: param, invite } = useLocalSearchParams<{ code: string; invite?: string }>();
  // Upper case throughout, so "abcdef" in a link and "ABCDEF" mean the same court for the
  // connection, the share and the API call.
  const code = param.toUpperCase();
  const { top, bottom } = useSafeAreaInsets();
  // The window's width is called screen because width is used below for the court's own, capped
  // width.
  const { width: screen, height } = useWindowDimensions();
  const share = useRoomShare({ game: 'court', code, title: TITLE, emoji: EMOJI, pitch: PITCH });
  // Leaving waits for the alert's promise, so the message comes before the exit.
  const court = useCourt(code, (message) => void sheet.alert('Could not enter court', message).then(leave));
  const { view: room, send, connected, offset, path, myId, act, burst, shaking, slams, throws, landed } = court;
  // Once the verdict is told, whoever goes takes nothing from anybody.
  const playing = room !== null && room.phase !== 'lobby' && room.phase !== 'verdict' && room.phase !== 'done';
  // False while the room is loading or has no roles. For the accused this replaces the message
  // that endsWithout would give.
  const flees = room?.roles?.accused === myId;
  // Seated players only; undefined until the room is there.
  const bench = room?.players.filter(({ seat }) => seat);
  // The guard is on just for somebody seated in a running trial. Watchers, and people in the lobby
  // or past the verdict, go without a question.
  const exit = useGameExitGuard('room', playing && isSeated(myId, bench), {
    leave,
    message: flees ? 'It’s your trial: whoever runs from it is guilty.' : endsWithout(myId, bench, COURT_MIN_PLAYERS),
  });
  // The court may go on by itself while the judge's finger is on its way.
  const nextTouch = useArrivalTouch(`${room?.turn}`);
  // Used in the done phase, where it pushes the page down to leave space for the banner.
  const bannered = useResultBanner(({ shown }) => shown);
  // The flag holds from the lobby through the verdict; it is false while loading and once the
  // trial is done.
  useRoomPresence('court', code, TITLE, room !== null && room.phase !== 'done', EMOJI);

  if (!room) {
    return (
      <FocusScreen statusBar="light" style={styles.screen}>
        <RoomLoading code={code} paddingTop={top + 64} />
      </FocusScreen>
    );
  }
  const { phase, hostId, judge, accused } = room;
  // Takes names from faces and seats from players, so whoever has a face but no seat is left out
  // of the lobby and the rematch dock.
  const seated = room.faces.filter(({ id }) => room.players.some((player) => player.id === id && player.seat));
  // After a trial the host decides what comes next while the others can only send a rematch wish.
  // The host's button sends start when there are enough players, or lobby when there are fewer
  // than COURT_MIN_PLAYERS. The host's own earlier wish is taken out of the list, so it neither
  // hides the button nor counts as waiting.
  const isHost = hostId === myId;
  // Looks through all faces, seated or not. The verdict gets these real names; the hall and the
  // panel get nameOf, which says "You".
  const realName = (id: string) => room.faces.find((face) => face.id === id)?.name ?? 'Somebody';
  const nameOf = (id: string) => (id === myId ? 'You' : realName(id));

  // Closing goes out as a room message, and only the host's menu has it. Ending the trial below is
  // an API call instead.
  const close = async () => {
    const sure = await sheet.confirm({ title: 'Close the court?', message: 'It closes for everybody.', confirmLabel: 'Close the court', destructive: true });
    if (sure) send({ type: 'close' });
  };
  const endTrial = async () => {
    const sure = await sheet.confirm({ title: 'End this trial?', message: 'The court closes for everybody in it.', confirmLabel: 'End trial', destructive: true });
    if (!sure) return;
    try {
      // Success and failure both end in a toast. This function doesn't leave the screen itself.
      await CourtApi.end(code);
      toast.ok('Court closed', '⚖️');
    } catch (error) {
      toast.err(failureText(error, 'Not allowed'));
    }
  };
  // The host's extra entry is spread in as a list of one or none, which keeps it between sharing
  // and ending.
  const moreMenu = () =>
    sheet.actions({
      title: 'Court options',
      options: [
        { label: 'Share court code', icon: 'share', onPress: () => void share() },
        ...(isHost ? [{ label: 'Close the court', icon: 'close' as const, destructive: true, onPress: () => void close() }] : []),
        { label: 'End trial (group admins)', icon: 'close', destructive: true, onPress: () => void endTrial() },
      ],
    });

  // Equal counts alone don't make a tie: the verdict must also have come from the vote. Two
  // against two is one, while a verdict with another reason isn't, even if both counts are 0.
  const tied = phase === 'verdict' && room.verdict?.reason === 'vote' && room.votes.guilty === room.votes.notGuilty;
  // The line under the title goes by urgency: a lost connection hides the tie, and a tie hides the
  // phase's usual title.
  const head = (
    <RoomHead title={TITLE} sub={!connected ? 'Reconnecting…' : tied ? 'A tie: the accused goes free' : PHASE_TITLE[phase]} onLeave={exit}>
      <RoomChatButton path={path} meId={myId} />
      <Pressable role="button" aria-label="Court options" onPress={moreMenu} style={styles.icon}>
        <Icon name="more" size={23} color="#FFFFFF" />
      </Pressable>
    </RoomHead>
  );

  // The lobby returns here, so everything below deals with a trial from filing to done. Once a
  // game has been played the line about the host judging first is dropped, as the gavel has moved
  // on.
  if (phase === 'lobby') {
    return (
      <FocusScreen statusBar="light" style={styles.screen}>
        {head}
        <LobbyTop
          me={myId}
          hostId={hostId}
          minPlayers={COURT_MIN_PLAYERS}
          maxPlayers={COURT_MAX_SEATS}
          players={seated}
          send={send}
          onStart={() => send({ type: 'start' })}
          startLabel="ALL RISE"
          onKick={(player) => void removePlayer(player, send)}
          invite={{ game: 'court', code, title: TITLE, emoji: EMOJI, pitch: PITCH }}
          inviting={invite === '1'}
        >
          <Text style={styles.quiet}>{room.games > 0 ? '' : 'The host judges first. '}After each trial the gavel moves on.</Text>
        </LobbyTop>
        <ReactionLayer path={path} bottom={60} />
        <RoomChatToast path={path} meId={myId} />
      </FocusScreen>
    );
  }

  const width = Math.min(screen, 480);
  // Scale against a hall drawn 360 wide. A 360 phone gives 1; the cap of 480 gives 1.33 on wider
  // screens.
  const k = width / 360;
  // Those waiting for the accused's answer. The accused has two buttons to press and gets the
  // larger BELOW_HALL.
  const summoned = phase === 'consent' && accused !== myId;
  const waiting = phase === 'filing' && judge !== myId;
  // Space kept under the hall: 184 for those awaiting consent, 150 for those awaiting the filing,
  // 344 for the judge who files, and 300 otherwise.
  const below = summoned ? BELOW_SUMMONS : waiting ? BELOW_WAITING : phase === 'filing' ? BELOW_FILING : BELOW_HALL;
  // The hall takes what head, insets and panel leave, but at least 176 times k: 176 on a 360
  // phone, about 235 at full width. The outer minimum comes last, so it never grows past its
  // scaled full height.
  const hall = Math.min(HALL_HEIGHT * k, Math.max(176 * k, height - top - bottom - HEAD_HEIGHT - below));
  // From the verdict on the hall is gone and VerdictPanel takes the place of CourtPanel.
  const ruled = phase === 'verdict' || phase === 'done';
  // The dock in window coordinates. The hall is centred, so half of the leftover width is added:
  // on a 600 wide window that is 60. Changing how the hall is placed means changing this too, or
  // throws land beside the accused.
  const target = { x: (screen - width) / 2 + DOCK.x * k, y: top + HEAD_HEIGHT + DOCK.y * k };
  // Turns each throw's fractions into points. A from of 0 starts 30 points from the left edge and
  // 1 starts 30 from the right; a to of 0.5 hits the dock's middle, with 0 and 1 landing 25 points
  // to either side.
  const flying = throws.map(({ id, e, from, to }) => ({
    id,
    e,
    fromX: 30 + from * (screen - 60),
    h: height - 120,
    toX: target.x + (to - 0.5) * 50,
    toY: target.y,
  }));
  // The phase as key on KeyboardScreen mounts its content anew with each phase. Scrolling starts
  // over, local drafts go, and cleanups such as the one that sends an unfinished statement run
  // then. The rail, the throws and the chat stay outside it and live on across phases. In the rail
  // the accused sees the throws dimmed and disabled, and everybody sees the gavel though it works
  // for the judge alone.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      {head}
      <Animated.View style={[styles.fill, shaking]}>
        {!ruled && (
          <View style={styles.centre}>
            <CourtHall room={room} offset={offset} nameOf={nameOf} width={width} height={hall} />
          </View>
        )}
        <KeyboardScreen key={phase} style={styles.fill} contentContainerStyle={[styles.page, (ruled || summoned || waiting) && styles.centred, { width, paddingBottom: 16 }, phase === 'done' && bannered && styles.belowBanner]}>
          {ruled ? <VerdictPanel room={room} court={court} nameOf={realName} /> : <CourtPanel room={room} court={court} nameOf={nameOf} />}
        </KeyboardScreen>
      </Animated.View>
      {canGavel(phase) && (
        <View style={[styles.rail, { paddingBottom: Math.max(10, bottom) }]}>
          {COURT_THROWS.map((e) => (
            <PressScale
              key={e}
              role="button"
              aria-label={`Throw a ${e}`}
              disabled={accused === myId}
              aria-disabled={accused === myId}
              onPress={() => act('throw', { e })}
              style={[styles.throw, accused === myId && styles.off]}
            >
              <Text allowFontScaling={false} style={styles.emoji}>
                {COURT_THROW_EMOJI[e]}
              </Text>
            </PressScale>
          ))}
          {judge === myId && (
            <PressScale role="button" aria-label="Heard enough. Next!" onPress={() => act('next')} style={[styles.throw, { pointerEvents: nextTouch }]}>
              <Text maxFontSizeMultiplier={1.1} style={styles.next}>
                Next
              </Text>
            </PressScale>
          )}
          <GavelButton size={52} enabled={judge === myId} slamKey={slams} onSlam={() => act('gavel')} />
        </View>
      )}
      {phase === 'done' && (
        <>
          <RecordMatch game="court" code={code} games={room.games} />
          <RematchDock
            players={seated}
            // Whoever has become the host since they asked needn't wait for the others.
            rematch={isHost ? room.rematch.filter((id) => id !== myId) : room.rematch}
            me={myId}
            label={isHost || !room.rematch.includes(myId) ? 'Next trial' : undefined}
            // Too few go back to the lobby, where they can call others.
            onRematch={() => send({ type: !isHost ? 'rematch' : room.players.length < COURT_MIN_PLAYERS ? 'lobby' : 'start' })}
            onLeave={() => exit()}
          />
        </>
      )}
      <ThrowLayer throws={flying} onDone={landed} />
      <ParticleBurst ref={burst} />
      <ReactionLayer path={path} bottom={60} />
      <RoomChatToast path={path} meId={myId} />
      {phase === 'filing' && <Countdown to={room.startsAt} offset={offset} />}
    </FocusScreen>
  );
}

/**
 * The centred style grows instead of having a fixed height: short content sits in the middle, and
 * longer content can still run past the screen and scroll.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: '#140C1C' },
  fill: { flex: 1, minHeight: 0 },
  centre: { alignItems: 'center', backgroundColor: '#3A2148' },
  page: { alignSelf: 'center', gap: 10, paddingHorizontal: 12, paddingTop: 10 },
  centred: { flexGrow: 1, justifyContent: 'center' },
  /** The call back to the squad covers no name. */
  belowBanner: { paddingTop: 102 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  quiet: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.72)' },
  rail: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 8,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255,255,255,0.2)',
    backgroundColor: 'rgba(20,12,28,0.96)',
  },
  throw: { width: 64, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 16, borderBottomWidth: 4, borderColor: '#251A3A', backgroundColor: '#3A2A55' },
  off: { opacity: 0.4 },
  emoji: { fontSize: 26, lineHeight: 34 },
  next: { fontFamily: F.heavy, fontSize: 14, color: '#FFFFFF' },
});
