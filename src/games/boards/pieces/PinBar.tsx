/*
 * Draws a dock under a board: the children come first, then a card with the avatar, the rank, a
 * sentence and a bar. The card needs a line or a rank other than 0; without either, the dock holds
 * the children alone. A caller can therefore swap the card for a row of its own.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { BODY_MAX_SCALE, dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { Bar } from '../engage/Bar';
import { MEDAL } from '../gameBoard';

/**
 * Keeps a sliver of the bar in sight at the very start: a progress of 0 is drawn as 0.04, while
 * 0.5 stays 0.5.
 */
const LEAST_FILL = 0.04;

interface PinBarProps {
  children?: ReactNode;
  line?: string | null;
  /**
   * Null, undefined and 0 all count as no rank: the number is left out, on screen and in the
   * spoken text.
   */
  rank?: number | null;
  avatar?: ReactNode;
  /** How close the next place is, from 0 to 1. */
  progress?: number | null;
}

/** One's own standing, always in sight beneath a board. */
export function PinBar({ children, line, rank, avatar, progress }: PinBarProps) {
  const styles = useStyles();
  const { primary } = useColors();
  // The larger of this inset and 8 is taken, plus 8: an inset of 34 pads 42, and none pads 16.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.dock, { paddingBottom: Math.max(bottom, 8) + 8 }]}>
      {children}
      {(!!line || !!rank) && (
        <View {...spokenAsOne(`Your rank${rank ? ` ${rank}` : ''}. ${line ?? ''}`)} style={styles.card}>
          <View style={styles.row}>
            {avatar}
            {!!rank && (
              <Text {...dense} style={styles.rank}>
                #{rank}
              </Text>
            )}
            <Text numberOfLines={2} maxFontSizeMultiplier={BODY_MAX_SCALE} style={styles.line}>
              {line}
            </Text>
          </View>
          {typeof progress === 'number' && <Bar value={Math.max(LEAST_FILL, progress)} color={progress >= 1 ? MEDAL[1] : primary} />}
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  dock: { gap: 8, paddingTop: 10, paddingHorizontal: 16, borderTopWidth: 1, borderColor: c.border, backgroundColor: c.elevated },
  card: { gap: 8, paddingHorizontal: 12, paddingVertical: 10, borderRadius: radius.md, backgroundColor: c.yellowSoft },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rank: { fontFamily: F.display, fontSize: 22, lineHeight: 28, letterSpacing: -0.4, color: c.onYellowSoft },
  line: { flex: 1, fontFamily: F.bold, fontSize: 14, lineHeight: 19, color: c.text },
}));
