/*
 * Draws the heading above a group of Buzz pages: a title, then an optional badge for the source of
 * the group, then an optional hint at the far right. The source goes through sourceLabel, and the
 * result decides between the red live look with a dot and the quiet look with an icon. Badge and
 * hint don't depend on each other, so a heading may have both, one or neither.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon, buzzIconFor } from '@/art/BuzzIcon';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { sourceLabel } from '../buzzLabels';
import type { SectionSource } from '../buzzSections';

interface BuzzSectionHeadProps {
  title: string;
  source?: SectionSource;
  hint?: string;
}

/** The title of a stretch of Buzz, and why it is there. */
export const BuzzSectionHead = memo(function BuzzSectionHead({ title, source, hint }: BuzzSectionHeadProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  // Stays undefined without a source, and then the whole badge is left out.
  const badge = source && sourceLabel(source);
  // A live badge gets the dot instead of an icon, so none is looked up for it. If buzzIconFor
  // finds nothing for the emoji, the badge still shows its label alone.
  const icon = badge && !badge.live && buzzIconFor(badge.emoji);
  return (
    <View accessibilityRole="header" style={styles.head}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {badge && (
        <View accessible aria-label={badge.label} style={[styles.badge, badge.live && styles.live]}>
          {badge.live && <View style={styles.dot} />}
          {icon && <BuzzIcon name={icon} size={12} color={textMuted} />}
          <Text style={[styles.label, badge.live && styles.liveText]}>{badge.label}</Text>
        </View>
      )}
      {hint && (
        <Text numberOfLines={1} style={styles.hint}>
          {hint}
        </Text>
      )}
    </View>
  );
});

/**
 * The title may shrink and the hint may not, so a long title is cut off before the hint loses
 * room.
 */
const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...typo.title3, flexShrink: 1, color: c.text },
  badge: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8, paddingVertical: 3, borderRadius: radius.pill, backgroundColor: c.surface2 },
  live: { backgroundColor: c.redSoft },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: c.red },
  label: { fontFamily: F.heavy, fontSize: 12, lineHeight: 16, color: c.textMuted },
  liveText: { color: c.onDangerSoft },
  hint: { flexGrow: 1, flexShrink: 0, textAlign: 'right', fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
}));
