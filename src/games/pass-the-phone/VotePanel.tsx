/*
 * Shows two sides to tap, with their vote counts and shares. The parent keeps the count: a tap
 * only calls onVote, and new votes come back as props. Until locked is set the halves accept any
 * number of taps, so a group can vote on one phone. Locking stops the taps and crowns the side
 * that leads.
 */
import { StyleSheet, Text, View } from 'react-native';
import { fitLines } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';

interface VotePanelProps {
  sides: readonly [string, string];
  votes: readonly [number, number];
  onVote: (side: 0 | 1) => void;
  locked: boolean;
}

const SIDES = [0, 1] as const;
const COLORS = [C.blue, C.pink] as const;

/** Would you rather: everybody taps their side. */
export function VotePanel({ sides, votes, onVote, locked }: VotePanelProps) {
  const total = votes[0] + votes[1];
  // Null on a tie, also at 0 to 0, so neither side gets the crown.
  const leader = votes[0] === votes[1] ? null : votes[0] > votes[1] ? 0 : 1;
  // With votes 3 and 1 the shares read 75% and 25%. They appear only when total is above zero,
  // which avoids 0 / 0. Each is rounded by itself, so 1 and 7 votes read 13% and 88%.
  return (
    <View style={styles.panel}>
      {SIDES.map((side) => (
        <PressScale
          key={side}
          disabled={locked}
          accessibilityLabel={`Vote ${sides[side]}. ${votes[side]} votes`}
          onPress={() => onVote(side)}
          style={[styles.half, { backgroundColor: COLORS[side] }]}
        >
          {locked && leader === side && <Text style={styles.crown}>👑</Text>}
          <Text {...fitLines(4, 0.65)} style={styles.text}>
            {sides[side]}
          </Text>
          <Text style={styles.count}>{votes[side]}</Text>
          {total > 0 && <Text style={styles.share}>{Math.round((votes[side] / total) * 100)}%</Text>}
        </PressScale>
      ))}
      <View style={styles.or}>
        <Text style={styles.orText}>OR</Text>
      </View>
    </View>
  );
}

/**
 * The negative margin is half of the badge's 40, which centres it on the 50% point. It lies over
 * both halves and lets touches through, so a tap on it still counts as a vote.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, flexDirection: 'row', gap: 6, marginTop: 8 },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 10, borderRadius: 18 },
  crown: { fontSize: 24 },
  text: { fontFamily: F.display, fontSize: 18, lineHeight: 23, textAlign: 'center', color: C.ink },
  count: { fontFamily: F.display, fontSize: 26, color: C.ink },
  share: { fontFamily: F.heavy, fontSize: 14, color: C.ink },
  or: { position: 'absolute', top: '50%', left: '50%', width: 40, height: 40, margin: -20, alignItems: 'center', justifyContent: 'center', borderRadius: 20, backgroundColor: C.ink, pointerEvents: 'none' },
  orText: { fontFamily: F.black, fontSize: 13, color: C.white },
});
