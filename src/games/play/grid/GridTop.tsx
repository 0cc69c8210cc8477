/*
 * Draws the top of a games grid: a row with the back button, a kicker and a count, then the title,
 * the description and whatever children the caller adds. The back button goes through
 * `goBackToPlay`, so it works for someone who has no earlier screen to return to.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { IconChevronLeft } from '@/art/glyphs';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { goBackToPlay } from './goBackToPlay';
import { GRID_SIDE } from './gridRows';

interface GridTopProps {
  kicker?: string;
  title: string;
  desc?: string;
  /**
   * Left out, no count is shown. Zero is a count like any other and reads "0 games", which is why
   * the check is against undefined; one reads "1 game".
   */
  count?: number;
  children?: ReactNode;
}

/** What a grid of games is about, and the way back. */
export function GridTop({ kicker, title, desc, count, children }: GridTopProps) {
  const styles = useStyles();
  // The kicker's text is drawn even when there is no kicker, because its `flex: 1` fills the
  // middle of the row and keeps the count at the right edge.
  return (
    <View style={styles.top}>
      <View style={styles.row}>
        <PressScale accessibilityLabel="Back" onPress={goBackToPlay} style={styles.back}>
          <IconChevronLeft size={24} />
        </PressScale>
        <Text {...fitOne(0.7, 1)} style={styles.kicker}>
          {kicker}
        </Text>
        {count !== undefined && (
          <Text {...dense} style={styles.count}>
            {count} {count === 1 ? 'game' : 'games'}
          </Text>
        )}
      </View>
      <Text {...fitLines(2)} role="heading" style={styles.title}>
        {title}
      </Text>
      {desc && (
        <Text {...dense} style={styles.desc}>
          {desc}
        </Text>
      )}
      {children}
    </View>
  );
}

/**
 * The block has the same limit of 900 and the same side padding as the grid's headings and rows,
 * so their edges meet. The count is a text with its own background, and hiding the overflow makes
 * iOS clip that background to the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  top: { width: '100%', maxWidth: 900, alignSelf: 'center', paddingHorizontal: GRID_SIDE, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 10 },
  back: { width: minTouch, height: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: minTouch / 2, backgroundColor: c.surface },
  kicker: { ...typo.overline, flex: 1, letterSpacing: 0.4, color: c.textMuted },
  count: {
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: radius.pill,
    fontFamily: F.heavy,
    fontSize: 13,
    lineHeight: 18,
    color: c.onYellowSoft,
    backgroundColor: c.yellowSoft,
  },
  title: { fontFamily: F.display, fontSize: 30, lineHeight: 34, letterSpacing: -0.9, color: c.text },
  desc: { marginTop: 4, fontFamily: F.medium, fontSize: 15, lineHeight: 21, color: c.textMuted },
}));
