/*
 * Shows one live dots and boxes room, from its lobby settings through the game to the result. The
 * raw record becomes a Room, and the table replays that record's seats, moves and leaves into a
 * board. While a line of one's own is pending, it is laid over that board. Settings go out as
 * messages, and the controls take their values from the room, not from what was tapped. Sounds and
 * confetti are skipped while another screen is in front.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { num, type Raw } from '@/core/records/readers';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { useNavFocused } from '@/ui/activity';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { LiveBoardResult } from '../arcade/live/LiveBoardResult';
import { LiveBoardRoom } from '../arcade/live/LiveBoardRoom';
import { isSilent, type LiveBase, nameIn, toLiveBase } from '../arcade/live/liveBase';
import { type BoardRoomHandle, useBoardRoom } from '../arcade/live/useBoardRoom';
import { withRoomGate } from '../rooms/entry/withRoomGate';
import { Segmented } from '../rooms/lobby/Choice';
import { BoxesRoomApi } from './BoxesRoomApi';
import { boxesHeadline } from './boxesHeadline';
import { boardOf, type BoxesRoom, toBoxesRoom } from './boxesRoomRecord';
import { boxSizeLabel } from './boxGrid';
import { playBoxLive } from './boxLive';
import { boxPlaces } from './boxPlaces';
import { BOXES_ROOM_SECS } from './boxRoom';
import { BoxScoreRow } from './BoxScoreRow';
import { boxSeatIdentity, boxSeatLabels } from './boxSeats';
import { BoxSizePicker } from './BoxSizePicker';
import { LiveBoxesBoard } from './LiveBoxesBoard';

/** `nextSize` is what the host has chosen while the last board still shows. */
type Room = BoxesRoom & LiveBase & { nextSize: number };
type Live = BoardRoomHandle<Room>;

/**
 * Without a `nextSize` the size of the shown board stands for it, so the picker has something to
 * mark.
 */
const toRoom = (raw: Raw): Room => ({ ...toBoxesRoom(raw), ...toLiveBase(raw), nextSize: num(raw.nextSize, num(raw.size)) });
const CLOCKS = BOXES_ROOM_SECS.map((value) => ({ value, label: value ? `${value} s a turn` : 'No clock' }));
/**
 * Made once, for the most seats a board can have, so the board's memo on its labels holds between
 * renders.
 */
const LABELS = boxSeatLabels(4);

/** Dots and boxes for two to four phones. */
export const BoxesLiveRoom = withRoomGate('boxes', function BoxesLive() {
  const code = useLocalSearchParams<{ code: string }>().code.toUpperCase();
  // Joins with the code alone, so name and emoji go out empty.
  const live = useBoardRoom<Room>({ game: 'boxes', code, join: () => BoxesRoomApi.join(code), toView: toRoom, timeoutText: 'Clock ran out. The clock drew a line ✏️' });
  const { view: room, myId, send } = live;
  const isHost = room?.hostId === myId;
  // Carries just the field that was changed: a new clock goes out as the type and `secs`, without
  // the size.
  const change = (settings: object) => void send({ type: 'settings', ...settings });
  // Whoever has left only watches: this is somebody whose clock ran out too often.
  const isOut = !!room?.out[room.seats.indexOf(myId)];
  // One picker for two places: the settings show it to everybody but let only the host use it, and
  // the result shows it to the host alone.
  const sizes = room && <BoxSizePicker value={room.nextSize} disabled={!isHost} onPick={(size) => change({ size })} />;
  return (
    <LiveBoardRoom
      game="boxes"
      live={live}
      title="Box Fight"
      emoji="🥊"
      sub={room?.phase !== 'play' ? 'Close the box, keep the turn' : isOut ? 'You missed 3 turns and are out' : `${room.size} boxes · ${boxSizeLabel(room.size)}`}
      maxSeats={4}
      turnEndsAt={room?.turnEndsAt ?? 0}
      myTurn={room?.turnId === myId}
      settings={
        room && (
          <>
            {sizes}
            <Segmented label="Turn clock" value={room.secs} options={CLOCKS} disabled={!isHost} onChange={(secs) => change({ secs })} />
          </>
        )
      }
      result={(leave) => room && <Result live={live} room={room} onLeave={leave}>{isHost && sizes}</Result>}
    >
      {room && <Table live={live} room={room} onKick={isHost ? (id) => void live.kick(id) : undefined} />}
    </LiveBoardRoom>
  );
});

/**
 * Works with two boards: the one the room's record gives, and the same with the pending line on
 * it. The score row and the board both draw the second, so a box closed by that line counts at
 * once.
 */
function Table({ live, room, onKick }: { live: Live; room: Room; onKick?: (id: string) => void }) {
  const { myId, pending, move } = live;
  const { size, seats, moves, leaves, turnId, end, phase } = room;
  // Starts at nothing, and the board stays empty until the stage is measured. A stage 390 wide
  // gives 374, and one 600 wide stops at 480.
  const [space, setSpace] = useState({ width: 0, height: 0 });
  // Names the four fields that the replay needs, so a render that changes none of them keeps the
  // same board object.
  const board = useMemo(() => boardOf({ size, seats, moves, leaves }), [size, seats, moves, leaves]);
  // When the room's moves already hold the pending line, playing it again gives null and the
  // room's own board shows, so the line isn't counted twice.
  const shown = useMemo(() => (pending === null ? null : playBoxLive(board, pending)?.state) ?? board, [board, pending]);
  const inFront = useNavFocused();
  useEnd(room, myId);

  // The end comes before the turn. Two or more winners are a draw, even if a third player has
  // lost.
  const status = end
    ? end.winners.length > 1
      ? 'A draw'
      : `${nameIn(room, end.winners[0] ?? null, myId)} ${end.winners[0] === myId ? 'win' : 'wins'}`
    : turnId === myId
      ? 'Your line'
      : `${nameIn(room, turnId, myId)}${isSilent(room, turnId) ? ' has lost the line' : '’s line'}`;
  return (
    <>
      <BoxScoreRow room={room} board={shown} me={myId} onKick={onKick} />
      <View
        style={styles.stage}
        onLayout={({ nativeEvent: { layout } }) => setSpace({ width: Math.min(layout.width - 16, 480), height: layout.height - 8 })}
      >
        <LiveBoxesBoard
          {...space}
          state={shown}
          interactive={phase === 'play' && turnId === myId && pending === null}
          seatLabels={LABELS}
          onLine={(line) => move('line', line)}
          onFx={(count) => {
            if (!inFront) return;
            if (count > 0) juice.coin();
            else sfx.play('pop', 0.6);
          }}
        />
      </View>
      <Text aria-live="polite" {...fitOne()} style={styles.status}>
        {status}
      </Text>
    </>
  );
}

/**
 * Cheers once, on the step from play to over. A room that is already over when it opens starts
 * with that phase in `before`, so it stays quiet.
 */
function useEnd({ phase, end }: Room, me: string): void {
  const shown = useNavFocused();
  const before = useRef(phase);
  useEffect(() => {
    const last = before.current;
    // Stored before the checks below, so an end that came while another screen was in front is
    // used up and doesn't sound on the way back.
    before.current = phase;
    if (!shown || phase !== 'over' || last !== 'play' || !end) return;
    // Two who share the top both get the win here, though the status line calls it a draw.
    if (end.winners.includes(me)) {
      juice.win();
      celebrate();
    } else juice.lose();
  }, [phase, end, me, shown]);
}

interface ResultProps {
  live: Live;
  room: Room;
  onLeave: () => void;
  children: ReactNode;
}

function Result({ live, room, onLeave, children }: ResultProps) {
  const { myId } = live;
  const { end, seats, players } = room;
  // Empty until there is an end. With more than one winner the game counts as drawn and takes its
  // accent from the first of them.
  const winners = end?.winners ?? [];
  const won = players.find(({ id }) => id === myId)?.wins ?? 0;
  // Keyed by the number of games, so each new result mounts afresh and takes over no state from
  // the last one.
  return (
    <LiveBoardResult
      key={room.games}
      game="boxes"
      gameId="boxes"
      live={live}
      room={room}
      emoji="🥊"
      accent={boxSeatIdentity(Math.max(0, seats.indexOf(winners[0] ?? ''))).color}
      kicker={`Box Fight · ${room.size} boxes`}
      places={boxPlaces(room)}
      drawn={winners.length > 1}
      headline={boxesHeadline(room, myId)}
      sub={room.games > 1 && seats.includes(myId) ? `You have won ${won} of ${room.games} games here` : undefined}
      onLeave={onLeave}
    >
      {children}
    </LiveBoardResult>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  status: { paddingHorizontal: 14, paddingVertical: 6, fontFamily: F.display, fontSize: 22, lineHeight: 28, textAlign: 'center', color: C.white },
});
