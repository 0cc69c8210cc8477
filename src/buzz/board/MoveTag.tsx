/*
 * Shows a page's change as a small coloured pill, with an arrow for up or down and none for flat.
 * `movePill` turns the number into a direction, a text and a spoken label, and this component adds
 * only the colours and the icon.
 */
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { useBuzzWarm } from '../buzzWarm';
import { movePill } from './trendText';

interface MoveTagProps {
  /** Against the day before; nothing is shown where that isn't known. */
  pct: number | null | undefined;
  /**
   * Gives a larger arrow and adds "today" to the text, except when the direction is flat.
   */
  big?: boolean;
}

/** How a page does today. */
export function MoveTag({ pct, big = false }: MoveTagProps) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { textMuted } = useColors();
  const pill = movePill(pct);
  if (!pill) return null;
  const { dir, a11y } = pill;
  // Drops the first word and the space after it, since the arrow is drawn as an icon: "x 12%"
  // would become "12%". A text without a space stays whole.
  const text = pill.text.replace(/^\S+\s+/, '');
  // Each direction that `movePill` can return needs an entry here, as the cast hides a missing one
  // from the compiler.
  const [ink, fill] = { up: [warm.upInk, warm.upBg], down: [warm.downInk, warm.downBg], flat: [textMuted, warm.flatBg] }[dir] as [string, string];
  return (
    <View accessible aria-label={a11y} style={[styles.pill, big && styles.big, { backgroundColor: fill }]}>
      {dir !== 'flat' && <BuzzIcon name={`arrow-${dir}`} size={big ? 13 : 11} color={ink} />}
      <Text maxFontSizeMultiplier={1.3} style={[styles.text, { color: ink }]}>
        {big && dir !== 'flat' ? `${text} today` : text}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  pill: { minHeight: 26, flexDirection: 'row', alignItems: 'center', gap: 2, paddingHorizontal: 8, borderRadius: radius.pill },
  big: { minHeight: 24, alignSelf: 'flex-start' },
  text: { fontFamily: F.black, fontSize: 12 },
}));
