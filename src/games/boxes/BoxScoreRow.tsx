/*
 * Shows the seats of a live room as a row of cards. The room says who sits there, and the board
 * says whose turn it is, who is out and what each has scored. For a host who may show people out,
 * the cards double as buttons.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { PopText } from '@/motion/feedback/PopText';
import { SquashPop } from '@/motion/feedback/SquashPop';
import { fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { type LiveBase, nameIn } from '../arcade/live/liveBase';
import { boxCount } from './boxGrid';
import type { BoxLiveState } from './boxLive';
import type { BoxesRoom } from './boxesRoomRecord';
import { boxSeatIdentity } from './boxSeats';

interface BoxScoreRowProps {
  room: BoxesRoom & Pick<LiveBase, 'former'>;
  board: BoxLiveState;
  me: string;
  /** For the host: shows somebody out. */
  onKick?: (id: string) => void;
}

/** Who sits where, whose turn it is, and how many boxes each has. */
export function BoxScoreRow({ room, board, me, onKick }: BoxScoreRowProps) {
  return (
    <View style={styles.row}>
      {room.seats.map((id, seat) => {
        const { color, glyph, name: seatName } = boxSeatIdentity(seat);
        const player = room.players.find((one) => one.id === id);
        // The room must be in play as well, so a board between games lights up nobody.
        const playing = room.phase === 'play' && board.turn === seat && !board.done;
        // Someone can be out on the board and still in the room, or gone from the room altogether.
        // Either way the card stays, faded, so the other seats keep their place and colour.
        const gone = board.out.includes(seat) || !player;
        const name = nameIn(room, id, me);
        const score = board.score[seat] ?? 0;
        // While a seat plays, the trigger is the number of moves, so it also changes when the same
        // player draws again after closing a box. The card can't be pressed without onKick, on
        // your own seat, or for someone gone. The tint adds two digits of alpha to the colour,
        // which must therefore be written as a six-digit hex.
        return (
          <SquashPop key={id} peak={1.05} trigger={playing ? board.moves.length : -1} style={[styles.cell, gone && { opacity: 0.4 }]}>
            <Pressable
              aria-label={`${name}, ${seatName}: ${boxCount(score)}${playing ? ', playing now' : ''}${gone ? ', left' : ''}`}
              disabled={!onKick || id === me || gone}
              onPress={() => onKick?.(id)}
              style={[styles.card, playing && { borderColor: color }]}
            >
              {playing && <View style={[styles.tint, { backgroundColor: `${color}14` }]} />}
              <Text {...fitOne(0.7)} style={styles.name}>
                {name}
              </Text>
              <View style={styles.points}>
                <View style={[styles.seat, { backgroundColor: color }]}>
                  <Text allowFontScaling={false} style={styles.glyph}>
                    {glyph}
                  </Text>
                </View>
                <PopText value={score} style={styles.score} />
              </View>
            </Pressable>
          </SquashPop>
        );
      })}
    </View>
  );
}

/**
 * The card's border is 3 wide at all times and only changes colour, so a new turn moves nothing.
 * minWidth 0 lets long names shrink instead of pushing the other cells aside.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 14, paddingTop: 4, width: '100%', maxWidth: 508, alignSelf: 'center' },
  cell: { flex: 1, minWidth: 0 },
  card: { alignItems: 'center', paddingVertical: 4, paddingHorizontal: 6, borderRadius: radius.lg, borderWidth: 3, borderColor: C.border, backgroundColor: C.white, overflow: 'hidden' },
  tint: StyleSheet.absoluteFill,
  points: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  seat: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  glyph: { fontSize: 11, lineHeight: 14, color: C.white },
  name: { maxWidth: '100%', fontFamily: F.heavy, fontSize: 13, color: C.ink },
  score: { fontFamily: F.display, fontSize: 26, lineHeight: 31, color: C.ink },
});
