import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { dense, fitWords } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { GameAvatar } from '../../rooms/lobby/GameAvatar';
import { alpha, type SeatPattern } from '../../rooms/lobby/gameLook';
import type { DuelFace } from './duelFaces';

export interface DuelPlate {
  name: string;
  face: DuelFace;
  color: string;
  score: number;
  /** It is their turn. */
  moves: boolean;
  spoken: string;
  pattern?: SeatPattern;
  /** Sits on the face, in place of the seat's shape. */
  badge?: ReactNode;
}

/** The two who play, each with their score. */
export function DuelPlates({ players }: { players: readonly DuelPlate[] }) {
  const playing = players.some(({ moves }) => moves);
  return (
    <View style={styles.players}>
      {players.map(({ name, face, color, score, moves, spoken, pattern, badge }, seat) => (
        <View
          key={seat}
          accessible
          accessibilityLabel={spoken}
          style={[styles.player, moves && { borderColor: color, backgroundColor: alpha(color, 0.22) }, playing && !moves && styles.waiting]}
        >
          <View>
            <GameAvatar {...face} size={40} color={color} pattern={pattern} active={moves} />
            {badge && <View style={styles.badge}>{badge}</View>}
          </View>
          <Text {...fitWords(name)} style={styles.name}>
            {name}
          </Text>
          <Text {...dense} style={styles.score}>
            {score}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  players: { flexDirection: 'row', gap: 10, paddingHorizontal: 14, paddingTop: 6, width: '100%', maxWidth: 508, alignSelf: 'center' },
  player: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 56,
    paddingLeft: 8,
    paddingRight: 12,
    borderRadius: radius.lg,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  waiting: { opacity: 0.72 },
  badge: { position: 'absolute', right: -6, bottom: -4, padding: 1, borderRadius: 11, backgroundColor: C.white },
  name: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15, lineHeight: 18, color: C.white },
  score: { fontFamily: F.display, fontSize: 22, color: C.white },
});
