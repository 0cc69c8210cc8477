/*
 * Holds the small marks that Buzz cards use for a page's kind, its movement and whether it is
 * followed. Shape and type sit in one static sheet, while the colours are worked out from the
 * theme at each drawing or come from the themed sheet.
 */
import { StyleSheet, Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { typeLabel } from '@/core/posts/buzzBadge';
import { makeStyles, useColors, useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { tintFor } from '../BuzzIllustration';
import type { MoveBadgeInfo } from '../buzzLabels';
import { ensureContrast, mixHex } from '../styles/buzzColors';

/** What kind of page it is, in the colour of its kind. */
export function TypePill({ type }: { type: string }) {
  const { colors, scheme } = useTheme();
  const [tint] = tintFor(type);
  // Mixes a little of the tint into the surface, with a larger share outside the light scheme. It
  // has to be ready before the text colour, which ensureContrast derives from the tint against
  // this very background.
  const backgroundColor = mixHex(colors.surface, tint, scheme === 'light' ? 0.13 : 0.19);
  return (
    <View style={[styles.pill, { backgroundColor }]}>
      <Text numberOfLines={1} style={[styles.text, { color: ensureContrast(tint, backgroundColor) }]}>
        {typeLabel(type).toUpperCase()}
      </Text>
    </View>
  );
}

/** How far a page has moved on its list; its card says it aloud. */
export function MoveBadge({ m: { dir, text } }: { m: MoveBadgeInfo }) {
  const { onGreenSoft, onOrangeSoft, textMuted } = useColors();
  // Down shares the muted colour with everything that is neither up nor new, so a fall is told by
  // its arrow alone.
  const color = dir === 'up' ? onGreenSoft : dir === 'new' ? onOrangeSoft : textMuted;
  // For up and down the icon replaces the first character of the text, which slice cuts off; other
  // texts, such as that of a new page, stay whole. The icon's name is built from dir, so these two
  // values must match the names of the arrows.
  const moved = dir === 'up' || dir === 'down';
  return (
    <View style={styles.move} {...HIDDEN_ART}>
      {moved && <BuzzIcon name={`arrow-${dir}`} size={11} color={color} />}
      <Text style={[styles.text, { color }]}>{moved ? text.slice(1) : text}</Text>
    </View>
  );
}

export function FollowingPill() {
  // The themed style follows the shared pill and overrides its padding, alignment and shrinking,
  // so this pill keeps its width when a row gets tight.
  const themed = useStyles();
  return (
    <View style={[styles.pill, themed.following]}>
      <Text style={themed.followingText}>Following</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { flexShrink: 1, alignSelf: 'flex-start', paddingHorizontal: 8, paddingVertical: 3, borderRadius: radius.pill },
  text: { fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 0.5 },
  move: { flexDirection: 'row', alignItems: 'center', gap: 1 },
});

const useStyles = makeStyles((c) => ({
  following: { flexShrink: 0, alignSelf: 'center', paddingHorizontal: 10, paddingVertical: 5, backgroundColor: c.greenSoft },
  followingText: { fontFamily: F.heavy, fontSize: 12, lineHeight: 16, color: c.onGreenSoft },
}));
