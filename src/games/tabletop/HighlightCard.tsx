/*
 * Sets an emoji, two lines of text and a value side by side in one row. The text column takes the
 * room that is left, and the value keeps its width.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { G } from '@/games/rooms/lobby/gameLook';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';

interface HighlightCardProps {
  /** An emoji. */
  icon: string;
  title: string;
  who: string;
  /**
   * Has no limit of one line and does not shrink, so it should stay short: a long value takes its
   * room from title and who.
   */
  value: string;
}

/** One moment of the match, and whose it was. */
export function HighlightCard({ icon, title, who, value }: HighlightCardProps) {
  return (
    <View style={styles.card}>
      <Emoji e={icon} size={24} />
      <View style={styles.words}>
        <Text numberOfLines={1} {...dense} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} {...dense} style={styles.who}>
          {who}
        </Text>
      </View>
      <Text {...dense} style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

/**
 * Both card and words need minWidth 0 beside flex 1. Without it, long names could widen the column
 * instead of being cut to one line.
 */
const styles = StyleSheet.create({
  card: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10, paddingVertical: 6, borderRadius: 14, backgroundColor: 'rgba(255,255,255,0.1)' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 13, lineHeight: 17, color: G.text },
  who: { fontFamily: F.semi, fontSize: 12, lineHeight: 15, color: G.muted },
  value: { flexShrink: 0, fontFamily: F.black, fontSize: 15, color: G.cyan },
});
