/*
 * Keeps a back and a menu button over the hero and fades in a solid bar with picture, name and
 * follow pill as the page scrolls. Scroll position and hero height are shared values, so the fades
 * run without rendering again, while the `collapsed` prop switches whether the middle part can be
 * touched. The bar, the circles and the middle part end their fades at the same scroll position,
 * the hero's height less the bar's. The parent sets `collapsed` and has to keep it in step with
 * that position.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { IconChevronLeft } from '@/art/icons';
import { fitOne } from '@/ui/fitText';
import { outOfReach } from '@/ui/layers/outOfReach';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, slopFor } from '@/ui/tokens';
import { ESPRESSO, ORANGE } from '../../board/boardColors';
import { BuzzArt } from '../../BuzzArt';
import type { BuzzEntityPage } from '../../buzzEntityPage';
import { CIRCLE } from './BackCircle';
import { followLabel } from './followLabel';

/** The bar's height below the status bar. */
export const TOP_H = 56;

const PILL_H = 36;

interface StickyHeaderProps {
  d: BuzzEntityPage;
  top: number;
  /** How far the page's header has moved up. */
  scrollY: SharedValue<number>;
  /**
   * A shared value, so a hero that changes height moves the end of the fades without a render.
   */
  heroH: SharedValue<number>;
  /** The hero has almost left: the bar says whose page it is. */
  collapsed: boolean;
  following: boolean;
  onFollow: () => void;
  onBack: () => void;
  onMenu: () => void;
}

/**
 * Maps a position to 0 at `from` and 1 at `to`, and holds it within those limits outside them:
 * ramp(255, 210, 300) is 0.5. The worklet mark is needed because the animated styles call it on
 * the UI thread. `to` must be greater than `from`, or the division breaks down.
 */
const ramp = (at: number, from: number, to: number): number => {
  'worklet';
  return Math.min(1, Math.max(0, (at - from) / (to - from)));
};

/** Buttons over the hero, which turn into a bar as it scrolls away. */
export const StickyHeaderImpl = memo(function StickyHeaderImpl(props: StickyHeaderProps) {
  const { d, top, scrollY, heroH, collapsed, following, onFollow, onBack, onMenu } = props;
  const { entity } = d;
  // Includes the status bar's inset: a top of 44 makes a bar of 100.
  const barH = top + TOP_H;

  // Darkens just the strip behind the status bar, over the first 60 points of scroll and whatever
  // the hero's height.
  const scrim = useAnimatedStyle(() => ({ opacity: ramp(scrollY.get(), 0, 60) }));
  const bar = useAnimatedStyle(() => {
    // With a hero of 400 and a bar of 100 the end is 300, and the bar fades in from 210 to 300.
    // The floor of 1 keeps the end positive while the hero is shorter than the bar.
    const end = Math.max(1, heroH.get() - barH);
    return { opacity: ramp(scrollY.get(), end - 90, end) };
  });
  const circle = useAnimatedStyle(() => {
    const end = Math.max(1, heroH.get() - barH);
    // The circles fade out as the bar fades in, from 0.35 to 0, and stand at 0.175 halfway. Fixed
    // decimals keep very small numbers out of exponent notation inside the colour string.
    const alpha = 0.35 * (1 - ramp(scrollY.get(), end - 90, end));
    return { backgroundColor: `rgba(0,0,0,${alpha.toFixed(3)})` };
  });
  const info = useAnimatedStyle(() => {
    const end = Math.max(1, heroH.get() - barH);
    // Starts 50 points after the bar does, so the name appears on ground that is already more than
    // half opaque. It rises 8 points into place meanwhile.
    const t = ramp(scrollY.get(), end - 40, end);
    return { opacity: t, transform: [{ translateY: (1 - t) * 8 }] };
  });

  // An element at zero opacity can still catch touches, so the middle part also turns off its
  // pointer events until collapsed.
  return (
    <View style={[styles.layer, { height: barH }]}>
      <Animated.View style={[styles.ground, { height: top }, scrim]} />
      <Animated.View style={[styles.ground, { height: barH }, bar]} />
      <View style={[styles.row, { marginTop: top }]}>
        <PressScale aria-label="Back" hitSlop={10} onPress={onBack}>
          <Animated.View style={[styles.circle, circle]}>
            <IconChevronLeft size={22} color={C.white} />
          </Animated.View>
        </PressScale>
        <Animated.View {...outOfReach(!collapsed)} style={[styles.info, { pointerEvents: collapsed ? 'auto' : 'none' }, info]}>
          <BuzzArt e={entity} size={32} />
          <Text {...fitOne(0.85)} style={styles.name}>
            {entity.name}
          </Text>
          <PressScale
            aria-label={followLabel(entity.name, following)}
            aria-selected={following}
            hitSlop={slopFor(PILL_H)}
            onPress={onFollow}
            style={[styles.pill, following && styles.pillOn]}
          >
            <Icon name={following ? 'check' : 'plus'} size={14} color={following ? C.white : ESPRESSO} />
            <Text {...fitOne()} style={[styles.pillText, following && styles.pillTextOn]}>
              {following ? 'Following' : 'Follow'}
            </Text>
          </PressScale>
        </Animated.View>
        <PressScale aria-label={`More for ${entity.name}`} hitSlop={10} onPress={onMenu}>
          <Animated.View style={[styles.circle, circle]}>
            <Icon name="more" size={20} color={C.white} />
          </Animated.View>
        </PressScale>
      </View>
    </View>
  );
});

/**
 * The layer and the row let touches between the buttons through to the page, and the two grounds
 * never catch any.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'box-none' },
  ground: { position: 'absolute', top: 0, right: 0, left: 0, backgroundColor: ESPRESSO, pointerEvents: 'none' },
  row: { height: TOP_H, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, pointerEvents: 'box-none' },
  circle: { width: CIRCLE, height: CIRCLE, alignItems: 'center', justifyContent: 'center', borderRadius: CIRCLE / 2 },
  info: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, minWidth: 0, fontFamily: F.black, fontSize: 16, color: C.white },
  pill: {
    minHeight: PILL_H,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: ORANGE,
    backgroundColor: ORANGE,
  },
  pillOn: { borderColor: 'rgba(255,255,255,0.45)', backgroundColor: 'rgba(255,255,255,0.12)' },
  pillText: { fontFamily: F.heavy, fontSize: 13, color: ESPRESSO },
  pillTextOn: { color: C.white },
});
