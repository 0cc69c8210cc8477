/*
 * Shows the category tiles in a rail, ordered by the reader's lane weights, and scrolls the chosen
 * one towards the middle. Each tile records its x position when it is laid out, and an effect
 * reads that position whenever the choice or the window width changes. The choice itself belongs
 * to the caller, which gets an id, or null when the chosen tile is tapped again.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentRef, memo, useEffect, useRef } from 'react';
import { Pressable, type ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { BuzzIcon, categoryIcon } from '@/art/BuzzIcon';
import { rankBuzzCats } from '@/home/tabs/lanes';
import { ensurePersonalisedRecs } from '@/core/people/personalisedRecs';
import { useLaneWeights } from '@/home/tabs/useLaneWeights';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { useBuzzWarm } from '../buzzWarm';
import { ICON_CATS } from './boardChoices';
import { ORANGE } from './boardColors';

const TILE = 74;
const MARGIN = 16;

interface IconCatRowProps {
  /** Null while all of them are shown. */
  category: string | null;
  onPick: (id: string | null) => void;
}

/** The shelves of Buzz, what the reader cares about first. */
export const IconCatRow = memo(function IconCatRow({ category, onPick }: IconCatRowProps) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { width } = useWindowDimensions();
  const weights = useLaneWeights();
  // The empty list makes this run once on mount; `ensurePersonalisedRecs` is passed directly, so
  // whatever it returns is what React takes as the cleanup.
  useEffect(ensurePersonalisedRecs, []);

  const rail = useRef<ComponentRef<typeof ScrollView>>(null);
  // Positions by category id, with null as a valid key for a tile that stands for everything. They
  // sit in a ref because recording a layout should not cause another render.
  const places = useRef(new Map<string | null, number>());
  useEffect(() => {
    const x = places.current.get(category);
    // Centres the tile without scrolling past the start. In a window 390 wide the space to its
    // left is (390 - 74) / 2 = 158, so a tile at x = 400 scrolls to 242, while one at x = 100
    // gives -58 and stays at 0. A tile with no recorded position leaves the rail where it is.
    if (x !== undefined) rail.current?.scrollTo({ x: Math.max(0, x - Math.max(MARGIN, (width - TILE) / 2)), animated: true });
  }, [category, width]);

  return (
    <HRail scrollRef={rail} outerStyle={styles.outer} style={styles.rail}>
      {rankBuzzCats(ICON_CATS, weights).map(({ id, label, colors }) => {
        // Keys use the label because an id may be null, so labels must be unique.
        const on = id === category;
        return (
          <Pressable
            key={label}
            role="button"
            aria-label={on ? `${label}, selected` : label}
            aria-selected={on}
            aria-pressed={on}
            onLayout={({ nativeEvent: { layout } }) => places.current.set(id, layout.x)}
            onPress={() => {
              haptic.tick();
              // Tapping the chosen tile clears the choice.
              onPick(on ? null : id);
            }}
            style={styles.tile}
          >
            <View style={[styles.ring, on && styles.ringOn]}>
              <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.face}>
                <BuzzIcon name={categoryIcon(id ?? undefined)} size={32} ink={colors[1]} />
              </LinearGradient>
            </View>
            <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={[styles.label, on && { fontFamily: F.black, color: warm.hotInk }]}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </HRail>
  );
});

/**
 * The ring's border is there but transparent when a tile is off, so choosing it changes the colour
 * and scale without moving its neighbours.
 */
const useStyles = makeStyles((c) => ({
  outer: { marginHorizontal: -MARGIN },
  rail: { paddingHorizontal: MARGIN - 8, paddingVertical: 12 },
  tile: { width: TILE, alignItems: 'center', gap: 6 },
  ring: { padding: 3, borderRadius: radius.lg + 2, borderWidth: 2.5, borderColor: 'transparent' },
  ringOn: { borderColor: ORANGE, transform: [{ scale: 1.05 }] },
  face: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
  label: { textAlign: 'center', fontFamily: F.bold, fontSize: 12, lineHeight: 15, color: c.textBody },
}));
