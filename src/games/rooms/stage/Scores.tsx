import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import Animated from 'react-native-reanimated';
import { fmtScore } from '@/games/results/fmtScore';
import { ScorePop } from '@/motion/ScorePop';
import { useSquash } from '@/motion/useSquash';
import { Avatar } from '@/ui/Avatar';
import { F, radius } from '@/ui/tokens';
import type { LobbyPlayer } from '../lobby/lobbyRules';
import { P } from './stageLook';

interface ScoresProps {
  players: readonly { id: string; name: string; score: number }[];
  /** Their faces. */
  seats: readonly LobbyPlayer[];
  me: string;
}

/** Who has what so far: each score beside its owner. */
export function Scores({ players, seats, me }: ScoresProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      aria-label="Scoreboard"
      style={styles.strip}
      contentContainerStyle={styles.row}
      keyboardShouldPersistTaps="handled"
    >
      {players.map(({ id, name, score }) => (
        <ScoreChip key={id} name={name} photo={seats.find((seat) => seat.id === id)?.photo} score={score} mine={id === me} />
      ))}
    </ScrollView>
  );
}

interface ScoreChipProps {
  name: string;
  photo?: string | null;
  score: number;
  mine: boolean;
}

const ScoreChip = memo(function ScoreChip({ name, photo, score, mine }: ScoreChipProps) {
  const { style, nudge } = useSquash();
  const before = useRef(score);
  const [gain, setGain] = useState({ n: 0, by: 0 });
  useEffect(() => {
    const by = score - before.current;
    before.current = score;
    if (by <= 0) return;
    nudge(1.18);
    setGain(({ n }) => ({ n: n + 1, by }));
  }, [score, nudge]);
  return (
    <Animated.View accessible accessibilityLabel={`${mine ? 'You' : name}: ${score} points`} style={[styles.chip, mine && styles.mine, style]}>
      <Avatar seed={name} url={photo} size={24} />
      <Text numberOfLines={1} style={styles.name}>
        {mine ? 'You' : name}
      </Text>
      <Text style={styles.score}>{fmtScore(score)}</Text>
      <ScorePop trigger={gain.n} text={`+${gain.by}`} size={16} rise={34} style={styles.pop} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  row: { gap: 6, paddingHorizontal: 12, paddingVertical: 4 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 34,
    paddingLeft: 4,
    paddingRight: 11,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: P.line,
    backgroundColor: 'rgba(10,14,26,0.6)',
  },
  mine: { borderColor: P.accent },
  name: { maxWidth: 92, fontFamily: F.heavy, fontSize: 13, color: '#FFFFFF' },
  score: { fontFamily: F.black, fontSize: 14, fontVariant: ['tabular-nums'], color: '#FFC93C' },
  pop: { top: -6, right: 4, alignSelf: 'auto' },
});
