/*
 * Lays out all the entries of `ALL_CATEGORIES` as gradient tiles in a rail under a fixed heading,
 * and reports the id of the tapped one. The list is a module constant, so there is no loading or
 * empty state. What happens after a tap is up to the caller, as nothing here navigates or marks a
 * tile as chosen.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { BuzzIcon, categoryIcon } from '@/art/BuzzIcon';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { C, F, radius, typo } from '@/ui/tokens';
import { ALL_CATEGORIES } from './categorySpecs';

/** Every category with a front of its own. */
export const OverviewByCategoryRail = memo(function OverviewByCategoryRail({ onPickCategory }: { onPickCategory: (id: string) => void }) {
  // `onPickCategory` is the only prop, so a caller that passes the same function each time spares
  // the whole rail a render through `memo`.
  const styles = useStyles();
  // The spoken label joins title and tagline in full, so a screen reader gets the words that the
  // one-line and two-line limits may cut off on screen.
  return (
    <View style={styles.stretch}>
      <Text role="heading" style={styles.title}>
        Overview by Category
      </Text>
      <Text style={styles.sub}>Curated cultural hubs</Text>
      <HRail outerStyle={styles.outer} style={styles.rail}>
        {ALL_CATEGORIES.map(({ id, title, tagline, colors }) => (
          <PressScale key={id} role="button" aria-label={`${title}. ${tagline}`} onPress={() => onPickCategory(id)} style={styles.tile}>
            <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.face}>
              <View style={styles.top}>
                <BuzzIcon name={categoryIcon(id)} size={26} ink={colors[1]} />
                <Text maxFontSizeMultiplier={1.3} style={styles.explore}>
                  Explore
                </Text>
              </View>
              <Text numberOfLines={1} style={styles.name}>
                {title}
              </Text>
              <Text numberOfLines={2} style={styles.tagline}>
                {tagline}
              </Text>
            </LinearGradient>
          </PressScale>
        ))}
      </HRail>
    </View>
  );
});

/**
 * The tile clips its gradient to the rounded corners with hidden overflow, and "Explore" needs the
 * same because its background sits on a Text. The height of 110 is a minimum, so larger system
 * text can make a tile grow. The rail's -16 and 16 cancel out, which keeps the first tile in line
 * with the heading.
 */
const useStyles = makeStyles((c) => ({
  stretch: { paddingTop: 20 },
  title: { ...typo.title3, color: c.text },
  sub: { ...typo.caption, color: c.textMuted },
  outer: { marginHorizontal: -16 },
  rail: { gap: 10, paddingHorizontal: 16, paddingTop: 10 },
  tile: { width: 175, overflow: 'hidden', borderRadius: radius.lg },
  face: { flex: 1, minHeight: 110, padding: 12 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  explore: { overflow: 'hidden', paddingHorizontal: 9, paddingVertical: 3, borderRadius: 10, fontFamily: F.heavy, fontSize: 11, color: C.white, backgroundColor: 'rgba(0,0,0,0.3)' },
  name: { fontFamily: F.displayBold, fontSize: 16, lineHeight: 21, color: C.white },
  tagline: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: C.white },
}));
