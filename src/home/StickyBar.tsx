/*
 * Draws the bar that replaces Home's header during scrolling: a row with the avatar and logo, and
 * beneath it a second copy of the feed tabs. Everything follows from `y` and `handoff`, both owned
 * by the parent. The row fades in first, and at `handoff` the tabs appear in one step, exactly
 * where the list's own have arrived, so the change isn't seen. From then on the bar can also slide
 * away with the rest of the chrome.
 */
import { View } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { BrandLogo } from '@/art/BrandLogo';
import type { OwnProfile } from '@/core/records/profile';
import { chromeHide } from '@/nav/chrome';
import { openDrawer } from '@/nav/drawer';
import { Avatar } from '@/ui/Avatar';
import { outOfReach } from '@/ui/layers/outOfReach';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { slopFor } from '@/ui/tokens';
import { type FeedTab, FeedTabs, TABS_H } from './tabs/FeedTabsRow';
import { useCrossed } from '@/ui/useCrossed';

export const ROW_H = 52;
const STICKY_H = ROW_H + TABS_H;

interface StickyBarProps {
  me: OwnProfile | null;
  /** Where the bar sits, below the status bar. */
  top: number;
  y: SharedValue<number>;
  /** The offset at which the list's own tabs reach the place of the bar's. */
  handoff: SharedValue<number>;
  tabs: readonly FeedTab[];
  index: number;
  pos: SharedValue<number>;
  onSelect: (index: number) => void;
}

const SHOWN_AT = 90;
/**
 * The length of scroll over which the fade runs, ending at `SHOWN_AT` or at `handoff` if that
 * comes sooner.
 */
const FADE = 40;
/**
 * The bar takes touches only above this opacity, so a barely visible one doesn't block the header
 * beneath it.
 */
const TOUCHABLE = 0.15;

/** How far the bar has faded in: wholly, by the time that it takes the tabs over. */
export function barShown(y: number, handoff: number): number {
  'worklet';
  // With `handoff` at 300 the fade runs from 50 to 90; with `handoff` at 60 it runs from 20 to 60,
  // so it is complete in time.
  const end = Math.min(SHOWN_AT, handoff);
  return interpolate(y, [end - FADE, end], [0, 1], Extrapolation.CLAMP);
}

/** Takes the place of Home's top as that scrolls away. */
export function StickyBar({ me, top, y, handoff, tabs, index, pos, onSelect }: StickyBarProps) {
  const styles = useStyles();
  const miniOn = useCrossed(() => {
    'worklet';
    return barShown(y.get(), handoff.get()) > TOUCHABLE;
  });
  // Separate from `miniOn`, since the row can be touched well before the tabs have taken over.
  const tabsOn = useCrossed(() => {
    'worklet';
    return y.get() >= handoff.get();
  });

  // Before `handoff` the shift is 0 whatever `chromeHide` says. After it, a value of 1 moves the
  // bar up by its full height and 2 more.
  const bar = useAnimatedStyle(() => ({
    opacity: barShown(y.get(), handoff.get()),
    transform: [{ translateY: y.get() >= handoff.get() ? -chromeHide.get() * (STICKY_H + 2) : 0 }],
  }));
  // A strip of its own over the status bar area. It doesn't move with the bar and lies above it,
  // so the bar disappears behind it when sliding up.
  const cover = useAnimatedStyle(() => ({ opacity: barShown(y.get(), handoff.get()) }));
  // Closes the row off while no tabs hang below it, and goes when they appear.
  const hairline = useAnimatedStyle(() => ({ opacity: y.get() >= handoff.get() ? 0 : 1 }));
  // Switches without a fade, as a half-transparent copy would show over the list's own tabs. Until
  // then the tabs wait behind the row, moved up by their height.
  const row = useAnimatedStyle(() => {
    const on = y.get() >= handoff.get();
    return { opacity: on ? 1 : 0, transform: [{ translateY: on ? 0 : -TABS_H }] };
  });

  return (
    <>
      <Animated.View
        {...outOfReach(!miniOn)}
        pointerEvents={miniOn ? 'box-none' : 'none'}
        style={[styles.bar, { top }, bar]}
      >
        <Animated.View style={[styles.tabs, { pointerEvents: tabsOn ? 'auto' : 'none' }, row]}>
          <FeedTabs tabs={tabs} index={index} pos={pos} onSelect={onSelect} />
        </Animated.View>
        <View style={styles.mini}>
          <PressScale aria-label="Open menu" hitSlop={slopFor(36)} onPress={openDrawer} style={styles.avatar}>
            <Avatar seed={me?.username || 'you'} url={me?.avatar_url} size={36} />
          </PressScale>
          <BrandLogo size={28} on="auto" />
          <View style={styles.avatar} />
          <Animated.View style={[styles.hairline, hairline]} />
        </View>
      </Animated.View>
      <Animated.View style={[styles.cover, { height: top }, cover]} />
    </>
  );
}

/**
 * `avatar` also gives its width to the empty view on the right, which balances the picture on the
 * left and keeps the logo in the middle.
 */
const useStyles = makeStyles((c) => ({
  bar: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
  mini: {
    height: ROW_H,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: c.surface,
  },
  avatar: { width: 48 },
  hairline: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1, backgroundColor: c.divider },
  tabs: { position: 'absolute', left: 0, right: 0, top: ROW_H },
  cover: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2, pointerEvents: 'none', backgroundColor: c.surface },
}));
