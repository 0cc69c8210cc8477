/*
 * Lays out the players of the current game as cells to press, and hands the id of the pressed one
 * to `onVote`. It keeps no choice of its own: the marked cell follows `myVote` from the room, so a
 * vote shows once the room has taken it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { P } from '@/games/rooms/stage/stageLook';
import { PopIn } from '@/motion/PopIn';
import { Avatar } from '@/ui/Avatar';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { PartyRoom } from '../room/usePartyRoom';

interface VoteGridProps {
  room: PartyRoom;
  me: string;
  /**
   * False for somebody without a word: the grid is still drawn, but no cell can be pressed.
   */
  mayVote: boolean;
  onVote: (id: string) => void;
}

/** Point at somebody. */
export function VoteGrid({ room, me, mayVote, onVote }: VoteGridProps) {
  // `voted` tells who has voted, not for whom. Seats outside `order` came late and can't be
  // pointed at.
  const { order, myVote, voted } = room.imp!;
  return (
    <View style={styles.grid}>
      {room.seats
        .filter(({ id }) => order.includes(id))
        .map(({ id, name, photo }, i) => {
          const on = id === myVote;
          const mine = id === me;
          // The tag holds a space until its player has voted, which keeps the line's height and
          // the cells from jumping.
          return (
            <PopIn key={id} index={i} style={styles.place}>
              <PressScale
                aria-label={`Vote ${name}`}
                aria-selected={on}
                aria-disabled={mine || !mayVote}
                disabled={mine || !mayVote}
                feedback="tap"
                onPress={() => onVote(id)}
                style={[styles.cell, on && styles.on, mine && styles.mine]}
              >
                <Avatar seed={name} url={photo} size={48} />
                <Text numberOfLines={1} style={styles.name}>
                  {mine ? 'You' : name}
                </Text>
                <Text style={styles.tag}>{voted.includes(id) ? 'voted' : ' '}</Text>
              </PressScale>
            </PopIn>
          );
        })}
    </View>
  );
}

/**
 * Three cells of 31% make 93%, and the other 7% has to hold two gaps of 8: enough from a width of
 * about 229.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  place: { width: '31%' },
  cell: {
    alignItems: 'center',
    gap: 3,
    paddingTop: 10,
    paddingBottom: 6,
    paddingHorizontal: 4,
    borderRadius: radius.md,
    borderWidth: 2,
    borderColor: P.line,
    backgroundColor: P.card,
  },
  on: { borderColor: P.bad, backgroundColor: '#4A1F28' },
  mine: { opacity: 0.4 },
  name: { maxWidth: '100%', fontFamily: F.heavy, fontSize: 13.5, color: '#FFFFFF' },
  tag: { fontFamily: F.black, fontSize: 11, lineHeight: 14, color: '#A5ED6E' },
});
