import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ThinkingDots } from '@/ui/ThinkingDots';
import type { RematchMatch } from '../roomRecords';
import { ago, vsLine } from '../roomTexts';
import { type InboxTone, useInboxTones } from './inboxTones';
import { MatchFace } from './MatchTile';
import { useMatchRematch } from './useMatchRematch';
import { useRecentMatches } from './useRecentMatches';

interface PlayAgainShelfProps {
  tone?: InboxTone;
  style?: StyleProp<ViewStyle>;
  max?: number;
}

/** Recent matches, each a tap away from its rematch. */
export function PlayAgainShelf({ tone = 'light', style, max = 3 }: PlayAgainShelfProps) {
  const calm = useCalm();
  const matches = useRecentMatches(max);
  const { head } = useInboxTones()[tone];
  if (matches.length === 0) return null;
  return (
    <Animated.View entering={calm ? undefined : FadeIn.duration(220)} style={[styles.shelf, style]}>
      <Text accessibilityRole="header" style={[styles.head, { color: head }]}>
        Play again
      </Text>
      {matches.map((m) => (
        <MatchRow key={m.id} m={m} tone={tone} />
      ))}
    </Animated.View>
  );
}

function MatchRow({ m, tone }: { m: RematchMatch; tone: InboxTone }) {
  const { card, line, ink, dim } = useInboxTones()[tone];
  const { busy, rematch } = useMatchRematch(m.id);
  return (
    <PressScale
      aria-label={`${vsLine(m)}, ${m.title}, ${ago(m.lastPlayedAt)}. Play again`}
      aria-busy={busy}
      scaleTo={0.98}
      feedback="none"
      disabled={busy}
      onPress={rematch}
      style={[styles.row, { borderColor: line, backgroundColor: card }]}
    >
      <MatchFace m={m} size={44} badge={20} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[styles.vs, { color: ink }]}>
          {vsLine(m)}
        </Text>
        <Text numberOfLines={1} style={[styles.when, { color: dim }]}>
          {m.title} · {ago(m.lastPlayedAt)}
        </Text>
      </View>
      <View style={styles.pill}>
        {busy ? <ThinkingDots color="#081216" /> : <Text style={styles.pillText}>{m.rematchCode ? 'Join' : 'Play again'}</Text>}
      </View>
    </PressScale>
  );
}

const styles = StyleSheet.create({
  shelf: { gap: 8 },
  head: { fontFamily: F.display, fontSize: 18 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 12, paddingVertical: 8, borderRadius: radius.lg, borderWidth: 1 },
  words: { flex: 1, minWidth: 0 },
  vs: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20 },
  when: { fontFamily: F.semi, fontSize: 13, lineHeight: 18 },
  pill: { minWidth: 84, minHeight: 36, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, borderRadius: radius.pill, backgroundColor: C.yellow },
  pillText: { fontFamily: F.black, fontSize: 13.5, color: '#081216' },
});
