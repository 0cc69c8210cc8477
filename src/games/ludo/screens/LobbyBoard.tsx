/*
 * Draws the four colours as tiles in two rows and reports a press as a seat number. It keeps no
 * state of its own: a tile's holder is worked out on each render from players and pick, so a new
 * choice shows once the parent passes a changed pick. A tile held by somebody else is disabled,
 * while a free one and one's own can be pressed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { alpha, GR, GT, LUDO_SEAT, LUDO_SEAT_NAME } from '@/games/rooms/lobby/gameLook';
import { GameAvatar } from '@/games/rooms/lobby/GameAvatar';
import type { TabletopPlayer } from '@/games/rooms/tabletopView';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { photoOf } from '../../tabletop/photoOf';

interface LobbyBoardProps {
  players: readonly TabletopPlayer[];
  /** The colour of each player who has picked one. */
  pick: Readonly<Record<string, number>>;
  me: string;
  /**
   * Also called for the tile one already holds, with the same seat again.
   */
  onPick: (seat: number) => void;
}

/** As the yards lie on the board. */
const ROWS = [[0, 1], [3, 2]] as const; // prettier-ignore

/** Who plays which colour. */
export function LobbyBoard({ players, pick, me, onPick }: LobbyBoardProps) {
  return (
    <View aria-label="Pick your colour" style={styles.board}>
      <Text style={GT.label}>PICK YOUR COLOUR</Text>
      {ROWS.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((seat) => {
            // Somebody without a pick gives undefined here, which equals no seat, seat 0 included.
            // A pick whose player is no longer in the list leaves the tile free.
            const holder = players.find(({ id }) => pick[id] === seat);
            const mine = holder?.id === me;
            const name = LUDO_SEAT_NAME[seat];
            // Full strength once taken. A free tile gets it at 0x55 / 255 = 85 / 255, a third.
            const color = LUDO_SEAT[seat];
            return (
              <PressScale
                key={seat}
                aria-label={holder ? `${name}, taken by ${mine ? 'you' : holder.name}` : `${name}, free`}
                aria-disabled={!!holder && !mine}
                disabled={!!holder && !mine}
                onPress={() => onPick(seat)}
                style={[styles.tile, { backgroundColor: holder ? color : alpha(color, 0x55 / 255) }, mine && styles.mine]}
              >
                {holder && <GameAvatar id={holder.id} mascot={holder.mascot} photo={photoOf(holder)} size={34} color="#FFFFFF" bot={holder.bot} />}
                <View style={styles.words}>
                  <Text {...fitOne(0.7)} style={[styles.name, !!holder && styles.dark]}>
                    {holder ? (mine ? 'You' : holder.name) : name}
                  </Text>
                  {!holder && (
                    <Text {...fitOne(0.7)} style={styles.free}>
                      Tap to pick
                    </Text>
                  )}
                </View>
              </PressScale>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  board: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    minWidth: 0,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderRadius: GR.button,
    borderWidth: 3,
    borderColor: 'transparent',
  },
  mine: { borderColor: '#FFFFFF' },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: '#FFFFFF' },
  dark: { color: '#0A1215' },
  free: { fontFamily: F.semi, fontSize: 12, lineHeight: 15, color: 'rgba(255,255,255,0.8)' },
});
