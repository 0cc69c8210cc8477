import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { fmtScore } from '@/games/results/fmtScore';
import { ScorePop } from '@/motion/ScorePop';
import { useSquash } from '@/motion/useSquash';
import { Avatar } from '@/ui/Avatar';
import { fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import type { LobbyPlayer } from '../lobby/lobbyRules';
import { P } from './stageLook';

interface ScoresProps {
  players: readonly { id: string; name: string; score: number }[];
  /** Their faces. */
  seats: readonly LobbyPlayer[];
  me: string;
}

const EDGE = 12;
const GAP = 6;
/** So many fit beside each other; for more the row scrolls. */
const IN_SIGHT = 4;
/** "You" takes less than its share. */
const MINE = 66;

/** Who has what so far: one's own score first, each beside its owner. */
export function Scores({ players, seats, me }: ScoresProps) {
  const { width } = useWindowDimensions();
  const seen = Math.min(players.length, IN_SIGHT);
  const room = width - 2 * EDGE - (seen - 1) * GAP;
  const maxWidth = seen > 1 && players.some(({ id }) => id === me) ? (room - MINE) / (seen - 1) : room / seen;
  const mineFirst = [...players].sort((a, b) => Number(b.id === me) - Number(a.id === me));
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      aria-label="Scoreboard"
      style={styles.strip}
      contentContainerStyle={styles.row}
      keyboardShouldPersistTaps="handled"
    >
      {mineFirst.map(({ id, name, score }) => {
        const seat = seats.find((one) => one.id === id);
        return <ScoreChip key={id} maxWidth={maxWidth} name={name} photo={seat?.photo} score={score} mine={id === me} away={id !== me && seat?.online === false} />;
      })}
    </ScrollView>
  );
}

interface ScoreChipProps {
  maxWidth: number;
  name: string;
  photo?: string | null;
  score: number;
  mine: boolean;
  /** Their phone is silent. */
  away: boolean;
}

const ScoreChip = memo(function ScoreChip({ maxWidth, name, photo, score, mine, away }: ScoreChipProps) {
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
    <Animated.View accessible accessibilityLabel={`${mine ? 'You' : name}: ${score} points${away ? ', offline' : ''}`} style={[styles.chip, { maxWidth }, mine && styles.mine, away && styles.away, style]}>
      <Avatar seed={name} url={photo} size={24} />
      <View style={styles.words}>
        <Text {...fitOne()} style={styles.name}>
          {mine ? 'You' : name}
        </Text>
        <Text {...fitOne(0.7)} style={styles.score}>
          {fmtScore(score)}
        </Text>
      </View>
      <ScorePop trigger={gain.n} text={`+${gain.by}`} size={16} rise={34} style={styles.pop} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  row: { gap: GAP, paddingHorizontal: EDGE, paddingVertical: 4 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 34,
    paddingLeft: 4,
    paddingRight: 8,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: P.line,
    backgroundColor: 'rgba(10,14,26,0.6)',
  },
  mine: { borderColor: P.accent },
  away: { opacity: 0.45 },
  words: { flexShrink: 1 },
  name: { fontFamily: F.heavy, fontSize: 12, lineHeight: 14, color: '#FFFFFF' },
  score: { fontFamily: F.black, fontSize: 13, lineHeight: 15, fontVariant: ['tabular-nums'], color: '#FFC93C' },
  pop: { top: -6, right: 4, alignSelf: 'auto' },
});
