/*
 * Draws the floating tab bar and turns its taps into navigation. A tap goes through the
 * navigator's tabPress event first, then highlights the tab, and a frame later navigates. The
 * highlight follows route names, while the underline follows the shared tabPos value, so the two
 * can move at different moments. The dock's own place comes from the shared chrome and overlay
 * values, which a second hook watches to finish a half-done hide.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { LinearGradient } from 'expo-linear-gradient';
import { chromeHide, expandTabBar, snapChrome, tabMinimized } from '@/nav/chrome';
import { isMidway, shouldArmSettle } from '@/nav/chromeSettle';
import { nav } from '@/nav/navMarks';
import { scrollTabToTop } from '@/nav/scrollToTop';
import { barPadding, TAB_BAR_H } from '@/nav/tabBarSpace';
import { tabPos } from '@/nav/tabSwipe';
import { onAppState } from '@/platform/appState';
import { haptic } from '@/ui/touch/haptic';
import { overlayShown } from '@/ui/layers/overlay';
import { sfx } from '@/ui/sound/sfx';
import { useTheme } from '@/ui/theme';
import { C, tabBar } from '@/ui/tokens';
import type { TabBarProps } from './SwipeTabs';
import { HeroItem } from './TabBarHero';
import { TabItem } from './TabItem';
import { barTone, heroDiameter, heroLift, underlineOpacity } from './tabBarTone';
import { HERO_SLOT, TABS } from './tabs';

/**
 * Upper limit for a highlight whose navigation never arrives; after it the bar shows the
 * navigator's tab again.
 */
const PENDING_MS = 1500;
const SETTLE_MS = 350;

/** Highlights a tapped tab at once, until the navigator has caught up. */
function useTabPress({ state, actions, emitter }: TabBarProps) {
  const active = state.routes[state.index]?.name ?? '';
  const [pending, setPending] = useState<string | null>(null);
  // Setting state while drawing makes React draw again at once. It ends there, because `active` is
  // a string and `pending` is then null.
  if (pending === active) setPending(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  // A tab that nobody has opened yet has no route: its listeners go by its name.
  const target = (name: string) => state.routes.find((route) => route.name === name)?.key ?? name;

  const go = (name: string) => {
    // The hero plays its own haptic and sound before it calls this, so they are left out here.
    if (TABS[HERO_SLOT]?.name !== name) {
      haptic.tap();
      sfx.play('pop');
    }
    // A repeated tap on a tab that is still on its way must not navigate twice.
    if (name === pending) return;
    const event = emitter.emit({ type: 'tabPress', target: target(name), canPreventDefault: true });
    // A tap on the open tab drops a highlight waiting on another one and brings the bar back. A
    // listener that prevents the default stops just the scroll to the top.
    if (name === active) {
      setPending(null);
      expandTabBar();
      if (!event.defaultPrevented) scrollTabToTop(name);
      return;
    }
    if (event.defaultPrevented) return;
    nav.tap(`/${name}`);
    setPending(name);
    // Waiting a frame lets the highlight be drawn before the work of opening the page begins.
    requestAnimationFrame(() => actions.navigate(name));
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setPending(null), PENDING_MS);
  };
  const hold = (name: string) => {
    emitter.emit({ type: 'tabLongPress', target: target(name) });
  };

  // The items keep these two for life, so that they draw again only for their own changes.
  const latest = useRef({ go, hold });
  // Without a dependency list this runs after every draw, so the stable pair below reaches the
  // newest `state` and `pending`.
  useEffect(() => {
    latest.current = { go, hold };
  });
  const [stable] = useState(() => ({
    go: (name: string) => latest.current.go(name),
    hold: (name: string) => latest.current.hold(name),
  }));
  return { highlighted: pending ?? active, ...stable };
}

/** Settles chrome that a list left half hidden without saying that it stopped. */
function useSettleWatch(): void {
  const armedAt = useSharedValue(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  // Runs on the JS side, where the timer lives. Every call clears the waiting snap, so a value
  // that has reached an end cancels it and one still midway starts the wait anew.
  const arm = (midway: boolean) => {
    clearTimeout(timer.current);
    if (midway) timer.current = setTimeout(() => snapChrome(1), SETTLE_MS);
  };
  useAnimatedReaction(
    () => chromeHide.get(),
    (value, previous) => {
      const now = Date.now();
      // Filters on the UI side, so that not every scroll frame has to cross over to JS.
      if (!shouldArmSettle(value, previous, armedAt.get(), now)) return;
      armedAt.set(now);
      scheduleOnRN(arm, isMidway(value));
    },
  );
}

export function TabBar(props: TabBarProps) {
  const { highlighted, go, hold } = useTabPress(props);
  const { width: windowWidth } = useWindowDimensions();
  const padding = barPadding(useSafeAreaInsets().bottom);
  const tone = barTone(useTheme().scheme);
  const colors = tabBar[tone];
  useSettleWatch();

  // The route of a covering layer, such as `channels`, is in no slot; its -1 becomes 0.
  const slot = Math.max(0, TABS.findIndex(({ name }) => name === highlighted));
  // Brings the bar back on mount and whenever the highlighted slot changes, so a new page does not
  // start with a hidden bar.
  useEffect(expandTabBar, [slot]);
  useEffect(() => onAppState((state) => state === 'active' && expandTabBar()), []);

  // A window 390 wide gives a bar of 362 and slots of 72.4; from 458 on, the bar stays at 430.
  const width = Math.min(windowWidth - 28, 430);
  const slotWidth = width / TABS.length;
  const diameter = heroDiameter(windowWidth);
  // The way down has to include the hero's lift, or its top would still show when the bar is
  // hidden.
  const away = TAB_BAR_H + padding + 24 + heroLift(diameter);

  // The dark fill lies over the light one, so a change of tone needs to animate a single opacity.
  const darkness = useDerivedValue(() => withTiming(tone === 'dark' ? 1 : 0, { duration: 150 }), [tone]);
  // Taking the larger of the two values keeps a hidden bar under an overlay from travelling the
  // distance twice.
  const dock = useAnimatedStyle(() => ({
    opacity: 1 - overlayShown.get(),
    transform: [{ translateY: 8 * tabMinimized.get() + Math.max(chromeHide.get(), overlayShown.get()) * away }],
  }));
  const darkFill = useAnimatedStyle(() => ({ opacity: darkness.get() }));
  // The clamp holds the underline inside the bar when tabPos runs past either end.
  const underline = useAnimatedStyle(() => {
    const pos = Math.min(TABS.length - 1, Math.max(0, tabPos.get()));
    return { opacity: underlineOpacity(pos, HERO_SLOT), transform: [{ translateX: pos * slotWidth }] };
  });

  // `box-none` lets touches beside the dock reach the page below.
  return (
    <View pointerEvents="box-none" style={[styles.layer, { paddingBottom: padding }]}>
      <Animated.View style={[styles.dock, { width }, dock]}>
        <View pointerEvents="none" style={[styles.fill, { backgroundColor: tabBar.light.fill }]}>
          <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: tabBar.dark.fill }, darkFill]} />
          <LinearGradient
            colors={[`rgba(255,255,255,${colors.sheen})`, 'rgba(255,255,255,0)']}
            style={styles.sheen}
          />
          <View style={[styles.fill, styles.rim, { borderColor: colors.rim }]} />
        </View>
        <Animated.View pointerEvents="none" style={[styles.underline, { width: slotWidth }, underline]}>
          <View style={[styles.underlineGlow, { backgroundColor: colors.underlineGlow }]} />
          <View style={[styles.underlineLine, { backgroundColor: colors.underline }]} />
        </Animated.View>
        <View style={styles.row} accessibilityRole="tablist">
          {TABS.map(({ name, label, icon, a11y }) => {
            const shared = { name, label, a11y, tone, focused: name === highlighted, onPress: go, onLongPress: hold };
            return icon ? (
              <TabItem key={name} icon={icon} {...shared} />
            ) : (
              <HeroItem key={name} diameter={diameter} {...shared} />
            );
          })}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  dock: { height: TAB_BAR_H, borderRadius: 26, boxShadow: '0 8px 18px rgba(0,0,0,0.22)' },
  fill: { ...StyleSheet.absoluteFill, borderRadius: 26, overflow: 'hidden' },
  sheen: { position: 'absolute', left: 0, right: 0, top: 0, height: '60%', opacity: 0.6 },
  rim: { borderWidth: 2 * StyleSheet.hairlineWidth },
  underline: { position: 'absolute', left: 0, bottom: 5, height: 8, alignItems: 'center' },
  underlineLine: { width: 18, height: 3, borderRadius: 2, boxShadow: `0 0 6px ${C.green}E6` },
  underlineGlow: { position: 'absolute', top: 2, width: 34, height: 9, borderRadius: 5, filter: 'blur(4px)' },
  row: { flex: 1, flexDirection: 'row' },
});
