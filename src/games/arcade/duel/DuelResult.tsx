import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import type { HeroRank } from '../../results/heroRanks';
import type { ResultShare } from '../../results/resultRecord';
import { ResultScreen } from '../../results/ResultScreen';
import type { ResultActionsProps } from '../../results/ResultActions';
import type { DuelFace } from './duelFaces';

interface DuelPlayer {
  name: string;
  face: DuelFace;
  score: string;
}

interface DuelResultProps {
  /** In the catalogue. */
  gameId: string;
  emoji: string;
  accent: string;
  kicker: string;
  players: readonly [DuelPlayer, DuelPlayer];
  winner: 0 | 1 | 'draw';
  /** Who holds the phone; null when both do. */
  seat: 0 | 1 | null;
  headline: string;
  sub?: string;
  actions: ResultActionsProps;
  /** The last board, to look back at. */
  board: ReactNode;
}

/** How a game of two ended on one phone. */
export function DuelResult({ gameId, emoji, accent, kicker, players, winner, seat, headline, sub, actions, board }: DuelResultProps) {
  const order = winner === 1 ? ([1, 0] as const) : ([0, 1] as const);
  const ranks = order.map((player, i): HeroRank => {
    const { name, face, score } = players[player];
    const me = player === seat;
    return { id: face.id, rank: winner === 'draw' ? 1 : i + 1, name: me ? 'You' : name, score, me, avatar: face.photo, mascot: face.mascot };
  });
  const mine = ranks.find(({ me }) => me);
  const share: ResultShare = {
    gameId,
    emoji,
    accent,
    headline,
    scoreLabel: 'score',
    players: 2,
    ...(mine && { rank: mine.rank }),
    tied: winner === 'draw',
    podium: ranks.map(({ name, rank, score, me, avatar, mascot }) => ({ name, rank, score, me, avatar, mascot })),
  };
  const lost = mine !== undefined && mine.rank > 1;
  return (
    <ResultScreen
      hero={{
        share,
        accent,
        kicker,
        big: winner === 'draw' ? 'DRAW' : winner === seat ? 'YOU WIN' : `${players[winner].face.bot ? 'Bot' : players[winner].name} wins`,
        outcome: winner === 'draw' ? 'draw' : lost ? 'lose' : 'win',
        headline,
        sub,
        emoji,
        ranks,
      }}
      actions={{ social: seat !== null, ...actions }}
      recap={
        <View style={styles.recap}>
          <Text role="heading" style={styles.title}>
            The last board
          </Text>
          {board}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  recap: { alignItems: 'center', gap: 14 },
  title: { fontFamily: F.display, fontSize: 18, lineHeight: 24, color: '#FFFFFF' },
});
