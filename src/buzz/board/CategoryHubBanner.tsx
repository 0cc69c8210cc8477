/*
 * Shows the coloured front of one category, with its title, its tagline and a rail of chips that
 * narrow it down. The look and the chips come from the spec found for `category`, while the chosen
 * chip and the item count come from the caller. A tap on a chip only reports its id through
 * `onPickSubFilter`; the highlight moves once the caller passes the new `subFilter` back.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { BuzzIcon, categoryIcon } from '@/art/BuzzIcon';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { C, F, radius, typo } from '@/ui/tokens';
import { ORANGE } from './boardColors';
import { getCategorySpec } from './categorySpecs';
import { kCount } from './kCount';

interface CategoryHubBannerProps {
  category: string;
  /**
   * An empty string counts as 'all'.
   */
  subFilter: string;
  onPickSubFilter: (id: string) => void;
  /**
   * The count pill is left out for undefined, null, zero and negative numbers.
   */
  totalItems?: number | null;
}

/** The front of a category, with the ways to narrow it down. */
export const CategoryHubBanner = memo(function CategoryHubBanner({ category, subFilter, onPickSubFilter, totalItems }: CategoryHubBannerProps) {
  // This hook has to stay above the early return below, since React needs the same hooks to run on
  // every render, also when a category has no spec.
  const styles = useStyles();
  const spec = getCategorySpec(category);
  // A category without a spec draws nothing at all, so the caller needs no check of its own.
  if (!spec) return null;
  return (
    <LinearGradient colors={spec.colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.card}>
      <View style={styles.top}>
        <View style={styles.pill}>
          <BuzzIcon name={categoryIcon(spec.id)} size={16} ink={spec.colors[1]} />
          <Text maxFontSizeMultiplier={1.3} style={styles.kicker}>
            CATEGORY HUB
          </Text>
        </View>
        {!!totalItems && totalItems > 0 && (
          <View style={styles.pill}>
            <BuzzIcon name="flame" size={14} color={ORANGE} />
            <Text maxFontSizeMultiplier={1.3} style={styles.count}>
              {kCount(totalItems)} buzzing
            </Text>
          </View>
        )}
      </View>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {spec.title}
      </Text>
      <Text numberOfLines={2} style={styles.tagline}>
        {spec.tagline}
      </Text>
      <HRail outerStyle={styles.outer} style={styles.rail}>
        {spec.subFilters.map(({ id, label }) => {
          // With `subFilter` empty, the chip whose id is 'all' lights up; with an id that is in no
          // chip, none does.
          const on = id === (subFilter || 'all');
          return (
            <Pressable
              key={id}
              role="button"
              aria-label={label}
              aria-selected={on}
              aria-pressed={on}
              hitSlop={5}
              onPress={() => {
                haptic.tick();
                // The id is reported even when its chip is already on, so a second tap does not
                // clear the filter.
                onPickSubFilter(id);
              }}
              style={[styles.chip, on && styles.chipOn]}
            >
              <Text maxFontSizeMultiplier={1.3} style={[styles.chipText, on && styles.chipTextOn]}>
                {label}
              </Text>
            </Pressable>
          );
        })}
      </HRail>
    </LinearGradient>
  );
});

/**
 * The rail's margin of -16 cancels the card's padding of 16 so that chips scroll to the card's
 * edges, and its own padding of 16 lines the first chip up with the title. Change these three
 * together.
 */
const useStyles = makeStyles(() => ({
  card: { gap: 4, padding: 16, overflow: 'hidden', borderRadius: radius.xl },
  top: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8, marginBottom: 8 },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 10, paddingVertical: 5, borderRadius: radius.pill, backgroundColor: 'rgba(0,0,0,0.32)' },
  kicker: { ...typo.overline, color: C.white },
  count: { fontFamily: F.heavy, fontSize: 12, color: C.white },
  title: { fontFamily: F.display, fontSize: 26, lineHeight: 32, letterSpacing: -0.6, color: C.white },
  tagline: { fontFamily: F.semi, fontSize: 15, lineHeight: 20, color: C.white },
  outer: { marginHorizontal: -16, marginTop: 10 },
  rail: { gap: 8, paddingHorizontal: 16 },
  chip: { minHeight: 38, justifyContent: 'center', paddingHorizontal: 14, borderRadius: radius.pill, borderWidth: 1, borderColor: 'rgba(255,255,255,0.4)', backgroundColor: 'rgba(0,0,0,0.28)' },
  chipOn: { borderColor: C.white, backgroundColor: C.white },
  chipText: { fontFamily: F.heavy, fontSize: 14, color: C.white },
  chipTextOn: { color: C.ink },
}));
