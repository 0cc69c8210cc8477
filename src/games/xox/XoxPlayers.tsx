import { StyleSheet, Text, View } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { Mark, XOX_COLORS } from './Mark';
import type { Side } from './xoxRules';

interface XoxPlayer {
  name: string;
  mark: Side;
  wins: number;
  /** It is their turn. */
  moves: boolean;
}

/** Who plays which mark, and how often each has won. */
export function XoxPlayers({ players }: { players: readonly XoxPlayer[] }) {
  return (
    <View style={styles.players}>
      {players.map(({ name, mark, wins, moves }) => (
        <View
          key={mark}
          accessible
          accessibilityLabel={`${name}, ${mark === 0 ? 'X' : 'O'}, ${wins} won`}
          style={[styles.player, moves && { borderColor: XOX_COLORS[mark] }]}
        >
          <Mark mark={mark} size={30} color={XOX_COLORS[mark]} />
          <Text {...fitOne()} style={styles.name}>
            {name}
          </Text>
          <Text {...dense} style={styles.wins}>
            {wins}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  players: { flexDirection: 'row', gap: 10, paddingHorizontal: 14, paddingTop: 4, width: '100%', maxWidth: 488, alignSelf: 'center' },
  player: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 50,
    paddingHorizontal: 10,
    borderRadius: radius.lg,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  name: { flex: 1, fontFamily: F.heavy, fontSize: 15, color: C.white },
  wins: { fontFamily: F.display, fontSize: 22, color: C.white },
});
