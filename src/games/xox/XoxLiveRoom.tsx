/*
 * Runs the online XOX room: lobby settings, the live table and the result after each game.
 * useBoardRoom supplies the room view along with send and move, and LiveBoardRoom frames whatever
 * is passed to it. The room carries a list of moves, not a board, so Table replays that list on
 * each render and lays the player's own pending move on top. useCues compares each view with the
 * one before to choose sounds, and Result offers the rematch and, to the host, another variant.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Raw } from '@/core/records/readers';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { useNavFocused } from '@/ui/activity';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { faceOf } from '../arcade/duel/duelFaces';
import { LiveBoardResult } from '../arcade/live/LiveBoardResult';
import { LiveBoardRoom } from '../arcade/live/LiveBoardRoom';
import { isSilent, type LiveBase, nameIn, toLiveBase } from '../arcade/live/liveBase';
import { type BoardRoomHandle, useBoardRoom } from '../arcade/live/useBoardRoom';
import { XOX_GAME_IDS } from '../catalogue/gameIds';
import { withRoomGate } from '../rooms/entry/withRoomGate';
import { Segmented } from '../rooms/lobby/Choice';
import { XoxApi } from './XoxApi';
import { XoxBoard } from './XoxBoard';
import { XoxPlayers } from './XoxPlayers';
import { XOX_ROOM_SECS } from './xoxRoom';
import { toXoxRoom, type XoxRoom } from './xoxRoomRecord';
import { winCount, xoxGameNotes, xoxHeadline, xoxRematchLabel, xoxRoomTitle, xoxScoreline, xoxSwitchNote } from './xoxRoomTexts';
import { newXox, xoxPlay, xoxReplay } from './xoxRules';
import { XOX_META, type XoxVariant } from './xoxVariants';
import { XoxVariantPicker } from './XoxVariantPicker';

type Room = XoxRoom & LiveBase;
type Live = BoardRoomHandle<Room>;

/**
 * Both readers take the same raw record; where they share a field, the value from toLiveBase wins
 * because it is spread last.
 */
const toRoom = (raw: Raw): Room => ({ ...toXoxRoom(raw), ...toLiveBase(raw) });
/**
 * A value of 0 stands for no clock and gets its own label.
 */
const CLOCKS = XOX_ROOM_SECS.map((value) => ({ value, label: value ? `${value} s a turn` : 'No clock' }));

/** XOX on two phones, game after game, with others looking on. */
export const XoxLiveRoom = withRoomGate('xox', function XoxLive() {
  // The route must carry a code, since it is put into capitals at once; "ab12" joins as "AB12".
  const code = useLocalSearchParams<{ code: string }>().code.toUpperCase();
  const live = useBoardRoom<Room>({ game: 'xox', code, join: () => XoxApi.join(code), toView: toRoom, timeoutText: 'Clock ran out. Random move 🎲' });
  const { view: room, myId, send } = live;
  const isHost = room?.hostId === myId;
  // Until the first view of the room arrives, the title and subtitle are those of classic.
  const variant = room?.variant ?? 'classic';
  // Sends only the setting that was changed. The new value shows up when it comes back in the room
  // view, as the controls read from room.
  const change = (settings: object) => void send({ type: 'settings', ...settings });
  return (
    <LiveBoardRoom
      game="xox"
      live={live}
      title={xoxRoomTitle(variant)}
      emoji="❌"
      mode={variant}
      sub={(room?.phase !== 'lobby' && room && xoxScoreline(room, myId)) || XOX_META[variant].short}
      maxSeats={2}
      turnEndsAt={room?.turnEndsAt ?? 0}
      myTurn={room?.turnId === myId}
      settings={
        room && (
          <>
            <XoxVariantPicker layout="grid" value={variant} disabled={!isHost} onPick={(v) => change({ variant: v })} />
            <Segmented label="Turn clock" value={room.secs} options={CLOCKS} disabled={!isHost} onChange={(secs) => change({ secs })} />
          </>
        )
      }
      result={(leave) => room && <Result live={live} room={room} onLeave={leave} onVariant={isHost ? (v) => change({ variant: v }) : undefined} />}
    >
      {room && <Table live={live} room={room} />}
    </LiveBoardRoom>
  );
});

function Table({ live, room }: { live: Live; room: Room }) {
  const { myId, pending, move } = live;
  const { seats, turnId, end, moves, variant, phase } = room;
  // Stays 0 until the stage has been laid out, and no board is drawn before that. A stage of 800
  // by 900 gives min(772, 892, 460) = 460.
  const [size, setSize] = useState(0);
  // If the moves cannot be replayed, an empty board of the variant is shown instead.
  const board = xoxReplay(variant, moves) ?? newXox(variant);
  // Shows the player's own mark without waiting for the room to confirm it. The test is against
  // null because cell 0 is a real move, and if xoxPlay returns nothing the confirmed board stays.
  const shown = (pending !== null && xoxPlay(board, pending)) || board;
  // A pending move closes the board, so a second cell cannot be pressed while turnId still names
  // this player.
  const mine = turnId === myId && pending === null;
  useCues(room, myId);

  // The end is looked at first, since a finished game needs a result here whatever turnId still
  // says.
  const status = end
    ? end.winner === null
      ? 'A draw'
      : `${nameIn(room, end.winner, myId)} ${end.winner === myId ? 'win' : 'wins'}`
    : turnId === myId
      ? 'Your turn'
      : `${nameIn(room, turnId, myId)} ${isSilent(room, turnId) ? 'has lost the line' : 'to play'}`;
  return (
    <>
      <XoxPlayers
        players={seats.map((id, seat) => {
          // Former players are searched too, so somebody who has left the room can still be found
          // for their seat's face.
          const person = [...room.seated, ...room.watching, ...room.former].find((player) => player.id === id);
          return {
            name: nameIn(room, id, myId),
            face: faceOf(person, seat),
            mark: seat === 0 ? 0 : 1,
            wins: winsOf(room, id),
            moves: phase === 'play' && turnId === id,
          };
        })}
      />
      <View
        style={styles.stage}
        onLayout={({ nativeEvent: { layout } }) => setSize(Math.floor(Math.min(layout.width - 28, layout.height - 8, 460)))}
      >
        {size > 0 && (
          <XoxBoard
            state={shown}
            size={size}
            interactive={mine}
            onCell={(cell) => {
              // Sounds on the press itself, ahead of any answer from the room.
              juice.pop();
              move('cell', cell);
            }}
          />
        )}
      </View>
      <Text aria-live="polite" {...fitOne()} style={styles.status}>
        {status}
      </Text>
      {variant !== 'classic' && (
        <Text {...fitLines(2)} style={styles.rule}>
          {XOX_META[variant].rule}
        </Text>
      )}
    </>
  );
}

/** Whoever has left keeps theirs. */
const winsOf = ({ log }: Room, id: string | null) => log.filter(({ winner }) => id !== null && winner === id).length;

/** The other's mark is heard, and so is the end. */
function useCues({ moves, phase, end, turnId }: Room, me: string): void {
  // Cues are played only while this screen has the focus.
  const shown = useNavFocused();
  // Starts from the room as it is at mount, so opening one whose game is already over plays no
  // ending. Later, a list that grows from 3 to 4 moves with the turn now mine means the other has
  // just moved, and that gives a tap.
  const before = useRef({ moves: moves.length, phase });
  useEffect(() => {
    const last = before.current;
    // Stored before the focus check, so that moves made while the screen was hidden are not
    // sounded on return.
    before.current = { moves: moves.length, phase };
    if (!shown) return;
    if (phase === 'over' && last.phase === 'play') {
      if (!end?.winner) juice.reveal();
      else if (end.winner === me) {
        juice.win();
        celebrate();
      } else juice.lose();
    } else if (phase === 'play' && moves.length > last.moves && turnId === me) juice.tap();
  }, [moves.length, phase, end, turnId, me, shown]);
}

interface ResultProps {
  live: Live;
  room: Room;
  onLeave: () => void;
  /** For the host. */
  onVariant?: (variant: XoxVariant) => void;
}

function Result({ live, room, onLeave, onVariant }: ResultProps) {
  const { myId } = live;
  const { seats, end, variant, switched, rematch, players, seated, log } = room;
  // Includes those who have left, because the notes on past games may have to name them.
  const everybody = [...players, ...room.former];
  // A variant chosen for the next game takes over in the picker and the rematch label, while the
  // kicker and game id stay with the one just played.
  const next = switched?.v ?? variant;
  const drawn = !end?.winner;
  // Puts the winner first: with seats [a, b] and b winning, the order is [b, a]. Ranks then follow
  // as 1 and 2, except in a draw, where both are 1. Empty seats are dropped when the places are
  // built.
  const order = end?.winner === seats[1] ? [seats[1], seats[0]] : seats;
  const note = xoxSwitchNote(switched, players, myId);
  return (
    <LiveBoardResult
      key={room.games}
      game="xox"
      gameId={XOX_GAME_IDS[variant]}
      live={live}
      room={room}
      emoji="❌"
      accent={C.pink}
      kicker={xoxRoomTitle(variant)}
      places={order.flatMap((id, i) => (id ? [{ id, rank: drawn ? 1 : i + 1, score: winCount(Number(id === end?.winner)) }] : []))}
      drawn={drawn}
      headline={xoxHeadline(room, myId)}
      sub={xoxScoreline(room, myId) ?? undefined}
      rematchLabel={xoxRematchLabel({
        iVoted: rematch.includes(myId),
        // With somebody new it is no rematch either.
        switchedByOther: (!!switched && switched.by !== myId) || seated.some(({ id }) => !seats.includes(id)),
        otherVoted: seated.some(({ id }) => id !== myId && rematch.includes(id)),
        title: xoxRoomTitle(next),
      })}
      onLeave={onLeave}
    >
      {onVariant && <XoxVariantPicker layout="row" value={next} onPick={onVariant} />}
      {note && (
        <Text aria-live="polite" style={styles.note}>
          {note}
        </Text>
      )}
      {xoxGameNotes({ log, players: everybody }, myId).map((line) => (
        <Text key={line} {...dense} style={styles.game}>
          {line}
        </Text>
      ))}
    </LiveBoardResult>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  status: { paddingHorizontal: 14, paddingVertical: 6, fontFamily: F.display, fontSize: 22, lineHeight: 28, textAlign: 'center', color: C.white },
  rule: { paddingHorizontal: 14, paddingBottom: 6, fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.78)' },
  note: { fontFamily: F.heavy, fontSize: 14, textAlign: 'center', color: C.yellow },
  game: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, textAlign: 'center', color: 'rgba(255,255,255,0.72)' },
});
